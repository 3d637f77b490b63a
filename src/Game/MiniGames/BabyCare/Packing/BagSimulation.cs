/*
 * Finds places for a bag's items by backtracking. Pack is the way in: it calls Init, then tries
 * the strategies in turn, and returns the places if one succeeds. A strategy fixes one item on the
 * target and leaves the others to TryPlaceItemsRecursive, with its own order of items and choice
 * of positions. The grid, the result and the list of unplaced items describe one state, so changes
 * go through PlaceItem, RemoveItem and ResetState, which keep them in step.
 */
namespace LumoGame;

/// <summary>
/// Packs rectangles, unturned, into a square so that one of them lies on a given cell.
/// A position is an item's lowest, leftmost cell.
/// </summary>
public sealed partial class BagSimulation(RandomSource random)
{
    /// <summary>A search runs inside a tap, so it gives up after so many placements.</summary>
    private const int MostSteps = 400;

    private Bag bag = new(default, []);
    private Cell targetPos;
    /// <summary>
    /// Keyed by the item object itself, so two items of one size have separate places.
    /// </summary>
    private Dictionary<BagItem, Cell> result = [];
    private bool[,] occupiedGrid = new bool[0, 0];
    private List<BagItem> unplacedItems = [];
    /// <summary>
    /// Counts trial placements since the last reset, over all depths of the recursion.
    /// </summary>
    private int steps;

    private int Side => bag.bagContainer.width;

    /// <summary>All strategies in turn; none when the items do not fit.</summary>
    public static Dictionary<BagItem, Cell>? Pack(Bag bag, Cell target, RandomSource random)
    {
        var solver = new BagSimulation(random);
        solver.Init(bag, target);
        var packed = solver.TrySimulateWithShuffle() || solver.TrySimulateHeuristic();
        // Both tests matter: a failed search can leave its first item in the result, which is
        // enough for TryGetResult.
        return packed && solver.TryGetResult(out var places) ? places : null;
    }

    public void Init(Bag target, Cell targetPos)
    {
        bag = target;
        this.targetPos = targetPos;
        ResetState();
    }

    public bool TryGetResult(out Dictionary<BagItem, Cell> result) => (result = this.result).Count > 0;

    /// <summary>The first item goes on the target, and the others, largest first, wherever they fit first.</summary>
    public bool TrySimulate()
    {
        if (!ValidateInputs() || FindItemForTargetPosition() is not { } first) return false;
        // This item stays where it is; the search below moves the others only.
        PlaceItem(first, CalculateTargetItemPosition(first));
        return TryPlaceItemsRecursive([.. unplacedItems.OrderByDescending(item => item.Area)], GetAllValidPositions);
    }

    private bool TrySimulateMoreRandom()
    {
        if (!ValidateInputs() || bag.bagItems.Where(item => item.Area > 0).ToList() is not [_, ..] items) return false;
        // Here chance picks the item that covers the target, its place, and the order of the rest.
        var first = items[random.Range(0, items.Count)];
        if (GetValidPositionsForTargetItem(first) is not [_, ..] places) return false;
        PlaceItem(first, places[random.Range(0, places.Count)]);
        // The search gets a copy of the list, because PlaceItem and RemoveItem change
        // unplacedItems while it runs.
        return TryPlaceItemsRecursive(ShuffleList([.. unplacedItems]), item => ShuffleList(GetAllValidPositions(item)));
    }

    /// <summary>The search of every strategy; they differ in the positions that they offer an item.</summary>
    private bool TryPlaceItemsRecursive(List<BagItem> items, Func<BagItem, List<Cell>> positions, int index = 0)
    {
        // Success leaves the items placed while the calls return, so the result is complete.
        if (index == items.Count) return true;
        var item = items[index];
        foreach (var pos in positions(item))
        {
            // Once past the limit, the count stays there, so the outer calls also stop at their
            // next position, after taking back their own item.
            if (++steps > MostSteps) return false;
            PlaceItem(item, pos);
            if (TryPlaceItemsRecursive(items, positions, index + 1)) return true;
            RemoveItem(item);
        }
        return false;
    }

