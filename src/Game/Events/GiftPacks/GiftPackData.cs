namespace LumoGame;

/// <summary>A pack that has started. It stays on record after its end, so that it never starts again.</summary>
public sealed class GiftPackData
{
    /// <summary>What <see cref="FreeClaim"/> and <see cref="AdClaim"/> can be.</summary>
    public const int NoReward = -1, Unclaimed = 0, Claimed = 1;

    public string PurchaseId = "";

    /// <summary>A stamp. Packs that start together lie a second apart, which gives them their order.</summary>
    public long StartTime;

    public int FreeClaim, AdClaim;

    public bool IsOver;

    /// <summary>None if the shop's table has lost the pack.</summary>
    public DRShop? ShopData => GiftPackManager.Instance.GetShopDataByPurchaseId(PurchaseId);

    public bool Purchase => ShopData is { } row && !ShopManager.Instance.HasUse(row);

    public ShopType ShopType => (ShopType?)ShopData?.Type ?? ShopType.new_player_gift_progression;

    /// <summary>A stamp. A pack that the shop's table has lost ended as it began.</summary>
    public long EndTime => StartTime + (long)((ShopData?.Duration ?? 0) * TimeSpan.SecondsPerHour);

    public bool HasUnclaimed => FreeClaim == Unclaimed || AdClaim == Unclaimed;

    public bool IsActive => !IsOver && (!Purchase || HasUnclaimed);
}
