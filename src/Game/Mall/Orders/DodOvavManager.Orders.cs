/*
 * Gives the rest of the game its way into the mall's orders. The calls pass to the MallOrders that
 * Topics holds, which keeps the record, applies the rules, saves and sends the notices. Where an
 * action can be refused, its result code becomes a bool, and the out parameter keeps the reason.
 */
namespace LumoGame;

public sealed partial class DodOvavManager
{
    public bool IsOrderSystemUnlocked => Orders.IsUnlocked;

    public DodOvavOrderFirstGuideState FirstOrderGuideState => Orders.Record.FirstGuideState;

    public int FirstOrderGuideSlotId => Orders.Record.FirstGuideSlotId;

    private MallOrders Orders => Topics.Orders;

    public int GetOrderUnlockStoreCount() => Orders.UnlockStoreCount;

    public void FillOrderSlotSnapshots(List<DodOvavOrderSlotSnapshot> snapshots)
    {
        // The caller's list is emptied and refilled, so one list can serve again and again.
        ArgumentNullException.ThrowIfNull(snapshots);
        snapshots.Clear();
        snapshots.AddRange(Orders.LookAtAll());
    }

    public bool TryGetOrderSlotSnapshot(int slotId, out DodOvavOrderSlotSnapshot snapshot) =>
        Orders.TryLook(slotId, out snapshot);

    public DodOvavOrderProgressSnapshot GetOrderProgressSnapshot() => Orders.LookAtProgress();

    /// <summary>
    /// Runs the check that Deliver runs first, but hands nothing over.
    /// </summary>
    public bool CanCompleteOrder(int slotId, out DodOvavOrderCompleteResult result) =>
        (result = Orders.CheckDelivery(slotId)) == DodOvavOrderCompleteResult.Success;

    public bool TryCompleteOrder(int slotId, out DodOvavOrderCompleteResult result) =>
        (result = Orders.Deliver(slotId)) == DodOvavOrderCompleteResult.Success;

    public bool TryRefreshOrder(int slotId, DodOvavOrderManualRefreshType refreshType,
        out DodOvavOrderRefreshResult result) =>
        (result = Orders.Replace(slotId, refreshType)) == DodOvavOrderRefreshResult.Success;

    /// <summary>
    /// False, with no callback, for a chest that is unknown, out of reach, already opened or empty.
    /// </summary>
    public bool TryClaimOrderReward(int rewardId, Action<List<RewardItem>>? onGranted) =>
        Orders.OpenChest(rewardId, onGranted);

    public string GetOrderRewardText(DRDodOvavOrderReward? config) => MallOrders.RewardText(config);

    /// <summary>Whether the entry wears a dot.</summary>
    public bool HasClaimableOrderEntry() => Orders.HasNews();

    public bool HasCompletableOrder() => Orders.HasDeliverableOrder();

    /// <summary>
    /// More than a query: it may place an order, add goods to the warehouse and save.
    /// </summary>
    public DodOvavOrderFirstGuideState PrepareFirstOrderGuide() => Orders.PrepareLesson();

    public bool CompleteFirstOrderGuide() => Orders.EndLesson();
}
