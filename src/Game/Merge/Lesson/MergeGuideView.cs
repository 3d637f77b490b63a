/*
 * Turns a lesson step into one request for the shared guide overlay. TryShow picks a builder by
 * step; each builder starts from CreateBaseRequest, which sets the key, the look and the skip
 * action, and then adds what its step needs: an arrow for the gift and the floor, a dragging
 * finger for a pair. Places are handed over as screen positions, so PixelsOf and ToPixels convert
 * them first. The view keeps no step of its own: the cells come from MergeManager, the nodes from
 * the lesson's panel.
 */
using Merge;

namespace LumoGame;

/// <summary>Shows each step of the lesson on the game's guide overlay.</summary>
public sealed class MergeGuideView(FirstMergesLesson lesson)
{
    /// <summary>
    /// Key ties the overlay to this lesson: requests carry it, and IsShown, Hide and HideFinger ask
    /// by it, so they must share one value. The numbers are localization keys, not texts.
    /// </summary>
    private const string Key = "Merge.NewPlayerGuide", TextBox = "31410", TextPair = "31411", TextSecondPair = "31584",
        TextFloor = "31509";
    /// <summary>
    /// Factors about a node's centre: a width of 100 at 1.08 becomes 108, which is 4 more on each
    /// side.
    /// </summary>
    private const float PictureGrowth = 1.03f, StepsGrowth = 1.08f;

    private static readonly Vector2 OverGift = new(0, 190), OverPair = new(35, 125), FingerTip = new(-5, -22);

    public bool IsShown => NewPlayerGuideUI.IsCustomGuideShowing(Key);

    private MergeMainPanel Panel => lesson.Panel;

    private static MergeManager Board => MergeManager.Instance;

    public static void HideFinger() => NewPlayerGuideUI.HideCustomGuideFinger(Key);

    public void Hide() => NewPlayerGuideUI.CloseCustomGuide(Key);

    /// <summary>False while another guide has the overlay, or nothing can be pointed at.</summary>
    public bool TryShow(MergeNewPlayerGuideStep step)
    {
        // The builders read node rectangles next, so the layout has to be current or the highlight
        // would fall on old places.
        Panel.Node.RebuildLayout();
        return NewPlayerGuideUI.ShowCustomGuide(step switch
        {
            MergeNewPlayerGuideStep.GiftBoxClick => ForGift(),
            MergeNewPlayerGuideStep.Association => ForFloor(),
            _ => ForPair(step == MergeNewPlayerGuideStep.MergePair ? TextPair : TextSecondPair),
        });
    }

    private NewPlayerGuideRequest ForGift()
    {
        var (gift, place) = (Panel.Gift.Face.Node, PixelsOf(Panel.Gift.Face.Node));
        var request = CreateBaseRequest(TextBox, place, place.Center, OverGift);
        request.HighlightTarget = gift;
        request.ShowHighlightHole = false;
        request.TargetClickable = true;
        // Overrides the false of CreateBaseRequest, as this step has a node to raise; the others
        // mark plain screen areas.
        request.ElevateTarget = true;
        PointAt(request, new Vector2(place.Center.X, place.Max.Y));
        return request;
    }

    /// <summary>
    /// Null when the manager has no pair for its saved step or a cell has no place on the screen;
    /// TryShow hands that null on. The text follows the step passed in but the cells follow the
    /// saved one, so the two must agree.
    /// </summary>
    private NewPlayerGuideRequest? ForPair(string text)
    {
        if (!Board.TryGetGuideMergePair(out var source, out var target)) return null;
        if (!Board.TryGetGuidePairScreenPositions(source.RowIndex, source.ColumnIndex, target.RowIndex,
            target.ColumnIndex, out var from, out var fromSize,
            out var to, out var toSize)) return null;
        var place = Box.Around([.. Corners(from, fromSize), .. Corners(to, toSize)]);
        var request = CreateBaseRequest(text, place, place.Center, OverPair);
        request.FingerMode = NewPlayerGuideFingerMode.Drag;
        (request.FingerStartScreenPosition, request.FingerEndScreenPosition) = (ToPixels(from), ToPixels(to));
        request.FingerScale = 1.15f;
        request.FingerOffset = FingerTip;
        return request;
    }

    private NewPlayerGuideRequest ForFloor()
    {
        var steps = PixelsOf(Panel.Steps.Node, StepsGrowth);
        var floor = PixelsOf(Panel.Preview.Node, PictureGrowth);
        var request = CreateBaseRequest(TextFloor, Box.Around([floor.Min, floor.Max, steps.Min, steps.Max]),
            PixelsOf(Panel.Viewport).Center, default);
        request.CloseOnMaskClick = true;
        request.PassThroughHighlight = false;
        // Completing this request moves the lesson on. The manager refuses if the saved step is no
        // longer Association, so a late call changes nothing.
        request.OnCompleted = static () =>
            Board.TryAdvanceNewPlayerGuide(MergeNewPlayerGuideStep.Association,
                MergeNewPlayerGuideStep.SecondMergePair);
        PointAt(request, new Vector2(steps.Center.X, steps.Min.Y));
        return request;
    }

    private static NewPlayerGuideRequest CreateBaseRequest(string text, Box place, Vector2 speech,
        Vector2 speechOffset) => new()
        {
            GuideKey = Key,
            GuideHeadType = NewPlayerGuideHeadType.Amy,
            VisualStyle = NewPlayerGuideVisualStyle.Merge,
            Tips = text.ToLocalizedString(),
            UseScreenHighlightRect = true,
            ScreenHighlightRect = place,
            UseTipsScreenPosition = true,
            TipsScreenPosition = speech,
            TipsOffset = speechOffset,
            ClampTipsToGuideBounds = true,
            UseUnscaledAnimation = true,
            ElevateTarget = false,
            ShowArrow = false,
            OnSkipped = Board.AbortNewPlayerGuide,
        };

    private static void PointAt(NewPlayerGuideRequest request, Vector2 place)
    {
        request.ShowArrow = true;
        request.PointArrowFromTipsToTarget = true;
        request.ArrowTargetScreenPosition = place;
    }

    private static Box PixelsOf(Node node, float growth = 1)
    {
        var rect = node.Rect;
        return Box.Around([node.ToScreen(rect.Center - rect.Size * growth / 2),
            node.ToScreen(rect.Center + rect.Size * growth / 2)]);
    }

    private Vector2 ToPixels(Vector2 world) => Panel.Node.ToScreen(Panel.Node.ToLocal(world));

    /// <summary>
    /// Two opposite corners are enough for the box in ForPair: middle (100, 100) and size (50, 50)
    /// give (75, 75) and (125, 125) before conversion.
    /// </summary>
    private IEnumerable<Vector2> Corners(Vector2 middle, Vector2 size) =>
        [ToPixels(middle - size / 2), ToPixels(middle + size / 2)];
}
