/*
 * Delivers a bought fortune boost: it marks the plan as bought, adds what a late purchase pays at
 * once, then reports, records and presents the delivery.
 */
namespace LumoGame;

/// <summary>Opens the ladder of the fortune boost.</summary>
public sealed class FortuneBoostDelegate : PurchaseHandleDelegate, IProductKind
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.FortuneBoost;

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    public bool Includes(DRShop row) => row.Is(ShopType.fortuneBoost);

    public bool HasUse(DRShop row) => !Boost.WasBought;

    public List<RewardItem> GoodsOf(DRShop row) => Boost.ReachedRewards;

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        delivery.Once(Boost.PurchaseFortuneBoostSuccess);
        // This must follow the purchase mark, because Claim finds no claimable step until
        // WasBought is true.
        delivery.Once(() => delivery.Add(Boost.PayLatePurchase()));
        delivery.Count();
        delivery.ReportReward();
        delivery.RecordPayment();
        delivery.Present();
        return PurchaseProcessingResult.Complete;
    }
}
