namespace LumoGame;

/// <summary>Asks whether the player may be recognised across applications.</summary>
[NotBuilt]
public sealed class ATTManager : MonoSingleton<ATTManager>
{
    public const string AttCachestate = "AttCachestate";

    /// <summary>A reward for the answer is still to be given.</summary>
    public bool GetAttCacheRewardState() => false;

    public void HandleATTRequestAuthorization(int status) { }

    public void AddCanydGameToHomeCount() { }
}
