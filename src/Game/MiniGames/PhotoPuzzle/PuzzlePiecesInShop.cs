namespace LumoGame;

/// <summary>While a turn runs, its three packs are sold one after the other, wherever they are bought.</summary>
public sealed class PuzzlePiecesInShop : IShopOffer, IStoreProductRule, IProductKind
{
    internal const int FirstPack = (int)ShopType.puzzle_pieces_1, LastPack = (int)ShopType.puzzle_pieces_3;

    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    public DRShop? Row => ShopManager.Instance.PuzzlePiecesPack();

    public string Template => "photo/PiecesPack";

    public bool Includes(DRShop row) => row.Id is >= FirstPack and <= LastPack;

    public bool HasUse(DRShop row) =>
        row.Id == FirstPack + Puzzle.Data.BuyGiftCount && Puzzle.isBuyPackage() && Puzzle.HasUseForPieces;

    public void OnGranted(DRShop row)
    {
        if (Includes(row)) Puzzle.CountPack();
    }
}

public static class PuzzlePiecesOfShop
{
    /// <summary>The next of the three packs, while there is one.</summary>
    public static DRShop? PuzzlePiecesPack(this ShopManager shop) => shop.shopList.Find(row =>
        row.Id is >= PuzzlePiecesInShop.FirstPack and <= PuzzlePiecesInShop.LastPack && shop.HasUse(row));

    public static bool ShowPhotoPuzzlePiecesPack(this ShopManager shop) => shop.PuzzlePiecesPack() is not null;
}
