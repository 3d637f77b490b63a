namespace LumoGame;

public enum NewPlayerGuideHeadType { Default, Amy }

public enum NewPlayerGuideVisualStyle { Default, Merge }

public enum NewPlayerGuideFingerMode { None, Click, Drag }

/// <summary>A lesson that a feature describes itself. The feature also keeps its own progress.</summary>
public sealed class NewPlayerGuideRequest
{
    public string? GuideKey;
    public int GuideStatus = NewPlayerGuideStep.Completed;

    /// <summary>It may wait for its turn behind dialogs and other guides.</summary>
    public bool IsEnQueue;

    /// <summary>
    /// Called on a tap that closes the guide, while it is still open: ask for the next a frame later.
    /// </summary>
    public Action? OnCompleted;

    /// <summary>With it the player may skip a lesson that waits for more than a tap.</summary>
    public Action? OnSkipped;

    public Node? HighlightTarget;
    public bool ShowHighlightHole = true;

    /// <summary>2 cuts exactly the target; 1, the least, half of it.</summary>
    public float HighlightScale = 1;

    public bool UseTargetRectOnly, TargetClickable, ElevateTarget = true;

    public Node? ArrowTarget;
    public bool ShowArrow = true;
    public Vector2 ArrowOffset;

    /// <summary>In degrees against the clock; 0 points up.</summary>
    public float ArrowRotation;

    public NewPlayerGuideHeadType GuideHeadType;
    public Sprite? GuideHead;
    public string? Tips;

    /// <summary>Beside a target, x counts from the middle of the screen and only y from the target.</summary>
    public Vector2 TipsOffset;

    public bool CloseOnMaskClick;

    /// <summary>Asked when its turn has come; false drops the guide.</summary>
    public Func<bool>? IsValid;

    public Action? OnShown;

    public bool UseScreenHighlightRect, PassThroughHighlight = true;
    public Box ScreenHighlightRect;

    public bool UseArrowScreenPosition, PointArrowFromTipsToTarget;
    public Vector2 ArrowScreenPosition, ArrowTargetScreenPosition;

    public NewPlayerGuideVisualStyle VisualStyle;
    public bool UseTipsScreenPosition, ClampTipsToGuideBounds, UseUnscaledAnimation;
    public Vector2 TipsScreenPosition;

    public NewPlayerGuideFingerMode FingerMode;
    public Vector2 FingerStartScreenPosition, FingerEndScreenPosition, FingerOffset;
    public float FingerScale = 1, FingerMoveDuration = .9f, FingerPauseDuration = .25f;

    /// <summary>What only the built-in steps ask for.</summary>
    internal GuideLook Look { get; init; } = GuideLook.Custom;

    internal Node? FingerTarget { get; init; }

    internal Node? PointedAt => ArrowTarget.Alive() ? ArrowTarget : HighlightTarget;

    internal bool HasHighlight =>
        HighlightTarget.Alive() || UseScreenHighlightRect && ScreenHighlightRect is { Width: > 0, Height: > 0 };

    internal bool CanBeLaidOut =>
        HasHighlight && (!ShowArrow || PointArrowFromTipsToTarget || UseArrowScreenPosition || PointedAt.Alive());

    /// <summary>Guides are told apart by their keys, and those without one by their targets.</summary>
    internal bool IsSameAs(NewPlayerGuideRequest other) => string.IsNullOrEmpty(GuideKey)
        ? string.IsNullOrEmpty(other.GuideKey) && HighlightTarget.Alive() && HighlightTarget == other.HighlightTarget
        : GuideKey == other.GuideKey;
}
