/*
 * Shrinks a quad to the painted part: it finds which shares of the quad have source pixels inside,
 * along each axis, then moves the four corners there. Places, sources and colours are mixed by the
 * same shares, so they stay matched.
 */
namespace Engine;

/// <summary>Cuts quads to the part of a painting that shows anything.</summary>
internal static class QuadCrop
{
    /// <summary>Leaves out what lies beyond the painted part; false when nothing is left.</summary>
    public static bool Crop(ref DrawnQuad quad, Picture picture)
    {
        var (left, right) = Range(quad.Source[0].X, quad.Source[3].X, picture.Part.Width);
        var (low, high) = Range(quad.Source[0].Y, quad.Source[1].Y, picture.Part.Height);
        if (left >= right || low >= high) return false;
        if (left <= 0 && right >= 1 && low <= 0 && high >= 1) return true;
        // Corners are mixed from this uncut copy, for each cut overwrites one of the quad's own.
        var whole = quad;
        Cut(ref quad, 0, whole, left, low);
        Cut(ref quad, 1, whole, left, high);
        Cut(ref quad, 2, whole, right, high);
        Cut(ref quad, 3, whole, right, low);
        return true;
    }

    /// <summary>
    /// The shares of the way from first to last that lie between 0 and end: -10 to 30 with an end
    /// of 20 gives 0.25 to 0.75. Mirrored sources, where first is larger, work too.
    /// </summary>
    private static (float From, float To) Range(float first, float last, float end)
    {
        // Without extent the division would be by zero, so it is all in or all out.
        if (first == last) return first >= 0 && first <= end ? (0, 1) : (0, 0);
        var (from, to) = ((0 - first) / (last - first), (end - first) / (last - first));
        return (MathF.Max(0, MathF.Min(from, to)), MathF.Min(1, MathF.Max(from, to)));
    }

    private static void Cut(ref DrawnQuad quad, int corner, in DrawnQuad whole, float across, float up)
    {
        quad.Place[corner] = Mix(whole.Place, across, up);
        quad.Source[corner] = Mix(whole.Source, across, up);
        if (whole.HasOneColor) return;
        quad.Color[corner] = Color.Mix(
            Color.Mix(Color.FromArgb(whole.Color[0]), Color.FromArgb(whole.Color[3]), across),
            Color.Mix(Color.FromArgb(whole.Color[1]), Color.FromArgb(whole.Color[2]), across), up).ToArgb();
    }

    private static Vector2 Mix(in Four<Vector2> corners, float across, float up) =>
        Vector2.Lerp(Vector2.Lerp(corners[0], corners[3], across), Vector2.Lerp(corners[1], corners[2], across), up);
}
