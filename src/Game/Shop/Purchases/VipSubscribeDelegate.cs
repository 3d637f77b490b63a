namespace LumoGame;

/// <summary>The subscription, which comes with crystals.</summary>
public sealed class VipSubscribeDelegate : PurchaseHandleDelegate
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.VipSubscribe;

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        delivery.Count();
        if (delivery.Row.Crystal > 0)
            delivery.Once(() => ProxyManager.userProxy.AddCrystal(delivery.Row.Crystal, true));
        delivery.Present();
        delivery.RecordPayment();
        EventManager.Instance.NotifyEvent(Constant.Event.OnBuyVipSuccess);
        return PurchaseProcessingResult.Complete;
    }
}
