using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

/// <summary>A built-in step of one of the guide lines that the player's record counts.</summary>
/// <param name="Focus">Its first name may lie at any depth of the form, as in layouts.</param>
public sealed record ClassicGuide(int Status, int CurrentDimen, int NextDimen, UIFormType Form, string Focus)
{
    /// <summary>What the arrow points at, unless that is the focus.</summary>
    public string? ArrowPath { get; init; }

    public string? FingerPath { get; init; }

    public bool CloseByClickAnyWhere { get; init; }

    /// <summary>The focus takes taps also where any other tap closes the step.</summary>
    public bool FocusClickable { get; init; }

    /// <summary>A tap anywhere closes it without counting the step.</summary>
    public bool ForceClose { get; init; }

    public bool ShowArrow { get; init; } = true;

    /// <summary>Lifts the focus above the dim in place of cutting a hole.</summary>
    public bool UsePrecision { get; init; } = true;

    public bool CutArea { get; init; }

    public bool IsEnQueue { get; init; }

    /// <summary>Goes on for whoever taps the dim in place of the focus.</summary>
    public Action? MaskAction { get; init; }

    /// <summary>How a feature's step looks when its turn comes; the hub's own are in <see cref="GuideLook"/>.</summary>
    internal Func<GuideLook>? Look { get; init; }

    /// <summary>Called whenever the pointer is let go, anywhere.</summary>
    public Action? ClickAction { get; init; }

    /// <summary>For features that note themselves that their step has been answered, however that was.</summary>
    public Action? OnAnswered { get; init; }

    public Action? OnSkipped { get; init; }

    public bool IsDue => ProxyManager.userProxy.CheckNewUserGuideStatus(Status, CurrentDimen, NextDimen);

    internal bool IsOfFirstLine => CurrentDimen == Dimen1;

    /// <summary>None, and a line in the log, when something to point at is missing.</summary>
    internal NewPlayerGuideRequest? Describe(Sprite[] heads)
    {
        if (GameEntry.UI.GetUIForm(Form) is not { } holder)
        {
            Log.Error($"cant find form formid ={(int)Form}");
            return null;
        }
        if (Need(holder.Node, Focus) is not { } focus || Need(holder.Node, ArrowPath ?? Focus) is not { } pointed)
            return null;
        var look = Look?.Invoke() ?? GuideLook.Of(CurrentDimen, Status);
        var clickable = !CloseByClickAnyWhere || FocusClickable;
        var finger = FingerPath is null ? null : Find(holder.Node, FingerPath, out _);
        return new NewPlayerGuideRequest
        {
            Look = look,
            GuideStatus = Status,
            GuideHead = heads.ElementAtOrDefault(look.Head),
            HighlightTarget = focus,
            HighlightScale = look.HoleScale,
            ElevateTarget = UsePrecision,
            TargetClickable = clickable,
            // What is only shown stays under the dim, and would not be seen without a hole.
            ShowHighlightHole = !UsePrecision || CutArea || !clickable,
            PassThroughHighlight = !CloseByClickAnyWhere,
            CloseOnMaskClick = CloseByClickAnyWhere || MaskAction is not null,
            OnSkipped = OnSkipped,
            ArrowTarget = pointed,
            ShowArrow = ShowArrow,
            ArrowOffset = look.Arrow,
            ArrowRotation = look.Turn,
            Tips = look.Text,
            TipsOffset = new Vector2(look.TipsX, look.TipsY),
            FingerTarget = finger,
            FingerMode = finger.Alive() ? NewPlayerGuideFingerMode.Click : NewPlayerGuideFingerMode.None,
        };
    }

    private Node? Need(Node root, string path)
    {
        var found = Find(root, path, out var result);
        // While a step waited its turn, the event that it points at may have ended.
        if (!found.Alive() && !IsEnQueue)
            Log.Error($"cant find RectTransform formid ={(int)Form},path = {path} result = {result}");
        return found;
    }

    private static Node? Find(Node root, string path, out string result)
    {
        var firstName = path.Split('/')[0];
        var first = root.Tree().FirstOrDefault(node => node != root && node.ActiveInTree && node.Name == firstName);
        (first.Alive() ? first.Parent! : root).TryFindActive(path, out Node? found, out result);
        return found;
    }
}
