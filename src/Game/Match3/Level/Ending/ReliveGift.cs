namespace LumoGame;

/// <summary>The pack that is sold beside a continue: the larger, the more the player has paid of late.</summary>
public static class ReliveGift
{
    private const int Small = 41, Medium = 42, Large = 43, Huge = 44, FirstLevel = 36, FirstDay = 3;

    /// <summary>One pack a day at most; none for new players.</summary>
    public static DRShop? Today =>
        IAPManager.IAPEnable && PuzzleMatchManager.CurrentLevel >= FirstLevel
            && ProxyManager.userProxy.UserActiveDay >= FirstDay && !BoughtToday
        && GetReliveGiftShopId(IAPManager.IAPPurchasedCost, IAPManager.Instance.GetDiffDaysFromLastPurchase()) is { } id
            ? ShopManager.Instance.GetDRShop(id) : null;

    private static bool BoughtToday =>
        new[] { Small, Medium, Large, Huge }.Any(id => ShopManager.Instance.GetTodayPurchaseCount(id) > 0);

    public static int? GetReliveGiftShopId(float paid, int daysSincePurchase) => (paid, daysSincePurchase) switch
    {
        ( <= 2.99f, _) => Small,
        (_, < 1) => null,
        ( <= 5.99f, <= 2) or ( > 5.99f and <= 9.99f, 3) or ( > 9.99f, 5 or 6) => Medium,
        ( <= 9.99f, <= 2) or ( > 9.99f, 3 or 4) => Large,
        (_, <= 2) => Huge,
        _ => Small,
    };
}
