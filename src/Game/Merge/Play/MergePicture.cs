/*
 * Turns the board's state into the data its views draw. Numbers identify things across pictures,
 * and places holds where each lay in the latest one. Both ways of picturing the board call
 * Remember first, which renews the places and drops the numbers of things that are gone.
 */
namespace Merge;

/// <summary>
/// What the views are told of a board. A thing keeps its number wherever it goes, also through the reserve;
/// what becomes another thing gets another number.
/// </summary>
internal sealed class MergePicture(MergeBoardModel board, IMergeItemCatalog catalog)
{
    private readonly Dictionary<MergeItemRuntimeData, int> numbers = [];
    private readonly Dictionary<MergeItemRuntimeData, MergeCellCoordinate> places = [];
    /// <summary>
    /// Only ever counts up, so the number of a vanished thing is not given to a new one.
    /// </summary>
    private int lastNumber;

    public MergeItemViewData CreateItemViewData(MergeItemRuntimeData item)
    {
        // The first request for a thing assigns its number; later ones find the same.
        if (!numbers.TryGetValue(item, out var number)) numbers[item] = number = ++lastNumber;
        var bubble = item.BubbleState;
        return new(number, item.ItemId, item.ItemType, item.Level, catalog.IsMaxLevel(item), item.IsBubble,
            bubble?.ExpireSeconds ?? 0, bubble?.NeedCoin ?? 0);
    }

    /// <summary>Where the thing lay when the board was last told; none for what came since.</summary>
    public MergeCellCoordinate? LastPlaceOf(MergeItemRuntimeData item) =>
        places.TryGetValue(item, out var place) ? place : null;

    /// <summary>
    /// Covers the whole board, including rows out of sight.
    /// </summary>
    public MergeBoardViewData CreateBoardViewData()
    {
        Remember();
        var cells = new MergeCellViewData[board.RowCount, board.ColumnCount];
        foreach (var cell in board.RuntimeData.Cells) cells[cell.RowIndex, cell.ColumnIndex] = CreateCellViewData(cell);
        return new(board.ShopId, board.VisibleStartRow, cells);
    }

    /// <summary>
    /// Keeps the order of the change set; a coordinate outside the board throws.
    /// </summary>
    public MergeCellViewData[] ChangedCells(MergeBoardChangeSet change)
    {
        Remember();
        var cells = new MergeCellViewData[change.ChangedCellCount];
        for (var i = 0; i < cells.Length; i++)
        {
            var (row, column) = change.GetChangedCell(i);
            cells[i] = CreateCellViewData(board.GetCell(row, column)
                ?? throw new InvalidOperationException(PlayMessages.ChangedOutside(row, column)));
        }
        return cells;
    }

    private MergeCellViewData CreateCellViewData(MergeCellRuntimeData cell) =>
        new(cell.RowIndex, cell.ColumnIndex, cell.ObstacleType,
            cell.Item is { } item ? CreateItemViewData(item) : null);

    private void Remember()
    {
        places.Clear();
        foreach (var cell in board.RuntimeData.Cells)
            if (cell.Item is { } item) places[item] = cell.Coordinate;
        // A thing in reserve has no cell but keeps its number for its return. Dictionary allows
        // Remove while its keys are enumerated; adding here would throw.
        foreach (var item in numbers.Keys)
            if (!places.ContainsKey(item) && !board.RuntimeData.ReserveItems.Contains(item)) numbers.Remove(item);
    }
}
