/*
 * Keeps a flag for each file a module waits for and turns it true when the matching load event
 * arrives. Preload starts listening and lets the subclass name its files through LoadConfig,
 * LoadDataTable and LoadDictionary; IsPreloadReady then tells when Load may follow, which stops
 * the listening. Unload drops the module's other subscriptions.
 */
namespace LumoGame;

/// <summary>
/// A module with design data of its own. It names its files in <see cref="OnPreload"/>; whoever loads them gives the
/// module as user data, and it knows when all have arrived.
/// </summary>
[StandsReady]
public abstract class DataBase
{
    private readonly Dictionary<string, bool> loadedFlag = [];
    private EventSubscriber? eventSubscriber;

    public virtual string Name => GetType().Name;

    /// <summary>
    /// True as well while no file is named, since All holds for an empty set; with three files and
    /// two arrived it is false.
    /// </summary>
    public bool IsPreloadReady => loadedFlag.Values.All(static loaded => loaded);

    public void Init() => OnInit();

    public void Preload()
    {
        // Listening comes first, so that a load finishing during OnPreload is still heard.
        HearLoads(true);
        OnPreload();
    }

    public void Load()
    {
        HearLoads(false);
        OnLoad();
    }

    public void Unload()
    {
        if (eventSubscriber is not null)
        {
            // Handlers are detached before the subscriber goes back to the pool; the null makes a
            // later Subscribe take a new one.
            eventSubscriber.UnSubscribeAll();
            ReferencePool.Release(eventSubscriber);
            eventSubscriber = null;
        }
        OnUnload();
    }

    public void Shutdown() => OnShutdown();

    protected virtual void OnInit() { }

    protected virtual void OnPreload() { }

    protected virtual void OnLoad() { }

    protected virtual void OnUnload() { }

    protected virtual void OnShutdown() { }

    /// <summary>Listens until the module is unloaded.</summary>
    protected void Subscribe(int id, EventHandler<FrameworkEventArgs> handler) =>
        (eventSubscriber ??= EventSubscriber.Create(this)).Subscribe(id, handler);

    protected void UnSubscribe(int id, EventHandler<FrameworkEventArgs> handler) =>
        eventSubscriber?.UnSubscribe(id, handler);

    /// <summary>
    /// Starts no load: it only notes the path, which must equal the AssetName of the event. Naming
    /// a file again makes it awaited again.
    /// </summary>
    protected void LoadConfig(string configName) => loadedFlag[AssetUtility.GetConfigAsset(configName, false)] = false;

    protected void LoadDataTable(string dataTableName) =>
        loadedFlag[AssetUtility.GetDataTableAsset(dataTableName, true)] = false;

    protected void LoadDictionary(string dictionaryName) =>
        loadedFlag[AssetUtility.GetDictionaryAsset(dictionaryName, false)] = false;

    private void HearLoads(bool on)
    {
        var events = GameEntry.Event;
        Action<int, EventHandler<FrameworkEventArgs>> change = on ? events.Subscribe : events.Unsubscribe;
        Hear<ConfigComponent>();
        Hear<DataTableComponent>();
        Hear<LocalizationComponent>();

        void Hear<T>() where T : FrameworkComponent
        {
            change(LoadSucceeded<T>.EventId, OnLoaded<T>);
            change(LoadFailed<T>.EventId, OnFailed<T>);
        }
    }

    private void OnLoaded<T>(object? sender, FrameworkEventArgs e) where T : FrameworkComponent
    {
        var loaded = (LoadSucceeded<T>)e;
        // Compared by reference, so the same file loaded for another module doesn't count here.
        if (loaded.UserData == this) loadedFlag[loaded.AssetName] = true;
    }

    private void OnFailed<T>(object? sender, FrameworkEventArgs e) where T : FrameworkComponent
    {
        var failed = (LoadFailed<T>)e;
        // The flag stays false, which keeps IsPreloadReady false until a load of that file
        // succeeds.
        if (failed.UserData == this) Log.Error($"{Name} can't load '{failed.AssetName}': {failed.ErrorMessage}");
    }
}
