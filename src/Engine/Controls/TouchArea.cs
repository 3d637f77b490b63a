namespace Engine;

public enum AreaShape { Box, Circle, Polygon }

/// <summary>A shape in the world that can be asked for by a point, apart from what is drawn there.</summary>
public sealed class TouchArea : Component
{
    public AreaShape Shape { get; set; }

    /// <summary>From the node's pivot to the middle of the box or circle.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>Of the box, or the circle's width; nothing takes the node's own rectangle.</summary>
    public Vector2 Size { get; set; }

    /// <summary>Corners of the polygon, in the node's space.</summary>
    public Vector2[] Points { get; set; } = [];

    public bool Contains(Vector2 world)
    {
        var point = Node.ToLocal(world);
        if (Shape == AreaShape.Polygon) return InPolygon(point);
        var box = Size == Vector2.Zero ? Node.Rect : new Box(Offset - Size / 2, Size);
        return Shape == AreaShape.Box ? box.Contains(point) : Vector2.Distance(point, box.Center) <= box.Width / 2;
    }

    protected internal override void OnEnabled() => Node.App.TouchAreas.Add(this);

    protected internal override void OnDisabled() => Node.App.TouchAreas.Remove(this);

    /// <summary>A ray from an inner point crosses the outline an odd number of times.</summary>
    private bool InPolygon(Vector2 point)
    {
        var inside = false;
        for (int i = 0, before = Points.Length - 1; i < Points.Length; before = i++)
        {
            var (a, b) = (Points[i], Points[before]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y))
                inside = !inside;
        }
        return inside;
    }
}
