using System.Globalization;

namespace LumoGame;

/// <summary>
/// What pages all over the game call: one part of a colour, place or size; tolerant comparisons; the version.
/// </summary>
public static partial class AppUtility
{
    private static readonly PerGame<bool> isAppInitialized = new();

    /// <summary>Whether the first loads are done.</summary>
    public static bool IsAppInitialized
    {
        get => isAppInitialized.Value;
        set => isAppInitialized.Value = value;
    }

    public static void WhenInitialized(Action action)
    {
        CoroutineHelper.Instance.Run(Later());

        IEnumerator<Wait> Later()
        {
            yield return Wait.Until(static () => IsAppInitialized);
            action();
        }
    }

    public static void SetAlpha(this Graphic img, float alpha) => img.Alpha = alpha;

    public static void UpdateAlpha(this Graphic graphic, float alpha) => graphic.Alpha = alpha;

    public static float GetAlpha(this Graphic img) => img.Alpha;

    public static void SetAnchoredPosX(this Node rt, float x) =>
        rt.AnchoredPosition = rt.AnchoredPosition with { X = x };

    public static void SetAnchoredPosY(this Node node, float y) =>
        node.AnchoredPosition = node.AnchoredPosition with { Y = y };

    /// <summary>
    /// Writes one part of the rotation's quaternion, not an angle; with the part that stays it gives the new angle.
    /// </summary>
    public static void SetLocalRotationZ(this Node transform, float z) =>
        transform.LocalAngle = float.RadiansToDegrees(
            2 * MathF.Atan2(z, MathF.Cos(float.DegreesToRadians(transform.LocalAngle) / 2)));

    public static void SetSizeDeltaX(this Node rt, float x) => rt.SizeDelta = rt.SizeDelta with { X = x };

    /// <summary>Larger by more than rounding.</summary>
    public static bool LargeThan(float a, float b) => a > b && !Approximately(a, b);

    public static bool LessThan(float a, float b) => a < b && !Approximately(a, b);

    public static DateTime GetDateTime(long timeStamp) => TimeUtils.GetDateTime(timeStamp);

    public static long GetTimeStamp(DateTime dateTime) => TimeUtils.ConvertDateTimeLong(dateTime);

    public static bool IsToday(long time) => TimeUtils.IsToday(TimeUtils.GetDateTime(time));

    /// <summary>Counts three decimals of the factor.</summary>
    public static BigInteger Multiply(BigInteger a, float b) => a * (long)(b * 1000) / 1000;

    /// <summary>The version without its dots: 1.2.3 is 123.</summary>
    public static int GetAppVersionCode() => VersionCode(App.Current.Version);

    public static int VersionCode(string version) =>
        int.TryParse(version.Replace(".", ""), NumberStyles.Integer, CultureInfo.InvariantCulture, out var code)
            ? code
            : 0;

    public static Language GetSystemLanguage() => LocalizationComponent.SystemLanguage;

    private static bool Approximately(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), float.Epsilon * 8);
}
