/*
 * Describes one cell as a fixed record of address, thing and obstacle. Create checks the values it
 * is given and answers null if they don't fit; the With methods derive the next record from an
 * existing one and throw when that step isn't allowed. The board itself isn't touched: a new
 * record counts only once CommitCellReplacement has put it there. A box goes from Full to Half by
 * WithHalfObstacle, then to Normal by WithClearedObstacle.
 */
namespace Merge;

/// <summary>What closes a cell: nothing, an open box with its thing in sight, or a closed box.</summary>
public enum MergeObstacleType { Normal = 0, Half = 1, Full = 2 }

/// <summary>A place of the board. Every change makes a new record; a closed cell always holds a thing.</summary>
public sealed class MergeCellRuntimeData
{
    private MergeCellRuntimeData(int rowIndex, int columnIndex, MergeItemRuntimeData? item,
        MergeObstacleType obstacleType)
    {
        RowIndex = rowIndex;
        ColumnIndex = columnIndex;
        Item = item;
        ObstacleType = obstacleType;
    }

    public int RowIndex { get; }

    public int ColumnIndex { get; }

    public MergeCellCoordinate Coordinate => new(RowIndex, ColumnIndex);

    public MergeItemRuntimeData? Item { get; }

    public MergeObstacleType ObstacleType { get; }

    public bool HasObstacle => ObstacleType != MergeObstacleType.Normal;

    /// <summary>Free for a thing: an empty cell is never closed.</summary>
    public bool IsEmpty => Item is null;

    /// <summary>
    /// IsDefined refuses numbers that were merely cast to the enum, such as 3. A box without a
    /// thing is refused as well, so IsEmpty and HasObstacle are never both true.
    /// </summary>
    public static MergeCellRuntimeData? Create(int rowIndex, int columnIndex, MergeItemRuntimeData? item,
        MergeObstacleType obstacleType) =>
        rowIndex >= 0 && columnIndex >= 0 && Enum.IsDefined(obstacleType)
        && (item is not null || obstacleType == MergeObstacleType.Normal)
            ? new(rowIndex, columnIndex, item, obstacleType)
            : null;

    /// <summary>
    /// Keeps the obstacle, so a thing put into a half box leaves it half closed; opening the cell
    /// takes WithClearedObstacle.
    /// </summary>
    public MergeCellRuntimeData WithItem(MergeItemRuntimeData? item) => HasObstacle && item is null
        ? throw new InvalidOperationException(BoardMessages.CannotEmpty(ColumnIndex, RowIndex))
        : new(RowIndex, ColumnIndex, item, ObstacleType);

    public MergeCellRuntimeData WithClearedObstacle(MergeItemRuntimeData? item)
    {
        if (ObstacleType != MergeObstacleType.Half)
            throw new InvalidOperationException(BoardMessages.NotHalf(ColumnIndex, RowIndex));
        if (item is null) throw new InvalidOperationException(BoardMessages.ClearedWithoutItem(ColumnIndex, RowIndex));
        return new(RowIndex, ColumnIndex, item, MergeObstacleType.Normal);
    }

    public MergeCellRuntimeData WithHalfObstacle()
    {
        if (ObstacleType != MergeObstacleType.Full)
            throw new InvalidOperationException(BoardMessages.NotFull(ColumnIndex, RowIndex));
        if (Item is null) throw new InvalidOperationException(BoardMessages.FullWithoutItem(ColumnIndex, RowIndex));
        // The thing stays the same record, so checks that go by reference still know it after the
        // box has opened.
        return new(RowIndex, ColumnIndex, Item, MergeObstacleType.Half);
    }
}
