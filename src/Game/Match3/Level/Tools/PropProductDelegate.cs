/*
 * Delivers a bought pack of tools: counts the delivery, grants the rewards of its row, presents
 * them, records the payment and reports the purchase complete.
 */
namespace LumoGame;

/// <summary>A pack of tools.</summary>
public sealed class PropProductDelegate : PurchaseHandleDelegate
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.PropProduct;

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        delivery.Count();
        delivery.Grant(delivery.Row.Rewards, "propProduct");
        delivery.Present();
        delivery.RecordPayment();
        return PurchaseProcessingResult.Complete;
    }
}
