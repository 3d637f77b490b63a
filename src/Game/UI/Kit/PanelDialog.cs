namespace LumoGame;

/// <summary>
/// A dialog that only hosts a panel: one in its own layout, or else the template "panels/" + class name.
/// </summary>
public abstract class PanelDialog<TPanel> : BaseDialog where TPanel : DialogPanel
{
    /// <summary>None only where the template is missing; the dialog then closes as it opens.</summary>
    public TPanel Panel { get; private set; } = null!;

    protected virtual string PanelTemplate => "DialogPanel/" + typeof(TPanel).Name;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Panel = (Node.FindAll<TPanel>(withHidden: true).FirstOrDefault() is { } own ? own : LoadPanel())!;
        if (Panel.Alive()) Panel.Dialog = this;
        else Log.Error($"{Name} finds no {typeof(TPanel).Name} in \"{PanelTemplate}\".");
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        if (Panel.Alive()) Panel.OnOpen(userData);
        else Close(ignoreFade: true);
    }

    public override void AnimaClose()
    {
        StopPanel();
        base.AnimaClose();
    }

    public override void Close(bool ignoreFade = false)
    {
        StopPanel();
        base.Close(ignoreFade);
    }

    public override void OnBoughtLate()
    {
        if (Panel.Alive()) Panel.OnBoughtLate();
    }

    public override void OnTurned()
    {
        if (Panel.Alive() && Usable) Panel.OnTurned();
    }

    protected override void OnCloseButton() => Panel.OnCloseButton();

    protected override void OnClose(bool isShutdown, object? userData)
    {
        StopPanel();
        if (Panel.Alive() && !isShutdown) Panel.OnClosed();
        base.OnClose(isShutdown, userData);
    }

    // A dialog that is fading away opens nothing any more.
    private void StopPanel()
    {
        if (Panel.Alive()) Panel.StopTimers();
    }

    private TPanel? LoadPanel() => AssetUtility.LoadGameobjecSync(PanelTemplate) is { } template
        ? GameEntry.Resource.Instantiate(template, Node).Get<TPanel>()
        : null;
}

/// <summary>
/// The contents of a <see cref="PanelDialog{TPanel}"/>. Its timers end when the dialog begins to close.
/// </summary>
public abstract class DialogPanel : Component
{
    public BaseDialog Dialog { get; internal set; } = null!;

    /// <summary>Panels are used again, so every opening sets everything.</summary>
    public virtual void OnOpen(object? userData) { }

    public virtual void OnCloseButton() => Dialog.AnimaClose();

    /// <inheritdoc cref="BaseDialog.OnBoughtLate"/>
    public virtual void OnBoughtLate() { }

    /// <inheritdoc cref="GuiForm.OnTurned"/>
    public virtual void OnTurned() => Dialog.AnimaClose();

    /// <summary>The dialog closes, whatever closed it.</summary>
    public virtual void OnClosed() { }
}
