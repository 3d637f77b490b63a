using System.Text.RegularExpressions;

namespace Engine;

/// <summary>The rows of tones that drawings are made in, and the change of one row into another.</summary>
public sealed partial class ToneTable
{
    private readonly Dictionary<string, string[]> rows = new(StringComparer.Ordinal);
    private readonly Dictionary<string, string[]> drawnIn = new(StringComparer.Ordinal);

    /// <summary>
    /// Reads lines "name #tone #tone …"; the first row of each block is the one that pictures are drawn in.
    /// </summary>
    public ToneTable(IEnumerable<string> lines)
    {
        string[]? first = null;
        foreach (var line in lines)
        {
            if (line.StartsWith('#')) continue;
            if (string.IsNullOrWhiteSpace(line))
            {
                first = null;
                continue;
            }
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            rows[words[0]] = words[1..];
            drawnIn[words[0]] = first ??= words[1..];
        }
    }

    /// <summary>
    /// Which tone becomes which. Changes are joined by "+"; each is "red" or "rose>leaf",
    /// and a row may also be written as its tones: "#AABBCC,#112233>#445566,#778899".
    /// </summary>
    public Dictionary<string, string> Changes(string text)
    {
        var changes = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var change in text.Split('+'))
        {
            var sides = change.Split('>');
            var (to, from) = (Row(sides[^1]), sides.Length > 1 ? Row(sides[0]) : drawnIn.GetValueOrDefault(sides[0]));
            if (from is null || to is null) throw new FormatException($"\"{change}\" names no row of tones.");
            for (var i = 0; i < Math.Min(from.Length, to.Length); i++) changes[from[i]] = to[i];
        }
        return changes;
    }

    /// <summary>Replaces all tones of a drawing at once, so that a new one is never replaced again.</summary>
    public static string Replace(string drawing, Dictionary<string, string> changes) =>
        Tone().Replace(drawing, match => changes.GetValueOrDefault(match.Value, match.Value));

    private string[]? Row(string name) => name.StartsWith('#') ? name.Split(',') : rows.GetValueOrDefault(name);

    [GeneratedRegex("#[0-9A-Fa-f]{6}")]
    private static partial Regex Tone();
}
