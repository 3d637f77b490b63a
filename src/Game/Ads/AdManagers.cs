/*
 * Takes calls about starting, banners, recording and interstitial checks and does nothing in them;
 * no state is kept, so neither their order nor their arguments matter.
 */
namespace LumoGame;

/// <summary>Shows advertisements.</summary>
[NotBuilt]
public sealed class AdManager : MonoSingleton<AdManager>
{
    public void Init() { }

    public void HideBanner() { }
}

[NotBuilt]
public static class AdHelper
{
    public static void RecoardIfHasPersistence() { }

    public static void RecoardIfHasPersistenceClose() { }
}

/// <summary>When a full-screen advertisement may be shown.</summary>
[NotBuilt]
public static class InterAdUtils
{
    public static void CheckInterAdConfig(int level, int chapter, bool delayLoad) { }
}
