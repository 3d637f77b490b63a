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
        var canvas = window.Canvas;
        Surround.Draw(canvas);
        canvas.Save();
        canvas.Translate(app.Screen.Margin.X, app.Screen.Margin.Y);
        canvas.ClipRect(ToRect(new Box(Vector2.Zero, app.Screen.Pixels)));
        Draw(canvas);
        canvas.Restore();
        context.Flush();
        if (Pass == 2) WarmUp();
    }

    /// <summary>Uses every way of drawing once, since the first use of each stops the game for a moment.</summary>
    private void WarmUp()
    {
        using var surface =
            SKSurface.Create(context, true, new SKImageInfo(8, 8, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var faded = new SKPaint { Color = SKColors.White.WithAlpha(128) };
        using var cut = new SKPaint { BlendMode = SKBlendMode.DstIn };
        var picture = app.Pictures.PaintNow(Sprite.Blank, 1);
        Upload(picture);
        var quad = new DrawnQuad { Picture = picture };
        (quad.Place[1], quad.Place[2], quad.Place[3]) = (new Vector2(0, 8), new Vector2(8), new Vector2(8, 0));
        foreach (var layer in (ReadOnlySpan<SKPaint?>)[null, faded, cut])
        {
            if (layer is not null) surface.Canvas.SaveLayer(layer);
            batch.Add(quad, 1, surface.Canvas);
            batch.Draw(surface.Canvas);
            if (layer is not null) surface.Canvas.Restore();
        }
        context.Flush();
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
