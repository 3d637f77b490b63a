namespace LumoGame;

/// <summary>
/// Pictures from the web by address: fetched a few at a time, kept in memory, and on disk between runs.
/// </summary>
public static class WebImageManager
{
    public const string UrlsPref = "WebImageManagerUrls";

    private static readonly PerGame<int> actionLimit = new(() => 3);
    private static readonly PerGame<List<CachedImage>> loadingImages = new(() => []), cachedImages = new(() => []);
    private static readonly PerGame<Dictionary<string, CachedImage>> urlCachedImages = new(() => []);

    /// <summary>How many downloads run at a time.</summary>
    public static int ActionLimit => actionLimit.Value;

    /// <summary>What is still to come, in order.</summary>
    public static List<CachedImage> LoadingImages => loadingImages.Value;

    /// <summary>What is here.</summary>
    public static List<CachedImage> CachedImages => cachedImages.Value;

    public static Dictionary<string, CachedImage> UrlCachedImages => urlCachedImages.Value;

    public static string CachePath => Path.Combine(App.Current.DataFolder, "ImageCache");

    /// <summary>Finds what earlier runs have kept.</summary>
    public static void Init(int limit)
    {
        actionLimit.Value = limit;
        foreach (var url in UserPrefs.GetCollectionAsList(UrlsPref, []))
        {
            var image = new CachedImage(CachePath, url);
            if (image.ReadFile() && UrlCachedImages.TryAdd(url, image)) CachedImages.Add(image);
        }
    }

    /// <summary>
    /// True when the loader got its picture at once. Else it gets it later, or the callback does if there is one.
    /// </summary>
    public static bool Load(WebImageLoader imageLoader, Action<CachedImage>? onTextureDownloaded = null,
        Action<CachedImage, DownloadStatus>? onTextureErrorLoading = null)
    {
        var image = Of(imageLoader.Url);
        if (image.Texture is not null || image.LoadTextureFromBytes())
        {
            image.AddImageLoader(imageLoader);
            image.SetTextureToWebImageLoader(imageLoader);
            return true;
        }
        if (onTextureDownloaded is null) image.AddImageLoader(imageLoader);
        else Hook(image, onTextureDownloaded);
        image.OnTextureErrorLoading -= onTextureErrorLoading;
        image.OnTextureErrorLoading += onTextureErrorLoading;
        Fetch(image);
        return false;
    }

    public static void Remove(WebImageLoader imageLoader) =>
        UrlCachedImages.GetValueOrDefault(imageLoader.Url)?.RemoveImageLoader(imageLoader);

    /// <summary>
    /// Fetches a picture before anybody shows it. For a known one the callback comes at once, whether it is here or
    /// not.
    /// </summary>
    public static void Preload(string url, Action<CachedImage>? onTextureDownloaded = null)
    {
        if (UrlCachedImages.TryGetValue(url, out var known))
        {
            onTextureDownloaded?.Invoke(known);
            return;
        }
        var image = Of(url);
        if (onTextureDownloaded is not null) Hook(image, onTextureDownloaded);
        Fetch(image);
    }

    /// <summary>Deletes the copy on disk.</summary>
    public static void Delete(string url) => UrlCachedImages.GetValueOrDefault(url)?.DeleteImage();

    /// <summary>Frees the pictures that nobody shows.</summary>
    public static void UnloadTextures()
    {
        foreach (var image in CachedImages) image.UnloadTexture();
    }

    public static void LateUpdate()
    {
        var images = LoadingImages;
        for (int at = 0, left = ActionLimit; left > 0 && at < images.Count;)
        {
            var image = images[at];
            if (image.WaitsAfterError(App.Current.Clock.RealDelta)) return;
            if (!image.IsDownloading) image.InitWWW();
            switch (image.IsTextureDownloaded())
            {
                case DownloadStatus.NotDone:
                    at++;
                    left--;
                    break;
                case DownloadStatus.Done:
                    images.Remove(image);
                    if (!CachedImages.Contains(image)) CachedImages.Add(image);
                    left--;
                    break;
                case DownloadStatus.Error:
                    images.Remove(image);
                    images.Add(image);
                    break;
                case DownloadStatus.FormatNotSupported:
                    images.Remove(image);
                    break;
            }
        }
    }

    /// <summary>Keeps what is here for the next run, and forgets what is too old.</summary>
    public static void SaveCachedImages()
    {
        var urls = new List<string>();
        foreach (var image in CachedImages.ToArray())
        {
            if (image.HasExpired())
            {
                image.DeleteImage();
                CachedImages.Remove(image);
                UrlCachedImages.Remove(image.Url);
            }
            else if (!image.IsDownloading && image.WriteFile()) urls.Add(image.Url);
        }
        UserPrefs.SetCollection(UrlsPref, urls);
    }

    private static CachedImage Of(string url) =>
        UrlCachedImages.TryGetValue(url, out var known)
            ? known
            : UrlCachedImages[url] = new CachedImage(CachePath, url);

    private static void Fetch(CachedImage image)
    {
        if (!LoadingImages.Contains(image)) LoadingImages.Add(image);
    }

    private static void Hook(CachedImage image, Action<CachedImage> onTextureDownloaded)
    {
        image.OnTextureDownloaded -= onTextureDownloaded;
        image.OnTextureDownloaded += onTextureDownloaded;
    }
}
