using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace LumoGame;

/// <summary>Texts that mean the same in every language: lists, numbers, quotes and escapes.</summary>
public static partial class StringUtils
{
    public static readonly string[] EmptyStrings = [];

    public static bool HasLength([NotNullWhen(true)] string? target) => !string.IsNullOrEmpty(target);

    /// <summary>Whether it holds more than white space.</summary>
    public static bool HasText([NotNullWhen(true)] string? target) => !string.IsNullOrWhiteSpace(target);

    public static bool IsNullOrEmpty([NotNullWhen(false)] string? target) => !HasText(target);

    public static string? GetTextOrNull(string? value) => HasText(value) ? value : null;

    public static string StripFirstAndLastCharacter(string? text) => text is { Length: > 2 } ? text[1..^1] : "";

    public static string Surround(object? fix, object? target) => Surround(fix, target, fix);

    public static string Surround(object? prefix, object? target, object? suffix) =>
        string.Create(CultureInfo.InvariantCulture, $"{prefix}{target}{suffix}");

    /// <summary>"BigRedBox" becomes "Big red box".</summary>
    public static string DisplayCamelCaseString(string camelCase)
    {
        var text = new StringBuilder().Append(camelCase[0]);
        foreach (var c in camelCase.AsSpan(1))
            if (char.IsUpper(c)) text.Append(' ').Append(char.ToLowerInvariant(c));
            else text.Append(c);
        return text.ToString();
    }

    /// <summary>
    /// Turns \t, \r, \n and \\ into what they stand for; anything else after a backslash stays as it is.
    /// </summary>
    [return: NotNullIfNotNull(nameof(inputString))]
    public static string? ConvertEscapedCharacters(string? inputString) =>
        inputString is null ? null : Escape.Replace(inputString, static match => match.Value[1] switch
        {
            't' => "\t",
            'r' => "\r",
            'n' => "\n",
            _ => "\\",
        });

    /// <summary>Trims, takes off enclosing quotes, and reads doubled quotes and escapes.</summary>
    public static string UnQuote(string? value)
    {
        if (!HasText(value)) return "";
        value = value.Trim();
        if (value[0] == '"' && value[^1] == '"') value = StripFirstAndLastCharacter(value);
        return ConvertEscapedCharacters(value.Replace("\"\"", "\"")).Trim();
    }

    /// <summary>Turns every \uXXXXXXXX into its character; the chats write emoji that way.</summary>
    public static string UnicodeRegexToString(string source) =>
        CodePoint.Replace(source, static match => UnicodeToString(match.Value));

    public static string UnicodeToString(string srcText)
    {
        var value = uint.Parse(srcText.AsSpan(2, 8), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return (Rune.IsValid(value) ? new Rune(value) : Rune.ReplacementChar).ToString();
    }

    [GeneratedRegex(@"\\[trn\\]")]
    private static partial Regex Escape { get; }

    [GeneratedRegex(@"(\\u[0-9A-F]{8})", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex CodePoint { get; }
}
