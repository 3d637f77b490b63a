using System.Globalization;

namespace LumoGame;

public static class IntExtension
{
    public static int Min(this int a, int b) => Math.Min(a, b);

    public static int Max(this int a, int b) => Math.Max(a, b);

    public static int Abs(this int a) => Math.Abs(a);

    /// <summary>Tests the lower bound first, so that crossed bounds give no error.</summary>
    public static int Clamp(this int value, int min, int max) => value < min ? min : value > max ? max : value;

    public static string SecondsToMinutesAndSeconds(this int value) => $"{value / 60:00}:{value % 60:00}";

    public static bool IsOdd(this int number) => (number & 1) == 1;

    /// <summary>The number that the player sees for a chapter.</summary>
    public static string ToChapterTxt(this int chapterId, int offset = 0)
    {
        var moved = chapterId + offset;
        return (chapterId.IsOdd() ? (moved + 2) / 2 : (moved + 1) / 2 + 1).ToString(CultureInfo.InvariantCulture);
    }
}
