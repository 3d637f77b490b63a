namespace LumoGame;

/// <summary>The turn's three packs are sold one after the other, wherever they are bought.</summary>
public sealed class PuzzlePiecesInShop : IShopOffer, IStoreProductRule
{
    public static DRShop? NextPack =>
        PhotoPuzzleManager.Instance.isBuyPackage() ? ShopManager.Instance.PuzzlePiecesPack() : null;

    public DRShop? Row => NextPack;

    public string Template => "photo/PiecesPack";

    public void OnGranted(DRShop row)
    {
        if (row.Id is >= (int)ShopType.puzzle_pieces_1 and <= (int)ShopType.puzzle_pieces_3)
            PhotoPuzzleManager.Instance.CountPack();
    }
}
