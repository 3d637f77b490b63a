namespace Framework;

public enum LoadStatus { Success, NotExist, TypeError, AssetError }

/// <summary>Whom to tell how an asynchronous load went. Either may be left out.</summary>
public sealed record LoadCallbacks(LoadAssetSuccess? Success = null, LoadAssetFailure? Failure = null)
{
    /// <summary>One call, however the load ends.</summary>
    public static LoadCallbacks Either(Action ended) => new((_, _, _, _) => ended(), (_, _, _, _) => ended());
}

public delegate void LoadAssetSuccess(string assetName, object asset, float duration, object? userData);

public delegate void LoadAssetFailure(string assetName, LoadStatus status, string errorMessage, object? userData);

/// <summary>A file that is read as text or as bytes.</summary>
public sealed class TextAsset(string name, byte[] bytes)
{
    public string Name => name;

    public byte[] Bytes => bytes;

    public string Text => field ??= System.Text.Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');
}
