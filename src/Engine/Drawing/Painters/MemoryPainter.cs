/*
 * Paints quads one by one onto a Skia surface. Paint picks the cheapest way that fits a quad: an
 * upright rectangle, a picture drawn through a matrix, or two triangles. All three share one paint
 * object, so each sets the colour and filter it needs, and whatever else it puts there must be
 * taken off again. Colour filters and shaders are kept between quads in two dictionaries until
 * Dispose or until one is full.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Draws a game into memory, without a window. A live one gets its pictures as a window does.</summary>
public sealed class MemoryPainter(App app, bool live = false) : Painter(app, live), IDisposable
{
    /// <summary>
    /// Holds for each dictionary by itself; a full one is emptied whole, not entry by entry.
    /// </summary>
    private const int MostKept = 256;
    private readonly SKPaint paint = new();
    private readonly Dictionary<uint, SKColorFilter> filters = [];
    private readonly Dictionary<(SKImage, Sampling), SKShader> shaders = [];
    private readonly App app = app;
    private SKSurface? target;

    /// <summary>The game as it is now.</summary>
    public SKImage Draw()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)app.Screen.Width, (int)app.Screen.Height,
            SKColorType.Rgba8888, SKAlphaType.Premul));
        Draw(surface);
        // The snapshot outlives the surface disposed here, and the caller owns it.
        return surface.Snapshot();
    }

    public void Draw(SKSurface surface)
    {
        // Set before anything is drawn, since Painted takes its picture from it. The surface stays
        // the caller's.
        target = surface;
        surface.Canvas.Clear(SKColors.Black);
        Draw(surface.Canvas);
    }

    private protected override SKImage DrawAside() => Draw();

    private protected override SKImage Painted() => target!.Snapshot();

    private protected override SKSurface MakeSurface(SKImageInfo info) => SKSurface.Create(info);

    /// <summary>
    /// Nothing is gathered up: Paint has drawn each quad by the time it returns.
    /// </summary>
    private protected override void Flush() { }

    private protected override void Paint(ReadOnlySpan<DrawnQuad> quads, float fade)
    {
        foreach (ref readonly var quad in quads)
        {
            if (quad.Picture.Image is not { } image) continue;
            // Set for each quad, or a glowing one would make those after it add their light too.
            paint.BlendMode = quad.Glows ? SKBlendMode.Plus : SKBlendMode.SrcOver;
            if (quad.Plain) PaintPlain(quad, image, fade);
            else if (Affine(quad, out var matrix)) PaintTurned(quad, image, fade, matrix);
            else PaintFree(quad, image, fade);
        }
    }

    private void PaintPlain(in DrawnQuad quad, SKImage image, float fade)
    {
        // Corners run lower left, upper left, upper right, lower right, so 1 and 3 span the
        // rectangle with y down.
        var to = new SKRect(quad.Place[1].X, quad.Place[1].Y, quad.Place[3].X, quad.Place[3].Y);
        if (quad.Flat)
        {
            // One colour needs no picture; a filter left by the quad before would tint it.
            var color = new SKColor(quad.Color[0]);
            paint.Color = color.WithAlpha((byte)MathF.Round(color.Alpha * fade));
            paint.ColorFilter = null;
            Target.DrawRect(to, paint);
            return;
        }
        SetColor(quad.Color[0], fade);
        var from = new SKRect(quad.Source[1].X, quad.Source[1].Y, quad.Source[3].X, quad.Source[3].Y);
        // Between cuts that meet lies one line of the picture.
        from.Inflate(from.Width == 0 ? .5f : 0, from.Height == 0 ? .5f : 0);
        Target.DrawImage(image, from, to, Sheet.Ways[(int)quad.Sampling], paint);
    }

    private void PaintTurned(in DrawnQuad quad, SKImage image, float fade, Matrix3x2 matrix)
    {
        SetColor(quad.Color[0], fade);
        // A mirrored picture has its source corners in reverse. They are put in order here because
        // the matrix already does the mirroring.
        var (min, max) = (Vector2.Min(quad.Source[0], quad.Source[2]), Vector2.Max(quad.Source[0], quad.Source[2]));
        var from = new SKRect(min.X, min.Y, max.X, max.Y);
        Target.Save();
        // Matrix3x2 multiplies row vectors and SKMatrix column vectors, so M12 and M21 change
        // places.
        Target.Concat(new SKMatrix(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1));
        Target.DrawImage(image, from, from, Sheet.Ways[(int)quad.Sampling], paint);
        Target.Restore();
    }

    /// <summary>Quads of any shape, or with a colour of its own at each corner.</summary>
    private unsafe void PaintFree(in DrawnQuad quad, SKImage image, float fade)
    {
        // White, so that the paint brings only the fade; the colours come with the corners.
        SetColor(uint.MaxValue, fade);
        // Local copies, whose addresses can be handed to the native call.
        var (places, sources, colors) = (quad.Place, quad.Source, quad.Color);
        var corners = stackalloc ushort[] { 0, 1, 2, 0, 2, 3 };
        paint.Shader = ShaderOf(image, quad.Sampling);
        var vertices = SkiaNative.MakeVertices((int)SKVertexMode.Triangles, 4, (Vector2*)&places, (Vector2*)&sources,
            (uint*)&colors, 6, corners);
        SkiaNative.DrawVertices(Target.Handle, vertices, (int)SKBlendMode.Modulate, paint.Handle);
        SkiaNative.Release(vertices);
        // Otherwise the next flat rectangle would be filled with this picture.
        paint.Shader = null;
    }

    private SKShader ShaderOf(SKImage image, Sampling sampling)
    {
        if (shaders.TryGetValue((image, sampling), out var shader)) return shader;
        if (shaders.Count >= MostKept) Forget(shaders);
        return shaders[(image, sampling)] =
            image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Sheet.Ways[(int)sampling]);
    }

    private void SetColor(uint color, float fade)
    {
        // The top byte is alpha. It goes into the paint, so one filter serves a colour at every
        // alpha: 0x80FF0000 at fade .5 gives alpha 64 and the filter for 0xFFFF0000.
        var alpha = (byte)MathF.Round((color >> 24) * fade);
        paint.Color = SKColors.White.WithAlpha(alpha);
        paint.ColorFilter = (color & 0xFFFFFF) == 0xFFFFFF ? null : Filter(color | 0xFF000000);
    }

    private SKColorFilter Filter(uint color)
    {
        if (filters.TryGetValue(color, out var filter)) return filter;
        if (filters.Count >= MostKept) Forget(filters);
        return filters[color] = SKColorFilter.CreateBlendMode(new SKColor(color), SKBlendMode.Modulate);
    }

    /// <summary>Whether one picture can simply be turned, stretched or mirrored into this place.</summary>
    private static bool Affine(in DrawnQuad quad, out Matrix3x2 matrix)
    {
        matrix = default;
        var (across, up) = (quad.Place[3] - quad.Place[0], quad.Place[1] - quad.Place[0]);
        // The fourth corner must complete a parallelogram to within a tenth of a pixel.
        if ((quad.Place[0] + across + up - quad.Place[2]).LengthSquared() > .01f) return false;
        if (!quad.HasOneColor) return false;
        // Cutting the clear edges off leaves the corners a rounding apart.
        var (first, last) = (quad.Source[0], quad.Source[2]);
        if (Vector2.DistanceSquared(quad.Source[1], new(first.X, last.Y))
            + Vector2.DistanceSquared(quad.Source[3], new(last.X, first.Y)) > .0001f)
            return false;
        var (wide, high) = (quad.Source[3].X - quad.Source[0].X, quad.Source[1].Y - quad.Source[0].Y);
        // A cut without width or height can't be divided by; PaintFree takes it.
        if (wide == 0 || high == 0) return false;
        matrix = new Matrix3x2(across.X / wide, across.Y / wide, up.X / high, up.Y / high, 0, 0);
        // The translation is still zero here, so this moves the first source corner onto its
        // place: source x 5 at scale 2 for place 100 gives 90.
        matrix.Translation = quad.Place[0] - Vector2.Transform(quad.Source[0], matrix);
        return true;
    }

    private static void Forget<TKey, T>(Dictionary<TKey, T> kept) where TKey : notnull where T : IDisposable
    {
        // Disposed and cleared together, so no lookup can return a disposed entry.
        foreach (var thing in kept.Values) thing.Dispose();
        kept.Clear();
    }

    public void Dispose()
    {
        ReleaseSketches(all: true);
        paint.Dispose();
        Forget(filters);
        Forget(shaders);
    }
}
