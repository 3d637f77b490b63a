namespace Engine;

/// <summary>
/// Cuts turned quads at the edge of the target. Drawing libraries without a graphics card do that too, but tear the
/// picture apart.
/// </summary>
internal static class QuadClip
{
    /// <summary>Each of its two triangles has at most seven corners after the cuts, which make three quads.</summary>
    public const int MostParts = 6;

    public static bool Needs(in DrawnQuad quad, Box seen)
    {
        if (quad.Plain) return false;
        foreach (var corner in quad.Place)
            if (!seen.Contains(corner)) return true;
        return false;
    }

    /// <summary>
    /// Fills in what is left of the quad, and answers how many parts that are. Its triangles are cut one by one, for
    /// in the bend of a band they may lie across each other.
    /// </summary>
    public static int Cut(in DrawnQuad quad, Box seen, Span<DrawnQuad> parts)
    {
        var made = CutTriangle(quad, 1, seen, parts);
        return made + CutTriangle(quad, 2, seen, parts[made..]);
    }

    /// <summary>The triangle of the quad's first corner, the given one and the next.</summary>
    private static int CutTriangle(in DrawnQuad quad, int corner, Box seen, Span<DrawnQuad> parts)
    {
        Span<Spot> spots = stackalloc Spot[7], others = stackalloc Spot[7];
        spots[0] = Spot.Of(quad, 0);
        spots[1] = Spot.Of(quad, corner);
        spots[2] = Spot.Of(quad, corner + 1);
        var count = 3;
        ReadOnlySpan<(int Axis, float Edge, int Side)> edges =
            [(0, seen.X, 1), (0, seen.Max.X, -1), (1, seen.Y, 1), (1, seen.Max.Y, -1)];
        foreach (var (axis, edge, side) in edges)
        {
            count = Cut(spots[..count], others, axis, edge, side);
            var cut = others;
            others = spots;
            spots = cut;
        }
        var made = 0;
        for (var i = 1; i < count - 1; i += 2, made++)
        {
            parts[made] = quad;
            Set(ref parts[made], 0, spots[0]);
            Set(ref parts[made], 1, spots[i]);
            Set(ref parts[made], 2, spots[i + 1]);
            Set(ref parts[made], 3, spots[Math.Min(i + 2, count - 1)]);
        }
        return made;
    }

    private static int Cut(ReadOnlySpan<Spot> from, Span<Spot> to, int axis, float edge, int side)
    {
        var count = 0;
        for (var i = 0; i < from.Length; i++)
        {
            var (spot, next) = (from[i], from[(i + 1) % from.Length]);
            var (inside, nextInside) = ((spot.Place[axis] - edge) * side, (next.Place[axis] - edge) * side);
            if (inside >= 0) to[count++] = spot;
            if (inside >= 0 != nextInside >= 0) to[count++] = spot.Towards(next, inside / (inside - nextInside));
        }
        return count;
    }

    private static void Set(ref DrawnQuad quad, int corner, in Spot spot)
    {
        quad.Place[corner] = spot.Place;
        quad.Source[corner] = spot.Source;
        quad.Color[corner] = spot.Color;
    }

    private readonly record struct Spot(Vector2 Place, Vector2 Source, uint Color)
    {
        public static Spot Of(in DrawnQuad quad, int corner) =>
            new(quad.Place[corner], quad.Source[corner], quad.Color[corner]);

        public Spot Towards(in Spot other, float share) => new(Vector2.Lerp(Place, other.Place, share),
            Vector2.Lerp(Source, other.Source, share),
            Color == other.Color ? Color : Mixed(Color, other.Color, share));

        private static uint Mixed(uint one, uint other, float share) =>
            Engine.Color.Mix(Engine.Color.FromArgb(one), Engine.Color.FromArgb(other), share).ToArgb();
    }
}
