/*
 * Describes an upright rectangle as an immutable value: corner and size are stored, and edges,
 * centre and combinations are worked out from them at each call. A size is kept as given, also
 * when negative.
 */
namespace Engine;

/// <summary>A rectangle by its lower left corner and size, y up.</summary>
public readonly record struct Box(Vector2 Min, Vector2 Size)
{
    public Box(float x, float y, float width, float height) : this(new Vector2(x, y), new Vector2(width, height)) { }

    public float X => Min.X;

    public float Y => Min.Y;

    public float Width => Size.X;

    public float Height => Size.Y;

    public Vector2 Max => Min + Size;

    public Vector2 Center => Min + Size / 2;

    /// <summary>
    /// All four edges count as inside, so a point on the shared edge of two neighbours lies in
    /// both.
    /// </summary>
    public bool Contains(Vector2 point) =>
        point.X >= Min.X && point.Y >= Min.Y && point.X <= Min.X + Size.X && point.Y <= Min.Y + Size.Y;

    /// <summary>
    /// Strict, unlike Contains: boxes that merely touch, such as X 0 to 2 and X 2 to 4, don't
    /// overlap.
    /// </summary>
    public bool Overlaps(Box other) =>
        Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;

    public Box Union(Box other)
    {
        var min = Vector2.Min(Min, other.Min);
        return new Box(min, Vector2.Max(Max, other.Max) - min);
    }

    /// <summary>What both cover; without size when they don't meet.</summary>
    public Box Overlap(Box other)
    {
        var min = Vector2.Max(Min, other.Min);
        // X 0 to 2 against X 5 to 6 would give a width of 2 - 5 = -3; the clamp makes it 0, while
        // X stays 5.
        return new Box(min, Vector2.Max(Vector2.Zero, Vector2.Min(Max, other.Max) - min));
    }

    public Box Grow(float by) => new(Min - new Vector2(by), Size + new Vector2(by * 2));

    /// <summary>
    /// The share isn't clamped: (0.5, 0.5) gives the centre, and values outside 0 to 1 give points
    /// outside the box.
    /// </summary>
    public Vector2 Lerp(Vector2 share) => Min + Size * share;

    /// <summary>Around the box as it lies in another space.</summary>
    public Box Through(in Matrix3x2 space) => Around([
        Vector2.Transform(Min, space), Vector2.Transform(new Vector2(X, Max.Y), space),
        Vector2.Transform(Max, space), Vector2.Transform(new Vector2(Max.X, Y), space)]);

    public static Box Around(ReadOnlySpan<Vector2> points)
    {
        // Needs at least one point; an empty span throws here.
        Vector2 min = points[0], max = points[0];
        foreach (var point in points)
        {
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }
        return new Box(min, max - min);
    }
}
