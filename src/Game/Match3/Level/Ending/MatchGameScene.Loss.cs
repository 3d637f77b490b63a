namespace MatchGame.Scenes;

// Out of moves or time, playing on, and giving up.
public sealed partial class MatchGameScene
{
    private const float RestAfterCombo = 1, CollectableGrace = .5f, CountUpTime = .5f;

    private bool lossBooked;

    /// <summary>The last move has set off a combo, which is seen to its end before more moves are offered.</summary>
    public bool endsWithCombo { get; set; }

    /// <summary>Seconds by which some pieces put off that offer.</summary>
    public float delayTime { get; set; }

    private IEnumerator<Wait> OpenNoMovesOrTimePopupAsync()
    {
        if (endsWithCombo) yield return Wait.Seconds(RestAfterCombo + endGamePopupDelay);
        yield return Wait.Seconds(delayTime);
        endsWithCombo = false;
        delayTime = 0;
        foreach (var goal in level.goals)
        {
            if (goal is CollectCollectableGoal) yield return Wait.Seconds(CollectableGrace);
            yield return Wait.Until(CanCheckEnd);
            if (!goal.IsComplete(gameState)) break;
        }
        // What was still under way may have met them.
        if (AllGoalsComplete || GetFlag(Flag.CompletedGoals))
        {
            GoalsCompleteDone();
            yield break;
        }
        yield return attempt.Run(gameUi.OutOfMovesAnima());
        if (!goalCompleted) OpenNoMovesOrTimePopup();
    }

    public void OpenNoMovesOrTimePopup()
    {
        currentFailTimes++;
        if (HasPlayer) GameEntry.UI.OpenUIForm(UIFormType.MatchGameAddStepDialog, new ContinueOffer(this));
    }

    /// <summary>A level against the clock gets its whole time again, whatever the number of moves.</summary>
    public void Continue(int extraMove)
    {
        if (goalCompleted || lossBooked) return;
        if (level.limitType == LimitType.Moves)
        {
            AnimationUpdateMoveStep(currentLimit, currentLimit + extraMove);
            return;
        }
        gameProcedure = GameProcedure.Playing;
        currentLimit = level.limit;
        UpdateLimitText();
        StartCountdown();
    }

    /// <summary>Play waits while the moves label counts up to the new limit.</summary>
    public void AnimationUpdateMoveStep(int start, int end)
    {
        var label = gameUi.movesAmountText;
        gameProcedure = GameProcedure.Pause;
        currentLimit = end;
        label.Node.Scale = 1;
        Motion.Sequence().OwnedBy(attempt)
            .Append(label.Node.ScaleTo(1.2f, .1f))
            .Append(label.Node.ScaleTo(1, .15f))
            .Append(Motion.Float(start, end, CountUpTime, moves => label.Text = $"{(int)moves}").Ease(Ease.Linear))
            .OnComplete(() =>
            {
                if (gameProcedure != GameProcedure.Pause) return;
                gameProcedure = GameProcedure.Playing;
                UpdateLimitText();
                CheckEndGame();
            });
    }

    public void OpenQuitGameDialog()
    {
        if (gameProcedure is GameProcedure.NoStart or GameProcedure.End) return;
        GameEntry.UI.OpenUIForm(UIFormType.QuitGameDialog, new ExitGameDialogData(currentSelectLevel, Leave));
    }

    /// <summary>
    /// For a player who closes the window: that costs what leaving costs. Once she sees the question, or anything else
    /// that lies over the level, she has her way.
    /// </summary>
    private bool AskBeforeClosing()
    {
        var isPlaying = isActiveScene && gameProcedure != GameProcedure.NoStart && !goalCompleted && !lossBooked;
        var isCovered = CurrentPopUpCount() > 0 || AdManager.Instance.isShowingAds
            || IsShielded(Node.App.Screen.SafeArea.Center);
        if (!isPlaying || isCovered) return false;
        GameEntry.UI.OpenUIForm(UIFormType.QuitGameDialog, new ExitGameDialogData(currentSelectLevel, Node.App.Exit));
        return CurrentPopUpCount() > 0;
    }

    /// <summary>A level whose goals are met is won, although its last pieces still move.</summary>
    private void Leave()
    {
        if (IsWinCertain) GoalsCompleteDone();
        else LevelFail(backMain: true);
    }

    /// <summary>Ends the level as lost, once, and never after it was won.</summary>
    public void LevelFail(bool backMain)
    {
        if (goalCompleted || lossBooked) return;
        lossBooked = true;
        EndGame();
        var player = ProxyManager.userProxy.Model;
        var lives = player.LiveCount;
        EnergyCDManager.Instance.CheckThreeMatchGameFail();
        if (player.LiveCount < lives) SoundManager.instance.PlaySound("heart-out");
        GameLeveChecker.Instance.BookLoss(currentSelectLevel, isRestartApp: false);
        AdStrategyController.Instance.Check();
        if (backMain) ThreeMatchUtils.BackToMain(hasFail: true);
    }
}
