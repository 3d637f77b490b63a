namespace LumoGame;

/// <summary>
/// A chain of free, advertised and paid steps without end. It runs for four days, rests, and comes again.
/// </summary>
public sealed partial class EndlessTreasureManager : MonoSingleton<EndlessTreasureManager>
{
    private const string SaveKey = "EndlessTreasureData", DayOpenFirstKey = "EndlessTreasure_DayOpenFirst";
    private const string DayFinshLevelFirstKey = "EndlessTreasure_DayFinshLevelFirsh";
    private const string DayRedDotFirstKey = "EndlessTreasure_DayRedDotFirst";
    private const int DurationHour = 96, IntervalHour = 36, OpenOnActiveDay = 3, ReachLevel = 32, Themes = 2;

    private readonly Saved<EndlessTreasureData> record = new(SaveKey, isSound: static data => data.IsSound());

    /// <summary>The day's dot is told once, and stays until the entry is tapped.</summary>
    private bool unseenToday;

    /// <summary>Where the clock stood when it was last acted on.</summary>
    private Stage seen;

    private enum Stage { NeverStarted, ClockWentBack, Running, Resting, Rested }

    public EndlessTreasureData Data => record.Value;

    public EndlessTreasureCofigData Config => Data.ConfigType == EndlessTreasureConfigType.ADRoas
        ? EndlessTreasureCofigData.ADRoas
        : EndlessTreasureCofigData.Base;

    /// <summary>The first turn has look 1, the second look 0.</summary>
    public int CurrentTheme => Data.Theme == 0 ? 1 : 0;

    public bool IsActive => IAPManager.IAPEnable && Now == Stage.Running;

    private TimeSpan Elapsed => TimeUtils.Now - new DateTime(Data.StartTime);

    private Stage Now => Data.StartTime < 1 ? Stage.NeverStarted : Elapsed.TotalHours switch
    {
        < 0 => Stage.ClockWentBack,
        < DurationHour => Stage.Running,
        < DurationHour + IntervalHour => Stage.Resting,
        _ => Stage.Rested,
    };

    private static bool MayBegin =>
        PuzzleMatchManager.CurrentLevel > ReachLevel && VibeThemeManager.Instance.GetActiveDay() >= OpenOnActiveDay;

    /// <summary>Starts or ends a turn, as the clock says.</summary>
    public void Init()
    {
        if (Now is Stage.Resting or Stage.Rested) OweLeftChests();
        if (Now == Stage.Rested) StartTurn(theme: Data.Theme == 0 ? 1 : 0);
        else if (Now == Stage.NeverStarted && MayBegin) StartTurn(Data.Theme);
        else if (Now == Stage.ClockWentBack) Data.StartTime = TimeUtils.Now.Ticks;
        seen = Now;
        Save();
    }

    /// <summary>Seconds; -1 while no turn runs.</summary>
    public long GetLeftTime() =>
        Now == Stage.Running ? (long)(TimeSpan.FromHours(DurationHour) - Elapsed).TotalSeconds : -1;

    public bool CheckDayFirstOpen() => IsFirstToday(DayOpenFirstKey);

    public bool CheckDayFinshLevelFirst() => IsFirstToday(DayFinshLevelFirstKey);

    public bool IsDayFirstRedDot() => IsFirstToday(DayRedDotFirstKey);

    public bool HasRedDot()
    {
        unseenToday |= IsDayFirstRedDot();
        return unseenToday || HasFreeReward() || HasUnPickUpPack();
    }

    public void ClearRedDot() => unseenToday = false;

    protected override void OnCreated() => Every(1, () =>
    {
        if (Now != seen) Init();
    }, realTime: true);

    [Command("treasure-reset", "Reset the treasure", DebugDialog.EndlessGroup, Deletes = true)]
    private static void ReInit()
    {
        Instance.record.Reset();
        Instance.Init();
    }

    [SituationWord("treasure-theme", "the treasure has the look of its first (0) or second turn (1)")]
    [Command("treasure-theme", "Treasure theme", DebugDialog.EndlessGroup)]
    private static void SetTheme(int theme)
    {
        Instance.Data.Theme = theme is >= 0 and < Themes ? theme : throw new FormatException("The theme is 0 or 1");
        Instance.Save();
    }

    private void StartTurn(int theme) => record.Value = new EndlessTreasureData
    {
        StartTime = TimeUtils.Now.Ticks,
        Theme = theme,
        ConfigType = AdRoasManger.Instance.IsAdUser
            ? EndlessTreasureConfigType.ADRoas
            : EndlessTreasureConfigType.Base,
    };

    private void Save()
    {
        record.Save();
        EventManager.Instance.NotifyEvent(Constant.Event.EndlessTreasureUpdate);
    }

    /// <summary>Asking uses up the day's answer.</summary>
    private bool IsFirstToday(string key)
    {
        var store = Node.App.Store;
        var asked = long.TryParse(store.GetString(key), out var ticks)
            && ticks / TimeSpan.TicksPerDay == TimeUtils.Now.Ticks / TimeSpan.TicksPerDay;
        if (!IsActive || asked) return false;
        store.SetString(key, $"{TimeUtils.Now.Ticks}");
        return true;
    }
}
