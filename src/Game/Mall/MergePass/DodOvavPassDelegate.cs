namespace LumoGame;

/// <summary>Opens the premium row of a floor's pass.</summary>
public sealed class DodOvavPassDelegate : PurchaseHandleDelegate
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.DodOvavPass;

    /// <summary>What no pass can take now stays with the store, which brings it again at the next start.</summary>
    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        var pass = DodOvavMergePassManager.Instance;
        if (!delivery.Attempt(() => pass.RecordPurchaseSuccess(delivery.Row.Id, delivery.Add)))
            return PurchaseProcessingResult.Pending;
        delivery.Count();
        delivery.ReportReward();
        delivery.RecordPayment();
        delivery.Present();
        return PurchaseProcessingResult.Complete;
    }
}
