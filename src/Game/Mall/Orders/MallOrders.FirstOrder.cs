/*
 * Leads the player through the first order. PrepareLesson takes a counter that has an order, gives
 * it one for two products and fills up the warehouse to match. While it waits, Ensure,
 * PrepareLesson and BeginCycle repair it through EnsureFirstGuideOrderReady. Deliver then moves
 * the state to ShowMilestoneReward, and EndLesson closes it.
 */
using static LumoGame.DodOvavOrderFirstGuideState;

namespace LumoGame;

// The first order is a lesson: whatever it asks for lies in the warehouse, and it waits until it is delivered.
public sealed partial class MallOrders
{
    private const int GoodsOfLesson = 2;

    /// <summary>
    /// True just while the delivery is awaited. The hourly refresh, the new week and Replace ask
    /// this to leave the lesson's order alone.
    /// </summary>
    public bool IsFirstGuideOrderSlot(int slotId) =>
        Record.FirstGuideState == DeliverFirstOrder && Record.FirstGuideSlotId == slotId;

    /// <summary>Begins the lesson if it can, and brings its order up to date.</summary>
    public DodOvavOrderFirstGuideState PrepareLesson()
    {
        if (IsUnlocked && (Record.FirstGuideState == None ? TryPrepareFirstGuideOrder() : EnsureFirstGuideOrderReady()))
        {
            Mall.Save();
            Tell(Constant.Event.OnDodOvavWarehouseChanged);
            NotifyOrderChanged(Record.FirstGuideSlotId);
        }
        return Record.FirstGuideState;
    }

    public bool EndLesson()
    {
        // In any other state nothing is saved or told, so a repeated call does no harm.
        if (Record.FirstGuideState != ShowMilestoneReward) return false;
        Record.FirstGuideState = Completed;
        Mall.Save();
        NotifyOrderChanged(0);
        return true;
    }

    private bool TryPrepareFirstGuideOrder()
    {
        var (row, slot) =
            OpenCounters.FirstOrDefault(static counter => counter.Slot.State == DodOvavOrderSlotState.Active);
        // The state changes only once the order is placed; until then it stays None and the next
        // call tries again.
        if (slot is null || !TryPlaceFirstOrder(row, slot)) return false;
        Record.FirstGuideState = DeliverFirstOrder;
        Record.FirstGuideSlotId = slot.SlotId;
        return true;
    }

    /// <summary>
    /// Goods that were used otherwise come back; an order that was lost is made anew. Tells whether that was needed.
    /// </summary>
    private bool EnsureFirstGuideOrderReady()
    {
        if (Record.FirstGuideState != DeliverFirstOrder || !TryFind(Record.FirstGuideSlotId, out var row, out var slot))
            return false;
        // Also rebuilt when one of its products is no longer known, since that could not be
        // restocked.
        if (slot.State != DodOvavOrderSlotState.Active || slot.Items.Count != GoodsOfLesson
            || !slot.Items.TrueForAll(IsMade))
            return TryPlaceFirstOrder(row, slot);
        return TryEnsureFirstGuideWarehouseProducts(slot.Items, out var added) && added;
    }

    private bool TryPlaceFirstOrder(DRDodOvavOrderSlot row, DodOvavOrderSlotData slot)
    {
        // The goods come first, so a full warehouse leaves the counter as it was.
        if (!TryBuildFirstGuideOrder(row, out var order) || !TryEnsureFirstGuideWarehouseProducts(order.Items, out _))
            return false;
        ApplyGeneratedOrder(row, slot, order, UtcNowSeconds);
        return true;
    }

    private bool TryBuildFirstGuideOrder(DRDodOvavOrderSlot row, [NotNullWhen(true)] out DodOvavGeneratedOrder? order)
    {
        // These weights always give two products if the stores make at least two. With a single
        // one the order has one item, and the lesson doesn't begin.
        var request = RequestFor(row) with { OneItemWeight = 0, TwoItemWeight = 1 };
        return DodOvavOrderGenerator.TryGenerate(request, App.Current.Rules, out order)
            && order.Items.Count == GoodsOfLesson;
    }

    /// <summary>False while the warehouse has no room for them.</summary>
    private bool TryEnsureFirstGuideWarehouseProducts(List<DodOvavOrderItemData> items, out bool added)
    {
        added = false;
        // Only products not in stock need a new place. If 3 of one are asked with 1 there, and 2
        // of another with none, one free place is enough, and 2 of each are added.
        if (items.Count(item => Topics.Warehouse.Count(item.ProductId) == 0) > Mall.WarehouseRemainingSlotCount)
            return false;
        var lacking = items.FindAll(item => Topics.Warehouse.Count(item.ProductId) < item.Count);
        foreach (var item in lacking)
            Topics.Warehouse.TryAddWarehouseProductWithoutSave(item.ProductId,
                item.Count - Topics.Warehouse.Count(item.ProductId));
        added = lacking.Count > 0;
        return true;
    }

    private static bool IsMade(DodOvavOrderItemData item) => MallWarehouse.Product(item.ProductId) is not null;
}
