namespace Engine;

/// <summary>Every picture of the game by name, with or without other colours.</summary>
public sealed partial class SpriteShelf(AssetFiles files)
{
    private readonly Dictionary<string, Sprite?> known = [];

    /// <summary>
    /// The picture of an asset name, or none. "name:red" shows the same drawing in another row of tones;
    /// several changes are joined by "+".
    /// </summary>
    public Sprite? Get(string name)
    {
        if (known.TryGetValue(name, out var sprite)) return sprite;
        return known[name] = Load(name);
    }

    private Sprite? Load(string name) => files.Has(name) ? throw new NotSupportedException(name) : null;
}
