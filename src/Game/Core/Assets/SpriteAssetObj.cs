namespace LumoGame;

/// <summary>A named set of sprites.</summary>
public class SpriteAssetObj
{
    public List<Sprite> spriteAssets = [];

    public Sprite? GetSprite(string assetName) => spriteAssets.Find(s => s.Name == assetName);

    public string GetSpriteName(Sprite? sprite) => spriteAssets.Find(s => s == sprite)?.Name ?? "Faild";

    public Dictionary<string, Sprite> GetDic() => spriteAssets.ToDictionary(s => s.Name);

    public void FillDic(Dictionary<string, Sprite> dic)
    {
        dic.Clear();
        foreach (var sprite in spriteAssets) dic.Add(sprite.Name, sprite);
    }

    public bool Contains(Sprite sprite) => spriteAssets.Contains(sprite);

    /// <summary>Calls in order until the function answers true.</summary>
    public void Foreach(Func<Sprite, bool> func) => spriteAssets.Exists(s => func(s));
}
