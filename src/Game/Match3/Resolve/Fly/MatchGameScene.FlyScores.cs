namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>How good a cell is as a landing place; higher is better.</summary>
    public enum FlyDstPriority
    {
        NoSelect = 0,

        /// <summary>Enough fly pieces are on their way to it.</summary>
        HasBeenSelected = 1,

        NotTargetEmpty = 3,
        NotTargetGood = 5,

        /// <summary>It helps a goal or a curtain along.</summary>
        CurtainTargetCandy = 10,

        /// <summary>It holds what an open goal counts.</summary>
        HardGoodLayer1 = 15,
    }

    /// <summary>A block that gives something at every hit is worth so many fly pieces.</summary>
    private const int HitsOfAGiver = 10;

    /// <summary>How many fly pieces were sent to each cell since the air was last empty.</summary>
    private readonly Dictionary<int, int> flyingDstIndexDict = [];

    public FlyDstPriority[] GetBoardPriorityList(FlyMovement.MovementType movementType, bool floorEffect)
    {
        var priorities = new FlyDstPriority[tiles.Count];
        for (var index = 0; index < priorities.Length; index++) priorities[index] = BasePriority(index);
        foreach (var goal in level.goals.Where(goal => !goal.IsComplete(gameState)))
        {
            var wantsFloor = goal is CollectElementGoal { elementType: ElementType.Floor };
            for (var index = 0; index < priorities.Length; index++)
                Raise(index, wantsFloor ? WorthForFloor(index, movementType, floorEffect) : Worth(goal, index));
            if (goal is CollectCollectableGoal)
                foreach (var index in CellsUnderCollectables()) Raise(index, FlyDstPriority.HardGoodLayer1);
        }
        for (var index = 0; index < priorities.Length; index++)
            if (Booked(index) >= HitsNeeded(index)) priorities[index] = FlyDstPriority.HasBeenSelected;
        return priorities;

        void Raise(int index, FlyDstPriority priority)
        {
            if (priorities[index] != FlyDstPriority.NoSelect && priorities[index] < priority)
                priorities[index] = priority;
        }
    }

    private FlyDstPriority BasePriority(int index)
    {
        var (x, y) = GetXYByIndex(index);
        if (IsTileCoverCurtain(x, y) || IsEmpty(x, y)) return FlyDstPriority.NoSelect;
        return tiles[index] switch
        {
            SpecialBlock block when SpecialBlockTypeUtils.NoSelectableByFly(block.type) => FlyDstPriority.NoSelect,
            Collectable or MovableBlock { runtimeType: MovableBlockType.JewelBoxClose }
                or { isMerge: true } => FlyDstPriority.NoSelect,
            { } tile when GetTargetCurtain(tile).Alive() => FlyDstPriority.CurtainTargetCandy,
            null when level.tiles[index] is null or { elementType: ElementType.None, coverType: CoverType.None } =>
                FlyDstPriority.NotTargetEmpty,
            _ => FlyDstPriority.NotTargetGood,
        };
    }

    private FlyDstPriority Worth(CandyGoal goal, int index) =>
        CountsFor(goal, tiles[index], level.tiles[index]) ? FlyDstPriority.HardGoodLayer1
        : HelpsWith(goal, tiles[index]) ? FlyDstPriority.CurtainTargetCandy
        : FlyDstPriority.NoSelect;

    /// <summary>Whether a hit on the piece counts for the goal, or helps it along.</summary>
    internal static bool Serves(Tile tile, CandyGoal goal) => CountsFor(goal, tile, null) || HelpsWith(goal, tile);

    private static bool CountsFor(CandyGoal goal, Tile? tile, CandyLevelTile? cell) => goal switch
    {
        CollectSpecialBlockGoal wanted => IsBlock(tile, wanted.specialBlockType),
        CollectMovableBlockGoal wanted => IsBlock(tile, wanted.blockType),
        CollectObstacleGoal or CollectCollectableGoal => Brings(tile, goal),
        DestroyAllCloudGoal => IsBlock(tile, SpecialBlockType.Cloud),
        CollectCoinGoal => tile is DroppableBlock { type: DroppableBlockType.Coin },
        CollectElementGoal wanted => cell is not null && ElementTypeUtils.IsSame(cell.elementType, wanted.elementType),
        CollectCoverGoal wanted =>
            cell is not null && CoverTypeUtils.IsSame(cell.coverType, wanted.coverType)
                && (cell.coverType != CoverType.Monster || tile.Alive()),
        _ => false,
    };

    private static bool HelpsWith(CandyGoal goal, Tile? tile) =>
        Brings(tile, goal) || goal is CollectCandyGoal && tile is Candy && goal.Wants(tile);

    private static bool Brings(Tile? tile, CandyGoal goal) =>
        tile is Block { brings: { } prize } && prize == goal.Subject.ToString();

    private static bool IsBlock(Tile? tile, SpecialBlockType kind) =>
        tile is SpecialBlock block && SpecialBlockTypeUtils.IsSame(block.type, kind);

    private static bool IsBlock(Tile? tile, MovableBlockType kind) =>
        tile is MovableBlock block && MovableBlockTypeUtils.IsSame(block.runtimeType, kind);

    /// <summary>
    /// A piece that brings floor along looks for bare cells; a line or blast that brings none looks for floor to start
    /// from.
    /// </summary>
    private FlyDstPriority WorthForFloor(int index, FlyMovement.MovementType movementType, bool floorEffect) =>
        (floorEffect, HasFloor(index)) switch
        {
            (true, false) when CouldExtendFloor(tiles[index]) => FlyDstPriority.HardGoodLayer1,
            (false, false) when movementType == FlyMovement.MovementType.SingleFly => FlyDstPriority.NotTargetGood,
            (false, true) when movementType != FlyMovement.MovementType.SingleFly => FlyDstPriority.HardGoodLayer1,
            _ => FlyDstPriority.NoSelect,
        };

    /// <summary>The pieces that stand in the way of a collectable's fall.</summary>
    private IEnumerable<int> CellsUnderCollectables()
    {
        foreach (var collectable in tiles.OfType<Collectable>())
        {
            var cell = collectable.pos;
            for (var step = 0; step < level.height; step++)
            {
                var below = GetMoveDownIndex(cell.x, cell.y, false);
                if (below < 0) break;
                if (tiles[below].Alive()) yield return below;
                cell = GetXYByIndex(below);
            }
        }
    }

    /// <summary>A part of a larger object counts what flies to any part, and its own twice.</summary>
    private int Booked(int index)
    {
        var own = flyingDstIndexDict.GetValueOrDefault(index);
        return OwnerAt(index) is { } owner
            ? own + owner.Tiles.Sum(part => flyingDstIndexDict.GetValueOrDefault(GetTileIndex(part.x, part.y)))
            : own;
    }

    private int HitsNeeded(int index)
    {
        if (tiles[index] is LastingBlock) return HitsOfAGiver;
        var layers = tiles[index] is Block block ? block.HitsLeft : 1;
        return level.tiles[index] is { } cell
            ? Math.Max(layers, Math.Max(ElementTypeUtils.GetExplosionTimes(cell.elementType),
                CoverTypeUtils.GetExplosionTimes(cell.coverType)))
            : Math.Max(layers, 1);
    }

    /// <summary>The object over several cells that the piece of a cell is part of.</summary>
    public IMultiTile? OwnerAt(int index) =>
        multiTiles.Count > 0 && tiles[index] is { } tile ? multiTiles.Find(owner => owner.Contains(tile)) : null;
}
