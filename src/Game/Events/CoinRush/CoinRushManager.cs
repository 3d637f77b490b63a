namespace LumoGame;

/// <summary>A daily run of wins in a row, whose pot is shared by all who get to its end.</summary>
public sealed partial class CoinRushManager : MonoSingleton<CoinRushManager>
{
    public const string SaveKey = "CoinRushData", DayKey = "CoinRushDay", Source = "CoinRush";
    public const int Coin_Rush_Start_Level = 37, Coin_Rush_Force_Start_Level = 100, ThemeConvertTime = 10;

    private const string AccessKey = "coin_rush_direct_enable";

    private const string FirstStartDayKey = "CoinRushFirstStartDay";
    private const int UnlockDay = 2, PlayersAtRest = 100;

    private readonly Saved<CoinRushData> saved = new(SaveKey, isSound: CoinRushData.IsSound);

    /// <summary>Direct is for who had the win streak before there was a rush.</summary>
    private enum Access { Undecided = -1, ByRule, Direct }

    public bool Enable => PuzzleMatchManager.CurrentLevel >= Coin_Rush_Start_Level
        && (Record.startTime > 0 || OldVersionUserDirectEnable);

    public bool OldVersionUserDirectEnable => GivenAccess == Access.Direct;

    public bool HasStart => Record.hasStart;

    public bool ShowInMatchGame => Enable && HasStart;

    public bool CanStart => Enable && !HasStart && Current_GetTypeRewardCount < Current_Daily_Max_Reward_Count;

    /// <summary>The last step is reached, and the pot has not been paid.</summary>
    public bool IsPotOwed => HasStart && CurrentLevel >= Current_Max_Level;

    public int CurrentLevel => Record.level;

    public CoinRushType RushType => Record.rushType;

    public int Current_Max_Level => Kind.Length;

    public int Current_Player_MaxCount => Kind.Players;

    public int Current_Reward_Total_Count => Kind.Pot;

    public int Current_Daily_Max_Reward_Count => Kind.PotsADay;

    public int Current_GetTypeRewardCount =>
        RushType == CoinRushType.Coin ? TodayGetCoinRewardCount : TodayGetGemRewardCount;

    public int TodayGetGemRewardCount => Record.rewardGetCount;

    public int TodayGetCoinRewardCount => Record.coinRewardGetCount;

    public int CurrentTheme => Kind.Themes[Math.Clamp(Record.currentTheme, 0, Kind.Themes.Count - 1)];

    /// <summary>The stamp of the midnight at which the next look may follow.</summary>
    public long ThemeEnd =>
        TimeUtils.Midnight(TimeUtils.GetDateTime(Record.themeStartDay).AddDays(ThemeConvertTime));

    public long FirstStartDay
    {
        get => long.TryParse(Node.App.Store.GetString(FirstStartDayKey), out var seconds) ? seconds : 0;
        set => Node.App.Store.SetString(FirstStartDayKey, $"{value}");
    }

    public CoinRushData Record => saved.Value;

    private CoinRushKind Kind => CoinRushKind.Of(RushType);

    private static Access GivenAccess => (Access)GameEntry.Setting.GetInt(AccessKey, (int)Access.Undecided);

    private static long Now => TimeUtils.GetTimeStamp(true);

    public static double GetTodayLeftTime() => TimeUtils.GetToDayExitTime();

    public void Init()
    {
        if (GivenAccess == Access.Undecided)
        {
            var isDirect = StreakWinManager.Instance.Enable && !Sleeper.CoinRush.Rests();
            GameEntry.Setting.SetInt(AccessKey, (int)(isDirect ? Access.Direct : Access.ByRule));
        }
        if (Enable && FirstStartDay == 0) FirstStartDay = Now;
        // A record of an earlier version tells the day of its pots only by the last one.
        if (!Node.App.Store.Has(DayKey)) TimeUtils.SaveDate(DayKey, TimeUtils.GetDateTime(Record.lastGetRewardTime));
        saved.Save();
    }

