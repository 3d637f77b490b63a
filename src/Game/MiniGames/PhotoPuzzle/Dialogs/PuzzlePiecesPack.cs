namespace LumoGame;

/// <summary>The turn's next pack of pieces, in the shop and among the ways to more.</summary>
public sealed class PuzzlePiecesPack : ProductCard, IOfferCell
{
    /// <summary>For the first, second and third pack.</summary>
    public Sprite[] Sprite_PieceImages = [];

    private Action? clicked, bought;

    public void RefreshUI(DRShop model, Action? clickPurchaseAction = null, Action? purchaseSuccessAction = null)
    {
        clicked = clickPurchaseAction;
        bought = purchaseSuccessAction;
        ReflashUI(model);
    }

    public void ReflashUI(DRShop model)
    {
        ShowCard(model, style: 0);
        Heap!.Sprite = Sprite_PieceImages[model.Id - (int)ShopType.puzzle_pieces_1];
    }

    public override void OnPurchaseClick()
    {
        if (Buy(bought + OnBought)) clicked?.Invoke();
    }

    private static void OnBought()
    {
        TellShop();
        EventManager.Instance.NotifyEvent(Constant.Event.CandyBoosterNumUpdate);
        GameEntry.UI.CloseUIForm(UIFormType.PhotoPuzzleMorePiecesDialog);
    }
}
