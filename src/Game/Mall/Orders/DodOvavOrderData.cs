/*
 * Holds the state of the order system and the shapes in which it is shown. MallOrders changes the
 * one record and its counters as orders are made, delivered and replaced, and as days and weeks
 * turn. The snapshots are read-only views for display, and the result enums say why a delivery or
 * a replacement was refused.
 */
namespace LumoGame;

public sealed class DodOvavOrderData
{
    public bool Initialized { get; set; }

    /// <summary>When the week began. It names the week; which days that has, its first date tells.</summary>
    public long CycleStartUnixSeconds { get; set; }

    /// <summary>The week's first day, as 20300304.</summary>
    public int CycleDateKey { get; set; }

    /// <summary>
    /// Set to the week's start once all its chests are opened; a new week sets it back to 0.
    /// </summary>
    public long CompletedCycleStartUnixSeconds { get; set; }
    /// <summary>
    /// The last refresh hour that was dealt with. BeginHour acts when a later one has struck, so 0
    /// makes the latest hour count again.
    /// </summary>
    public long LastSettledRefreshNodeUnixSeconds { get; set; }
    public int CurrentDateKey { get; set; }
    public int ServicePoints { get; set; }
    public int DailyFreeRefreshUsed { get; set; }
    public int DailyAdRefreshUsed { get; set; }
    /// <summary>
    /// Starts at 1, so a counter whose serial is still 0 has never had an order.
    /// </summary>
    public int NextOrderSerialId { get; set; } = 1;
    public DodOvavOrderFirstGuideState FirstGuideState { get; set; }
    /// <summary>
    /// Counts while the state is DeliverFirstOrder; it is not cleared afterwards.
    /// </summary>
    public int FirstGuideSlotId { get; set; }
    public List<int> ClaimedRewardIds { get; set; } = [];
    public List<DodOvavOrderSlotData> Slots { get; set; } = [];
}

public sealed class DodOvavOrderSlotData
{
    public int SlotId { get; set; }
    public int OrderSerialId { get; set; }
    public int AvatarId { get; set; }
    public DodOvavOrderSlotState State { get; set; }
    public int CompletedToday { get; set; }
    /// <summary>
    /// The next refresh hour, tomorrow's midnight once the daily limit is reached, or 0 for an
    /// order that no hour replaces.
    /// </summary>
    public long RefreshAtUnixSeconds { get; set; }
    public List<DodOvavOrderItemData> Items { get; set; } = [];
}

public sealed class DodOvavOrderItemData
{
    public int ProductId { get; set; }
    public int Count { get; set; }
}

public enum DodOvavOrderFirstGuideState { None = 0, DeliverFirstOrder = 1, ShowMilestoneReward = 2, Completed = 3 }

/// <summary>
/// A new counter starts at 0, so if its first order can't be made it waits for an hour to bring
/// one.
/// </summary>
public enum DodOvavOrderSlotState { WaitingRefresh = 0, Active = 1, DailyLimitReached = 2 }

public enum DodOvavOrderCompleteResult
{
    Success = 0, SlotNotUnlocked = 1, OrderNotActive = 2, InvalidOrder = 3, InsufficientProduct = 4
}

public enum DodOvavOrderRefreshResult
{
    Success = 0, SlotNotUnlocked = 1, OrderNotActive = 2, GenerationFailed = 3, InvalidRefreshType = 4,
    FreeLimitReached = 5, AdLimitReached = 6,
    InsufficientCoin = 7, FirstGuideInProgress = 8,
}

/// <summary>
/// Begins at 1, so an unset value is refused as InvalidRefreshType.
/// </summary>
public enum DodOvavOrderManualRefreshType { Free = 1, Advertisement = 2, Coin = 3 }

/// <summary>A counter as its card shows it.</summary>
public readonly record struct DodOvavOrderSlotSnapshot(int SlotId, int OrderSerialId, int AvatarId,
    DodOvavOrderQuality Quality, DodOvavOrderSlotState State, int ServicePoint, int CompletedToday,
    long RefreshAtUnixSeconds, long RemainingSeconds, IReadOnlyList<DodOvavProductAmount> Items)
{
    public bool IsActive => State == DodOvavOrderSlotState.Active;
}

public readonly record struct DodOvavOrderProgressSnapshot(int ServicePoints, long CycleStartUnixSeconds,
    long CycleEndUnixSeconds, long NextRefreshNodeUnixSeconds, bool IsCycleCompleted, int DailyFreeRefreshUsed,
    int DailyFreeRefreshLimit, int DailyAdRefreshUsed, int DailyAdRefreshLimit, int RefreshCoinCost,
    IReadOnlyList<int>? ClaimedRewardIds)
{
    /// <summary>
    /// Without a list, as in a default snapshot, no reward counts as claimed.
    /// </summary>
    public bool IsRewardClaimed(int rewardId) => ClaimedRewardIds?.Contains(rewardId) == true;
}
