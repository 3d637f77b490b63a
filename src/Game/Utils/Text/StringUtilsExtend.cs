/*
 * Appends a repeated piece to a text, or takes the part behind its last separator.
 */
using System.Text;

namespace LumoGame;

[StandsReady]
public static class StringUtilsExtend
{
    /// <summary>
    /// "ab" with "-" and 3 gives "ab---". A count below 1 returns str itself, as Insert throws on
    /// negative counts.
    /// </summary>
    public static string AppenRepeat(this string str, string append, int count) =>
        count <= 0 ? str : new StringBuilder(str).Insert(str.Length, append, count).ToString();

    public static string AppenRepeat(this string str, char append, int count) =>
        count <= 0 ? str : str + new string(append, count);

    /// <summary>What follows the last occurrence of a one-character separator.</summary>
    public static string SubstringLastOfSplit(this string str, string split) =>
        str.LastIndexOf(split, StringComparison.Ordinal) is >= 0 and var place ? str[(place + 1)..] : str;
}
