using System.Runtime.InteropServices;

namespace Engine;

/// <summary>How a text is to be set.</summary>
public readonly record struct TextSettings(string Text, float Size)
{
    public string? Font { get; init; }

    public bool Bold { get; init; }

    public bool Rich { get; init; }

    public float LineSpacing { get; init; } = 1;

    /// <summary>Breaks lines at the width of the room.</summary>
    public bool Wrap { get; init; }

    /// <summary>Shrinks the text down to this size until it fits the room; 0 never shrinks.</summary>
    public float LeastSize { get; init; }
}

/// <summary>
/// A line's characters (spaces and a break at its end included), its width without those spaces,
/// and its place from the upper edge of the text.
/// </summary>
public readonly record struct TextLine(int Start, int End, float Width, float Size, float Top)
{
    public float Height => Size * TextLayout.LineHeight;

    /// <summary>The capitals stand in the middle of the line's height.</summary>
    internal float BaseLine => Top + (Height + Size * TextLayout.CapitalHeight) / 2;

    /// <summary>How far the letters reach above and below the base line.</summary>
    internal float Rise { get; init; }

    internal float Depth { get; init; }
}

/// <summary>
/// A text broken into lines, with the place of every character. Characters count without tags.
/// It keeps its memory, and does only the work that a change asks for.
/// </summary>
public sealed partial class TextLayout
{
    /// <summary>Shares of the font size.</summary>
    public const float LineHeight = 1.3f, CapitalHeight = .617f;

    private const float Tolerance = .05f;

    /// <summary>A share of the font size that stays free between a line and marks below it.</summary>
    private const float LeastGap = .05f;

    /// <summary>A share of the font size. The heavy weights have narrow spaces, which an outline would close.</summary>
    private const float LeastBoldSpace = .29f;

    /// <summary>How far letters may shrink before a phrase is broken instead.</summary>
    private const float LeastForPhrases = .85f;

    /// <summary>A word alone on the last line looks left over below this share of the longest line.</summary>
    private const float LeastLastLine = .4f;

    private readonly RichText rich = new();
    private readonly List<Sign> signs = [];
    private readonly List<TextLine> lines = [];
    private Place[] places = [];
    private TextSettings settings;
    private string? language;
    private bool hasWeakSeams;
    private Seam usedSeam;
    private bool endsSentences;
    private Vector2 room = new(float.NaN);

    /// <summary>What a better break may take.</summary>
    private float tallest;

    /// <summary>Advance counts in shares of the font size, X from the start of the line.</summary>
    private record struct Place(float Advance, Seam Before, float Size, float X)
    {
        /// <summary>Those of its word, in shares of the font size.</summary>
        public float Rise, Depth;
    }

    /// <summary>The text without its tags.</summary>
    public ReadOnlySpan<char> Text => rich.Text;

    public int Count => rich.Length;

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    /// <summary>What the text takes.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>The size that it was shrunk to.</summary>
    public float FontSize { get; private set; }

    /// <summary>A word was too long for any line.</summary>
    public bool CutsWord { get; private set; }

    /// <summary>Sets a text into a room; a width or height of 0 has no end.</summary>
    public void Set(FontShelf fonts, in TextSettings wanted, Vector2 into)
    {
        if (wanted == settings && into == room && language == fonts.Language) return;
        if (language != fonts.Language || wanted.Text != settings.Text || wanted.Font != settings.Font
            || wanted.Bold != settings.Bold
            || wanted.Rich != settings.Rich)
            Shape(fonts, wanted);
        settings = wanted;
        room = into;
        language = fonts.Language;
        endsSentences = false;
        Fit();
        tallest = room.Y > 0 ? MathF.Max(Size.Y, room.Y + Tolerance) : float.PositiveInfinity;
        if (hasWeakSeams && lines.Count > 1) BreakAtBestSeams();
        if (usedSeam == Seam.Phrase) EndLinesWithSentences();
        if (settings.Wrap && !CutsWord && EndsInLoneWord) JoinLoneWord();
    }

