/*
 * Forwards native advertisement calls to the provider that Init takes from AdManager. Until Init
 * has found one, calls have no effect beyond a log line.
 */
namespace LumoGame;

/// <summary>Passes the wishes of dialogs on to the provider; before that has started they are dropped.</summary>
public static class NativeAdBridge
{
    private static readonly PerGame<IAdProvider?> bridge = new();

    /// <summary>
    /// Keeps the first provider found; a later call changes nothing unless none is held.
    /// </summary>
    public static void Init() => bridge.Value ??= AdManager.Instance.Provider;

    public static void Load(int x, int y, int width, int height)
    {
        DebugLogUtils.Log("NativeAdsBridge, Load Native Ads");
        if (ServiceSettings.Current.Ads.NativeSlots)
            bridge.Value?.ShowNative(AdsTuKey.AD_UNIT_NATIVE, x, y, width, height);
    }

    public static void PreloadAds()
    {
        DebugLogUtils.Log("NativeAdsBridge, Preload Native Ads");
        if (ServiceSettings.Current.Ads.NativeSlots) bridge.Value?.PreloadNative(AdsTuKey.AD_UNIT_NATIVE);
    }

    /// <summary>
    /// Doesn't ask the NativeSlots setting, unlike loading.
    /// </summary>
    public static void Hide() => bridge.Value?.HideNative();

    public static void Destroy() => bridge.Value?.DestroyNative();
}
