namespace Engine;

internal readonly partial struct QuadPlacer
{
    /// <summary>
    /// Above that many pixels a unit, letters may stand on whole pixels without looking unevenly spaced.
    /// </summary>
    private const float FineScale = 1.9f;

    /// <summary>Letters stand on whole and on half pixels, and are painted for both.</summary>
    public Look LookOfSign(in Quad quad, float scale) =>
        onPen && quad.Sprite is { Glyph: { } glyph }
            && HalfPixels(Vector2.Transform(quad.B.Position, target), glyph, scale) % 2 != 0
            ? Look.HalfPixel
            : Look.Plain;

    /// <summary>
    /// Moves a letter so that its pen stands where it was painted. Its strokes stay sharp, its outline around it.
    /// </summary>
    private static void StandOnPixels(ref DrawnQuad drawn, Glyph glyph, float scale)
    {
        var corner = drawn.Place[1];
        var pen = new Vector2(MathF.Floor(HalfPixels(corner, glyph, scale) / 2f),
            MathF.Round(corner.Y + glyph.Pen.Y * scale));
        var shift = pen - glyph.PenIn(scale) - corner;
        for (var i = 0; i < 4; i++) drawn.Place[i] += shift;
    }

    private static int HalfPixels(Vector2 corner, Glyph glyph, float scale)
    {
        var pen = corner.X + glyph.Pen.X * scale;
        return scale < FineScale ? (int)MathF.Round(pen * 2) : (int)MathF.Round(pen) * 2;
    }
}
