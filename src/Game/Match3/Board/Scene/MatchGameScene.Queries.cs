namespace MatchGame.Scenes;

// How far the goals have come, and small questions about the board.
public sealed partial class MatchGameScene
{
    /// <summary>A goal without a number counts as one of one when it is met.</summary>
    public (int Completed, int Total) GetTargetProgress(CandyGoal goal)
    {
        if (goal is not CountedGoal counted) return (goal.IsComplete(gameState) ? 1 : 0, 1);
        var total = Math.Max(0, counted.amount);
        return (Math.Clamp(counted.Count(gameState), 0, total), total);
    }

    /// <summary>The share of all goals that is reached.</summary>
    public float CalculateTargetRate()
    {
        var progress = level.goals.ConvertAll(GetTargetProgress);
        return progress.Sum(goal => goal.Total) is > 0 and var total
            ? (float)progress.Sum(goal => goal.Completed) / total
            : 0;
    }

    /// <summary>The board, while a level is played.</summary>
    public static MatchGameScene? ActiveScene => Instance is { isActiveScene: true } scene ? scene : null;

    /// <summary>A colour of the level.</summary>
    public CandyColor GetRandomCandyColor() => level.availableColors.RandomOne();

    /// <summary>A colour that is on the board now, however many candies have it.</summary>
    public CandyColor GetCurrentSceneCandyColor()
    {
        var colors = tiles.OfType<Candy>().Where(static candy => !candy.CanClickExplode())
            .Select(static candy => candy.color).Distinct().ToList();
        if (colors.Count > 0) return colors.RandomOne();
        Log.Error("Current Scene not CandyColor!");
        return CandyColor.Blue;
    }

    /// <summary>Calls after some seconds, unless the level is left or restarted before.</summary>
    public void DelayAction(float duration, Action action) => attempt.After(duration, action);
}
