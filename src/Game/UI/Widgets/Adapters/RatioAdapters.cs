namespace LumoGame;

/// <summary>A setting for screens of about one shape.</summary>
public abstract class RatioEntry : ISettingGroup
{
    /// <summary>The reference screen, and how far the ratio may lie from its own.</summary>
    public float width = 375, height = 812, tolerance;

    public bool Matches => tolerance >= MathF.Abs(width / height - ScreenRatioUtils.GetScreenRatio());
}

/// <summary>Applies every entry that matches the screen, in order, and takes it back when the shape changes.</summary>
public abstract class RatioAdapter<T> : ScreenFitter where T : RatioEntry
{
    private readonly Stack<T> replaced = [];

    protected abstract IEnumerable<T> Entries { get; }

    protected abstract bool FirstOnly { get; }

    public void Check()
    {
        while (replaced.TryPop(out var former)) Exchange(former);
        foreach (var entry in Entries.Where(static entry => entry.Matches).Take(FirstOnly ? 1 : int.MaxValue))
            replaced.Push(Exchange(entry));
    }

    public override void Fit() => Check();

    /// <summary>Applies what the entry sets, and hands back what stood there.</summary>
    protected abstract T Exchange(T entry);
}

/// <summary>Gives its layout element other sizes on some screens.</summary>
[StandsReady]
public sealed class UILayoutElementAdapter : RatioAdapter<UILayoutElementAdapter.LayoutElementAdapterInfo>
{
    /// <summary>Sizes that are not set stay as they are.</summary>
    public sealed class LayoutElementAdapterInfo : RatioEntry
    {
        public float? minWidth, minHeight, perfectWidth, perfectHeight;
    }

    public LayoutElementAdapterInfo[] adapters = [];
    public bool firstMatchBrreak;

    protected override IEnumerable<LayoutElementAdapterInfo> Entries => adapters;

    protected override bool FirstOnly => firstMatchBrreak;

    protected override LayoutElementAdapterInfo Exchange(LayoutElementAdapterInfo entry)
    {
        if (Get<LayoutElement>() is not { } element) return new();
        var former = new LayoutElementAdapterInfo
        {
            minWidth = element.MinWidth,
            minHeight = element.MinHeight,
            perfectWidth = element.PreferredWidth,
            perfectHeight = element.PreferredHeight,
        };
        element.MinWidth = entry.minWidth ?? element.MinWidth;
        element.MinHeight = entry.minHeight ?? element.MinHeight;
        element.PreferredWidth = entry.perfectWidth ?? element.PreferredWidth;
        element.PreferredHeight = entry.perfectHeight ?? element.PreferredHeight;
        return former;
    }
}

/// <summary>Gives its node another scale, place or size on some screens.</summary>
public sealed class UIScaleAdapter : RatioAdapter<UIScaleAdapter.AdapterInfo>
{
    public sealed class AdapterInfo : RatioEntry
    {
        public Vector2? scale, position, size;

        /// <summary>Whether the position counts in the parent or in the world.</summary>
        public bool isLocal = true;
    }

    public AdapterInfo[] adapters = [];
    public bool FirstMatchBreak;

    protected override IEnumerable<AdapterInfo> Entries => adapters;

    protected override bool FirstOnly => FirstMatchBreak;

    /// <summary>As <see cref="RatioAdapter{T}.Check"/>, and writes into the log what there was to compare.</summary>
    public void ClickCheck()
    {
        Log.Info($"The screen's ratio is {ScreenRatioUtils.GetScreenRatio()}.");
        foreach (var info in adapters) Log.Info($"One entry is for {info.width} × {info.height}.");
        Check();
    }

    protected override AdapterInfo Exchange(AdapterInfo entry)
    {
        var former = new AdapterInfo
        {
            scale = entry.scale is null ? null : Node.LocalScale,
            size = entry.size is null ? null : Node.Size,
            position = entry.position is null ? null : Node.LocalPosition,
        };
        if (entry.scale is { } scale) Node.LocalScale = scale;
        if (entry.size is { } size) Node.Size = size;
        if (entry.position is not { } position) return former;
        if (entry.isLocal) Node.LocalPosition = position;
        else Node.WorldPosition = position;
        return former;
    }
}
