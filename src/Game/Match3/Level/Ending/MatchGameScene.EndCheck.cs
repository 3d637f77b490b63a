namespace MatchGame.Scenes;

// Spending moves, and seeing that the level is over.
public sealed partial class MatchGameScene
{
    private const int WorriedMoves = 5;

    /// <summary>What is on its way may still meet a goal, or raise it.</summary>
    private const Flag UnsettledFlags = Flag.StartFlyTile | Flag.FlyShoe | Flag.ExpandMonster | Flag.UpdateGoals;

    private bool AllGoalsComplete
    {
        get
        {
            // Asked in every frame, where a lambda would be garbage.
            foreach (var goal in level.goals)
                if (!goal.IsComplete(gameState)) return false;
            return true;
        }
    }

    public bool IsGameFinish() => gameProcedure == GameProcedure.End;

    public void PerformMove()
    {
        Tell(static watcher => watcher.BeginOperation());
        ClearSuggestedMatch();
        operaType = OperationType.Click;
        burstCount = 0;
        if (level.limitType != LimitType.Moves) return;

        CandyGameRecorder.Current.use_step++;
        usePerform++;
        currentLimit = Math.Max(0, currentLimit - 1);
        if (currentLimit == WorriedMoves) gameUi.PlayDog(DogState.danxin);
        if (currentLimit == 0) EndWhatNeedsMoves();
        UpdateLimitText();
        if (needCreateCollectable) waitToCreateCollectable++;
        CanChangeChangeableCandy = CanExpendCloud = true;
    }

    public bool CanCheckEnd() => !Test_NoEndGame && IsTurnOver && !GetFlags(UnsettledFlags);

    /// <summary>Does nothing while the board moves; whoever brings it to rest asks again.</summary>
    public void CheckEndGame()
    {
        if (!CanCheckEnd() || IsGameFinish() || GetFlag(Flag.BomberPlane)) return;
        if (currentLimit == 0) gameState.consumeAllMoves = true;
        if (AllGoalsComplete) GoalsCompleteDone();
        // A curtain that lifts may free what the goals lack, and the fall that follows it asks again.
        else if (currentLimit == 0 && !GetFlag(Flag.LiftCurtain))
        {
            EndGame();
            CandyGameRecorder.Current.targe_rate = CalculateTargetRate();
            attempt.Run(OpenNoMovesOrTimePopupAsync());
        }
    }
}
