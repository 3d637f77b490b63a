namespace LumoGame;

/// <summary>Products that the game knows by their id.</summary>
public static class StaticShopItemID
{
    public const int
        Welcome_Gift = 1,
        Energy_Offers = 2,
        Gems_Offers = 3,
        Coins_Offers = 4,
        Pass_699 = 27,
        Remove_ADS_Offer = 28,
        Daily_Coin_Sale = 53,
        Remove_ADS_Offer_C = 115,
        Remove_ADS_Offer_A = 116,
        Remove_ADS_Offer_E = 117,
        Remove_ADS_Offer_B = 118,
        Remove_ADS_Offer_D = 119,
        Deluxe_Pass999 = 144,
        Deluxe_Pass_Up = 145;
}

/// <summary>Who hands out a product once it is paid.</summary>
public enum IAPPurchaseHandleCode
{
    StoreProduct = 11,
    PriceTest = 12,
    PropProduct = 17,
    VipSubscribe = 18,
    LuckySpin = 19,
    FortuneBoost = 20,
    DodOvavPass = 21,
}

/// <summary>How often one product was bought, and when last.</summary>
public sealed class ShopInfo
{
    public int id, purchaseCount, todayPurchaseCount;
    public long lastBuyTime;
}

/// <summary>
/// The shop's free diamonds: how often they were taken on the last day, and the second until which the next wait.
/// </summary>
public sealed class ShopAdInfo
{
    public int count;
    public string countdown = "";
}

/// <summary>What was bought last, and where the player stood then.</summary>
public sealed record LastPurchaseInfo(long DateTicks, int ShopId, int Level, int Chapter);
