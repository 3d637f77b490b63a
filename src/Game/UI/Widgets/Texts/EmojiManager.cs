using System.Globalization;
using System.Text;

namespace LumoGame;

/// <summary>Where each emoji lies in the picture that holds them all.</summary>
public sealed class EmojiManager : TSingleton<EmojiManager>
{
    /// <summary>Keeps an emoji's place in a text.</summary>
    public const char emSpace = '\u2001';

    private const string Table = "EmojiInfo/info", Atlas = "EmojiInfo/atlas";
    private const int LongestKey = 4;

    private readonly Dictionary<string, string> emojisByName = [];
    private Dictionary<string, Box>? emojiRects;

    private EmojiManager() { }

    public Sprite? AtlasPicture => field ??= BuiltinResources.Load<Sprite>(Atlas);

    public Dictionary<string, Box> GetEmojiRects()
    {
        if (emojiRects is not null) return emojiRects;
        emojiRects = [];
        if (BuiltinResources.Load<TextAsset>(Table) is { } table) ParseEmojiInfo(table.Text);
        return emojiRects;
    }

    /// <summary>
    /// Lines such as "1F600 0 .5 .25 .25 smile": code points joined by "-", the place in shares of the picture, and
    /// perhaps a name. An empty line ends the table.
    /// </summary>
    public void ParseEmojiInfo(string inputString)
    {
        emojiRects ??= [];
        foreach (var line in inputString.Split('\n').Select(static line => line.TrimEnd('\r'))
            .TakeWhile(static line => line.Length >= 2))
        {
            var cells = line.Split(' ');
            float Number(int cell) => float.Parse(cells[cell], CultureInfo.InvariantCulture);
            var emoji = GetConvertedString(cells[0]);
            emojiRects[emoji] = new Box(Number(1), Number(2), Number(3), Number(4));
            if (cells.Length > 5) emojisByName[cells[5]] = emoji;
        }
    }

    public string? GetByName(string name)
    {
        GetEmojiRects();
        return emojisByName.GetValueOrDefault(name);
    }

    public static string GetConvertedString(string inputString) =>
        string.Concat(inputString.Split('-')
            .Select(static code => new Rune(int.Parse(code, NumberStyles.HexNumber, CultureInfo.InvariantCulture))
                .ToString()));

    /// <summary>Puts something else in the place of every emoji, and tells where they stood.</summary>
    public string Replace(string text, string placeHolder, Action<int, string>? found = null)
    {
        var (rects, output) = (GetEmojiRects(), new StringBuilder());
        for (var i = 0; i < text.Length;)
        {
            var key = KeyAt(text, i, rects);
            if (key is null) output.Append(text[i++]);
            else
            {
                found?.Invoke(output.Length, key);
                output.Append(placeHolder);
                i += key.Length;
            }
        }
        return output.ToString();
    }

    private static string? KeyAt(string text, int start, Dictionary<string, Box> rects)
    {
        for (var length = LongestKey; length > 0; length /= 2)
            if (start + length <= text.Length && text.Substring(start, length) is var key && rects.ContainsKey(key))
                return key;
        return null;
    }
}
