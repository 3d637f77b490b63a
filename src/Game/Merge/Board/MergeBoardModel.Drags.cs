namespace Merge;

/// <summary>What the player does with two cells: merge, move, swap.</summary>
public sealed partial class MergeBoardModel
{
    private const MergeCombineResultType Fine = MergeCombineResultType.Success;

    /// <summary>Checks a merge without changing anything. Whether there is a next level shows only in the merge itself.</summary>
    public MergeCombineResultType ValidateMergeRequest(int sourceRow, int sourceColumn, int targetRow, int targetColumn,
        out MergeCellRuntimeData? sourceCell, out MergeCellRuntimeData? targetCell, out bool isHalfObstacleMerge)
    {
        isHalfObstacleMerge = false;
        var request = ValidateDrag(sourceRow, sourceColumn, targetRow, targetColumn, out sourceCell, out targetCell);
        if (request != Fine) return request;
        if (targetCell!.Item is not { } target) return MergeCombineResultType.TargetEmpty;
        if (targetCell.ObstacleType == MergeObstacleType.Full) return MergeCombineResultType.TargetBlocked;
        var source = sourceCell!.Item!;
        if (source.IsBubble || target.IsBubble) return MergeCombineResultType.BubbleCannotMerge;
        isHalfObstacleMerge = targetCell.HasObstacle;
        if (isHalfObstacleMerge) return source.ItemId == target.ItemId ? Fine : MergeCombineResultType.HalfObstacleItemMismatch;
        return AreAlike(source, target) ? Fine : MergeCombineResultType.ItemMismatch;
    }

    public MergeCombineResultType ValidateMergePair(int sourceRow, int sourceColumn, int targetRow, int targetColumn) =>
        ValidateMergeRequest(sourceRow, sourceColumn, targetRow, targetColumn, out _, out _, out _);

