namespace LumoGame;

/// <summary>
/// A chain of free, advertised and paid steps without end. It runs for four days, rests, and comes again.
/// </summary>
public sealed partial class EndlessTreasureManager : MonoSingleton<EndlessTreasureManager>
{
    private const string SaveKey = "EndlessTreasureData", DayOpenFirstKey = "EndlessTreasure_DayOpenFirst";
    private const string DayFinshLevelFirstKey = "EndlessTreasure_DayFinshLevelFirsh";
    private const string DayRedDotFirstKey = "EndlessTreasure_DayRedDotFirst";
    private const int OpenOnActiveDay = 3, ReachLevel = 32, Themes = 2;

    private readonly Saved<EndlessTreasureData> record = new(SaveKey, isSound: static data => data.IsSound());

    /// <summary>The day's dot is told once, and stays until the entry is tapped.</summary>
    private bool unseenToday;

    public EndlessTreasureData Data => record.Value;

    public EndlessTreasureCofigData Config => Data.ConfigType == EndlessTreasureConfigType.ADRoas
        ? EndlessTreasureCofigData.ADRoas
        : EndlessTreasureCofigData.Base;

    /// <summary>The first turn has look 1, the second look 0.</summary>
    public int CurrentTheme => Data.Theme == 0 ? 1 : 0;

    public bool IsActive => IAPManager.IAPEnable && IsRunning && IsReached;

    private bool IsRunning => Data is { EndTime: > 0, IsResting: false };

    /// <summary>Signing in may lead back to a lower level.</summary>
    private static bool IsReached => PuzzleMatchManager.CurrentLevel > ReachLevel;

    /// <summary>Begins the first turn, as soon as the player has come so far.</summary>
    public void BeginFirstTurn()
    {
        if (Data.EndTime == 0 && IsReached && VibeThemeManager.Instance.GetActiveDay() >= OpenOnActiveDay)
            StartTurn(Data.Theme);
    }

    /// <summary>After a turn comes a rest, and after the rest a turn in the other look.</summary>
    public void GoOn()
    {
        if (Data.IsResting)
        {
            StartTurn(theme: Data.Theme == 0 ? 1 : 0);
            return;
        }
        Data.IsResting = true;
        Data.EndTime += EndlessTreasureData.RestSeconds;
        OweLeftChests();
        Save();
    }

    /// <summary>Seconds; -1 while no turn runs.</summary>
    public long GetLeftTime() => IsRunning ? Data.EndTime - TimeUtils.GetTimeStamp(true) : -1;

    public bool CheckDayFirstOpen() => IsFirstToday(DayOpenFirstKey);

    public bool CheckDayFinshLevelFirst() => IsFirstToday(DayFinshLevelFirstKey);

    public bool IsDayFirstRedDot() => IsFirstToday(DayRedDotFirstKey);

    public bool HasRedDot()
    {
        unseenToday |= IsDayFirstRedDot();
        return unseenToday || HasFreeReward() || HasUnPickUpPack();
    }

    public void ClearRedDot() => unseenToday = false;

    [Command("treasure-reset", "Reset the treasure", DebugDialog.EndlessGroup, Deletes = true)]
    private static void ReInit()
    {
        Instance.record.Reset();
        Instance.BeginFirstTurn();
    }

    [SituationWord("treasure-theme", "the treasure has the look of its first (0) or second turn (1)")]
    [Command("treasure-theme", "Treasure theme", DebugDialog.EndlessGroup)]
    private static void SetTheme(int theme)
    {
        Instance.Data.Theme = theme is >= 0 and < Themes ? theme : throw new FormatException("The theme is 0 or 1");
        Instance.Save();
    }

    private void StartTurn(int theme)
    {
        record.Value = new EndlessTreasureData
        {
            EndTime = TimeUtils.GetTimeStamp(true) + EndlessTreasureData.TurnSeconds,
            Theme = theme,
            ConfigType = AdRoasManger.Instance.IsAdUser
                ? EndlessTreasureConfigType.ADRoas
                : EndlessTreasureConfigType.Base,
        };
        Save();
    }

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
