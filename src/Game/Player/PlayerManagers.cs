namespace LumoGame;

/// <summary>Makes the keepers of the player's records, the player's own first.</summary>
[NotBuilt]
public sealed class ProxyManager : Singleton<ProxyManager>
{
    private UserProxy? user;

    /// <summary>None before <see cref="InitProxy"/>.</summary>
    public static UserProxy? userProxy => Instance.user;

    public void InitProxy() => user = new UserProxy();
}

/// <summary>Sorts players by how they play.</summary>
[NotBuilt]
public sealed class UserLayerManager : Singleton<UserLayerManager>
{
    public void Init() { }
}

/// <summary>Counts the time until the next life.</summary>
[NotBuilt]
public sealed class EnergyCDManager : MonoSingleton<EnergyCDManager>
{
    public void CheckCountDownData() { }

    public void CheckThreeMatchGameFail() { }
}

/// <summary>Facts about how long somebody has played.</summary>
[NotBuilt]
public static class UserLTManager
{
    public static void RecordActivateTime() { }
}
