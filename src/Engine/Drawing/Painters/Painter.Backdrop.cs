using SkiaSharp;

namespace Engine;

public abstract partial class Painter
{
    /// <summary>Blurred pictures need only a quarter of the pixels on each side.</summary>
    private const int Coarse = 4;

    private int takenInFrame = -1;

    /// <summary>
    /// Off, nothing is drawn aside for soft cuts, which in memory takes longer than all else in a frame.
    /// </summary>
    public bool TakesScreens { get; init; } = true;

    /// <summary>The game as it is now, drawn aside; none when it was taken in this frame already.</summary>
    internal Picture? TakeScreen()
    {
        if (!TakesScreens || takenInFrame == app.Clock.Frame) return null;
        takenInFrame = app.Clock.Frame;
        app.Layout.RebuildAll();
        var image = DrawAside();
        return new Picture
        {
            Scale = 1, Part = SKRectI.Create(image.Width, image.Height), Opaque = true, Alone = true, Image = image
        };
    }

    /// <summary>Takes what is painted so far as the picture behind a dialog.</summary>
    private void TakeBehind(Backdrop backdrop, in DrawEntry entry)
    {
        Open(null, null);
        Flush();
        using var painted = Painted();
        var (width, height) = (Math.Max(1, painted.Width / Coarse), Math.Max(1, painted.Height / Coarse));
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        using (var canvas = new SKCanvas(bitmap)) PaintBehind(canvas, painted, backdrop,
            new SKRect(0, 0, width, height));
        bitmap.SetImmutable();
        backdrop.Show(new Picture
        {
            Scale = 1,
            Part = SKRectI.Create(width, height),
            Opaque = true,
            Alone = true,
            Image = SKImage.FromBitmap(bitmap)
        });
        backdrop.Drawn.Refresh(entry, pass);
        Bring(backdrop.Drawn.Quads);
    }

    private void PaintBehind(SKCanvas canvas, SKImage painted, Backdrop backdrop, SKRect all)
    {
        using var paint = new SKPaint();
        using var small = SKSurface.Create(new SKImageInfo((int)all.Width, (int)all.Height, SKColorType.Rgba8888,
            SKAlphaType.Opaque));
        small.Canvas.DrawImage(painted, all, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        using var shrunk = small.Snapshot();
        using var blur =
            SKImageFilter.CreateBlur(backdrop.Blur * pass.PixelsPerUnit / Coarse,
                backdrop.Blur * pass.PixelsPerUnit / Coarse, SKShaderTileMode.Clamp);
        paint.ImageFilter = backdrop.Blur > 0 ? blur : null;
        canvas.DrawImage(shrunk, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), paint);
        paint.ImageFilter = null;
        using var shade = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, all.Bottom),
            [new SKColor(backdrop.Upper.ToArgb()), new SKColor(backdrop.Lower.ToArgb())], SKShaderTileMode.Clamp);
        paint.Shader = shade;
        canvas.DrawRect(all, paint);
    }

    /// <summary>Draws the game into memory, and leaves the screen as it is.</summary>
    private protected abstract SKImage DrawAside();

    /// <summary>What is on the target now, in memory.</summary>
    private protected abstract SKImage Painted();
}
