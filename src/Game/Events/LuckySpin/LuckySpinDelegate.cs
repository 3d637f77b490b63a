namespace LumoGame;

/// <summary>A paid spin. The wheel that asked for it draws in its callback; without one the spin is owed.</summary>
public sealed class LuckySpinDelegate : PurchaseHandleDelegate
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.LuckySpin;

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        delivery.Count();
        delivery.ReportReward();
        delivery.Once(() =>
        {
            if (delivery.Request.rewardedAction is null) LuckySpinManager.Instance.OwePaidSpin(delivery.Row);
            else delivery.TellRewarded();
        });
        delivery.RecordPayment();
        return PurchaseProcessingResult.Complete;
    }
}
