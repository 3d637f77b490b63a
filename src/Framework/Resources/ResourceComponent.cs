using System.Diagnostics;

namespace Framework;

public enum HasAssetResult { NotExist = 0, Asset = 2, Binary = 3 }

/// <summary>
/// Loads what the game is given, by full asset name: at once, or over the next frames with callbacks.
/// </summary>
public sealed partial class ResourceComponent : FrameworkComponent
{
    private readonly PriorityQueue<Request, (int Priority, int Number)> waiting = new();
    private readonly Queue<(Action Work, int Frame)> idle = new();
    private readonly Dictionary<(Type Type, string Name), object> loaded = [];
    private int asked;

    private sealed record Request(string Name, Type Type, LoadCallbacks? Callbacks, object? UserData, double Since,
        int Frame);

    /// <summary>Which pictures and fonts a language gets.</summary>
    public string CurrentVariant { get; set; } = "";

    /// <summary>How many loads wait for their turn.</summary>
    public int LoadWaitingAssetCount => waiting.Count;

    /// <summary>
    /// Calls back when everything can be loaded; the assets lie beside the game, so that is in the next frame.
    /// </summary>
    public void InitResources(Action completed) => Node.App.Post(completed);

    public HasAssetResult HasAsset(string assetName) =>
        !Exists(assetName)
            ? HasAssetResult.NotExist
            : assetName.EndsWith(".bytes", StringComparison.Ordinal) ? HasAssetResult.Binary : HasAssetResult.Asset;

    public void LoadAsset(string assetName, LoadCallbacks? callbacks, object? userData = null) =>
        LoadAsset(assetName, null, 0, callbacks, userData);

    public void LoadAsset(string assetName, int priority, LoadCallbacks? callbacks, object? userData = null) =>
        LoadAsset(assetName, null, priority, callbacks, userData);

    /// <summary>Loads in one of the next frames; a higher priority comes first.</summary>
    public void LoadAsset(string assetName, Type? type, int priority, LoadCallbacks? callbacks,
        object? userData = null) =>
        waiting.Enqueue(new Request(assetName, type ?? TypeOf(assetName), callbacks, userData, Node.App.Clock.RealNow,
            Node.App.Clock.Frame), (-priority, asked++));

    /// <summary>Does something in one of the next frames in which nobody waits for a load.</summary>
    public void WhenIdle(Action work) => idle.Enqueue((work, Node.App.Clock.Frame));

    /// <summary>
    /// The asset, loaded now when it was not yet; null when there is none, or it is of another kind, or damaged.
    /// </summary>
    public T? LoadAssetSync<T>(string assetName) where T : class
    {
        try
        {
            return Load(assetName, typeof(T) == typeof(object) ? TypeOf(assetName) : typeof(T)) as T;
        }
        catch (Exception e)
        {
            Log.Error($"\"{assetName}\" can't be read: {e.Message}", e);
            return null;
        }
    }

    /// <summary>As above, but a picture inside another asset of that name can be asked for too.</summary>
    public T? LoadAssetSyncExact<T>(string assetName) where T : class => LoadAssetSync<T>(assetName);

    /// <summary>The object that an earlier load has made of a file; pictures and layouts are not kept here.</summary>
    public object? GetCachedAsset(string assetName) => loaded.FirstOrDefault(made => made.Key.Name == assetName).Value;

    public bool HasCachedAsset(string assetName) => GetCachedAsset(assetName) is not null;

    public void UnloadAsset(object asset)
    {
        foreach (var (key, _) in loaded.Where(pair => pair.Value == asset).ToArray()) loaded.Remove(key);
    }

    protected internal override void Tick(float elapse, float realElapse)
    {
        // A frame that asks for something has enough to do.
        var frame = Node.App.Clock.Frame;
        var spareTime = Node.App.Pace.SpareTime;
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < spareTime;)
            if (waiting.TryPeek(out var request, out _) && request.Frame < frame)
                Node.App.Guard(this, waiting.Dequeue(), Answer);
            else if (waiting.Count == 0 && idle.TryPeek(out var work) && work.Frame < frame)
                Node.App.Guard(this, idle.Dequeue().Work);
            else break;
    }

    private void Answer(Request request)
    {
        object? asset = null;
        var (status, message) = (LoadStatus.NotExist, $"There is no asset \"{request.Name}\".");
        try
        {
            asset = Load(request.Name, request.Type);
            if (asset is null && Exists(request.Name))
            {
                status = LoadStatus.TypeError;
                message = $"\"{request.Name}\" is no {request.Type.Name}.";
            }
        }
        catch (Exception e)
        {
            status = LoadStatus.AssetError;
            message = e.Message;
        }
        if (asset is Node template) Node.App.Sprites.PrepareTemplate(template);
        if (asset is not null)
            request.Callbacks?.Success?.Invoke(request.Name, asset, (float)(Node.App.Clock.RealNow - request.Since),
                request.UserData);
        else request.Callbacks?.Failure?.Invoke(request.Name, status, message, request.UserData);
    }
}
