namespace LumoGame;

/// <summary>A paid spin. The wheel that sold it turns to the prize, if it still can.</summary>
public sealed class LuckySpinDelegate : PurchaseHandleDelegate
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.LuckySpin;

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        var spin = LuckySpinManager.Instance;
        delivery.Count();
        delivery.ReportReward();
        delivery.Once(() => delivery.Add([spin.TakeProSpin(LuckySpinManager.RankOf(delivery.Row))]));
        delivery.Present();
        delivery.RecordPayment();
        return PurchaseProcessingResult.Complete;
    }
}
