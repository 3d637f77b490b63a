/*
 * Keeps orders in step with the clock and with the stores. Ensure repairs the record, starts the
 * first week and gives new stores their counters; SettleOrders turns the day and the hour;
 * BeginCycle pays what is due and starts a new week. New orders for the counters are drawn by the
 * generator from what the open stores make, and ApplyGeneratedOrder writes them into the slot.
 * Days must turn before hours, because the hour skips counters that have reached their daily
 * limit.
 */
using static LumoGame.DodOvavOrderSlotState;
using Times = LumoGame.DodOvavOrderTimeCalculator;

namespace LumoGame;

// What time and new stores bring.
public sealed partial class MallOrders
{
    private const int AvatarCount = 8;

    /// <summary>
    /// Counts from the last settled hour, not from now, so it lies in the past once an hour has
    /// struck that SettleOrders hasn't handled.
    /// </summary>
    public long? HourEnds => IsUnlocked ? NextHour(Record.LastSettledRefreshNodeUnixSeconds) : null;

    public long? CycleEnds => IsUnlocked ? CycleStartAfter(1) : null;

    /// <summary>
    /// At least one day, as BeginCycle divides by it.
    /// </summary>
    private int CycleDays => Math.Max(1, setting!.CycleDays);

    /// <summary>The midnight at which the week began, where the player is by now.</summary>
    private long CycleStart => TimeUtils.Midnight(TimeUtils.DateOf(Record.CycleDateKey));

    public override bool Ensure()
    {
        var changed = OrderRepair.Repair(Record);
        if (!IsUnlocked) return changed;
        // The single bars matter: each step has to run even if an earlier one changed something.
        // Begin goes first, so that the week exists before counters open in it.
        return changed | Begin(UtcNowSeconds) | OpenNewCounters(UtcNowSeconds) | EnsureFirstGuideOrderReady()
            | EnsureUniqueOrderAvatars();
    }

    /// <summary>Brings the orders up to the present hour.</summary>
    public void SettleOrders()
    {
        // Again a single bar, so a new day doesn't keep the hour from being settled. The day goes
        // first and frees the counters that the hour then fills.
        if (IsUnlocked && BeginDay(UtcNowSeconds) | BeginHour(UtcNowSeconds)) SaveAndTell();
    }

    /// <summary>
    /// However long the player was away, cycles begin in the rhythm of the first. Chests that were reached are paid.
    /// </summary>
    public void BeginCycle()
    {
        // Chests are paid before points and opened ids are cleared, or nothing would be due any
        // more.
        ItemManager.Instance.GetRewards([.. chests.FindAll(IsDue).SelectMany(EmptyChest)], RewardSource, notify: true);
        // Whole cycles only: with 7 days and 16 gone by, 16 / 7 is 2, and the new week starts 14
        // days after the old one.
        BeginCycleAt(CycleStartAfter(Times.GetElapsedLocalDays(CycleStart, UtcNowSeconds) / CycleDays));
        // With no hour settled, the one that struck last brings new orders to all counters.
        Record.ServicePoints = 0;
        Record.CompletedCycleStartUnixSeconds = 0;
        Record.LastSettledRefreshNodeUnixSeconds = 0;
        Record.ClaimedRewardIds.Clear();
        foreach (var slot in Record.Slots.Where(slot => !IsFirstGuideOrderSlot(slot.SlotId)))
            Clear(slot, WaitingRefresh, refreshAt: 0);
        BeginDay(UtcNowSeconds);
        BeginHour(UtcNowSeconds);
        // Once the week was completed no counters opened, so stores added since then get theirs
        // here.
        OpenNewCounters(UtcNowSeconds);
        if (EnsureFirstGuideOrderReady()) Tell(Constant.Event.OnDodOvavWarehouseChanged);
        SaveAndTell();
    }

    private void SaveAndTell()
    {
        Mall.Save();
        NotifyOrderChanged(0);
    }

    /// <summary>The hours before the first customer don't count.</summary>
    private bool Begin(long now)
    {
        if (Record is { Initialized: true, CycleDateKey: > 0 }) return false;
        BeginCycleAt(Times.GetLocalDayStartUnixSeconds(now));
        Record.Initialized = true;
        Record.CurrentDateKey = Times.GetLocalDateKey(now);
        // If the hours were 8 and 20 and the player came at 13, the one at 8 counts as settled and
        // 20 is the first to refresh.
        Record.LastSettledRefreshNodeUnixSeconds = LatestHour(now);
        return true;
    }

    private void BeginCycleAt(long midnight)
    {
        // Both values name the same midnight, but CycleStart reads the date key alone.
        Record.CycleStartUnixSeconds = midnight;
        Record.CycleDateKey = Times.GetLocalDateKey(midnight);
    }

    private bool BeginDay(long now)
    {
        var today = Times.GetLocalDateKey(now);
        // Keys compare like dates, 20300304 before 20300305. A clock set back gives a smaller key
        // and resets nothing.
        if (Record.CurrentDateKey >= today) return false;
        Record.CurrentDateKey = today;
        Record.DailyFreeRefreshUsed = 0;
        Record.DailyAdRefreshUsed = 0;
        foreach (var slot in Record.Slots)
        {
            slot.CompletedToday = 0;
            // Only the state changes here; the order itself comes with the next hour that
            // BeginHour settles.
            if (slot.State == DailyLimitReached) slot.State = WaitingRefresh;
        }
        return true;
    }

    private long CycleStartAfter(int cycles) =>
        Times.GetLocalDayStartUnixSeconds(Times.AddLocalDays(CycleStart, CycleDays * cycles));

