namespace Merge;

/// <summary>
/// A cell's address. Row 0 is the board's lowest; what lies before the first row or column counts as the first.
/// </summary>
public readonly record struct MergeCellCoordinate
{
    public MergeCellCoordinate(int rowIndex, int columnIndex)
    {
        RowIndex = Math.Max(0, rowIndex);
        ColumnIndex = Math.Max(0, columnIndex);
    }

    public int RowIndex { get; }

    public int ColumnIndex { get; }

    public void Deconstruct(out int row, out int column) => (row, column) = (RowIndex, ColumnIndex);
}
