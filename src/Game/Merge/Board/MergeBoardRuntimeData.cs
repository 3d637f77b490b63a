namespace Merge;

/// <summary>The whole state of one floor's board. Six of its rows are in sight.</summary>
public sealed class MergeBoardRuntimeData
{
    public const int VisibleRowCount = 6;

    private MergeBoardRuntimeData(int shopId, MergeCellRuntimeData[,] cells, List<MergeItemRuntimeData> reserveItems)
    {
        ShopId = shopId;
        Cells = cells;
        ReserveItems = reserveItems;
    }

    /// <summary>The mall's floor.</summary>
    public int ShopId { get; }

    /// <summary>By row and column.</summary>
    public MergeCellRuntimeData[,] Cells { get; }

    /// <summary>What found no place on the board, the oldest first; never in bubbles.</summary>
    public List<MergeItemRuntimeData> ReserveItems { get; }

    public int VisibleStartRow { get; set; }

    /// <summary>How often the board has moved on, less one.</summary>
    public int CurrentViewportAdvanceStage { get; set; }

    /// <summary>Decides what the next gift box holds.</summary>
    public int OpenedGiftBoxCount { get; set; }

    /// <summary>None where a cell stands in another's place or a thing in two.</summary>
    public static MergeBoardRuntimeData? Create(int shopId, MergeCellRuntimeData?[,]? cells, int openedGiftBoxCount,
        int visibleStartRow, int currentViewportAdvanceStage, IReadOnlyList<MergeItemRuntimeData?>? reserveItems)
    {
        if (cells is null || shopId <= 0 || openedGiftBoxCount < 0 || currentViewportAdvanceStage < -1) return null;
        var (rows, columns) = (cells.GetLength(0), cells.GetLength(1));
        if (columns < 1 || visibleStartRow < 0 || visibleStartRow > rows - VisibleRowCount) return null;

        var seen = new HashSet<MergeItemRuntimeData>(ReferenceEqualityComparer.Instance);
        var grid = new MergeCellRuntimeData[rows, columns];
        for (var column = 0; column < columns; column++)
            for (var row = 0; row < rows; row++)
            {
                if (cells[row, column] is not { } cell || cell.RowIndex != row || cell.ColumnIndex != column)
                    return null;
                if (cell.Item is { } item && !seen.Add(item)) return null;
                grid[row, column] = cell;
            }

        var reserve = new List<MergeItemRuntimeData>(reserveItems?.Count ?? 0);
        foreach (var item in reserveItems ?? [])
        {
            if (item is null || item.IsBubble || !seen.Add(item)) return null;
            reserve.Add(item);
        }
        return new(shopId, grid, reserve)
        {
            OpenedGiftBoxCount = openedGiftBoxCount,
            VisibleStartRow = visibleStartRow,
            CurrentViewportAdvanceStage = currentViewportAdvanceStage,
        };
    }
}
