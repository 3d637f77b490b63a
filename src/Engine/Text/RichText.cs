using System.Globalization;

namespace Engine;

/// <summary>How a stretch of text differs from its label; what is not set follows the label.</summary>
internal readonly record struct TextStyle(Color? Color, float? Size, bool Bold, bool Slanted);

/// <summary>A text without its tags, the style of each stretch, and where each character came from.</summary>
internal sealed class RichText
{
    /// <summary>Keeps a square free in which an effect draws a picture.</summary>
    public const char Picture = '\uFFFC';

    private readonly List<(int Start, TextStyle Style)> stretches = [];
    private readonly Stack<(char Kind, TextStyle Before)> open = new();
    private char[] characters = [];
    private int[] sources = [];

    public int Length { get; private set; }

    public ReadOnlySpan<char> Text => characters.AsSpan(0, Length);

    /// <summary>In order; the first begins at 0.</summary>
    public ReadOnlySpan<(int Start, TextStyle Style)> Stretches =>
        System.Runtime.InteropServices.CollectionsMarshal.AsSpan(stretches);

    /// <summary>The character at, or next after, a place in the tagged text.</summary>
    public int CharacterAt(int source)
    {
        var found = Array.BinarySearch(sources, 0, Length, source);
        return found < 0 ? ~found : found;
    }

    public void Read(string text, bool withTags)
    {
        if (characters.Length < text.Length) characters = new char[text.Length * 2];
        if (sources.Length <= text.Length) sources = new int[text.Length * 2 + 1];
        Length = 0;
        open.Clear();
        stretches.Clear();
        stretches.Add((0, default));
        for (var i = 0; i < text.Length;)
        {
            var end = withTags && text[i] == '<' ? text.AsSpan(i).IndexOf('>') : -1;
            if (end > 1 && Follow(text.AsSpan(i + 1, end - 1), i))
            {
                i += end + 1;
                continue;
            }
            Add(text[i], i);
            i++;
        }
        sources[Length] = text.Length;
    }

    private void Add(char character, int source)
    {
        sources[Length] = source;
        characters[Length++] = character;
    }

    /// <summary>Applies a tag; false when it is none of ours and stays text.</summary>
    private bool Follow(ReadOnlySpan<char> tag, int source)
    {
        if (tag.StartsWith("quad ")) return AddPicture(tag, source);
        if (tag[0] == '/') return Close(tag[1..]);
        var now = stretches[^1].Style;
        if (tag is "b") return Open('b', now with { Bold = true });
        if (tag is "i") return Open('i', now with { Slanted = true });
        var equals = tag.IndexOf('=');
        if (equals < 0) return false;
        var value = tag[(equals + 1)..].Trim().Trim('"');
        return tag[..equals] switch
        {
            "color" => ColorNames.TryRead(value, out var color) && Open('c', now with { Color = color }),
            "a href" => Open('a', now),
            "size" => float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size) && size > 0
                && Open('s', now with { Size = size }),
            _ => false,
        };
    }

    private bool AddPicture(ReadOnlySpan<char> tag, int source)
    {
        const string Setting = " size=";
        var at = tag.IndexOf(Setting);
        if (at < 0) return false;
        var value = tag[(at + Setting.Length)..];
        if (value.IndexOf(' ') is > 0 and var end) value = value[..end];
        if (!float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size)) return false;
        var around = stretches[^1].Style;
        Begin(around with { Size = size });
        Add(Picture, source);
        return Begin(around);
    }

    private bool Open(char kind, TextStyle style)
    {
        open.Push((kind, stretches[^1].Style));
        return Begin(style);
    }

    private bool Close(ReadOnlySpan<char> name)
    {
        if (name is not ("a" or "b" or "i" or "color" or "size")) return false;
        // An end without its beginning says nothing, and is not shown either.
        if (!open.TryPeek(out var last) || last.Kind != name[0]) return true;
        open.Pop();
        return Begin(last.Before);
    }

    private bool Begin(TextStyle style)
    {
        if (stretches[^1].Start == Length) stretches.RemoveAt(stretches.Count - 1);
        stretches.Add((Length, style));
        return true;
    }
}
