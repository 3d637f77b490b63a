/*
 * Packs the bag and then varies the packing. TrySimulateWithShuffle first needs a full packing,
 * from TrySimulate or the more random search, and collects two kinds of swaps from it: two items
 * of one size, or two neighbours against a single item of their joint area. Up to ten of them, in
 * random order, go through TryMove, which either completes a swap or restores the old places.
 */
namespace LumoGame;

// Swaps keep the same bag from always looking the same.
public sealed partial class BagSimulation
{
    private const int MostSwaps = 10;

    /// <summary>
    /// The pair changes places with each other or, where there is one, with a single item of its area.
    /// </summary>
    private sealed record SwapCandidate(BagItem item1, BagItem item2, BagItem? singleItem = null);

    /// <summary>
    /// Gives each pair once: three items make 0-1, 0-2 and 1-2.
    /// </summary>
    private IEnumerable<SwapCandidate> Pairs =>
        bag.bagItems.SelectMany((first, i) => bag.bagItems.Skip(i + 1)
            .Select(second => new SwapCandidate(first, second)));

    public bool TrySimulateWithShuffle()
    {
        if (!TrySimulate())
        {
            // A failed search can leave its first item placed and its steps used up, so the next
            // one needs a fresh start.
            ResetState();
            if (!TrySimulateMoreRandom()) return false;
        }
        // The swaps come from the first packing, and an earlier swap may have moved their items,
        // so TryMove checks the room again.
        List<SwapCandidate> swaps = [.. FindSameSizeSwapCandidates(), .. FindAdjacentAreaSwapCandidates()];
        foreach (var (item1, item2, single) in ShuffleList(swaps).Take(MostSwaps))
        {
            if (single is null) TryMove((item1, result[item2]), (item2, result[item1]));
            else TrySwapAdjacentArea(item1, item2, single);
        }
        return true;
    }

    private IEnumerable<SwapCandidate> FindSameSizeSwapCandidates() =>
        Pairs.Where(pair => (pair.item1.width, pair.item1.height) == (pair.item2.width, pair.item2.height));

    /// <summary>
    /// Pairs that are not neighbours have no box, and a comparison with null is false, so they drop
    /// out. Two 1x2 items side by side have a 2x2 box, which a single 2x2 item matches.
    /// </summary>
    private IEnumerable<SwapCandidate> FindAdjacentAreaSwapCandidates() =>
        from pair in Pairs
        let box = BoxOfNeighbours(pair.item1, pair.item2)
        from single in bag.bagItems
        where single != pair.item1 && single != pair.item2 && single.Area == pair.item1.Area + pair.item2.Area
            && single.width <= box?.width && single.height <= box?.height
        select pair with { singleItem = single };

    /// <summary>None unless they stand side by side on one row, or one on the other in one column.</summary>
    private BagContainer? BoxOfNeighbours(BagItem one, BagItem other)
    {
        var (a, b) = (result[one], result[other]);
        if (a.y == b.y && (a.x + one.width == b.x || b.x + other.width == a.x))
            return new(one.width + other.width, Math.Max(one.height, other.height));
        if (a.x == b.x && (a.y + one.height == b.y || b.y + other.height == a.y))
            return new(Math.Max(one.width, other.width), one.height + other.height);
        return null;
    }

    private void TrySwapAdjacentArea(BagItem item1, BagItem item2, BagItem single)
    {
        var (p1, p2, ps) = (result[item1], result[item2], result[single]);
        var corner = new Cell(Math.Min(p1.x, p2.x), Math.Min(p1.y, p2.y));
        // The single item must be as large as the pair laid in a row, or in the next case in a
        // column. The pair then takes the single item's place in that same layout.
        if (single.width >= item1.width + item2.width && single.height >= Math.Max(item1.height, item2.height))
            TryMove((single, corner), (item1, ps), (item2, ps with { x = ps.x + item1.width }));
        else if (single.width >= Math.Max(item1.width, item2.width) && single.height >= item1.height + item2.height)
            TryMove((single, corner), (item1, ps), (item2, ps with { y = ps.y + item1.height }));
    }

    /// <summary>Moves all of them, or none.</summary>
    private void TryMove(params (BagItem Item, Cell To)[] moves)
    {
        var before = moves.Select(move => (move.Item, From: result[move.Item])).ToList();
        // All are lifted before one is set down, since they move into each other's cells.
        before.ForEach(move => RemoveItem(move.Item));
        foreach (var (item, to) in moves)
            if (CanPlace(item, to)) PlaceItem(item, to);
        // Relies on a full packing before the move: an empty list then means that each item found
        // room.
        if (unplacedItems.Count == 0) return;
        // Those already set down at new places are lifted too, so that the old places are free
        // again.
        foreach (var (item, _) in moves)
            if (result.ContainsKey(item)) RemoveItem(item);
        before.ForEach(move => PlaceItem(move.Item, move.From));
    }
}
