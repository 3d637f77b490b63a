/*
 * Picks one of four styles by product id and leaves the drawing to ShowCard, so bgSprites and
 * outlineColors must each hold at least four entries.
 */
namespace LumoGame;

/// <summary>One of the shop's standing packs.</summary>
public sealed class ShopItemCell : ProductCard
{
    public void RefreshUI(DRShop model) =>
        ShowCard(model, model.Id switch
        {
            StaticShopItemID.Welcome_Gift => 0,
            StaticShopItemID.Energy_Offers => 1,
            var id when ShopManager.Instance.IsHotCoins(id) => 1,
            var id when ShopManager.Instance.IsHotGems(id) => 2,
            _ => 3,
        });

    public override void OnPurchaseClick() => Buy(TellShop);
}
