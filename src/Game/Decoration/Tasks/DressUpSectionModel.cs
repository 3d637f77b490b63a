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
        skins = [.. SkinTables.Rows(row.SkinsArr)];
    }

    public TaskType Kind => (TaskType)task.TaskType;

    public ChangeSectionType Section => (ChangeSectionType)task.SceneType;

    /// <summary>What a task of the wardrobe changes; none for make-up and rooms.</summary>
    public DressUpType? Garment =>
        Section == ChangeSectionType.ChangeSectionTypeDressUp ? (DressUpType)task.Type : null;

    /// <summary>The person or room that the skins are made for; 0 without skins.</summary>
    public int CharacterID => skins.LastOrDefault()?.ChapterID ?? 0;

    public string Title => task.NameLocalID == -1 ? task.Name : $"{task.NameLocalID}".ToLocalizedString();

    /// <summary>How reports tell a task with a locked look from one without.</summary>
    public string LockKind => DressUpHelper.GetIAPLockID(task) < 0 ? "free" : "unlock";

    /// <summary>The names of the looks follow the task's own in the dictionary; empty where there is none.</summary>
    public string NameOf(DRSkins skin)
    {
        var place = Array.IndexOf(skins, skin);
        var key = $"{task.NameLocalID + place + 1}";
        return task.NameLocalID > 0 && place >= 0 && GameEntry.Localization.Has(key) ? key.ToLocalizedString() : "";
    }
}
