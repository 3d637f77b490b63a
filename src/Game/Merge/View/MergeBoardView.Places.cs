namespace Merge;

/// <summary>Where things and cells lie, on the board and in the world.</summary>
public sealed partial class MergeBoardView
{
    private const float Side = MergeItemView.Side;

    private MergeBoardLayout Layout => new(Columns, RowsInSight, VisibleStartRow, 1, 0);

    /// <summary>In the world: the upper edge of what lies in a cell.</summary>
    public bool TryGetItemTop(int row, int column, out Vector2 position)
    {
        position = Find(row, column, out var item) ? item.Top : default;
        return item.Alive();
    }

    /// <summary>In the world: the middle and the size of the square in which a thing is drawn.</summary>
    public bool TryGetItemPlace(int row, int column, out Vector2 position, out Vector2 size)
    {
        (position, size) = Find(row, column, out var item)
            ? (item.Node.WorldPosition, Square(item.Node.Scale))
            : default;
        return item.Alive();
    }

    public bool TryGetCellPlace(int row, int column, out Vector2 position, out Vector2 size)
    {
        var found = IsInSight(row, column);
        (position, size) = found ? (Rows.ToWorld(PlaceOf(row, column)), Square(1)) : default;
        return found;
    }

    public bool TryGetCellCoordinate(Vector2 position, out int row, out int column)
    {
        (row, column) = (-1, -1);
        return shown is not null && Layout.TryGetCell(position, out row, out column);
    }

    public bool IsBubble(int row, int column) => Find(row, column, out var item) && item.Data is { IsBubble: true };

    /// <summary>From the world to the board's own space.</summary>
    public Vector2 ToBoard(Vector2 world) => Stage.ToLocal(world) / Side;

    internal void PutDown(MergeItemView item) => items.PutDown(item);

    internal (Vector2 Place, float Scale) RestIn(MergeCellCoordinate cell) =>
        MergeCells.RestIn(cell.RowIndex - VisibleStartRow, cell.ColumnIndex,
            contents[cell.RowIndex, cell.ColumnIndex].ObstacleType);

    private Vector2 PlaceOf(int row, int column) =>
        MergeCells.RestIn(row - VisibleStartRow, column, MergeObstacleType.Normal).Place;

    private Vector2 Square(float scale) => Stage.VectorToWorld(new Vector2(Side * scale));

    private bool IsInSight(int row, int column = 0) =>
        shown is not null && row >= VisibleStartRow && row < VisibleStartRow + RowsInSight
        && column is >= 0 and < Columns;

    private bool Find(int row, int column, [NotNullWhen(true)] out MergeItemView? item) =>
        (item = items.In(row, column)).Alive();

    private bool Find(int viewId, [NotNullWhen(true)] out MergeItemView? item) =>
        (item = items.Find(viewId)).Alive() && item.Cell is not null;
}
