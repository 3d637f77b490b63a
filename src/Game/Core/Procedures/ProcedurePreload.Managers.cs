namespace LumoGame;

public partial class ProcedurePreload
{
    private void StartManagers()
    {
        if (HasActsDataLoaded) return;
        InitProxys();
        HasActsDataLoaded = true;
        SaveAttribution();
        Situation.NextMoment();
        PrefabPoolManager.Instance.Init();
    }

    /// <summary>
    /// The order is binding: the player's records come first, and the check for a level that was left comes after the
    /// events that it resets.
    /// </summary>
    private static void InitProxys()
    {
        ProxyManager.Instance.InitProxy();
        PuzzleMatchManager.CreateInstance();
        Situation.NextMoment();
        ABExperimentManager.Instance.Init();
        DressUpHelper.InitLastChapterFileIndex();
        StoryLineManager.Instance.Init();
        UserLayerManager.Instance.Init();
        DressUpManager.Instance.Init();
        DeadLoopChecker.Instance.Init();
        ShopManager.Instance.Init();
        ActivityLoopManager.Instance.Init();
        EnergyCDManager.Instance.CheckCountDownData();
        if (LevelWin.Certain is null) EnergyCDManager.Instance.CheckThreeMatchGameFail();
        LuckySpinManager.Instance.Init();
        RecordFailStateHelper.Init();
        TileCollectManager.Instance.Init();
        VibeThemeManager.Instance.Init();
        WeeklyCompetitionManager.Instance.OnAppStart();
        StreakWinManager.Instance.Init();
        CoinRushManager.Instance.Init();
        AmorelSeasonManager.Instance.Init();
        PhotoPuzzleManager.Instance.Init();
        DecorationManager.Instance.Init();
        DailyLoginManager.Instance.Init();
        FBAndPBManager.Instance.Init();
        TownletManager.Instance.Init();
        TownletTaskManager.Instance.Init();
        ActivityLoopManager.Instance.OnAppInit();
        GameLeveChecker.Instance.CheckAtInitProxysLast();
        TileGameRewardsHelper.GrantPendingMilestone();
        GiftPackManager.Instance.Init();
    }
}
