/*
 * Lays out one guide request at a time over the screen. Show stores the request, starts the fade
 * and the clips, and calls Follow for the first layout; after that OnLateUpdate calls Follow in
 * each frame until Clear drops the request. Follow works out the focus box and, when it has moved
 * enough, places hole, glow, speech box and arrow around it. The speech box has to come before the
 * arrow, which may be placed from it.
 */
namespace LumoGame;

/// <summary>The dim with its hole, the speech box and the arrow. They follow a target that moves.</summary>
public sealed class GuideView : Component
{
    private const float DimAlpha = .91f, DimTime = .1f, BoundsPadding = 8, GlowReach = 46;
    private const float ShortHoleHeight = .7f, ShortHoleLift = .015f;

    public MultiRect multiRect = null!;
    public Node Glow = null!, arrowOuter = null!;
    public GuideSpeech guideTips = null!;
    public GuideFinger finger = null!;

    private NewPlayerGuideRequest? request;
    private Box? placedAround;
    private Tween? dimFade;

    public void Show(NewPlayerGuideRequest guide)
    {
        request = guide;
        // Forces a first layout even when the new focus lies where the last one was.
        placedAround = null;
        multiRect.RaycastThroughHoles = guide.PassThroughHighlight;
        multiRect.Alpha = 0;
        if (guide.Look.Dims) dimFade = multiRect.DimTo(DimAlpha, DimTime).RealTime(guide.UseUnscaledAnimation);
        // The glow marks a target that is lifted above the dim and takes taps; where a hole is
        // cut, the hole marks it.
        Glow.Active =
            guide is { Look.Dims: true, ShowHighlightHole: false, ElevateTarget: true, TargetClickable: true };
        guideTips.Say(guide);
        arrowOuter.Active = guide.ShowArrow;
        var bob = arrowOuter.Find<Animator>(withHidden: true)!;
        bob.RealTime = guide.UseUnscaledAnimation;
        if (guide.ShowArrow) bob.Play(guide.Look.ArrowClip);
        Follow();
        finger.Show(guide);
    }

    /// <summary>
    /// Without a request Follow does nothing. Dim, speech box and arrow are left as they stand;
    /// only the finger is hidden.
    /// </summary>
    public void Clear()
    {
        request = null;
        dimFade?.Kill();
        finger.Hide();
    }

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        // When the target dies during the guide, the last layout stays.
        if (request is not { CanBeLaidOut: true } guide) return;
        var focus = FocusOf(guide);
        // Compares with the box last laid out, not with the last frame, so slow drift adds up: at
        // 0.4 a frame, the third frame (1.2) lays out anew. A change of height alone counts only
        // through the centre.
        if (placedAround is { } old && IsNear(old, focus)) return;
        placedAround = focus;
        CutHole(guide, focus);
        (Glow.LocalPosition, Glow.Size) = (focus.Center, focus.Grow(GlowReach).Size);
        PlaceTips(guide, focus);
        if (guide.ShowArrow) PlaceArrow(guide);
    }

    // A target that breathes must not have the whole dim painted anew in every frame.
    private static bool IsNear(Box old, Box now) =>
        Vector2.Distance(old.Center, now.Center) < 1 && Math.Abs(old.Width - now.Width) < BoundsPadding;

    private Box FocusOf(NewPlayerGuideRequest guide)
    {
        if (guide.UseScreenHighlightRect && guide.ScreenHighlightRect is { Width: > 0, Height: > 0 } pixels)
            return Box.Around([Node.FromScreen(pixels.Min), Node.FromScreen(pixels.Max)]).Overlap(Node.Rect);
        // Not null here: CanBeLaidOut asks for a living target or a usable screen rectangle, and
        // the latter has already returned.
        var target = guide.HighlightTarget!;
        return guide.UseTargetRectOnly || !guide.ShowHighlightHole
            ? target.BoundsIn(Node)
            : target.BoundsWithChildrenIn(Node);
    }

    private void CutHole(NewPlayerGuideRequest guide, Box focus)
    {
        multiRect.Clear();
        if (!guide.ShowHighlightHole) return;
        // A screen rectangle is cut as given. A target 100 wide at scale 2.2 gets a hole of 100 *
        // 2.2 / 2 = 110.
        var size = guide.UseScreenHighlightRect ? focus.Size : focus.Size * Math.Max(guide.HighlightScale, 1) / 2;
        var hole = new Box(focus.Center - size / 2, size);
        if (guide.Look.ShortHole)
            hole = new Box(hole.X, hole.Y + Node.Height * ShortHoleLift, hole.Width, hole.Height * ShortHoleHeight);
        if (guide.Look.RoundHole) multiRect.AddCircle(hole.Center, hole.Width / 2);
        else multiRect.AddRect(hole);
    }

    private void PlaceTips(NewPlayerGuideRequest guide, Box focus)
    {
        var box = guideTips.Node;
        var atTarget = !guide.UseTipsScreenPosition && guide.HighlightTarget.Alive();
        var place = guide.TipsOffset + (guide.UseTipsScreenPosition ? Node.FromScreen(guide.TipsScreenPosition)
            : atTarget ? new Vector2(0, MiddleOf(guide.HighlightTarget!).Y)
            : focus.Center);
        // Beside a target the box is kept on the screen without being asked; any other place is
        // clamped only on request.
        if (atTarget || guide.ClampTipsToGuideBounds)
        {
            var room = Node.Rect.Grow(-BoundsPadding);
            // The limits hold for the box's centre: if x runs from -360 to 360, a box 400 wide
            // stays between -152 and 152.
            place = Vector2.Clamp(place, room.Min + box.Size / 2, room.Max - box.Size / 2);
        }
        box.LocalPosition = place;
    }

    private void PlaceArrow(NewPlayerGuideRequest guide)
    {
        // The first match wins, so pointing from the speech box beats a fixed screen position.
        // ArrowOffset is added in all three cases.
        var (place, angle) = guide switch
        {
            { PointArrowFromTipsToTarget: true } => BetweenTipsAnd(Node.FromScreen(guide.ArrowTargetScreenPosition)),
            { UseArrowScreenPosition: true } => (Node.FromScreen(guide.ArrowScreenPosition), guide.ArrowRotation),
            _ => (MiddleOf(guide.PointedAt!), guide.ArrowRotation),
        };
        (arrowOuter.LocalPosition, arrowOuter.LocalAngle) = (place + guide.ArrowOffset, angle);
    }

    /// <summary>Half-way from the edge of the speech box to a point, and turned towards it.</summary>
    private (Vector2 Place, float Angle) BetweenTipsAnd(Vector2 point)
    {
        var from = guideTips.Node.LocalPosition;
        var way = point - from;
        if (way == Vector2.Zero) return (point, 0);
        // The share of the way at which each pair of sides is reached; the smaller one is the edge
        // met first. For a box of 400 by 100 at the origin and a point at (0, 250), x gives
        // infinity and y 0.2, so the edge is (0, 50) and the arrow stands at (0, 150).
        var toEdge = guideTips.Node.Size / 2 / Vector2.Abs(way);
        var edge = from + way * Math.Min(toEdge.X, toEdge.Y);
        // Atan2 counts from the x axis but the arrow points up at 0, hence the 90 degrees less.
        return ((edge + point) / 2, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90);
    }

    private Vector2 MiddleOf(Node node) => node.BoundsIn(Node).Center;
}
