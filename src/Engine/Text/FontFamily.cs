namespace Engine;

/// <summary>A word as its signs, with the room that each of its characters takes, in shares of the font size.</summary>
internal sealed record ShapedWord(Sign[] Signs, float[] Advances)
{
    /// <summary>How far it reaches above and below the base line; known where marks are stacked.</summary>
    public float Rise { get; init; } = TextLayout.CapitalHeight;

    public float Depth { get; init; }
}

/// <summary>
/// The files of one family in one weight, asked in turn for each character. It remembers the words that it has shaped.
/// </summary>
internal sealed class FontFamily(FontShelf shelf, string? language, (FontFile File, float Factor)[] files)
{
    private const int KnownWords = 4000;

    // Chinese, Japanese and Korean characters fill their square.
    private const float SystemFactor = .92f;

    private readonly Dictionary<string, ShapedWord> words = [];
    private readonly List<Sign> signs = [];

    public ShapedWord Shape(ReadOnlySpan<char> text)
    {
        var known = words.GetAlternateLookup<ReadOnlySpan<char>>();
        if (known.TryGetValue(text, out var word)) return word;
        if (words.Count == KnownWords) words.Clear();
        return known[text] = ShapeNew(text);
    }

    public bool Has(int character) => files.Any(entry => entry.File.Has(character));

    public void Forget() => words.Clear();

    private ShapedWord ShapeNew(ReadOnlySpan<char> text)
    {
        signs.Clear();
        var advances = new float[text.Length];
        for (int start = 0, end; start < text.Length; start = end)
        {
            end = start + Characters.At(text, start, out var character);
            if (Characters.IsUnseen(character)) continue;
            var (file, factor) = FileOf(character);
            while (end < text.Length)
            {
                var length = Characters.At(text, end, out character);
                if (Characters.IsMark(text[end]) ? !file.Has(character) : Characters.IsUnseen(character)
                    || FileOf(character).File != file)
                    break;
                end += length;
            }
            file.Shape(text[start..end], start, factor, signs, advances);
        }
        var word = new ShapedWord([.. signs], advances);
        return Characters.StacksMarks(text)
            ? word with { Rise = signs.Max(static sign => sign.Top), Depth = -signs.Min(static sign => sign.Bottom) }
            : word;
    }

    private (FontFile File, float Factor) FileOf(int character)
    {
        foreach (var entry in files)
            if (entry.File.Has(character)) return entry;
        return shelf.FromSystem(character, language) is { } found ? (found, SystemFactor) : files[0];
    }
}
