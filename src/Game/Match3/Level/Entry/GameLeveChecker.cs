namespace LumoGame;

/// <summary>Books lost levels, also the one that was left by closing the game.</summary>
public sealed class GameLeveChecker : TSingleton<GameLeveChecker>
{
    private const string InLevel = "GameLeveChecker_IsInLevel";

    private GameLeveChecker() { }

    public void StartLevel() => PrefsUtils.SetBool(InLevel, true);

    public void EndLevel() => PrefsUtils.SetBool(InLevel, false);

    /// <summary>The life of an abandoned level is taken earlier in the start-up.</summary>
    public void CheckAtInitProxysLast()
    {
        if (PrefsUtils.GetBool(InLevel))
        {
            CoinRushManager.Instance.AfterEnterFailDialog();
            BookLoss(PuzzleMatchManager.CurrentLevel, isRestartApp: true);
        }
        ProxyManager.InterAdProxy.ResetAllInterAdCD();
    }

    /// <summary>Everything that a loss costs, apart from the life.</summary>
    public void BookLoss(int level, bool isRestartApp)
    {
        EndLevel();
        ThreeMatchUtils.OnLevelFail(level);
        CandyGameRecorder.LevelRecord(LevelStatus.Lost, isRestartApp);
        LevelStrategyManager.ClearWinStreaks();
        PuzzleMatchManager.CurrentLevelFailTime++;
        PuzzleMatchManager.FailTime++;
        ProxyManager.InterAdProxy.AddLevelFailTime();
        ConsecutiveSuccessHelper.Instance.ClearSuccessCount();
        LevelEvents.OnLoss();
    }
}
