namespace LumoGame;

public partial class ProcedurePreload
{
    /// <summary>
    /// The order is binding: tasks get their prices by what was bought, the check for a level that was left comes after
    /// the events that it resets, and the calendar last, since a loss counts for the round in which it happened.
    /// </summary>
    private static readonly Action[] Starts =
    [
        static () => ABExperimentManager.Instance.Init(),
        DressUpHelper.InitLastChapterFileIndex,
        static () => StoryLineManager.Instance.Init(),
        static () => UserLayerManager.Instance.Init(),
        static () => ShopManager.Instance.Init(),
        static () => DressUpManager.Instance.Init(),
        static () => DeadLoopChecker.Instance.Init(),
        static () => ActivityLoopManager.Instance.Init(),
        static () => EnergyCDManager.Instance.CheckCountDownData(),
        CountLevelThatWasLeft,
        RecordFailStateHelper.Init,
        static () => TileCollectManager.Instance.Init(),
        static () => VibeThemeManager.Instance.Init(),
        static () => WeeklyCompetitionManager.Instance.OnAppStart(),
        static () => StreakWinManager.Instance.Init(),
        static () => CoinRushManager.Instance.Init(),
        static () => AmorelSeasonManager.Instance.Init(),
        static () => PhotoPuzzleManager.Instance.Init(),
        static () => DecorationManager.Instance.Init(),
        static () => DailyLoginManager.Instance.Init(),
        static () => FBAndPBManager.Instance.Init(),
        static () => TownletManager.Instance.Init(),
        static () => TownletTaskManager.Instance.Init(),
        static () => GameLeveChecker.Instance.CheckAtInitProxysLast(),
        TileGameRewardsHelper.GrantPendingMilestone,
        BoosterHelper.ExchangeUprightLines,
        static () => Calendar.Instance.Look(),
    ];

    private void StartManagers()
    {
        if (HasActsDataLoaded) return;
        InitProxys();
        HasActsDataLoaded = true;
        SaveAttribution();
        Situation.NextMoment();
        PrefabPoolManager.Instance.Init();
    }

    private static void InitProxys()
    {
        ProxyManager.Instance.InitProxy();
        PuzzleMatchManager.CreateInstance();
        Situation.NextMoment();
        // One feature that fails must not lock the player out of all others.
        foreach (var start in Starts) App.Current.Guard(null, start);
    }

    private static void CountLevelThatWasLeft()
    {
        if (LevelWin.Certain is null) EnergyCDManager.Instance.CheckThreeMatchGameFail();
    }
}
