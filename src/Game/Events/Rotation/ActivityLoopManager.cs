namespace LumoGame;

/// <summary>Turns the timed events in rotation.</summary>
[NotBuilt]
public sealed class ActivityLoopManager : MonoSingleton<ActivityLoopManager>
{
    public void Init() { }

    public void OnAppInit() { }

    public void OnShowMainUI() { }

    public void OnHandleDialogShow(bool fromTileGame) { }

    public bool TryGetGroup(string group, [NotNullWhen(true)] out object? found)
    {
        found = null;
        return false;
    }
}
