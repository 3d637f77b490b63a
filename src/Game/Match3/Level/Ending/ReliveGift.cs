namespace LumoGame;

/// <summary>The pack that is sold beside a continue: the larger, the more the player has paid of late.</summary>
public static class ReliveGift
{
    private const int Small = 41, Medium = 42, Large = 43, Huge = 44, FirstLevel = 36, FirstDay = 3;

    /// <summary>One pack a day at most; none for new players.</summary>
    public static DRShop? Today =>
        IAPManager.IAPEnable && PuzzleMatchManager.CurrentLevel >= FirstLevel
            && ProxyManager.userProxy.UserActiveDay >= FirstDay
        && GetReliveGiftShopId(IAPManager.IAPPurchasedCost, IAPManager.Instance.GetDiffDaysFromLastPurchase()) is { } id
        && Shop.GetDRShop(id) is { } row && Shop.HasUse(row) ? row : null;

    public static bool BoughtToday =>
        new[] { Small, Medium, Large, Huge }.Any(static id => Shop.GetTodayPurchaseCount(id) > 0);

    private static ShopManager Shop => ShopManager.Instance;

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

public sealed class ReliveGiftProducts : IProductKind
{
    public bool Includes(DRShop row) => row.Is(ShopType.relive_gift);

    public bool HasUse(DRShop row) => !ReliveGift.BoughtToday;
}
