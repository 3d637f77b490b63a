/*
 * Lays out its items as equal cells, whatever the items themselves ask for. Measure tells the
 * layout above how much room the cells need, and Arrange then puts each item into its row and
 * column. Both rely on ActualColumns, which may follow from the node's width, so the width has to
 * be settled before heights are measured.
 */
namespace Engine;

/// <summary>Children of one size in rows, filled from the upper left.</summary>
public class GridGroup : LayoutGroup
{
    private Vector2 cellSize = new(100), spacing;
    private int columns, rows;

    public Vector2 CellSize { get => cellSize; set => Set(ref cellSize, value); }

    public Vector2 Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>How many stand in a row; 0 takes as many as fit.</summary>
    public int Columns { get => columns; set => Set(ref columns, value); }

    /// <summary>How many rows there are, when the columns are free; 0 follows from the width.</summary>
    public int Rows { get => rows; set => Set(ref rows, value); }

    /// <summary>A last row that is not full follows the alignment, and leaves the columns.</summary>
    public bool AlignsLastRow { get; set => Set(ref field, value); }

    protected internal override bool SizesItems(Axis axis) => true;

    protected override void Measure(Axis axis)
    {
        var count = Items.Count;
        if (axis == Axis.Horizontal)
        {
            var wanted = FixedColumns ?? (int)MathF.Ceiling(MathF.Sqrt(count));
            // With free columns it can shrink to a single one but would like a square: 5 items ask
            // for 3 columns.
            Ask(axis, Length(axis, FixedColumns ?? Math.Min(1, count)), Length(axis, wanted));
        }
        else
        {
            var height = Length(axis, (count + ActualColumns - 1) / ActualColumns);
            Ask(axis, height, height);
        }
    }

    protected internal override void Arrange(Axis axis)
    {
        var inRow = ActualColumns;
        var lines = axis == Axis.Horizontal ? Math.Min(inRow, Items.Count) : (Items.Count + inRow - 1) / inRow;
        // Spare room is split by the alignment; if the cells need more than there is, the share is
        // negative and they stick out.
        var start = Padding.Before(axis) + (Node.Size.Along(axis) - Length(axis, lines)) * SpareBefore(axis);
        var step = (cellSize + spacing).Along(axis);
        for (var i = 0; i < Items.Count; i++)
        {
            var (row, column) = Math.DivRem(i, inRow);
            // Cells missing in this row, never negative. With 5 items in 3 columns, row 1 gives 3
            // + 3 - 5 = 1, so centring shifts it by half a step.
            var vacant = AlignsLastRow ? Math.Max(0, row * inRow + lines - Items.Count) : 0;
            Place(Items[i], axis, start + step * (axis == Axis.Horizontal ? column + vacant * SpareBefore(axis) : row),
                cellSize.Along(axis));
        }
    }

    /// <summary>
    /// Columns win over rows. Rounding up keeps to the row limit: 7 items in 3 rows need 3 columns.
    /// </summary>
    private int? FixedColumns => columns > 0 ? columns : rows > 0 ? (Items.Count + rows - 1) / rows : null;

    private int ActualColumns
    {
        get
        {
            if (FixedColumns is { } known) return Math.Max(1, known);
            var step = cellSize.X + spacing.X;
            // One spacing is added because the last cell has none after it: 320 wide with cells of
            // 100 and spacing 10 gives 330 / 110 = 3.
            var room = Node.Width - Padding.Sum(Axis.Horizontal) + spacing.X;
            // The small extra keeps a rounding error from losing a column that just fits. At least
            // one column remains, since callers divide by the result.
            return step <= 0 ? Math.Max(1, Items.Count) : Math.Max(1, (int)(room / step + .001f));
        }
    }

    private float Length(Axis axis, int cells) =>
        Padding.Sum(axis) + (cells <= 0 ? 0 : cells * cellSize.Along(axis) + (cells - 1) * spacing.Along(axis));
}
