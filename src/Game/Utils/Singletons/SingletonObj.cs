namespace Common;

/// <summary>A component singleton that may be placed in a scene; a second one removes itself.</summary>
[StandsReady]
public abstract class SingletonObj<TInstance> : Component where TInstance : SingletonObj<TInstance>, new()
{
    private static readonly PerGame<TInstance?> sInstance = new();

    /// <summary>Keeps the node when scenes change.</summary>
    public bool IsDontDestroy { get; set; }

    /// <summary>A duplicate takes its whole node with it.</summary>
    public bool IsDestroyGameObject { get; set; }

    public static TInstance Instance
    {
        get
        {
            if (sInstance.Value is { IsDestroyed: false } known) return known;
            var name = "@" + typeof(TInstance).Name;
            var node = App.Current.Shown(name) ?? new Node(name);
            return sInstance.Value = node.GetOrAdd<TInstance>();
        }
    }

    protected override void OnCreated()
    {
        if (!sInstance.Value.Alive() || sInstance.Value == this) sInstance.Value = (TInstance)this;
        else if (IsDestroyGameObject) Node.Destroy();
        else Destroy();
        if (IsDontDestroy && Node.Alive()) Node.SetParent(null);
    }
}

/// <summary>A base for managers with a first step of their own.</summary>
[StandsReady]
public abstract class MangerBase<TInstance> : SingletonObj<TInstance> where TInstance : MangerBase<TInstance>, new()
{
    public virtual void Init() { }
}
