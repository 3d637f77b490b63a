/*
 * Answers repeated requests for an asset from a map keyed by the full asset name, and asks
 * GameEntry.Resource just for names the map lacks. Unloading works through the same map, so a name
 * that isn't in it gets a warning and nothing is released.
 */
namespace LumoGame;

/// <summary>Loads by full asset name and keeps what it has loaded.</summary>
[StandsReady]
public sealed class AssetLoadHelper : Singleton<AssetLoadHelper>
{
    private readonly Dictionary<string, object> dicAssets = [];

    public void LoadAssetAsync(string assetPath, Action<object>? successCallback)
    {
        // A known asset calls back before this method returns, so callers must have their own
        // state ready before they ask.
        if (dicAssets.TryGetValue(assetPath, out var known))
        {
            successCallback?.Invoke(known);
            return;
        }
        GameEntry.Resource.LoadAsset(assetPath, new LoadCallbacks(
            (_, asset, _, _) => successCallback?.Invoke(dicAssets[assetPath] = asset),
            (_, _, message, _) => Log.Error($"AssetLoadHelper.LoadAssetAsync({assetPath}) Failed! {message}")));
    }

    public T? LoadAssetSync<T>(string assetPath) where T : class
    {
        // An asset kept under another type gives null here, with no new load.
        if (dicAssets.TryGetValue(assetPath, out var known)) return known as T;
        var asset = GameEntry.Resource.LoadAssetSync<T>(assetPath);
        if (asset is null) Log.Error($"AssetLoadHelper.LoadAssetSync({assetPath}) Failed!");
        else dicAssets[assetPath] = asset;
        return asset;
    }

    public void UnloadAsset(string assetPath)
    {
        if (dicAssets.Remove(assetPath, out var asset)) GameEntry.Resource.UnloadAsset(asset);
        else Log.Warning($"AssetLoadHelper.UnloadAsset({assetPath}) Failed for Not Exist!");
    }
}
