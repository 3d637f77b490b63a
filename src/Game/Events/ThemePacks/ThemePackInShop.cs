namespace LumoGame;

public sealed class ThemePackInShop : IShopOffer
{
    public DRShop? Row => ShopManager.Instance.VibeThemePack();

    public bool Leads => true;
}
