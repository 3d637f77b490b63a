/*
 * Handles a bought spin of the great wheel: the product's distance from the first one is its rank,
 * and the manager draws and grants by that rank.
 */
namespace LumoGame;

/// <summary>A paid spin. The wheel that sold it turns to the prize, if it still can.</summary>
public sealed class LuckySpinDelegate : PurchaseHandleDelegate, IProductKind
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.LuckySpin;

    public bool Includes(DRShop row) => row.Is(ShopType.lucky_spin);

    public bool HasUse(DRShop row) => !LuckySpinManager.Instance.ProIsFull;

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        var spin = LuckySpinManager.Instance;
        delivery.Count();
        delivery.ReportReward();
        delivery.Once(() =>
        {
            // Each call of GetProSpinIndex grants a prize, so it stays inside Once. Product 47 has
            // rank 2.
            var cell = spin.GetProSpinIndex(LuckySpinManager.RankOf(delivery.Row));
            delivery.Add([LuckySpinPrizes.Pro(cell)]);
        });
        delivery.Present();
        delivery.RecordPayment();
        return PurchaseProcessingResult.Complete;
    }
}
