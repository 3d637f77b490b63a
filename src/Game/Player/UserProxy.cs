/*
 * Loads the player's record from the settings store once, when the proxy is built, and keeps it in
 * memory as one shared object. The setters here change that object and then write it back whole
 * through ForceSave. Code that changes Model directly has to call ForceSave itself, or the change
 * lasts only as long as the proxy.
 */
namespace LumoGame;

/// <summary>Where the player's advertisement came from.</summary>
public sealed class AttributionInfo
{
    public string Network = "", Campaign = "", Adgroup = "", Creative = "";
}

/// <summary>The player's saved record.</summary>
public sealed class UserModel
{
    public enum Status { DressUp, Story }

    public int ChapterID;
    public Status status;
    public bool isReachAllStroyEnd;
    public List<int>? StroyLineHistroy;
    public AttributionInfo? AttributionInfo;
}

/// <summary>Keeps the player's record.</summary>
[NotBuilt]
public sealed class UserProxy
{
    private const string Key = "UserProxy";

    /// <summary>
    /// With nothing stored, a new record begins at chapter 0 with status DressUp, and it reaches
    /// the store only at the first save.
    /// </summary>
    public UserModel Model { get; } = GameEntry.Setting.GetObject<UserModel>(Key) ?? new UserModel();

    public void ForceSave() => GameEntry.Setting.SetObject(Key, Model);

    public void ClearAdUserCache() { }

    public bool IsLoginUser() => false;

    public DRCharacters? GetCurrentDRCharacter() => GameEntry.DataTable.Rows<DRCharacters>().FirstOrDefault();

    public void SetIsReachAllStroyEnd(bool isReach)
    {
        Model.isReachAllStroyEnd = isReach;
        ForceSave();
        // Told after the save, so a listener finds the new value both in Model and in the store.
        // It is told for false and for an unchanged value too.
        EventManager.Instance.NotifyEvent(Constant.Event.AllStoryReachEnd);
    }

    public void SetSceneStatus(UserModel.Status status)
    {
        Model.status = status;
        ForceSave();
    }
}
