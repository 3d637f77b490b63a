namespace LumoGame;

/// <summary>Asks whether the player may be recognised across applications.</summary>
[NotBuilt]
public sealed class ATTManager : MonoSingleton<ATTManager>
{
    public void AddCanydGameToHomeCount() { }
}
