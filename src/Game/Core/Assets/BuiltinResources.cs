namespace LumoGame;

/// <summary>What is built into the game and loaded by a path without ending.</summary>
public static class BuiltinResources
{
    public static T? Load<T>(string path) where T : class =>
        GameEntry.Resource.LoadAssetSync<T>($"{AssetTable.RESOURCE_ASSETS_PATH}{path}{(typeof(T) == typeof(Sprite) ? ".png" : typeof(T) == typeof(Node) ? ".prefab" : "")}");
}
