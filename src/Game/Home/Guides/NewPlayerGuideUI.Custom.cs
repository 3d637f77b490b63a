namespace LumoGame;

public sealed partial class NewPlayerGuideUI
{
    /// <summary>A guide is shown or comes next; features look here before they ask for one of their own.</summary>
    public static bool IsGuideSlotOccupied => IsShowing || HasQueuedNewPlayerGuide();

    private static NewPlayerGuideRequest? Custom => Open is { step: null } form ? form.shown : null;

    private static List<SingleUIInfo> Queue => GameEntry.UI.CacheUIInfo;

    /// <summary>True when the guide is shown, waits for its turn, or was there already.</summary>
    public static bool ShowCustomGuide(NewPlayerGuideRequest? request)
    {
        if (request is not { HasHighlight: true }) return false;
        if (IsCustomGuideShowing(request) || IsCustomGuideQueued(request)) return true;
        if (IsGuideSlotOccupied && !request.IsEnQueue) return false;
        return OpenOrWait(request, request.IsEnQueue);
    }

    public static bool IsCustomGuideShowing(NewPlayerGuideRequest request) => Custom?.IsSameAs(request) == true;

    public static bool IsCustomGuideShowing(Node? highlightTarget) =>
        highlightTarget.Alive() && Custom?.HighlightTarget == highlightTarget;

    public static bool IsCustomGuideShowing(string? guideKey) =>
        !string.IsNullOrEmpty(guideKey) && Custom?.GuideKey == guideKey;

    public static bool TryGetShowingCustomGuide(string? guideKey, [NotNullWhen(true)] out NewPlayerGuideUI? guide) =>
        (guide = Open).Alive() && IsCustomGuideShowing(guideKey);

    public static bool IsCustomGuideQueued(NewPlayerGuideRequest request) =>
        Queue.Exists(Waiting(other => other.IsSameAs(request)));

    /// <summary>Those of the hub, which wait until the player has left a page, don't keep that page's away.</summary>
    public static bool HasQueuedNewPlayerGuide() =>
        Queue.Exists(static entry => entry.uiType == (int)Overlay && (!entry.IsUnasked || HomeGate.IsAtHome));

    internal static bool IsOfHub(object? guide) => guide switch
    {
        ClassicGuide step => step.Form == Hub,
        NewPlayerGuideRequest { HighlightTarget: { } target } => target.Alive()
            && UIManager.TryGetMainPageUI(out var hub) && target.IsUnder(hub.Node),
        _ => false,
    };

    /// <summary>Closes the one that is shown; those that wait stay.</summary>
    public static void CloseCustomGuide()
    {
        if (Custom is not null) GameEntry.UI.CloseUIForm(Overlay);
    }

    public static void CloseCustomGuide(Node? highlightTarget) =>
        Drop(request => !highlightTarget.Alive() || request.HighlightTarget == highlightTarget);

    public static void CloseCustomGuide(string? guideKey)
    {
        if (!string.IsNullOrEmpty(guideKey)) Drop(request => request.GuideKey == guideKey);
    }

    public static void HideCustomGuideFinger(string? guideKey)
    {
        if (TryGetShowingCustomGuide(guideKey, out var guide)) guide.View.finger.Hide();
    }

    /// <summary>Lifts one more thing above the dim, to be tapped. The caller lowers it again.</summary>
    public static LinkedUIDepth? ElevateCustomGuideTarget(Node? temporaryTarget) =>
        temporaryTarget.Alive() && Custom is not null
            ? Open!.Raise(temporaryTarget, clickable: true)
            : null;

    private static bool OpenOrWait(object guide, bool mayWait, Action? answered = null) =>
        GameEntry.UI.OpenUIForm(Overlay, guide, mayWait, answered: answered) is not null;

    private static void Drop(Func<NewPlayerGuideRequest, bool> matches)
    {
        Queue.RemoveAll(Waiting(matches));
        if (Custom is { } request && matches(request)) GameEntry.UI.CloseUIForm(Overlay);
    }

    private static Predicate<SingleUIInfo> Waiting(Func<NewPlayerGuideRequest, bool> matches) =>
        entry => entry.userData is NewPlayerGuideRequest request && matches(request);
}
