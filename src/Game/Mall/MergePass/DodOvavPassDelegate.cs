namespace LumoGame;

/// <summary>Opens the premium row of a floor's pass.</summary>
public sealed class DodOvavPassDelegate : PurchaseHandleDelegate
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.DodOvavPass;

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        var pass = DodOvavMergePassManager.Instance;
        if (!pass.HasData) return PurchaseProcessingResult.Pending;
        delivery.Once(() =>
        {
            if (pass.RecordPurchaseSuccess(delivery.Row.Id)) ShopManager.Instance.AddPurchaseCount(delivery.Row.Id);
        });
        delivery.ReportReward();
        delivery.RecordPayment();
        delivery.TellRewarded();
        delivery.TellClosed();
        return PurchaseProcessingResult.Complete;
    }
}