    /// <summary>
    /// Of the hours that struck while nobody looked, only the last brings orders. After the last chest none does.
    /// </summary>
    private bool BeginHour(long now)
    {
        var hour = LatestHour(now);
        if (Record.LastSettledRefreshNodeUnixSeconds >= hour) return false;
        // Noted before the completed week is checked, so the hour is spent even if it brings
        // nothing.
        Record.LastSettledRefreshNodeUnixSeconds = hour;
        if (IsCurrentOrderCycleCompleted) return true;
        foreach (var (row, slot) in OpenCounters)
        {
            // A counter that is replaced hourly loses even an undelivered order; the others get a
            // new one only when they are waiting.
            if (!IsFirstGuideOrderSlot(slot.SlotId) && slot.CompletedToday < DailyLimit
                && (IsReplacedHourly(row) || slot.State == WaitingRefresh))
                TryGenerateAndApplyOrder(row, slot, now);
        }
        return true;
    }

    private bool OpenNewCounters(long now)
    {
        if (IsCurrentOrderCycleCompleted) return false;
        var before = Record.Slots.Count;
        foreach (var row in counters)
        {
            if (row.UnlockStoreCount > GetOperatingStoreCount() || TryFind(row.Id, out _, out _)) continue;
            // The counter is added even if no order can be made for it, and then waits for an hour
            // to bring one.
            Record.Slots.Add(new() { SlotId = row.Id });
            TryGenerateAndApplyOrder(row, Record.Slots[^1], now);
        }
        return Record.Slots.Count > before;
    }

    private bool TryGenerateAndApplyOrder(DRDodOvavOrderSlot row, DodOvavOrderSlotData slot, long now)
    {
        if (!DodOvavOrderGenerator.TryGenerate(RequestFor(row), App.Current.Rules, out var order)) return false;
        ApplyGeneratedOrder(row, slot, order, now);
        return true;
    }

    /// <summary>
    /// Overwrites whatever the slot held, but leaves CompletedToday, so replacing a customer
    /// doesn't touch the daily limit.
    /// </summary>
    private void ApplyGeneratedOrder(DRDodOvavOrderSlot row, DodOvavOrderSlotData slot,
        DodOvavGeneratedOrder order, long now)
    {
        slot.State = Active;
        slot.Items = order.Items;
        slot.AvatarId = PickOrderAvatarId(slot);
        slot.OrderSerialId = Record.NextOrderSerialId++;
        slot.RefreshAtUnixSeconds = IsReplacedHourly(row) ? NextHour(now) : 0;
    }

    private DodOvavOrderGenerationRequest RequestFor(DRDodOvavOrderSlot row) => new(row.OneItemWeight,
        row.TwoItemWeight, setting!.NormalBaseWeight, setting.InventoryWeightFactor, setting.AdvancedRecentStoreCount,
        (DodOvavOrderSelectionPolicy)row.SelectionPolicy, BuildOrderProductCandidates(),
        GameEntry.DataTable.Rows<DRDodOvavOrderAmountRule>());

    /// <summary>What the open stores make.</summary>
    private IEnumerable<DodOvavOrderProductCandidate> BuildOrderProductCandidates() =>
        from id in Data.CompletedFloorIds
        let floor = FloorRows.Find(id)
        where floor is not null && MallWarehouse.Product(floor.ProductId) is not null
        select new DodOvavOrderProductCandidate(floor.ProductId, floor.FloorLevel,
            Topics.Warehouse.Count(floor.ProductId));

    /// <summary>No two customers who wait look alike, as long as there are faces enough.</summary>
    private int PickOrderAvatarId(DodOvavOrderSlotData slot)
    {
        var others = Record.Slots.Where(other => other != slot && other.State == Active)
            .Select(static other => other.AvatarId).ToHashSet();
        return DodOvavOrderGenerator.TryPickUniqueAvatar(AvatarCount, others, App.Current.Rules, out var face)
            ? face
            : 1;
    }

    /// <summary>
    /// The first counter with a face keeps it. With 3, 3 and 5 the second gets one that is neither
    /// 3 nor 5. If the faces run out, the fallback 1 counts as a change only if it was not yet
    /// seen.
    /// </summary>
    private bool EnsureUniqueOrderAvatars()
    {
        var changed = false;
        HashSet<int> seen = [];
        foreach (var (_, slot) in OpenCounters.Where(static counter => counter.Slot.State == Active))
        {
            if (slot.AvatarId is >= 1 and <= AvatarCount && seen.Add(slot.AvatarId)) continue;
            slot.AvatarId = PickOrderAvatarId(slot);
            changed |= seen.Add(slot.AvatarId);
        }
        return changed;
    }

    private static void Clear(DodOvavOrderSlotData slot, DodOvavOrderSlotState state, long refreshAt)
    {
        slot.State = state;
        slot.RefreshAtUnixSeconds = refreshAt;
        slot.AvatarId = 0;
        slot.Items = [];
    }

    private static bool IsReplacedHourly(DRDodOvavOrderSlot row) =>
        row.RefreshPolicy == (int)DodOvavOrderRefreshPolicy.FixedNode;

    /// <summary>
    /// An hour that strikes right now is already the latest, while NextHour looks strictly later,
    /// so the two never give the same hour for one moment.
    /// </summary>
    private long LatestHour(long now) => Times.GetLatestRefreshNodeUnixSeconds(now, setting!.RefreshHours);

    private long NextHour(long now) => Times.GetNextRefreshNodeUnixSeconds(now, setting!.RefreshHours);
}
