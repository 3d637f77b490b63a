namespace LumoGame;

public sealed partial class DressUpManager
{
    private const int Surcharge = 100, AdUserSurchargeLevel = 17;
    private const float PayerTotal = 5.99f;

    /// <summary>
    /// The coins that a task costs. The first answer is kept until the task is done, but none that is asked for before
    /// the chapter's story has ended.
    /// </summary>
    public int GetRealUnlockCost(DRTasks? task) => task is null ? 0 : GetRealUnlockCost(task.Id, task.UnlockCost);

    public int GetRealUnlockCost(int Id, int cost)
    {
        if (TryGetShownTaskCost(Id, out var shown)) return shown;
        var price = GetRealUnlockCostWithBase(GetTaskBaseUnlockCost(Id, cost));
        if (Player.Model.status != UserModel.Status.Story && !Player.Model.FinishTaskIDs.Contains(Id))
            Player.AddShownTask($"{Id}", price);
        return price;
    }

    private static bool TryGetShownTaskCost(int Id, out int unlockCost) =>
        Player.Model.ShownTaskCost.TryGetValue($"{Id}", out unlockCost);

    private static int GetTaskBaseUnlockCost(int Id, int fallbackCost) =>
        GameEntry.DataTable.Row<DRTasks>(Id) is { } row
        ? UserLayerManager.Instance.GetTaskBaseUnlockCost(row, fallbackCost)
        : fallbackCost;

    /// <summary>Payers, and players who live by adverts, pay more.</summary>
    private static int GetRealUnlockCostWithBase(int cost)
    {
        if (cost <= 0) return cost;
        if (IAPManager.IAPPurchasedCost >= PayerTotal || ShopManager.Instance.AddTaskCost()) cost += Surcharge;
        if (AdRoasManger.Instance.IsAdUser && PuzzleMatchManager.CurrentLevel >= AdUserSurchargeLevel)
            cost += Surcharge;
        return cost;
    }
}
