/*
 * Computes eased values as pure functions: at t = 0 a curve stands at or very near b, at t = d at
 * or very near b + c. The power curves share In, Out and InOut and differ only in the exponent;
 * the others have formulas of their own. Nothing clamps t, so callers keep it within 0 to d, and d
 * must not be 0 because each curve divides by it. AngleSigned stands apart: it gives -180 to 180,
 * with x to y around z as 90, and needs an axis of length 1 for true degrees.
 */
namespace LumoGame;

/// <summary>Easing by elapsed time t, start value b, change c and duration d; and angles.</summary>
[StandsReady]
public static class MathUtils
{
    public static float linearTween(float t, float b, float c, float d) => c * t / d + b;

    public static float easeInQuad(float t, float b, float c, float d) => In(t, b, c, d, 2);

    public static float easeOutQuad(float t, float b, float c, float d) => Out(t, b, c, d, 2);

    public static float easeInOutQuad(float t, float b, float c, float d) => InOut(t, b, c, d, 2);

    public static float easeInCubic(float t, float b, float c, float d) => In(t, b, c, d, 3);

    public static float easeOutCubic(float t, float b, float c, float d) => Out(t, b, c, d, 3);

    public static float easeInOutCubic(float t, float b, float c, float d) => InOut(t, b, c, d, 3);

    public static float easeInQuart(float t, float b, float c, float d) => In(t, b, c, d, 4);

    public static float easeOutQuart(float t, float b, float c, float d) => Out(t, b, c, d, 4);

    public static float easeInOutQuart(float t, float b, float c, float d) => InOut(t, b, c, d, 4);

    public static float easeInQuint(float t, float b, float c, float d) => In(t, b, c, d, 5);

    public static float easeOutQuint(float t, float b, float c, float d) => Out(t, b, c, d, 5);

    public static float easeInOutQuint(float t, float b, float c, float d) => InOut(t, b, c, d, 5);

    public static float easeInSine(float t, float b, float c, float d) => -c * MathF.Cos(t / d * MathF.PI / 2) + c + b;

    public static float easeOutSine(float t, float b, float c, float d) => c * MathF.Sin(t / d * MathF.PI / 2) + b;

    public static float easeInOutSine(float t, float b, float c, float d) =>
        -c / 2 * (MathF.Cos(MathF.PI * t / d) - 1) + b;

    /// <summary>
    /// Starts at b + c / 1024, not exactly at b, since 2 to the power of -10 is not 0; it ends
    /// exactly at b + c.
    /// </summary>
    public static float easeInExpo(float t, float b, float c, float d) => c * MathF.Pow(2, 10 * (t / d - 1)) + b;

    public static float easeOutExpo(float t, float b, float c, float d) => c * (1 - MathF.Pow(2, -10 * t / d)) + b;

    public static float easeInOutExpo(float t, float b, float c, float d)
    {
        // Runs from -1 to 1, and both branches give b + c / 2 at 0, so the halves meet without a
        // jump.
        var q = 2 * t / d - 1;
        return c / 2 * (q < 0 ? MathF.Pow(2, 10 * q) : 2 - MathF.Pow(2, -10 * q)) + b;
    }

    /// <summary>
    /// Beyond d the root is taken of a negative number and the result is NaN.
    /// </summary>
    public static float easeInCirc(float t, float b, float c, float d) =>
        -c * (MathF.Sqrt(1 - t / d * (t / d)) - 1) + b;

    public static float easeOutCirc(float t, float b, float c, float d) =>
        c * MathF.Sqrt(1 - (t / d - 1) * (t / d - 1)) + b;

    public static float easeInOutCirc(float t, float b, float c, float d)
    {
        var q = 2 * t / d;
        return q < 1 ? -c / 2 * (MathF.Sqrt(1 - q * q) - 1) + b : c / 2 * (MathF.Sqrt(1 - (q - 2) * (q - 2)) + 1) + b;
    }

    /// <summary>Degrees from the first vector to the second around an axis.</summary>
    public static float AngleSigned(Vector3 v1, Vector3 v2, Vector3 n) =>
        float.RadiansToDegrees(MathF.Atan2(Vector3.Dot(n, Vector3.Cross(v1, v2)), Vector3.Dot(v1, v2)));

    private static float In(float t, float b, float c, float d, int power) => c * MathF.Pow(t / d, power) + b;

    /// <summary>
    /// In run backwards: the share of time still left is raised to the power and taken from the
    /// whole, so with power 2 three quarters of c are done at half time.
    /// </summary>
    private static float Out(float t, float b, float c, float d, int power) =>
        c * (1 - MathF.Pow(1 - t / d, power)) + b;

    /// <summary>
    /// Each half covers half the change in half the time, and the second starts from b + c / 2.
    /// With b = 0, c = 10, d = 2 and power 2, t = 0.5 gives 1.25, t = 1 gives 5 and t = 1.5 gives
    /// 8.75.
    /// </summary>
    private static float InOut(float t, float b, float c, float d, int power) =>
        t < d / 2 ? In(t, b, c / 2, d / 2, power) : Out(t - d / 2, b + c / 2, c / 2, d / 2, power);
}
