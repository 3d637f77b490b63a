namespace LumoGame;

/// <summary>
/// A paid spin. The wheel that asked for it draws in its callback. Without one, or when that wheel was emptied
/// meanwhile, the prize is owed.
/// </summary>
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
            if (delivery.Request.rewardedAction is null || spin.ProIsFull) spin.OwePaidSpin(delivery.Row);
            else delivery.TellRewarded();
        });
        delivery.RecordPayment();
        if (UIManager.TryGetMainPageUI(out _)) GameEntry.UI.OpenInTurn(LuckySpinManager.PayOwedSpins);
        return PurchaseProcessingResult.Complete;
    }
}
