namespace LumoGame;

/// <summary>One of the shop's standing packs.</summary>
public sealed class ShopItemCell : ProductCard
{
    public Label leftTxt = null!, rightTxt = null!;

    public void RefreshUI(DRShop model)
    {
        ShowCard(model, model.Id switch
        {
            StaticShopItemID.Welcome_Gift => 0,
            StaticShopItemID.Energy_Offers => 1,
            var id when ShopManager.Instance.IsHotCoins(id) => 1,
            var id when ShopManager.Instance.IsHotGems(id) => 2,
            _ => 3,
        });
        leftTxt.ShowTag(model.LeftDiscountString, model.Name2);
        rightTxt.ShowTag(model.RightDiscountString, model.Name3);
    }

    public override void OnPurchaseClick() => Buy(TellShop);
}
