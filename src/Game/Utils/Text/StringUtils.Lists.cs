/*
 * Cuts delimited texts into lists and joins lists into texts. The cutting methods all end in the
 * five-parameter Split and differ in their delimiters, quotes and treatment of empty tokens; the
 * joining ones end in CollectionToDelimitedString. Joining adds no quotes, so an item with a comma
 * in it reads back whole only if it brings its own.
 */
namespace LumoGame;

public static partial class StringUtils
{
    private const string DoubleQuotes = "\"\"";

    public static List<string> Split(string? s, string? delimiters, bool trimTokens, bool ignoreEmptyTokens) =>
        Split(s, delimiters, trimTokens, ignoreEmptyTokens, null);

    /// <summary>
    /// Cuts at every delimiter that stands outside quotes. Quotes come in pairs, an opening and a closing character
    /// each; they stay in the tokens.
    /// </summary>
    public static List<string> Split(string? s, string? delimiters, bool trimTokens, bool ignoreEmptyTokens,
        string? quoteChars)
    {
        if (s is null) return [];
        // Without delimiters the text comes back whole, neither trimmed nor dropped when empty.
        if (string.IsNullOrEmpty(delimiters)) return [s];
        var tokens = new List<string>();
        var (start, depth, pair) = (0, 0, 0);
        for (var i = 0; i < s.Length; i++)
        {
            if (depth > 0)
            {
                // The closing character is tested first, because with "" both are the same and a
                // quote would otherwise open a deeper level instead of closing. With () the depth
                // lets pairs nest.
                if (s[i] == quoteChars![pair + 1]) depth--;
                else if (s[i] == quoteChars[pair]) depth++;
            }
            else if (delimiters.Contains(s[i]))
            {
                Add(s[start..i]);
                start = i + 1;
            }
            else if ((pair = OpeningPair(quoteChars, s[i])) >= 0) depth = 1;
        }
        // The rest is a token too, so "a," gives "a" and an empty one. After a quote that never
        // closes, it holds all further delimiters.
        Add(s[start..]);
        return tokens;

        void Add(string token)
        {
            if (trimTokens) token = token.Trim();
            if (token.Length > 0 || !ignoreEmptyTokens) tokens.Add(token);
        }
    }

    private static int OpeningPair(string? quoteChars, char c)
    {
        // Goes in steps of two, so only opening characters match. quoteChars needs an even length,
        // as Split reads the closing one at the next index.
        for (var i = 0; i < quoteChars?.Length; i += 2)
            if (quoteChars[i] == c) return i;
        return -1;
    }

    public static List<string> CommaDelimitedListToStringList(string? s) => Split(s, ",", false, false, DoubleQuotes);

    /// <summary>
    /// Each character of the delimiter cuts by itself: ", " cuts at commas and at blanks.
    /// </summary>
    public static List<string> DelimitedListToStringList(string? input, string? delimiter) =>
        Split(input, delimiter, false, false);

    /// <summary>
    /// Like <see cref="Split(string, string, bool, bool, string)"/> with one quote character, but without an empty
    /// last token.
    /// </summary>
    public static List<string> QuoteDelimitedListToStringList(string? s, char quoteChar, char delimiter, bool trim)
    {
        if (string.IsNullOrEmpty(s)) return [];
        var tokens = Split(s, delimiter.ToString(), trim, false, new string(quoteChar, 2));
        // Only one token goes: "a,b," gives a and b, while "a,," keeps one empty token.
        if (s[^1] == delimiter && tokens[^1].Length == 0) tokens.RemoveAt(tokens.Count - 1);
        return tokens;
    }

    /// <summary>
    /// A missing collection becomes the word null, an empty one an empty text.
    /// </summary>
    public static string CollectionToDelimitedString<T>(IEnumerable<T>? c, string delimiter) =>
        c is null ? "null" : string.Join(delimiter, c);

    public static string CollectionToCommaDelimitedString<T>(IEnumerable<T>? collection) =>
        CollectionToDelimitedString(collection, ",");

    public static string ArrayToDelimitedString<T>(T[]? source, string delimiter) =>
        CollectionToDelimitedString(source, delimiter);

    public static string ArrayToCommaDelimitedString<T>(T[]? source) => CollectionToDelimitedString(source, ",");
}
