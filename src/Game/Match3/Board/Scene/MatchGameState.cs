/*
 * Keeps the running tally of a level: one map from kind to number for each family of pieces, plus
 * the cloud count and two flags. Reset writes a zero for each named kind, and the Add methods lean
 * on that, since they raise an entry without asking whether it exists. Begin resets and then
 * enters what the level's board already holds. The scene keeps a single instance and calls Begin
 * on it for each level, while AtStartOf gives a separate tally that leaves the scene's own alone.
 */
namespace MatchGame.Common;

/// <summary>
/// What has been collected in the level that is being played. The maps named Temp also count what is still in flight.
/// </summary>
public sealed class MatchGameState
{
    private const int MostExtraDiamonds = 100;

    public readonly Dictionary<CoverType, int> collectedCovers = [];
    public readonly Dictionary<ObstacleType, int> collectedObstacle = [];
    public readonly Dictionary<ObstacleType, int> collectedObstacleTemp = [];
    public readonly Dictionary<ElementType, int> collectedElements = [];
    public readonly Dictionary<MovableBlockType, int> collectedMovableBlocks = [];
    public readonly Dictionary<MovableBlockType, int> collectedMovableBlocksTemp = [];
    public readonly Dictionary<DroppableBlockType, int> collectedDroppableBlocks = [];
    public readonly Dictionary<SpecialBlockType, int> collectedSpecialBlocks = [];
    public readonly Dictionary<CollectableType, int> collectedCollectables = [];
    public readonly Dictionary<CollectableType, int> collectedCollectablesTemp = [];
    public readonly Dictionary<CandyColor, int> collectedCandies = [];

    /// <summary>Clouds that are still to go, those in boxes included.</summary>
    public int clouds;

    public bool destroyedAllClouds;
    public bool consumeAllMoves;

    /// <summary>
    /// The maps start out empty, and raising a missing key throws, so they are filled before anyone
    /// can add to them.
    /// </summary>
    public MatchGameState() => Reset();

    /// <summary>What stands on a level's board from the beginning counts too.</summary>
    public static MatchGameState AtStartOf(CandyLevel level)
    {
        var state = new MatchGameState();
        state.Begin(level);
        return state;
    }

    /// <summary>
    /// Reset comes first, or it would wipe the floors and clouds entered after it. Clouds are
    /// counted only if a goal asks for them; on other levels the count stays 0 even when the board
    /// has some.
    /// </summary>
    public void Begin(CandyLevel level)
    {
        Reset();
        collectedElements[ElementType.Floor] = level.GetElementNum(ElementType.Floor);
        if (level.goals.Exists(static goal => goal is DestroyAllCloudGoal))
            clouds = level.tiles.Count(static cell => Cloud.IsCloudy(cell?.Template));
    }

    public void Reset()
    {
        Zero(collectedCovers);
        Zero(collectedObstacle);
        Zero(collectedObstacleTemp);
        Zero(collectedElements);
        Zero(collectedMovableBlocks);
        Zero(collectedMovableBlocksTemp);
        Zero(collectedDroppableBlocks);
        Zero(collectedSpecialBlocks);
        Zero(collectedCollectables);
        Zero(collectedCollectablesTemp);
        Zero(collectedCandies);
        clouds = 0;
        destroyedAllClouds = consumeAllMoves = false;
    }

    public void AddCandy(CandyColor type) => collectedCandies[type]++;

    public void AddObstacle(ObstacleType type) => collectedObstacle[type]++;

    /// <summary>
    /// Raises the Temp map alone; the settled count needs its own call to AddObstacle.
    /// </summary>
    public void AddObstacleTemp(ObstacleType type) => collectedObstacleTemp[type]++;

    public void AddElement(ElementType type) => collectedElements[type]++;

    public void AddCover(CoverType type) => collectedCovers[type]++;

    public void AddCollectable(CollectableType type) => collectedCollectables[type]++;

    public void AddCollectableTemp(CollectableType type) => collectedCollectablesTemp[type]++;

    public void AddDroppableBlock(DroppableBlockType type) => collectedDroppableBlocks[type]++;

    public void AddSpecialBlock(SpecialBlockType type) => collectedSpecialBlocks[type]++;

    public void AddMovableBlock(MovableBlockType type) => collectedMovableBlocks[type]++;

    public void AddMovableBlockTemp(MovableBlockType type) => collectedMovableBlocksTemp[type]++;

    public void AddExtraCoinCount(int count) => collectedDroppableBlocks[DroppableBlockType.Coin] += count;

    /// <summary>
    /// The sum is cut off at the cap: 95 and 10 more give 100, not 105. AddDroppableBlock does not
    /// apply this cap.
    /// </summary>
    public void AddExtraDiamondCount(int count) =>
        collectedDroppableBlocks[DroppableBlockType.Diamond] =
            Math.Min(MostExtraDiamonds, collectedDroppableBlocks[DroppableBlockType.Diamond] + count);

    /// <summary>
    /// Assigns by key instead of adding, because from the second Reset on the keys are already
    /// there.
    /// </summary>
    private static void Zero<T>(Dictionary<T, int> map) where T : struct, Enum
    {
        foreach (var key in Enum.GetValues<T>()) map[key] = 0;
    }
}
