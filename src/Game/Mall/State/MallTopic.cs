namespace LumoGame;

/// <summary>A subject of the mall's rules. It lives as long as the loaded record.</summary>
public abstract class MallTopic(DodOvavManager mall)
{
    protected DodOvavManager Mall => mall;

    protected DodOvavData Data => mall.Data!;

    protected MallTopics Topics => mall.Topics;

    protected static DataTable<DRDodOvavFloor> FloorRows => GameEntry.DataTable.Rows<DRDodOvavFloor>();

    protected static long UtcNowSeconds => TimeUtils.GetTimeStamp(true);

    /// <summary>
    /// Completes and repairs its share of a record that was just read; tells whether that changed anything.
    /// </summary>
    public virtual bool Ensure() => false;

    /// <summary>
    /// For what is said or done once an id: notes it, unless it is none or was noted before. Does not save.
    /// </summary>
    protected static bool Note(List<int> ids, int id)
    {
        if (id < 1 || ids.Contains(id)) return false;
        ids.Add(id);
        return true;
    }

    protected static void Tell(int eventId, params object?[]? args) => EventManager.Instance.NotifyEvent(eventId, args);

    protected static List<RewardItem> RewardsOf(string? text) =>
        string.IsNullOrWhiteSpace(text) ? [] : ItemManager.String2RewardList(text);
}
