namespace LumoGame;

/// <summary>The theme pack leads the shop's offers, and the calendar hears of what is bought anywhere.</summary>
public sealed class ThemePackInShop : IShopOffer, IStoreProductRule, IProductKind
{
    private static VibeThemeManager Themes => VibeThemeManager.Instance;

    public DRShop? Row => ShopManager.Instance.VibeThemePack();

    public bool Leads => true;

    public bool ReplacesSale => Themes.IsEnable;

    public string Template => "offers/VibeThemePackCell";

    /// <summary>A pack that was ordered just before its phase ended is sold all the same.</summary>
    public bool Includes(DRShop row) => Themes.SellsNow(row.Id);

    public bool HasUse(DRShop row) => Themes.CanBuyNow(row.Id);

    public string NameOf(DRShop row) =>
        row.Id == Themes.NowVibeShopId() ? VibeThemePackDialog.TitleKey(Themes.GetPos()) : row.Name;

    public void OnGranted(DRShop row) => Themes.SuccPurchase(row.Id);
}

public static class ThemePackOfShop
{
    public static DRShop? VibeThemePack(this ShopManager shop) =>
        shop.GetByID(VibeThemeManager.Instance.NowVibeShopId()) is { } row && shop.HasUse(row) ? row : null;
}
