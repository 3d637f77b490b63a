/*
 * Draws an offer through ShowCard in one of three styles, and tells its owner when a purchase
 * starts and when it is rewarded.
 */
namespace LumoGame;

/// <summary>A special offer, in the shop and wherever else it is recommended.</summary>
public sealed class ShopItemProCell : ProductCard, IOfferCell
{
    private const string TextLeftToday = "710005";

    private Action? clickPurchaseAction, purchaseSuccessAction;

    public void RefreshUI(DRShop model, Action? clickPurchaseAction = null, Action? purchaseSuccessAction = null)
    {
        // Cells are used again for other rows, so each refresh replaces both callbacks, also with
        // null.
        this.clickPurchaseAction = clickPurchaseAction;
        this.purchaseSuccessAction = purchaseSuccessAction;
        var look = model.Id switch
        {
            StaticShopItemID.Coins_Offers => 1,
            StaticShopItemID.Energy_Offers => 2,
            _ => 0,
        };
        ShowCard(model, look);
        if (model.Id != StaticShopItemID.Energy_Offers) return;
        var left = DailyPacks.LeftOf(model);
        // Must follow ShowCard, which sets its own mark on this label.
        noteTxt!.ShowTag(TextLeftToday.ToLocalizedString(left, DailyPacks.PerDay));
    }

    public override void OnPurchaseClick()
    {
        // Buy returns false while another purchase runs, and such a tap isn't reported.
        if (Buy(purchaseSuccessAction + TellShop)) clickPurchaseAction?.Invoke();
    }
}
