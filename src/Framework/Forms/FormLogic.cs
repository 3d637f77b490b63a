namespace Framework;

/// <summary>
/// What a form does. The user-interface manager calls these operations; instances are used again after closing.
/// </summary>
public abstract class FormLogic : Component
{
    /// <summary>The form that this instance shows, while it is open.</summary>
    public UIForm? UIForm { get; internal set; }

    /// <summary>Open, hidden or not.</summary>
    public bool Available { get; private set; }

    /// <summary>Shown; a covered form that pauses is hidden.</summary>
    public bool Visible
    {
        get => Available && field;
        set
        {
            if (!Available || field == value) return;
            field = value;
            InternalSetVisible(value);
        }
    }

    /// <summary>Once for every new instance, before its first opening.</summary>
    protected internal virtual void OnInit(object? userData) { }

    protected internal virtual void OnRecycle() { }

    protected internal virtual void OnOpen(object? userData)
    {
        Available = true;
        Visible = true;
    }

    protected internal virtual void OnClose(bool isShutdown, object? userData)
    {
        Visible = false;
        Available = false;
    }

    protected internal virtual void OnPause() => Visible = false;

    protected internal virtual void OnResume() => Visible = true;

    protected internal virtual void OnCover() { }

    protected internal virtual void OnReveal() { }

    protected internal virtual void OnRefocus(object? userData) { }

    protected internal virtual void OnUpdate(float elapseSeconds, float realElapseSeconds) { }

    protected internal virtual void OnDepthChanged(int uiGroupDepth, int depthInUIGroup) { }

    protected virtual void InternalSetVisible(bool visible) => Node.Active = visible;
}
