namespace LumoGame;

public sealed class PuzzlePiecesInShop : IShopOffer
{
    public DRShop? Row => PhotoPuzzleManager.Instance.isBuyPackage ? ShopManager.Instance.PuzzlePiecesPack() : null;
}
