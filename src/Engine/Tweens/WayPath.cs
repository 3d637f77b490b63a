/*
 * Turns corners, smooth curves or Bezier curves into a chain of straight pieces, noting beside
 * each point the length walked so far. At looks up a share of the whole length there and blends
 * between the two neighbouring points, which keeps the pace even.
 */
namespace Engine;

/// <summary>A line through points that is walked at an even pace.</summary>
public sealed class WayPath
{
    private const int Pieces = 24;

    private readonly List<Vector2> points = [];
    private readonly List<float> lengths = [];

    public WayPath(IReadOnlyList<Vector2> through, bool smooth)
    {
        Add(through[0]);
        for (var i = 1; i < through.Count; i++)
        {
            if (!smooth)
            {
                Add(through[i]);
                continue;
            }
            var (a, b) = (through[i - 1], through[i]);
            // An end has no neighbour, so one is mirrored: a = (0, 0) and b = (10, 0) give before
            // = (-10, 0).
            var before = i > 1 ? through[i - 2] : a * 2 - b;
            var after = i + 1 < through.Count ? through[i + 1] : b * 2 - a;
            for (var k = 1; k <= Pieces; k++) Add(Spline(before, a, b, after, (float)k / Pieces));
        }
    }

    private WayPath() { }

    public static WayPath Bezier(Vector2 start, IReadOnlyList<Vector2> endsAndPulls)
    {
        var path = new WayPath();
        path.Add(start);
        // Three entries make one curve, its end first; an incomplete last group is ignored.
        for (var i = 0; i + 2 < endsAndPulls.Count; i += 3)
        {
            var (end, pullOut, pullIn) = (endsAndPulls[i], endsAndPulls[i + 1], endsAndPulls[i + 2]);
            for (var k = 1; k <= Pieces; k++)
            {
                var t = (float)k / Pieces;
                var u = 1 - t;
                path.Add(u * u * u * start + 3 * u * u * t * pullOut + 3 * u * t * t * pullIn + t * t * t * end);
            }
            start = end;
        }
        return path;
    }

    public float Length => lengths[^1];

    public Vector2 At(float share)
    {
        var way = share * Length;
        // With lengths 0, 10, 30 and share .5, way is 15: the search gives ~2, and the blend is
        // (15 - 10) / 20 = .25.
        var i = lengths.BinarySearch(way);
        if (i >= 0) return points[i];
        i = Math.Clamp(~i, 1, Math.Max(1, points.Count - 1));
        if (i >= points.Count) return points[^1];
        var span = lengths[i] - lengths[i - 1];
        return span <= 0 ? points[i] : Vector2.Lerp(points[i - 1], points[i], (way - lengths[i - 1]) / span);
    }

    /// <summary>
    /// Keeps both lists equally long and lengths ascending, as the binary search needs.
    /// </summary>
    private void Add(Vector2 point)
    {
        lengths.Add(points.Count == 0 ? 0 : lengths[^1] + Vector2.Distance(points[^1], point));
        points.Add(point);
    }

    /// <summary>
    /// Yields a at t = 0 and b at t = 1, so the curve meets every given point.
    /// </summary>
    private static Vector2 Spline(Vector2 before, Vector2 a, Vector2 b, Vector2 after, float t) =>
        .5f * (2 * a + (b - before) * t + (2 * before - 5 * a + 4 * b - after) * t * t
            + (3 * a - before - 3 * b + after) * t * t * t);
}
