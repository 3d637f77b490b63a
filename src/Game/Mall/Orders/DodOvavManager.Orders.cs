namespace LumoGame;

public sealed partial class DodOvavManager
{
    public bool IsOrderSystemUnlocked => false;

    public DodOvavOrderFirstGuideState FirstOrderGuideState => DodOvavOrderFirstGuideState.None;

    public int FirstOrderGuideSlotId => 0;

    public int GetOrderUnlockStoreCount() => 0;

    /// <summary>Brings the orders up to the present hour; tells whether anything changed.</summary>
    public bool SettleOrders() => false;

    public void FillOrderSlotSnapshots(List<DodOvavOrderSlotSnapshot> snapshots) => snapshots.Clear();

    public bool TryGetOrderSlotSnapshot(int slotId, out DodOvavOrderSlotSnapshot snapshot)
    {
        snapshot = default;
        return false;
    }

    public DodOvavOrderProgressSnapshot GetOrderProgressSnapshot() => default;

    public bool CanCompleteOrder(int slotId, out DodOvavOrderCompleteResult result)
    {
        result = DodOvavOrderCompleteResult.SlotNotUnlocked;
        return false;
    }

    public bool TryCompleteOrder(int slotId, out DodOvavOrderCompleteResult result) => CanCompleteOrder(slotId, out result);

    public bool TryRefreshOrder(int slotId, DodOvavOrderManualRefreshType refreshType, out DodOvavOrderRefreshResult result)
    {
        result = DodOvavOrderRefreshResult.SlotNotUnlocked;
        return false;
    }

    public bool TryClaimOrderReward(int rewardId, Action<List<RewardItem>>? onGranted) => false;

    public string GetOrderRewardText(DRDodOvavOrderReward? config) => "";

    public bool HasClaimableOrderEntry() => false;

    public bool HasCompletableOrder() => false;

    public DodOvavOrderFirstGuideState PrepareFirstOrderGuide() => DodOvavOrderFirstGuideState.None;

    public bool IsFirstGuideOrderSlot(int slotId) => false;

    public bool CompleteFirstOrderGuide() => false;
}
