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

    /// <summary>Has every thing painted for its size in the interface, since any merge may show the next one.</summary>
    public void PaintAhead(float width)
    {
        foreach (var itemType in Enum.GetValues<MergeItemType>())
            for (var level = 1; Load(itemType, level) is not null; level++) { }
        App.Current.Sprites.Prepare(known.Values, width / known.Values.First().Size.X);
    }

    public void Clear() => known.Clear();
}
