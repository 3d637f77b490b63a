/*
 * Checks languages in parallel, joining the label errors of each with the letters that the fonts
 * lack. The faults are printed with their language in front, and any fault makes the exit code 1.
 */
namespace Tools;

internal sealed class Languages : Command
{
    private const string Every = "all";

    /// <summary>Their letters come from the system's fonts.</summary>
    private static readonly Language[] Unbundled =
        [Language.Japanese, Language.Korean, Language.ChineseSimplified, Language.ChineseTraditional];

    public override string Arguments => "[NAME,NAME]";

    public override string About =>
        "measures the texts of all layouts in every language, and names letters that the fonts lack";

    public static string[] Named(string names) =>
        names == Every ? [.. ProcedureLaunch.SupportedLanguages.Select(language => $"{language}")] : names.Split(',');

    public override int Run(string[] arguments)
    {
        var labels = new LabelsCheck();
        // AsOrdered keeps the faults in the order of the languages asked for, whichever is done
        // first. One LabelsCheck serves all the threads.
        var faults = Named(arguments.FirstOrDefault(Every)).AsParallel().AsOrdered()
            .SelectMany(language => labels.ErrorsIn(language).Concat(Letters(language))
                .Select(fault => $"{language}: {fault}"))
            .ToList();
        faults.ForEach(Console.WriteLine);
        Console.WriteLine($"{faults.Count} faults");
        return Math.Min(1, faults.Count);
    }

    private static string[] Letters(string language)
    {
        if (Unbundled.Contains(Enum.Parse<Language>(language, ignoreCase: true))) return [];
        using var app = new App();
        // The list of languages names each in its own letters.
        var lacking = string.Concat(app.Fonts.Lacking(app.Files.ReadText($"Localization/uiText_{language}.csv"))
            .Where(letter => !IsEastAsian(letter[0])));
        // All lacking letters of a language make a single fault.
        return lacking.Length == 0 ? [] : [$"the fonts lack {lacking}"];
    }

    /// <summary>
    /// The range runs from the CJK radicals to the last Hangul syllable, with kana and the common
    /// Chinese characters between.
    /// </summary>
    private static bool IsEastAsian(char letter) => letter is >= '\u2E80' and <= '\uD7A3';
}
