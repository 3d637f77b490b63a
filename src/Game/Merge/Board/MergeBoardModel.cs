namespace Merge;

/// <summary>The only one who changes a board. It tells every change once, after the last write.</summary>
[NotBuilt]
public sealed class MergeBoardModel(MergeBoardRuntimeData boardRuntimeData)
{
    public event Action<MergeBoardChangeSet>? Changed;

    public MergeBoardRuntimeData RuntimeData => boardRuntimeData;

    public int ShopId => RuntimeData.ShopId;

    public int RowCount => RuntimeData.Cells.GetLength(0);

    public int ColumnCount => RuntimeData.Cells.GetLength(1);

    public int VisibleStartRow => RuntimeData.VisibleStartRow;

    public int CurrentViewportAdvanceStage => RuntimeData.CurrentViewportAdvanceStage;

    public int OpenedGiftBoxCount => RuntimeData.OpenedGiftBoxCount;

    public int ReserveItemCount => RuntimeData.ReserveItems.Count;

    public static MergeBoardModel? Create(int shopId, MergeCellRuntimeData?[,] cells, int openedGiftBoxCount, int visibleStartRow,
        int currentViewportAdvanceStage, IReadOnlyList<MergeItemRuntimeData>? reserveItems) =>
        MergeBoardRuntimeData.Create(shopId, cells, openedGiftBoxCount, visibleStartRow, currentViewportAdvanceStage, reserveItems) is { } data
            ? new(data)
            : null;

    public bool IsInside(int row, int column) => row >= 0 && row < RowCount && column >= 0 && column < ColumnCount;

    public MergeCellRuntimeData? GetCell(int row, int column) => IsInside(row, column) ? RuntimeData.Cells[row, column] : null;

    public MergeItemRuntimeData? GetReserveItem(int itemIndex) => RuntimeData.ReserveItems.ElementAtOrDefault(itemIndex);

    public MergeCombineResultType TryMergeItems(int sourceRow, int sourceColumn, int targetRow, int targetColumn,
        Func<MergeItemRuntimeData, MergeItemRuntimeData?> nextItemFactory, Func<MergeItemRuntimeData, MergeItemRuntimeData?> bubbleItemFactory,
        Func<MergeItemRuntimeData, IReadOnlyList<MergeItemRuntimeData>> extraItemFactory) => MergeCombineResultType.NotInShop;

    /// <summary>Checks a merge without changing anything.</summary>
    public MergeCombineResultType ValidateMergeRequest(int sourceRow, int sourceColumn, int targetRow, int targetColumn,
        out MergeCellRuntimeData? sourceCell, out MergeCellRuntimeData? targetCell, out bool isHalfObstacleMerge)
    {
        (sourceCell, targetCell, isHalfObstacleMerge) = (null, null, false);
        return MergeCombineResultType.NotInShop;
    }

    public MergeMoveResultType TryMoveItem(int sourceRow, int sourceColumn, int targetRow, int targetColumn) => MergeMoveResultType.NotInShop;

    public MergeSwapResultType TrySwapItems(int sourceRow, int sourceColumn, int targetRow, int targetColumn) => MergeSwapResultType.NotInShop;

    public bool TryGetGiftBoxTargetCell(out MergeCellCoordinate targetCoordinate)
    {
        targetCoordinate = default;
        return false;
    }

    public MergeReserveReleaseResultType TryReleaseReserveItem(int reserveIndex, out MergeCellCoordinate targetCoordinate)
    {
        targetCoordinate = default;
        return MergeReserveReleaseResultType.NotInShop;
    }

    public bool IsVisibleAreaObstacleCleared() => false;

    private void Tell(MergeBoardChangeSet change) => Changed?.Invoke(change);
}
