using static LumoGame.DodOvavOrderSlotState;
using Payment = LumoGame.DodOvavOrderManualRefreshType;

namespace LumoGame;

// What the player does at the counters.
public sealed partial class MallOrders
{
    private const string RewardSource = "DodOvavOrder";

    private static UserProxy Player => ProxyManager.userProxy;

    private int CoinCost => Math.Max(0, setting!.RefreshCoinCost);

    public DodOvavOrderCompleteResult CheckDelivery(int slotId)
    {
        Settle();
        return CheckDelivery(slotId, out _, out _, out _);
    }

    /// <summary>Hands the goods over for points. The counter gets its next order at the next hour, or tomorrow.</summary>
    public DodOvavOrderCompleteResult Deliver(int slotId)
    {
        Settle();
        var result = CheckDelivery(slotId, out var row, out var slot, out var goods);
        if (result != DodOvavOrderCompleteResult.Success) return result;
        Topics.Warehouse.Take(goods);
        Record.ServicePoints += Math.Max(0, row!.ServicePoint);
        var now = UtcNowSeconds;
        if (++slot!.CompletedToday < DailyLimit) Clear(slot, WaitingRefresh, NextHour(now));
        else Clear(slot, DailyLimitReached, DodOvavOrderTimeCalculator.GetLocalDayStartUnixSeconds(DodOvavOrderTimeCalculator.AddLocalDays(now, 1)));
        if (IsFirstOrder(slotId)) Record.FirstGuideState = DodOvavOrderFirstGuideState.ShowMilestoneReward;
        Mall.Save();
        TLog.dodovav_order_complete();
        Topics.Reports.TellActiveDay(Data.CurrentFloorId);
        Tell(Constant.Event.OnDodOvavWarehouseChanged);
        Tell(Constant.Event.OnDodOvavOrderChanged, slotId);
        return result;
    }

    /// <summary>Sends a customer away for another one. An advertisement has been watched before.</summary>
    public DodOvavOrderRefreshResult Replace(int slotId, Payment payment)
    {
        Settle();
        if (IsCycleCompleted) return DodOvavOrderRefreshResult.OrderNotActive;
        if (!IsUnlocked || !TryFind(slotId, out var row, out var slot)) return DodOvavOrderRefreshResult.SlotNotUnlocked;
        if (slot.State != Active) return DodOvavOrderRefreshResult.OrderNotActive;
        if (IsFirstOrder(slotId)) return DodOvavOrderRefreshResult.FirstGuideInProgress;
        var result = CheckPayment(payment);
        if (result != DodOvavOrderRefreshResult.Success) return result;
        if (!TryPlaceOrder(row, slot, UtcNowSeconds)) return DodOvavOrderRefreshResult.GenerationFailed;
        if (payment == Payment.Free) Record.DailyFreeRefreshUsed++;
        else if (payment == Payment.Advertisement) Record.DailyAdRefreshUsed++;
        Mall.Save();
        if (payment == Payment.Coin) Player.AddCoin(-CoinCost);
        Tell(Constant.Event.OnDodOvavOrderChanged, slotId);
        return result;
    }

    public static string RewardText(DRDodOvavOrderReward? chest) => chest?.RewardFor(DecorationManager.Instance.IsDecorationUnLock()) ?? "";

    /// <summary>Opens a chest of this cycle. <paramref name="shown"/> comes when the player has seen what was in it.</summary>
    public bool OpenChest(int chestId, Action<List<RewardItem>>? shown)
    {
        Settle();
        var index = chests.FindIndex(chest => chest.Id == chestId);
        if (index < 0 || !IsDue(chests[index])) return false;
        var rewards = ItemManager.Instance.HandleRewardStr(RewardText(chests[index])) ?? [];
        ItemManager.FilterRewards(rewards);
        if (rewards.Count == 0) return false;
        Record.ClaimedRewardIds.Add(chestId);
        CompleteCycle();
        Mall.Save();
        TLog.dodovav_order_reward(index + 1);
        UIManager.PopRewards("", RewardSource, rewards, () => shown?.Invoke(rewards));
        Tell(Constant.Event.OnDodOvavOrderChanged, 0);
        return true;
    }

    /// <summary>Something waits for the player; at first that is the lesson.</summary>
    public bool HasNews()
    {
        Settle();
        return IsUnlocked && (Record.FirstGuideState == DodOvavOrderFirstGuideState.None || chests.Exists(IsDue) || HasDeliverableOrder());
    }

    public bool HasDeliverableOrder()
    {
        Settle();
        return Record.Slots.Exists(slot => CheckDelivery(slot.SlotId, out _, out _, out _) == DodOvavOrderCompleteResult.Success);
    }

    /// <summary>For testers. Chests that are now out of reach can be opened again.</summary>
    public bool TrySetPoints(int points)
    {
        Settle();
        if (!IsUnlocked || chests.Count == 0) return false;
        Record.ServicePoints = Math.Clamp(points, 0, chests[^1].RequiredServicePoint);
        Record.CompletedCycleStartUnixSeconds = 0;
        Record.ClaimedRewardIds.RemoveAll(id => !chests.Exists(chest => chest.Id == id && chest.RequiredServicePoint <= Record.ServicePoints));
        CompleteCycle();
        Mall.Save();
        Tell(Constant.Event.OnDodOvavOrderChanged, 0);
        return true;
    }

    private DodOvavOrderCompleteResult CheckDelivery(int slotId, out DRDodOvavOrderSlot? row, out DodOvavOrderSlotData? slot, out Dictionary<int, int> goods)
    {
        goods = [];
        var isOpen = TryFind(slotId, out row, out slot);
        if (IsCycleCompleted) return DodOvavOrderCompleteResult.OrderNotActive;
        if (!IsUnlocked || !isOpen) return DodOvavOrderCompleteResult.SlotNotUnlocked;
        if (slot!.State != Active) return DodOvavOrderCompleteResult.OrderNotActive;
        return Topics.Warehouse.Sum(slot.Items.ConvertAll(static item => new DodOvavProductAmount(item.ProductId, item.Count)), out goods) switch
        {
            DodOvavWarehouseConsumeResult.Success => DodOvavOrderCompleteResult.Success,
            DodOvavWarehouseConsumeResult.InsufficientProduct => DodOvavOrderCompleteResult.InsufficientProduct,
            _ => DodOvavOrderCompleteResult.InvalidOrder,
        };
    }

    private DodOvavOrderRefreshResult CheckPayment(Payment payment) => payment switch
    {
        Payment.Coin when Player.Model.CoinCount < CoinCost => DodOvavOrderRefreshResult.InsufficientCoin,
        Payment.Advertisement when Record.DailyAdRefreshUsed >= setting!.DailyAdRefreshLimit => DodOvavOrderRefreshResult.AdLimitReached,
        Payment.Free when Record.DailyFreeRefreshUsed >= setting!.DailyFreeRefreshCount => DodOvavOrderRefreshResult.FreeLimitReached,
        Payment.Coin or Payment.Advertisement or Payment.Free => DodOvavOrderRefreshResult.Success,
        _ => DodOvavOrderRefreshResult.InvalidRefreshType,
    };

    private bool IsDue(DRDodOvavOrderReward chest) =>
        IsUnlocked && chest.RequiredServicePoint <= Record.ServicePoints && !Record.ClaimedRewardIds.Contains(chest.Id);

    private void CompleteCycle()
    {
        if (chests.TrueForAll(chest => Record.ClaimedRewardIds.Contains(chest.Id)))
            Record.CompletedCycleStartUnixSeconds = Record.CycleStartUnixSeconds;
    }
}
