namespace LumoGame;

/// <summary>What is built into the game and loaded by a path without ending.</summary>
public static class BuiltinResources
{
    /// <summary>A picture may name a row of tones after a colon.</summary>
    public static T? Load<T>(string path) where T : class
    {
        var ending = typeof(T) == typeof(Sprite) ? ".png" : typeof(T) == typeof(Node) ? ".prefab" : "";
        return GameEntry.Resource.LoadAssetSync<T>(AssetTable.RESOURCE_ASSETS_PATH
            + path.Insert(path.Split(':')[0].Length, ending));
    }
}
