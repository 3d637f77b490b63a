using MatchGameGoalsType = LumoGame.TownletMatchGameLevelHelper.MatchGameGoalsType;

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

    /// <summary>What this level has gathered so far for a task of the town.</summary>
    public int GetGoalCount(MatchGameGoalsType goal)
    {
        // The town calls its goals what the board calls them, but wants the pearls and not their boxes.
        var each = goal == MatchGameGoalsType.PearlBox ? TownletMatchGameLevelHelper.PearlsInBox : 1;
        return level.goals.Find(asked => asked.Subject.ToString() == goal.ToString()) is { } found
            ? GetTargetProgress(found).Completed * each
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
