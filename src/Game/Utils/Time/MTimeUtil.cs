/*
 * Turns second counts and large amounts into short display text. The padded clock formats go
 * through TimeUtils.TimeFormat, which works out all parts of the duration and lets the placeholder
 * choose among them. The amount formats work on their own and share one table of letters for the
 * powers of a thousand. GetCurrentUnixTime and the pointer check stand apart from both.
 */
using System.Globalization;

namespace LumoGame;

/// <summary>The match game's own texts for durations and large amounts.</summary>
public sealed class MTimeUtil
{
    private static readonly string[] Suffixes =
        ["", "K", "M", "B", "T", "q", "Q", "s", "S", "o", "n", "d", "u", "du", "tr", "qu", "Qu", "se", "Se", "oc",
            "no", "vi"];

    private static readonly DateTime EastEpoch = new(1970, 1, 1, 8, 0, 0);

    public static long GetCurrentUnixTime() => (long)(TimeUtils.Now - EastEpoch).TotalSeconds;

    public static string FormatTwoWithUnit(int totalSeconds) => totalSeconds >= 3600
        ? $"{totalSeconds / 3600}时{totalSeconds % 3600 / 60}分"
        : $"{totalSeconds / 60}分{totalSeconds % 60}秒";

    /// <summary>
    /// Exactly 3600 still takes the two-part form and gives "60:00"; 3601 gives "01:00:01".
    /// </summary>
    public static string FormatSeconds(int totalSeconds, bool forceThree) =>
        totalSeconds > 3600 || forceThree ? FormatTime(totalSeconds) : FormatTwoTime(totalSeconds);

    public static string FormatTime(int totalSeconds) =>
        TimeUtils.TimeFormat(totalSeconds, TimeFormatType.HH_MM_SS, "{0}:{1}:{2}", true);

    public static string FormatTwoTime(int totalSeconds) =>
        TimeUtils.TimeFormat(totalSeconds, TimeFormatType.MM_SS, "{0}:{1}", true);

    public static string FormatTimeH(int totalSeconds) =>
        TimeUtils.TimeFormat(totalSeconds, TimeFormatType.HH_MM_SS, "{0}", true);

    /// <summary>
    /// The minutes within the hour, since {1} picks the second of three parts: 3725 gives "02".
    /// </summary>
    public static string FormatTimeM(int totalSeconds) =>
        TimeUtils.TimeFormat(totalSeconds, TimeFormatType.HH_MM_SS, "{1}", true);

    public static string FormatTimeS(int totalSeconds) =>
        TimeUtils.TimeFormat(totalSeconds, TimeFormatType.HH_MM_SS, "{2}", true);

    public string FormatDayTime(int totalSeconds) =>
        TimeUtils.TimeFormat(totalSeconds, TimeFormatType.DD_HH_MM_SS, "{0}:{1}:{2}:{3}", true);

    public static bool IsPointerOverGameObject() => App.Current.Pointer.OverInterface;

    /// <summary>The letters for a power of one thousand.</summary>
    public static string GetSuffix(int power) => power > 0 && power < Suffixes.Length ? Suffixes[power] : "";

    /// <summary>Three digits and letters: "1.23K", "12.3K", "123K".</summary>
    public static string GetSuffix(decimal num)
    {
        var text = num.ToString(CultureInfo.InvariantCulture);
        if (num < 1000) return text;
        // The length of the text stands for the size, so the number must be whole. 12345 has five
        // digits, so whole is 2 and "12" and "3" make "12.3K"; further digits are cut, not
        // rounded.
        var whole = text.Length % 3;
        var digits = whole == 0 ? text[..3] : $"{text[..whole]}.{text[whole..3]}";
        return digits + GetSuffix((text.Length - 1) / 3);
    }

    /// <summary>Grouped digits below a hundred million, then "123.456M"; nothing for zero.</summary>
    public static string FormatCoin(decimal num)
    {
        if (num < 0) return "0";
        if (num < 100_000_000) return num.ToString("#,#");
        // power starts at 1 because one division by 1000 is left to the return line, which needs
        // its remainder as decimals: 123456789 becomes about 123456 with power 2, so "123.456M".
        var (rest, power) = ((float)num, 1);
        for (; rest >= 1_000_000; power++) rest /= 1000;
        return $"{(int)rest / 1000}.{(int)rest % 1000:000}{GetSuffix(power)}";
    }
}
