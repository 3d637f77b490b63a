/*
 * Gives fixed answers about purchases, with buying off and nothing spent, and a purchase guide
 * that ignores what it is told.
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

    /// <summary>
    /// Constant, and independent of any purchase record.
    /// </summary>
    public int GetDiffDaysFromLastPurchase() => 1;

    public static int LastPurchaseLevel => 0;
}

/// <summary>Leads to the discount store at the right moment.</summary>
[NotBuilt]
public sealed class PurchaseGuideHelper : TSingleton<PurchaseGuideHelper>
{
    /// <summary>
    /// Keeps other code from creating a second instance with new.
    /// </summary>
    private PurchaseGuideHelper() { }

    public void AddBackFrom3MatchCount() { }
}
