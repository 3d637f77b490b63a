/*
 * Heaps copies of one template piece in the glass on the first Show, and on each Show gives them
 * the kind's icon and dyes the machine's pictures.
 */
namespace LumoGame;

/// <summary>The sweet machine, with the round's pieces in its glass.</summary>
public sealed class CollectMachine : Component
{
    private const float Pitch = 24, RowHeight = 22, LowestRow = -52, Jitter = 2.5f, Tilt = 28;

    private static readonly IReadOnlyList<int> Rows = [3, 5, 5, 5, 4];

    /// <summary>It lies in the middle of the glass.</summary>
    public Node Glass = null!;

    public Image Piece = null!;

    public void Show(CollectKind kind, bool empty = false)
    {
        if (Glass.Children.Count == 0) Heap();
        Glass.Active = !empty;
        foreach (var piece in Glass.FindAll<Image>(withHidden: true)) piece.Sprite = kind.Icon;
        kind.Dye(Node);
    }

    private void Heap()
    {
        var chance = Node.App.Looks;
        foreach (var (row, count) in Rows.Index())
        {
            for (var column = 0; column < count; column++)
            {
                var piece = Piece.Node.Copy(Glass);
                // Centres each row: 3 pieces stand at -24, 0 and 24, 4 pieces at -36, -12, 12 and
                // 36. The five rows rise from -52 to 36, before the jitter.
                var place = new Vector2((column - (count - 1) / 2f) * Pitch, LowestRow + row * RowHeight);
                piece.AnchoredPosition = place + Jitter * chance.InDisc();
                piece.LocalAngle = chance.Range(-Tilt, Tilt);
                piece.Active = true;
            }
        }
    }
}
