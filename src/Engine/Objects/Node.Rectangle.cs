namespace Engine;

/// <summary>The two axes of a rectangle.</summary>
public enum Axis { Horizontal, Vertical }

public sealed partial class Node
{
    private static readonly Vector2 Middle = new(.5f);
    private Vector2 anchorMin = Middle, anchorMax = Middle, pivot = Middle, sizeDelta;

    /// <summary>Where the rectangle's lower left corner hangs in the parent's, as shares of its size.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => SetRectangle(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => SetRectangle(ref anchorMax, value);
    }

    /// <summary>The point of the rectangle that the position names, and around which it turns and grows.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => SetRectangle(ref pivot, value);
    }

    /// <summary>The size beyond what the anchors span.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => SetRectangle(ref sizeDelta, value);
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value) return;
            anchoredPosition = value;
            PlaceChanged();
        }
    }

    public Vector2 Size
    {
        get => anchorMin == anchorMax || parent is null ? sizeDelta : sizeDelta + parent.Size * (anchorMax - anchorMin);
        set => SizeDelta += value - Size;
    }

    public float Width
    {
        get => Size.X;
        set => SetSize(Axis.Horizontal, value);
    }

    public float Height
    {
        get => Size.Y;
        set => SetSize(Axis.Vertical, value);
    }

    /// <summary>Sets the size on one axis and leaves the anchors alone.</summary>
    public void SetSize(Axis axis, float value)
    {
        var size = Size;
        Size = axis == Axis.Horizontal ? size with { X = value } : size with { Y = value };
    }

    /// <summary>The rectangle in the node's own space; its pivot is at 0,0.</summary>
    public Box Rect
    {
        get
        {
            var size = Size;
            return new Box(-pivot * size, size);
        }
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    public void SetAnchors(Vector2 min, Vector2 max)
    {
        AnchorMin = min;
        AnchorMax = max;
    }

    /// <summary>Fills the parent's rectangle, less a margin on every side.</summary>
    public void Fill(float margin = 0)
    {
        SetAnchors(Vector2.Zero, Vector2.One);
        SizeDelta = new Vector2(-2 * margin);
        AnchoredPosition = Vector2.Zero;
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void WorldCorners(Span<Vector2> corners)
    {
        var (min, max) = (Rect.Min, Rect.Max);
        corners[0] = ToWorld(min);
        corners[1] = ToWorld(new Vector2(min.X, max.Y));
        corners[2] = ToWorld(max);
        corners[3] = ToWorld(new Vector2(max.X, min.Y));
    }

    public Box WorldBounds
    {
        get
        {
            Span<Vector2> corners = stackalloc Vector2[4];
            WorldCorners(corners);
            return Box.Around(corners);
        }
    }

    /// <summary>The bounds of this rectangle alone in another node's space.</summary>
    public Box BoundsIn(Node space)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        WorldCorners(corners);
        for (var i = 0; i < 4; i++) corners[i] = space.ToLocal(corners[i]);
        return Box.Around(corners);
    }

    /// <summary>The same together with the rectangles of all that is active under it.</summary>
    public Box BoundsWithChildrenIn(Node space)
    {
        var bounds = BoundsIn(space);
        foreach (var child in children)
            if (child.active) bounds = bounds.Union(child.BoundsWithChildrenIn(space));
        return bounds;
    }

    private Vector2 AnchorPoint =>
        parent is null ? Vector2.Zero : parent.Rect.Lerp(anchorMin + (anchorMax - anchorMin) * pivot);

    private void SetRectangle(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        var size = Size;
        field = value;
        PlaceChanged();
        if (size != Size) SizeChanged();
    }

    private void SizeChanged()
    {
        LayoutChanged();
        if (ActiveInTree)
            for (var i = 0; i < components.Count; i++)
                if (components[i] is { Shown: true } component
                    && (MomentsOf.Type(component.GetType()) & Moments.RectChanged) != 0)
                    App.Guard(component, component.OnRectChanged);
        for (var i = 0; i < children.Count; i++) children[i].ParentRectChanged();
    }

    private void ParentRectChanged()
    {
        ForgetPlace();
        if (anchorMin != anchorMax) SizeChanged();
    }

    internal void LayoutChanged() => App.Layout.Changed(this);

    /// <summary>Makes the layout of this node and all under it final, now.</summary>
    public void RebuildLayout() => App.Layout.Rebuild(this);
}
