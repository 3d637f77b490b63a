/*
 * Completes a purchase without calling Grant: it counts the purchase, shows a toast and the
 * delivery's own presentation, then records the payment and reports the reward.
 */
namespace LumoGame;

/// <summary>A product that only proves the way to the store.</summary>
public sealed class PriceTestDelegate : PurchaseHandleDelegate
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.PriceTest;

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        delivery.Count();
        UIManager.Toast("purchase succeed");
        delivery.Present();
        delivery.RecordPayment();
        delivery.ReportReward();
        return PurchaseProcessingResult.Complete;
    }
}
