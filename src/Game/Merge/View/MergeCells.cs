namespace Merge;

/// <summary>
/// The ground in sight, and the boxes on it. The things in them are drawn between the backs and the fronts of the open
/// ones.
/// </summary>
internal sealed class MergeCells
{
    private const int Rows = MergeBoardView.RowsInSight, Columns = MergeBoardView.Columns;
    private const float Side = MergeItemView.Side;

    /// <summary>In an open box a thing is smaller and stands higher.</summary>
    private const float BoxedScale = .78f / .93f, BoxedRise = .1f * Side;

    private static readonly MergeBoardLayout Grid = new(Columns, Rows, 0, 1, 0);

    private readonly Image[,] grounds = new Image[Rows, Columns], backs = new Image[Rows, Columns],
        fronts = new Image[Rows, Columns];

    /// <summary>Below the others: the ground that has just left.</summary>
    private readonly Image[] leaving = new Image[Columns];

    private readonly Node leavingRow;
    private string shop = "";

    public MergeCells(Node floors, Node boxes)
    {
        leavingRow = new Node("Leaving", floors, active: false) { LocalPosition = new Vector2(0, -Side) };
        for (var column = 0; column < Columns; column++)
        {
            leaving[column] = Picture("Ground", leavingRow, 0, column);
            for (var row = 0; row < Rows; row++)
            {
                grounds[row, column] = Picture("Ground", floors, row, column);
                backs[row, column] = Picture("Back", floors, row, column);
                fronts[row, column] = Picture("Front", boxes, row, column);
            }
        }
    }

    /// <summary>Lays a store's ground for another lowest row. The pattern goes with the rows of the board.</summary>
    public void Lay(string shopAssetPrefix, int startRow)
    {
        shop = shopAssetPrefix;
        for (var column = 0; column < Columns; column++)
        {
            leaving[column].Sprite = Ground(startRow - 1 + column);
            for (var row = 0; row < Rows; row++) grounds[row, column].Sprite = Ground(startRow + row + column);
        }
    }

    public void Show(int row, int column, MergeObstacleType obstacle)
    {
        var (back, front) = MallArt.Box(shop, obstacle);
        Put(backs[row, column], back);
        Put(fronts[row, column], front);
    }

    /// <summary>The box that is left has just lost its lid.</summary>
    public void Shake(int row, int column)
    {
        var box = fronts[row, column].Node;
        box.KillTweens(complete: true);
        box.PunchScale(new Vector2(.1f, -.12f), .35f, vibrato: 4).RealTime();
    }

    public void ShowLeavingRow(bool shown) => leavingRow.Active = shown;

    /// <summary>Where a thing rests, and how large.</summary>
    public static (Vector2 Place, float Scale) RestIn(int row, int column, MergeObstacleType obstacle) =>
        obstacle == MergeObstacleType.Half
            ? (PlaceOf(row, column) + new Vector2(0, BoxedRise), BoxedScale)
            : (PlaceOf(row, column), 1);

    private static Vector2 PlaceOf(int row, int column) => Grid.GetCellLocalPosition(row, column) * Side;

    private static Image Picture(string name, Node parent, int row, int column)
    {
        var picture =
            new Node(name, parent) { Size = new Vector2(Side), AnchoredPosition = PlaceOf(row, column) }.Add<Image>();
        picture.TakesTaps = false;
        return picture;
    }

    private Sprite? Ground(int place) => MallArt.Cell(shop, tinted: (place & 1) != 0);

    private static void Put(Image image, Sprite? picture)
    {
        image.Sprite = picture;
        image.Node.Active = picture is not null;
    }
}
