/*
 * Builds a board either from its floor's layout or from a saved record, and writes a board back
 * into such a record. Both ways in fill a grid of cells through TryCreateRuntimeItem and hand it
 * to MergeBoardModel.Create. They give null as soon as one cell can't be made, so a caller never
 * gets a half-filled board. The record holds only ids, numbers and flags; the things themselves
 * are made anew from the data table.
 */
namespace Merge;

/// <summary>Boards from their floor's layout, and from the record and back.</summary>
public static class MergeBoardArchive
{
    private static DataTable<DRBrioMergeItems> Things => GameEntry.DataTable.Rows<DRBrioMergeItems>();

    /// <summary>A new board, or none when the layout names a thing that doesn't exist.</summary>
    public static MergeBoardModel? CreateBoardFromConfig(MergeBoardConfig config)
    {
        var cells = new MergeCellRuntimeData?[config.TotalRows, MergeBoardConfig.ColumnCount];
        foreach (var (row, column) in Places(config))
        {
            // The layout counts its rows from the opposite end: with 10 rows, board row 0 reads
            // layout row 9, and board row 9 reads layout row 0.
            if (config.GetCell(config.TotalRows - 1 - row, column) is not { } cell
                || !TryCreateRuntimeItem(cell.itemId, 0, out var item)) return null;
            cells[row, column] = MergeCellRuntimeData.Create(row, column, item, cell.obstacleType);
        }
        // A new board has opened no gift boxes, shows from row 0, stands at stage -1 and has no
        // reserve.
        return MergeBoardModel.Create(config.shopId, cells, 0, 0, -1, null);
    }

    /// <summary>The board as it was left, or none when anything in its record can't be.</summary>
    public static MergeBoardModel? CreateBoardFromSaveData(MergeBoardSaveData saved, MergeBoardConfig config)
    {
        var cells = new MergeCellRuntimeData?[config.TotalRows, MergeBoardConfig.ColumnCount];
        // The count must match the grid exactly. As the loop refuses places that are out of range
        // or taken, a record that passes has filled each cell once. A missing list fails here too,
        // since null is unequal to the length.
        if (saved.allCells?.Count != cells.Length) return null;
        foreach (var cell in saved.allCells)
        {
            // The range is checked before the grid is indexed, so a wrong row or column gives null
            // and not an exception.
            if (cell is not { rowIndex: var row, columnIndex: var column } || row < 0 || row >= config.TotalRows
                || column is < 0 or >= MergeBoardConfig.ColumnCount || cells[row, column] is not null
                || !TryCreateRuntimeItem(cell.itemId, cell.bubbleExpireSeconds, out var item)) return null;
            var obstacle = (MergeObstacleType)cell.obstacleType;
            // A bubble may only lie in a cell whose obstacle type is Normal.
            if (obstacle != MergeObstacleType.Normal && item is { IsBubble: true }) return null;
            cells[row, column] = MergeCellRuntimeData.Create(row, column, item, obstacle);
        }
        var reserve = (saved.reserveItemIds ?? [])
            .ConvertAll(static id => TryCreateRuntimeItem(id, 0, out var item) ? item : null);
        // An id of 0 is right for an empty cell but not in the reserve: it yields null there, and
        // one null refuses the whole record.
        return reserve.Contains(null)
            ? null
            : MergeBoardModel.Create(saved.shopId, cells, saved.openedGiftBoxCount, saved.visibleStartRow,
                saved.currentViewportAdvanceStage, reserve!);
    }

    /// <param name="earlier">The floor's record so far: what was explained and paid there stays so.</param>
    public static MergeBoardSaveData CreateBoardSaveData(MergeBoardModel board, MergeBoardSaveData? earlier) => new()
    {
        shopId = board.ShopId,
        openedGiftBoxCount = board.OpenedGiftBoxCount,
        hasClaimedEndgameSettlementReward = earlier is { hasClaimedEndgameSettlementReward: true },
        visibleStartRow = board.VisibleStartRow,
        currentViewportAdvanceStage = board.CurrentViewportAdvanceStage,
        maxLevelClickGuideShownTypeMask = earlier?.maxLevelClickGuideShownTypeMask ?? 0,
        reserveItemIds = board.RuntimeData.ReserveItems.ConvertAll(static item => item.ItemId),
        allCells =
        [
            .. from column in Enumerable.Range(0, board.ColumnCount)
               from row in Enumerable.Range(0, board.RowCount)
               let cell = board.RuntimeData.Cells[row, column]
               select new MergeCellSaveData
               {
                   // Each cell stores its own place, so loading doesn't depend on the order of the
                   // list.
                   columnIndex = column,
                   rowIndex = row,
                   itemId = cell.Item?.ItemId ?? 0,
                   bubbleExpireSeconds = cell.Item?.BubbleState?.ExpireSeconds ?? 0,
                   obstacleType = (int)cell.ObstacleType,
               },
        ],
    };

    /// <summary>A new thing by its id; for 0 there is none, and that is right.</summary>
    internal static bool TryCreateRuntimeItem(int itemId, long bubbleExpireSeconds, out MergeItemRuntimeData? item)
    {
        item = null;
        // An empty cell can't have a bubble, so id 0 with an expiry time is refused.
        if (itemId == 0) return bubbleExpireSeconds == 0;
        if (Things.Find(itemId) is not { } row) return false;
        item = bubbleExpireSeconds == 0
            ? MergeItemRuntimeData.Create(row)
            : MergeItemRuntimeData.CreateWithBubble(row.Id, (MergeItemType)row.ItemType, row.Level, bubbleExpireSeconds,
                row.NeedCoin);
        return item is not null;
    }

    private static IEnumerable<(int Row, int Column)> Places(MergeBoardConfig config) =>
        from row in Enumerable.Range(0, config.TotalRows)
        from column in Enumerable.Range(0, MergeBoardConfig.ColumnCount)
        select (row, column);
}
