namespace LumoGame;

/// <summary>Opens the ladder of the fortune boost.</summary>
public sealed class FortuneBoostDelegate : PurchaseHandleDelegate
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.FortuneBoost;

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        var boost = FortuneBoostManager.Instance;
        var isShown = delivery.Request.PurchaseSuccessDialogCloseAction is not null;
        delivery.Once(boost.PurchaseFortuneBoostSuccess);
        delivery.Once(() => boost.PayLatePurchase(notify: !isShown));
        delivery.Count();
        delivery.ReportReward();
        delivery.RecordPayment();
        delivery.TellRewarded();
        delivery.TellClosed();
        return PurchaseProcessingResult.Complete;
    }
}
