namespace LumoGame;

/// <summary>Values that a server may change.</summary>
[NotBuilt]
public sealed class FBRemoteConfigManager : MonoSingleton<FBRemoteConfigManager>
{
    /// <summary>The values have come, or won't.</summary>
    public event Action? FetchCompleted;

    public void Init() => FetchCompleted?.Invoke();
}
