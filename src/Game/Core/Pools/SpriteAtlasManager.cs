/*
 * Finds a sprite set's path in AssetTable, loads it at the first request and answers later ones
 * from a dictionary.
 */
namespace LumoGame;

/// <summary>Keeps sets of sprites by their asset ids.</summary>
public sealed class SpriteAtlasManager : Singleton<SpriteAtlasManager>
{
    private readonly Dictionary<int, SpriteAssetObj> m_SpriteAtlasMap = [];

    public SpriteAssetObj? GetSpriteAtlas(int atlasId)
    {
        if (m_SpriteAtlasMap.TryGetValue(atlasId, out var known)) return known;
        if (AssetTable.AssetInfoByAssetID(atlasId) is not { } info
            || GameEntry.Resource.LoadAssetSync<SpriteAssetObj>(info.ProjectPath) is not { } atlas)
            return null;
        // Only a set that was loaded is kept; after a miss the next call tries again.
        return m_SpriteAtlasMap[atlasId] = atlas;
    }

    public Sprite? GetSprite(int atlasId, string spriteName) => GetSpriteAtlas(atlasId)?.GetSprite(spriteName);
}
