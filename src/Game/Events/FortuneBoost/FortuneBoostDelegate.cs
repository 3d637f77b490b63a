namespace LumoGame;

/// <summary>Opens the ladder of the fortune boost.</summary>
public sealed class FortuneBoostDelegate : PurchaseHandleDelegate
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.FortuneBoost;

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        var boost = FortuneBoostManager.Instance;
        delivery.Once(boost.PurchaseFortuneBoostSuccess);
        delivery.Once(() => delivery.Add(boost.PayLatePurchase()));
        delivery.Count();
        delivery.ReportReward();
        delivery.RecordPayment();
        delivery.Present();
        return PurchaseProcessingResult.Complete;
    }
}
