namespace LumoGame;

/// <summary>Hands out one kind of product. It lives with its feature, and is found by itself.</summary>
public abstract class PurchaseHandleDelegate
{
    public abstract IAPPurchaseHandleCode Code { get; }

    /// <summary>What the analytics hear when the shop table has lost the product.</summary>
    public virtual string MissingRowReason => "OrderModelNofound";

    /// <summary>
    /// After Pending, or an exception, the buyer hears of a failure and the store delivers again later.
    /// </summary>
    public abstract PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery);
}

/// <summary>
/// A paid purchase in a handler's hands. Steps that went through at an earlier delivery of it are passed over,
/// so a handler takes the same steps in the same order every time.
/// </summary>
public sealed class Delivery(PurchaseEventArgs purchase, DRShop row, PurchaseRequest request, PurchaseLedger ledger)
{
    private readonly PurchaseLedger.Entry entry = ledger.Open(purchase);
    private int step;

    public PurchaseEventArgs Purchase => purchase;

    public DRShop Row => row;

    public PurchaseRequest Request => request;

    public void Once(Action act) => Attempt(() =>
    {
        act();
        return true;
    });

    /// <summary>
    /// A step that may refuse. The handler then ends with Pending, and this step is the first of the next delivery.
    /// </summary>
    public bool Attempt(Func<bool> act)
    {
        if (step++ < entry.StepsDone) return true;
        if (!act()) return false;
        entry.StepsDone = step;
        return true;
    }

    public void Count() => Once(() => ShopManager.Instance.AddPurchaseCount(row.Id));

    public void RecordPayment() => Once(() => IAPManager.RecordStorePaymentWhenSucceed(this));

    /// <summary>Grants the list one by one, without telling the counters, and returns it.</summary>
    public List<RewardItem> Grant(Func<List<RewardItem>> rewards, string source)
    {
        entry.Rewards ??= rewards();
        foreach (var reward in entry.Rewards) Once(() => ItemManager.Instance.GetReward(reward, source));
        return entry.Rewards;
    }

    /// <summary>For a step in which a feature grants by itself: what that was is shown with the rest.</summary>
    public void Add(IEnumerable<RewardItem> granted) => entry.FromFeatures.AddRange(granted);

    /// <summary>
    /// The buyer hears of it, and everything granted is shown: on the buyer's screen if that takes it over now, else in
    /// the reward popup.
    /// </summary>
    public void Present(UIFormType popup = UIFormType.PurchaseSuccessDialogExp) => Once(() =>
    {
        var granted = (entry.Rewards ?? []).Concat(entry.FromFeatures).Summed();
        if (granted.Count > 0) IAPManager.Guarded(() => Show(granted, popup));
        IAPManager.Guarded(() => request.rewardedAction?.Invoke(purchase.productId));
        if (granted.Count == 0) TellSeen();
    });

    public void ReportReward(bool atStart = false) =>
        TLog.store_reward(purchase.productId, purchase.TransactionId, atStart ? 1 : 0);

    private void Show(List<RewardItem> granted, UIFormType popup)
    {
        if (request.Showing?.Invoke(granted) == true) return;
        UIManager.ShowGranted(new PurchaseSuccessDialog.Data
        {
            shopData = row,
            rewardItems = granted,
            CloseAction = TellSeen,
            AutoHideTop = request.PurchaseSuccessDialogAutoRemoveHighLight,
        }, popup, request.PurchaseSuccessDialogEnterMutexQueue, isLate: request.IsUnasked);
    }

    private void TellSeen()
    {
        IAPManager.Guarded(request.PurchaseSuccessDialogCloseAction);
        IAPManager.Guarded(ShopDialog.TellBought);
    }
}
