namespace LumoGame;

public static class ScrollRectExtension
{
    /// <summary>Scrolls at once until an item's left edge lies at the viewport's.</summary>
    public static void NevigateBottomNow(this ScrollView scrollRect, Node item, float offestY = 0)
    {
        if (scrollRect.Viewport.Alive())
            scrollRect.Position = Vector2.Clamp(scrollRect.PositionFor(item.GetBoundsBottomCenter(),
                scrollRect.Viewport.GetBoundsBottomCenter()),
                Vector2.Zero, Vector2.One);
    }

    /// <summary>
    /// The scroll position that brings one point of the world to another. An axis on which everything is seen keeps
    /// its own.
    /// </summary>
    public static Vector2 PositionFor(this ScrollView scrollRect, Vector2 point, Vector2 target)
    {
        if (!scrollRect.Content.Alive() || !scrollRect.Viewport.Alive()) return scrollRect.Position;
        var way = scrollRect.Node.VectorToLocal(point - target);
        var (hidden, position) = (scrollRect.Content.Size - scrollRect.Viewport.Size, scrollRect.Position);
        return new Vector2(hidden.X > 0 ? position.X + way.X / hidden.X : position.X,
            hidden.Y > 0 ? position.Y + way.Y / hidden.Y : position.Y);
    }
}

[StandsReady]
public static class ImageExtension
{
    /// <summary>The picture's own size, made smaller if its longer side goes beyond the limit.</summary>
    public static void SetNativeSizeLimit(this Image image, float limit)
    {
        if (image.Sprite is { } sprite)
            image.SetNativeSize(MathF.Min(1, limit / MathF.Max(sprite.Size.X, sprite.Size.Y)));
    }
}

public static partial class CUtility
{
    public static class GUITools
    {
        /// <summary>
        /// Whether a rectangle lies inside an area around the root's middle, and the way that brings it there.
        /// </summary>
        public static bool UIInScreen(Node target, Box area, Node root, out Vector2 offset)
        {
            var bounds = target.BoundsIn(root);
            offset = new Vector2(Way(0), Way(1));
            return offset.LengthSquared() < 1e-10f;

            float Way(int axis) =>
                area.Min[axis] > bounds.Min[axis] ? area.Min[axis] - bounds.Min[axis]
                : MathF.Min(0, area.Size[axis] / 2 - bounds.Max[axis]);
        }
    }
}
