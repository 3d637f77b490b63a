/*
 * Runs the stores' batches, with one clock for a store in ProductionStates and the goods
 * themselves in the warehouse topic. Look checks a store and builds the snapshot that the other
 * methods work on. Collect takes a finished batch and Hurry an unfinished one; both go through
 * Store, which books the goods, restarts the clock and saves. Listeners are told after that, when
 * the record is complete. FinishBatches and BeginDay keep the times behind BatchEnds and DayEnds
 * up to date.
 */
using static LumoGame.DodOvavProductionCollectResult;
using Payment = LumoGame.DodOvavProductionAccelerationPayment;

namespace LumoGame;

/// <summary>
/// Each open store makes a batch of goods, and waits with it until it is fetched. A batch can be hurried into the
/// warehouse.
/// </summary>
public sealed class MallProduction(DodOvavManager mall) : MallTopic(mall)
{
    private const int SecondsPerHour = 3600, DailyAdLimit = 3, CoinCost = 200;

    /// <summary>When the next batch is ready.</summary>
    public long? BatchEnds => Data.ProductionStates.Where(static clock => clock.ReadyAtUnixSeconds > 0)
        .Min(static clock => (long?)clock.ReadyAtUnixSeconds);

    /// <summary>When the day's films are forgotten.</summary>
    public long DayEnds => TimeUtils.Midnight(TimeUtils.DateOf(Data.ProductionAccelerationDateKey).AddDays(1));

    private static UserProxy Player => ProxyManager.userProxy;

    /// <summary>Gives every open store its clock.</summary>
    public override bool Ensure()
    {
        var clocks = Data.ProductionStates;
        // Drops clocks without a valid floor and, where a floor has several, all but the last: of
        // 101, 102, 101 the first goes.
        var wrong = clocks.RemoveAll(clock => clock.FloorId < 1
            || clocks.FindLast(other => other.FloorId == clock.FloorId) != clock);
        // Count is used for its effect: it visits every open store, and EnsureProductionState adds
        // the missing clocks on the way. Any would stop at the first one added.
        var started = Data.CompletedFloorIds.Count(EnsureProductionState);
        return wrong + started > 0;
    }

    /// <summary>The clock of a store with a batch that is ready stands at 0, as that of a new one.</summary>
    public void FinishBatches()
    {
        // BatchEnds skips clocks at 0, so a finished batch no longer holds the place of the next
        // one to wait for.
        foreach (var clock in Data.ProductionStates.Where(static clock => clock.ReadyAtUnixSeconds <= UtcNowSeconds))
            clock.ReadyAtUnixSeconds = 0;
        Mall.Save();
        Tell(Constant.Event.OnDodOvavProductionChanged, Data.CurrentFloorId);
    }

    /// <summary>
    /// The date key and the count belong together: DayEnds is worked out from the key, so renewing
    /// it moves the end to the next midnight.
    /// </summary>
    public void BeginDay()
    {
        Data.ProductionAccelerationDateKey = TimeUtils.DayNumber(TimeUtils.Now);
        Data.DailyProductionAccelerationAdUsed = 0;
        Mall.Save();
    }

    /// <summary>A new store has its first batch ready at once. False if it has a clock.</summary>
    public bool EnsureProductionState(int floorId)
    {
        // An existing clock is left alone, so a running batch is not reset. Saving is left to the
        // caller.
        if (Data.ProductionStates.Exists(clock => clock.FloorId == floorId)) return false;
        Data.ProductionStates.Add(new() { FloorId = floorId });
        return true;
    }

    public bool TryLook(int floorId, out DodOvavProductionSnapshot batch) => Look(floorId, out batch) == Success;

    /// <summary>All stores that make something, at this moment.</summary>
    public IEnumerable<DodOvavProductionSnapshot> LookAtAll()
    {
        // Runs while the caller loops, so CompletedFloorIds must not change in between. Stores
        // that Look refuses are left out.
        foreach (var id in Data.CompletedFloorIds)
            if (TryLook(id, out var batch)) yield return batch;
    }

    /// <summary>
    /// If the warehouse refuses, the clock is not touched, so the batch stays ready and can be
    /// fetched later.
    /// </summary>
    public DodOvavProductionCollectResult Collect(int floorId)
    {
        var result = Look(floorId, out var batch);
        if (result != Success) return result;
        if (!batch.IsReady) return NotReady;
        result = Store(batch);
        if (result != Success) return result;
        Topics.Reports.TellActiveDay(floorId);
        TellStored(batch);
        return Success;
    }

    /// <summary>
    /// True says that the store has a batch, not that it may be hurried; CheckHurry decides that.
    /// </summary>
    public bool TryLookAtHurry(int floorId, out DodOvavProductionAccelerationSnapshot hurry)
    {
        var found = TryLook(floorId, out var batch);
        hurry = found ? new(batch, Data.DailyProductionAccelerationAdUsed, DailyAdLimit, CoinCost) : default;
        return found;
    }

    public DodOvavProductionAccelerateResult CheckHurry(int floorId, Payment payment) =>
        CheckHurry(floorId, payment, out _);

