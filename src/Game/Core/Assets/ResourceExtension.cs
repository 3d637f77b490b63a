/*
 * Lets callers name an asset by number: Find turns the number into an AssetInfo through
 * AssetTable, and its ProjectPath goes to the resource component's loading by name. The shorter
 * overloads fill in defaults and end in the one that takes a type, so the lookup and its error
 * message happen in one place.
 */
namespace LumoGame;

/// <summary>Loads by the numbers of the asset table.</summary>
public static class ResourceExtension
{
    /// <summary>
    /// Asking about a number that the table lacks gives NotExist and also logs an error, so this is
    /// no silent probe.
    /// </summary>
    public static HasAssetResult HasAsset(this ResourceComponent resComponent, int assetId) =>
        Find(assetId) is { } info ? resComponent.HasAsset(info.ProjectPath) : HasAssetResult.NotExist;

    public static void LoadAsset(this ResourceComponent resComponent, int assetId, int priority,
        LoadCallbacks? callbacks, object? userData = null) =>
        resComponent.LoadAsset(assetId, null, priority, callbacks, userData);

    /// <summary>
    /// Loads with priority 0 and no particular type.
    /// </summary>
    public static void LoadAsset(this ResourceComponent resComponent, int assetId, LoadCallbacks? callbacks,
        object? userData = null) =>
        resComponent.LoadAsset(assetId, null, 0, callbacks, userData);

    /// <summary>A number that the table lacks starts nothing, and nobody is called back.</summary>
    public static void LoadAsset(this ResourceComponent resComponent, int assetId, Type? assetType, int priority,
        LoadCallbacks? callbacks, object? userData = null)
    {
        if (Find(assetId) is { } info)
            resComponent.LoadAsset(info.ProjectPath, assetType, priority, callbacks, userData);
    }

    private static AssetInfo? Find(int assetId)
    {
        var info = AssetTable.AssetInfoByAssetID(assetId);
        if (info is null) Log.Error($"Asset Info is not exist assetid = {assetId}");
        return info;
    }
}
