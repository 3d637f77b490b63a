using SkiaSharp;

namespace Engine;

/// <summary>Draws a game into a window. It must be disposed on the drawing thread, before the context.</summary>
public sealed partial class GpuPainter(App app, GRContext context) : Painter(app, live: true), IDisposable
{
    private readonly QuadBatch batch = new();
    private readonly DrawnQuad[] parts = new DrawnQuad[QuadClip.MostParts];
    private readonly List<Sheet> sheets = [];
    private readonly App app = app;
    private SKSurface? target;
    private Sheet? filling;

    /// <summary>What fills the window around the game.</summary>
    internal Surround Surround { get; } = new(app, context);

    /// <summary>Draws the game as it is now.</summary>
    public void Draw(SKSurface window)
    {
        target = window;
        if (Pass == 2) WarmUp();
        var canvas = window.Canvas;
        Surround.Draw(canvas);
        canvas.Save();
        canvas.Translate(app.Screen.Margin.X, app.Screen.Margin.Y);
        canvas.ClipRect(ToRect(new Box(Vector2.Zero, app.Screen.Pixels)));
        Draw(canvas);
        canvas.Restore();
        context.Flush();
        ShrinkOne();
    }

    /// <summary>
    /// Without a graphics card, the smaller copies of a sheet take as long as the rest of a frame. So each frame makes
    /// those of one, and what is drawn small does without them until then. At rest, all get theirs.
    /// </summary>
    private void ShrinkOne()
    {
        if (sheets.Find(static sheet => sheet.WantsShrinking) is { } late)
        {
            late.Shrink();
            app.Redraw();
        }
        else if (app.Pace.Limit is not null) sheets.Find(static sheet => sheet.IsOutgrown)?.Shrink();
    }

    /// <summary>
    /// Uses every way of drawing once, since the first use of each stops the game for a moment. The next picture covers
    /// what it leaves in the window.
    /// </summary>
    private void WarmUp()
    {
        using var aside =
            SKSurface.Create(context, true, new SKImageInfo(8, 8, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var faded = new SKPaint { Color = SKColors.White.WithAlpha(128) };
        using var cut = new SKPaint { BlendMode = SKBlendMode.DstIn };
        Picture[] kinds =
        [
            app.Pictures.PaintNow(Sprite.Blank, 1), MakeSample(SKAlphaType.Premul), MakeSample(SKAlphaType.Opaque)
        ];
        foreach (var picture in kinds)
        {
            Upload(picture);
            picture.Sheet!.Shrink();
        }
        foreach (var canvas in (ReadOnlySpan<SKCanvas>)[aside.Canvas, target!.Canvas])
            foreach (var layer in (ReadOnlySpan<SKPaint?>)[null, faded, cut])
            {
                if (layer is not null) canvas.SaveLayer(layer);
                foreach (var picture in kinds)
                    foreach (var sampling in Enum.GetValues<Sampling>()) DrawSample(picture, sampling, canvas);
                if (layer is not null) canvas.Restore();
            }
        foreach (var picture in kinds.Skip(1)) picture.Release();
        using (var resting = target.Snapshot(ScreenPart)) CopyStill(resting, target.Canvas);
        Painted().Dispose();
    }

    /// <summary>A picture with a texture of its own, whose sides are no powers of two.</summary>
    private static Picture MakeSample(SKAlphaType alpha)
    {
        var info = new SKImageInfo(5, 7, SKColorType.Rgba8888, alpha);
        return new Picture
        {
            Image = SKImage.Create(info),
            Part = info.Rect,
            Scale = 1,
            Opaque = alpha == SKAlphaType.Opaque,
            Alone = true,
        };
    }

    private void DrawSample(Picture picture, Sampling sampling, SKCanvas canvas)
    {
        var quad = new DrawnQuad { Picture = picture, Sampling = sampling };
        quad.Place[1] = new Vector2(0, 8);
        quad.Place[2] = new Vector2(8);
        quad.Place[3] = new Vector2(8, 0);
        batch.Add(quad, 1, canvas);
        batch.Draw(canvas);
    }

    private protected override void Bring(ReadOnlySpan<DrawnQuad> quads)
    {
        foreach (ref readonly var quad in quads)
        {
            if (quad.Picture.Sheet is null) Upload(quad.Picture);
            quad.Picture.Touch(Pass);
        }
    }

    private void Upload(Picture picture)
    {
        if (!Sheet.Suits(picture)) sheets.Add(new Sheet(context, picture));
        else if (filling is null || !filling.Add(picture))
        {
            sheets.Add(filling = new Sheet(context));
            filling.Add(picture);
        }
    }

    private protected override void Paint(ReadOnlySpan<DrawnQuad> quads, float fade)
    {
        // A card is quick, and what is drawn beside the window is kept.
        batch.InHaste = drawsWithoutCard && Target == target!.Canvas;
        foreach (ref readonly var quad in quads)
            if (QuadClip.Needs(quad, Visible))
                foreach (ref readonly var part in parts.AsSpan(0, QuadClip.Cut(quad, Visible, parts)))
                    batch.Add(part, fade, Target);
            else batch.Add(quad, fade, Target);
    }

    private protected override SKImage DrawAside()
    {
        var size = app.Screen.Pixels + app.Screen.Margin;
        using var surface = SKSurface.Create(context, true,
            new SKImageInfo((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y), SKColorType.Rgba8888,
                SKAlphaType.Premul));
        Draw(surface);
        return Painted();
    }

    private protected override SKImage Painted()
    {
        context.Flush();
        // While nothing new is drawn, the library hands out the same picture again: perhaps that of what rests.
        var picture = target!.Snapshot(ScreenPart);
        var copy = picture.ToRasterImage(true);
        if (picture != stillPicture) picture.Dispose();
        return copy;
    }

    private protected override SKSurface MakeSurface(SKImageInfo info) =>
        SKSurface.Create(context, true, info, 0, GRSurfaceOrigin.TopLeft);

    private protected override void Flush() => batch.Draw(Target);

    public void Dispose()
    {
        app.Pictures.Forget(picture => picture.Sheet is not null);
        ReleaseSketches(all: true);
        ForgetStill();
        Surround.Dispose();
        batch.Dispose();
        copy.Dispose();
        foreach (var sheet in sheets) sheet.Dispose();
        sheets.Clear();
    }
}
