/*
 * Draws the row of floor steps, the bar that fills along it and the prizes for completing the
 * floor. RefreshProgressItems comes first for a floor, because it decides which steps are active
 * and lays them out before the fill is measured. After that a plain refresh jumps straight to a
 * state, while PlayProgressLevelUpAnimation runs the bar there. Both go through Mark, which keeps
 * the progress that OnRectChanged needs to measure the fill again.
 */
using Merge;

namespace LumoGame;

/// <summary>The floor's steps in a row, and beside them what the last one pays.</summary>
public sealed class FloorSteps : MergePart
{
    private const float FillTime = .32f;

    public FloorStep[] Steps = [];

    /// <summary>Grows from the left end of its parent.</summary>
    public Node Fill = null!;

    /// <summary>It goes once the floor is complete.</summary>
    public Node Reward = null!;

    public RewardItemCell[] Prizes = [];

    private Sequence? running;
    /// <summary>
    /// The progress last given to Mark; while it is zero, a change of size leaves the fill alone.
    /// </summary>
    private int shown;

    public void RefreshProgressItems(DRDodOvavFloor floor)
    {
        foreach (var (index, step) in Steps.Index())
        {
            step.Node.Active = index < floor.CompleteProgress;
            step.Thing.Sprite = MallArt.Thing(floor.AssetPrefix, MergeItemType.A, index + 1);
        }
        // The fill is measured from where the steps stand, so the row has to be arranged before
        // their states are refreshed.
        Node.RebuildLayout();
        RefreshProgressItemStates(Mall.CurrentProgress);
        RefreshCompleteReward();
    }

    public void RefreshCompleteReward()
    {
        var rewards = Mall.IsCurrentMaxProgress() ? [] : Mall.GetCompletionRewards();
        Reward.Active = rewards.Count > 0;
        Prizes.Show(rewards);
    }

    public void RefreshProgressItemStates(int progress)
    {
        Stop();
        Mark(progress);
        Fill.Width = GetProgressValueWidth(progress);
    }

    /// <summary>Runs to the step that was just reached.</summary>
    public void PlayProgressLevelUpAnimation(int progress, Action done)
    {
        // Starts one step back: for progress 4 the row is marked as 3 and the fill begins under
        // the third step. Progress 1 starts and ends at 1, so its bar stands still.
        RefreshProgressItemStates(Math.Max(1, progress - 1));
        running = Motion.Sequence().OwnedBy(this).RealTime()
            .Append(Motion.Float(Fill.Width, GetProgressValueWidth(progress), FillTime, width => Fill.Width = width)
                .Ease(Ease.OutCubic))
            .Call(() =>
            {
                Mark(progress);
                Steps.ElementAtOrDefault(progress - 1)?.Celebrate();
            })
            .Wait(FloorStep.CelebrationTime)
            .OnComplete(done);
    }

    public override void Stop() => running?.Kill();

    protected override void OnRectChanged()
    {
        // A running sequence sets the width itself, so only a resting bar is measured again.
        if (shown > 0 && running is not { Alive: true }) Fill.Width = GetProgressValueWidth(shown);
    }

    private void Mark(int progress)
    {
        shown = progress;
        foreach (var (index, step) in Steps.Index())
            step.Show(index < progress
                ? FloorStepState.Done
                : index == progress ? FloorStepState.Next : FloorStepState.Later);
    }

    /// <summary>The fill ends under the middle of the step.</summary>
    private float GetProgressValueWidth(int progress)
    {
        var groove = Fill.Parent!;
        // Progress 0 and 1 both give the first step, and progress beyond the array gives 0. The
        // centre is counted from the groove's left edge: a centre at 30 in a groove that begins at
        // -100 gives 130, if the groove is that wide.
        return Steps.ElementAtOrDefault(Math.Max(1, progress) - 1) is { } step
            ? Math.Clamp(step.Node.BoundsIn(groove).Center.X - groove.Rect.X, 0, groove.Width)
            : 0;
    }
}
