using System.Text.RegularExpressions;

namespace Tools;

/// <summary>
/// A text that nothing shows is translated for nobody. One is shown where code, a layout, a table or a lesson states
/// its key; a list names those that code finds by counting.
/// </summary>
internal static partial class UnreadTexts
{
    private const string ListFile = "Localization/series.txt", Lessons = "CandyLevels/guides.json";

    public static IEnumerable<string> Among(IEnumerable<string> keys, AssetFiles files)
    {
        var series = KeyRange.Read(files, ListFile);
        var stated = SourceFile.Literals.Select(static literal => literal.Value).ToHashSet();
        foreach (var file in files.List("layouts").Concat(files.List("DataTables")).Append(Lessons))
            stated.UnionWith(NumberPattern().Matches(files.ReadText(file)).Select(static number => number.Value));
        return keys.Where(key => !stated.Contains(key) && !series.Exists(range => range.Covers(int.Parse(key))));
    }

    [GeneratedRegex(@"(?<![\w.])\d{5,9}(?![\w.])")]
    private static partial Regex NumberPattern();
}
