/*
 * Runs the seasons one after another and settles what each leaves behind. BeginNextSeason stores
 * unclaimed rewards as owed and marks a goodbye as due; CheckActivityEndAndStart or OpenUI later
 * pays them, with dialogs or silently. Only after that is the new season introduced. The debt
 * lives outside the season's record, so it survives the reset.
 */
namespace LumoGame;

// The seasons, and the dialogs at their beginning and end.
public sealed partial class AmorelSeasonManager
{
    public const int PERIOD_DAY = 20;

    private const string CycleKey = "Pass_CurrentCycleCount", LastOpenKey = "LAST_OPEN_FANTASY_MAIN_V2";
    private const string TextForgotten = "30192", EndSource = "pass_v2_unclaimed";
    private const int AlertSeconds = 180;
    private const UIFormType SeasonDialog = UIFormType.AmorelSeasonOpenOverDialog;

    public int CurrentCycleCount
    {
        // Never below 1, which keeps the theme's index from going negative.
        get => Math.Max(1, GameEntry.Setting.GetInt(CycleKey, 1));
        set => GameEntry.Setting.SetInt(CycleKey, value);
    }

    /// <summary>The stamp of the player's midnight after the last day.</summary>
    public long SeasonEnd => TimeUtils.ConvertDateTimeLong(DateTime.UnixEpoch.AddSeconds(stateData.end_time + 1));

    public double CurrentCD => GetRemainTime();

    public string CurrentCDFormat => CountdownStyle.SpacedDays.Write(GetRemainTime());

    /// <summary>It may open dialogs unasked.</summary>
    internal bool Announces => ShowEntrance && !Sleeper.SeasonPass.Rests();

    // Seasons run from the first start on, also for a player who is still far from the pass.
    private bool TookPart => CurrentCrown > 1 || IsPassPurchased || (ShowEntrance && stateData.has_show_start_popup);

    /// <summary>
    /// Counts a dialog that is open as well as one the UI holds in its cache.
    /// </summary>
    private static bool IsSeasonDialogAsked =>
        GameEntry.UI.HasUIForm(SeasonDialog) || GameEntry.UI.GetUIInfoFromCache((int)SeasonDialog) is not null;

    public long GetRemainTime() => Math.Max(0, SeasonEnd - TimeUtils.GetTimeStamp(true));

    /// <summary>
    /// Themes repeat: with three of them, cycles 1, 2, 3 and 4 give 0, 1, 2 and 0.
    /// </summary>
    public int GetTaskTheme() => (CurrentCycleCount - 1) % PassTheme.All.Count;

    public bool CheckRoundIndex(int index) => index == GetTaskTheme();

    public void SetLastOpenFantasyPassUI()
    {
        // Without a server time above zero the old stamp stays.
        if (VipServerTimeManager.Instance.GetServerTimeStamp() is > 0 and var now)
            GameEntry.Setting.SetLong(LastOpenKey, now);
    }

    /// <summary>Stores what the season leaves unclaimed as owed, and begins the next.</summary>
    public void BeginNextSeason()
    {
        // Read before the reset, which wipes what TookPart looks at. A goodbye still due from an
        // earlier season is carried on. Reading stateData here also makes sure that the record
        // exists.
        var isGoodbyeDue = TookPart || stateData.is_goodbye_due;
        if (TookPart) RewardItemGroup.RecordReward(EndSource, GetUnclaimedRewards());
        record!.Reset();
        stateData.is_goodbye_due = isGoodbyeDue;
        // Each row is built around the season's data, so the ladder has to be rebuilt after the
        // reset.
        ResetPassReward();
        CurrentCycleCount++;
        AfterReachGrade = false;
        SavePassStateData();
    }

    /// <summary>Pays a season that has ended, and introduces one that the player has not met.</summary>
    public void CheckActivityEndAndStart()
    {
        // A second call while the dialog is pending would ask for it twice.
        if (IsSeasonDialogAsked) return;
        if (!stateData.is_goodbye_due) Introduce();
        else if (Announces) GameEntry.UI.OpenInTurn(SayGoodbye);
        else PayLastSeason();
    }

