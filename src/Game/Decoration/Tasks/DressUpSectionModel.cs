namespace LumoGame;

public enum DressUpTaskType { DressUpTaskTypeTask, DressUpTaskTypeAd }

/// <summary>A row of a task list: a task with the skins that it offers, or coins for an advertisement.</summary>
public sealed class DressUpSectionModel
{
    public DRSkins[] skins = [];

    /// <summary>The row of an advertisement has an empty one.</summary>
    public DRTasks task = new();

    public bool IsUnlock;
    public string[] taskToast = [];
    public bool isToBeContinueTask;
    public DressUpTaskType type;
    public int AdCoinCount;

    public DressUpSectionModel() { }

    public DressUpSectionModel(DRTasks row)
    {
        task = row;
        skins = [.. row.SkinsArr.Select(GameEntry.DataTable.Row<DRSkins>).OfType<DRSkins>()];
    }

    public TaskType Kind => (TaskType)task.TaskType;

    public ChangeSectionType Section => (ChangeSectionType)task.SceneType;

    /// <summary>The person or room that the skins are made for; 0 without skins.</summary>
    public int CharacterID => skins.LastOrDefault()?.ChapterID ?? 0;
}
