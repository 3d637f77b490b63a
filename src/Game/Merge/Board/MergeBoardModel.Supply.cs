namespace Merge;

/// <summary>How things come onto the board and leave it, and how the board moves on.</summary>
public sealed partial class MergeBoardModel
{
    /// <summary>Where the next gift box or reserved thing lands: from the top left on.</summary>
    public bool TryGetGiftBoxTargetCell(out MergeCellCoordinate targetCoordinate)
    {
        var free = FirstFreeCell();
        targetCoordinate = free?.Coordinate ?? default;
        return free is not null;
    }

    /// <summary>A thing from a gift box.</summary>
    public bool TryPlaceGiftBoxItem(int row, int column, MergeItemRuntimeData? item)
    {
        if (item is null || GetCell(row, column) is not { IsEmpty: true } cell) return false;
        ReplaceCellItem(cell, item);
        if (OpenedGiftBoxCount < int.MaxValue) RuntimeData.OpenedGiftBoxCount++;
        Tell(MergeBoardChangeSet.CreateSingleCellChange(row, column));
        return true;
    }

    public MergeReserveReleaseResultType TryReleaseReserveItem(int reserveIndex,
        out MergeCellCoordinate targetCoordinate)
    {
        targetCoordinate = default;
        if (GetReserveItem(reserveIndex) is not { } item) return MergeReserveReleaseResultType.InvalidReserveIndex;
        if (FirstFreeCell() is not { } cell) return MergeReserveReleaseResultType.VisibleAreaFull;
        RuntimeData.ReserveItems.RemoveAt(reserveIndex);
        ReplaceCellItem(cell, item);
        targetCoordinate = cell.Coordinate;
        Tell(MergeBoardChangeSet.CreateReserveRelease(cell.RowIndex, cell.ColumnIndex));
        return MergeReserveReleaseResultType.Success;
    }

    /// <summary>Takes a thing that is turned into a reward, if it still lies there.</summary>
    public bool TryConsumeItemForReward(int row, int column, MergeItemRuntimeData? expectedItem)
    {
        if (expectedItem is null or { IsBubble: true } || GetCell(row, column) is not { HasObstacle: false } cell
            || cell.Item != expectedItem) return false;
        ReplaceCellItem(cell, null);
        Tell(MergeBoardChangeSet.CreateSingleCellChange(row, column));
        return true;
    }

    public bool IsVisibleAreaObstacleCleared() => !VisibleCells.Any(static cell => cell.HasObstacle);

    /// <summary>
    /// Moves the window up. Things of the rows that it leaves go to the reserve, their bubbles as gems;
    /// the change names their cells in the same order.
    /// </summary>
    public MergeViewportAdvanceResultType TryAdvanceViewport(int advanceRowCount,
        Func<MergeItemRuntimeData, MergeItemRuntimeData?> bubbleReplacementFactory, out bool bubbleConvertedToDiamond)
    {
        bubbleConvertedToDiamond = false;
        if (advanceRowCount is < 1 or > VisibleRowCount) return MergeViewportAdvanceResultType.InvalidAdvanceRowCount;
        if (ReserveItemCount > 0) return MergeViewportAdvanceResultType.ReserveNotEmpty;
        if (!IsVisibleAreaObstacleCleared()) return MergeViewportAdvanceResultType.VisibleObstacleRemaining;
        if (VisibleStartRow + advanceRowCount > RowCount - VisibleRowCount)
            return MergeViewportAdvanceResultType.OutOfBounds;

        var left = VisibleCells.Take(advanceRowCount * ColumnCount).Where(static cell => !cell.IsEmpty).ToList();
        var items = GemsFor(left.Select(static cell => cell.Item!), bubbleReplacementFactory)
            ?? throw new InvalidOperationException(BoardMessages.AdvanceWithoutGem);
        RuntimeData.ReserveItems.AddRange(items);
        foreach (var cell in left) ReplaceCellItem(cell, null);
        RuntimeData.VisibleStartRow += advanceRowCount;
        RuntimeData.CurrentViewportAdvanceStage++;
        bubbleConvertedToDiamond = left.Exists(static cell => cell.Item!.IsBubble);
        Tell(MergeBoardChangeSet.CreateViewportAdvance(left.ConvertAll(static cell => cell.Coordinate)));
        return MergeViewportAdvanceResultType.Success;
    }

    /// <summary>
    /// What a finished floor pays for: all that lies open in sight, column by column, then the reserve.
    /// </summary>
    public List<MergeItemRuntimeData> CollectSettleableItems() =>
        [.. SettleableCells.OrderBy(static cell => cell.ColumnIndex).Select(static cell => cell.Item!),
            .. RuntimeData.ReserveItems];

    /// <summary>They are paid for, and gone.</summary>
    public void RemoveSettledItems()
    {
        var cells = SettleableCells.ToList();
        var hadReserve = ReserveItemCount > 0;
        foreach (var cell in cells) ReplaceCellItem(cell, null);
        RuntimeData.ReserveItems.Clear();
        Tell(MergeBoardChangeSet.Create(cells.ConvertAll(static cell => cell.Coordinate), hadReserve, null, null));
    }

    private IEnumerable<MergeCellRuntimeData> SettleableCells =>
        VisibleCells.Where(static cell => cell is { HasObstacle: false, IsEmpty: false });

    private MergeCellRuntimeData? FirstFreeCell() =>
        VisibleCells.Where(static cell => cell.IsEmpty).OrderByDescending(static cell => cell.RowIndex)
            .FirstOrDefault();
}
