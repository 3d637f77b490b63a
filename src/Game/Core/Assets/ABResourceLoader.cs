namespace LumoGame;

/// <summary>Keeps the templates of the match-3 game, so that entering a level waits for nothing.</summary>
public static class ABResourceLoader
{
    public const string CandyGame = "CandyGame";

    private static readonly PerGame<Dictionary<string, Node>> _assetCache = new(() => []);

    public static void Init() => LoadAssetAsync(CandyGame);

    /// <summary>A cached template is handed over at once, another one when it has arrived.</summary>
    public static void LoadAssetAsync(string assetName, Action<Node>? onLoaded = null)
    {
        DebugLogUtils.Log("loaded: " + assetName);
        if (_assetCache.Value.TryGetValue(assetName, out var known))
        {
            DebugLogUtils.Log("loaded: cache " + assetName);
            onLoaded?.Invoke(known);
            return;
        }
        AssetUtility.LoadGameObjectAsync(assetName, new LoadCallbacks((_, asset, _, _) =>
        {
            DebugLogUtils.Log("loaded: Async  " + assetName);
            var template = _assetCache.Value[assetName] = (Node)asset;
            if (onLoaded is not null) App.Current.Post(() => onLoaded(template));
        }));
    }

    public static Node? LoadAssetSync(string assetName)
    {
        DebugLogUtils.Log("loaded: " + assetName);
        if (!_assetCache.Value.TryGetValue(assetName, out var known))
            return AssetUtility.LoadAssetSync<Node>(assetName);
        DebugLogUtils.Log("loaded: cache " + assetName);
        return known;
    }
}
