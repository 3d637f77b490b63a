/*
 * Turns the shaped and broken text into coloured quads. Paint walks lines and signs side by side,
 * which needs the signs in ascending order of their characters. QuadOf then sets each glyph at the
 * pen that PenOf finds in the arranged rectangle, so Set and Arrange have to come first.
 */
namespace Engine;

public sealed partial class TextLayout
{
    private const float Slant = .2f;

    /// <summary>
    /// Adds one quad for each character, spaces and line breaks included, so that effects can address them.
    /// Signs beyond one a character follow after the last.
    /// </summary>
    public void Paint(QuadList quads, Color color, int visible = int.MaxValue)
    {
        var stretches = rich.Stretches;
        var (stretch, next, more) = (0, 0, false);
        foreach (var line in lines)
        {
            for (var i = line.Start; i < line.End; i++)
            {
                while (stretch + 1 < stretches.Length && stretches[stretch + 1].Start <= i) stretch++;
                // A character without a sign, or one from visible on, still adds an empty quad, so
                // the i-th quad added belongs to character i.
                if (next < signs.Count && signs[next].Character == i && i < visible)
                    quads.Quads.Add(QuadOf(signs[next], line, color, stretches[stretch].Style));
                else quads.Add(null, new Box(PenOf(line, i), Vector2.Zero), color);
                for (var first = next; next < signs.Count && signs[next].Character == i; next++) more |= next > first;
            }
        }
        if (!more) return;
        stretch = 0;
        for (var i = 1; i < signs.Count; i++)
        {
            // The first sign of a character already has its quad from the loop above.
            if (signs[i].Character != signs[i - 1].Character || signs[i].Character >= visible) continue;
            while (stretch + 1 < stretches.Length && stretches[stretch + 1].Start <= signs[i].Character) stretch++;
            quads.Quads.Add(QuadOf(signs[i], lines[LineOf(signs[i].Character)], color, stretches[stretch].Style));
        }
    }

    private Vector2 PenOf(TextLine line, int character)
    {
        var start = StartOf(line);
        // StartOf has taken off Top and BaseLine counts it again, so it is added back once.
        return new Vector2(start.X + places[character].X, start.Y - line.BaseLine + line.Top);
    }

    private Quad QuadOf(in Sign sign, TextLine line, Color color, in TextStyle style)
    {
        var size = places[sign.Character].Size;
        var glyph = sign.File.Picture(sign.Id, size * sign.Factor);
        var pen = PenOf(line, sign.Character) + sign.Offset * size;
        // Alpha is multiplied, so fading the whole text fades its coloured stretches too: .5 of .5
        // gives .25.
        if (style.Color is { } own) color = own with { A = own.A * color.A };
        var (min, max) = (pen + glyph.Box.Min, pen + glyph.Box.Max);
        // The shift grows with the height over the base line: an edge 10 above it moves 2 right,
        // one 5 below it moves 1 left.
        var (lower, upper) = style.Slanted ? (glyph.Box.Y * Slant, glyph.Box.Max.Y * Slant) : (0, 0);
        return new Quad(
            new Corner(new Vector2(min.X + lower, min.Y), Vector2.Zero, color),
            new Corner(new Vector2(min.X + upper, max.Y), Vector2.UnitY, color),
            new Corner(new Vector2(max.X + upper, max.Y), Vector2.One, color),
            new Corner(new Vector2(max.X + lower, min.Y), Vector2.UnitX, color), glyph.Sprite);
    }
}
