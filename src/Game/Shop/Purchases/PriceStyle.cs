using System.Globalization;
using System.Text.RegularExpressions;

namespace LumoGame;

/// <summary>How a store writes amounts, learnt from one of its prices.</summary>
public sealed partial class PriceStyle
{
    private const int GroupSize = 3;

    private readonly string text;
    private readonly Group number;
    private readonly NumberFormatInfo format = new() { NumberGroupSeparator = "" };

    public PriceStyle(string text, double price)
    {
        var found = NumberPattern().Match(text);
        this.text = text;
        number = found;
        List<string> marks = [.. found.Groups["mark"].Captures.Select(static mark => mark.Value)];
        List<string> parts = [.. found.Groups["part"].Captures.Select(static part => part.Value)];
        if (parts.Count == 0) return;
        // A last part of three digits may be either: some currencies have a thousand cents. The price tells.
        if (parts[^1].Length != GroupSize || Fits(price, GroupSize))
        {
            Cents = parts[^1].Length;
            format.NumberDecimalSeparator = marks[^1];
        }
        var groups = parts.SkipLast(Cents > 0 ? 1 : 0).ToList();
        if (groups.Count == 0) return;
        // Some countries count on in pairs.
        format.NumberGroupSeparator = marks[0];
        format.NumberGroupSizes = [GroupSize, Math.Min(GroupSize, groups[0].Length)];
    }

    /// <summary>How many digits stand behind the mark.</summary>
    public int Cents { get; }

    /// <summary>Another amount in the same style: "€24.92", "24,92 €", "₹1,24,999.00" or "¥3738".</summary>
    public string Write(double amount)
    {
        if (!number.Success) return text;
        var zero = number.Value[0] - CharUnicodeInfo.GetDecimalDigitValue(number.Value[0]);
        var digits = amount.ToString($"N{Cents}", format)
            .Select(letter => char.IsAsciiDigit(letter) ? (char)(zero + letter - '0') : letter);
        return string.Concat([text[..number.Index], .. digits, text[(number.Index + number.Length)..]]);
    }

    private bool Fits(double price, int cents)
    {
        var read = number.Value.Where(char.IsDigit).Aggregate(0d, static (sum, digit) =>
            10 * sum + CharUnicodeInfo.GetDecimalDigitValue(digit));
        return Math.Abs(read - price * Math.Pow(10, cents)) < .5;
    }

    // The spaces and marks of every country, the Arabic ones too.
    [GeneratedRegex(@"\d+(?:(?<mark>[.,'’\u066B\u066C\s])(?<part>\d+))*")]
    private static partial Regex NumberPattern();
}
