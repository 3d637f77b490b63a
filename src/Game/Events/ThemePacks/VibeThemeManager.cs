namespace LumoGame;

/// <summary>
/// A calendar of four offers that follow one another, three days each, and the count of the player's days.
/// </summary>
public sealed partial class VibeThemeManager : Singleton<VibeThemeManager>
{
    public enum GiftType { VibeGift, DoubleGift, AllGift, ExpansionGift }

    private const int OpenLevel = 31, START_ACTIVITY_ON_USER_ACTIVITY_DAY = 4, FirstLoopDay = 7, Looks = 5, Week = 7;
    private const float B_Limit = 4.99f;
    private const string VibeThemeDataKey = "VibeThemeManagerData_SaveKey";
    private const string VibeThemeBLimitKey = "HadPasureLE_B_limit_Time";

    /// <summary>The offer has opened by itself today, in this run.</summary>
    public bool hasAutoPopup;

    private Saved<VibeThemeManagerData> record = Load();
    private int? pretendedDay;

    /// <summary>Whoever has paid a higher price gets the second list of theme packs.</summary>
    private bool listB;

    public bool IsEnable =>
        ActivationDays >= START_ACTIVITY_ON_USER_ACTIVITY_DAY && PuzzleMatchManager.CurrentLevel >= OpenLevel;

    public int VibeThemePhase => record.Value.StartLoopPhaseId + Calendar.PhasesPassed;

    public int VibeLoop => Calendar.Loop;

    /// <summary>When the present phase ends, on the player's clock.</summary>
    public DateTime themeEndTime => Calendar.PhaseEnd;

    private int ActivationDays => pretendedDay ?? GetActiveDay();

    private List<VibeThemData> Phases => record.Value.vibeThemDatas;

    private ThemeCalendar Calendar => new(record.Value.FirstLoopDate ?? TimeUtils.GetToday(), TimeUtils.GetToday());

    /// <summary>The record of the present phase; none while the offer is not shown.</summary>
    private VibeThemData? Current => IsEnable ? Phases.Find(phase => phase.phaseId == VibeThemePhase) : null;

    /// <summary>1 on the player's first day, and one more at each midnight.</summary>
    public int GetActiveDay() => TimeUtils.DayNumberSince(UserProxy.ActiveDayKey);

    public DateTime UserFirstActiveDay() => TimeUtils.GetToday().AddDays(1 - GetActiveDay());

    public void Init()
    {
        record = Load();
        pretendedDay = null;
        if (record.Value.FirstLoopDate is null)
        {
            record.Value.FirstLoopDate = UserFirstActiveDay().AddDays(FirstLoopDay - 1);
            record.Value.StartLoopPhaseId = 1;
        }
        listB = PaidMuchBeforeThisLoop();
        CheckThisPhaseHasData();
        record.Save();
    }

    public void ForceReload()
    {
        Init();
        TellChange();
    }

    /// <summary>A phase may have ended at midnight.</summary>
    public void OnNewDay()
    {
        pretendedDay = null;
        hasAutoPopup = false;
        listB = PaidMuchBeforeThisLoop();
        CheckThisPhaseHasData();
    }

    /// <summary>Lets the gate see that active day until midnight or a reload.</summary>
    public void GmInfo(int d)
    {
        pretendedDay = d;
        TellChange();
    }

    /// <summary>Which of its five looks the theme pack has.</summary>
    public int GetPos() => (Calendar.HasBegun ? VibeLoop : ActivationDays / Week) % Looks;

    public void CheckThisPhaseHasData()
    {
        if (!IsEnable || Current is not null) return;
        listB |= ShopManager.Instance.HadPasureLE(B_Limit, out _);
        Phases.Add(new VibeThemData
        {
            phaseId = VibeThemePhase, giftType = Calendar.Gift, loopPhaseId = VibeLoop, giftIndex = TierOfThisLoop(),
        });
        record.Save();
    }

    private static Saved<VibeThemeManagerData> Load() => new(VibeThemeDataKey, isSound: static data =>
        data.vibeThemDatas?.TrueForAll(static phase => phase is not null && Enum.IsDefined(phase.giftType)) == true);

    private static void TellChange() => EventManager.Instance.NotifyEvent(Constant.Event.SalesDialogPurchased);

    /// <summary>A loop in which nothing was bought is followed by one of the next tier.</summary>
    private int TierOfThisLoop()
    {
        if (Phases.FindLast(phase => phase.loopPhaseId < VibeLoop) is not { } last) return 0;
        var bought = Phases.Exists(phase => phase.loopPhaseId == last.loopPhaseId && phase.state);
        return Math.Clamp(last.giftIndex + (bought ? 0 : 1), 0, ThemeOffers.TopTier);
    }

    private bool PaidMuchBeforeThisLoop()
    {
        var isKnown = long.TryParse(GameEntry.Setting.GetString(VibeThemeBLimitKey), out var stamp);
        if (!isKnown || stamp is < 0 or > uint.MaxValue)
        {
            if (!ShopManager.Instance.HadPasureLE(B_Limit, out stamp)) return false;
            if (stamp == 0) stamp = TimeUtils.NowTimeStamp;
            GameEntry.Setting.SetString(VibeThemeBLimitKey, $"{stamp}");
        }
        var then = Calendar with { Today = TimeUtils.GetDateTime(stamp).Date };
        return !TimeUtils.IsToday(then.Today) && !(then.HasBegun && then.Loop == VibeLoop);
    }
}
