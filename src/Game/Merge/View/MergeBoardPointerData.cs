namespace Merge;

/// <summary>Where the pointer is, on the screen and on the board.</summary>
public readonly record struct MergeBoardPointerData
{
    public MergeBoardPointerData(int pointerId, Vector2 worldPosition, Vector2 boardLocalPosition, bool hasCell,
        int rowIndex, int columnIndex)
    {
        PointerId = pointerId;
        WorldPosition = worldPosition;
        BoardLocalPosition = boardLocalPosition;
        HasCell = hasCell;
        (RowIndex, ColumnIndex) = hasCell ? (rowIndex, columnIndex) : (-1, -1);
    }

    public int PointerId { get; }

    public Vector2 WorldPosition { get; }

    public Vector2 BoardLocalPosition { get; }

    public bool HasCell { get; }

    public int ColumnIndex { get; }

    /// <summary>Of the whole board, not of what is in sight.</summary>
    public int RowIndex { get; }
}
