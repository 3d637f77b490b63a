/*
 * Keeps a list of data modules, at most one of each exact type, and drives them through their
 * phases. Adding puts a module where its priority belongs, so a phase only has to walk the list.
 * The caller decides when each phase runs; adding a module runs none. Destroying the component
 * shuts down whatever is left.
 */
namespace LumoGame;

/// <summary>
/// Data modules, one a type. Their phases run by priority, higher first; the shutdown runs backwards.
/// </summary>
[StandsReady]
public sealed class DataManager : FrameworkComponent
{
    private readonly List<(StoreData Data, int Priority)> modules = [];

    public int DataCount => modules.Count;

    public void AddData<T>(int priority = 0) where T : StoreData, new()
    {
        if (HasData<T>()) throw new FrameworkException($"Data Type '{typeof(T).Name}' is already exist.");
        AddData(new T(), priority);
    }

    public void AddData(StoreData? data, int priority = 0)
    {
        if (data is null) throw new FrameworkException("Can not add null data");
        if (modules.Exists(m => m.Data.GetType() == data.GetType()))
            throw new ArgumentException($"Data Type '{data.GetType().Name}' is already exist.");
        // The first entry with a lower priority marks the place, so equals keep the order they
        // were added in: with 10, 5, 0 a new 5 goes to index 2, before the 0.
        var place = modules.FindIndex(m => m.Priority < priority);
        modules.Insert(place < 0 ? modules.Count : place, (data, priority));
    }

    public void RemoveData<T>() where T : StoreData => RemoveData(GetData<T>());

    public void RemoveData(StoreData data)
    {
        var place = modules.FindIndex(m => m.Data.GetType() == data.GetType());
        if (place < 0) throw new FrameworkException($"Data Type '{data.GetType().Name}' is not exist.");
        if (modules[place].Data != data)
            throw new FrameworkException($"Data '{data.GetType().Name}' is not the same instance.");
        // Taken out first, so code run by Unload or Shutdown no longer finds the module here.
        modules.RemoveAt(place);
        data.Unload();
        data.Shutdown();
    }

    /// <summary>
    /// Accepts a derived type too, whereas the generic HasData asks for the exact one. Without a
    /// match Find gives an empty pair, whose null Data leads to the exception.
    /// </summary>
    public T GetData<T>() where T : StoreData =>
        modules.Find(m => m.Data is T).Data as T
            ?? throw new FrameworkException($"Data Type '{typeof(T).Name}' is not exist.");

    public StoreData? GetData(string name) =>
        string.IsNullOrEmpty(name)
            ? throw new FrameworkException("Param data name invaild.")
            : modules.Find(m => m.Data.Name == name).Data;

    public bool HasData<T>() where T : StoreData => modules.Exists(m => m.Data.GetType() == typeof(T));

    public bool HasData(string name) => GetData(name) is not null;

    public StoreData[] GetAllData() => [.. modules.Select(m => m.Data)];

    public void InitAllData() => Each(d => d.Init());

    public void PreLoadAllData() => Each(d => d.Preload());

    public void LoadAllData() => Each(d => d.Load());

    public void UnLoadAllData() => Each(d => d.Unload());

    public void Shutdown()
    {
        foreach (var data in GetAllData().Reverse()) data.Shutdown();
        modules.Clear();
    }

    private void Each(Action<StoreData> phase)
    {
        // Walks a copy, so a phase may add or remove modules; one added meanwhile misses this
        // phase.
        foreach (var data in GetAllData()) phase(data);
    }

    protected override void OnDestroyed()
    {
        Shutdown();
        base.OnDestroyed();
    }
}
