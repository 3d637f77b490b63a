/*
 * Holds the board's data and the ways to read and write it that the other operations share. A
 * change builds a new cell record, puts it into the grid through CommitCellReplacement and ends
 * with Tell, which raises Changed. ReplaceCellItem is the short way to give a cell another thing
 * or none. CommitCellReplacement tells nobody, so whoever calls it has to do that once all cells
 * are written.
 */
namespace Merge;

/// <summary>
/// The only one who changes a board. It tells every change once, after the last write; what is refused changes nothing.
/// New things come from the caller, and are checked before anything is written.
/// </summary>
public sealed partial class MergeBoardModel(MergeBoardRuntimeData boardRuntimeData)
{
    public const int VisibleRowCount = MergeBoardRuntimeData.VisibleRowCount;

    /// <summary>
    /// Handlers run inside the call that made the change and see the finished board. An exception
    /// from one reaches that caller, though the change stands.
    /// </summary>
    public event Action<MergeBoardChangeSet>? Changed;

    public MergeBoardRuntimeData RuntimeData => boardRuntimeData;

    public int ShopId => RuntimeData.ShopId;

    public int RowCount => RuntimeData.Cells.GetLength(0);

    public int ColumnCount => RuntimeData.Cells.GetLength(1);

    public int VisibleStartRow => RuntimeData.VisibleStartRow;

    public int CurrentViewportAdvanceStage => RuntimeData.CurrentViewportAdvanceStage;

    public int OpenedGiftBoxCount => RuntimeData.OpenedGiftBoxCount;

    public int ReserveItemCount => RuntimeData.ReserveItems.Count;

    /// <summary>From the lowest row in sight upwards, each from the left.</summary>
    public IEnumerable<MergeCellRuntimeData> VisibleCells =>
        from row in Enumerable.Range(VisibleStartRow, VisibleRowCount)
        from column in Enumerable.Range(0, ColumnCount)
        select RuntimeData.Cells[row, column];

    public static MergeBoardModel? Create(int shopId, MergeCellRuntimeData?[,] cells, int openedGiftBoxCount,
        int visibleStartRow, int currentViewportAdvanceStage, IReadOnlyList<MergeItemRuntimeData>? reserveItems) =>
        MergeBoardRuntimeData.Create(shopId, cells, openedGiftBoxCount, visibleStartRow, currentViewportAdvanceStage,
            reserveItems) is { } data
            ? new(data)
            : null;

    public bool IsInside(int row, int column) => row >= 0 && row < RowCount && column >= 0 && column < ColumnCount;

    /// <summary>
    /// With VisibleStartRow 3, rows 3 to 8 are in sight.
    /// </summary>
    public bool IsVisible(int row, int column) =>
        IsInside(row, column) && row >= VisibleStartRow && row < VisibleStartRow + VisibleRowCount;

    public MergeCellRuntimeData? GetCell(int row, int column) =>
        IsInside(row, column) ? RuntimeData.Cells[row, column] : null;

    /// <summary>
    /// A negative index, or one past the end, gives null rather than an exception.
    /// </summary>
    public MergeItemRuntimeData? GetReserveItem(int itemIndex) =>
        RuntimeData.ReserveItems.ElementAtOrDefault(itemIndex);

    /// <summary>Puts other cells in place of those in sight, six rows by all columns.</summary>
    public bool ReplaceVisibleCellsForDebug(MergeCellRuntimeData?[,] replacementCells)
    {
        if (replacementCells.GetLength(0) != VisibleRowCount || replacementCells.GetLength(1) != ColumnCount)
            return false;
        // The clone is a new grid with the same cell records, so trying the replacements in it
        // leaves the board alone.
        var cells = (MergeCellRuntimeData?[,])RuntimeData.Cells.Clone();
        // Replacement rows count from the window's start: with VisibleStartRow 3, board row 5
        // takes replacement row 2.
        foreach (var old in VisibleCells)
            cells[old.RowIndex, old.ColumnIndex] = replacementCells[old.RowIndex - VisibleStartRow, old.ColumnIndex];
        // Built only as a check, then dropped. It refuses a missing cell, a cell whose own address
        // isn't its place on the whole board, and a thing that also lies in a hidden row or in the
        // reserve.
        var isSound = MergeBoardRuntimeData.Create(ShopId, cells, OpenedGiftBoxCount, VisibleStartRow,
            CurrentViewportAdvanceStage, RuntimeData.ReserveItems) is not null;
        if (!isSound) return false;

        var changed = VisibleCells.Select(static cell => cell.Coordinate).ToList();
        foreach (var cell in VisibleCells) CommitCellReplacement(cell, cells[cell.RowIndex, cell.ColumnIndex]!);
        Tell(MergeBoardChangeSet.Create(changed, reserveChanged: false, null, null));
        return true;
    }

    /// <summary>Writes a cell. A record that was replaced meanwhile never overwrites the newer one.</summary>
    public void CommitCellReplacement(MergeCellRuntimeData? current, MergeCellRuntimeData? replacement)
    {
        if (current is null || replacement is null)
            throw new InvalidOperationException(BoardMessages.CommitWithoutCell);
        if (!IsInside(current.RowIndex, current.ColumnIndex))
            throw new InvalidOperationException(BoardMessages.CommitOutside(current));
        // Compares references, as the class defines no equality of its own. Once a cell is written
        // its old record is no longer accepted, even if the new one has equal values, so callers
        // need the cell from the current grid.
        if (RuntimeData.Cells[current.RowIndex, current.ColumnIndex] != current)
            throw new InvalidOperationException(BoardMessages.CommitOutdated(current));
        if (current.Coordinate != replacement.Coordinate)
            throw new InvalidOperationException(BoardMessages.CommitElsewhere(current, replacement));
        RuntimeData.Cells[current.RowIndex, current.ColumnIndex] = replacement;
    }

    private void ReplaceCellItem(MergeCellRuntimeData cell, MergeItemRuntimeData? item) =>
        CommitCellReplacement(cell, cell.WithItem(item));

    private void Tell(MergeBoardChangeSet change) => Changed?.Invoke(change);
}
