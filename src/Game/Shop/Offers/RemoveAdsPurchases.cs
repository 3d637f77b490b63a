namespace LumoGame;

/// <summary>Whatever purchase frees the player of advertisements, nothing goes on offering their end.</summary>
public sealed class RemoveAdsPurchases : IProductKind
{
    public bool Includes(DRShop row) => row.Is(ShopType.remove_ads_offer);

    public bool HasUse(DRShop row) => !AdRoasManger.Instance.CanRemoveAds();

    /// <summary>Comes after each payment: to some players any purchase brings this.</summary>
    public static void OnPaid()
    {
        // The reward popup opens first.
        if (AdRoasManger.Instance.CanRemoveAds()) App.Current.Post(StopOffering);
    }

    private static void StopOffering()
    {
        GameEntry.UI.CloseUIForm(UIFormType.RemoveADSOfferDialog);
        GameEntry.UI.CloseUIForm(UIFormType.FirstInterAdGuideDialog);
        EventManager.Instance.NotifyEvent(Constant.Event.RemoveAdsOfferPurchased);
        AdManager.Instance.HideBanner();
    }
}
