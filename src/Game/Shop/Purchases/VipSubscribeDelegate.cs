namespace LumoGame;

/// <summary>The subscription, which comes with crystals.</summary>
public sealed class VipSubscribeDelegate : PurchaseHandleDelegate
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.VipSubscribe;

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        delivery.Count();
        delivery.Grant(() => delivery.Row.Crystal > 0 ? [new(Constant.Item.Crystal, delivery.Row.Crystal)] : [], "vip");
        delivery.Present();
        delivery.RecordPayment();
        EventManager.Instance.NotifyEvent(Constant.Event.OnBuyVipSuccess);
        return PurchaseProcessingResult.Complete;
    }
}