    private void Shape(FontShelf fonts, in TextSettings wanted)
    {
        rich.Read(wanted.Text, wanted.Rich);
        signs.Clear();
        hasWeakSeams = false;
        if (places.Length < Count) places = new Place[Count * 2];
        Array.Clear(places, 0, Count);
        var text = rich.Text;
        var stretches = rich.Stretches;
        for (int i = 0, start = 0; i < stretches.Length; i++)
        {
            var bold = wanted.Bold || stretches[i].Style.Bold;
            // Colour and size alone don't cut a word.
            if (i + 1 < stretches.Length && (wanted.Bold || stretches[i + 1].Style.Bold) == bold) continue;
            var end = i + 1 < stretches.Length ? stretches[i + 1].Start : Count;
            var family = fonts.Get(wanted.Font, bold);
            while (start < end) start = ShapeWord(family, text, start, end, bold);
        }
    }

    private int ShapeWord(FontFamily family, ReadOnlySpan<char> text, int start, int end, bool bold)
    {
        var space = IsSpaceOrBreak(text[start]);
        var seam = start == 0 || space
            ? Seam.None
            : IsSpaceOrBreak(text[start - 1]) ? Characters.SeamAfterSpace(text, start) : Characters.SeamAt(text, start);
        places[start].Before = seam;
        hasWeakSeams |= seam is Seam.Syllable or Seam.Phrase;
        var next = start + 1;
        if (text[start] == RichText.Picture)
        {
            places[start].Advance = 1;
            return next;
        }
        if (!space)
            while (next < end && text[next] != RichText.Picture && !IsSpaceOrBreak(text[next])
                && !Characters.MayBreak(text, next))
                next++;
        var word = family.Shape(text[start..next]);
        foreach (var sign in word.Signs) signs.Add(sign with { Character = sign.Character + start });
        for (var i = 0; i < word.Advances.Length; i++)
        {
            ref var place = ref places[start + i];
            place.Advance = word.Advances[i];
            place.Rise = word.Rise;
            place.Depth = word.Depth;
        }
        if (bold && text[start] == ' ') places[start].Advance = MathF.Max(places[start].Advance, LeastBoldSpace);
        return next;
    }

    private static bool IsSpaceOrBreak(char c) => c == '\n' || Characters.IsSpace(c);

    /// <summary>Breaks the text at its own size, or at the largest one that fits.</summary>
    private void Fit()
    {
        if (Break(settings.Size) || settings.LeastSize <= 0 || settings.LeastSize >= settings.Size) return;
        int fits = 0, tooMany = (int)MathF.Ceiling(settings.Size - settings.LeastSize);
        // Steps of one unit above the least size: what fits with one step fits with fewer.
        while (tooMany - fits > 1)
        {
            var middle = (fits + tooMany) / 2;
            if (Break(settings.LeastSize + middle)) fits = middle;
            else tooMany = middle;
        }
        Break(settings.LeastSize + fits);
    }

    /// <summary>
    /// Keeps sentences, or else phrases, together. That may take a further line or slightly smaller letters, where
    /// both fit.
    /// </summary>
    private void BreakAtBestSeams()
    {
        var (fewest, size, widest) = (lines.Count, FontSize, MathF.Max(Size.X, room.X + Tolerance));
        for (var weakest = Seam.Clear; weakest >= Seam.Phrase; weakest--)
        {
            Break(size, weakest);
            if (!TakesMoreThan(fewest) && Size.X <= widest) return;
        }
        if (Break(size, Seam.Phrase)) return;
        for (var smaller = size - 1; settings.LeastSize > 0
            && smaller >= MathF.Max(settings.LeastSize, size * LeastForPhrases); smaller--)
            if (Break(smaller, Seam.Phrase)) return;
        Break(size);
    }

    /// <summary>Breaks after a sentence rather than after a later phrase, if that takes no further line.</summary>
    private void EndLinesWithSentences()
    {
        var count = lines.Count;
        endsSentences = true;
        Break(FontSize, Seam.Phrase);
        if (!TakesMoreThan(count)) return;
        endsSentences = false;
        Break(FontSize, Seam.Phrase);
    }

    private bool EndsInLoneWord
    {
        get
        {
            if (lines.Count < 2 || lines[^1].Width >= Size.X * LeastLastLine) return false;
            for (var i = lines[^1].Start + 1; i < lines[^1].End; i++)
                if (places[i].Before >= usedSeam) return false;
            return true;
        }
    }

