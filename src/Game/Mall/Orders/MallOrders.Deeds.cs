/*
 * Carries out what the player does with orders: delivering, replacing a customer and opening
 * chests. Each action checks first and changes the record only when nothing stands against it,
 * then saves the mall and tells listeners. Deliveries earn service points, points bring chests
 * within reach, and opening the last unopened chest marks the week as completed, after which
 * orders can be neither delivered nor replaced. The two debug methods set points and opened chests
 * directly, through SetWeek.
 */
using static LumoGame.DodOvavOrderSlotState;
using Payment = LumoGame.DodOvavOrderManualRefreshType;

namespace LumoGame;

// What the player does at the counters.
public sealed partial class MallOrders
{
    private const string RewardSource = "DodOvavOrder";

    private static UserProxy Player => ProxyManager.userProxy;

    /// <summary>What the last chest of the week asks for.</summary>
    private int PointsOfAll => chests.LastOrDefault()?.RequiredServicePoint ?? 0;

    /// <summary>
    /// Never below zero, so a negative price in the settings can't pay the player for a
    /// replacement.
    /// </summary>
    private int CoinCost => Math.Max(0, setting!.RefreshCoinCost);

    public DodOvavOrderCompleteResult CheckDelivery(int slotId) => CheckDelivery(slotId, out _, out _, out _);

    /// <summary>
    /// Hands the goods over for points. The counter gets its next order at the next hour, or tomorrow.
    /// </summary>
    public DodOvavOrderCompleteResult Deliver(int slotId)
    {
        // The check also counts out the goods, so what is taken below is just what was found
        // sufficient.
        var result = CheckDelivery(slotId, out var row, out var slot, out var goods);
        if (result != DodOvavOrderCompleteResult.Success) return result;
        // Taken without a save of its own: goods, points and the cleared counter go into the one
        // save below.
        Topics.Warehouse.ApplyWarehouseConsumeAmountsWithoutSave(goods);
        Record.ServicePoints += Math.Max(0, row!.ServicePoint);
        var now = UtcNowSeconds;
        // Counts this delivery before comparing. With a limit of 3, the second gives 2 and the
        // counter waits for the next hour; the third gives 3 and it rests until tomorrow's
        // midnight.
        if (++slot!.CompletedToday < DailyLimit) Clear(slot, WaitingRefresh, NextHour(now));
        else Clear(slot, DailyLimitReached,
            DodOvavOrderTimeCalculator.GetLocalDayStartUnixSeconds(DodOvavOrderTimeCalculator.AddLocalDays(now, 1)));
        // Must come before the save, and moves the lesson on, so that EnsureFirstGuideOrderReady
        // no longer rebuilds the order just delivered.
        if (IsFirstGuideOrderSlot(slotId)) Record.FirstGuideState = DodOvavOrderFirstGuideState.ShowMilestoneReward;
        Mall.Save();
        TLog.dodovav_order_complete();
        Topics.Reports.TellActiveDay(Data.CurrentFloorId);
        Tell(Constant.Event.OnDodOvavWarehouseChanged);
        NotifyOrderChanged(slotId);
        return result;
    }

    /// <summary>Sends a customer away for another one. An advertisement has been watched before.</summary>
    public DodOvavOrderRefreshResult Replace(int slotId, Payment payment)
    {
        if (IsCurrentOrderCycleCompleted) return DodOvavOrderRefreshResult.OrderNotActive;
        if (!IsUnlocked || !TryFind(slotId, out var row, out var slot))
            return DodOvavOrderRefreshResult.SlotNotUnlocked;
        if (slot.State != Active) return DodOvavOrderRefreshResult.OrderNotActive;
        // The lesson's order can't be sent away, since its goods were put in the warehouse for it.
        if (IsFirstGuideOrderSlot(slotId)) return DodOvavOrderRefreshResult.FirstGuideInProgress;
        var result = CanUseManualRefresh(payment);
        if (result != DodOvavOrderRefreshResult.Success) return result;
        // The new order is made before anything is charged, so when none can be made the old one
        // stays and neither a daily use nor coins are spent.
        if (!TryGenerateAndApplyOrder(row, slot, UtcNowSeconds)) return DodOvavOrderRefreshResult.GenerationFailed;
        if (payment == Payment.Free) Record.DailyFreeRefreshUsed++;
        else if (payment == Payment.Advertisement) Record.DailyAdRefreshUsed++;
        Mall.Save();
        if (payment == Payment.Coin) Player.AddCoin(-CoinCost);
        NotifyOrderChanged(slotId);
        return result;
    }

