namespace LumoGame;

/// <summary>A pack of tools. The dialog that sells it shows them arriving.</summary>
public sealed class PropProductDelegate : PurchaseHandleDelegate
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.PropProduct;

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        delivery.Count();
        delivery.Grant(delivery.Row.Rewards, "propProduct");
        delivery.TellRewarded();
        delivery.RecordPayment();
        return PurchaseProcessingResult.Complete;
    }
}
