/*
 * Delivers a subscription: the purchase is counted, the row's crystals are granted and presented,
 * and the payment is recorded. GoodsOf builds the list that is granted.
 */
namespace LumoGame;

/// <summary>The subscription, which comes with crystals.</summary>
public sealed class VipSubscribeDelegate : PurchaseHandleDelegate, IProductKind
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.VipSubscribe;

    public bool Includes(DRShop row) => row.Is(ShopType.subscribe_vip);

    public bool HasUse(DRShop row) => row.Crystal > 0;

    /// <summary>
    /// A row without crystals gives an empty list, not a reward of zero.
    /// </summary>
    public List<RewardItem> GoodsOf(DRShop row) =>
        row.Crystal > 0 ? [new(Constant.Item.Crystal, row.Crystal)] : [];

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        delivery.Count();
        delivery.Grant(() => GoodsOf(delivery.Row), "vip");
        delivery.Present();
        delivery.RecordPayment();
        // Comes last, so that listeners run after the grant and the payment calls.
        EventManager.Instance.NotifyEvent(Constant.Event.OnBuyVipSuccess);
        return PurchaseProcessingResult.Complete;
    }
}
