namespace LumoGame;

/// <summary>The keeper of one saved record, known by a name that is the record's key in the store too.</summary>
public abstract class BaseProxy(string? proxyName)
{
    public const string NAME = "Proxy";

    public string ProxyName { get; } = proxyName ?? NAME;

    public virtual void OnRegister() { }

    public virtual void OnRemove() { }

    public abstract void Save();
}

/// <summary>Loads its record, or makes it on the first run. Whoever changes the model in place calls <see cref="Save"/>.</summary>
public abstract class BaseProxy<TModel> : BaseProxy where TModel : class, new()
{
    protected BaseProxy(string? proxyName, Func<TModel>? firstRun = null) : base(proxyName)
    {
        Model = GameEntry.Setting.GetObject<TModel>(ProxyName) ?? firstRun?.Invoke() ?? new TModel();
        Save();
    }

    public TModel Model { get; protected set; }

    /// <summary>Costs next to nothing: the record is written once, when the frame ends.</summary>
    public sealed override void Save() => GameEntry.Setting.KeepObject(ProxyName, Model);

    protected void Change(Action<TModel> change)
    {
        change(Model);
        Save();
    }
}
