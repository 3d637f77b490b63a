namespace LumoGame;

[NotBuilt]
public sealed class ShopManager : Singleton<ShopManager>
{
    public void Init() { }
}

/// <summary>Buys with money.</summary>
[NotBuilt]
public sealed class IAPManager : MonoSingleton<IAPManager>
{
    public static bool IAPEnable => false;

    public IEnumerator<Wait> _Initialize()
    {
        yield break;
    }
}
