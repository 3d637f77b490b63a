namespace LumoGame;

/// <summary>Rewards that wait under a key of the store until the player collects them.</summary>
public sealed class RewardItemGroup
{
    public List<RewardItem> list = [];

    /// <summary>Free for whoever records the rewards.</summary>
    public int INTA, INTB;

    public static RewardItemGroup? GetRecord(string key) => GameEntry.Setting.GetObject<RewardItemGroup>(key);

    public static RewardItemGroup SaveRecord(string key, RewardItemGroup group)
    {
        GameEntry.Setting.SetObject(key, group);
        return group;
    }

    public static void ClearReward(string key) => GameEntry.Setting.RemoveSetting(key);

    /// <summary>Adds to what waits under the key.</summary>
    public static void RecordReward(string key, List<RewardItem>? list, Action<RewardItemGroup>? RecordAction = null)
    {
        var group = GetRecord(key) ?? new RewardItemGroup();
        group.list = ItemManager.MergeRewardList(group.list, list?.ConvertAll(static reward => reward.Copy()));
        RecordAction?.Invoke(group);
        SaveRecord(key, group);
    }

    /// <summary>
    /// Grants and shows what waits. The record goes in the same frame, so that it can't be collected twice.
    /// </summary>
    public static void GainRecordReward(string key)
    {
        var group = GetRecord(key);
        ClearReward(key);
        if (group is { list.Count: > 0 }) UIManager.PopRewards("", key, group.list);
    }
}
