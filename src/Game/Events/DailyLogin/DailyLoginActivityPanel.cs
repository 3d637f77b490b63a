/*
 * Shows the seven daily gifts and the chests of the current round, and plays the claim of the day
 * that is due. OnOpen fills the cells from DailyLoginManager and notes the round's day marks in
 * dayList. The collect button, a lit cell and the close button lead to OnCloseButton, which claims
 * and runs ShowRewardAnimation. By then the manager has granted the rewards and moved its counts
 * on, so the animation only shows what is already done.
 */
namespace LumoGame;

public sealed class DailyLoginActivityDialog : PanelDialog<DailyLoginActivityPanel>;

/// <summary>The week of gifts and the round's chests. Every way out of it claims the day.</summary>
public sealed class DailyLoginActivityPanel : DialogPanel
{
    private const int TrailSound = 3066, ChestSound = 3055;
    private const float TrailTime = .3f, Linger = 1;

    public DailyRewardItem[] dailyRewardItemList = [];
    public DailyGiftPack[] dailyGiftPackList = [];
    public Label Txt_TotalDays = null!;
    public CountBar Progress = null!;
    public Button CollectButton = null!;
    public Node Obj_Mask = null!, Finger = null!;

    /// <summary>The round's start, and the day of each chest.</summary>
    private List<int> dayList = [];

    private static DailyLoginManager Login => DailyLoginManager.Instance;

    private static int Total => Login.DailyLoginData.totalLoginDays;

    public override void OnOpen(object? userData)
    {
        var (today, chests) = (Login.DailyLoginData.sevenLoginDays, Login.Chests.ToArray());
        foreach (var (day, cell) in dailyRewardItemList.Index())
            cell.RefreshUI(DailyLoginManager.GetSevenLoginDaysReward(day), day, today, Login.TodayCanPop);
        foreach (var (index, chest) in dailyGiftPackList.Index())
            chest.RefreshUI(chests.ElementAtOrDefault(index), index, Total);
        // Claiming a round's last day can move RoundStart on, so the marks are taken here and the
        // bar still fills to its end. With marks 0, 5 and 15, a total of 10 gives 1 + 0.5 = 1.5
        // chests.
        dayList = [Login.RoundStart, .. chests.Select(static row => row.TotalDays)];
        Txt_TotalDays.Text = $"{Total}";
        Obj_Mask.Active = false;
        Finger.Active = CollectButton.Interactable = Login.TodayCanPop;
        // The week's day runs from 0 to 6, so the list needs a cell for each of the seven.
        Finger.SetParent(dailyRewardItemList[today].Node, keepWorld: false);
        Finger.AnchoredPosition = new Vector2(22, -26);
        ShowProgress(Total);
    }

    public override void OnCloseButton()
    {
        // The mask is up while a claim is being shown. Without this check a second press would
        // find nothing due and close the dialog in the middle of the animation.
        if (Obj_Mask.Active) return;
        if (Login.Claim() is { } claim) Run(ShowRewardAnimation(claim));
        else Dialog.AnimaClose();
    }

    /// <summary>The next day may have begun under yesterday's page.</summary>
    public override void OnClosed()
    {
        if (UIManager.TryGetMainPageUI(out var hub)) hub.After(0, Login.CheckShowDailyLoginDialog);
    }

    protected override void OnCreated()
    {
        CollectButton.Clicked.Add(OnCloseButton);
        foreach (var cell in dailyRewardItemList) cell.Btn_Light.Clicked.Add(OnCloseButton);
    }

    private IEnumerator<Wait> ShowRewardAnimation(DailyClaim claim)
    {
        // The cell comes from claim.Day because sevenLoginDays already points to the next day.
        var (cell, flights) = (dailyRewardItemList[claim.Day], TrailPlayUI.Instance);
        Obj_Mask.Active = true;
        Finger.Active = false;
        CollectButton.Interactable = false;
        EventManager.Instance.NotifyEvent(Constant.Event.UserDataDiamondChangeNotify);
        EventManager.Instance.NotifyEvent(Constant.Event.UserDataCoinChangeNotify);
        cell.TurnToGray();
        // Nothing flies to the total until the player has seen the gifts.
        yield return Present(claim.Gifts, flights.PlaceOf(cell.Node));

        GameEntry.Sound.PlaySound(TrailSound);
        flights.ShowTaskItemFinish(flights.PlaceOf(cell.Node), flights.PlaceOf(Txt_TotalDays.Node), TrailTime);
        yield return Wait.Seconds(TrailTime);
        Txt_TotalDays.Text = $"{Total}";
        Txt_TotalDays.Node.PunchScale(new Vector2(.4f), TrailTime, vibrato: 4);
        // Total already includes this claim, so the bar starts one day behind it.
        yield return Motion.Float(Total - 1, Total, TrailTime, ShowProgress).OwnedBy(this);

        // The chests keep the rows they got in OnOpen. On day 30 the manager is already in round
        // 2, yet the chest of day 30 is still found here. A chest without a row has a null day and
        // cannot match.
        if (dailyGiftPackList.FirstOrDefault(static chest => chest.TotalDays == Total) is { } reached)
        {
            GameEntry.Sound.PlaySound(ChestSound);
            yield return reached.Open();
            // A little towards the middle, or the last chest's gifts would spill over the screen's edge.
            var place = Vector2.Lerp(flights.PlaceOf(reached.Node), flights.PlaceOf(Progress.Node), .4f);
            yield return Present(claim.Chest, place);
        }
        yield return Wait.Seconds(Linger);
        Dialog.AnimaClose();
    }

    private static Wait Present(List<RewardItem> rewards, Vector2 from)
    {
        // The local flag joins callback and coroutine: it turns true when the reward display calls
        // back, and the wait ends then.
        var seen = false;
        TrailPlayUI.Instance.ShowGainItems(from, rewards,
            () => DecorationManager.Instance.CheckShowPackReward(rewards, callback: () => seen = true));
        return Wait.Until(() => seen);
    }

    // The chests stand at even distances, whatever their days.
    private void ShowProgress(float days) => Progress.Show(
        dayList.Zip(dayList.Skip(1), (from, to) => Math.Clamp((days - from) / (to - from), 0, 1)).Sum(),
        DailyLoginManager.TOTAL_REWARD_COUNT);
}
