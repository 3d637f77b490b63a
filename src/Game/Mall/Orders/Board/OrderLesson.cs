/*
 * Teaches the first delivery and then the chests, by pointing the custom guide at a card or at the
 * points bar. The board calls Begin when it opens and again after movements, and each call
 * restarts Teach. Teach waits until the board can be seen, asks the manager which stage is due and
 * shows the matching hint, if any. Finishing the chest hint opens the help dialog.
 */
namespace LumoGame;

/// <summary>Leads through the first delivery, and then shows what its points are for.</summary>
public sealed class OrderLesson : Component
{
    private const string GuideKey = "DodOvav.Orders", TextDeliver = "31504", TextChests = "31505";

    /// <summary>From the lower edge of what the arrow points at.</summary>
    public Vector2 ArrowBelow = new(0, -40), TipsBelow = new(0, -130);

    /// <summary>What the points fill.</summary>
    public Node Bar = null!;

    public void Begin(OrderBoard board)
    {
        // Without this, repeated calls would leave several lessons waiting side by side.
        StopRoutines();
        Run(Teach(board));
    }

    public void Stop() => NewPlayerGuideUI.CloseCustomGuide(GuideKey);

    private IEnumerator<Wait> Teach(OrderBoard board)
    {
        var mall = DodOvavManager.Instance;
        yield return Wait.Frame;
        yield return Wait.While(() => IsHidden(board));
        // Gives up instead of waiting: when a movement ends, the board's GoOn can begin the lesson
        // anew.
        if (NewPlayerGuideUI.IsShowing || !board.IsAtRest || mall.GetOrderProgressSnapshot().IsCycleCompleted)
            yield break;
        var stage = mall.PrepareFirstOrderGuide();
        // Its order may have only just driven up.
        yield return Wait.Until(() => board.IsAtRest && !IsHidden(board));
        // Only the card of the slot chosen by the manager will do; if none shows it, no hint
        // appears.
        if (stage == DodOvavOrderFirstGuideState.DeliverFirstOrder
            && Array.Find(board.Cards, card => card.SlotId == mall.FirstOrderGuideSlotId) is { } card)
            Point(card.Node, TextDeliver, isTapped: true);
        else if (stage == DodOvavOrderFirstGuideState.ShowMilestoneReward)
            Point(Bar, TextChests, isTapped: false, completed: () =>
            {
                // The help follows only if the manager accepts the completion.
                if (mall.CompleteFirstOrderGuide()) Run(Explain());
            });
    }

    /// <summary>The board is just opening, or the player reads something else over it.</summary>
    private static bool IsHidden(OrderBoard board) =>
        board.Dialog is { NeedAnimation: true, AnimationFinish: false } or { UIForm.Covered: true };

    private static IEnumerator<Wait> Explain()
    {
        yield return Wait.Frame;
        OrderBoard.ShowHelp();
    }

    /// <summary>
    /// Offsets count from half the target's height: at a height of 200, an ArrowBelow of -40 gives
    /// -140 and a TipsBelow of -130 gives -230. With isTapped the player must tap the target
    /// itself; otherwise a tap on the mask closes the hint.
    /// </summary>
    private void Point(Node at, string textKey, bool isTapped, Action? completed = null)
    {
        var edge = new Vector2(0, -at.Height / 2);
        NewPlayerGuideUI.ShowCustomGuide(new NewPlayerGuideRequest
        {
            GuideKey = GuideKey,
            HighlightTarget = at,
            HighlightScale = 2,
            UseTargetRectOnly = true,
            GuideHeadType = NewPlayerGuideHeadType.Amy,
            Tips = textKey.ToLocalizedString(),
            ArrowOffset = edge + ArrowBelow,
            TipsOffset = edge + TipsBelow,
            TargetClickable = isTapped,
            PassThroughHighlight = isTapped,
            CloseOnMaskClick = !isTapped,
            OnCompleted = completed,
        });
    }
}
