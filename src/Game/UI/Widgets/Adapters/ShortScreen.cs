namespace LumoGame;

/// <summary>Another place or scale on short screens than on long ones.</summary>
public sealed class UIPositionAdapter : Component
{
    public Vector2? InShortPosition, InsShortSize, InLongPosition, InLongSize;

    protected override void OnCreated()
    {
        var (position, scale) = ScreenRatioUtils.IsShortScreen()
            ? (InShortPosition, InsShortSize)
            : (InLongPosition, InLongSize);
        Node.LocalPosition = position ?? Node.LocalPosition;
        Node.LocalScale = scale ?? Node.LocalScale;
    }
}

/// <summary>One scale on short screens and one on long ones.</summary>
public sealed class UIAdaptScale : Component
{
    public Vector2 InShortSize = Vector2.One, InLongSize = Vector2.One;

    public static bool IsShort => ScreenRatioUtils.IsShortScreen();

    protected override void OnEnabled() => Node.LocalScale = IsShort ? InShortSize : InLongSize;
}

/// <summary>
/// Spans its parent, and on short screens reaches above it, so that what hangs from its top moves up.
/// </summary>
public sealed class ShortScreenRise : Component
{
    public float By;

    protected override void OnEnabled() => Node.OffsetMax = new Vector2(0, ScreenRatioUtils.IsShortScreen() ? By : 0);
}

/// <summary>As wide or high as the screen, wherever its parent ends.</summary>
public sealed class UIRectFullScreen : Component
{
    public bool matchWidth, matchHeight;

    protected override void OnEnabled()
    {
        var screen = ScreenRatioUtils.GetScreenRect();
        if (matchWidth) Node.Width = screen.X;
        if (matchHeight) Node.Height = screen.Y;
    }
}

/// <summary>Keeps clear of the strip at the top that a notch covers, or reaches into it.</summary>
public sealed class AdjustTopMargin : Component
{
    public bool includeMarginTop;

    protected override void OnStarted()
    {
        if (Node.FindUp<Canvas>() is not { } canvas) return;
        var margin = ScreenUtils.GetScreenMarginTop(canvas.Topmost.Node.Height);
        if (includeMarginTop) Node.OffsetMax += new Vector2(0, margin);
        else Node.OffsetMax = Node.OffsetMax with { Y = -margin };
    }
}

/// <summary>Larger on screens that are less than twice as high as wide, so that a top bar still spans them.</summary>
public sealed class TopbarScale : Component
{
    private float localScale;

    protected override void OnCreated() => localScale = Node.Scale;

    protected override void OnEnabled() =>
        Node.Scale = localScale / Math.Min(.5f / ScreenRatioUtils.GetScreenRatio(), 1);
}
