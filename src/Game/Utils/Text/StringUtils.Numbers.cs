/*
 * Writes numbers and counted names as texts and reads the counted names back. The ToUniString
 * methods use the invariant culture, so their output doesn't depend on the device; ToUIString
 * follows the chosen language instead.
 */
using System.Globalization;

namespace LumoGame;

public static partial class StringUtils
{
    public static string ToUniString(bool value) => value ? "true" : "false";

    public static string ToUniString(long value) => value.ToString(CultureInfo.InvariantCulture);

    public static string ToUniString(float value) => value.ToString("R", CultureInfo.InvariantCulture);

    public static string ToUniString(double value) => value.ToString("R", CultureInfo.InvariantCulture);

    public static string ToInvariantString(this double value) => ToUniString(value);

    /// <summary>As the player writes numbers.</summary>
    public static string ToUIString(double value) => value.Pointed();

    /// <summary>
    /// 1234567 becomes "1 234 567 ", with the blank at the end.
    /// </summary>
    public static string ToCustomCountStr(long value) => AddSpace(ToUniString(value), 3);

    /// <summary>A blank after the last character, and before every group counted from the end.</summary>
    public static string AddSpace(string text, int spacingIndex)
    {
        // Goes from the end to the front, so an inserted blank doesn't shift the places still to
        // come. spacingIndex must be above 0, or place never gets down to 0.
        for (var place = text.Length; place > 0; place -= spacingIndex) text = text.Insert(place, " ");
        return text;
    }

    /// <summary>"gem=5", or "gem" alone for one.</summary>
    public static string CombineStringWithCount(string value, int count) =>
        count == 1 ? value : $"{value}={ToUniString(count)}";

    public static bool TryParsingCombinedStringWithCount(string? combined, out string? value, out int count)
    {
        value = combined;
        count = 0;
        if (string.IsNullOrEmpty(combined)) return false;
        // "gem=5" gives gem and 5. The name itself must hold no '=', since only the second part is
        // read as the count.
        var parts = combined.Split('=');
        value = parts[0];
        // If the count is no valid int, the result is false and count is 0, but value already
        // holds the name.
        if (parts.Length > 1)
            return int.TryParse(parts[1], NumberStyles.Integer, CultureInfo.InvariantCulture, out count);
        count = 1;
        return true;
    }
}
