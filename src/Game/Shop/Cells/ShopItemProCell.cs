namespace LumoGame;

/// <summary>A special offer, in the shop and wherever else it is recommended.</summary>
public sealed class ShopItemProCell : ProductCard, IOfferCell
{
    public Label offTxt = null!;

    /// <summary>Says that it is sold once a day.</summary>
    public Node Available = null!;

    private Action? clickPurchaseAction, purchaseSuccessAction;

    public void RefreshUI(DRShop model, Action? clickPurchaseAction = null, Action? purchaseSuccessAction = null)
    {
        (this.clickPurchaseAction, this.purchaseSuccessAction) = (clickPurchaseAction, purchaseSuccessAction);
        var look = model.Id switch
        {
            StaticShopItemID.Coins_Offers => 1,
            StaticShopItemID.Energy_Offers => 2,
            _ => 0,
        };
        ShowCard(model, look);
        offTxt.ShowTag(model.RightDiscountString, model.Name3);
        Available.Active = model.Id == StaticShopItemID.Energy_Offers;
    }

    public override void OnPurchaseClick()
    {
        if (Buy(purchaseSuccessAction + TellShop)) clickPurchaseAction?.Invoke();
    }
}
