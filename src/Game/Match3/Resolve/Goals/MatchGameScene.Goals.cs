namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>Above all pieces and curtains.</summary>
    private const int CurtainFlightOrder = 95;

    private const float CurtainFlightSpeed = 10;

    /// <summary>A cell's size on the interface.</summary>
    public float uiTileSize =>
        (BoardToInterface(new Vector2(tileW, 0), gameUi.Node) - BoardToInterface(Vector2.Zero, gameUi.Node)).X;

    private GoalFlights flights => attempt.Node.GetOrAdd<GoalFlights>();

    /// <summary>
    /// Sends a piece that leaves the board into a curtain that wants it, else to its goal, else to its pool.
    /// </summary>
    public void TargetAction(Tile? tile, bool onlyDestroySelf = false)
    {
        if (!tile.Alive()) return;
        if (onlyDestroySelf) ReturnObject(tile);
        else if (GetTargetCurtain(tile) is { } curtain) DoCurtainTargetAction(tile, curtain);
        else SendToGoal(tile, gameUi.goalUi.GetGoalUiElement(tile));
    }

    /// <summary>
    /// Gives the piece back and lets a copy of its goal's icon fly to the panel; the end of the level waits for the arrival.
    /// </summary>
    public void DoTargetAction(Tile tile, GoalUiElement element)
    {
        if (tile.flies) flights.Launch(tile, element);
        else
        {
            element.PlayParticle();
            element.Bounce();
            flights.RefreshSoon();
        }
        ReturnObject(tile);
    }

    /// <summary>
    /// Lets a picture of the goal come out of a block that stays, and fly to the panel; the end of the level waits for
    /// the arrival.
    /// </summary>
    public void SendPrize(Dispenser giver)
    {
        if (gameUi.goalUi.GetGoalUiElement(giver.Prize) is { } element) flights.Launch(giver, element, giver.takeoff);
    }

    /// <summary>Lets something that has been counted already fly to the goal of its kind, if one is open.</summary>
    public void FlyToGoal(Enum kind, GoalCargo cargo)
    {
        if (gameUi.goalUi.GetGoalUiElement(kind) is { isCompleted: false } element) flights.Launch(cargo, element);
    }

    /// <summary>Shows at once what a piece that does not fly has added to its goal.</summary>
    public void ShowCount(Tile tile)
    {
        var element = gameUi.goalUi.GetGoalUiElement(tile);
        var before = element.Alive() ? element.currentAmount : 0;
        UpdateGoals();
        if (!element.Alive() || element.currentAmount == before) return;
        element.PlayParticle();
        element.Bounce();
    }

    /// <summary>The highest of the curtains that still want this candy.</summary>
    public Curtain? GetTargetCurtain(Tile? tile)
    {
        if (tile is not Candy candy || candy.CanClickExplode()) return null;
        Curtain? best = null;
        foreach (var curtain in curtains)
        {
            if (curtain is not { remainCount: > 0, fakeRemainCount: > 0 } || curtain.GetCollectColor() != candy.color)
                continue;
            if (!best.Alive() || curtain.GetCurtainLevel() > best.GetCurtainLevel()) best = curtain;
        }
        return best;
    }

    /// <summary>
    /// Counts a piece at once for its goal, and for a curtain that wants it. The piece itself is left to the caller.
    /// </summary>
    public void TargetActionWithoutAnim(Tile? tile)
    {
        if (!tile.Alive()) return;
        TellCleared(tile);
        TargetCurtainActionWithoutAnim(tile);
        tile.UpdateGameState(gameState);
        UpdateGoals();
    }

    public bool TargetCurtainActionWithoutAnim(Tile? tile)
    {
        if (GetTargetCurtain(tile) is not { } curtain) return false;
        curtain.ExpectCandy();
        curtain.ReduceCount();
        return true;
    }

    /// <summary>The goal of a kind, as long as it is not met.</summary>
    public CandyGoal? OpenGoal(Enum kind) =>
        level.goals.Find(goal => goal.Subject.Equals(kind) && !goal.IsComplete(gameState));

    /// <summary>More of what a goal asks for has appeared on the board.</summary>
    public void UpdateCoverGoal(Enum type, int addTargetNum)
    {
        if (level.goals.Find(goal => goal.Subject.Equals(type)) is { } goal) goal.AddAmount(addTargetNum);
        UpdateGoals();
    }

    /// <summary>Shows how far the goals have come.</summary>
    public void UpdateGoals()
    {
        foreach (var goal in level.goals) goal.MayGrow = MayGrow(goal);
        gameUi.UpdateGoals(gameState);
        CheckGoalCompletedTemp();
    }

    /// <summary>Stops play as soon as the goals will be met by what is on its way.</summary>
    public void CheckGoalCompletedTemp() => SetFlag(Flag.CompletedGoals,
        level.goals.TrueForAll(goal => goal.IsComplete(gameState) || goal.IsCompleteTemp(gameState)));

    /// <summary>
    /// Something that counted <see cref="Flag.UpdateGoals"/> up has arrived; the last one lets the level end.
    /// </summary>
    public void EndGoalFlight()
    {
        MinusFlagCount(Flag.UpdateGoals);
        CheckEndGame();
    }

    private void SendToGoal(Tile? tile, GoalUiElement? element)
    {
        if (tile.Alive() && element is { isCompleted: false }) DoTargetAction(tile, element);
        else ReturnObject(tile);
    }

    private void DoCurtainTargetAction(Tile tile, Curtain curtain)
    {
        curtain.ExpectCandy();
        // The candy counts for a goal of its colour too, which shows it when the curtain has it.
        var goal = gameUi.goalUi.GetGoalUiElement(tile);
        if (goal.Alive()) goal.Await(gameState);
        FinishPath(tile);
        tile.mainSprite!.Order = CurtainFlightOrder;
        var target = curtain.target.WorldPosition;
        var seconds = GoalFlights.FlightTime(Vector2.Distance(tile.Node.WorldPosition, target), CurtainFlightSpeed);
        attempt.Sequence()
            .Append(tile.Node.MoveTo(target, seconds).Ease(Ease.InQuad))
            .Join(Motion.Float(0, 1, seconds, share => tile.Node.Scale = GoalFlights.ScaleAt(share, 1))
                .Ease(Ease.Linear))
            .Call(() =>
            {
                curtain.ReduceCount();
                ReturnObject(tile);
                SoundManager.instance.PlaySound("CurtainCollect");
                if (goal.Alive()) goal.Receive();
                UpdateGoals();
            });
    }

    /// <summary>Something on the board can raise it, or could until it broke just now.</summary>
    private bool MayGrow(CandyGoal goal)
    {
        var kind = goal.Subject.ToString();
        return (goal.MayGrow && GetFlags(Flag.StartFlyTile | Flag.ExpandMonster))
            || tiles.Exists(tile => tile is Block block && block.spreads.Contains(kind));
    }
}
