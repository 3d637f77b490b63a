namespace LumoGame;

// The settings of advertisements. Units and switch are kept, since the next run needs them before it has fetched
// anything.
public sealed partial class FBRemoteConfigManager
{
    public const string
        kSoarConfigKey = "soar_config",
        kSoarSwitchKey = "soar_switch",
        KBannerAdConfig = "KBannerAdConfig",
        KInterAdConfig = "KInterAdConfig";

    private const string SwitchOpen = "open";

    public BannerAdConfigModel? BannerAdConfigModel { get; private set; }

    public AdInterConfigModel? AdInterConfigModel { get; private set; }

    private Store Store => Node.App.Store;

    public string GetSoarSwitch() => Store.GetString(kSoarSwitchKey, SwitchOpen);

    public bool IsADStrategyEnabled() => GetSoarSwitch() == SwitchOpen;

    /// <summary>The last valid configuration of the units, or an empty text.</summary>
    public string GetSoarConfigJson()
    {
        var cached = Store.GetString(kSoarConfigKey);
        if (!Store.Has(kSoarConfigKey) || AdsTuKey.IsValidSoarConfigJson(cached)) return cached;
        Store.Delete(kSoarConfigKey);
        MultiCallAdLog.Warning($"RemoteConfig discarded invalid cached soar_config. cachedLength={cached.Length}");
        return "";
    }

    private void ApplyAdValues()
    {
        CacheActivatedAdConfig();
        BannerAdConfigModel = BannerAdConfigModel.Model(GetStringValue(KBannerAdConfig));
        AdInterConfigModel = AdInterConfigModel.Model(GetStringValue(KInterAdConfig));
        // A quick answer is here before the player's records are.
        AppUtility.WhenInitialized(UpdateAdValues);
    }

    // The next tier replaces these, and the experiment's values lie over them.
    private void UpdateAdValues()
    {
        AdStrategyController.Instance.RestoreBaseAdStrategy();
        if (BannerAdConfigModel is { } banner) AdManager.Instance.UpdateBannerInfo(banner);
        if (AdInterConfigModel is { } rules) ProxyManager.InterAdProxy.UpdateInfo(rules);
        AdStrategyController.Instance.RefreshAdStrategyExperiment();
    }

    private void CacheActivatedAdConfig()
    {
        var (units, switched) = (GetStringValue(kSoarConfigKey), GetStringValue(kSoarSwitchKey));
        var valid = AdsTuKey.IsValidSoarConfigJson(units);
        if (valid) Store.SetString(kSoarConfigKey, units);
        else if (!AdsTuKey.IsValidSoarConfigJson(Store.GetString(kSoarConfigKey))) Store.Delete(kSoarConfigKey);
        if (switched.Length > 0) Store.SetString(kSoarSwitchKey, switched);
        DebugLogUtils.Log($"RemoteConfig soar_config valid={valid} length={units.Length} switch={switched}");
    }
}
