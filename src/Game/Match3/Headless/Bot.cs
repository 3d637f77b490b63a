namespace MatchGame.Headless;

/// <summary>How a level has gone, with the moves or seconds that were left. One with faults was broken off.</summary>
public sealed record Outcome(bool Won, int Taps, int Left, IReadOnlyList<(Enum Subject, int Amount)> GoalsLeft,
    IReadOnlyList<string> Faults);

/// <summary>
/// Plays like a player who sees one move ahead, minds the goals and errs now and then. It uses no tools.
/// </summary>
public sealed class Bot(BoardHost board, int seed)
{
    /// <summary>
    /// Seconds in which a board without a move is dealt anew, and in which late pieces may still win a level.
    /// </summary>
    private const float Patience = 8, LateWin = 5;

    /// <summary>Seconds that a player looks at the board before a tap; they count only against the clock.</summary>
    private const float Look = .8f;

    private const int MostTaps = 500;

    private readonly MoveChooser moves = new(new Random(seed));

    /// <inheritdoc cref="MoveChooser.ErrorRate"/>
    public double ErrorRate { init => moves.ErrorRate = value; }

    /// <inheritdoc cref="MoveChooser.Sight"/>
    public double Sight { init => moves.Sight = value; }

    private MatchGameScene Scene => board.Scene;

    /// <summary>Plays the level that has been started to its end, and tells of every rest.</summary>
    public Outcome PlayToEnd(Action<int>? rested = null)
    {
        var taps = 0;
        var faults = board.Rest().Faults();
        rested?.Invoke(taps);
        while (faults.Count == 0 && !Scene.IsGameFinish())
        {
            var fault = taps == MostTaps ? "the level does not end" : Move();
            faults = fault is null ? board.Faults() : [fault];
            taps++;
            rested?.Invoke(taps);
        }
        if (faults.Count == 0 && !board.Host.RunUntil(HasEnded, LateWin)) faults.Add("neither won nor lost");
        var goals = Scene.level.goals.Where(goal => !goal.IsComplete(Scene.gameState))
            .Select(goal => (goal.Subject, goal.Left(Scene.gameState)));
        return new Outcome(Scene.goalCompleted, taps, Math.Max(Scene.currentLimit, Scene.GetMoveCount()), [.. goals],
            [.. faults.Union(board.Errors)]);
    }

    private bool HasEnded() => Scene.goalCompleted || Scene.CurrentPopUpCount() > 0;

    private string? Move()
    {
        if (Scene.level.limitType == LimitType.Time) board.Host.Run(Look);
        var tap = Choose();
        if (tap is null && !board.Host.RunUntil(() => Scene.IsGameFinish()
            || (board.IsAtRest && (tap = Choose()) is not null), Patience))
            return "no move is left";
        if (tap is not { } cell) return null;
        var tapped = Scene.GetTile(cell.x, cell.y);
        // Where clouds close the columns, a group may burst and nothing falls.
        if (board.Tap(cell.x, cell.y).IsAtRest && Scene.GetTile(cell.x, cell.y) == tapped
            && Scene.currentLimit > 0 && !Scene.IsGameFinish())
            return $"a tap on {cell} is not taken: flags {Scene.RaisedFlags}";
        board.Rest();
        return null;
    }

    /// <summary>The cell that it would tap now; none on a board without a move.</summary>
    public Cell? Choose() => moves.Choose(Scene);
}