    /// <summary>An advertisement has been watched before.</summary>
    public DodOvavProductionAccelerateResult Hurry(int floorId, Payment payment)
    {
        // Everything is checked again here, because coins or room may have changed since the page
        // asked. The check includes the warehouse, so Store's own result is not read. Payment is
        // booked after the goods.
        var result = CheckHurry(floorId, payment, out var batch);
        if (result != DodOvavProductionAccelerateResult.Success) return result;
        Store(batch);
        if (payment == Payment.Coin) Player.AddCoin(-CoinCost);
        else Data.DailyProductionAccelerationAdUsed++;
        TellStored(batch);
        return result;
    }

    private DodOvavProductionAccelerateResult CheckHurry(
        int floorId, Payment payment, out DodOvavProductionSnapshot batch)
    {
        // Passes one result through three gates: the store, the clock, the warehouse. NotReady is
        // borrowed here for the reverse case, a batch that is already finished, and Refusal turns
        // it into AlreadyReady.
        var found = Look(floorId, out batch);
        if (found == Success && batch.IsReady) found = NotReady;
        if (found == Success)
            found = Refusal(Topics.Warehouse.ValidateWarehouseStore(batch.ProductId, batch.ProductCount));
        // Payment is looked at last, so a full warehouse is reported before missing coins. 200
        // coins are enough and 199 are not; with three films used, a fourth is refused.
        return found != Success ? Refusal(found) : payment switch
        {
            Payment.Coin when Player.Model.CoinCount < CoinCost =>
                DodOvavProductionAccelerateResult.InsufficientCoin,
            Payment.Advertisement when Data.DailyProductionAccelerationAdUsed >= DailyAdLimit =>
                DodOvavProductionAccelerateResult.AdvertisementLimitReached,
            Payment.Coin or Payment.Advertisement =>
                DodOvavProductionAccelerateResult.Success,
            _ => DodOvavProductionAccelerateResult.InvalidPayment,
        };
    }

    private DodOvavProductionCollectResult Look(int floorId, out DodOvavProductionSnapshot batch)
    {
        // On a refusal the batch stays default, without its two rows, and reading its ids would
        // throw. Callers must look at the result first.
        batch = default;
        if (!Data.CompletedFloorIds.Contains(floorId)
            || Data.ProductionStates.Find(clock => clock.FloorId == floorId) is not { } clock)
            return FloorNotOperating;
        if (FloorRows.Find(floorId) is not { ProductId: > 0, ProductCount: > 0, ProductionCycle: > 0 } floor)
            return InvalidFloorConfig;
        if (MallWarehouse.Product(floor.ProductId) is not { } product) return InvalidProduct;
        // The 0 is a placeholder that AtUtcTime replaces with the seconds left. A clock at 0 lies
        // in the past, so its batch comes out as ready.
        batch = new DodOvavProductionSnapshot(floor, product, clock.ReadyAtUnixSeconds, 0).AtUtcTime(UtcNowSeconds);
        return Success;
    }

    /// <summary>The next batch counts from now, however long this one has waited.</summary>
    private DodOvavProductionCollectResult Store(DodOvavProductionSnapshot batch)
    {
        // The warehouse comes first because it can refuse; the clock restarts once the goods are
        // in. One save then covers both, which is why the call that does not save is used.
        var result = Refusal(Topics.Warehouse.TryAddWarehouseProductWithoutSave(batch.ProductId, batch.ProductCount));
        if (result != Success) return result;
        // Look has found this clock already, so it exists. The cast makes the product a long
        // before it can overflow; a cycle of 2 hours adds 7200 seconds.
        Data.ProductionStates.Find(clock => clock.FloorId == batch.FloorId)!.ReadyAtUnixSeconds =
            UtcNowSeconds + (long)batch.ProductionCycleHours * SecondsPerHour;
        Mall.Save();
        return result;
    }

    private static void TellStored(DodOvavProductionSnapshot batch)
    {
        Tell(Constant.Event.OnDodOvavWarehouseChanged, batch.ProductId, batch.ProductCount);
        Tell(Constant.Event.OnDodOvavProductionChanged, batch.FloorId);
    }

    /// <summary>
    /// InvalidCount falls to the last arm, since the count comes from the floor's row.
    /// </summary>
    private static DodOvavProductionCollectResult Refusal(DodOvavWarehouseStoreResult result) => result switch
    {
        DodOvavWarehouseStoreResult.Success => Success,
        DodOvavWarehouseStoreResult.InvalidProduct => InvalidProduct,
        DodOvavWarehouseStoreResult.WarehouseFull => WarehouseFull,
        DodOvavWarehouseStoreResult.StackOverflow => WarehouseStackOverflow,
        _ => InvalidFloorConfig,
    };

    /// <summary>
    /// Takes refusals only: Success would also end in the last arm as InvalidFloorConfig, so
    /// callers must sort it out before.
    /// </summary>
    private static DodOvavProductionAccelerateResult Refusal(DodOvavProductionCollectResult result) => result switch
    {
        FloorNotOperating => DodOvavProductionAccelerateResult.FloorNotOperating,
        InvalidProduct => DodOvavProductionAccelerateResult.InvalidProduct,
        NotReady => DodOvavProductionAccelerateResult.AlreadyReady,
        WarehouseFull => DodOvavProductionAccelerateResult.WarehouseFull,
        WarehouseStackOverflow => DodOvavProductionAccelerateResult.WarehouseStackOverflow,
        _ => DodOvavProductionAccelerateResult.InvalidFloorConfig,
    };
}
