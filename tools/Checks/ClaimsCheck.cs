using System.Text.RegularExpressions;

namespace Tools;

/// <summary>
/// Nobody writes by hand how much cheaper or better a product is: that changes with the prices beside it. Only the
/// shop's table does, whose marks are held against its prices.
/// </summary>
internal sealed partial class ClaimsCheck : CheckSection
{
    private const string English = "Localization/uiText_English.csv", Shop = "DataTables/Shop.txt";
    private const string HalfPrice = "1023501";

    /// <summary>What the game says only where it is so, or what a rule of the tables makes true.</summary>
    private static readonly string[] Kept = [ShopMarks.BestValue, HalfPrice, "30954"];

    public override IEnumerable<string> Errors() => Errors(DesignData.Read.Files);

    public static IEnumerable<string> Errors(AssetFiles files)
    {
        return
        [
            .. Wrong(English, SuperlativePattern()),
            .. files.List("Localization", "uiText_*.csv").Where(static file => file != English)
                .SelectMany(file => Wrong(file, ClaimsOf(files.ReadText(file)))),
            .. files.List("DataTables", "*.txt").Where(static file => file != Shop)
                .SelectMany(file => Wrong(file, PercentPattern())),
            .. files.List("layouts", "*.layout").SelectMany(file => Wrong(file, PercentPattern())),
        ];

        IEnumerable<string> Wrong(string file, Regex claim) =>
            from line in File.ReadLines(Path.Combine(files.Root, file)).Index()
            let match = claim.Match(line.Item)
            where match.Success && !Kept.Contains(line.Item.Split('|')[0])
            select $"{file}({line.Index + 1}): \"{match.Value}\" is claimed by hand";
    }

    /// <summary>How a language says "best value" and "half price".</summary>
    private static Regex ClaimsOf(string words)
    {
        var claims = words.Split('\n').Select(static line => line.Split('|'))
            .Where(static cells => cells[0] is ShopMarks.BestValue or HalfPrice)
            .Select(static cells => Regex.Escape(cells[1].Trim('!', '！', '¡', ' ', '\r')));
        return new Regex(string.Join('|', claims), RegexOptions.IgnoreCase);
    }

    [GeneratedRegex(@"\bbest (value|buy|price|deal|offer)\b|\|best!?$|\bmost (loved|bought|popular|wanted)\b|"
        + @"\bbest ?seller|\bcheape(r|st)\b|\bhalf price\b|\bfor less\b|\d ?% (off|less|more)",
        RegexOptions.IgnoreCase)]
    private static partial Regex SuperlativePattern();

    [GeneratedRegex(@"[-−–+]\d+ ?%")]
    private static partial Regex PercentPattern();
}
