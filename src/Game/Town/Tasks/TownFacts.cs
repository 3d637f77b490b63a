using static LumoGame.TownletTaskType;

namespace LumoGame;

/// <summary>All that the town's tasks know of the events, by the type of task that an event feeds.</summary>
public interface ITownFacts
{
    /// <summary>The event runs, and so much can still be reached in it.</summary>
    bool CanGive(TownletTaskType type, int amount);

    /// <summary>None while the event is off, and for one without themes.</summary>
    int? ThemeOf(TownletTaskType type);

    /// <summary>The event has gone, and its task must go too.</summary>
    bool IsOver(TownletTaskType type);
}

/// <summary>The facts as the events' managers tell them.</summary>
public sealed class TownFacts : ITownFacts
{
    private static StreakWinManager Streak => StreakWinManager.Instance;

    private static CoinRushManager Rush => CoinRushManager.Instance;

    private static TileCollectManager Collect => TileCollectManager.Instance;

    private static AmorelSeasonManager Season => AmorelSeasonManager.Instance;

    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    public bool CanGive(TownletTaskType type, int amount) => IsOn(type) && type switch
    {
        StreakWin => Streak.GetNoGainReward() >= amount,
        CoinRush or GemRush => Rush.Current_Daily_Max_Reward_Count - Rush.Current_GetTypeRewardCount >= amount,
        PopularityRace => PopularityRaceManager.Instance.RacesLeft >= amount,
        SpecialCollect => Collect.CanCollectNum() >= amount,
        Pass => Season.GetCanReachRewardCount() >= amount,
        NormalLuckySpin => LuckySpinManager.Instance.NormalSpinExistCount >= amount,
        PhotoPuzzle => Puzzle.IsPiecesCountCanUnlock(amount),
        _ => false,
    };

    public int? ThemeOf(TownletTaskType type) => !IsOn(type) ? null : type switch
    {
        StreakWin => Streak.CurrentTheme,
        CoinRush or GemRush => Rush.CurrentTheme,
        SpecialCollect => Collect.GetTaskTheme(),
        Pass => Season.GetTaskTheme(),
        _ => null,
    };

    public bool IsOver(TownletTaskType type) => type switch
    {
        PopularityRace => !ActivityLoopManager.Instance.NowIsActivity(ActivityName.PopularityRace),
        PhotoPuzzle => Puzzle.NeedRemoveTask(),
        _ => false,
    };

    private bool IsOn(TownletTaskType type) => !IsOver(type) && type switch
    {
        StreakWin => Streak.ShowInMatchGame,
        CoinRush => Rush is { Enable: true, RushType: CoinRushType.Coin },
        GemRush => Rush is { Enable: true, RushType: CoinRushType.Gem },
        PopularityRace => PopularityRaceManager.Instance.IsEnable,
        SpecialCollect => Collect.IsCollectEnable,
        Pass => Season.ShowEntrance,
        NormalLuckySpin => LuckySpinManager.Instance.IsSpinEnable,
        PhotoPuzzle => Puzzle.IsEnable,
        _ => false,
    };
}
