/*
 * Paints a four by four chequerboard in place of a picture, under its name with "!" added, so that
 * the two do not share one painting.
 */
using SkiaSharp;

namespace Engine;

public sealed partial class SpriteShelf
{
    private static readonly SKColor Loud = new(0xFF, 0x00, 0xC8), Quiet = new(0x2A, 0x10, 0x48);

    /// <summary>A chequered field that nobody overlooks.</summary>
    internal static Sprite Placeholder(string name, Vector2 size) =>
        Sprite.Painted(name + "!", size, canvas => PaintPlaceholder(canvas, size));

    internal static void PaintPlaceholder(SKCanvas canvas, Vector2 size)
    {
        canvas.Clear(Quiet);
        using var paint = new SKPaint { Color = Loud };
        var cell = size / 4;
        // Cell 5 is column 1, row 1: an even sum, so it is painted.
        for (var i = 0; i < 16; i++)
            if ((i % 4 + i / 4) % 2 == 0) canvas.DrawRect(i % 4 * cell.X, i / 4 * cell.Y, cell.X, cell.Y, paint);
    }
}
