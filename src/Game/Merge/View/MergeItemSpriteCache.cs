namespace Merge;

/// <summary>The pictures of one floor's things, each looked up once.</summary>
public sealed class MergeItemSpriteCache(string shopAssetPrefix)
{
    private readonly Dictionary<(MergeItemType, int), Sprite> known = [];

    public string ShopAssetPrefix => shopAssetPrefix;

    public Sprite? Load(MergeItemType itemType, int level)
    {
        if (known.TryGetValue((itemType, level), out var sprite)) return sprite;
        if (MallArt.Thing(shopAssetPrefix, itemType, level) is not { } found) return null;
        return known[(itemType, level)] = found;
    }

    public void Clear() => known.Clear();
}
