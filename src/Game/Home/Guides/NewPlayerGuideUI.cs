using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

/// <summary>Why a guide has closed, as the event of its status tells.</summary>
public static class NewUserGuideContant
{
    public const int CloseNormally = 0, CloseByClickAnywhere = 1, CloseDelay = 1;
}

/// <summary>Teaches one action at a time: a built-in step, or a lesson that a feature describes.</summary>
public sealed partial class NewPlayerGuideUI : GuiForm
{
    private const UIFormType Overlay = UIFormType.NewUserGuideUI;
    private const float SkipDelay = 3;

    public GuideView View = null!;
    public Button closeBtn = null!, SkipBtn = null!;

    /// <summary>By the win streak's theme.</summary>
    public Sprite[] winStreakGuideHeads = [];

    private ClassicGuide? step;
    private NewPlayerGuideRequest? shown;
    private LinkedUIDepth? target;

    public static bool IsShowing => Open.Alive();

    public int Status => shown?.GuideStatus ?? Completed;

    public Node? Focus => (shown?.HighlightTarget).OrNone();

    internal static NewPlayerGuideUI? Open => GameEntry.UI.GetUIForm(Overlay) as NewPlayerGuideUI;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        closeBtn.Clicked.Add(OnMaskTapped);
        SkipBtn.Clicked.Add(Skip);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        step = userData as ClassicGuide;
        shown = step is null ? userData as NewPlayerGuideRequest : Describe(step);
        if (shown is not { CanBeLaidOut: true } request || request.IsValid?.Invoke() == false)
        {
            CloseUnanswered();
            return;
        }
        View.Show(request);
        closeBtn.Enabled = request.CloseOnMaskClick;
        // The second half of a double tap belongs to the lesson before.
        closeBtn.ChangeMeaning();
        SkipBtn.Node.Active = false;
        if (step is { CloseByClickAnyWhere: false } || request.OnSkipped is not null)
            Run(DelayAction(SkipDelay, () => SkipBtn.Node.Active = true));
        Run(Accompany(request));
        request.OnShown?.Invoke();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // The next guide may open inside the base's closing.
        if (target.Alive())
        {
            target.Enable(false);
            target.Destroy();
        }
        View.Clear();
        step = null;
        shown = null;
        target = null;
        base.OnClose(isShutdown, userData);
    }

    // A step may have waited in the queue while the player did it unasked, or went into a level.
    private NewPlayerGuideRequest? Describe(ClassicGuide guide)
    {
        if (guide is { IsOfFirstLine: true, IsDue: false }) return null;
        if (guide.Form == UIFormType.MainPageUI && TileEntryManager.InTileGame) return null;
        return guide.Describe(winStreakGuideHeads);
    }

    private IEnumerator<Wait> Accompany(NewPlayerGuideRequest request)
    {
        var focus = request.HighlightTarget;
        var hasFocus = focus.Alive();
        yield return Wait.FrameEnd;
        if (request.ElevateTarget && InSight(focus))
            target = Raise(focus, request.TargetClickable);
        while (!hasFocus || InSight(focus))
        {
            yield return Wait.Frame;
            if (Node.App.Input.PointerReleased) step?.ClickAction?.Invoke();
            if (shown != request) yield break;
        }
        // With nothing left to tap, the dim would hold the player for good.
        CloseUnanswered();
    }

    private void CloseUnanswered()
    {
        UIForm!.Answered = null;
        Close(ignoreFade: true);
    }

    private static bool InSight([NotNullWhen(true)] Node? node) => node.Alive() && node.ActiveInTree;

    private LinkedUIDepth Raise(Node node, bool clickable)
    {
        var depth = node.GetOrAdd<LinkedUIDepth>();
        depth.Init(Canvas, isUI: true, clickable, clickable ? 1 : -1, coverUIDepth: false);
        return depth;
    }

    private void OnMaskTapped()
    {
        if (step is { MaskAction: { } goOn })
        {
            goOn();
            return;
        }
        if (step is { } guide)
        {
            if (guide.ForceClose || !CloseGuide(guide.Status, guide.CurrentDimen, guide.NextDimen, true))
                CloseGuideForceWithDontSaveData(guide.Status);
            return;
        }
        var completed = shown?.OnCompleted;
        shown = null;
        completed?.Invoke();
        GameEntry.UI.CloseUIForm(Overlay);
    }

    /// <summary>The steps of the first line lead on to one another, so all of them are passed at once.</summary>
    private void Skip()
    {
        shown?.OnSkipped?.Invoke();
        if (step is not { } guide)
        {
            Close(ignoreFade: true);
            return;
        }
        var last = guide.IsOfFirstLine ? Completed - 1 : guide.Status;
        for (var status = guide.Status; status <= last; status++)
            ProxyManager.userProxy.CompleteNewUserGuide(status, guide.CurrentDimen, guide.NextDimen);
        CloseAndTell(NewUserGuideContant.CloseNormally);
    }
}
