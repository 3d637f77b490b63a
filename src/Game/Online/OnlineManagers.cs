/*
 * Lets the game call its online managers while they do nothing: the methods have empty bodies,
 * except that Login runs its callback. The only state declared here is a flag on ABTestManager.
 */
namespace LumoGame;

/// <summary>Groups of players for experiments.</summary>
[NotBuilt]
public sealed class ABExperimentManager : MonoSingleton<ABExperimentManager>
{
    public void Init() { }
}

[NotBuilt]
public sealed class ABTestManager : TSingleton<ABTestManager>
{
    /// <summary>
    /// Keeps other classes from creating a second instance with new.
    /// </summary>
    private ABTestManager() { }

    /// <summary>
    /// Nothing here reads or resets it; whoever sets it must also clear it.
    /// </summary>
    public bool gameSceneStart;
}

/// <summary>Values that a server may change.</summary>
[NotBuilt]
public sealed class FBRemoteConfigManager : MonoSingleton<FBRemoteConfigManager>
{
    public void Init() { }
}

[NotBuilt]
public sealed class NotificationManager : MonoSingleton<NotificationManager>
{
    public void OnLandPage() { }

    public void CleanNotification() { }
}

[NotBuilt]
public sealed class UserArpManager : Singleton<UserArpManager>
{
    public void CheckRecordArp() { }
}

/// <summary>Signs the player in.</summary>
[NotBuilt]
public sealed class UserLoginEngine : MonoSingleton<UserLoginEngine>
{
    public void InitInstance() { }

    /// <summary>
    /// The callback runs before Login returns, so what it needs must be ready beforehand.
    /// </summary>
    public void Login(int type, int sourceType, Action? action) => action?.Invoke();
}

/// <summary>Pictures from the web, kept on disk.</summary>
[NotBuilt]
public static class WebImageManager
{
    public static void Init(int actionLimit) { }

    public static void LateUpdate() { }

    public static void SaveCachedImages() { }
}
