/*
 * Answers questions about real-money purchases with fixed values: buying is switched off, nothing
 * has been spent and no price comes from a store. Setup ends on its first step, and an order
 * reports failure straight back to its caller.
 */
namespace LumoGame;

/// <summary>Buys with money.</summary>
[NotBuilt]
public sealed class IAPManager : MonoSingleton<IAPManager>
{
    public static bool IAPEnable => false;

    public static float IAPPurchasedCost => 0;

    public static bool IsIAPPurchasedUser => false;

    public IEnumerator<Wait> _Initialize()
    {
        yield break;
    }

    public int GetDiffDaysFromLastPurchase() => 1;

    public static int LastPurchaseLevel => 0;

    /// <summary>
    /// Formats only the current price, so 4.989 gives $4.99; the product id and the old price play
    /// no part.
    /// </summary>
    public LocalPriceData GetLocalPriceInfo(string productId, double curPrice, double oldPrice) => new($"${curPrice:0.00}");

    /// <summary>
    /// Runs the failure callback before returning and never the other one.
    /// </summary>
    public void BuyProductID(string productId, int sourceType, Action? fail = null, Action? successDialogClosed = null) => fail?.Invoke();
}

public sealed record LocalPriceData(string price_string);

[NotBuilt]
public sealed class ShopDialog : BaseDialog
{
    public sealed class Data
    {
        public int source_type;
        public bool PurchaseSuccessDialogEnterMutexQueue;
        public Action? PurchaseSuccessCloseAction;
    }
}

/// <summary>Leads to the discount store at the right moment.</summary>
[NotBuilt]
public sealed class PurchaseGuideHelper : TSingleton<PurchaseGuideHelper>
{
    private PurchaseGuideHelper() { }

    public void AddBackFrom3MatchCount() { }
}
