namespace LumoGame;

// What is asked of a room. A person answers at once that there is nothing to do.
public partial class MixAndMatchSkinBaseManager
{
    /// <summary>None for a person.</summary>
    public RoomDecor? Room;

    public HouseParticleManager? ParticleManager;

    /// <summary>What stands in each part, by the name of its type; what is only tried included.</summary>
    public Dictionary<string, string> roomSkins => Outfit.Look.roomSkins;

    public static void SetRoomAudioSuppressed(bool suppressed) => RoomSound.Suppressed = suppressed;

    public RoomPart? GetRoomPart(RoomType roomType) => Room.Alive() ? Room.Part(roomType) : null;

    /// <summary>
    /// Shows the defaults of a chapter (-1: the current one); with the saved look over them, or without.
    /// </summary>
    public void ResetRoomDefalut(bool fromInit, int chapterId)
    {
        if (!Room.Alive()) return;
        Room.Chapter = chapterId;
        if (fromInit) Room.ShowLook([]);
        else Room.ShowDefaults();
    }

    public void ConfirmReselectSkin()
    {
        if (Room.Alive()) Room.ConfirmReselection();
    }

    public void RollbackReselectSkin()
    {
        if (Room.Alive()) Room.RollBack();
    }

    /// <summary>Puts in what goes with the part that was just chosen. Without such a skin nobody is called.</summary>
    public void CheckUpdateExtraSkin(Action? done)
    {
        if (Room.Alive()) Room.PutInFollowUp(done);
    }

    public void PlayAnimAfterRoomDressUp(Action? action) => OnRoom(shows => shows.PlayAfterChange(action), action);

    public void DORoomOneTimeTask(DRTasks task, Action? SkeletonComplete, bool fromShowChange) =>
        OnRoom(shows => shows.PlayOneTimeTask(task, SkeletonComplete, fromShowChange), SkeletonComplete);

    /// <summary>The room makes itself over once more, task by task. Outside a replay the task list follows.</summary>
    public void ShowRoomFinishAnim(bool fromReplay, Action? done)
    {
        var then = fromReplay ? done : done + ReturnToTasks;
        OnRoom(shows => shows.ShowChangeAnim(then), then);
    }

    public void CheckChangeRamdomAnim()
    {
        if (Get<AutoRandomPlayAnim>() is { } idler) idler.CheckShowAnim();
    }

    internal static void ReturnToTasks()
    {
        if (UIManager.TryGetMainPageUI(out var hub)) hub.Tasks.ReturnToTasks();
        else DressUpManager.Instance.CheckNeedSwitchTaskList(true, true);
    }

    private void OnRoom(Action<RoomShows> play, Action? otherwise)
    {
        if (Room.Alive()) play(Room.Shows);
        else otherwise?.Invoke();
    }
}
