/*
 * Lets scripts buy products and put the player into a given purchase state. The buying acts build
 * on each other: "buy" expands to "order" and "pay", and "pay" works the store's sheet and then
 * waits until no purchase is running. The situation words write counts and flags directly, without
 * passing through the store.
 */
namespace LumoGame;

/// <summary>Purchases in scripts and situations. Products go by the id of their row.</summary>
internal static class ShopActs
{
    private static IAPManager Purchases => IAPManager.Instance;

    [Act("buy", "buys the product of that row, and pays on the store's sheet")]
    private static IEnumerable<string> Buy(int shopId) => [$"order {shopId}", "pay"];

    /// <summary>
    /// True means only that the store was ready and was asked; whether the purchase succeeds shows
    /// later. An id without a row throws, but only once the store is ready.
    /// </summary>
    [Act("order", "asks the store for the product of that row")]
    private static bool Order(int shopId)
    {
        if (Purchases.IsInitialized()) Purchases.BuyProductID(Row(shopId).PurchaseId);
        return Purchases.IsInitialized();
    }

    /// <summary>
    /// The sheet must close before the wait on IsBuying starts, since delivery comes after the tap.
    /// Each empty step lets the loop look again.
    /// </summary>
    [Act("pay", "after a tap on a price: pays on the store's sheet, and waits for the delivery")]
    private static IEnumerable<string> Pay()
    {
        yield return "tap ConfirmPurchase";
        yield return "gone StoreSheet";
        while (Purchases.IsBuying) yield return "";
    }

    [Act("cancel-purchase", "after a tap on a price: cancels on the store's sheet")]
    private static IEnumerable<string> Cancel() => ["tap CancelPurchase", "gone StoreSheet"];

    /// <summary>
    /// A repeated id counts again: 3 3 28 gives row 3 two purchases and row 28 one, and adds all
    /// three prices to the money spent.
    /// </summary>
    [SituationWord("bought", "the products of these rows were paid for before; their goods are spent: 3 3 28")]
    private static void Bought(string[] shopIds)
    {
        foreach (var row in shopIds.Select(int.Parse).Select(Row))
        {
            ShopManager.Instance.AddPurchaseCount(row.Id);
            IAPManager.IAPPurchasedCost += (float)row.Price;
        }
    }

    [Settled]
    private static void SkipDiscountPopup() => DiscountStoreDialog.HasShown = true;

    [SituationWord("discount-due", "the discount store has not yet opened by itself")]
    private static void DiscountDue() => DiscountStoreDialog.HasShown = false;

    [SituationWord("interstitials-seen", "has sat through so many interstitials")]
    private static void InterstitialsSeen(int count) => AdManager.Instance.InterAdShownTotalCount = count;

    [SituationWord("no-shop", "nothing is offered for money", SituationMoment.Records)]
    private static void NoShop() => IAPManager.IAPEnable = false;

    private static DRShop Row(int shopId) =>
        ShopManager.Instance.GetByID(shopId) ?? throw new ArgumentException($"The shop has no row {shopId}.");
}
