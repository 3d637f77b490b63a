namespace Engine;

/// <summary>One point of a curve, with the slopes on both sides of it.</summary>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);

/// <summary>A drawn line through keys: a value for every moment, flat beyond its ends.</summary>
public sealed class Curve(params IReadOnlyList<CurveKey> keys) : IAsset
{
    public IReadOnlyList<CurveKey> Keys { get; } = keys;

    public float EndTime => Keys.Count == 0 ? 0 : Keys[^1].Time;

    /// <summary>From 0,0 to 1,1, slow at both ends.</summary>
    public static Curve EaseInOut { get; } = new(new CurveKey(0, 0), new CurveKey(1, 1));

    public static Curve Line(float from, float to) =>
        new(new CurveKey(0, from, 0, to - from), new CurveKey(1, to, to - from));

    /// <summary>
    /// Through the points, with slopes that make it smooth; peaks and rests lie on the points themselves.
    /// </summary>
    public static Curve Smooth(params IReadOnlyList<Vector2> points)
    {
        var keys = new CurveKey[points.Count];
        for (var i = 0; i < points.Count; i++)
        {
            var before = points[Math.Max(0, i - 1)];
            var after = points[Math.Min(points.Count - 1, i + 1)];
            var slope = after.X > before.X ? (after.Y - before.Y) / (after.X - before.X) : 0;
            if (i > 0 && i < points.Count - 1 && (points[i].Y - before.Y) * (after.Y - points[i].Y) <= 0) slope = 0;
            keys[i] = new CurveKey(points[i].X, points[i].Y, slope, slope);
        }
        return new Curve(keys);
    }

    /// <summary>The value of the last key that was passed.</summary>
    public float StepAt(float time)
    {
        for (var i = Keys.Count - 1; i >= 0; i--)
            if (i == 0 || Keys[i].Time <= time) return Keys[i].Value;
        return 0;
    }

    public float At(float time)
    {
        if (Keys.Count == 0) return 0;
        if (time <= Keys[0].Time) return Keys[0].Value;
        for (var i = 1; i < Keys.Count; i++)
        {
            if (time >= Keys[i].Time) continue;
            var (from, to) = (Keys[i - 1], Keys[i]);
            var span = to.Time - from.Time;
            var t = (time - from.Time) / span;
            var (t2, t3) = (t * t, t * t * t);
            return (2 * t3 - 3 * t2 + 1) * from.Value + (t3 - 2 * t2 + t) * from.Out * span
                 + (3 * t2 - 2 * t3) * to.Value + (t3 - t2) * to.In * span;
        }
        return Keys[^1].Value;
    }
}
