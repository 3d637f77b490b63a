namespace LumoGame;

/// <summary>How a photo is cut into pieces; cells count by rows from the upper left.</summary>
public sealed record PhotoGrid(int Columns, int Rows)
{
    /// <summary>The picture of a cover has room for its knobs.</summary>
    private const float CoverSize = 1.5f;

    private static readonly PhotoGrid[] Grids = [new(3, 4), new(4, 5), new(5, 7)];

    public int Cells => Columns * Rows;

    /// <summary>By its number from 1; any other takes the nearest.</summary>
    public static PhotoGrid Of(int number) => Grids[Math.Clamp(number, 1, Grids.Length) - 1];

    /// <summary>Makes an image the cover of a cell of its parent.</summary>
    public void Lay(Image cover, int cell)
    {
        var (row, column) = Math.DivRem(cell, Columns);
        var size = cover.Node.Parent!.Size / new Vector2(Columns, Rows);
        cover.Node.Size = size * CoverSize;
        cover.Node.AnchoredPosition = size * new Vector2(column - (Columns - 1) / 2f, (Rows - 1) / 2f - row);
        var kind = (row + column) % 2 == 0 ? "a" : "b";
        cover.Sprite = cover.Node.App.Sprites.Get($"art/offers/photo/cover/{kind}-{PlaceOf(column, row)}:violet");
    }

    private string PlaceOf(int column, int row)
    {
        var side = column == 0 ? "left" : column == Columns - 1 ? "right" : "";
        var end = row == 0 ? "Top" : row == Rows - 1 ? "Bottom" : "";
        return side.Length > 0 ? side + end : end.Length > 0 ? end.ToLowerInvariant() : "middle";
    }
}
