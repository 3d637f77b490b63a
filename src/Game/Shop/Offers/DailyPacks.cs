/*
 * Allows Energy_Offers and the daily_coin rows one purchase a day by ShopManager's count, and adds
 * a timed good to Daily_Coin_Sale.
 */
using static LumoGame.StaticShopItemID;

namespace LumoGame;

/// <summary>The pack of lives and the gift of coins are sold once a day.</summary>
public sealed class DailyPacks : IStoreProductRule, IProductKind
{
    public const int PerDay = 1;

    /// <summary>
    /// One purchase today leaves 1 - 1 = 0, and HasUse turns false.
    /// </summary>
    public static int LeftOf(DRShop row) => PerDay - ShopManager.Instance.GetTodayPurchaseCount(row.Id);

    public bool Includes(DRShop row) => row.Id == Energy_Offers || row.Is(ShopType.daily_coin);

    public bool HasUse(DRShop row) => LeftOf(row) > 0;

    public List<RewardItem> GoodsOf(DRShop row) => RewardsOf(row) ?? row.Rewards();

    /// <summary>
    /// Null means the row's own rewards stand, which GoodsOf falls back to.
    /// </summary>
    public List<RewardItem>? RewardsOf(DRShop row) => row.Id == Daily_Coin_Sale
        ? row.Rewards().Append(new(Constant.Item.limit_coin_up25, DailyCoinGiftManager.BoughtDuration)).Summed()
        : null;

    public void OnGranted(DRShop row) { }
}
