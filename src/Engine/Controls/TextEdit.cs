using System.Globalization;

namespace Engine;

/// <summary>A line of text while it is typed: the caret, what is marked, and what keys do to them.</summary>
public sealed class TextEdit
{
    private int anchor;

    public string Text { get; private set; } = "";

    /// <summary>Before which character the caret stands.</summary>
    public int Caret { get; private set; }

    /// <summary>The most characters it may hold, counted as the store counts them; 0 has no end.</summary>
    public int Limit { get; set; }

    public (int Start, int End) Marked => (Math.Min(anchor, Caret), Math.Max(anchor, Caret));

    public string MarkedText => Text[Marked.Start..Marked.End];

    public void Set(string text)
    {
        Text = "";
        Caret = anchor = 0;
        Insert(text);
    }

    /// <summary>Puts text in the place of what is marked, as much as there is room for.</summary>
    public void Insert(string text)
    {
        var (start, end) = Marked;
        var line = string.Concat(text.Where(static c => !char.IsControl(c)));
        var room = Limit <= 0 ? int.MaxValue : Math.Max(0, Limit - (Text.Length - (end - start)));
        if (line.Length > room) line = line[..Before(line, room + 1)];
        Text = Text[..start] + line + Text[end..];
        Caret = anchor = start + line.Length;
    }

    /// <summary>Takes away what is marked, or else the character beside the caret.</summary>
    public void Erase(bool ahead)
    {
        if (anchor == Caret) anchor = ahead ? After(Text, Caret) : Before(Text, Caret);
        Insert("");
    }

    /// <summary>Moves the caret, and marks the way on request.</summary>
    public void MoveTo(int place, bool mark = false)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!mark) anchor = Caret;
    }

    /// <summary>One character on; from marked text to its end.</summary>
    public void Step(bool ahead, bool mark = false)
    {
        if (!mark && anchor != Caret) MoveTo(ahead ? Marked.End : Marked.Start);
        else MoveTo(ahead ? After(Text, Caret) : Before(Text, Caret), mark);
    }

    public void MarkAll()
    {
        anchor = 0;
        Caret = Text.Length;
    }

    private static int After(string text, int place) =>
        place >= text.Length ? text.Length : place + StringInfo.GetNextTextElementLength(text, place);

    /// <summary>Signs of several characters, such as accents and emoji, are passed as one.</summary>
    private static int Before(string text, int place)
    {
        var start = 0;
        for (var next = After(text, 0); next < place; next = After(text, next)) start = next;
        return place <= 0 ? 0 : start;
    }
}
