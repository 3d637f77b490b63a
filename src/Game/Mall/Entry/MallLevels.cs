using Merge;

namespace LumoGame;

/// <summary>A win brings gift boxes for the merge board.</summary>
public sealed class MallLevels : ILevelEvent
{
    private const string Source = "dodovav_level_win";

    public Sprite? DoubledGain => MergeManager.Instance.GiftBoxesOf(LevelPosition.Normal) > 0 ? MallArt.GiftBox : null;

    public GainShow? BookWin(WonLevel win)
    {
        // The win that opens the mall was played while it was still closed.
        var boxes = win.Level < DodOvavManager.UnlockLevel ? 0 : MergeManager.Instance.GiftBoxesOf(win.Difficulty);
        if (boxes < 1) return null;
        var rewards = TileGameRewardsHelper.Instance;
        rewards.dodOvavGiftPresentationPending = true;
        rewards.AddReward(Constant.Item.MergeGiftBox, boxes * win.Factor, Source);
        var arrive = DodOvavEntry.Show((entry, done) => entry.ShowAnim(boxes, win.Doubled, done));
        return done =>
        {
            rewards.dodOvavGiftPresentationPending = false;
            arrive(done);
        };
    }
}
