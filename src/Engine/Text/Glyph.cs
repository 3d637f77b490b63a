using SkiaSharp;

namespace Engine;

/// <summary>
/// One sign of a shaped word; its place counts from the pen at its character, in shares of the font size.
/// </summary>
internal readonly record struct Sign(FontFile File, ushort Id, float Factor, int Character, Vector2 Offset)
{
    /// <summary>From the base line, in shares of the font size; as is <see cref="Bottom"/>.</summary>
    public float Top => Offset.Y + File.ReachOf(Id).Top * Factor;

    public float Bottom => Offset.Y + File.ReachOf(Id).Bottom * Factor;
}

/// <summary>The picture of a sign at one size, white, and where it lies from the pen on the base line.</summary>
internal sealed class Glyph
{
    private readonly string name;
    private readonly SKPath path;
    private Dictionary<(float Width, float Drop), Glyph>? outlined;

    public Glyph(string name, SKPath path, float size, float width = 0, float drop = 0)
    {
        this.name = name;
        this.path = path;
        Size = size;
        if (path.IsEmpty) return;
        var bounds = path.TightBounds;
        // Whole units let the picture keep its pixels when it is drawn at a whole scale.
        var min = new Vector2(MathF.Floor(bounds.Left - width - .5f), MathF.Floor(-bounds.Bottom - width - drop - .5f));
        var max = new Vector2(MathF.Ceiling(bounds.Right + width + .5f), MathF.Ceiling(-bounds.Top + width + .5f));
        Box = new Box(min, max - min);
        Sprite =
            new Sprite { Name = name, Size = Box.Size, Paint = canvas => Paint(canvas, width, drop), Glyph = this };
    }

    public float Size { get; }

    public Box Box { get; }

    /// <summary>The pen on the base line from the picture's upper left corner, y down.</summary>
    public Vector2 Pen => new(-Box.X, Box.Max.Y);

    /// <summary>The pixel of the picture, painted at a scale, where the pen stands.</summary>
    public Vector2 PenIn(float scale) => Vector2.Round(Pen * scale);

    /// <summary>None for a space.</summary>
    public Sprite? Sprite { get; }

    /// <summary>The same sign grown by a width on every side, and once more a little lower.</summary>
    public Glyph Outlined(float width, float drop)
    {
        outlined ??= [];
        if (outlined.TryGetValue((width, drop), out var known)) return known;
        return outlined[(width, drop)] = new Glyph($"{name}/{width}/{drop}", path, Size, width, drop);
    }

    private void Paint(SKCanvas canvas, float width, float drop)
    {
        using var fill = new SKPaint { Color = SKColors.White, IsAntialias = true };
        var scale = canvas.TotalMatrix.ScaleX;
        var pen = PenIn(scale) / scale;
        canvas.Translate(pen.X, pen.Y);
        canvas.DrawPath(path, fill);
        if (width <= 0) return;
        // Apart from the filling, whose inner edges would cut holes into the line.
        using var line = new SKPaint
        {
            Color = SKColors.White,
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = 2 * width,
            StrokeJoin = SKStrokeJoin.Round
        };
        canvas.DrawPath(path, line);
        if (drop <= 0) return;
        canvas.Translate(0, drop);
        canvas.DrawPath(path, fill);
        canvas.DrawPath(path, line);
    }
}

public sealed partial class Sprite
{
    /// <summary>The sign that this picture shows, if it is one.</summary>
    internal Glyph? Glyph { get; init; }
}
