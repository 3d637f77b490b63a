/*
 * Shows progress along the row of bundles by the width of a bar and the place of a glow, both
 * worked out from where the bundles stand. RefreshRewardGroup sets the state at once, while
 * DoAnimBackgroundImage moves to a new stage over time and leaves the bundles' own look alone.
 * Stages count from 1 and packItems from 0.
 */
namespace LumoGame;

/// <summary>The five bundles along a bar. The current one glows, and a tap tells what each holds.</summary>
public sealed class BabyCareWay : Component
{
    private const float RunTime = .3f, Swell = 1.1f, SwellTime = .1f;

    private static readonly Vector2 TipsOffset = new(0, 78);

    public BabyCareGiftPackItem[] packItems = [];
    public Node Rect_Progress = null!, img_packItemBackground = null!;
    public RewardTipsHorizontalUI tips = null!;
    public Button Btn_TipsMask = null!;

    public void RefreshRewardGroup(int currentStage)
    {
        // Bundles before the current stage are open: at stage 3 those of 1 and 2 are, and 3 to 5
        // are closed.
        foreach (var (index, pack) in packItems.Index()) pack.SetData(index + 1, opened: index + 1 < currentStage);
        Rect_Progress.Width = WidthAt(currentStage);
        img_packItemBackground.AnchoredPosition = PlaceOf(currentStage);
        img_packItemBackground.Scale = currentStage > packItems.Length ? 0 : 1;
        OnCloseBoxTips();
    }

    public Sequence DoAnimBackgroundImage(int stage)
    {
        var glow = img_packItemBackground;
        // Past the last bundle the bar has nowhere further to go, so the glow just shrinks away.
        if (stage > packItems.Length) return Motion.Sequence().Append(glow.ScaleTo(0, RunTime));
        return Motion.Sequence()
            .Append(Motion.To(() => Rect_Progress.Width, width => Rect_Progress.Width = width, WidthAt(stage), RunTime))
            .Join(glow.MoveTo(PlaceOf(stage), RunTime, Space.Anchored).Ease(Ease.InOutQuad))
            .Append(glow.ScaleTo(Swell, SwellTime))
            .Append(glow.ScaleTo(1, SwellTime).Ease(Ease.OutBack));
    }

    protected override void OnCreated()
    {
        Btn_TipsMask.Clicked.Add(OnCloseBoxTips);
        // Each handler captures its own index, as the loop variable is new in every round.
        foreach (var (index, pack) in packItems.Index()) pack.Get<Button>()!.Clicked.Add(() => OnClickPackTips(index));
    }

    /// <summary>
    /// Stages past the end take the last bundle: with five of them, stage 6 gives index 4. A stage
    /// below 1 would index out of range.
    /// </summary>
    private Vector2 PlaceOf(int stage) => packItems[Math.Min(stage, packItems.Length) - 1].Node.AnchoredPosition;

    /// <summary>
    /// Distance from the bar's anchor to the bundle: a bar at -200 and a bundle at 50 give 250.
    /// </summary>
    private float WidthAt(int stage) => PlaceOf(stage).X - Rect_Progress.AnchoredPosition.X;

    private void OnClickPackTips(int index)
    {
        Btn_TipsMask.Node.Active = tips.Node.Active = true;
        tips.LoadSpriteByName(BabyCareGiftPackItem.GetBoxColorByIndex(index));
        tips.RefreshContext(BabyCareManager.GetPayableRewards(index + 1), null, true, packItems[index].Node,
            TipsOffset);
    }

    private void OnCloseBoxTips() => Btn_TipsMask.Node.Active = tips.Node.Active = false;
}
