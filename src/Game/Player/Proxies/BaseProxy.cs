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

/// <summary>
/// Loads its record, or makes it on the first run. Whoever changes the model in place calls <see cref="Save"/>.
/// </summary>
public abstract class BaseProxy<TModel> : BaseProxy where TModel : class, new()
{
    private readonly Saved<TModel> record;

    protected BaseProxy(string? proxyName, Func<TModel>? firstRun = null) : base(proxyName)
    {
        record = new Saved<TModel>(ProxyName, firstRun);
        Save();
    }

    public TModel Model { get => record.Value; protected set => record.Value = value; }

    /// <summary>Costs next to nothing: the record is written once, when the frame ends.</summary>
    public sealed override void Save() => record.Save();

    protected void Change(Action<TModel> change) => record.Change(change);
}
