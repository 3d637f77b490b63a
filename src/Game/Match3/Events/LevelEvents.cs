namespace LumoGame;

/// <summary>What the timed events hear of won and lost levels.</summary>
public static class LevelEvents
{
    private const int LastBabyCareStage = 4;

    public static bool WantsPhotoPieces =>
        PhotoPuzzleManager.Instance is { State: PhotoPuzzleManager.ActivityState.InProgress } puzzle && puzzle.NeedMorePieces();

    public static bool WantsHammers =>
        BabyCareManager.Instance is var care && care.IsParticipateInBabyCare()
            && (care.GetCurrentStage() <= LastBabyCareStage || !care.CanRemainHammerBreakAllGrid());

    public static bool WantsFortuneTokens => FortuneBoostManager.Instance is { HasCollectedMaxTokens: false } boost && boost.CanShowFortuneBoostEntry();

    public static void OnWin(int level, int position, int collected)
    {
        StreakWinManager.Instance.AddStreakWinCount(1);
        CoinRushManager.Instance.AddLevel();
        if (PopularityRaceManager.Instance is { IsRacing: true } race) race.LevelSucceed();
        if (WeeklyCompetitionManager.Instance is { IsActive: true } week) week.LevelSucceed();
        if (SuperLightBallManager.Instance is { Enable: true, JustEnable: false } ball) ball.AddSuccessCount();
        TileCollectManager.Instance.RecordWin();
        TownletCheck(level, position, collected);
    }

    private static void TownletCheck(int level, int position, int collected)
    {
        var tasks = TownletTaskManager.Instance;
        if (TownletMatchGameLevelHelper.GetTownletTaskGainAmount(level) is > 0 and var gain) tasks.TryAddTaskProcess(TownletTaskType.NomralCollect, gain);
        if (collected > 0) tasks.TryAddTaskProcess(TownletTaskType.SpecialCollect, LevelSuccessRewardDialog.HasDoubleReward() ? 2 * collected : collected);
        if (position == LevelPosition.SuperHard) tasks.TryAddTaskProcess(TownletTaskType.SuperHardWin, 1);
    }

    public static void OnLoss()
    {
        StreakWinManager.Instance.ResetStreakWinCount();
        CoinRushManager.Instance.ClearLevel();
        SuperLightBallManager.Instance.ClearSuccessCount();
        if (StreakStormManager.Instance is not { IsMatching: true } storm) return;
        storm.isFirstWin = false;
        storm.ResetRateIndex();
    }

    /// <summary>Back home after a loss: a streak that it has just ended may be bought back.</summary>
    public static void OfferStreakRetry(Action done)
    {
        if (!StreakWinManager.Instance.IsAfterFail()) done();
        else StreakWinManager.Instance.CheckShowRetryDialog(() =>
        {
            GameEntry.UI.OpenUIForm(UIFormType.StreakWinDialog);
            done();
        }, inMatchScene: false);
    }
}
