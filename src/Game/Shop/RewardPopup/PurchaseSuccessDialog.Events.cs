/*
 * Sends event rewards off as the popup leaves: a gift box to its tab on the main page, photo
 * pieces to the puzzle. Both need a cell from FindCell, which gives none while data.hasEffect is
 * off.
 */
namespace LumoGame;

public sealed partial class PurchaseSuccessDialog
{
    private void FlyEventItems()
    {
        if (FindCell(RewardItemType.MergeGiftBox) is { } box
            && UIManager.GetMainBottomBtn(MainPageUI.BottomIconIndex.DodOvav) is { Node: { ActiveInTree: true } tab })
            TrailPlayUI.Instance.ShowBooster(box.Node, tab, box.Iv, EffectMoveManager.durationBoosterSameMove);
        if (FindCell(RewardItemType.PhotoPieces) is { } pieces) FlyPhotoPieces(pieces.Node);
    }

    private static void FlyPhotoPieces(Node from)
    {
        var ui = GameEntry.UI;
        // First match wins: no target in a tile game, then the open puzzle panel, then its active
        // entry while the shop dialog is up.
        var target = TileEntryManager.InTileGame ? null
            : PhotoPuzzleMainPanel.Instance is { } puzzle ? puzzle.PiecesTarget
            : ui.HasUIForm(UIFormType.ShopDialog) && PhotoPuzzleEntry.Instance is { Node.Active: true } entry
                ? entry.Node
                : null;
        if (target.Alive())
        {
            ui.CloseUIForm(UIFormType.PhotoPuzzleMorePiecesDialog);
            ui.CloseUIForm(UIFormType.ShopDialog);
        }
        EffectMoveManager.ShowPiecesAnimation(from, target, false, PhotoPuzzleMainPanel.RefreshPieceCounts);
    }
}
