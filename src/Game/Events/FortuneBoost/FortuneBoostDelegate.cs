namespace LumoGame;

/// <summary>Opens the ladder of the fortune boost.</summary>
public sealed class FortuneBoostDelegate : PurchaseHandleDelegate
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.FortuneBoost;

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        delivery.Once(FortuneBoostManager.Instance.PurchaseFortuneBoostSuccess);
        delivery.Count();
        delivery.ReportReward();
        delivery.RecordPayment();
        delivery.TellRewarded();
        delivery.TellClosed();
        return PurchaseProcessingResult.Complete;
    }
}
