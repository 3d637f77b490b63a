namespace LumoGame;

/// <summary>
/// Customers order at counters what the stores make. New orders come at fixed hours, every delivery earns points,
/// and the points of a week fill chests. Once all of them are emptied, the counters rest until the next week.
/// </summary>
public sealed partial class MallOrders(DodOvavManager mall) : MallTopic(mall)
{
    private const int SettingId = 1;

    private readonly DRDodOvavOrderSetting? setting = GetOrderSetting();
    private readonly List<DRDodOvavOrderSlot> counters = GetSortedOrderSlotConfigs();
    private readonly List<DRDodOvavOrderReward> chests = GetSortedOrderRewardConfigs();

    public bool IsUnlocked => GetOperatingStoreCount() >= setting?.UnlockStoreCount;

    public int UnlockStoreCount => setting?.UnlockStoreCount ?? 0;

    public DodOvavOrderData Record => Data.OrderData;

    private bool IsCurrentOrderCycleCompleted =>
        Record.CycleStartUnixSeconds > 0 && Record.CycleStartUnixSeconds == Record.CompletedCycleStartUnixSeconds;

    private int DailyLimit => Math.Max(1, setting!.MaxCompletedPerSlotPerDay);

    /// <summary>The counters that have opened, with what stands in their rows.</summary>
    private IEnumerable<(DRDodOvavOrderSlot Row, DodOvavOrderSlotData Slot)> OpenCounters =>
        from row in counters
        let slot = Record.Slots.Find(slot => slot.SlotId == row.Id)
        where slot is not null
        select (row, slot);

    public static List<DRDodOvavOrderSlot> GetSortedOrderSlotConfigs() =>
        [.. GameEntry.DataTable.Rows<DRDodOvavOrderSlot>().OrderBy(static row => row.Id)];

    /// <summary>The week's chests, the nearest first.</summary>
    public static List<DRDodOvavOrderReward> GetSortedOrderRewardConfigs() =>
        [.. GameEntry.DataTable.Rows<DRDodOvavOrderReward>().OrderBy(static row => row.RequiredServicePoint)];

    /// <summary>As the player counts: the reception is open from the start, but no shop.</summary>
    public static int ShopsAmong(int openStores) => Math.Max(0, openStores - 1);

    public IEnumerable<DodOvavOrderSlotSnapshot> LookAtAll() =>
        IsUnlocked ? OpenCounters.Select(counter => Look(counter.Row, counter.Slot)) : [];

    public bool TryLook(int slotId, out DodOvavOrderSlotSnapshot snapshot)
    {
        snapshot = TryFind(slotId, out var row, out var slot) ? Look(row, slot) : default;
        return slot is not null;
    }

    public DodOvavOrderProgressSnapshot LookAtProgress() => !IsUnlocked ? default
        : new(Record.ServicePoints, CycleStart, CycleStartAfter(1), NextHour(UtcNowSeconds),
            IsCurrentOrderCycleCompleted, Record.DailyFreeRefreshUsed, setting!.DailyFreeRefreshCount,
            Record.DailyAdRefreshUsed, setting.DailyAdRefreshLimit, setting.RefreshCoinCost, Record.ClaimedRewardIds);

    private static DRDodOvavOrderSetting? GetOrderSetting()
    {
        var rows = GameEntry.DataTable.Rows<DRDodOvavOrderSetting>();
        var row = rows.Find(SettingId) ?? rows.FirstOrDefault();
        if (row is null || row.RefreshHours.Any(DodOvavOrderTimeCalculator.IsHour)) return row;
        Log.Error("No customer can order: RefreshHours names no hour of the day.");
        return null;
    }

    private int GetOperatingStoreCount() => Data.CompletedFloorIds.Count;

    private bool TryFind(int slotId, [NotNullWhen(true)] out DRDodOvavOrderSlot? row,
        [NotNullWhen(true)] out DodOvavOrderSlotData? slot)
    {
        (row, slot) = OpenCounters.FirstOrDefault(counter => counter.Row.Id == slotId);
        return slot is not null;
    }

    /// <summary>The goods stand in the order in which their stores open.</summary>
    private DodOvavOrderSlotSnapshot Look(DRDodOvavOrderSlot row, DodOvavOrderSlotData slot) => new(slot.SlotId,
        slot.OrderSerialId, slot.AvatarId,
        (DodOvavOrderQuality)row.OrderQuality, slot.State, row.ServicePoint, slot.CompletedToday,
        RefreshAt(slot), Math.Max(0, RefreshAt(slot) - UtcNowSeconds),
        [.. slot.Items.OrderBy(static item => UnlockOrder(item.ProductId))
            .Select(static item => new DodOvavProductAmount(item.ProductId, item.Count))]);

    /// <summary>The hours follow the player over time zones, also those that were noted before a flight.</summary>
    private long RefreshAt(DodOvavOrderSlotData slot) =>
        slot is { RefreshAtUnixSeconds: > 0, State: not DodOvavOrderSlotState.DailyLimitReached }
            ? HourEnds ?? 0
            : slot.RefreshAtUnixSeconds;

    private static int UnlockOrder(int productId) =>
        FloorRows.Where(floor => floor.ProductId == productId).Select(static floor => floor.FloorLevel)
            .DefaultIfEmpty(int.MaxValue).Min();

    /// <param name="slotId">0 for all counters.</param>
    private static void NotifyOrderChanged(int slotId) => Tell(Constant.Event.OnDodOvavOrderChanged, slotId);
}
