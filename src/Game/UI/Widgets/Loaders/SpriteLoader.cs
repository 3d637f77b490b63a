namespace LumoGame;

/// <summary>Gives the image beside it a picture by path when it starts.</summary>
[StandsReady]
public sealed class SpriteLoader : Component
{
    public enum LoadType { Resource, AssetBundle, AssetBundle_SpriteAsset }

    public Image? image;
    public LoadType loadType;
    public string path = "";

    /// <summary>The picture's name inside a set.</summary>
    public string SpriteAssetKey = "";

    public void LoadSprite()
    {
        var shown = image.OrNone() ?? Get<Image>();
        if (shown.Alive()) shown.Sprite = GetSprite();
    }

    public Sprite? GetSprite() => loadType switch
    {
        LoadType.Resource => BuiltinResources.Load<Sprite>(path),
        LoadType.AssetBundle => AssetUtility.LoadSpriteSync(path, fromSpritePath: true),
        _ => AssetUtility.LoadAssetSync<SpriteAssetObj>(path)?.GetSprite(SpriteAssetKey),
    };

    protected override void OnStarted() => LoadSprite();
}
