namespace Tools;

/// <summary>
/// The game's own fonts have every letter of the dictionaries. Japanese, Korean and Chinese come from the system's.
/// </summary>
internal sealed class LettersCheck : CheckSection
{
    private static readonly Language[] Unbundled =
        [Language.Japanese, Language.Korean, Language.ChineseSimplified, Language.ChineseTraditional];

    public override IEnumerable<string> Errors()
    {
        using var app = new App();
        foreach (var language in ProcedureLaunch.SupportedLanguages.Except(Unbundled))
        {
            var file = $"Localization/uiText_{language}.csv";
            // The list of languages names each in its own letters.
            var lacking =
                string.Concat(app.Fonts.Lacking(app.Files.ReadText(file)).Where(letter => !IsEastAsian(letter[0])));
            if (lacking.Length > 0) yield return $"{file}: the fonts lack {lacking}";
        }
    }

    private static bool IsEastAsian(char letter) => letter is >= '\u2E80' and <= '\uD7A3';
}
