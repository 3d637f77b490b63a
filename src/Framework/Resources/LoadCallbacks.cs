namespace Framework;

public enum LoadStatus { Success, NotExist, TypeError, AssetError }

/// <summary>Whom to tell how an asynchronous load went. Either may be left out.</summary>
public sealed record LoadCallbacks(LoadAssetSuccess? Success = null, LoadAssetFailure? Failure = null);

public delegate void LoadAssetSuccess(string assetName, object asset, float duration, object? userData);

public delegate void LoadAssetFailure(string assetName, LoadStatus status, string errorMessage, object? userData);

/// <summary>A file that is read as text or as bytes.</summary>
public sealed class TextAsset(string name, byte[] bytes)
{
    public string Name => name;

    public byte[] Bytes => bytes;

    public string Text => field ??= System.Text.Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');
}
