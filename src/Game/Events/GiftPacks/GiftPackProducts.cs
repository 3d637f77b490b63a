namespace LumoGame;

/// <summary>The new player's gift and the packs that follow it are sold once in a life.</summary>
public sealed class GiftPackProducts : IProductKind
{
    public bool Includes(DRShop row) => (ShopType)row.Type
        is ShopType.new_player_gift or ShopType.new_player_gift_progression or ShopType.level_up_supply;

    public bool HasUse(DRShop row) => ShopManager.Instance.GetPurchaseCount(row.Id) == 0;

    public void OnBought(DRShop row)
    {
        if (row.Is(ShopType.new_player_gift)) NewPlayerGiftManager.Instance.OnPurchaseNewPlayerGift();
        else if (GiftPackEntry.Instance is { } entry) entry.Refresh();
    }
}

/// <summary>The new player's gift in the task list, what follows it, and after both the daily coins.</summary>
public sealed class GiftPacksInTasks : IShopOffer
{
    private static ShopManager Shop => ShopManager.Instance;

    private static NewPlayerGiftManager Gift => NewPlayerGiftManager.Instance;

    public bool IsForTasks => true;

    public DRShop? Row
    {
        get
        {
            if (GiftPackManager.Instance.CheckGetNewPlayerProGift() is { } pack) return pack;
            if (Gift.CurrentCd > 0) return Shop.NewUserPlayerGfit();
            return ShowDailyCoinGift() ? Shop.DailyCoinGift() : null;
        }
    }

    /// <summary>The coin gift follows the welcome gift, but for the day on which that was bought.</summary>
    private static bool ShowDailyCoinGift() => Shop.GetPurchaseCount(StaticShopItemID.Welcome_Gift) > 0
        ? Shop.GetTodayPurchaseCount(StaticShopItemID.Welcome_Gift) == 0
        : Gift.TryGetOverDay(out _);
}
