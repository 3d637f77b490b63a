namespace LumoGame;

/// <summary>Brings an item of a scroll view into line with its viewport.</summary>
public sealed class ScrollViewNevigation : Component
{
    private const float NearBottom = .01f, ShortTime = .1f;

    /// <summary>How far it may scroll; 0 to 1 is the whole content.</summary>
    public float ScrollXMin, ScrollXMax = 1, ScrollYMin, ScrollYMax = 1;

    public ScrollView? scrollRect;
    public Node? viewport, content;

    protected override void OnCreated() => Init();

    /// <summary>Finds what is not assigned: the scroll view beside it, and that one's parts.</summary>
    public void Init()
    {
        if (!scrollRect.Alive()) scrollRect = Get<ScrollView>();
        if (!viewport.Alive()) viewport = Node.Child("Viewport");
        if (!content.Alive()) content = Node.Child("Viewport/Content");
    }

    public void NevigateImmediate(Node item, bool isCenter, float offestY = 0) =>
        NevigateImmediate(ConvertLocalPosToWorldPos(item, isCenter, 0), isCenter, offestY);

    public void NevigateImmediate(Vector2 worldPos, bool isCenter, float offestY = 0) =>
        StopView().Position = Target(worldPos, ConvertLocalPosToWorldPos(viewport!, isCenter, offestY));

    public void Nevigate(Node item, bool isCenter, float offestY = 0, float duration = .3f,
        Action? doneCallback = null) =>
        DoNevigate(item, isCenter, offestY, duration).OnComplete(() => doneCallback?.Invoke());

    /// <summary>The same by points that lie half a height further up.</summary>
    public void NevigateBottom(Node item, bool isCenter, float offestY = 0, float duration = .3f,
        Action? doneCallback = null) =>
        Scroll(ConvertLocalBottomPosToWorldPos(item, isCenter, 0),
            ConvertLocalBottomPosToWorldPos(viewport!, isCenter, offestY), duration)
            .OnComplete(() => doneCallback?.Invoke());

    public Tween DoNevigate(Node item, bool isCenter, float offestY = 0, float duration = .3f) =>
        Scroll(ConvertLocalPosToWorldPos(item, isCenter, 0),
            ConvertLocalPosToWorldPos(viewport!, isCenter, offestY), duration);

    public IEnumerator<Wait> NevigateCoroutine(Node item, bool isCenter, float offestY = 0, float duration = .3f)
    {
        DoNevigate(item, isCenter, offestY, duration);
        yield return Wait.Seconds(duration);
    }

    /// <summary>A rectangle's centre or the middle of its upper edge, in the world.</summary>
    public static Vector2 ConvertLocalPosToWorldPos(Node target, bool isCenter, float offsetY)
    {
        var point = isCenter ? target.Rect.Center : new Vector2(target.Rect.Center.X, target.Rect.Max.Y);
        return target.ToWorld(point) + (target.Parent ?? target).VectorToWorld(new Vector2(0, offsetY));
    }

    public static Vector2 ConvertLocalBottomPosToWorldPos(Node target, bool isCenter, float offsetY) =>
        ConvertLocalPosToWorldPos(target, isCenter, offsetY + target.Height / 2);

    /// <summary>A swing that still goes on, or an earlier way, would carry the item past its place.</summary>
    private ScrollView StopView()
    {
        scrollRect!.StopMotion();
        Node.App.Tweens.Kill(scrollRect);
        return scrollRect;
    }

    private Vector2 Target(Vector2 point, Vector2 place)
    {
        var position = scrollRect!.PositionFor(point, place);
        return new Vector2(Math.Clamp(position.X, ScrollXMin, ScrollXMax),
            Math.Clamp(position.Y, ScrollYMin, ScrollYMax));
    }

    private Tween Scroll(Vector2 point, Vector2 place, float duration)
    {
        var (view, target) = (StopView(), Target(point, place));
        if (target.Y == 0 && MathF.Abs(view.VerticalPosition) <= NearBottom) duration = ShortTime;
        return Motion.To(() => view.Position, position => view.Position = position, target, duration).On(view)
            .OwnedBy(view);
    }
}
