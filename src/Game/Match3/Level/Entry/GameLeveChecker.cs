namespace LumoGame;

/// <summary>Books lost levels, and the one that was left by closing the game.</summary>
public sealed class GameLeveChecker : TSingleton<GameLeveChecker>
{
    private const string InLevel = "GameLeveChecker_IsInLevel";

    private GameLeveChecker() { }

    public void StartLevel()
    {
        SetInLevel(true);
        LevelEvents.Instance.BeginLevel();
    }

    public void EndLevel() => SetInLevel(false);

    /// <summary>The life of an abandoned level is taken earlier in the start-up.</summary>
    public void CheckAtInitProxysLast()
    {
        if (LevelWin.Certain is { } win) win.Book(isRestartApp: true);
        else if (PrefsUtils.GetBool(InLevel)) BookLoss(PuzzleMatchManager.CurrentLevel, isRestartApp: true);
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
        if (isRestartApp) LevelEvents.Instance.BookAbandoned();
        else LevelEvents.Instance.BookLoss();
    }

    private static void SetInLevel(bool inLevel)
    {
        PrefsUtils.SetBool(InLevel, inLevel);
        LevelWin.Certain = null;
    }
}
