/*
 * Immutable snapshots of a merge board for the views to draw: a board holds cells, and a cell may
 * hold an item. Each constructor checks its arguments before it stores anything, so a snapshot
 * that exists has passed its checks and readers need not repeat them. Bad input throws with a text
 * from ViewMessages. Build from the inside out: items, then cells, then the board, which also
 * checks that each cell sits where its own indices say.
 */
namespace Merge;

/// <summary>How one thing looks. The id stays with the thing, wherever it goes.</summary>
public sealed class MergeItemViewData
{
    /// <summary>
    /// The two bubble values go with isBubble: a bubble needs both to be at least 1, a plain item
    /// needs both to be exactly 0. So isBubble false with a price of 5 throws, as does a bubble
    /// with a price but no expiry time.
    /// </summary>
    public MergeItemViewData(int viewId, int itemId, MergeItemType itemType, int level, bool isMaxLevel, bool isBubble,
        long bubbleExpireAtUnixSeconds, int bubbleNeedCoin)
    {
        if (viewId < 1) throw new ArgumentOutOfRangeException(nameof(viewId), ViewMessages.ViewId);
        if (itemId < 1) throw new ArgumentOutOfRangeException(nameof(itemId), ViewMessages.ItemId);
        // Invalid is a declared member, so Enum.IsDefined alone would let it through; the second
        // test catches numbers cast to the enum that no member has.
        if (itemType == MergeItemType.Invalid || !Enum.IsDefined(itemType))
            throw new ArgumentOutOfRangeException(nameof(itemType), ViewMessages.ItemType);
        if (level < 1) throw new ArgumentOutOfRangeException(nameof(level), ViewMessages.Level);
        if (isBubble && (bubbleExpireAtUnixSeconds < 1 || bubbleNeedCoin < 1))
            throw new ArgumentException(ViewMessages.BubbleData);
        if (!isBubble && (bubbleExpireAtUnixSeconds != 0 || bubbleNeedCoin != 0))
            throw new ArgumentException(ViewMessages.PlainWithBubbleData);
        ViewId = viewId;
        ItemId = itemId;
        ItemType = itemType;
        Level = level;
        IsMaxLevel = isMaxLevel;
        IsBubble = isBubble;
        BubbleExpireAtUnixSeconds = bubbleExpireAtUnixSeconds;
        BubbleNeedCoin = bubbleNeedCoin;
    }

    public int ViewId { get; }
    public int ItemId { get; }
    public MergeItemType ItemType { get; }
    public int Level { get; }
    public bool IsMaxLevel { get; }
    public bool IsBubble { get; }
    public long BubbleExpireAtUnixSeconds { get; }
    public int BubbleNeedCoin { get; }
}

public sealed class MergeCellViewData
{
    public MergeCellViewData(int rowIndex, int columnIndex, MergeObstacleType obstacleType, MergeItemViewData? item)
    {
        if (columnIndex < 0) throw new ArgumentOutOfRangeException(nameof(columnIndex), ViewMessages.Column);
        if (rowIndex < 0) throw new ArgumentOutOfRangeException(nameof(rowIndex), ViewMessages.Row);
        if (!Enum.IsDefined(obstacleType))
            throw new ArgumentOutOfRangeException(nameof(obstacleType), ViewMessages.Obstacle);
        // An empty cell is therefore always Normal, while a Normal cell may be empty or filled.
        // Code that meets another obstacle type can count on an item being there.
        if (obstacleType != MergeObstacleType.Normal && item is null)
            throw new ArgumentException(ViewMessages.ObstacleWithoutItem, nameof(item));
        RowIndex = rowIndex;
        ColumnIndex = columnIndex;
        ObstacleType = obstacleType;
        Item = item;
    }

    public int ColumnIndex { get; }

    /// <summary>Of the whole board, not of what is in sight.</summary>
    public int RowIndex { get; }

    public MergeObstacleType ObstacleType { get; }
    public MergeItemViewData? Item { get; }
    public bool IsEmpty => Item is null;
}

/// <summary>A board at one moment, with the rows out of sight.</summary>
public sealed class MergeBoardViewData
{
    /// <summary>
    /// Filled once by the constructor and not handed out as an array; readers go through GetCell.
    /// </summary>
    private readonly MergeCellViewData[,] cells;

    public MergeBoardViewData(int shopId, int visibleStartRow, MergeCellViewData?[,] cells)
    {
        if (shopId < 1) throw new ArgumentOutOfRangeException(nameof(shopId), ViewMessages.ShopId);
        ArgumentNullException.ThrowIfNull(cells);
        // Length is rows times columns, so this catches a 3 by 0 array as well as a 0 by 3 one.
        if (cells.Length == 0) throw new ArgumentException(ViewMessages.NoCells, nameof(cells));
        var (rows, columns) = (cells.GetLength(0), cells.GetLength(1));
        // Only the first row in sight is checked, as how many rows are seen at once is not known
        // here. With 9 rows, 0 to 8 pass.
        if (visibleStartRow < 0 || visibleStartRow >= rows)
            throw new ArgumentOutOfRangeException(nameof(visibleStartRow), ViewMessages.StartRow);
        ShopId = shopId;
        VisibleStartRow = visibleStartRow;
        // A new array, so that a caller who later writes to the one passed in does not change this
        // snapshot. The cell objects themselves are shared, which does no harm as they have no
        // setters.
        this.cells = new MergeCellViewData[rows, columns];
        // Columns run outside, so of several bad cells the one in the lowest column is reported,
        // and within that column the one in the lowest row.
        for (var column = 0; column < columns; column++)
            for (var row = 0; row < rows; row++)
            {
                var cell = cells[row, column]
                    ?? throw new ArgumentException(ViewMessages.CellMissing(row, column), nameof(cells));
                // Keeps the rule that GetCell(r, c) returns a cell whose RowIndex is r and
                // ColumnIndex is c.
                if (cell.RowIndex != row || cell.ColumnIndex != column)
                    throw new ArgumentException(ViewMessages.CellMisplaced(cell, row, column), nameof(cells));
                this.cells[row, column] = cell;
            }
    }

    public int ShopId { get; }
    public int VisibleStartRow { get; }
    public int RowCount => cells.GetLength(0);
    public int ColumnCount => cells.GetLength(1);

    /// <summary>
    /// Rows count from the start of the whole board, not from VisibleStartRow: if that is 4, the
    /// first row in sight is row 4 here.
    /// </summary>
    public MergeCellViewData GetCell(int rowIndex, int columnIndex)
    {
        if (columnIndex < 0 || columnIndex >= ColumnCount)
            throw new ArgumentOutOfRangeException(nameof(columnIndex), ViewMessages.ColumnOutside);
        if (rowIndex < 0 || rowIndex >= RowCount)
            throw new ArgumentOutOfRangeException(nameof(rowIndex), ViewMessages.RowOutside);
        return cells[rowIndex, columnIndex];
    }
}
