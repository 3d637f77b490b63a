namespace Framework;

public sealed partial class ResourceComponent
{
    /// <summary>Where a file of the game lies on disk; none when there is no such file.</summary>
    public string? GetBinaryPath(string binaryAssetName) => Node.App.Files.Find(binaryAssetName);

    /// <summary>Hands a file's bytes to the callback before the call returns.</summary>
    public void LoadBinary(string binaryAssetName, LoadCallbacks callbacks, object? userData = null)
    {
        byte[] bytes;
        try
        {
            bytes = Node.App.Files.ReadBytes(binaryAssetName);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            var status = Exists(binaryAssetName) ? LoadStatus.AssetError : LoadStatus.NotExist;
            callbacks.Failure?.Invoke(binaryAssetName, status, e.Message, userData);
            return;
        }
        callbacks.Success?.Invoke(binaryAssetName, bytes, 0, userData);
    }
}
