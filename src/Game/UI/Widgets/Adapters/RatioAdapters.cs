namespace LumoGame;

/// <summary>A setting for screens of about one shape.</summary>
public abstract class RatioEntry : ISettingGroup
{
    /// <summary>The reference screen, and how far the ratio may lie from its own.</summary>
    public float width = 375, height = 812, tolerance;

    private bool Matches => tolerance >= MathF.Abs(width / height - ScreenRatioUtils.GetScreenRatio());

    /// <summary>Every entry that matches, in order; on request only the first.</summary>
    public static void Apply<T>(IEnumerable<T> entries, bool firstOnly, Action<T> apply) where T : RatioEntry
    {
        foreach (var entry in entries.Where(static entry => entry.Matches).Take(firstOnly ? 1 : int.MaxValue))
            apply(entry);
    }
}

/// <summary>Gives its layout element other sizes on some screens.</summary>
public sealed class UILayoutElementAdapter : Component
{
    /// <summary>Sizes that are not set stay as they are.</summary>
    public sealed class LayoutElementAdapterInfo : RatioEntry
    {
        public float? minWidth, minHeight, perfectWidth, perfectHeight;
    }

    public LayoutElementAdapterInfo[] adapters = [];
    public bool firstMatchBrreak;

    public void Check()
    {
        if (Get<LayoutElement>() is not { } element) return;
        RatioEntry.Apply(adapters, firstMatchBrreak, info =>
        {
            element.MinWidth = info.minWidth ?? element.MinWidth;
            element.MinHeight = info.minHeight ?? element.MinHeight;
            element.PreferredWidth = info.perfectWidth ?? element.PreferredWidth;
            element.PreferredHeight = info.perfectHeight ?? element.PreferredHeight;
        });
    }

    protected override void OnEnabled() => Check();
}

/// <summary>Gives its node another scale, place or size on some screens.</summary>
public sealed class UIScaleAdapter : Component
{
    public sealed class AdapterInfo : RatioEntry
    {
        public Vector2? scale, position, size;

        /// <summary>Whether the position counts in the parent or in the world.</summary>
        public bool isLocal = true;
    }

    public AdapterInfo[] adapters = [];
    public bool FirstMatchBreak;

    public void Check() => RatioEntry.Apply(adapters, FirstMatchBreak, info =>
    {
        if (info.scale is { } scale) Node.LocalScale = scale;
        if (info.size is { } size) Node.Size = size;
        if (info.position is not { } position) return;
        if (info.isLocal) Node.LocalPosition = position;
        else Node.WorldPosition = position;
    });

    /// <summary>As <see cref="Check"/>, and writes into the log what there was to compare.</summary>
    public void ClickCheck()
    {
        Log.Info($"The screen's ratio is {ScreenRatioUtils.GetScreenRatio()}.");
        foreach (var info in adapters) Log.Info($"One entry is for {info.width} × {info.height}.");
        Check();
    }

    protected override void OnEnabled() => Check();
}