    /// <summary>A new day has all of its pots.</summary>
    public void RefillPots()
    {
        Record.rewardGetCount = 0;
        Record.coinRewardGetCount = 0;
        Save();
    }

    public void CheckEnable()
    {
        var level = PuzzleMatchManager.CurrentLevel;
        var isDue = level > Coin_Rush_Force_Start_Level
            || (level > Coin_Rush_Start_Level && ProxyManager.userProxy.UserActiveDay >= UnlockDay);
        if (isDue && !Enable && !Sleeper.CoinRush.Rests()) EnableCoinRushAct();
    }

    public void EnableCoinRushAct()
    {
        Record.startTime = TimeUtils.GetSimpleTimeStamp(true) - 1;
        Save();
    }

    public void StartCoinRush()
    {
        if (!CanStart) return;
        Record.level = 0;
        Record.hasStart = true;
        Record.players = Kind.Players;
        Save();
    }

    public void AddLevel()
    {
        if (!ShowInMatchGame || IsPotOwed) return;
        var (least, most) = Kind.PlayersRange[Record.level++];
        Record.lastPlayer = Record.players;
        Record.players = Node.App.Rules.Range(least, most + 1);
        Save();
    }

    /// <summary>A level was lost. A run that was complete before is paid.</summary>
    public void ClearLevel()
    {
        if (!ShowInMatchGame) return;
        if (IsPotOwed)
        {
            GetReward(notify: true);
            return;
        }
        Record.hasStart = false;
        Record.level = 0;
        Record.players = PlayersAtRest;
        Record.lastPlayer = PlayersAtRest;
        Save();
    }

    /// <summary>
    /// After a loss it is diamonds again. The run ends first, as its wins count only for its own kind.
    /// </summary>
    public void AfterEnterFailDialog()
    {
        if (RushType != CoinRushType.Coin) return;
        ClearLevel();
        Record.rushType = CoinRushType.Gem;
        Save();
    }

    /// <summary>Locks the event again.</summary>
    public void EndCoinRush()
    {
        ClearLevel();
        Record.level = 0;
        Record.startTime = 0;
        Record.lastGetRewardTime = 0;
        RefillPots();
    }

    /// <summary>Begins the day afresh, with all of its pots.</summary>
    public void ReStartCoinRush()
    {
        EndCoinRush();
        EnableCoinRushAct();
    }

    public TimeSpan? GetPassedTime() => Record.startTime > 0 ? TimeSpan.FromSeconds(Now - Record.startTime) : null;

    public int GetTaskTheme() => CurrentTheme;

    public bool CheckRoundIndex(int activityTheme) => activityTheme == CurrentTheme;

    internal void SetTheme(int turn)
    {
        Record.currentTheme = Math.Abs(turn % Kind.Themes.Count);
        Record.themeStartDay = Now;
        Save();
    }

    internal void Save()
    {
        saved.Save();
        EventManager.Instance.NotifyEvent(Constant.Event.CoinRushUpdate);
    }

    /// <summary>Pays the player's share, ends the run, and chooses the kind of the next.</summary>
    private (int Share, Action? News) GetReward(bool notify)
    {
        var (kind, wasCoins) = (Kind, RushType == CoinRushType.Coin);
        var share = Record.players > 0 ? kind.Pot / Record.players : 0;
        if (wasCoins) Record.coinRewardGetCount++;
        else Record.rewardGetCount++;
        Record.lastGetRewardTime = Now;
        Record.hasStart = false;
        Record.rushType = Record.coinRewardGetCount == 0 ? CoinRushType.Coin : CoinRushType.Gem;
        if (wasCoins) ProxyManager.userProxy.AddCoin(share, notify);
        else ProxyManager.userProxy.AddDiamond(share, notify);
        Save();
        return (share, EventNews.Achieved(kind.Achieved));
    }
}
