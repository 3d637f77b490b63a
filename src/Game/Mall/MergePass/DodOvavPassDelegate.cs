namespace LumoGame;

/// <summary>Opens the premium row of a floor's pass.</summary>
public sealed class DodOvavPassDelegate : PurchaseHandleDelegate, IProductKind
{
    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.DodOvavPass;

    private static DodOvavMergePassManager Pass => DodOvavMergePassManager.Instance;

    public bool Includes(DRShop row) => row.Is(ShopType.dodOvav_pass);

    /// <summary>It brings gift boxes, which nobody can open once the last floor is full.</summary>
    public bool HasUse(DRShop row) => DodOvavManager.Instance.HasAvailableMergeContent()
        && Pass.TryGetPurchaseShop(Pass.Record.currentFloorId, out var forSale) && forSale.Id == row.Id;

    public List<RewardItem> GoodsOf(DRShop row) => Pass.PremiumRewards(Pass.Record.currentFloorId);

    /// <summary>What no pass can take now stays with the store, which brings it again at the next start.</summary>
    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        if (!delivery.Attempt(() => Pass.RecordPurchaseSuccess(delivery.Row.Id, delivery.Add)))
            return PurchaseProcessingResult.Pending;
        delivery.Count();
        delivery.ReportReward();
        delivery.RecordPayment();
        delivery.Present();
        return PurchaseProcessingResult.Complete;
    }
}
