namespace LumoGame;

public enum DownloadStatus { Done, NotDone, Error, FormatNotSupported }

/// <summary>A picture from the web: in memory while the game runs, on disk between runs.</summary>
public sealed class CachedImage(string cachePath, string url)
{
    /// <summary>The seconds until a failed download is tried again.</summary>
    public const float FailErrorTime = .5f;

    private const int MostBytes = 4 << 20;

    /// <summary>How long a copy on disk is good; zero is for ever.</summary>
    public static readonly TimeSpan CacheExpiry = TimeSpan.FromDays(7);

    private Download? www;
    private float errorTimer;

    /// <summary>For callers that show the picture themselves; called once it is here.</summary>
    public Action<CachedImage>? OnTextureDownloaded { get; set; }

    /// <summary>Called after every attempt that fails.</summary>
    public Action<CachedImage, DownloadStatus>? OnTextureErrorLoading { get; set; }

    public string Url => url;

    /// <summary>Whatever the address says, the name of a plain file in the cache's folder.</summary>
    public string CacheFilePath { get; } = $"{cachePath}/{CryptoUtils.Sha1(url)}";

    public Sprite? Texture { get; private set; }

    /// <summary>The file as it came.</summary>
    public byte[] Bytes { get; private set; } = [];

    /// <summary>Who waits for the picture or shows it.</summary>
    public List<WebImageLoader> WebImageLoaders { get; } = [];

    public bool IsDownloading => www is not null;

    private sealed class Download
    {
        public byte[]? Body;
        public string? Error;
    }

    public void InitWWW()
    {
        var download = www = new Download();
        GameEntry.WebRequest.Get(Url, body => download.Body = body, error => download.Error = error,
            mostBytes: MostBytes);
    }

    /// <summary>Takes in what has come, and tells those who wait for it.</summary>
    public DownloadStatus IsTextureDownloaded()
    {
        if (www is null or { Body: null, Error: null }) return DownloadStatus.NotDone;
        var body = www.Body;
        www = null;
        if (body is null) return Fail(DownloadStatus.Error);
        if (IsGif(body)) return Fail(DownloadStatus.FormatNotSupported);
        if (Sprite.Decode(body) is not { } picture) return Fail(DownloadStatus.Error);
        Texture = picture;
        Bytes = body;
        DeleteImage();
        OnTextureDownloaded?.Invoke(this);
        foreach (var loader in WebImageLoaders.ToArray()) SetTextureToWebImageLoader(loader);
        return DownloadStatus.Done;
    }

    public static bool IsGif(byte[] download) => download.AsSpan().StartsWith("GIF"u8);

    /// <summary>Whether a failed attempt is too recent for the next one; counts a frame down.</summary>
    public bool WaitsAfterError(float seconds)
    {
        if (errorTimer <= 0) return false;
        errorTimer -= seconds;
        return true;
    }

    /// <summary>Takes the copy on disk, if there is one.</summary>
    public bool ReadFile()
    {
        try
        {
            Bytes = File.ReadAllBytes(CacheFilePath);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Makes sure that there is a copy on disk.</summary>
    public bool WriteFile()
    {
        try
        {
            if (!File.Exists(CacheFilePath)) WholeFile.Write(CacheFilePath, Bytes);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    public bool LoadTextureFromBytes() =>
        !IsDownloading && Bytes.Length > 0 && (Texture = Sprite.Decode(Bytes)) is not null;

    /// <summary>Whether the copy on disk is too old.</summary>
    public bool HasExpired() =>
        CacheExpiry > TimeSpan.Zero && File.Exists(CacheFilePath)
            && App.Current.Clock.DeviceUtc > File.GetLastWriteTimeUtc(CacheFilePath) + CacheExpiry;

    public void DeleteImage()
    {
        try
        {
            File.Delete(CacheFilePath);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Info($"A picture's copy can't be deleted: {e.Message}");
        }
    }

    public void AddImageLoader(WebImageLoader loader)
    {
        if (!WebImageLoaders.Contains(loader)) WebImageLoaders.Add(loader);
    }

    public void RemoveImageLoader(WebImageLoader loader) => WebImageLoaders.Remove(loader);

    public void SetTextureToWebImageLoader(WebImageLoader loader)
    {
        if (Texture is not null && WebImageLoaders.Contains(loader)) loader.SetTexture(Texture);
    }

    /// <summary>Frees the picture, unless somebody shows it.</summary>
    public void UnloadTexture()
    {
        if (WebImageLoaders.Count == 0) Texture = null;
        OnTextureDownloaded = null;
    }

    private DownloadStatus Fail(DownloadStatus status)
    {
        errorTimer = FailErrorTime;
        OnTextureErrorLoading?.Invoke(this, status);
        return status;
    }
}
