namespace LumoGame;

/// <summary>Looks up what the tasks of the gathering event give. A row that is missing is told in the log.</summary>
public static class GatherItemUtils
{
    public static DRItemCollection? GetItemCollection(DRCollectItemTask task) =>
        GameEntry.DataTable.Row<DRItemCollection>(task.RewardCollectionId)
        ?? Missing<DRItemCollection>($"ItemCollection表找不到ID为{task.RewardCollectionId}的数据，请确认CollectItemTask表的配置是否正确");

    public static DRCollectItemTaskReward[]? GetTaskRewards(DRCollectItemTask task)
    {
        DRCollectItemTaskReward[] rewards =
            [.. GameEntry.DataTable.Rows<DRCollectItemTaskReward>().Where(reward => reward.TaskId == task.Id)];
        return rewards.Length > 0
            ? rewards
            : Missing<DRCollectItemTaskReward[]>($"CollectItemTaskReward表找不到TaskId为{task.Id}的数据，请检查配置");
    }

    public static DRItem? GetItem(DRCollectItemTaskReward reward) =>
        ItemManager.Instance.GetItem(reward.RewardItemId)
            ?? Missing<DRItem>($"Item表找不到Id为{reward.RewardItemId}的数据，请检查配置");

    /// <summary>One sum for each item, in the order in which they first occur.</summary>
    public static List<OldItemData> GetAllRewards(IEnumerable<DRCollectItemTask> tasks) =>
    [
        .. from task in tasks
           from reward in GetTaskRewards(task) ?? []
           group reward.RewardNum by reward.RewardItemId into amounts
           select new OldItemData { id = amounts.Key, num = amounts.Sum() },
    ];

    private static T? Missing<T>(string error) where T : class
    {
        Log.Error(error);
        return null;
    }
}
