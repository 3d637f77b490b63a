using System.Xml;

namespace Engine;

/// <summary>One element of a layout file, with the line it was written on.</summary>
internal sealed record LayoutPart(string Name, int Line, OrderedDictionary<string, string> Attributes,
    IReadOnlyList<LayoutPart> Parts)
{
    /// <summary>Components are named like their classes; everything else is an object.</summary>
    public bool IsComponent => char.IsUpper(Name[0]);

    public string? this[string attribute] => Attributes.GetValueOrDefault(attribute);

    /// <summary>Reads a whole file. Damaged text throws an <see cref="XmlException"/> with its line.</summary>
    public static LayoutPart Parse(TextReader text)
    {
        using var reader =
            XmlReader.Create(text, new XmlReaderSettings
            {
                IgnoreComments = true, IgnoreWhitespace = true, IgnoreProcessingInstructions = true
            });
        reader.MoveToContent();
        return Read(reader);
    }

    private static LayoutPart Read(XmlReader reader)
    {
        var (name, line, empty) = (reader.Name, ((IXmlLineInfo)reader).LineNumber, reader.IsEmptyElement);
        var attributes = new OrderedDictionary<string, string>();
        while (reader.MoveToNextAttribute()) attributes.Add(reader.Name, reader.Value);
        var parts = new List<LayoutPart>();
        while (!empty && reader.Read() && reader.NodeType != XmlNodeType.EndElement)
            if (reader.NodeType == XmlNodeType.Element) parts.Add(Read(reader));
            else throw new XmlException($"Text can't stand between elements: \"{reader.Value.Trim()}\".", null,
                ((IXmlLineInfo)reader).LineNumber, 1);
        return new LayoutPart(name, line, attributes, parts);
    }

    /// <summary>
    /// The same part with its blanks filled: "{word}" takes the value of that word, "{word|other}" has a stand-in,
    /// and an attribute that is nothing but a blank without value is left out. Unknown words stay as they are.
    /// </summary>
    public LayoutPart Fill(IReadOnlyDictionary<string, string?> words, int? line = null)
    {
        var attributes = new OrderedDictionary<string, string>();
        foreach (var (name, text) in Attributes)
            if (Fill(text, words) is { } filled) attributes.Add(name, filled);
        return new LayoutPart(Name, line ?? Line, attributes, [.. Parts.Select(part => part.Fill(words, line))]);
    }

    /// <summary>The words that this part and all in it have blanks for.</summary>
    public IEnumerable<string> Blanks =>
        Attributes.Values.SelectMany(BlanksOf).Concat(Parts.SelectMany(part => part.Blanks));

    private static IEnumerable<string> BlanksOf(string text)
    {
        for (var start = text.IndexOf('{'); start >= 0; start = text.IndexOf('{', start + 1))
            if (text.IndexOf('}', start) is > 0 and var end) yield return text[(start + 1)..end].Split('|')[0];
    }

    private static string? Fill(string text, IReadOnlyDictionary<string, string?> words)
    {
        for (var start = text.IndexOf('{'); start >= 0 && text.IndexOf('}', start) is > 0 and var end;)
        {
            var blank = text[(start + 1)..end].Split('|', 2);
            var next = end + 1;
            if (words.TryGetValue(blank[0], out var value))
            {
                value ??= blank.Length > 1 ? blank[1] : null;
                if (value is null && start == 0 && next == text.Length) return null;
                text = text[..start] + value + text[next..];
                next = start + (value?.Length ?? 0);
            }
            start = text.IndexOf('{', next);
        }
        return text;
    }
}