    public static string RewardText(DRDodOvavOrderReward? chest) =>
        chest?.RewardFor(DecorationManager.Instance.IsDecorationUnLock()) ?? "";

    /// <summary>
    /// Opens a chest of this cycle. <paramref name="shown"/> comes when the player has seen what was in it.
    /// </summary>
    public bool OpenChest(int chestId, Action<List<RewardItem>>? shown)
    {
        // An opened chest is no longer due, so a second call for it ends here.
        if (chests.Find(chest => chest.Id == chestId) is not { } chest || !IsDue(chest)) return false;
        var rewards = EmptyChest(chest);
        if (rewards.Count == 0) return false;
        // Comes after EmptyChest has noted the id and before the save, so the last chest and the
        // end of the week are stored together.
        TryMarkCurrentOrderCycleCompleted();
        Mall.Save();
        UIManager.PopRewards("", RewardSource, rewards, () => shown?.Invoke(rewards));
        NotifyOrderChanged(0);
        return true;
    }

    /// <summary>Something waits for the player; at first that is the lesson.</summary>
    public bool HasNews() =>
        IsUnlocked && (Record.FirstGuideState == DodOvavOrderFirstGuideState.None || chests.Exists(IsDue)
            || HasDeliverableOrder());

    /// <summary>
    /// Asks the full check for each counter, so the answer changes with the warehouse as well as
    /// with the orders.
    /// </summary>
    public bool HasDeliverableOrder() => Record.Slots.Exists(slot =>
        CheckDelivery(slot.SlotId, out _, out _, out _) == DodOvavOrderCompleteResult.Success);

    /// <summary>For testers: chests that are now out of reach can be opened again.</summary>
    public bool SetOrderServicePointsForDebug(int servicePoints, out int currentPoints, out int finalRequiredPoints) =>
        SetWeek(servicePoints,
            chests.FindAll(chest => Record.ClaimedRewardIds.Contains(chest.Id)
                && chest.RequiredServicePoint <= servicePoints),
            out currentPoints, out finalRequiredPoints);

    /// <summary>For testers: the last chest lacks so many points, and all others are emptied.</summary>
    public bool SetOrderBeforeFinalRewardForDebug(int remainingPoints, out int currentPoints,
        out int finalRequiredPoints) =>
        SetWeek(PointsOfAll - Math.Max(0, remainingPoints), chests.SkipLast(1), out currentPoints,
            out finalRequiredPoints);

    /// <summary>
    /// Sets the week as if the given chests, and no others, had been opened. Points stay between 0
    /// and what the last chest asks for: if that is 100 and 10 shall be lacking, the result is 90.
    /// False, with both numbers 0, while orders are locked or there are no chests.
    /// </summary>
    private bool SetWeek(int points, IEnumerable<DRDodOvavOrderReward> emptied, out int currentPoints,
        out int finalRequiredPoints)
    {
        currentPoints = 0;
        finalRequiredPoints = 0;
        if (!IsUnlocked || chests.Count == 0) return false;
        finalRequiredPoints = PointsOfAll;
        Record.ServicePoints = currentPoints = Math.Clamp(points, 0, PointsOfAll);
        // The old mark is removed first, as fewer chests may now be open; the call below sets it
        // again if all of them are.
        Record.CompletedCycleStartUnixSeconds = 0;
        Record.ClaimedRewardIds = [.. emptied.Select(static chest => chest.Id)];
        TryMarkCurrentOrderCycleCompleted();
        Mall.Save();
        NotifyOrderChanged(0);
        return true;
    }

