namespace LumoGame;

/// <summary>A set of sprites by names of its own; a JSON file gives each name its picture.</summary>
public class SpriteAssetObj
{
    public Dictionary<string, Sprite> spriteAssets = [];

    /// <summary>Its pictures belong to the set too, by their file names.</summary>
    public string? folder;

    public Sprite? GetSprite(string assetName) =>
        spriteAssets.GetValueOrDefault(assetName)
            ?? (folder is null ? null : App.Current.Sprites.Find($"{folder}/{assetName}"));

    public string GetSpriteName(Sprite? sprite) => spriteAssets.FirstOrDefault(s => s.Value == sprite).Key ?? "Faild";

    public Dictionary<string, Sprite> GetDic() => new(spriteAssets);

    public void FillDic(Dictionary<string, Sprite> dic)
    {
        dic.Clear();
        foreach (var (name, sprite) in spriteAssets) dic.Add(name, sprite);
    }

    public bool Contains(Sprite sprite) => spriteAssets.ContainsValue(sprite);

    /// <summary>Calls in order until the function answers true.</summary>
    public void Foreach(Func<Sprite, bool> func)
    {
        foreach (var sprite in spriteAssets.Values)
            if (func(sprite)) return;
    }
}
