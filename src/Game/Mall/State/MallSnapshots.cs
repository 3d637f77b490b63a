/*
 * Defines the answers and snapshots that the mall's topics hand out. The enums say how a request
 * ended or how a floor stands, and the structs pair table rows with numbers from one moment. What
 * can be derived is worked out from those on reading, so a snapshot does not follow later changes;
 * a production snapshot is brought up to date through AtUtcTime.
 */
namespace LumoGame;

/// <summary>A floor in the building.</summary>
public enum DodOvavFloorState { Completed = 0, Collecting = 1, CoinLocked = 2, Locked = 3 }

public enum DodOvavFloorUnlockResult { Success = 0, InvalidState = 1, InsufficientCoin = 2 }

public enum DodOvavProductionCollectResult
{
    Success = 0, FloorNotOperating = 1, InvalidFloorConfig = 2, InvalidProduct = 3, NotReady = 4, WarehouseFull = 5,
    WarehouseStackOverflow = 6,
}

/// <summary>
/// Runs parallel to the collect results up to 6, except that 4 means the opposite: there the batch
/// is unfinished, here it is finished. Convert by name, not by number.
/// </summary>
public enum DodOvavProductionAccelerateResult
{
    Success = 0, FloorNotOperating = 1, InvalidFloorConfig = 2, InvalidProduct = 3, AlreadyReady = 4, WarehouseFull = 5,
    WarehouseStackOverflow = 6,
    AdvertisementLimitReached = 7, InsufficientCoin = 8, InvalidPayment = 9,
}

public enum DodOvavProductionAccelerationPayment { Advertisement = 0, Coin = 1 }

/// <summary>
/// The numbers differ from those of the collect results: a full warehouse is 3 here and 5 there.
/// </summary>
public enum DodOvavWarehouseStoreResult
{
    Success = 0, InvalidProduct = 1, InvalidCount = 2, WarehouseFull = 3, StackOverflow = 4
}

public enum DodOvavWarehouseConsumeResult { Success = 0, InvalidCount = 1, InsufficientProduct = 2 }

public readonly record struct DodOvavProductAmount(int ProductId, int Count);

public readonly record struct DodOvavWarehouseItemSnapshot(int ProductId, int Count);

/// <summary>What a store is making, at one moment.</summary>
public readonly record struct DodOvavProductionSnapshot(DRDodOvavFloor FloorConfig, DRDodOvavProduct ProductConfig,
    long ReadyAtUnixSeconds, long RemainingSeconds)
{
    public int FloorId => FloorConfig.Id;

    public int ProductId => ProductConfig.Id;

    public int ProductCount => FloorConfig.ProductCount;

    public int ProductionCycleHours => FloorConfig.ProductionCycle;

    /// <summary>
    /// Goes by the seconds stored in the snapshot, so an old one stays unready until AtUtcTime
    /// renews it.
    /// </summary>
    public bool IsReady => RemainingSeconds < 1;

    /// <summary>
    /// Ready at 1000, a batch has 60 seconds left at 940, and 0, not -100, at 1100.
    /// </summary>
    public DodOvavProductionSnapshot AtUtcTime(long now) =>
        this with { RemainingSeconds = Math.Max(0, ReadyAtUnixSeconds - now) };
}

public readonly record struct DodOvavProductionAccelerationSnapshot(DodOvavProductionSnapshot Production,
    int DailyAdvertisementUsed, int DailyAdvertisementLimit, int CoinCost);

/// <summary>The mall's fame, at one moment.</summary>
public readonly record struct DodOvavProsperitySnapshot(DRDodOvavProsperity? CurrentConfig,
    DRDodOvavProsperity? NextConfig, int Prosperity, int CompletedFloorCount)
{
    public int Level => CurrentConfig?.Level ?? 0;

    public bool IsMaxLevel => NextConfig is null;

    /// <summary>
    /// At the highest level this is the present count, which makes the remaining count 0.
    /// </summary>
    public int NextRequiredFloorCount => NextConfig?.UnlockFloorNum ?? CompletedFloorCount;

    public int RemainingFloorCount => Math.Max(0, NextRequiredFloorCount - CompletedFloorCount);

    /// <summary>
    /// Counts from zero, not from the present level's own threshold: 3 open floors of 5 give 0.6.
    /// Without a next level, or with one that needs no floors, it is 1, which also avoids dividing
    /// by zero.
    /// </summary>
    public float Progress => NextConfig is not { UnlockFloorNum: > 0 } next
        ? 1
        : Math.Clamp((float)CompletedFloorCount / next.UnlockFloorNum, 0, 1);
}
