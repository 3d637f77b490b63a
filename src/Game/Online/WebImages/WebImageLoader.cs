namespace LumoGame;

/// <summary>Shows a picture from the web, and a default one until it is here.</summary>
public abstract class WebImageLoader : Component
{
    public string Url { get; private set; } = "";

    /// <summary>With a callback, the caller shows the picture when it comes.</summary>
    public virtual void Load(string url, Action<CachedImage>? onTextureDownloaded = null,
        Action<CachedImage, DownloadStatus>? onTextureErrorLoading = null)
    {
        WebImageManager.Remove(this);
        Url = url;
        if (!LoadTexture(onTextureDownloaded, onTextureErrorLoading)) SetDefaultTexture();
    }

    /// <summary>Whether the picture is shown at once.</summary>
    public virtual bool LoadTexture(Action<CachedImage>? onTextureDownloaded,
        Action<CachedImage, DownloadStatus>? onTextureErrorLoading) =>
        Url.Length > 0 && WebImageManager.Load(this, onTextureDownloaded, onTextureErrorLoading);

    public abstract void SetDefaultTexture();

    public abstract void SetTexture(Sprite? texture);

    /// <summary>What came while it was hidden is shown now.</summary>
    protected override void OnEnabled() => LoadTexture(null, null);

    protected override void OnDisabled() => WebImageManager.Remove(this);

    protected override void OnDestroyed() => WebImageManager.Remove(this);
}

/// <summary>The base of those that show it on an image: the one beside them, unless another is named.</summary>
[StandsReady]
public abstract class UIWebImageLoader : WebImageLoader
{
    public Image? Image { get; set; }

    public override void SetTexture(Sprite? texture)
    {
        if (Image.Alive()) Image.Sprite = texture;
    }

    /// <summary>Leaves the image alone from now on.</summary>
    public void Cleanup() => Image = null;

    protected override void OnCreated()
    {
        if (!Image.Alive()) Image = Get<Image>();
    }
}

/// <summary>Shows pictures that are built in too, by their path.</summary>
[StandsReady]
public sealed class CommonImageLoader : UIWebImageLoader
{
    private const string WebUrlProof = "://";

    public Sprite? DefaultTexture { get; set; }

    public static bool IsLocalUrl(string url) => url.Length > 0 && !url.Contains(WebUrlProof);

    public override void Load(string url, Action<CachedImage>? onTextureDownloaded = null,
        Action<CachedImage, DownloadStatus>? onTextureErrorLoading = null)
    {
        var local = IsLocalUrl(url);
        base.Load(local ? "" : url, onTextureDownloaded, onTextureErrorLoading);
        if (local && BuiltinResources.Load<Sprite>(url) is { } picture) SetTexture(picture);
    }

    public override void SetDefaultTexture()
    {
        if (DefaultTexture is not null) SetTexture(DefaultTexture);
    }
}
