namespace LumoGame;

/// <summary>The base of pop-up dialogs: they pop in, and shrink away when they close.</summary>
public abstract partial class BaseDialog : GuiForm
{
    protected const float Overshoot = 1.08f;
    private const float GrowTime = .2f, SettleTime = .1f, FadeOutTime = .31f;
    private const string CloseButtonName = "CloseButton";

    /// <summary>The resting scale; see <see cref="DialogScaleAdapter"/>.</summary>
    [LayoutSetting]
    public float DlgScale
    {
        get;
        set
        {
            field = value;
            if (AnimationFinish && exit is not { Alive: true }) Node.Scale = value;
        }
    } = 1;

    public bool NeedAnimation = true;

    /// <summary>Takes the advertisement at the screen's edge away while a level is played.</summary>
    public bool HideBanner;

    public Vector2 closeScale = new(.3f);

    private Sequence? entrance, exit;
    private bool closeButtonsBound;

    [RuntimeOnly]
    public Action? OnOpenAction { get; set; }

    /// <summary>The dialog stands still and can be used.</summary>
    public bool AnimationFinish { get; private set; }

    /// <summary>
    /// The store has delivered what its buyer no longer waited for. Whatever still offers that has to catch up.
    /// </summary>
    public virtual void OnBoughtLate() { }

    public override void OnTurned()
    {
        if (Usable) AnimaClose();
    }

    protected override void OnOpen(object? userData)
    {
        exit?.Kill();
        exit = null;
        base.OnOpen(userData);
        BindCloseButtons();
        BeforeScaleAnimation(userData);
        if (HideBanner && TileEntryManager.InTileGame) AdManager.Instance.HideBanner();
        OnOpenAction?.Invoke();
        ShowBackdrop();
        if (NeedAnimation) PopIn(userData);
        InterfaceSounds.Instance.Offer(InterfaceSounds.OpeningSound);
    }

    // At the first opening, so that panels which were loaded with the dialog are there.
    private void BindCloseButtons()
    {
        if (closeButtonsBound) return;
        closeButtonsBound = true;
        foreach (var node in Node.Tree())
        {
            if (!CloseButtonName.Equals(node.Name, StringComparison.OrdinalIgnoreCase)) continue;
            if (node.Get<Button>() is not { } button) continue;
            button.Clicked.Add(() =>
            {
                if (button.Clicked.Count == 1) OnCloseButton();
            });
        }
    }

    /// <summary>What a button named "CloseButton" does, unless somebody else listens to it.</summary>
    protected virtual void OnCloseButton() => AnimaClose();

    private void PopIn(object? userData)
    {
        AnimationFinish = false;
        Node.KillTweens();
        // Of nothing no list could be measured and brought to its place.
        Node.Scale = .01f;
        entrance = Motion.Sequence().On(Node).OwnedBy(Node)
            .Append(Node.ScaleTo(DlgScale * Overshoot, GrowTime))
            .Append(Node.ScaleTo(DlgScale, SettleTime))
            .OnComplete(() =>
            {
                AnimationFinish = true;
                Node.Scale = DlgScale;
                AfterScaleAnimation(userData);
            });
    }

    /// <summary>
    /// Closes with the exit animation; close buttons call it. Further calls while it runs do nothing.
    /// </summary>
    public virtual void AnimaClose()
    {
        if (exit is { Alive: true }) return;
        Usable = false;
        InterfaceSounds.Instance.Offer(InterfaceSounds.ClosingSound);
        BeforeAnimationClose();
        Node.KillTweens();
        Node.DOGraphicFadeAnima(0, FadeOutTime, true);
        FadeBackdrop();
        exit = Motion.Sequence().OwnedBy(Node)
            .Append(Node.ScaleTo(DlgScale * Overshoot, SettleTime))
            .Append(Node.ScaleTo(DlgScale * closeScale, GrowTime))
            .OnComplete(() =>
            {
                Node.Scale = DlgScale;
                AfterAnimationClose();
                Close(true);
            });
    }

    public override void Close(bool ignoreFade = false)
    {
        if (!ignoreFade) FadeBackdrop();
        base.Close(ignoreFade);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        HideBackdrop();
        EndEntrance();
        base.OnClose(isShutdown, userData);
    }

    // A dialog that has gone must not hear that it has come.
    private void EndEntrance()
    {
        if (entrance is not { Alive: true }) return;
        entrance.Kill();
        Node.Scale = DlgScale;
    }

    protected virtual void BeforeScaleAnimation(object? userData) { }

    protected virtual void AfterScaleAnimation(object? userData) { }

    protected virtual void BeforeAnimationClose() { }

    protected virtual void AfterAnimationClose() { }

    /// <summary>Calls after some real seconds.</summary>
    protected new Sequence DelayAction(float delay, Action action) =>
        Motion.After(delay, action, realTime: true).OwnedBy(Node);
}

/// <summary>The base of the dialogs around a level.</summary>
public abstract class BaseLevelGoalDialog : BaseDialog
{
    protected override void OnOpen(object? userData)
    {
        HideBanner = true;
        base.OnOpen(userData);
    }
}

public abstract class PauseGameBaseDialog : BaseDialog;
