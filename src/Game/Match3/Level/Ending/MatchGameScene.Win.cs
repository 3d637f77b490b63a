namespace MatchGame.Scenes;

// A win is booked and paid in the frame in which the goals are met. All that follows is show, so closing the game
// loses nothing.
public sealed partial class MatchGameScene
{
    private const float VictoryTime = 2.4f, LongestChain = 10, ShrinkTime = .5f, endGamePopupDelay = .99f;

    private LevelSuccessRewardDlgData? prize;
    private LevelWin? certainWin;

    /// <summary>The goals are met, though the last pieces may still move.</summary>
    public bool IsWinCertain => certainWin is not null;

    /// <summary>The level's own coins are its reward, in place of the usual ones.</summary>
    private bool PaysFoundCoins =>
        level.goals.Exists(static goal => goal is CollectCoinGoal or CollectExtraCoinGoal);

    /// <summary>Ends the level as won, once.</summary>
    public void GoalsCompleteDone()
    {
        if (goalCompleted || lossBooked) return;
        goalCompleted = true;
        Tell(static watcher => watcher.OnWon());
        if (GetFlag(Flag.AutoMatch))
        {
            AutoPlayNextLevel();
            return;
        }
        EndGame();
        BookWin();
        attempt.Run(level.limitType == LimitType.Moves ? QuitAwardBoosters() : OpenWinPopupAsync());
    }

    /// <summary>Met goals are saved at once, and taken back when an obstacle spreads after all.</summary>
    protected override void OnLateUpdate()
    {
        if (!attempt.Alive() || goalCompleted || lossBooked || !HasPlayer || Test_NoEndGame) return;
        var win = AllGoalsComplete || GetFlag(Flag.CompletedGoals) ? WinAsItStands() : null;
        if (win != certainWin) LevelWin.Certain = certainWin = win;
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
        currentFailTimes = 0;
        if (HasPlayer)
        {
            if (!PaysFoundCoins) ABExperimentManager.Instance.TryEnterTaskCost();
            prize = WinAsItStands().Book(isRestartApp: false);
        }
        FPSRecordManager.Instance.EndRecord(FPSRecordManager.RecordType.Match, currentSelectLevel);
    }

    private LevelWin WinAsItStands()
    {
        var win = new LevelWin
        {
            Level = currentSelectLevel,
            Position = level.position,
            Coins = WinCoins(),
            IsBonusLevel = IsBonusLevel(),
            WasContinued = MoreStepGoodIndex > 0,
            CoinBuff = DailyCoinGiftManager.Instance.CurrentCD > 0,
            Doubled = LevelSuccessRewardDialog.HasDoubleReward(),
        };
        Tell(watcher => watcher.AddTo(win));
        return win;
    }

    private int WinCoins() => PaysFoundCoins
        ? gameState.collectedDroppableBlocks[DroppableBlockType.Coin]
        : LevelPosition.WinCoins(level.position);

    /// <summary>Cheers for the won level, until the board shrinks away.</summary>
    public void ShowVictoryEffect()
    {
        topBarUI.victory.Show();
        SoundManager.instance.PlaySound("welldone");
    }

    private IEnumerator<Wait> QuitAwardBoosters()
    {
        realLeftLimit = currentLimit;
        currentLimit = 0;
        ShowVictoryEffect();
        AssetUtility.LoadAhead(AssetUtility.GetUIPrefab(nameof(UIFormType.LevelSuccessRewardDialog)));
        yield return Wait.Seconds(VictoryTime);
        // A long chain may outlast the cheering; pieces that fell while the board shrinks would jump out of it.
        for (var waited = 0f; !IsAtRest && waited < LongestChain; waited += Node.App.Clock.Delta)
            yield return Wait.Frame;

        fxPool.HideOnSuccess();
        tilePool.HideOnSuccess();
        gameUi.ShowSuccessAnima();
        topBarUI.ShowSuccessAnima();
        Tell(static watcher => watcher.ShowSuccessAnima());
        yield return tilePool.Node.ScaleTo(0, ShrinkTime).OwnedBy(attempt);

        tilePool.showAfterSuccess();
        topBarUI.victory.Leave();
        OpenWinPopup();
    }

    private IEnumerator<Wait> OpenWinPopupAsync()
    {
        yield return Wait.Seconds(endGamePopupDelay);
        while (Watchers.Any(static watcher => watcher.HasPendingCollections)) yield return Wait.Frame;
        OpenWinPopup();
    }

    private void OpenWinPopup()
    {
        if (prize is not null) LevelSuccessRewardDialog.OpenLevelSuccessPopup(prize);
    }
}
