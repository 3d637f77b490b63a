namespace LumoGame;

/// <summary>Another place or scale on short screens than on long ones.</summary>
[StandsReady]
public sealed class UIPositionAdapter : ScreenFitter
{
    public Vector2? InShortPosition, InsShortSize, InLongPosition, InLongSize;

    private Vector2 usualPosition, usualScale;

    public override void Fit()
    {
        var (position, scale) = ScreenRatioUtils.IsShortScreen()
            ? (InShortPosition, InsShortSize)
            : (InLongPosition, InLongSize);
        Node.LocalPosition = position ?? usualPosition;
        Node.LocalScale = scale ?? usualScale;
    }

    protected override void OnCreated() => (usualPosition, usualScale) = (Node.LocalPosition, Node.LocalScale);
}

/// <summary>One scale on short screens and one on long ones.</summary>
public sealed class UIAdaptScale : ScreenFitter
{
    public Vector2 InShortSize = Vector2.One, InLongSize = Vector2.One;

    public static bool IsShort => ScreenRatioUtils.IsShortScreen();

    public override void Fit() => Node.LocalScale = IsShort ? InShortSize : InLongSize;
}

/// <summary>
/// Spans its parent, and on short screens reaches above it, so that what hangs from its top moves up.
/// </summary>
public sealed class ShortScreenRise : ScreenFitter
{
    public float By;

    public override void Fit() => Node.OffsetMax = new Vector2(0, ScreenRatioUtils.IsShortScreen() ? By : 0);
}

/// <summary>As wide or high as the screen, wherever its parent ends.</summary>
[StandsReady]
public sealed class UIRectFullScreen : ScreenFitter
{
    public bool matchWidth, matchHeight;

    public override void Fit()
    {
        var screen = ScreenRatioUtils.GetScreenRect();
        if (matchWidth) Node.Width = screen.X;
        if (matchHeight) Node.Height = screen.Y;
    }
}

/// <summary>Keeps clear of the strip at the top that a notch covers, or reaches into it.</summary>
[StandsReady]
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
[StandsReady]
public sealed class TopbarScale : ScreenFitter
{
    private float localScale;

    public override void Fit() => Node.Scale = localScale / Math.Min(.5f / ScreenRatioUtils.GetScreenRatio(), 1);

    protected override void OnCreated() => localScale = Node.Scale;
}
