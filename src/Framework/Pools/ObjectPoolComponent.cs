namespace Framework;

/// <summary>The record that stands for a pooled object.</summary>
public abstract class PooledObject : IReference
{
    public string Name { get; private set; } = "";

    public object? Target { get; private set; }

    public bool InUse { get; internal set; }

    protected void Initialize(string name, object target) => (Name, Target) = (name, target);

    public virtual void Clear() => (Name, Target, InUse) = ("", null, false);

    protected internal virtual void OnSpawn() { }

    protected internal virtual void OnUnspawn() { }

    /// <summary>The pool gives the object up for good.</summary>
    protected internal abstract void Release(bool isShutdown);
}

public interface IObjectPool
{
    void ReleaseAll(bool isShutdown);
}

/// <summary>Objects that are handed out to one user at a time.</summary>
public sealed class ObjectPool<T>(string name, int capacity) : IObjectPool where T : PooledObject
{
    private readonly List<T> objects = [];

    public string Name => name;

    public int Capacity => capacity;

    public int Count => objects.Count;

    /// <summary>Takes an object into the pool, free or in use.</summary>
    public void Register(T item, bool spawned)
    {
        item.InUse = spawned;
        objects.Add(item);
        if (spawned) item.OnSpawn();
    }

    /// <summary>A free object, or none.</summary>
    public T? Spawn()
    {
        if (objects.Find(o => !o.InUse) is not { } item) return null;
        item.InUse = true;
        item.OnSpawn();
        return item;
    }

    public void Unspawn(object target)
    {
        var item = objects.Find(o => o.Target == target)
            ?? throw new FrameworkException($"The object is not in the pool \"{name}\".");
        if (!item.InUse) return;
        item.OnUnspawn();
        item.InUse = false;
    }

    public void ReleaseAll(bool isShutdown)
    {
        foreach (var item in objects)
        {
            item.Release(isShutdown);
            ReferencePool.Release(item);
        }
        objects.Clear();
    }
}

/// <summary>Pools of objects by kind and name.</summary>
public sealed class ObjectPoolComponent : FrameworkComponent
{
    private readonly Dictionary<(Type, string), IObjectPool> pools = [];

    public bool HasObjectPool<T>(string name) where T : PooledObject => pools.ContainsKey((typeof(T), name));

    public ObjectPool<T> CreateSingleSpawnObjectPool<T>(string name, int capacity = int.MaxValue) where T : PooledObject
    {
        var pool = new ObjectPool<T>(name, capacity);
        if (!pools.TryAdd((typeof(T), name), pool))
            throw new FrameworkException($"There is a pool \"{name}\" already.");
        return pool;
    }

    public bool DestroyObjectPool<T>(string name) where T : PooledObject
    {
        if (!pools.Remove((typeof(T), name), out var pool)) return false;
        pool.ReleaseAll(isShutdown: false);
        return true;
    }

    protected override void OnDestroyed()
    {
        foreach (var pool in pools.Values) pool.ReleaseAll(isShutdown: true);
        pools.Clear();
        base.OnDestroyed();
    }
}