    /// <summary>
    /// The target gets the next level, open boxes there vanish, closed boxes beside it open.
    /// What else the merge leaves finds free cells around the target, or goes to the reserve.
    /// </summary>
    /// <param name="nextItemFactory">From the target's thing; none at the top of its chain.</param>
    /// <param name="bubbleItemFactory">A copy of the result in a bubble, or none. Only asked when there will be a free cell.</param>
    public MergeCombineResultType TryMergeItems(int sourceRow, int sourceColumn, int targetRow, int targetColumn,
        Func<MergeItemRuntimeData, MergeItemRuntimeData?> nextItemFactory, Func<MergeItemRuntimeData, MergeItemRuntimeData?> bubbleItemFactory,
        Func<MergeItemRuntimeData, IReadOnlyList<MergeItemRuntimeData>> extraItemFactory)
    {
        if (nextItemFactory is null) throw new ArgumentNullException(nameof(nextItemFactory), Messages.Board.NoNextItemFactory);
        if (extraItemFactory is null) throw new ArgumentNullException(nameof(extraItemFactory), Messages.Board.NoExtraItemFactory);
        if (bubbleItemFactory is null) throw new ArgumentNullException(nameof(bubbleItemFactory), Messages.Board.NoBubbleItemFactory);
        var request = ValidateMergeRequest(sourceRow, sourceColumn, targetRow, targetColumn, out var source, out var target, out var opensBox);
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

    /// <summary>Things in bubbles move like others.</summary>
    public MergeMoveResultType TryMoveItem(int sourceRow, int sourceColumn, int targetRow, int targetColumn)
    {
        var request = ValidateDrag(sourceRow, sourceColumn, targetRow, targetColumn, out var source, out var target);
        if (request != Fine) return (MergeMoveResultType)request;
        if (target!.HasObstacle) return MergeMoveResultType.TargetBlocked;
        if (!target.IsEmpty) return MergeMoveResultType.TargetOccupied;
        Exchange(source!, target);
        return MergeMoveResultType.Success;
    }

    /// <summary>Two that could merge don't swap.</summary>
    public MergeSwapResultType TrySwapItems(int sourceRow, int sourceColumn, int targetRow, int targetColumn)
    {
        var request = ValidateDrag(sourceRow, sourceColumn, targetRow, targetColumn, out var source, out var target);
        if (request != Fine) return (MergeSwapResultType)request;
        if (target!.Item is not { } other) return MergeSwapResultType.TargetEmpty;
        if (target.HasObstacle) return MergeSwapResultType.TargetBlocked;
        if (source!.Item is { IsBubble: false } item && !other.IsBubble && AreAlike(item, other)) return MergeSwapResultType.ItemsMatch;
        Exchange(source, target);
        return MergeSwapResultType.Success;
    }

    /// <summary>The checks that all three begin with. Their answers have the same numbers in all three results.</summary>
    private MergeCombineResultType ValidateDrag(int sourceRow, int sourceColumn, int targetRow, int targetColumn,
        out MergeCellRuntimeData? source, out MergeCellRuntimeData? target)
    {
        (source, target) = (null, null);
        if (!IsInside(sourceRow, sourceColumn) || !IsInside(targetRow, targetColumn)) return MergeCombineResultType.OutOfBounds;
        if (sourceRow == targetRow && sourceColumn == targetColumn) return MergeCombineResultType.SameCell;
        (source, target) = (RuntimeData.Cells[sourceRow, sourceColumn], RuntimeData.Cells[targetRow, targetColumn]);
        if (source.IsEmpty) return MergeCombineResultType.SourceEmpty;
        return source.HasObstacle ? MergeCombineResultType.SourceBlocked : Fine;
    }

    private static bool AreAlike(MergeItemRuntimeData one, MergeItemRuntimeData other) => one.ItemType == other.ItemType && one.Level == other.Level;

    private void Exchange(MergeCellRuntimeData source, MergeCellRuntimeData target)
    {
        ReplaceCellItem(source, target.Item);
        ReplaceCellItem(target, source.Item);
        Tell(MergeBoardChangeSet.CreateSourceAndTargetChange(source.RowIndex, source.ColumnIndex, target.RowIndex, target.ColumnIndex));
    }

    private void CommitMerge(MergeCellRuntimeData source, MergeCellRuntimeData target, MergeProducts products, bool opensBox)
    {
        var (row, column) = (target.RowIndex, target.ColumnIndex);
        List<MergeCellCoordinate> changed = [source.Coordinate, target.Coordinate], damaged = [];
        if (opensBox)
        {
            CommitCellReplacement(target, target.WithClearedObstacle(products.MergedItem));
            damaged.Add(target.Coordinate);
        }
        else ReplaceCellItem(target, products.MergedItem);
        ReplaceCellItem(source, null);

        foreach (var (besideRow, besideColumn) in new[] { (row + 1, column), (row - 1, column), (row, column - 1), (row, column + 1) })
        {
            if (!IsVisible(besideRow, besideColumn) || GetCell(besideRow, besideColumn) is not { ObstacleType: MergeObstacleType.Full } box) continue;
            CommitCellReplacement(box, box.WithHalfObstacle());
            changed.Add(box.Coordinate);
            damaged.Add(box.Coordinate);
        }

        var reserved = ReserveItemCount;
        foreach (var item in products.Others)
            if (FreeCellNear(row, column) is { } free)
            {
                ReplaceCellItem(free, item);
                if (!changed.Contains(free.Coordinate)) changed.Add(free.Coordinate);
            }
            else RuntimeData.ReserveItems.Add(item);
        Tell(MergeBoardChangeSet.Create(changed, ReserveItemCount > reserved, null, damaged));
    }

    /// <summary>Ring by ring around a cell, each from the top counter-clockwise.</summary>
    private MergeCellRuntimeData? FreeCellNear(int row, int column) => VisibleCells.Where(static cell => cell.IsEmpty).MinBy(cell =>
    {
        var (up, right) = (cell.RowIndex - row, cell.ColumnIndex - column);
        var angle = Math.Atan2(-right, up);
        return (Math.Max(Math.Abs(up), Math.Abs(right)), angle < 0 ? angle + Math.Tau : angle);
    });
}
