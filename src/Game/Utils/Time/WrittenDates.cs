using System.Globalization;

namespace LumoGame;

/// <summary>How the devices of all languages write dates, since the game itself runs in none of them.</summary>
internal static class WrittenDates
{
    private const string File = "Localization/dates.txt";

    /// <summary>The neutral form comes first.</summary>
    public static IEnumerable<CultureInfo> Cultures =>
        App.Current.Files.ReadText(File).Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Where(static line => line[0] != '#').Select(Read).Prepend(CultureInfo.InvariantCulture);

    private static CultureInfo Read(string line)
    {
        var cells = line.Split('|', StringSplitOptions.TrimEntries);
        var halves = cells[3].Split(", ");
        // A year may have a thirteenth month, without a name here.
        string[] months = [.. cells[4].Split(", "), ""];
        return new CultureInfo(cells[0])
        {
            DateTimeFormat = new DateTimeFormatInfo
            {
                ShortDatePattern = cells[1],
                LongDatePattern = cells[2],
                AMDesignator = halves[0],
                PMDesignator = halves[1],
                MonthNames = months,
                MonthGenitiveNames = months,
            },
        };
    }
}
