namespace Merge;

/// <summary>The ground in sight, and the boxes on it. The things in them are drawn between the backs and the fronts of the open ones.</summary>
internal sealed class MergeCells
{
    private const int Rows = MergeBoardView.RowsInSight, Columns = MergeBoardView.Columns;
    private const float Side = MergeItemView.Side;

    /// <summary>In an open box a thing is smaller and stands higher.</summary>
    private const float BoxedScale = .78f / .93f, BoxedRise = .1f * Side;

    /// <summary>The first row lies below the board and shows what has just left it.</summary>
    private readonly Image[,] grounds = new Image[Rows + 1, Columns];

    private readonly Image[,] backs = new Image[Rows, Columns], fronts = new Image[Rows, Columns];
    private readonly Node leaving;
    private string shop = "";

    public MergeCells(Node floors, Node boxes)
    {
        leaving = new Node("Leaving", floors, active: false);
        for (var row = -1; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
            {
                var place = PlaceOf(row, column);
                grounds[row + 1, column] = Picture("Ground", row < 0 ? leaving : floors, place);
                if (row < 0) continue;
                backs[row, column] = Picture("Back", floors, place);
                fronts[row, column] = Picture("Front", boxes, place);
            }
    }

    /// <summary>Dresses the ground for a store; false when one of its pictures is missing.</summary>
    public bool Dress(string shopAssetPrefix)
    {
        shop = shopAssetPrefix;
        return MallArt.Cell(shop, tinted: true) is not null && MallArt.Cell(shop, tinted: false) is not null
            && MallArt.Box(shop, MergeObstacleType.Half) is { Back: not null, Front: not null } && MallArt.Box(shop, MergeObstacleType.Full).Front is not null;
    }

    /// <summary>Lays the ground for another lowest row. The pattern goes with the rows of the board.</summary>
    public void Lay(int startRow)
    {
        for (var row = 0; row <= Rows; row++)
            for (var column = 0; column < Columns; column++)
                grounds[row, column].Sprite = MallArt.Cell(shop, tinted: ((startRow + row - 1 + column) & 1) != 0);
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

    public void ShowLeavingRow(bool shown) => leaving.Active = shown;

    /// <summary>Where a thing rests, and how large.</summary>
    public static (Vector2 Place, float Scale) RestIn(int row, int column, MergeObstacleType obstacle) =>
        obstacle == MergeObstacleType.Half ? (PlaceOf(row, column) + new Vector2(0, BoxedRise), BoxedScale) : (PlaceOf(row, column), 1);

    private static Vector2 PlaceOf(int row, int column) => new Vector2(column - (Columns - 1) / 2f, row - (Rows - 1) / 2f) * Side;

    private static Image Picture(string name, Node parent, Vector2 place)
    {
        var picture = new Node(name, parent) { Size = new Vector2(Side), AnchoredPosition = place }.Add<Image>();
        picture.TakesTaps = false;
        return picture;
    }

    private static void Put(Image image, Sprite? picture)
    {
        image.Sprite = picture;
        image.Node.Active = picture is not null;
    }
}
