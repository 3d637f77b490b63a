namespace LumoGame;

public enum ADType { None, Reward, FullScreen, Banner }

/// <param name="Revenue">US dollars for one impression.</param>
public sealed record AdInfo(string AdUnitIdentifier, string AdFormat, string NetworkName, double Revenue)
{
    public string NetworkPlacement { get; init; } = "";

    public string Placement { get; init; } = "";

    public string CreativeIdentifier { get; init; } = "";
}

/// <summary>Why a load or a show failed, and with which network and placement of it, if that is known.</summary>
public sealed record AdError(int Code, string Message = "failshow", string NetworkName = "", string PlacementId = "");

/// <summary>Only a signal: what an advertisement pays is up to the feature that offers it.</summary>
public sealed record AdReward(string Label, int Amount);

/// <summary>What a provider tells of one kind of advertisement. The text is always the unit's id.</summary>
public sealed record AdCallbacks
{
    public Action<string, AdInfo>? Loaded { get; init; }
    public Action<string, AdError>? LoadFailed { get; init; }
    public Action<string, AdInfo>? Displayed { get; init; }
    public Action<string, AdError>? DisplayFailed { get; init; }
    public Action<string, AdInfo>? Clicked { get; init; }
    public Action<string, AdReward>? Rewarded { get; init; }
    public Action<string, AdInfo>? Hidden { get; init; }
    public Action<string, AdInfo>? RevenuePaid { get; init; }
}

/// <summary>Loads and shows advertisements. It answers on the game's thread, never inside the call that asks.</summary>
public interface IAdProvider
{
    bool IsInitialized { get; }

    void Initialize(string sdkKey, Action initialized);

    void Listen(ADType type, AdCallbacks callbacks);

    void Load(ADType type, string adUnitId);

    bool IsReady(ADType type, string adUnitId);

    /// <summary>Fills the screen with a rewarded advertisement or an interstitial.</summary>
    void Show(ADType type, string adUnitId, string placement);

    /// <summary>At the bottom of the screen, where it refreshes itself until it is hidden.</summary>
    void ShowBanner(string adUnitId);

    void HideBanner(string adUnitId);

    /// <summary>
    /// Draws over a rectangle of the screen, in pixels from its upper left corner, and reports nothing.
    /// </summary>
    void ShowNative(string adUnitId, int x, int y, int width, int height);

    void PreloadNative(string adUnitId);

    void HideNative();

    /// <summary>Also lets go of what was preloaded.</summary>
    void DestroyNative();

    void SetExtraParameter(string name, string value);

    void ShowMediationDebugger();
}
