namespace LumoGame;

// The week's chests, which claimed tasks fill one after the other.
public sealed partial class TownletTaskManager
{
    public const string WeeklySource = "TownletWeeklyReward";

    public bool HasWeeklyTaskDone() =>
        Open is { Chest.IsClaim: false } data && data.WeeklyTaskCurrentCount >= data.Chest.TaskNumber;

    /// <summary>Pays the current chest if it is full, and lets the map show it.</summary>
    public void TryGetWeeklyReward()
    {
        if (HasWeeklyTaskDone()) TownScreens.ShowChest(PayChest());
    }

    /// <summary>A full chest that the map has not shown yet is paid first.</summary>
    public void RefreshWeeklyTask()
    {
        if (HasWeeklyTaskDone()) PayChest();
        Data!.BeginWeek();
        Save();
    }

    private List<RewardItem> PayChest()
    {
        var (data, chest) = (Data!, Data!.Chest);
        chest.IsClaim = true;
        TLog.Townlet_Weeklytask(chest.ID, data.Turn);
        if (data.WeeklyTaskList.Exists(next => next.ID == chest.ID + 1))
        {
            data.WeeklyTaskCurrentID = chest.ID + 1;
            data.WeeklyTaskCurrentCount = 0;
        }
        Save();
        var rewards = chest.GetRewards();
        ItemManager.Instance.GetRewards(rewards, WeeklySource, notify: true);
        return rewards;
    }

    /// <param name="isBreak">All chests of the week are full.</param>
    public bool TryGetWeeklyTaskSate(out int index, out int current, out bool isBreak,
        [NotNullWhen(true)] out TownletWeeklyTaskData? chest)
    {
        var data = Open;
        index = data?.WeeklyTaskCurrentIndex ?? 0;
        current = data?.WeeklyTaskCurrentCount ?? 0;
        isBreak = data is not null && data.EndsLadder(current);
        chest = data?.Chest;
        return chest is not null;
    }

    /// <summary>The bar as it stood before the last claim; false if that claim had no chest left to fill.</summary>
    public bool TryGetNowAnimaWeeklyTaskState(out int current, out int max, out int boxIndex)
    {
        current = 0;
        max = 0;
        boxIndex = 0;
        if (Open is not { } data) return false;
        current = Math.Max(0, data.WeeklyTaskCurrentCount - 1);
        max = data.Chest.TaskNumber;
        if (data.EndsLadder(current)) return false;
        boxIndex = data.Chest.TreasureChest;
        return true;
    }

    public bool HasPassWeeklyTask(int id) =>
        Open is { } data && (data.EndsLadder(data.WeeklyTaskCurrentCount) || id < data.WeeklyTaskCurrentID);

    public bool IsLastWeekTask(int id) => Open?.WeeklyTaskList[^1].ID == id;

    public bool TryGetWeeklyTaskCutDownTime(out TimeSpan left) =>
        (left = Open?.WeekLeft ?? TimeSpan.Zero) > TimeSpan.Zero;

    public bool TryGetWeeklyTaskBoxIndex(out int index) => (index = Open?.WeeklyTaskCurrentIndex ?? -1) >= 0;
}
