namespace LumoGame;

/// <summary>The new player's gift and the packs that follow it are sold once in a life.</summary>
public sealed class GiftPackProducts : IProductKind
{
    public bool Includes(DRShop row) => (ShopType)row.Type
        is ShopType.new_player_gift or ShopType.new_player_gift_progression or ShopType.level_up_supply;

    public bool HasUse(DRShop row) => ShopManager.Instance.GetPurchaseCount(row.Id) == 0;
}
