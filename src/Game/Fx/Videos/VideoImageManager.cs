/*
 * Loads films by path, ahead of need or on demand, and lends their items to screens. Paths go from
 * the waiting queue through CheckPreload into PreLoad, which makes a group for the film and
 * reports when it is prepared or has failed; EndPreload then frees the place and starts the next.
 * Asking for a film that is not loaded skips the queue. Lent items come back through
 * TryReleaseVideoTexture, and a film can be unloaded only while none of its items is lent.
 */
namespace LumoGame;

public sealed class VideoImageManagerSettingData
{
    public List<string> ABPaths = [];
    public int ConcurrentLoadingLimit = 5;
    public float ConcurrentLoadingInterval = .2f;
}

public sealed class VideoImageManagerSetting
{
    public VideoImageManagerSettingData? Data = new();
}

/// <summary>
/// Keeps films loaded for screens that must start them at once, and loads waiting ones a few at a time.
/// </summary>
public sealed class VideoImageManager : MonoSingleton<VideoImageManager>
{
    private const string SettingPath = "VideoSetting/VideoImageManagerSetting.asset";
    private const int MAX_PRELOAD_SAME_TIME_COUNT = 2;
    private const float UsualInterval = .2f, LeastInterval = .03f;

    /// <summary>
    /// A path is in here from the moment its asset is loaded, even while the film is still being
    /// prepared.
    /// </summary>
    private readonly Dictionary<string, VideoImageGroup> groups = [];
    private readonly Queue<string> waiting = [];
    /// <summary>
    /// Paths taken from the queue whose preparing has not ended; their number is held against
    /// mostAtOnce.
    /// </summary>
    private readonly HashSet<string> preloading = [];
    private int mostAtOnce = MAX_PRELOAD_SAME_TIME_COUNT;
    private float interval = UsualInterval;
    private OwnedTimer? pause;

    /// <summary>Films that nobody has taken wait here unseen.</summary>
    private Node Shelf => field.Alive() ? field : field = new Node(nameof(Shelf), Node, active: false);

    public bool TryLoadVideo(string abPath)
    {
        if (!EnqueuePreload(abPath)) return false;
        CheckPreload();
        return true;
    }

    public bool EnqueuePreload(string abPath)
    {
        if (!IsNew(abPath) || preloading.Contains(abPath) || waiting.Contains(abPath)) return false;
        waiting.Enqueue(abPath);
        return true;
    }

    /// <summary>
    /// Lends a player, to be given back. Its node is hung on the screen, and given a size or left at the film's.
    /// </summary>
    public bool TryGetVideoTexture(
        string abPath, [NotNullWhen(true)] out VideoImageItem? item, [NotNullWhen(true)] out Node? texture)
    {
        // Does nothing for a film that has a group already. A path still in the queue is passed
        // over when its turn comes.
        PreLoad(abPath, null);
        item = groups.GetValueOrDefault(abPath)?.Get();
        texture = item.Alive() ? item.TargetTexture : null;
        // False when the film could not be loaded or its items are all lent.
        return item.Alive() && texture.Alive();
    }

    /// <summary>
    /// Each group refuses items that are not its own, so the search ends at the one that takes it
    /// back.
    /// </summary>
    public bool TryReleaseVideoTexture(VideoImageItem? item) =>
        item.Alive() && groups.Values.Any(group => group.Release(item));

    public bool TryUnloadVideo(string abPath)
    {
        if (!groups.TryGetValue(abPath, out var group) || group.IsUsing()) return false;
        group.Unload();
        groups.Remove(abPath);
        // A film that is gone never tells that it is prepared.
        EndPreload(abPath);
        return true;
    }

    public bool FoceLoadVideo(string abPath)
    {
        if (!IsNew(abPath)) return false;
        PreLoad(abPath, null);
        return groups.ContainsKey(abPath);
    }

    /// <summary>
    /// Starts the queue afresh from the settings; films that are loaded already stay, and their
    /// paths are not queued again.
    /// </summary>
    public void StartPreLoad()
    {
        waiting.Clear();
        preloading.Clear();
        // A pause still pending would keep the CheckPreload below from starting anything.
        pause?.Cancel();
        var data = AssetUtility.LoadAssetSync<VideoImageManagerSetting>(SettingPath)?.Data ?? new();
        // The default limit of 5 becomes 2, and 0 becomes 1, so that the queue can move at all.
        mostAtOnce = Math.Clamp(data.ConcurrentLoadingLimit, 1, MAX_PRELOAD_SAME_TIME_COUNT);
        interval = MathF.Max(data.ConcurrentLoadingInterval, LeastInterval);
        foreach (var path in data.ABPaths) EnqueuePreload(path);
        CheckPreload();
    }

    public bool ItemIsVaid(int id) => TryGetItem(id, out _);

    public bool TryGetItem(int id, [NotNullWhen(true)] out VideoImageItem? item)
    {
        item = groups.Values.SelectMany(static group => group.Items).FirstOrDefault(one => one.Id == id);
        return item.Alive();
    }

    public void CheckPreload()
    {
        // With a limit of 2 and an interval of .2, the first film starts now and the second .2
        // seconds later; the third waits until one of them has ended.
        while (pause is not { Pending: true } && preloading.Count < mostAtOnce && waiting.TryDequeue(out var path))
        {
            // The film may have been loaded directly since it was queued.
            if (!IsNew(path) || !preloading.Add(path)) continue;
            // Set before PreLoad, which may end at once and call CheckPreload again from within;
            // the pending pause stops that inner call.
            pause = After(interval, CheckPreload);
            PreLoad(path, () => EndPreload(path));
        }
    }

    /// <summary>Loads a film at once. The call comes when it is prepared or has failed.</summary>
    public void PreLoad(string abPath, Action? prepareDone)
    {
        // An empty path, a film that has its group or an asset that cannot be loaded is reported
        // as done at once, so the queue goes on.
        if (!IsNew(abPath) || VideoImagePlayerAsset.Load(abPath) is not { } asset)
        {
            prepareDone?.Invoke();
            return;
        }
        var first = (groups[abPath] = new VideoImageGroup(asset, Shelf)).First();
        // Comes before the prepare action, because that one starts the preparing and a failure
        // could otherwise be missed.
        first.AddErrorOnceAction((_, _) => prepareDone?.Invoke());
        first.AddPrepareOnceAction(_ => prepareDone?.Invoke());
    }

    private bool IsNew(string abPath) => !string.IsNullOrEmpty(abPath) && !groups.ContainsKey(abPath);

    private void EndPreload(string abPath)
    {
        // Only the first end of a path counts; later ones find it removed and start nothing.
        if (preloading.Remove(abPath)) CheckPreload();
    }
}
