namespace LumoGame;

/// <summary>The bowed ways that rewards and boosters fly.</summary>
public static class BezierUtils
{
    private const float UsualBow = 3;

    /// <summary>A point of a quadratic curve, not a cubic one: two ends, and between them one that pulls.</summary>
    public static Vector2 CalculateCubicBezierPoint(float t, Vector2 p0, Vector2 p1, Vector2 p2) =>
        (1 - t) * (1 - t) * p0 + 2 * (1 - t) * t * p1 + t * t * p2;

    /// <summary>The middle of the way, moved upwards at a right angle; a way straight up stays straight.</summary>
    public static Vector2 CalcControlPos(Vector2 startPos, Vector2 endPos, float offset)
    {
        var way = endPos - startPos;
        var side = new Vector2(-way.Y, way.X) * way.X;
        return (startPos + endPos) / 2 + (side.Length() > 1e-5f ? Vector2.Normalize(side) * offset : Vector2.Zero);
    }

    /// <summary>The start and so many points after it.</summary>
    public static Vector2[] GetBeizerList(Vector2 startPoint, Vector2 controlPoint, Vector2 endPoint, int segmentNum) =>
        [startPoint, .. Enumerable.Range(1, segmentNum)
            .Select(i => CalculateCubicBezierPoint((float)i / segmentNum, startPoint, controlPoint, endPoint))];

    public static Vector2[] GetBeizerList(Vector2 startPoint, Vector2 endPoint, int segmentNum) =>
        GetBeizerList(startPoint, CalcControlPos(startPoint, endPoint, UsualBow), endPoint, segmentNum);
}

[StandsReady]
public static class EaseMath
{
    public static Vector2 Lerp(Vector2 a, Vector2 b, float t) => LerpUnclamped(a, b, Math.Clamp(t, 0, 1));

    public static Vector2 LerpUnclamped(Vector2 a, Vector2 b, float t) => a + (b - a) * t;
}

[StandsReady]
public static class IntTool
{
    /// <summary>Divides without errors: by 0 everything remains.</summary>
    public static void GetDiv(int dived, int divisor, out int result, out int remainder) =>
        (result, remainder) = divisor switch
        {
            0 => (0, dived),
            -1 => (unchecked(-dived), 0),
            _ => Math.DivRem(dived, divisor),
        };
}

[StandsReady]
public static class MotionFadeExtension
{
    public static Tween DOFadeEase(this Image image, float endValue, float duration) =>
        image.FadeTo(endValue, duration).Ease(Ease.InSine);
}
