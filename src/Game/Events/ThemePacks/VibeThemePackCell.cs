namespace LumoGame;

/// <summary>The theme pack in the shop, and wherever else it is recommended.</summary>
public sealed class VibeThemePackCell : ProductCard, IOfferCell
{
    /// <summary>The present of each look.</summary>
    public Sprite[] presents = [];

    private Action? clickPurchaseAction, purchaseSuccessAction;

    public void RefreshUI(DRShop model, Action? clickPurchaseAction = null, Action? purchaseSuccessAction = null)
    {
        this.clickPurchaseAction = clickPurchaseAction;
        this.purchaseSuccessAction = purchaseSuccessAction;
        var pos = VibeThemeManager.Instance.GetPos();
        ShowCard(model, pos);
        titleTxt.TextKey = VibeThemePackDialog.TitleKey(pos);
        Heap!.Sprite = presents[pos];
    }

    public override void OnPurchaseClick()
    {
        if (Buy(TellShop + purchaseSuccessAction)) clickPurchaseAction?.Invoke();
    }
}
