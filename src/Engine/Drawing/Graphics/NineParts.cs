namespace Engine;

/// <summary>Stretches a picture so that its corners keep their shape.</summary>
public static class NineParts
{
    public static void Add(QuadList quads, Sprite sprite, Box place, Color color)
    {
        var size = sprite.Size;
        var cuts = sprite.Border * CutScale(place.Size, size, sprite.Border);
        Span<float> x = [place.X, place.X + cuts.X, place.Max.X - cuts.Z, place.Max.X];
        Span<float> y = [place.Y, place.Y + cuts.Y, place.Max.Y - cuts.W, place.Max.Y];
        Span<float> u = [0, sprite.Border.X / size.X, 1 - sprite.Border.Z / size.X, 1];
        Span<float> v = [0, sprite.Border.Y / size.Y, 1 - sprite.Border.W / size.Y, 1];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var part = new Box(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
                if (part.Width > 0 && part.Height > 0)
                    quads.Add(sprite, part, new Box(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]),
                        color);
            }
    }

    /// <summary>What the middle keeps of its own size at least, so that its shades don't end in a line.</summary>
    private const float LeastMiddle = .4f;

    /// <summary>
    /// How large the corners are drawn. A picture that is only cut at its sides grows with the place's height, and the
    /// other way round; in a place that is too small for its corners they all shrink alike.
    /// </summary>
    public static float CutScale(Vector2 place, Vector2 size, Vector4 cuts)
    {
        var (wide, high) = (cuts.X + cuts.Z, cuts.Y + cuts.W);
        var scale = high == 0 ? place.Y / size.Y : wide == 0 ? place.X / size.X : 1;
        if (wide > 0) scale = MathF.Min(scale, place.X / (wide + (size.X - wide) * LeastMiddle));
        if (high > 0) scale = MathF.Min(scale, place.Y / (high + (size.Y - high) * LeastMiddle));
        return scale;
    }
}
