namespace LumoGame;

/// <summary>All that is needed to book a won level, also when its board is gone.</summary>
public sealed record LevelWin
{
    private const string CertainKey = "CertainLevelWin";
    private const int Diamonds = 5;

    public int Level, Position, Coins, Collected;
    public bool IsBonusLevel, WasContinued;

    /// <summary>What ran while the level was played, also when it has run out by the next start.</summary>
    public bool CoinBuff, Doubled;

    /// <summary>See <see cref="WonLevel.GuestStamps"/>.</summary>
    public string? GuestStamps;

    /// <summary>
    /// The win of a level whose goals are met while its last pieces still move. If the game ends then, the next start
    /// books it.
    /// </summary>
    public static LevelWin? Certain
    {
        get => GameEntry.Setting.GetObject<LevelWin>(CertainKey);
        set
        {
            if (value is null) GameEntry.Setting.RemoveSetting(CertainKey);
            else GameEntry.Setting.SetObject(CertainKey, value);
        }
    }

    /// <summary>Advances and pays the player, and returns what the win dialog has to show.</summary>
    public LevelSuccessRewardDlgData Book(bool isRestartApp)
    {
        GameLeveChecker.Instance.EndLevel();
        ProxyManager.userProxy.SetReadyToMinusLive(false);
        TLog.RecordOnUserLevelChange(Level);
        TLog.level_success(Level, ThreeMatchUtils.GetLevelFailTimes(Level));
        CandyGameRecorder.LevelRecord(LevelStatus.Won, isRestartApp);
        Advance();
        var prize = new LevelSuccessRewardDlgData(Level, Coins, Diamonds, CoinBuff, Doubled);
        TileGameRewardsHelper.Instance.GrantWin(prize);
        LevelEvents.Instance.BookWin(new WonLevel(Level, LevelPosition.Known(Position), Collected, Doubled,
            GuestStamps));
        UserLayerManager.Instance.OnLevelSuccess(TimeUtils.Now);
        // After a restart nothing is going to fly.
        if (isRestartApp) TileGameRewardsHelper.Instance.OnEnterGame();
        return prize;
    }

    private void Advance()
    {
        var (progress, streak) = (PuzzleMatchManager.instance, ConsecutiveSuccessHelper.Instance);
        progress.GoToLevel(Level + 1);
        progress.NoRepeatMaxCrossLevel = Math.Max(progress.NoRepeatMaxCrossLevel, Level);
        LevelStrategyManager.UpdateLevelStrategyWinStreakAfterSuccess(usedAddStep: WasContinued);
        LevelStrategyManager.ApplyLevelStrategyHeatAfterSuccess(Position);
        if (IsBonusLevel) PuzzleMatchManager.PassBonusLevelCount++;
        else if (streak.ConsecutiveSuccessBonusEnable(Level + 1)) streak.AddSuccessCount(1);
    }
}
