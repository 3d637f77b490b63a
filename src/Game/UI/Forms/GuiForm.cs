namespace LumoGame;

/// <summary>The base of every screen and dialog. Its listeners, routines and timers end when it closes.</summary>
public abstract partial class GuiForm : FormLogic
{
    public const int DepthFactor = 100;
    public const float FadeTime = .3f;

    private static readonly PerGame<string?> s_MainFont = new();

    private readonly List<Canvas> m_CachedCanvasContainer = [];
    private Canvas m_CachedCanvas = null!;
    private CanvasGroup m_CanvasGroup = null!;

    /// <summary>When the form was last shown, or the application came back, in Unix milliseconds.</summary>
    public long showTimeStamp { get; private set; }

    /// <summary>The canvas's own order, as it was made.</summary>
    [RuntimeOnly]
    public int OriginalDepth { get; set; }

    public int Depth => m_CachedCanvas.Order;

    public Canvas Canvas => m_CachedCanvas;

    /// <summary>The id under which the form is open; -1 for none.</summary>
    public int FormId => UIForm?.m_UIType ?? -1;

    /// <summary>Whether its controls answer. A form that has begun to close takes no second answer.</summary>
    protected bool Usable { get => m_CanvasGroup.Interactable; set => m_CanvasGroup.Interactable = value; }

    public static void SetMainFont(string? mainFont)
    {
        if (mainFont is null) Log.Error("Main font is invalid.");
        else s_MainFont.Value = mainFont;
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        m_CachedCanvas = Node.GetOrAdd<Canvas>();
        m_CachedCanvas.OwnOrder = true;
        OriginalDepth = m_CachedCanvas.Order;
        m_CanvasGroup = Node.GetOrAdd<CanvasGroup>();
        Node.Fill();
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        m_CanvasGroup.Alpha = 1;
        Usable = true;
        StopRoutines();
        EventManager.Instance.NotifyEvent(Constant.Event.GUIFormOpen, FormId);
        showTimeStamp = TimeUtils.GetTimeStamp(false);
    }

    protected override void OnResume()
    {
        base.OnResume();
        m_CanvasGroup.Alpha = 1;
    }

    protected override void OnDepthChanged(int uiGroupDepth, int depthInUIGroup)
    {
        var shift = uiGroupDepth * GuiGroupHelper.DepthFactor + depthInUIGroup * DepthFactor + OriginalDepth - Depth;
        base.OnDepthChanged(uiGroupDepth, depthInUIGroup);
        Node.FindAll(m_CachedCanvasContainer, withHidden: true);
        foreach (var canvas in m_CachedCanvasContainer) canvas.Order += shift;
        m_CachedCanvasContainer.Clear();
        foreach (var depth in Node.FindAll<UIDepth>()) depth.Refresh();
        foreach (var depth in Node.FindAll<UIEffectDepth>()) depth.Refresh();
        UIManager.CheckMainMenu();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        TLog.ShowPageDuration(this);
        RemoveAllEventListeners();
        StopTimers();
        EventManager.Instance.NotifyEvent(Constant.Event.GUIFormClose, FormId);
        // The last form of its group changes nobody's depth when it goes.
        if (!isShutdown) UIManager.CheckMainMenu();
        DebugLogUtils.Log("OnClose--->" + Name);
    }

    /// <summary>Closes the form, after a short fade unless that is to be left out or nobody would see it.</summary>
    public virtual void Close(bool ignoreFade = false)
    {
        StopRoutines();
        Usable = false;
        if (ignoreFade || !Node.ActiveInTree) CloseNow();
        else Run(CloseCo(FadeTime));
    }

    protected IEnumerator<Wait> CloseCo(float duration)
    {
        for (var fade = UIExtension.FadeToAlpha(m_CanvasGroup, 0, duration); fade.MoveNext();)
            yield return fade.Current;
        CloseNow();
    }

    private void CloseNow()
    {
        if (UIForm is { } form) GameEntry.UI.CloseUIForm(form);
    }

    /// <summary>
    /// The period that this form shows has ended, and the next may have begun. A form that can show that one fills
    /// itself again; any other closes.
    /// </summary>
    public virtual void OnTurned()
    {
        if (Usable) Close();
    }

    public void PlayUISound(int uiSoundId) => GameEntry.Sound.PlaySound(uiSoundId);

    public int? OpenUIForm(int formType) => GameEntry.UI.OpenUIForm(formType);

    /// <summary>A routine that calls after some seconds; the caller starts it.</summary>
    protected static IEnumerator<Wait> DelayAction(float duration, Action? action)
    {
        yield return Wait.Seconds(duration);
        action?.Invoke();
    }

    /// <summary>A call that comes to nothing once the form has closed, even if it has opened again.</summary>
    protected Action WhileOpen(Action call)
    {
        var opening = UIForm;
        return () =>
        {
            if (Available && UIForm == opening) call();
        };
    }

    /// <summary>Shows what was granted in this form's own way, unless it has closed by then.</summary>
    protected Showing InOpenForm(Action show)
    {
        var opening = UIForm;
        return _ =>
        {
            if (!Available || UIForm != opening) return false;
            show();
            return true;
        };
    }

    protected override void OnAppPaused(bool paused)
    {
        if (paused)
        {
            DebugLogUtils.Log("OnApplicationPauseTrue");
            TLog.ShowPageDuration(this);
        }
        else
        {
            showTimeStamp = TimeUtils.GetTimeStamp(false);
            DebugLogUtils.Log("OnApplicationPauseFalse");
        }
    }
}
