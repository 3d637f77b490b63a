/*
 * Checks a board configuration from the whole down to the single cell and gathers a text for each
 * fault, instead of stopping at the first. Validate runs the lazy iterators to their end, so the
 * caller gets a finished list, empty if nothing is wrong. Only a missing object, row, cell array
 * or cell cuts short the checks below it.
 */
namespace Merge;

/// <summary>Everything that is wrong in a floor's first board. Rows and columns are counted from 1.</summary>
public static class MergeBoardConfigValidatorTool
{
    public const int MinimumRowCount = MergeBoardRuntimeData.VisibleRowCount;

    public static List<string> Validate(MergeBoardConfig? config, Func<int, bool> itemIdExists) =>
        [.. Faults(config, itemIdExists)];

    private static IEnumerable<string> Faults(MergeBoardConfig? config, Func<int, bool> itemIdExists)
    {
        if (config is null)
        {
            yield return BoardConfigMessages.NoBoard;
            yield break;
        }
        if (config.shopId < 1) yield return BoardConfigMessages.ShopIdNotPositive(config.shopId);
        if (config.rows is null) yield return BoardConfigMessages.NoRows;
        else if (config.TotalRows < MinimumRowCount)
            yield return BoardConfigMessages.TooFewRows(MinimumRowCount, config.TotalRows);
        // TotalRows is 0 when the rows are null, so the loop is skipped then. A board with too few
        // rows still has those it has checked.
        for (var row = 0; row < config.TotalRows; row++)
            foreach (var fault in RowFaults(config.rows![row], row + 1, itemIdExists)) yield return fault;
    }

    private static IEnumerable<string> RowFaults(MergeBoardRowConfig? config, int row, Func<int, bool> itemIdExists)
    {
        if (config is null) return [BoardConfigMessages.RowMissing(row)];
        if (config.cells is not { } cells) return [BoardConfigMessages.RowWithoutCells(row)];
        // Cells beyond the last column are not looked at: a row of 9 gives the length fault first,
        // then the faults of its first 7 cells.
        var faults = cells.Take(MergeBoardConfig.ColumnCount)
            .SelectMany((cell, column) => CellFaults(cell, row, column + 1, itemIdExists));
        return cells.Length == MergeBoardConfig.ColumnCount
            ? faults
            : faults.Prepend(BoardConfigMessages.WrongRowLength(row, MergeBoardConfig.ColumnCount, cells.Length));
    }

    private static IEnumerable<string> CellFaults(MergeBoardCellConfig? cell, int row, int column,
        Func<int, bool> itemIdExists)
    {
        if (cell is null)
        {
            yield return BoardConfigMessages.CellMissing(row, column);
            yield break;
        }
        // The lookup is asked only about ids above 0, as 0 means no item.
        if (cell.itemId < 0) yield return BoardConfigMessages.CellItemNegative(row, column, cell.itemId);
        else if (cell.itemId > 0 && !itemIdExists(cell.itemId))
            yield return BoardConfigMessages.CellItemUnknown(row, column, cell.itemId);
        // A number without a name in the enum gets only this fault, while a known obstacle also
        // needs an item. An id of -1 under an obstacle therefore yields two faults, the negative
        // id and the empty obstacle.
        if (!Enum.IsDefined(cell.obstacleType))
            yield return BoardConfigMessages.CellObstacleUnknown(row, column, (int)cell.obstacleType);
        else if (cell.obstacleType != MergeObstacleType.Normal && cell.itemId <= 0)
            yield return BoardConfigMessages.CellObstacleEmpty(row, column);
    }
}
