/*
 * Offers a pack, an advert and a level as sources of pieces, and hides the rows of the first two
 * when they are not on offer. The advert button gets two callbacks: GiveFreePieces grants the
 * pieces and returns what was granted, and ShowFreePieces takes such a list and shows it.
 */
namespace LumoGame;

public sealed class PhotoPuzzleMorePiecesDialog : PanelDialog<PhotoPuzzleMorePiecesPanel>;

/// <summary>Three ways to more pieces: a pack, an advert, a level.</summary>
public sealed class PhotoPuzzleMorePiecesPanel : DialogPanel
{
    public const int FewestFree = 4, MostFree = 6;

    private const string Placement = AdsTuKey.AD_get_puzzle_free, TextWatch = "1022702";

    public PuzzlePiecesPack puzzlePiecesPack = null!;
    public Node PackRow = null!, AdRow = null!;
    public PriceButton AdFreePieceBtn = null!;
    public Button PlayButton = null!;

    public override void OnOpen(object? userData)
    {
        var pack = ShopManager.Instance.PuzzlePiecesPack();
        // The row needs both a pack on sale and purchases enabled; the card itself is filled
        // whenever there is a pack.
        PackRow.Active = pack is not null && IAPManager.IAPEnable;
        if (pack is not null) puzzlePiecesPack.ReflashUI(pack);
        AdRow.Active = AdRoasManger.Instance.CanShowAd(Placement);
        AdFreePieceBtn.AskAd(Placement, GiveFreePieces, ShowFreePieces, TextWatch);
    }

    /// <summary>
    /// OnOpen ignores its argument, so it also serves to redraw the rows after a purchase.
    /// </summary>
    public override void OnBoughtLate() => OnOpen(null);

    protected override void OnCreated() => PlayButton.Clicked.Add(OnClickPlay);

    private static List<RewardItem> GiveFreePieces()
    {
        AdRoasManger.Instance.AddAdCount(Placement);
        // The bounds passed are 4 and 7, one above MostFree.
        var pieces = new RewardItem(Constant.Item.Photo_Pieces, App.Current.Rules.Range(FewestFree, MostFree + 1));
        return ItemManager.Instance.Grant([pieces], "get_free_puzzle_piece");
    }

    private static bool ShowFreePieces(List<RewardItem> pieces)
    {
        // Closes this dialog before the popup shows the pieces.
        GameEntry.UI.CloseUIForm(UIFormType.PhotoPuzzleMorePiecesDialog);
        return UIManager.InPopup(PhotoPuzzleMainPanel.RefreshPieceCounts)(pieces);
    }

    /// <summary>
    /// Both puzzle dialogs are closed and the hub, if there is one, is turned to its home page.
    /// </summary>
    private static void OnClickPlay() => MainPageUI.LeaveForLevel(() =>
    {
        GameEntry.UI.CloseUIForm(UIFormType.PhotoPuzzleMorePiecesDialog);
        GameEntry.UI.CloseUIForm(UIFormType.PhotoPuzzleMainDialog);
        if (UIManager.TryGetMainPageUI(out var hub)) hub.ClickHomeBtn();
    });
}
