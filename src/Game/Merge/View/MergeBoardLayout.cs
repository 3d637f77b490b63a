namespace Merge;

/// <summary>Where the cells in sight lie: around the board's middle, the lowest row first.</summary>
public readonly record struct MergeBoardLayout
{
    public MergeBoardLayout(int columnCount, int visibleRowCount, int visibleStartRow, float cellSize, float cellGap)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(columnCount, 1);
        ArgumentOutOfRangeException.ThrowIfLessThan(visibleRowCount, 1);
        ArgumentOutOfRangeException.ThrowIfNegative(visibleStartRow);
        if (!(cellSize > 0)) throw new ArgumentOutOfRangeException(nameof(cellSize));
        if (!(cellGap >= 0)) throw new ArgumentOutOfRangeException(nameof(cellGap));
        ColumnCount = columnCount;
        VisibleRowCount = visibleRowCount;
        VisibleStartRow = visibleStartRow;
        CellSize = cellSize;
        CellPitch = cellSize + cellGap;
    }

    public int ColumnCount { get; }

    public int VisibleRowCount { get; }

    public int VisibleStartRow { get; }

    public float CellSize { get; }

    /// <summary>From one cell's middle to the next.</summary>
    public float CellPitch { get; }

    /// <summary>The middle of the lowest row's first cell.</summary>
    public Vector2 Start => new Vector2(1 - ColumnCount, 1 - VisibleRowCount) * CellPitch / 2;

    public Box Edges => new(Start - new Vector2(CellSize / 2), -2 * Start + new Vector2(CellSize));

    public int GetBoardRowIndex(int visibleRowIndex)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(visibleRowIndex);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(visibleRowIndex, VisibleRowCount);
        return visibleRowIndex + VisibleStartRow;
    }

    public Vector2 GetCellLocalPosition(int visibleRowIndex, int columnIndex)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(columnIndex);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(columnIndex, ColumnCount);
        GetBoardRowIndex(visibleRowIndex);
        return Start + new Vector2(columnIndex, visibleRowIndex) * CellPitch;
    }

    /// <summary>The cell that lies under a point; an edge belongs to the cell on its right or above.</summary>
    public bool TryGetCell(Vector2 position, out int rowIndex, out int columnIndex)
    {
        var way = position - Edges.Min;
        var cell = new Vector2(MathF.Floor(way.X / CellPitch), MathF.Floor(way.Y / CellPitch));
        var inside = way - cell * CellPitch;
        return Answer(cell, inside.X <= CellSize && inside.Y <= CellSize, out rowIndex, out columnIndex);
    }

    /// <summary>The nearest cell to a point that lies anywhere over the rows in sight.</summary>
    public bool TryGetDropCell(Vector2 position, out int rowIndex, out int columnIndex)
    {
        var last = new Vector2(ColumnCount - 1, VisibleRowCount - 1);
        var nearest = Vector2.Clamp(Vector2.Round((position - Start) / CellPitch), Vector2.Zero, last);
        return Answer(nearest, Edges.Contains(position), out rowIndex, out columnIndex);
    }

    private bool Answer(Vector2 cell, bool hit, out int rowIndex, out int columnIndex)
    {
        hit = hit && cell.X >= 0 && cell.Y >= 0 && cell.X < ColumnCount && cell.Y < VisibleRowCount;
        (rowIndex, columnIndex) = hit ? (VisibleStartRow + (int)cell.Y, (int)cell.X) : (-1, -1);
        return hit;
    }
}
