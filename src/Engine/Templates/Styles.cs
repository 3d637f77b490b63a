namespace Engine;

/// <summary>
/// The words that layouts are written in: each stands for an object with components, settings and contents.
/// </summary>
internal sealed class Styles
{
    private const string Plain = "node";

    private readonly Dictionary<string, Style> styles;
    private readonly Dictionary<string, string> colors;

    private sealed record Style(LayoutPart Part, HashSet<string> Blanks);

    public Styles(LayoutPart? file, Styles? inherited = null)
    {
        styles = new(inherited?.styles ?? []);
        colors = new(inherited?.colors ?? []);
        foreach (var part in file?.Parts ?? [])
            if (part.Name == "colors") foreach (var (name, value) in part.Attributes) colors[name] = value;
            else styles[part.Name] = new Style(part, [.. part.Blanks.Where(word => word != "n")]);
    }

    /// <summary>Every word that an element can be.</summary>
    public IEnumerable<string> Words => styles.Keys.Append(Plain);

    public string ColorText(string name) => colors.GetValueOrDefault(name, name);

    /// <summary>Turns a styled part into a plain one, or none when nobody knows its word.</summary>
    public LayoutPart? Unfold(LayoutPart part)
    {
        for (var depth = 0; part.Name != Plain; depth++)
        {
            if (!styles.TryGetValue(part.Name, out var style) || depth > 20) return null;
            part = Merge(style, part);
        }
        return part;
    }

    private static LayoutPart Merge(Style style, LayoutPart own)
    {
        var filled = style.Part.Fill(style.Blanks.ToDictionary(word => word, word => own[word]), own.Line);
        var attributes = filled.Attributes;
        var name = attributes.Remove("like", out var like) ? like : Plain;
        if (own["size"] is not null)
        {
            attributes.Remove("width");
            attributes.Remove("height");
        }
        foreach (var (word, value) in own.Attributes)
            if (word == "is" && attributes.TryGetValue("is", out var classes)) attributes["is"] = classes + " " + value;
            else if (!style.Blanks.Contains(word)) attributes[word] = value;
        return new LayoutPart(name, own.Line, attributes, [.. filled.Parts, .. own.Parts]);
    }
}
