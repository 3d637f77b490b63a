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

    public LocalPriceData GetLocalPriceInfo(string productId, double curPrice, double oldPrice) => new($"${curPrice:0.00}");

    public void BuyProductID(string productId, int sourceType, Action? fail = null, Action? successDialogClosed = null) => fail?.Invoke();
}
