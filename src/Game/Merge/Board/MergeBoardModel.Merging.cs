namespace Merge;

/// <summary>Two things become one, and what that does around them.</summary>
public sealed partial class MergeBoardModel
{
    /// <summary>
    /// The target gets the next level, open boxes there vanish, closed boxes beside it open.
    /// What else the merge leaves finds free cells around the target, or goes to the reserve.
    /// </summary>
    /// <param name="nextItemFactory">From the target's thing; none at the top of its chain.</param>
    /// <param name="bubbleItemFactory">A copy of the result in a bubble, or none. Only asked when there will be a free
    /// cell.</param>
    public MergeCombineResultType TryMergeItems(int sourceRow, int sourceColumn, int targetRow, int targetColumn,
        Func<MergeItemRuntimeData, MergeItemRuntimeData?> nextItemFactory,
        Func<MergeItemRuntimeData, MergeItemRuntimeData?> bubbleItemFactory,
        Func<MergeItemRuntimeData, IReadOnlyList<MergeItemRuntimeData>> extraItemFactory)
    {
        if (nextItemFactory is null)
            throw new ArgumentNullException(nameof(nextItemFactory), BoardMessages.NoNextItemFactory);
        if (extraItemFactory is null)
            throw new ArgumentNullException(nameof(extraItemFactory), BoardMessages.NoExtraItemFactory);
        if (bubbleItemFactory is null)
            throw new ArgumentNullException(nameof(bubbleItemFactory), BoardMessages.NoBubbleItemFactory);
        var request = ValidateMergeRequest(sourceRow, sourceColumn, targetRow, targetColumn, out var source,
            out var target, out var opensBox);
        if (request != Fine) return request;
        if (nextItemFactory(target!.Item!) is not { } merged) return MergeCombineResultType.MaxLevel;

        MergeProducts.CheckNextLevel(target.Item!, merged);
        var extras = extraItemFactory(merged);
        var bubble = VisibleCells.Any(cell => cell.IsEmpty || cell == source) ? bubbleItemFactory(merged) : null;
        var products = new MergeProducts(merged, bubble, extras);
        products.Check(source!.Item!, target.Item!);
        CommitMerge(source, target, products, opensBox);
        return Fine;
    }

    private void CommitMerge(MergeCellRuntimeData source, MergeCellRuntimeData target, MergeProducts products,
        bool opensBox)
    {
        List<MergeCellCoordinate> changed = [source.Coordinate, target.Coordinate], damaged = [];
        if (opensBox)
        {
            CommitCellReplacement(target, target.WithClearedObstacle(products.MergedItem));
            damaged.Add(target.Coordinate);
        }
        else ReplaceCellItem(target, products.MergedItem);
        ReplaceCellItem(source, null);

        var opened = OpenBoxesBeside(target.Coordinate);
        damaged.AddRange(opened);
        changed.AddRange(opened);
        var reserved = ReserveItemCount;
        changed.AddRange(PlaceNear(target.Coordinate, products.Others).Except(changed));
        Tell(MergeBoardChangeSet.Create(changed, ReserveItemCount > reserved, null, damaged));
    }

    /// <summary>Closed boxes above, below, on the left and on the right lose their lids.</summary>
    private List<MergeCellCoordinate> OpenBoxesBeside(MergeCellCoordinate cell)
    {
        var (row, column) = cell;
        var opened = new List<MergeCellCoordinate>();
        (int, int)[] around = [(row + 1, column), (row - 1, column), (row, column - 1), (row, column + 1)];
        foreach (var (besideRow, besideColumn) in around)
        {
            if (!IsVisible(besideRow, besideColumn)) continue;
            var box = RuntimeData.Cells[besideRow, besideColumn];
            if (box.ObstacleType != MergeObstacleType.Full) continue;
            CommitCellReplacement(box, box.WithHalfObstacle());
            opened.Add(box.Coordinate);
        }
        return opened;
    }

    /// <summary>Each thing takes the nearest free cell, or goes to the reserve.</summary>
    private List<MergeCellCoordinate> PlaceNear(MergeCellCoordinate cell, IEnumerable<MergeItemRuntimeData> items)
    {
        var taken = new List<MergeCellCoordinate>();
        foreach (var item in items)
            if (FreeCellNear(cell) is { } free)
            {
                ReplaceCellItem(free, item);
                taken.Add(free.Coordinate);
            }
            else RuntimeData.ReserveItems.Add(item);
        return taken;
    }

    /// <summary>Ring by ring around a cell, each from the top counter-clockwise.</summary>
    private MergeCellRuntimeData? FreeCellNear(MergeCellCoordinate middle)
    {
        return VisibleCells.Where(static cell => cell.IsEmpty).MinBy(RingAndAngle);

        (int Ring, double Angle) RingAndAngle(MergeCellRuntimeData cell)
        {
            var (up, right) = (cell.RowIndex - middle.RowIndex, cell.ColumnIndex - middle.ColumnIndex);
            var angle = Math.Atan2(-right, up);
            return (Math.Max(Math.Abs(up), Math.Abs(right)), angle < 0 ? angle + Math.Tau : angle);
        }
    }
}