    /// <summary>
    /// Turns hopeless input away before a search: on a side of 5, items of 26 cells in all cannot
    /// fit. The width and height check also keeps the clamps in CalculateTargetItemPosition in
    /// range.
    /// </summary>
    private bool ValidateInputs() =>
        Side == bag.bagContainer.height && IsInside(targetPos) && bag.bagItems.Count > 0
        && bag.bagItems.All(item => item.width <= Side && item.height <= Side)
        && bag.bagItems.Sum(item => item.Area) <= Side * Side;

    private void ResetState()
    {
        occupiedGrid = new bool[Side, Side];
        result = [];
        unplacedItems = [.. bag.bagItems];
        steps = 0;
    }

    private bool IsInside(Cell cell) => cell.x >= 0 && cell.y >= 0 && cell.x < Side && cell.y < Side;

    private bool CanPlace(BagItem item, Cell pos)
    {
        // Only the far edges are tested, so the position must not be negative. The test comes
        // before the grid is read, which keeps the indexes in range.
        if (pos.x + item.width > Side || pos.y + item.height > Side) return false;
        for (var y = pos.y; y < pos.y + item.height; y++)
            for (var x = pos.x; x < pos.x + item.width; x++)
                if (occupiedGrid[x, y]) return false;
        return true;
    }

    private void PlaceItem(BagItem item, Cell pos)
    {
        Mark(occupiedGrid, item, pos, true);
        result[item] = pos;
        unplacedItems.Remove(item);
    }

    /// <summary>
    /// The item must be placed, since its cells are found through its entry in the result.
    /// </summary>
    private void RemoveItem(BagItem item)
    {
        result.Remove(item, out var pos);
        Mark(occupiedGrid, item, pos, false);
        unplacedItems.Add(item);
    }

    private static void Mark(bool[,] grid, BagItem item, Cell pos, bool occupied)
    {
        for (var y = pos.y; y < pos.y + item.height; y++)
            for (var x = pos.x; x < pos.x + item.width; x++) grid[x, y] = occupied;
    }

    private BagItem? FindItemForTargetPosition() => bag.bagItems.FirstOrDefault(item => item.Area > 0);

    /// <summary>
    /// Puts the item's far corner on the target, then pushes it inside. For target (3,0) and a 2x1
    /// item on side 5, x is 3 - 2 + 1 = 2, covering 2 and 3; for target (0,0), x would be -1 and
    /// becomes 0.
    /// </summary>
    private Cell CalculateTargetItemPosition(BagItem item) => new(
        Math.Clamp(targetPos.x - item.width + 1, 0, Side - item.width),
        Math.Clamp(targetPos.y - item.height + 1, 0, Side - item.height));

    private bool CoversTarget(BagItem item, Cell pos) =>
        targetPos.x >= pos.x && targetPos.x < pos.x + item.width
        && targetPos.y >= pos.y && targetPos.y < pos.y + item.height;

    private List<Cell> GetValidPositionsForTargetItem(BagItem item) =>
        GetAllValidPositions(item).FindAll(pos => CoversTarget(item, pos));

    /// <summary>
    /// Goes row by row from the lowest. A 2x2 item on an empty side of 5 has 4 * 4 = 16 positions.
    /// </summary>
    private List<Cell> GetAllValidPositions(BagItem item)
    {
        List<Cell> positions = [];
        for (var y = 0; y <= Side - item.height; y++)
            for (var x = 0; x <= Side - item.width; x++)
                if (CanPlace(item, new(x, y))) positions.Add(new(x, y));
        return positions;
    }

    /// <summary>
    /// Shuffles the given list itself and returns it for use in an expression.
    /// </summary>
    private List<T> ShuffleList<T>(List<T> list)
    {
        random.Shuffle(list);
        return list;
    }
}
