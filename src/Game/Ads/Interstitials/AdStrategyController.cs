namespace LumoGame;

[NotBuilt]
public sealed class AdStrategyController : MonoSingleton<AdStrategyController>
{
    public void Check() { }
}
