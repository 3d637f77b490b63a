/*
 * Builds the paths by which assets are known to GameEntry.Resource, and offers loaders that add
 * folder and ending themselves. Most names go through GetAsset and so lie below ArtResources;
 * scenes, UI prefabs and the Sprite folder have roots of their own. The path builders only join
 * text and don't look whether the asset exists. Unless a loader says otherwise, it wants a path
 * without ending.
 */
namespace LumoGame;

/// <summary>Turns short names into full asset names, and loads by them.</summary>
public static class AssetUtility
{
    private const int Priority = 100;

    /// <summary>
    /// "Item" gives "Assets/GameMain/ArtResources/DataTables/Item.csv", or the same with ".bytes"
    /// if fromBytes is set.
    /// </summary>
    public static string GetConfigAsset(string assetName, bool fromBytes) =>
        GetAsset($"DataTables/{assetName}.{(fromBytes ? "bytes" : "csv")}");

    /// <summary>
    /// Shares the folder with GetConfigAsset, but its text form ends in "txt" instead of "csv".
    /// </summary>
    public static string GetDataTableAsset(string assetName, bool fromBytes) =>
        GetAsset($"DataTables/{assetName}.{(fromBytes ? "bytes" : "txt")}");

    public static string GetDictionaryAsset(string assetName, bool fromBytes) =>
        GetAsset($"Localization/{assetName}.{(fromBytes ? "bytes" : "csv")}");

    public static string GetFontAsset(string assetName) => GetAsset($"Fonts/{assetName}.otf");

    public static string GetShaderAsset(string assetName) => GetAsset($"Shader/{assetName}.shader");

    public static string GetAssetTable(string assetName) => GetAsset($"DataTables/{assetName}.xml");

    /// <summary>
    /// The ending is the name of the enum member, so renaming that member would change the path:
    /// "Main" gives "Assets/Scenes/Main.scene".
    /// </summary>
    public static string GetSceneAsset(string assetName) => $"Assets/Scenes/{assetName}.{AssetExtension.scene}";

    /// <summary>
    /// Lies below Resources and not ArtResources, so GetAsset can't be used for it. AssetTableBuild
    /// lists the forms by this path.
    /// </summary>
    public static string GetUIPrefab(string assetName) =>
        $"{AssetTable.RESOURCE_ASSETS_PATH}Prefabs/UI/{assetName}.prefab";

    public static string GetAsset(string assetShortPath) => AssetTable.ART_RESOURCE_ASSETS_PATH + assetShortPath;

    public static string GetSpriteAsset(string assetShortPath) =>
        AssetTable.SPRITE_RESOURCE_ASSETS_PATH + assetShortPath;

    /// <summary>
    /// Hands the callbacks on whole, so a failure reaches the caller, unlike in
    /// LoadGameObjectAsync.
    /// </summary>
    public static void LoadSpriteAsset(string path, LoadCallbacks? callBack) =>
        GameEntry.Resource.LoadAsset(GetAsset(path + ".png"), typeof(Sprite), Priority, callBack);

    /// <summary>Loads an object template. A failure is told to nobody.</summary>
    public static void LoadGameObjectAsync(string path, LoadCallbacks? callBack) =>
        GameEntry.Resource.LoadAsset(GetAsset(path + ".prefab"), typeof(Node), Priority,
            new LoadCallbacks(callBack?.Success));

    /// <summary>Has templates painted over the next frames, before they are used.</summary>
    public static void LoadAhead(params string[] templates)
    {
        // Only the ending is added here. Names must already carry their root folder, as GetAsset
        // would give it.
        foreach (var name in templates) GameEntry.Resource.LoadAsset(name + ".prefab", callbacks: null);
    }

    /// <summary>The template itself; callers make copies of it.</summary>
    public static Node? LoadGameobjecSync(string path) =>
        GameEntry.Resource.LoadAssetSync<Node>(GetAsset(path + ".prefab"));

    /// <summary>
    /// "a/b" is looked for at "Assets/GameMain/Sprite/a/b.png" with fromSpritePath, otherwise at
    /// "Assets/GameMain/ArtResources/a/b.png".
    /// </summary>
    public static Sprite? LoadSpriteSync(string path, bool fromSpritePath = false) =>
        GameEntry.Resource.LoadAssetSync<Sprite>(fromSpritePath
            ? GetSpriteAsset(path + ".png")
            : GetAsset(path + ".png"));

    public static Sprite? LoadSpriteExactSync(string path) =>
        GameEntry.Resource.LoadAssetSyncExact<Sprite>(GetAsset(path + ".png"));

    public static SpriteAssetObj? LoadSpriteAssetObjSync(string path) =>
        GameEntry.Resource.LoadAssetSync<SpriteAssetObj>(GetAsset(path + ".asset"));

    /// <summary>The path carries its ending.</summary>
    public static T? LoadAssetSync<T>(string path) where T : class =>
        GameEntry.Resource.LoadAssetSync<T>(GetAsset(path));
}
