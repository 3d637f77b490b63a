namespace LumoGame;

/// <summary>The theme pack leads the shop's offers, and the calendar hears of what is bought anywhere.</summary>
public sealed class ThemePackInShop : IShopOffer, IStoreProductRule
{
    public DRShop? Row => ShopManager.Instance.VibeThemePack();

    public bool Leads => true;

    public string Template => "offers/VibeThemePackCell";

    public void OnGranted(DRShop row) => VibeThemeManager.Instance.SuccPurchase(row.Id);
}
