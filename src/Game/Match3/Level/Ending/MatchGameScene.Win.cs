namespace MatchGame.Scenes;

// A win is booked and paid in the frame in which the goals are met. All that follows is show, so closing the game loses nothing.
public sealed partial class MatchGameScene
{
    private const int WinDiamonds = 5;
    private const float VictoryTime = 2.4f, LongestChain = 10, ShrinkTime = .5f;

    private LevelSuccessRewardDlgData? prize;

    /// <summary>Ends the level as won, once.</summary>
    public void GoalsCompleteDone()
    {
        if (goalCompleted || lossBooked) return;
        goalCompleted = true;
        levelNpcSession?.Freeze();
        if (GetFlag(Flag.AutoMatch))
        {
            AutoPlayNextLevel();
            return;
        }
        EndGame();
        BookWin();
        attempt.Run(level.limitType == LimitType.Moves ? QuitAwardBoosters() : OpenWinPopupAsync());
    }

    /// <summary>The game closes: goals that are met while the last pieces still fall count as a win.</summary>
    public void KeepCertainWin()
    {
        if (isActiveScene && gameProcedure != GameProcedure.NoStart && !Test_NoEndGame && (AllGoalsComplete || GetFlag(Flag.CompletedGoals)))
            GoalsCompleteDone();
    }

    private void AutoPlayNextLevel()
    {
        SetLastLevel(GetLastLevel() + 1);
        SetFlag(Flag.StartFlyTile, false);
        if (isActiveScene) ReloadScene();
    }

    private void BookWin()
    {
        GameLeveChecker.Instance.EndLevel();
        AdStrategyController.Instance.Check();
        AdManager.Instance.HideBanner();
        DodOvavManager.Instance.TryCommitLevelNpcAffection(levelNpcSession);
        currentFailTimes = 0;
        if (!TestMode) AdvancePlayer(currentSelectLevel);
        UserLayerManager.Instance.OnLevelSuccess(TimeUtils.Now);
        FPSRecordManager.Instance.EndRecord(FPSRecordManager.RecordType.Match, currentSelectLevel);
    }

    private void AdvancePlayer(int won)
    {
        TLog.RecordOnUserLevelChange(won);
        TLog.level_success(won, ThreeMatchUtils.GetLevelFailTimes(won));
        SetLastLevel(won + 1);
        PuzzleMatchManager.instance.NoRepeatMaxCrossLevel = Math.Max(PuzzleMatchManager.instance.NoRepeatMaxCrossLevel, won);
        if (IsBonusLevel()) PuzzleMatchManager.PassBonusLevelCount++;
        ProxyManager.userProxy.SetReadyToMinusLive(false);
        CandyGameRecorder.LevelRecord(LevelStatus.Won);
        LevelStrategyManager.UpdateLevelStrategyWinStreakAfterSuccess(usedAddStep: MoreStepGoodIndex > 0);
        LevelStrategyManager.ApplyLevelStrategyHeatAfterSuccess(level.position);
        var streak = ConsecutiveSuccessHelper.Instance;
        if (!IsBonusLevel() && streak.ConsecutiveSuccessBonusEnable(won + 1)) streak.AddSuccessCount(1);
        prize = TileGameRewardsHelper.Instance.GrantWin(won, level.position, WinCoins(), WinDiamonds);
        LevelEvents.OnWin(won, level.position, collectNum);
    }

    private int WinCoins()
    {
        if (level.goals.Exists(goal => goal is CollectCoinGoal) || gameUi.goalUi.HasExtraCoinGoal())
            return gameState.collectedDroppableBlocks[DroppableBlockType.Coin];
        ABExperimentManager.Instance.TryEnterTaskCost();
        return LevelPosition.WinCoins(level.position);
    }

    private IEnumerator<Wait> QuitAwardBoosters()
    {
        (realLeftLimit, currentLimit) = (currentLimit, 0);
        ShowVictoryEffect();
        SoundManager.instance.PlaySound("welldone");
        yield return Wait.Seconds(VictoryTime);
        // A long chain may outlast the cheering; pieces that fell while the board shrinks would jump out of it.
        for (var waited = 0f; !IsAtRest && waited < LongestChain; waited += Node.App.Clock.Delta) yield return Wait.Frame;

        fxPool.HideOnSuccess();
        tilePool.HideOnSuccess();
        gameUi.ShowSuccessAnima();
        topBarUI.ShowSuccessAnima();
        yield return tilePool.Node.ScaleTo(0, ShrinkTime).OwnedBy(attempt);

        tilePool.showAfterSuccess();
        OpenWinPopup();
    }

    private IEnumerator<Wait> OpenWinPopupAsync()
    {
        yield return Wait.Seconds(endGamePopupDelay);
        while (levelNpcSession is { HasPendingCollections: true }) yield return Wait.Frame;
        OpenWinPopup();
    }

    private void OpenWinPopup()
    {
        if (prize is not null) LevelSuccessRewardDialog.OpenLevelSuccessPopup(prize);
    }
}
