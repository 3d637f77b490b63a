/*
 * Shows one cover, whole or broken, and reports taps on it. RefreshUI ties it to a cell of the
 * stage, and Break swaps the picture and backing for shards without touching the stage data.
 */
namespace LumoGame;

/// <summary>The cover of one cell. The two pictures lie as on a chessboard.</summary>
public sealed class BabyCareBoardPiece : Component
{
    public Image Img_Piece = null!;
    public Sprite[] pieceSprites = [];
    public Node Shards = null!;

    /// <summary>Keeps props from showing through the gaps between covers.</summary>
    public Node Backing = null!;

    private Action<BabyCareBoardPiece>? clicked;

    public int selfIndex { get; private set; }

    public static string NameOf(int index) => $"Cover{index}";

    public void RefreshUI(BabyCareStageData stage, int index, Action<BabyCareBoardPiece> onClick)
    {
        var (x, y) = stage.IndexToPosition(index);
        selfIndex = index;
        clicked = onClick;
        Img_Piece.Node.Name = NameOf(index);
        // The half puts it at the cell's centre: cell (2,0) lies at (250,50).
        Node.AnchoredPosition = new Vector2(x + .5f, y + .5f) * BabyCareBoard.CellSide;
        Img_Piece.Sprite = pieceSprites[(x + y) % 2];
        Img_Piece.Node.Active = Backing.Active = stage.IsLocked(index);
        Shards.Active = false;
    }

    public void Break()
    {
        Img_Piece.Node.Active = false;
        Backing.Active = false;
        Shards.Active = true;
    }

    /// <summary>
    /// Added once, and it reads the callback at the tap, so repeated refreshes do not add more
    /// handlers.
    /// </summary>
    protected override void OnCreated() => Img_Piece.Get<Button>()!.Clicked.Add(() => clicked?.Invoke(this));
}
