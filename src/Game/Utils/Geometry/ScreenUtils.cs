namespace LumoGame;

/// <summary>The screen in canvas units.</summary>
public static class ScreenUtils
{
    private static Screen Screen => App.Current.Screen;

    public static Box GetScreenRect() => new(Vector2.Zero, Screen.Pixels / Canvas.PixelsPerUnit(Screen));

    public static Vector2 GetScreenCenter() => Screen.SafeArea.Center / Canvas.PixelsPerUnit(Screen);

    /// <summary>The strip at the top that a notch covers, for a canvas of that height.</summary>
    public static float GetScreenMarginTop(float canvasHeight) =>
        (Screen.Height - Screen.SafeArea.Max.Y) / Screen.Height * canvasHeight;
}

[StandsReady]
public static class ScreenUtil
{
    /// <summary>Lower left, upper left, upper right, lower right; in the world, or in pixels of the screen.</summary>
    public static Vector2[] GetCorners(Node rectTransform, bool isScreenSpaceCamera) =>
        isScreenSpaceCamera ? [.. rectTransform.Corners()
            .Select(corner => rectTransform.ToScreen(rectTransform.ToLocal(corner)))] : rectTransform.Corners();
}

/// <summary>Between the world, the screen's pixels and a rectangle's own space.</summary>
[StandsReady]
public static class TransformUtility
{
    public static Vector2 WorldToScreenPoint(Camera cam, Vector2 worldPoint) => cam.WorldToScreen(worldPoint);

    public static Vector2 ScreenPointToWorldPointInRectangle(Node rect, Vector2 screenPoint) =>
        rect.ToWorld(rect.FromScreen(screenPoint));

    public static Vector2 ScreenPointToLocalPointInRectangle(Node rect, Vector2 screenPoint) =>
        rect.FromScreen(screenPoint);
}
