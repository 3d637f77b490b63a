namespace LumoGame;

/// <summary>Holds the groups of events that take turns, and tells them what happens in the game.</summary>
public sealed class ActivityLoopManager : MonoSingleton<ActivityLoopManager>
{
    private readonly List<IActivityLoopGroup> groups = [];

    /// <summary>Race, streak storm and baby care. Before <see cref="Init"/> it answers that nothing runs.</summary>
    public GroupA Rotation { get; } = new();

    public void Init()
    {
        if (groups.Count == 0) groups.Add(Rotation);
        groups.ForEach(static group => group.Init());
    }

    public void OnLevelSuccess() => groups.ForEach(static group => group.OnLevelSuccess());

    public void OnPassOneMinute() => groups.ForEach(static group => group.OnPassOneMinute());

    public void OnHandleDialogShow(bool fromTileGame) =>
        groups.ForEach(group => group.OnHandleDialogShow(fromTileGame));

    public bool NowIsActivity(string activityName) => groups.Exists(group => group.NowIsActivity(activityName));

    public bool TryGetGroup<T>(string groupName, [NotNullWhen(true)] out T? group) where T : class =>
        (group = groups.Find(candidate => candidate.IsGroup(groupName)) as T) is not null;
}
