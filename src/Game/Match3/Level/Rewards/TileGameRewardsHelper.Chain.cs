namespace LumoGame;

// Back home, the rewards of the level arrive one after another.
public sealed partial class TileGameRewardsHelper
{
    private const float StepPause = .2f;

    // An animation that never reports its end must not keep the hub shut.
    private const float LongestAnimation = 10;

    private bool processing;

    public static bool isProcessing => Instance.processing;

    public void ShowReward(Action complete)
    {
        if (UIManager.TryGetMainPageUI(out var hub)) hub.BlackToMain();
        processing = true;
        Run(Chain(complete));
    }

    private IEnumerator<Wait> Chain(Action complete)
    {
        yield return Wait.Frame;
        Fly(Constant.Item.Coin, Constant.Event.UserDataCoinChangeNotify, null);
        yield return Wait.Seconds(StepPause);
        yield return AllDone(done => Fly(Constant.Item.Diamond, Constant.Event.UserDataDiamondChangeNotify, done));
        yield return Wait.Seconds(StepPause);
        yield return AllDone(done => Fly(Constant.Item.Money, Constant.Event.UserDataMoneyChangeNotify, done));
        yield return Wait.Seconds(StepPause);

        var seen = false;
        if (ShowMilestone(() => seen = true)) yield return Wait.Until(() => seen);

        foreach (var shows in LevelEvents.Instance.Shows()) yield return AllDone(shows);
        LevelEvents.Instance.OpenDialogs();
        yield return Wait.Seconds(StepPause);
        OnEnterGame();
        processing = false;
        complete();
    }

    /// <summary>Starts animations side by side, and waits for each to call back, however often it does.</summary>
    private Wait AllDone(params GainShow[] animations)
    {
        var (running, latest) = (animations.ToHashSet(), Node.App.Clock.Now + LongestAnimation);
        foreach (var animation in animations) Node.App.Guard(this, () => animation(() => running.Remove(animation)));
        return Wait.Until(() =>
        {
            if (GameEntry.UI.IsRewardShown()) latest = Node.App.Clock.Now + LongestAnimation;
            return running.Count == 0 || Node.App.Clock.Now >= latest;
        });
    }

    private void Fly(int itemId, int changeEvent, Action? done)
    {
        if (rewardDics.GetValueOrDefault(itemId) is > 0 and var amount)
            TrailPlayUI.Instance.ShowRewardAnim(itemId, amount, Arrive);
        else Arrive();

        void Arrive()
        {
            EventManager.Instance.NotifyEvent(changeEvent);
            done?.Invoke();
        }
    }

    /// <summary>Whether it has opened something that the chain waits for: a gift, or a new piece.</summary>
    private bool ShowMilestone(Action closed)
    {
        if (levelReward is null) return false;
        if (levelReward.RewardType != (int)LevelRewardType.Normal) return Novelties.Present(levelReward, closed);
        var item = ItemOf(levelReward);
        GrantPendingMilestone();
        return UIManager.PopRewards("", MilestoneSource, [item], closed,
            titleStyle: PurchaseSuccessDialog.RewardTitleStyle.GrowthBonus,
            playExitAnima: !item.IsPack(), skipClaimReward: true) is not null;
    }
}
