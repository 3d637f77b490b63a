using System.Globalization;
using System.IO.Enumeration;

namespace Engine;

/// <summary>How far from each edge pictures keep their shape when they are stretched.</summary>
internal sealed class CutTable
{
    private readonly List<(string Pattern, Vector4 Border)> lines = [];

    public CutTable(IEnumerable<string> text)
    {
        foreach (var line in text)
        {
            if (line.Length == 0 || line[0] == '#') continue;
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var cuts = words[1..].Select(word => float.Parse(word, CultureInfo.InvariantCulture)).ToArray();
            lines.Add((words[0], cuts.Length switch
            {
                1 => new Vector4(cuts[0]),
                2 => new Vector4(cuts[0], cuts[1], cuts[0], cuts[1]),
                _ => new Vector4(cuts[0], cuts[3], cuts[2], cuts[1]),
            }));
        }
    }

    /// <summary>Left, bottom, right and top; by the name below the art folder, without an ending.</summary>
    public Vector4 Of(string name)
    {
        foreach (var (pattern, border) in lines)
            if (FileSystemName.MatchesSimpleExpression(pattern, name, ignoreCase: false)) return border;
        return default;
    }
}
