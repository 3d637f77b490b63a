/*
 * Fills the bars beside or above and below the game with a picture that is painted once and kept.
 * Draw runs on each call: it clears the window, and repaints the kept picture only when the game's
 * pixel size or margin differs from what it was made for. Paint builds that picture for the whole
 * window, layering tiles, dusk, shadow and a gold rim, while Draw copies only the parts outside
 * the game. Dispose also serves as the reset before a repaint, so drawing can go on after it.
 */
using SkiaSharp;

namespace Engine;

/// <summary>
/// Fills a window that is wider or higher than the game: a wallpaper, on which the game casts a shadow.
/// </summary>
internal sealed class Surround(App app, GRContext context) : IDisposable
{
    private const float ShadowReach = 14, Edge = 1.5f;

    private static readonly SKColor Ground = new(0x1B, 0x0B, 0x3A), Gold = new(0xE8, 0xB8, 0x5C);

    private SKImage? picture;
    private (Vector2 Pixels, Vector2 Margin) madeFor;

    /// <summary>A drawing that joins itself on all sides; without one the ground is plain.</summary>
    public Sprite? Wallpaper { get; set; }

    public void Draw(SKCanvas window)
    {
        window.Clear(Ground);
        var (pixels, margin) = (app.Screen.Pixels, app.Screen.Margin);
        if (Wallpaper is null || margin == Vector2.Zero) return;
        var game = SKRect.Create(margin.X, margin.Y, pixels.X, pixels.Y);
        // After Dispose the stored margin is zero, which can't match here because zero margins
        // have already returned, so a missing picture is never used.
        if (madeFor != (pixels, margin))
        {
            Dispose();
            picture = Paint(Wallpaper, game);
            madeFor = (pixels, margin);
        }
        // Pixels cost: only the two strips are copied.
        var (width, height) = (picture!.Width, picture.Height);
        // A side margin gives strips left and right over the full height; otherwise they lie above
        // and below over the full width.
        ReadOnlySpan<SKRect> strips = margin.X > 0
            ? [new(0, 0, game.Left, height), new(game.Right, 0, width, height)]
            : [new(0, 0, width, game.Top), new(0, game.Bottom, width, height)];
        foreach (var strip in strips)
            window.DrawImage(picture, strip, strip, new SKSamplingOptions(SKFilterMode.Nearest));
    }

    private SKImage Paint(Sprite wallpaper, SKRect game)
    {
        // Left plus right is the game's width and both margins. The cast cuts fractions and the
        // added pixel covers them: 1200.5 becomes 1201.
        var size = new SKSizeI((int)(game.Right + game.Left) + 1, (int)(game.Bottom + game.Top) + 1);
        using var surface =
            SKSurface.Create(context, true, new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888));
        var (canvas, unit) = (surface.Canvas, Canvas.PixelsPerUnit(app.Screen));
        // Whole steps, so that a window that is dragged larger paints few tiles.
        using var tile = app.Pictures.PaintNow(wallpaper, MathF.Max(1, MathF.Round(unit * 2) / 2)).Image!;
        // Tiles start from the middle of the game, so they spread evenly to both sides; rounding
        // keeps them on whole pixels.
        using var tiles = tile.ToShader(
            SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, SKMatrix.CreateTranslation(MathF.Round(game.MidX), 0));
        // The radius reaches from the centre to the window's corner. For a centre at 800, 450 it
        // is about 918 pixels, and the inner quarter stays clear.
        using var dusk = SKShader.CreateRadialGradient(
            new SKPoint(game.MidX, game.MidY), SKPoint.Distance(default, new SKPoint(game.MidX, game.MidY)),
            [Ground.WithAlpha(0), Ground.WithAlpha(200)], [.25f, 1], SKShaderTileMode.Clamp);
        foreach (var shader in (ReadOnlySpan<SKShader>)[tiles, dusk])
        {
            using var fill = new SKPaint { Shader = shader, IsDither = true };
            canvas.DrawPaint(fill);
        }
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, ShadowReach * unit);
        using var shadow = new SKPaint { Color = Ground, MaskFilter = blur };
        using var edge = new SKPaint { Color = Gold };
        // Three blur widths beyond the top and bottom, the shadow beside the game doesn't fade
        // towards its ends. The gold rectangle must follow it, to lie on top; only its rim shows,
        // as Draw leaves out the inside.
        canvas.DrawRect(SKRect.Inflate(game, ShadowReach * unit / 2, ShadowReach * unit * 3), shadow);
        canvas.DrawRect(SKRect.Inflate(game, MathF.Round(Edge * unit), MathF.Round(Edge * unit)), edge);
        return surface.Snapshot();
    }

    public void Dispose()
    {
        picture?.Dispose();
        picture = null;
        madeFor = default;
    }
}
