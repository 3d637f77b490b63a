/*
 * Packs the bag by scoring positions, after the shuffling strategies have failed in Pack.
 * TrySimulateHeuristic puts the first item that has an area on one of its two best starts, then
 * runs the shared recursive search with the three best positions for each other item.
 * EvaluatePosition gives the scores, working on a copy of the grid.
 */
namespace LumoGame;

// For a tight bag: only the few positions are tried that hug edges and neighbours, and leave the free room in one
// piece.
public sealed partial class BagSimulation
{
    private const int Attempts = 5, TargetPositionsTried = 2, PositionsTried = 3;
    private const int RegionCost = 10, EdgeBonus = 5, TargetBonus = 100, MissCost = 1000;

    public bool TrySimulateHeuristic()
    {
        if (!ValidateInputs() || FindItemForTargetPosition() is not { } first) return false;
        ResetState();
        // The starts are scored on an empty grid, hence the reset before. Covering the target is
        // worth 100 and missing it costs 1000, so covering starts come first.
        var starts = GetAllValidPositions(first)
            .OrderByDescending(pos => EvaluatePosition(first, pos, isTargetItem: true))
            .Take(TargetPositionsTried).ToList();
        var order = SortItemsByDifficulty(bag.bagItems.Where(item => item != first));
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            foreach (var start in starts)
            {
                // This also sets the step count back to 0, so each start has its own 400
                // placements.
                ResetState();
                PlaceItem(first, start);
                // The first attempt is the same for the same bag. Later ones shuffle first, and as
                // the sort is stable, that changes the order among equal scores.
                if (TryPlaceItemsRecursive(order, item => BestPositions(item, tiesByChance: attempt > 0))) return true;
            }
        }
        return false;
    }

    private static List<BagItem> SortItemsByDifficulty(IEnumerable<BagItem> items) =>
        [.. items.OrderByDescending(item => item.Area).ThenByDescending(item => Math.Max(item.width, item.height))];

    private List<Cell> BestPositions(BagItem item, bool tiesByChance)
    {
        var positions = GetAllValidPositions(item);
        if (tiesByChance) ShuffleList(positions);
        return [.. positions.OrderByDescending(pos => EvaluatePosition(item, pos, isTargetItem: false))
            .Take(PositionsTried)];
    }

    private int EvaluatePosition(BagItem item, Cell pos, bool isTargetItem)
    {
        var grid = (bool[,])occupiedGrid.Clone();
        Mark(grid, item, pos, true);
        // On an empty grid of side 3, a 1x1 item at (0,0) scores -10 + 5 + 5 + 1 = 1, and at (1,1)
        // it scores -10 - 2 = -12.
        var score = -RegionCost * CountFreeRegions(grid) - (pos.x + pos.y);
        if (pos.x == 0 || pos.x + item.width == Side) score += EdgeBonus;
        if (pos.y == 0 || pos.y + item.height == Side) score += EdgeBonus;
        if (isTargetItem) score += CoversTarget(item, pos) ? TargetBonus : -MissCost;
        foreach (var (x, y) in Cell.Block(pos.x, pos.y, item.width, item.height))
        {
            if (x == 0 || y == 0 || x == Side - 1 || y == Side - 1) score++;
            if (IsOccupied(x - 1, y) || IsOccupied(x + 1, y)) score++;
            if (IsOccupied(x, y - 1) || IsOccupied(x, y + 1)) score++;
        }
        return score;
    }

    private bool IsOccupied(int x, int y) => IsInside(new(x, y)) && occupiedGrid[x, y];

    /// <summary>Fills the grid while it counts.</summary>
    private int CountFreeRegions(bool[,] grid)
    {
        return Cell.Block(0, 0, Side, Side).Count(cell => Flood(cell.x, cell.y));

        bool Flood(int x, int y)
        {
            if (!IsInside(new(x, y)) || grid[x, y]) return false;
            grid[x, y] = true;
            // The single | runs all four calls. With || the fill would stop at the first success,
            // and the rest of the region would be counted again.
            _ = Flood(x - 1, y) | Flood(x + 1, y) | Flood(x, y - 1) | Flood(x, y + 1);
            return true;
        }
    }
}
