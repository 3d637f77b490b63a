namespace Framework;

/// <summary>
/// A manager of design data: it reads files and tells the listeners of its own load events how that went.
/// </summary>
public abstract class DataManager<TSelf> : FrameworkComponent where TSelf : DataManager<TSelf>
{
    private const int Priority = 100;

    /// <summary>
    /// Loads a file in one of the next frames; what <paramref name="read"/> throws makes the load fail.
    /// </summary>
    protected void Load(string name, string assetName, object? userData, Action<TextAsset> read) =>
        Of<ResourceComponent>()!.LoadAsset(assetName, typeof(TextAsset), Priority, new LoadCallbacks(
            (_, asset, duration, _) =>
            {
                try
                {
                    read((TextAsset)asset);
                }
                catch (Exception e)
                {
                    Tell(LoadFailed<TSelf>.Create(name, assetName, e.Message, userData));
                    return;
                }
                Tell(LoadSucceeded<TSelf>.Create(name, assetName, duration, userData));
            },
            (_, _, error, _) => Tell(LoadFailed<TSelf>.Create(name, assetName, error, userData))));

    protected static bool IsBinary(TextAsset asset) => asset.Name.EndsWith(".bytes", StringComparison.Ordinal);

    private void Tell(FrameworkEventArgs args) => Of<EventComponent>()!.FireNow(this, args);
}