    /// <summary>For a player who asks for the pass. She first hears of the end of its last season.</summary>
    public void OpenUI(int source)
    {
        // The goodbye takes the place of the page; closing it pays and may lead on to the
        // introduction.
        if (stateData.is_goodbye_due) SayGoodbye();
        else GameEntry.UI.OpenUIForm(UIFormType.AmorelSeasonUI, new AmorelSeasonDialog.Data(playAni: false, source));
    }

    /// <summary>Offers the pass once, in the last three minutes of a season.</summary>
    public void CheckShowAlertDialog()
    {
        if (Announces && !stateData.has_show_remind_popup && GetRemainTime() <= AlertSeconds) ForceOpenAlertDialog();
    }

    public void ForceOpenAlertDialog()
    {
        // Unlike the timed check, this ignores whether the pass rests and whether the reminder was
        // shown before.
        if (!ShowEntrance || IsPassPurchased) return;
        GameEntry.UI.OpenUIForm(UIFormType.AmorelSeasonAlertDialog);
    }

    /// <summary>
    /// Beyond stopping the timed offer, this flag widens a purchase from the first grade to every
    /// reached one.
    /// </summary>
    public void SetRemindPopupShown()
    {
        stateData.has_show_remind_popup = true;
        SavePassStateData();
    }

    private static PassStateData FreshSeason()
    {
        // Today is the first day: a season begun on the 1st at any hour ends on the 20th at
        // 23:59:59.
        var lastSecond = TimeUtils.Now.Date.AddDays(PERIOD_DAY).AddSeconds(-1);
        return new PassStateData { end_time = TimeUtils.GetTimeStamp(lastSecond, true) };
    }

    private static void OpenSeasonDialog(bool isOpen, Action<int> closed, Action? answered = null) =>
        GameEntry.UI.OpenUIForm(
            SeasonDialog, new AmorelSeasonOpenOverDialog.Data(isOpen, closed), answered: answered);

    /// <summary>
    /// Payment waits for the dialog to close, whatever the answer.
    /// </summary>
    private void SayGoodbye() => OpenSeasonDialog(isOpen: false, _ => ShowForgotten(PayLastSeason()));

    private List<RewardItem> PayLastSeason()
    {
        // The list is taken before its record is cleared, and the debt is closed before the grant,
        // so a second call finds nothing to pay.
        var rewards = RewardItemGroup.GetRecord(EndSource)?.list ?? [];
        RewardItemGroup.ClearReward(EndSource);
        stateData.is_goodbye_due = false;
        SavePassStateData();
        ItemManager.Instance.GetRewards(rewards, EndSource, notify: !Announces);
        return rewards;
    }

    private void ShowForgotten(List<RewardItem> rewards)
    {
        // Filters the list in place; if nothing is left to show, the introduction follows
        // directly.
        ItemManager.FilterRewards(rewards);
        if (rewards.Count == 0) Introduce();
        else UIManager.PopRewards(TextForgotten.ToLocalizedString(), EndSource, rewards, Introduce,
            CommonRewardsOptions.GlowEffect | CommonRewardsOptions.TrailAnimation,
            jumpTheQueue: true, skipClaimReward: true);
    }

    private void Introduce()
    {
        // Once per season, and only while the pass may open dialogs unasked.
        if (stateData.has_show_start_popup || !Announces) return;
        GameEntry.UI.OpenInTurn(() => OpenSeasonDialog(isOpen: true, static result =>
        {
            var data = new AmorelSeasonDialog.Data(playAni: false, AmorelSeasonDialog.FromSeasonStart);
            if (result > 0) GameEntry.UI.OpenUIForm(UIFormType.AmorelSeasonUI, data, isEnQueue: false);
        }, answered: () =>
        {
            // Marked when the dialog is answered, not when it is queued, so one that never got its
            // turn can be offered again.
            stateData.has_show_start_popup = true;
            SavePassStateData();
        }));
        // Makes the hub's entry refresh without waiting for the dialog.
        EventManager.Instance.NotifyEvent(Constant.Event.UIMainButtonRefresh);
    }
}
