using MatchGameGoalsType = LumoGame.TownletMatchGameLevelHelper.MatchGameGoalsType;

namespace MatchGame.Scenes;

// How far the goals have come, and small questions about the board.
public sealed partial class MatchGameScene
{
    private const int PearlsInBox = 5;

    /// <summary>A goal without a number counts as one of one when it is met.</summary>
    public (int Completed, int Total) GetTargetProgress(CandyGoal goal) =>
        goal is CountedGoal counted ? counted.Progress(gameState) : (goal.IsComplete(gameState) ? 1 : 0, 1);

    /// <summary>The share of all goals that is reached.</summary>
    public float CalculateTargetRate()
    {
        var progress = level.goals.ConvertAll(GetTargetProgress);
        return progress.Sum(goal => goal.Total) is > 0 and var total ? (float)progress.Sum(goal => goal.Completed) / total : 0;
    }

    /// <summary>What this level has gathered so far for a task of the town.</summary>
    public int GetGoalCount(MatchGameGoalsType goal) =>
        gameUi.goalUi.GetGoalUiElement(goal) is { } element ? element.CurrentAmount * (goal == MatchGameGoalsType.PearlBox ? PearlsInBox : 1) : 0;

    public bool IsTileCover(int x, int y) => PieceIn(vines, x, y).Alive() || PieceIn(monsters, x, y).Alive() || IsLotionAndAdobeTileCover(x, y);

    public bool IsLotionAndAdobeTileCover(int x, int y) => PieceIn(lotions, x, y).Alive() || PieceIn(adobes, x, y).Alive();

    public Tile? GetCachedTile(int x, int y) => PieceIn(cachedTiles, x, y);

    private Tile? PieceIn(List<Tile?> layer, int x, int y) => GetTileIndex(x, y) is >= 0 and var index ? layer[index] : null;

    /// <summary>The middle of a cell in the world.</summary>
    public Vector2 GetPosition(int x, int y) => tilePositions[x + y * level.width];

    public CandyColor GetRandomCandyColor() => level.availableColors.RandomOne();

    /// <summary>Calls after some seconds, unless the level is left or restarted before.</summary>
    public void DelayAction(float duration, Action action) => attempt.After(duration, action);

    public void BeginLevelNpcOperation() => levelNpcSession?.BeginOperation();
}
