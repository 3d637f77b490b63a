namespace Engine;

/// <summary>
/// Shows on its track how much of a scroll view is seen, and where; nothing if that is all. It can be dragged too.
/// </summary>
public sealed class ScrollBar : Component, IPointerPress, IPointerDrag
{
    private const float LeastShare = .08f;

    private Graphic? track;
    private float held;

    /// <summary>Unless it is given, the nearest one above.</summary>
    public ScrollView? View { get; set; }

    /// <summary>A child of the track that is stretched to the part that is seen.</summary>
    public Node? Thumb { get; set; }

    public Axis Axis { get; set; } = Axis.Vertical;

    protected internal override void OnCreated()
    {
        if (!View.Alive()) View = Node.FindUp<ScrollView>();
        track = Get<Graphic>();
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!Thumb.Alive()) return;
        var at = ShareOf(e);
        var (from, to) = (Thumb.AnchorMin.Along(Axis), Thumb.AnchorMax.Along(Axis));
        held = at >= from && at <= to ? at - from : (to - from) / 2;
        MoveTo(at);
    }

    public void OnDragged(PointerEvent e) => MoveTo(ShareOf(e));

    protected internal override void OnLateUpdate()
    {
        if (!View.Alive() || !Thumb.Alive() || !View.Viewport.Alive()) return;
        var (seen, hidden) = (View.Viewport.Size.Along(Axis), View.HiddenOn(Axis));
        Thumb.Active = hidden > 1;
        if (track.Alive()) track.Enabled = Thumb.Active;
        if (!Thumb.Active) return;
        var length = Math.Max(LeastShare, seen / (seen + hidden));
        var from = Math.Clamp((Axis == Axis.Horizontal ? View.HorizontalPosition : View.VerticalPosition)
            * (1 - length), 0, 1 - length);
        Thumb.SetAnchors(Thumb.AnchorMin.With(Axis, from), Thumb.AnchorMax.With(Axis, from + length));
    }

    private float ShareOf(PointerEvent e) =>
        (e.In(Node) - Node.Rect.Min).Along(Axis) / Math.Max(1, Node.Size.Along(Axis));

    private void MoveTo(float at)
    {
        if (!View.Alive() || !Thumb.Alive()) return;
        var free = 1 - (Thumb.AnchorMax - Thumb.AnchorMin).Along(Axis);
        if (free <= 0) return;
        View.StopMotion();
        var share = Math.Clamp((at - held) / free, 0, 1);
        if (Axis == Axis.Horizontal) View.HorizontalPosition = share;
        else View.VerticalPosition = share;
    }
}
