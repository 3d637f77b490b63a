namespace LumoGame;

/// <summary>The tasks that are locked behind diamonds.</summary>
public sealed class LockTaskDiamondProxyModel
{
    public TasksDiamondConfigModel ServerData = new();

    /// <summary>Which unlocking comes next, counted from 1.</summary>
    public int LockTaskTimes = 1;

    /// <summary>The price of each locked skin, by its id.</summary>
    public Dictionary<string, string> LockTaskDiamondCacheData = [];

    /// <summary>The tasks whose locked look has been settled.</summary>
    public HashSet<int> StartedTasks = [];
}

/// <summary>Keeps the prices of locked tasks as they were when each was locked.</summary>
public sealed class LockTaskDiamondProxy(string proxyName) : BaseProxy<LockTaskDiamondProxyModel>(proxyName)
{
    private const int UsualPrice = 200;

    private int NextPrice => Model.ServerData.story_task_prop?.config?
        .Find(step => step.num >= 1 && step.min <= Model.LockTaskTimes && Model.LockTaskTimes <= step.max)?.num
            ?? UsualPrice;

    public void SetServerData(TasksDiamondConfigModel serverData) => Change(model => model.ServerData = serverData);

    public void SaveData() => Save();

    public int GetLockTaskDiamondCount(int SkinId) =>
        int.TryParse(Model.LockTaskDiamondCacheData.GetValueOrDefault($"{SkinId}"), out var price) && price >= 1
            ? price
            : UsualPrice;

    public void CacheUnlockDiamondCount(int SkinId) => CacheDiamondData(SkinId, NextPrice);

    public void CacheDiamondData(int skinId, int diamondCount) =>
        Change(model => model.LockTaskDiamondCacheData[$"{skinId}"] = $"{diamondCount}");

    public void ClearCacheUnlockDiamondCount(int skinId) =>
        Change(model => model.LockTaskDiamondCacheData.Remove($"{skinId}"));

    /// <summary>True the first time for each task.</summary>
    public bool NoteStart(int taskId)
    {
        if (Model.StartedTasks.Contains(taskId)) return false;
        Change(model => model.StartedTasks.Add(taskId));
        return true;
    }

    public void AddLockTaskTimes()
    {
        DebugLogHelper.LogCommond($"looks bought with diamonds, LockTaskTimes: {Model.LockTaskTimes}");
        Change(static model => model.LockTaskTimes++);
    }
}
