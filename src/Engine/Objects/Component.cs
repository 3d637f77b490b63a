namespace Engine;

/// <summary>A behaviour or a picture that belongs to a node. Subclasses override the moments they need.</summary>
public abstract partial class Component : EngineObject
{
    internal bool Created, Started, Shown;
    private bool enabled = true;

    public Node Node { get; internal set; } = null!;

    public string Name => Node.Name;

    /// <summary>The component's own switch; it acts only while its node is active too.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (Created && !IsDestroyed) Node.RefreshShown(this);
        }
    }

    public bool ActiveAndEnabled => enabled && !IsDestroyed && Node.ActiveInTree;

    /// <summary>Once, inside the call that makes the component, or at the first activation of its node.</summary>
    protected internal virtual void OnCreated() { }

    protected internal virtual void OnEnabled() { }

    /// <summary>Once, before the first update.</summary>
    protected internal virtual void OnStarted() { }

    protected internal virtual void OnUpdate() { }

    protected internal virtual void OnLateUpdate() { }

    protected internal virtual void OnFixedStep() { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }

    /// <summary>The node's own rectangle changed its size.</summary>
    protected internal virtual void OnRectChanged() { }

    protected internal virtual void OnAppPaused(bool paused) { }

    protected internal virtual void OnAppFocused(bool focused) { }

    protected internal virtual void OnAppQuit() { }

    /// <summary>Removes this component alone; its node stays.</summary>
    public void Destroy() => Node.Remove(this);

    public T? Get<T>() where T : class => Node.Get<T>();
}
