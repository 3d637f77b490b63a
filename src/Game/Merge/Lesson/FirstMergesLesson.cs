using Merge;
using static Merge.MergeNewPlayerGuideStep;

namespace LumoGame;

/// <summary>
/// Teaches the first store's player to unpack a box, to merge, and what merging is for. The step is saved, and the
/// lesson goes on there; one that can't go on ends for good, and holds nobody.
/// </summary>
public sealed class FirstMergesLesson : MergePart
{
    private const int FirstStoreId = DodOvavManager.DefaultCollectingFloorId, DoneStep = 5;

    private readonly MergeGuideView view;

    public FirstMergesLesson() => view = new MergeGuideView(this);

    private static MergeNewPlayerGuideStep Step => Board.NewPlayerGuideStep;

    private bool IsTaught =>
        Panel.Floor?.Id == FirstStoreId && Panel.Commands is not null && !Board.IsMergeNewPlayerGuideCompleted;

    public void TryStartOrResumeMergeGuide()
    {
        if (!IsTaught) return;
        Panel.Blocks.HasLesson = true;
        Panel.RefreshStoreOpeningState();
        Run(Teach());
    }

    /// <summary>The player has unpacked something.</summary>
    public void NotifyGuideGiftBoxGenerated(MergeCellCoordinate cell)
    {
        if (!IsTaught || Step != GiftBoxClick) return;
        if (!Board.TryCompleteGiftBoxGuideStep(cell)) Board.AbortNewPlayerGuide();
    }

    public override void Stop()
    {
        StopRoutines();
        view.Hide();
        Board.ClearGuideInputRestriction();
    }

    protected override void OnEnabled() =>
        GameEntry.Event.Subscribe(MergeItemMergedEventArgs.EventId, OnMergeGuideItemMerged);

    protected override void OnDisabled() =>
        GameEntry.Event.Unsubscribe(MergeItemMergedEventArgs.EventId, OnMergeGuideItemMerged);

    // The next frame shows it anew, at its new place.
    protected override void OnRectChanged()
    {
        if (Panel.Blocks is { HasLesson: true }) view.Hide();
    }

    private IEnumerator<Wait> Teach()
    {
        if (Step == None && !Board.TryStartNewPlayerGuide()) Board.AbortNewPlayerGuide();
        while (!Board.IsMergeNewPlayerGuideCompleted)
        {
            Panel.Gift.Usable = false;
            Panel.Blocks.Set(MergeInputBlockReason.GuideTransition, true);
            yield return Wait.Frame;
            yield return Wait.While(() => Panel.LevelUp.IsPlaying
                || Panel.Commands is { IsInteractionLocked: true } or { IsGiftBoxItemAnimating: true });
            var step = Step;
            if (!TryPrepare(step)) Board.AbortNewPlayerGuide();
            // Something else may stand in the way, or take the lesson off the screen.
            while (Step == step)
            {
                if (!view.IsShown && view.TryShow(step)) Panel.Blocks.Set(MergeInputBlockReason.GuideTransition, false);
                yield return Wait.Frame;
            }
            Board.ClearGuideInputRestriction();
            view.Hide();
        }
        Panel.Gift.Usable = true;
        Panel.Blocks.Set(MergeInputBlockReason.GuideTransition, false);
        Panel.Blocks.HasLesson = false;
        Panel.RefreshStoreOpeningState();
    }

    /// <summary>Lets nothing through but what is taught next. False if that can't be done.</summary>
    private bool TryPrepare(MergeNewPlayerGuideStep step)
    {
        Panel.Gift.Usable = step == GiftBoxClick;
        return step switch
        {
            GiftBoxClick or Association => true,
            MergePair or SecondMergePair => Board.TryGetGuideMergePair(out var source, out var target)
            && Board.CanMergeGuidePair(source, target)
                && Board.TrySetGuideInputRestriction(source, target, MergeGuideView.HideFinger),
            _ => false,
        };
    }

    private void OnMergeGuideItemMerged(object? sender, FrameworkEventArgs args)
    {
        if (!IsTaught || args is not MergeItemMergedEventArgs merged || merged.ShopId != FirstStoreId
            || !Board.TryGetGuideMergePair(out var source, out var target)
            || (merged.SourceCoordinate, merged.TargetCoordinate) != (source, target)) return;
        if (Step == MergePair) Board.TryAdvanceNewPlayerGuide(MergePair, Association);
        else if (Board.TryAdvanceNewPlayerGuide(SecondMergePair, Completed)) Mall.TryReportGuideStep(DoneStep);
    }
}
