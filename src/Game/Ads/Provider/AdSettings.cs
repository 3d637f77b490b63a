namespace LumoGame;

public sealed partial class ServiceSettings
{
    public AdSettings Ads = new();
}

public sealed class AdSettings
{
    public string SdkKey = "";

    /// <summary>Each switches off a kind that comes unasked. Rewarded advertisements always stay.</summary>
    public bool Interstitials = true, Banner = true, NativeSlots = true;

    /// <summary>The ids of the units, by their labels.</summary>
    public Dictionary<string, string> Units = [];
}
