/*
 * Gives each offer manager empty methods, so Init and WhenEntryHome can be called at any time, and
 * repeatedly, with no effect. Nothing here holds state.
 */
namespace LumoGame;

[NotBuilt]
public sealed class LuckySpinManager : Singleton<LuckySpinManager>
{
    public void Init() { }

    public void WhenEntryHome() { }
}

[NotBuilt]
public sealed class VibeThemeManager : Singleton<VibeThemeManager>
{
    public void Init() { }
}

[NotBuilt]
public sealed class DailyLoginManager : MonoSingleton<DailyLoginManager>
{
    public void Init() { }
}

[NotBuilt]
public sealed class FBAndPBManager : MonoSingleton<FBAndPBManager>
{
    public void Init() { }
}

[NotBuilt]
public sealed class GiftPackManager : TSingleton<GiftPackManager>
{
    /// <summary>
    /// Private, so no other class can make a second manager with new.
    /// </summary>
    private GiftPackManager() { }

    public void Init() { }
}

[NotBuilt]
public sealed class NewPlayerGiftManager : MonoSingleton<NewPlayerGiftManager>
{
    public void Init() { }
}
