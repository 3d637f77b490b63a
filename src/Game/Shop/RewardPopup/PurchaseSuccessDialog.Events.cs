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
        var (puzzle, ui) = (PhotoPuzzleManager.Instance, GameEntry.UI);
        var target = TileEntryManager.InTileGame ? null
            : ui.HasUIForm(UIFormType.PhotoPuzzleMainDialog) ? puzzle.PanelPieceIcon
            : ui.HasUIForm(UIFormType.ShopDialog) ? puzzle.EntryIcon : null;
        if (target.Alive())
        {
            ui.CloseUIForm(UIFormType.PhotoPuzzleMorePiecesDialog);
            ui.CloseUIForm(UIFormType.ShopDialog);
        }
        EffectMoveManager.ShowPiecesAnimation(from, target, false, puzzle.RefreshPieceCounts);
    }
}