    /// <summary>Narrows the column until the last line gets company, if that takes no further line.</summary>
    private void JoinLoneWord()
    {
        var (count, seam, width) = (lines.Count, usedSeam, Size.X);
        float before;
        do
        {
            before = Size.X;
            Break(FontSize, seam, before - 2 * Tolerance);
        }
        while (EndsInLoneWord && !TakesMoreThan(count) && Size.X < before);
        if (TakesMoreThan(count)) Break(FontSize, seam, width);
    }

    private bool TakesMoreThan(int count) => lines.Count > count || CutsWord || Size.Y > tallest;

    /// <summary>Makes the lines; false when the room is too small, or a word had to be cut.</summary>
    private bool Break(float size, Seam weakest = Seam.Syllable, float width = float.PositiveInfinity)
    {
        FontSize = size;
        usedSeam = weakest;
        lines.Clear();
        Size = default;
        SetSizes(size);
        var text = rich.Text;
        var (limit, whole) = (settings.Wrap && room.X > 0 ? MathF.Min(room.X, width) + Tolerance : width, true);
        int start = 0, breakAt = 0;
        float pen = 0, solid = 0, solidAtBreak = 0;
        for (var i = 0; i < text.Length; i++)
        {
            var afterSentence = endsSentences && breakAt > start && places[breakAt].Before == Seam.Clear;
            if (places[i].Before >= (afterSentence ? Seam.Clear : weakest))
            {
                breakAt = i;
                solidAtBreak = solid;
            }
            // A space that keeps a picture's place needs its room at a line's end too.
            var space = text[i] != Characters.PicturePlace && IsSpaceOrBreak(text[i]);
            var advance = places[i].Advance * places[i].Size;
            if (!space && i > start && pen + advance > limit && (breakAt > start || Characters.MayCut(text, i)))
            {
                if (breakAt > start)
                {
                    i = breakAt;
                    solid = solidAtBreak;
                }
                else whole = false;
                End(ref start, i, solid);
                pen = 0;
                solid = 0;
                advance = places[i].Advance * places[i].Size;
            }
            places[i].X = pen;
            pen += advance;
            if (!space) solid = pen;
            if (text[i] != '\n') continue;
            End(ref start, i + 1, solid);
            pen = 0;
            solid = 0;
        }
        End(ref start, text.Length, solid);
        KeepLinesApart();
        CutsWord = !whole;
        return whole && (room.X <= 0 || Size.X <= room.X + Tolerance) && (room.Y <= 0 || Size.Y <= room.Y + Tolerance);
    }

    private void SetSizes(float size)
    {
        var stretches = rich.Stretches;
        for (var i = 0; i < stretches.Length; i++)
        {
            var end = i + 1 < stretches.Length ? stretches[i + 1].Start : Count;
            var own = stretches[i].Style.Size is { } given ? given * size / settings.Size : size;
            for (var k = stretches[i].Start; k < end; k++) places[k].Size = own;
        }
    }

    private void End(ref int start, int end, float width)
    {
        var size = start == end ? FontSize : 0;
        float rise = 0, depth = 0;
        for (var i = start; i < end; i++)
        {
            size = MathF.Max(size, places[i].Size);
            rise = MathF.Max(rise, places[i].Rise * places[i].Size);
            depth = MathF.Max(depth, places[i].Depth * places[i].Size);
        }
        var top = lines.Count == 0 ? 0 : Size.Y + (settings.LineSpacing - 1) * size * LineHeight;
        var line = new TextLine(start, end, width, size, top) { Rise = rise, Depth = depth };
        lines.Add(line);
        Size = new Vector2(MathF.Max(Size.X, width), top + line.Height);
        start = end;
    }

    /// <summary>
    /// Stacked marks would run into the line above and be read as its own. All lines move equally, so that a text
    /// stays even.
    /// </summary>
    private void KeepLinesApart()
    {
        var missing = 0f;
        for (var i = 1; i < lines.Count; i++)
        {
            var needed = lines[i - 1].Depth + lines[i].Rise + LeastGap * lines[i].Size;
            missing = MathF.Max(missing, needed - (lines[i].BaseLine - lines[i - 1].BaseLine));
        }
        if (missing <= 0) return;
        for (var i = 1; i < lines.Count; i++) lines[i] = lines[i] with { Top = lines[i].Top + i * missing };
        Size += new Vector2(0, (lines.Count - 1) * missing);
    }
}
