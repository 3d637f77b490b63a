namespace LumoGame;

/// <summary>How rectangles of the interface lie to one another in the world.</summary>
public static class RectTransformExtension
{
    public static bool Contains(this Node source, Node target)
    {
        var (outer, inner) = (source.WorldBounds, target.WorldBounds);
        return outer.Contains(inner.Min) && outer.Contains(inner.Max);
    }

    /// <summary>All four corners, which for a rectangle are the same as its bounds.</summary>
    public static bool ContainsFull(this Node source, Node target) => source.Contains(target);

    /// <summary>Moves a rectangle to a target, but keeps it inside a range.</summary>
    public static void MacthTo(this Node source, Node target, Node range) => source.MacthTo(target, range, source);

    /// <summary>The same with the size of another rectangle.</summary>
    public static void MacthTo(this Node source, Node target, Node range, Node sourceView)
    {
        var (half, area) = (sourceView.WorldBounds.Size / 2, range.WorldBounds);
        source.WorldPosition = Vector2.Min(Vector2.Max(target.WorldPosition, area.Min + half), area.Max - half);
    }

    /// <summary>
    /// The target with the corner nearest to the source. Tells whether its middle lies in the source on the screen,
    /// and whether that or a corner does.
    /// </summary>
    public static Node? GetCloseOne(this Node source, IReadOnlyList<Node> targets, Camera camera, out bool isContains,
        out bool isIntersect)
    {
        isContains = false;
        isIntersect = false;
        if (targets.MinBy(source.DistanceToCorner) is not { } closest) return null;
        isContains = isIntersect = SeenIn(closest.WorldPosition);
        foreach (var corner in closest.Corners()) isIntersect |= SeenIn(corner);
        return closest;

        bool SeenIn(Vector2 world) => source.Rect.Contains(source.FromScreen(camera.WorldToScreen(world)));
    }

    /// <summary>The one with the nearer corner; a tie goes to the first.</summary>
    public static Node GetCloseOne(this Node source, Node a, Node b) =>
        source.DistanceToCorner(b) < source.DistanceToCorner(a) ? b : a;

    /// <summary>
    /// Pushes a rectangle out of another one it overlaps: sideways, or up or down when both stand at the same x.
    /// </summary>
    public static void GetOutOf(this Node source, Node target)
    {
        var (own, other) = (source.WorldBounds, target.WorldBounds);
        if (!own.Overlaps(other)) return;
        var (from, to, apart) = (source.WorldPosition, target.WorldPosition, (own.Size + other.Size) / 2);
        if (from.X != to.X) from.X = to.X + MathF.CopySign(apart.X, from.X - to.X);
        else if (from.Y != to.Y) from.Y = to.Y + MathF.CopySign(apart.Y, from.Y - to.Y);
        source.WorldPosition = from;
    }

    /// <summary>
    /// The way that brings a rectangle out of another one, on each axis to the nearer side; none when it lies wholly
    /// inside.
    /// </summary>
    public static Vector2 GetOutOfOffset(this Node source, Node target)
    {
        var (own, other) = (source.WorldBounds, target.WorldBounds);
        return LiesInside(own, other) ? Vector2.Zero : new Vector2(Way(0), Way(1));

        float Way(int axis) => own.Center[axis].CompareTo(other.Center[axis]) switch
        {
            < 0 => other.Min[axis] - own.Max[axis],
            > 0 => other.Max[axis] - own.Min[axis],
            _ => 0,
        };
    }

    /// <summary>The way down that brings a rectangle below another one; none when it lies wholly inside.</summary>
    public static Vector2 GetOutOfOffsetTop(this Node source, Node target)
    {
        var (own, other) = (source.WorldBounds, target.WorldBounds);
        return LiesInside(own, other) ? Vector2.Zero : new Vector2(0, other.Min.Y - own.Max.Y);
    }

    /// <summary>The middle of the left edge, against its name; old callers count on it.</summary>
    public static Vector2 GetBoundsBottomCenter(this Node source)
    {
        var corners = source.Corners();
        return (corners[0] + corners[1]) / 2;
    }

    internal static Vector2[] Corners(this Node node)
    {
        var corners = new Vector2[4];
        node.WorldCorners(corners);
        return corners;
    }

    private static float DistanceToCorner(this Node source, Node target) =>
        target.Corners().Min(corner => Vector2.DistanceSquared(source.WorldPosition, corner));

    private static bool LiesInside(Box inner, Box outer) =>
        inner.Min.X > outer.Min.X && inner.Min.Y > outer.Min.Y && inner.Max.X < outer.Max.X
            && inner.Max.Y < outer.Max.Y;
}