    /// <summary>
    /// The one place that decides whether an order can be delivered. A completed week is reported
    /// before a locked counter, and the warehouse is asked last. Callers may rely on row, slot and
    /// goods only after Success.
    /// </summary>
    private DodOvavOrderCompleteResult CheckDelivery(
        int slotId, out DRDodOvavOrderSlot? row, out DodOvavOrderSlotData? slot, out Dictionary<int, int> goods)
    {
        goods = [];
        var isOpen = TryFind(slotId, out row, out slot);
        if (IsCurrentOrderCycleCompleted) return DodOvavOrderCompleteResult.OrderNotActive;
        if (!IsUnlocked || !isOpen) return DodOvavOrderCompleteResult.SlotNotUnlocked;
        if (slot!.State != Active) return DodOvavOrderCompleteResult.OrderNotActive;
        var asked = slot.Items.ConvertAll(static item => new DodOvavProductAmount(item.ProductId, item.Count));
        return Topics.Warehouse.TryBuildConsumeAmounts(asked, out goods) switch
        {
            DodOvavWarehouseConsumeResult.Success => DodOvavOrderCompleteResult.Success,
            DodOvavWarehouseConsumeResult.InsufficientProduct => DodOvavOrderCompleteResult.InsufficientProduct,
            _ => DodOvavOrderCompleteResult.InvalidOrder,
        };
    }

    /// <summary>
    /// The guarded cases come first, and a known payment that none of them stops falls through to
    /// Success. With a daily limit of 3, a third free use passes while 2 are noted, and a fourth is
    /// refused at 3.
    /// </summary>
    private DodOvavOrderRefreshResult CanUseManualRefresh(Payment payment) => payment switch
    {
        Payment.Coin when Player.Model.CoinCount < CoinCost => DodOvavOrderRefreshResult.InsufficientCoin,
        Payment.Advertisement when Record.DailyAdRefreshUsed >= setting!.DailyAdRefreshLimit =>
            DodOvavOrderRefreshResult.AdLimitReached,
        Payment.Free when Record.DailyFreeRefreshUsed >= setting!.DailyFreeRefreshCount =>
            DodOvavOrderRefreshResult.FreeLimitReached,
        Payment.Coin or Payment.Advertisement or Payment.Free => DodOvavOrderRefreshResult.Success,
        _ => DodOvavOrderRefreshResult.InvalidRefreshType,
    };

    /// <summary>
    /// Reaching the exact number is enough: a chest for 100 points is due at 100.
    /// </summary>
    private bool IsDue(DRDodOvavOrderReward chest) =>
        IsUnlocked && chest.RequiredServicePoint <= Record.ServicePoints && !Record.ClaimedRewardIds.Contains(chest.Id);

    /// <summary>Notes the chest as opened, and returns what was in it. One that holds nothing stays.</summary>
    private List<RewardItem> EmptyChest(DRDodOvavOrderReward chest)
    {
        // An unreadable reward that gives null is treated as empty. The list is counted after the
        // filter, so a chest left with nothing isn't noted as opened.
        var rewards = ItemManager.Instance.HandleRewardStr(RewardText(chest)) ?? [];
        ItemManager.FilterRewards(rewards);
        if (rewards.Count == 0) return rewards;
        Record.ClaimedRewardIds.Add(chest.Id);
        // Logs the chest's place in the list, counted from 1, not its id.
        TLog.dodovav_order_reward(chests.IndexOf(chest) + 1);
        return rewards;
    }

    /// <summary>
    /// An empty list would count as all opened, but both callers make sure that there is a chest.
    /// </summary>
    private void TryMarkCurrentOrderCycleCompleted()
    {
        if (chests.TrueForAll(chest => Record.ClaimedRewardIds.Contains(chest.Id)))
            Record.CompletedCycleStartUnixSeconds = Record.CycleStartUnixSeconds;
    }
}
