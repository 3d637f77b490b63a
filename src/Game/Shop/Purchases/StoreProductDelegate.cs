namespace LumoGame;

/// <summary>A feature's share in an ordinary purchase, which it may know by its row. It is found by itself.</summary>
public interface IStoreProductRule
{
    /// <summary>What the product brings in place of its row's rewards.</summary>
    List<RewardItem>? RewardsOf(DRShop row) => null;

    /// <summary>A form that stands in for the reward popup: the same class in a layout of the feature's own.</summary>
    UIFormType? PopupOf(DRShop row) => null;

    /// <summary>Comes once for each purchase, in the frame of the grant.</summary>
    void OnGranted(DRShop row);
}

/// <summary>Every ordinary product: its rewards are granted, and shown in the reward popup.</summary>
public sealed class StoreProductDelegate : PurchaseHandleDelegate
{
    private const string PurchaseBigGift = "PurchaseBigGift", PurchaseBigGiftState = "PurchaseBigGiftState";
    private const int SalePopup = 9, NewPlayerGift = 10;
    private const float FirstPurchaseBonus = 1.2f, WatchSeconds = 3;

    private readonly IReadOnlyList<IStoreProductRule> rules = PlugIns.Make<IStoreProductRule>();

    public override IAPPurchaseHandleCode Code => IAPPurchaseHandleCode.StoreProduct;

    public override string MissingRowReason => "StoreProductNofound";

    public override PurchaseProcessingResult ProcessPurchaseDelegated(Delivery delivery)
    {
        var row = delivery.Row;
        delivery.Count();
        delivery.RecordPayment();
        ProcessIAPDataItemModel(delivery);
        if (row.Is(ShopType.hots_gift) && !ShopManager.Instance.ContainLifeReward(row.Reward))
        {
            GameEntry.Setting.SetString(PurchaseBigGift, $"{TimeUtils.GetTimeStamp(true)}");
            GameEntry.Setting.SetBool(PurchaseBigGiftState, true);
        }
        foreach (var rule in rules) delivery.Once(() => rule.OnGranted(row));
        var atStart = GameEntry.Procedure.CurrentProcedure is ProcedurePreload;
        if (atStart) TLog.purchase_then_restart();
        delivery.ReportReward(atStart);
        delivery.Present(rules.Select(rule => rule.PopupOf(row)).FirstOrDefault(static own => own is not null)
            ?? UIFormType.PurchaseSuccessDialogExp);
        return PurchaseProcessingResult.Complete;
    }

    private void ProcessIAPDataItemModel(Delivery delivery)
    {
        var (productId, order) = (delivery.Row.PurchaseId, delivery.Purchase.TransactionId);
        var record = $"purchase_{productId}_{TimeUtils.GetTimeStamp(true)}";
        RecordFailStateHelper.AddRecordName(record, productId);
        ServiceClock.After(WatchSeconds, () => TryRecordRewardFail(record, productId, order));
        var granted = delivery.Grant(() => RewardsOf(delivery.Row), delivery.Request.sourceType switch
        {
            SalePopup => "sale_popup",
            NewPlayerGift => "new_player_gift",
            _ => "store",
        });
        if (granted.Count > 0) TLog.Store_reward_v2("success", productId, null);
        RecordFailStateHelper.RemoveRecordName(record);
    }

    private List<RewardItem> RewardsOf(DRShop row)
    {
        var rewards = rules.Select(rule => rule.RewardsOf(row)).FirstOrDefault(static own => own is not null)
            ?? row.Rewards();
        // This purchase is counted already.
        if (row.Is(ShopType.diamond_gift) && ShopManager.Instance.GetPurchaseCount(row.Id) <= 1)
            foreach (var reward in rewards) reward.rewardNum = (int)(reward.rewardNum * FirstPurchaseBonus);
        return rewards;
    }

    private static void TryRecordRewardFail(string record, string productId, string order)
    {
        if (!RecordFailStateHelper.ContainRecordName(record)) return;
        TLog.Store_reward_v2("fail", productId, order);
        RecordFailStateHelper.RemoveRecordName(record);
    }
}
