namespace LumoGame;

/// <summary>The player's way through the levels. Its facts lie in the store, one key each.</summary>
public sealed class PuzzleMatchManager : MonoSingleton<PuzzleMatchManager>
{
    internal const string FirstOpenKey = "app_first_open_date";

    private const string NextLevelKey = "next_level", SuccessDatesKey = "LevelSuccessDate_SaveKey";

    private static readonly string[] SwitchKeys = ["sound_enabled", "music_enabled", "notifications_enabled"];

    private LevelSuccessData? successData;

    public static PuzzleMatchManager instance => Instance;

    /// <summary>The level that is played next. A number below 1 is ignored.</summary>
    public static int CurrentLevel
    {
        get => Math.Max(1, Store.GetInt(NextLevelKey));
        set
        {
            if (value < 1) return;
            Store.SetInt(NextLevelKey, value);
            instance.levelGoalRestartCnt = 0;
        }
    }

    /// <summary>Losses on the current level.</summary>
    public static int CurrentLevelFailTime
    {
        get => Store.GetInt("current_level_playtime");
        set => Store.SetInt("current_level_playtime", value);
    }

    /// <summary>Losses in all.</summary>
    public static int FailTime
    {
        get => Store.GetInt("Level_Fail_Time");
        set => Store.SetInt("Level_Fail_Time", value);
    }

    public static int WinStreakCount
    {
        get => Store.GetInt("LevelWinStreakCount");
        set => Store.SetInt("LevelWinStreakCount", value);
    }

    /// <summary>Wins in a row that needed extra moves.</summary>
    public static int AddStepWinStreakCount
    {
        get => Store.GetInt("AddStepLevelWinStreakCount");
        set => Store.SetInt("AddStepLevelWinStreakCount", value);
    }

    /// <summary>Wins in a row without extra moves.</summary>
    public static int DirectWinStreakCount
    {
        get => Store.GetInt("LevelDirectWinStreakCount");
        set => Store.SetInt("LevelDirectWinStreakCount", value);
    }

    public static int PassBonusLevelCount
    {
        get => Store.GetInt("pass_bonus_count");
        set => Store.SetInt("pass_bonus_count", value);
    }

    /// <summary>The popularity race asks for it; no level counts here.</summary>
    public static int PassLevel => 0;

    /// <summary>The level that is being played, or was chosen last: there is only the next one.</summary>
    public int lastSelectedLevel => CurrentLevel;

    public bool unlockedNextLevel { get; set; }

    public int levelGoalRestartCnt { get; set; }

    /// <summary>How many levels are completed.</summary>
    public int MaxCrossLevel => Math.Max(0, CurrentLevel - 1);

    /// <summary>The highest level that was ever won.</summary>
    public int NoRepeatMaxCrossLevel
    {
        get => Store.GetInt("no_repeat_max_cross_level");
        set => Store.SetInt("no_repeat_max_cross_level", value);
    }

    public int HavePlayLevel8 { get => Store.GetInt("played_level8"); set => Store.SetInt("played_level8", value); }

    public int HavePlayLevel10 { get => Store.GetInt("played_level10"); set => Store.SetInt("played_level10", value); }

    public int HavePlayLevel13
    {
        get => Store.GetInt("HavePlayLevel13");
        set => Store.SetInt("HavePlayLevel13", value);
    }

    public int HaveShowDialogInLevel13
    {
        get => Store.GetInt("HaveShowDialogInLevel13");
        set => Store.SetInt("HaveShowDialogInLevel13", value);
    }

    public int UseBoosterCount
    {
        get => Store.GetInt("use_booster_cnt");
        set => Store.SetInt("use_booster_cnt", value);
    }

    /// <summary>The day of the first launch; only the first value that is set counts.</summary>
    public string FirstOpenDate
    {
        get => Store.GetString(FirstOpenKey);
        set
        {
            if (!Store.Has(FirstOpenKey)) Store.SetString(FirstOpenKey, value);
        }
    }

    private static Store Store => App.Current.Store;

    private LevelSuccessData SuccessData =>
        successData ??= GameEntry.Setting.GetObject<LevelSuccessData>(SuccessDatesKey) ?? new();

    /// <summary>When the level was first won; the present moment if that is not known.</summary>
    public static bool TryGetSuccessDate(int level, out DateTime dateTime)
    {
        var known = instance.SuccessData.dates.Find(date => date.level == level && level >= 1);
        dateTime = known is null ? TimeUtils.Now : TimeUtils.GetDateTime(known.successDate);
        return known is not null;
    }

    /// <summary>The first date of a level stays.</summary>
    public static void SaveSuccessDate(int level, DateTime dateTime)
    {
        var data = instance.SuccessData;
        if (data.dates.Exists(date => date.level == level)) return;
        data.dates.Add(new LevelSuccessDate(level, TimeUtils.ConvertDateTimeLong(dateTime)));
        GameEntry.Setting.SetObject(SuccessDatesKey, data);
    }

    /// <summary>Adds to the losses of the current level, and gives their sum.</summary>
    public int GetLevelCurrentFailTimes(int newTimes)
    {
        var key = $"Level_Current_Fail_Times{CurrentLevel}";
        Store.SetInt(key, Store.GetInt(key) + newTimes);
        return Store.GetInt(key);
    }

    /// <summary>
    /// Three early levels are remembered once they have begun; the first two by the number of the next.
    /// </summary>
    public void MarkLevelPlayed()
    {
        switch (CurrentLevel)
        {
            case 7: HavePlayLevel8 = 1; break;
            case 9: HavePlayLevel10 = 1; break;
            case 13: HavePlayLevel13 = 1; break;
        }
    }

    /// <summary>Makes a level the one that is played next, without losses so far.</summary>
    public void GoToLevel(int number)
    {
        CurrentLevel = number;
        CurrentLevelFailTime = 0;
    }

    protected override void OnCreated()
    {
        EarlierLevelNotes.Take();
        FirstOpenDate = TimeUtils.DayKey(TimeUtils.Now);
        foreach (var key in SwitchKeys.Where(static key => !Store.Has(key))) Store.SetBool(key, true);
    }

    private sealed record LevelSuccessDate(int level, long successDate);

    private sealed class LevelSuccessData
    {
        public List<LevelSuccessDate> dates = [];
    }
}
