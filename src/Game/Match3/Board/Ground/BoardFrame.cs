/*
 * Turns a set of cells into one painted picture of a board's frame and field. Around fixes the
 * name and size of the picture and hands the painting to Paint. That merges the cells into a
 * single outline and strokes it five times, each time narrower, so that what stays visible of each
 * layer is a ring around the next.
 */
using SkiaSharp;

namespace MatchGame.Common;

/// <summary>
/// Paints the frame of a board of any shape: its cells as one outline, stroked from the shadow inwards.
/// </summary>
public static class BoardFrame
{
    /// <summary>A cell, the band around the cells and the room for its shadow, in units of the picture.</summary>
    public const int CellSize = 42, Band = 10, Margin = 22;

    private const float Corner = 15, ShadowDrop = 4, ShadowBlur = 3;

    private static readonly SKColor Shadow = new(0x731B0B3A), Rim = new(0xFF5E3594);

    /// <summary>
    /// The name lists each cell as x + y * width, so (2, 1) on a board 9 wide gives 11, and boards
    /// of different shape get different names. A 9x9 board measures 9 * 42 + 2 * 22 = 422 units
    /// each way.
    /// </summary>
    public static Sprite Around(int width, int height, IReadOnlyList<Cell> cells) => Sprite.Painted(
        $"board frame {width}x{height} {string.Join(' ', cells.Select(cell => cell.x + cell.y * width))}",
        new Vector2(width, height) * CellSize + new Vector2(2 * Margin),
        canvas => Paint(canvas, cells, height * CellSize));

    private static void Paint(SKCanvas canvas, IReadOnlyList<Cell> cells, float height)
    {
        using var outline = Outline(cells);
        using var round = SKPathEffect.CreateCorner(Corner);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, ShadowBlur);
        using var band = Downward([new(0xFFFFFFFF), new(0xFFFBD9F2), new(0xFFB987E0)], [0, .4f, 1]);
        using var field = Downward([new(0xFF4B46A0), new(0xFF332E7C)], [0, 1]);
        canvas.Translate(Margin, Margin);
        // The order is essential, since each stroke also fills the inside and covers the middle of
        // the last. Rim at 10 under the band at 8.5 leaves an edge of 1.5; rim at 3 under the
        // field at 1.5 does the same inside.
        Stroke(Band - 1, ShadowDrop, Shadow, blur: blur);
        Stroke(Band, .5f, Rim);
        Stroke(Band - 1.5f, 0, SKColors.White, band);
        Stroke(3, 0, Rim);
        Stroke(1.5f, .25f, SKColors.White, field);

        // Runs over the height of the cells only; Clamp carries the end colours on into the band
        // above and below them.
        SKShader Downward(SKColor[] colors, float[] stops) =>
            SKShader.CreateLinearGradient(SKPoint.Empty, new SKPoint(0, height), colors, stops, SKShaderTileMode.Clamp);

        void Stroke(float reach, float drop, SKColor color, SKShader? shader = null, SKMaskFilter? blur = null)
        {
            using var paint =
                new SKPaint { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round };
            // Half of a stroke lies outside its path, hence twice the reach.
            paint.StrokeWidth = 2 * reach;
            paint.Color = color;
            paint.Shader = shader;
            paint.MaskFilter = blur;
            paint.PathEffect = round;
            canvas.Translate(0, drop);
            canvas.DrawPath(outline, paint);
            canvas.Translate(0, -drop);
        }
    }

    private static SKPath Outline(IReadOnlyList<Cell> cells)
    {
        // The union drops the edges between neighbouring cells, while a hole in the board keeps an
        // outline of its own.
        using var region = new SKRegion();
        foreach (var (x, y) in cells)
            region.Op(SKRectI.Create(x * CellSize, y * CellSize, CellSize, CellSize), SKRegionOperation.Union);
        return region.GetBoundaryPath() ?? new SKPath();
    }
}
