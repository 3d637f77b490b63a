namespace LumoGame;

/// <summary>How far a rectangle reaches beyond the screen on each side, in whole units.</summary>
public record struct RectOffset(int left, int right, int top, int bottom);

/// <summary>The screen's shape, by which many pages choose their layout. Sizes are canvas units.</summary>
public static class ScreenRatioUtils
{
    public static class ScreenRatioType
    {
        public const float Ratio_9_20 = 9f / 20;
    }

    /// <summary>Width ÷ height.</summary>
    public static float GetScreenRatio() => App.Current.Screen.Ratio;

    /// <summary>No taller than twice its width.</summary>
    public static bool IsShortScreen() => GetScreenRatio() >= .5f;

    public static Vector2 GetScreenRect() => ScreenUtils.GetScreenRect().Size;

    /// <summary>Whether a rectangle around a point leaves the screen, and by how much.</summary>
    public static bool TryGetRectOutsideScreen(Vector2 pos, Vector2 size, out RectOffset rectOffset)
    {
        var (min, max) =
            (Vector2.Max(Vector2.Zero, size / 2 - pos), Vector2.Max(Vector2.Zero, pos + size / 2 - GetScreenRect()));
        rectOffset = new RectOffset((int)min.X, (int)max.X, (int)max.Y, (int)min.Y);
        return min + max != Vector2.Zero;
    }
}
