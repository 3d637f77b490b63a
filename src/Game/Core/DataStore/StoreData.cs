namespace LumoGame;

[StandsReady]
public interface IData
{
    string Name { get; }

    void Init();

    void Preload();

    void Load();

    void Unload();

    void Shutdown();
}

/// <summary>A module of the data store, which is driven through its phases together with the others.</summary>
[StandsReady]
public abstract class StoreData : IData
{
    public virtual string Name => GetType().FullName!;

    public abstract void Init();

    public abstract void Preload();

    public abstract void Load();

    public abstract void Unload();

    public abstract void Shutdown();
}
