namespace LumoGame;

// The calendar, and the dialogs at a season's beginning and end.
public sealed partial class AmorelSeasonManager
{
    public const int PERIOD_DAY = 20;

    private const string CycleKey = "Pass_CurrentCycleCount", LastOpenKey = "LAST_OPEN_FANTASY_MAIN_V2";
    private const string TextForgotten = "30192", EndSource = "pass_v2_unclaimed";
    private const int AlertSeconds = 180;
    private const UIFormType SeasonDialog = UIFormType.AmorelSeasonOpenOverDialog;

    private bool wasRunning = true;

    public int CurrentCycleCount
    {
        get => Math.Max(1, GameEntry.Setting.GetInt(CycleKey, 1));
        set => GameEntry.Setting.SetInt(CycleKey, value);
    }

    public double CurrentCD => GetRemainTime();

    public string CurrentCDFormat => CountdownLabel.Format(GetRemainTime(), CountdownStyle.Days);

    private static long EndOfNewSeason => WallSeconds(TimeUtils.Now.Date.AddDays(PERIOD_DAY)) - 1;

    /// <summary>It may open dialogs unasked.</summary>
    internal bool Announces => ShowEntrance && !Sleeper.SeasonPass.Rests();

    // Seasons run from the first start on, also for a player who is still far from the pass.
    private bool TookPart => CurrentCrown > 1 || IsPassPurchased || (ShowEntrance && stateData.has_show_start_popup);

    private static bool IsCheckingVersion =>
        GameEntry.UI.HasUIForm(SeasonDialog) || GameEntry.UI.GetUIInfoFromCache((int)SeasonDialog) is not null;

    public long GetRemainTime() => Math.Max(0, stateData.end_time - WallSeconds(TimeUtils.Now));

    public void SetFirstEndTime()
    {
        stateData.end_time = EndOfNewSeason;
        SavePassStateData();
    }

    public int GetTaskTheme() => (CurrentCycleCount - 1) % PassTheme.All.Count;

    public bool CheckRoundIndex(int index) => index == GetTaskTheme();

    public void SetLastOpenFantasyPassUI()
    {
        if (VipServerTimeManager.Instance.GetServerTimeStamp() is > 0 and var now)
            GameEntry.Setting.SetLong(LastOpenKey, now);
    }

    /// <summary>Closes a season that has ended, and introduces one that the player has not met.</summary>
    public void CheckActivityEndAndStart()
    {
        if (IsCheckingVersion) return;
        if (GetRemainTime() > 0) Introduce();
        else if (Announces && TookPart) OpenSeasonDialog(isOpen: false, _ => EndSeason());
        else
        {
            CloseSeason(shown: false);
            Introduce();
        }
    }

    /// <summary>Offers the pass once, in the last three minutes of a season.</summary>
    public void CheckShowAlertDialog()
    {
        if (Announces && !stateData.has_show_remind_popup && GetRemainTime() is > 0 and <= AlertSeconds)
            ForceOpenAlertDialog();
    }

    public void ForceOpenAlertDialog()
    {
        if (!ShowEntrance || IsPassPurchased) return;
        GameEntry.UI.OpenUIForm(UIFormType.AmorelSeasonAlertDialog, opened: SetRemindPopupShown);
    }

    public void SetRemindPopupShown()
    {
        stateData.has_show_remind_popup = true;
        SavePassStateData();
    }

    private static long WallSeconds(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalSeconds;

    private static void OpenSeasonDialog(bool isOpen, Action<int> closed, Action? opened = null) =>
        GameEntry.UI.OpenInTurn(() => GameEntry.UI.OpenUIForm(
            SeasonDialog, new AmorelSeasonOpenOverDialog.Data(isOpen, closed), opened: opened));

    // Away from home the end waits for the popups of the next homecoming.
    private void WatchClock()
    {
        // A season that began while the clock was far ahead would otherwise last until that date.
        if (stateData.end_time > EndOfNewSeason + PERIOD_DAY * TimeUtils.DaySeconds) SetFirstEndTime();
        var hasEnded = wasRunning && GetRemainTime() == 0;
        wasRunning = GetRemainTime() > 0;
        if (hasEnded && !TileEntryManager.InTileGame && UIManager.TryGetMainPageUI(out _)) CheckActivityEndAndStart();
    }

    /// <summary>
    /// Pays what an ended season left unclaimed and begins the next, in one step. Returns what it paid.
    /// </summary>
    private List<RewardItem> CloseSeason(bool shown)
    {
        if (GetRemainTime() > 0) return [];
        var rewards = TookPart ? GetUnclaimedRewards() : [];
        ItemManager.Instance.GetRewards(rewards, EndSource, notify: !shown);
        record!.Reset();
        ResetPassReward();
        CurrentCycleCount++;
        AfterReachGrade = false;
        SavePassStateData();
        return rewards;
    }

    private void EndSeason()
    {
        var rewards = CloseSeason(shown: true);
        ItemManager.FilterRewards(rewards);
        if (rewards.Count == 0) Introduce();
        else UIManager.PopRewards(TextForgotten.ToLocalizedString(), EndSource, rewards, Introduce,
            CommonRewardsOptions.GlowEffect | CommonRewardsOptions.TrailAnimation,
            jumpTheQueue: true, skipClaimReward: true);
    }

    private void Introduce()
    {
        if (stateData.has_show_start_popup || !Announces) return;
        OpenSeasonDialog(isOpen: true, static result =>
        {
            var data = new AmorelSeasonDialog.Data(playAni: false, AmorelSeasonDialog.FromSeasonStart);
            if (result > 0) GameEntry.UI.OpenUIForm(UIFormType.AmorelSeasonUI, data, isEnQueue: false);
        }, opened: () =>
        {
            stateData.has_show_start_popup = true;
            SavePassStateData();
        });
        EventManager.Instance.NotifyEvent(Constant.Event.UIMainButtonRefresh);
    }
}
