using System.Text.RegularExpressions;

namespace Tools;

/// <summary>
/// Nobody writes by hand how much cheaper or better a product is: that changes with the prices beside it.
/// </summary>
internal sealed partial class ClaimsCheck : CheckSection
{
    /// <summary>What the game says only where it is so, or what a rule of the tables makes true.</summary>
    private static readonly string[] Kept = ["459003", "1023501", "30954"];

    public override IEnumerable<string> Errors()
    {
        var data = DesignData.Read;
        var files = data.Files;
        return
        [
            .. Wrong("Localization/uiText_English.csv", SuperlativePattern(),
                static line => Kept.Contains(line.Split('|')[0])),
            .. files.List("DataTables", "*.txt").SelectMany(file => Wrong(file, PercentPattern())),
            .. files.List("layouts", "*.layout").SelectMany(file => Wrong(file, PercentPattern())),
        ];

        IEnumerable<string> Wrong(string file, Regex claim, Func<string, bool>? isKept = null) =>
            from line in File.ReadLines(Path.Combine(files.Root, file)).Index()
            let match = claim.Match(line.Item)
            where match.Success && isKept?.Invoke(line.Item) != true
            select $"{file}({line.Index + 1}): \"{match.Value}\" is claimed by hand";
    }

    [GeneratedRegex(@"\bbest (value|buy|price|deal|offer)\b|\|best!?$|\bmost (loved|bought|popular|wanted)\b|"
        + @"\bbest ?seller|\bcheape(r|st)\b|\bhalf price\b|\bfor less\b|\d ?% (off|less|more)",
        RegexOptions.IgnoreCase)]
    private static partial Regex SuperlativePattern();

    [GeneratedRegex(@"[-−–+]\d+ ?%")]
    private static partial Regex PercentPattern();
}
