/*
 * Checks the translated texts from three sides. Dictionary and Line hold each uiText file against
 * context.csv, LaunchPage compares the texts shown before loading with the dictionaries, and Code
 * looks in the source for keys whose places get no value. Errors chains these with the checks of
 * other classes. Places is the common measure: it reduces a text to its set of names in braces,
 * for the dictionaries and for the code alike.
 */
using System.Text.RegularExpressions;

namespace Tools;

/// <summary>
/// The dictionaries: their form, the places and the room that context.csv names, and that the code fills those places.
/// </summary>
internal sealed partial class WordsCheck : CheckSection
{
    private const string SupportKey = "1000109", PolicyOfSupportKey = "1099930";

    public override IEnumerable<string> Errors()
    {
        var files = new AssetFiles(AssetFiles.Locate());
        // By key, without the heading. Line reads cell 2 as the greatest length and cell 3 as the
        // text whose places are the model. A key that occurs twice makes ToDictionary throw.
        var context = files.ReadText("Localization/context.csv").Split('\n').Skip(1).Where(line => line.Length > 0)
            .Select(line => line.Split('|')).ToDictionary(cells => cells[0]);
        return files.List("Localization", "uiText_*.csv")
            .SelectMany(file => Dictionary(file, File.ReadAllLines(Path.Combine(files.Root, file)), context))
            .Concat(LaunchPage(files))
            .Concat(new BareNumbers(files).Errors())
            .Concat(TaskLines.Errors(files))
            .Concat(UnreadTexts.Among(context.Keys, files).Select(static key => $"nothing shows the text {key}"))
            .Concat(Code(DesignData.Read.Words));
    }

    /// <summary>A text of nothing but five to seven digits in the game's code is the key of a text.</summary>
    public static IEnumerable<Literal> KeysInCode =>
        SourceFile.Literals.Where(literal => literal.IsText && KeyPattern().IsMatch(literal.Value));

    /// <summary>
    /// An unknown key gives one problem; a known one gives a problem for each place that Fills
    /// can't account for.
    /// </summary>
    private static IEnumerable<string> Code(IReadOnlyDictionary<string, string> words) =>
        from key in KeysInCode
        from problem in words.TryGetValue(key.Value, out var text)
            ? Places(text).Where(place => !Fills(key, place))
                .Select(place => $"nothing fills {place} of the text {key.Value}")
            : [$"there is no text {key.Value}"]
        select $"{key.Place}: {problem}";

    /// <summary>A key that is only kept here is judged where it is used.</summary>
    private static bool Fills(Literal key, string place)
    {
        // A named place is filled by stating its name, braces included, as a literal later in the
        // statement.
        if (key.StatementAfter.Contains($"\"{place}\"")) return true;
        // After TextKey only such a stated name counts, so the arguments are not counted.
        if (key.StatementBefore.Contains("TextKey")) return false;
        var direct = ExtensionPattern().Match(key.StatementAfter);
        var values = key.Calls.Where(call => call.Method.Length > 0).Select(call => call.Following).ToList();
        // One value more than there are commas, or none between empty brackets.
        if (direct.Success) values.Add(direct.Groups[1].Length == 0 ? 0 : direct.Groups[1].ValueSpan.Count(',') + 1);
        // Places count from 0, so two values fill {0} and {1} but not {2}. A named place that gets
        // this far fails unless there was no call to judge by.
        return values.Count == 0 || int.TryParse(place[1..^1], out var number) && values.Max() > number;
    }

    /// <summary>
    /// The texts that are shown before a dictionary has loaded: a line a language, a cell a text. A button of the
    /// settings that stands on the launch page as well has the same name there, and in the privacy policy.
    /// </summary>
    private static IEnumerable<string> LaunchPage(AssetFiles files)
    {
        var rows = files.ReadText(LaunchTexts.File).Split('\n').Select(line => line.Split('|'))
            .ToLookup(cells => cells[0]);
        // The line "language" names the columns, so a text is found by its name and the columns
        // may change places.
        var names = rows["language"].Single();
        foreach (var language in ProcedureLaunch.SupportedLanguages)
        {
            // The length is tested before cells is indexed by a position taken from names.
            if (rows[$"{language}"].ToList() is not [var cells] || cells.Length != names.Length || cells.Contains(""))
            {
                yield return $"{LaunchTexts.File}: {language} does not have one line of {names.Length} texts";
                continue;
            }
            var support = cells[Array.IndexOf(names, "feedback")];
            var words = files.ReadText($"Localization/uiText_{language}.csv").Split('\n');
            // The whole line must match here, whereas the privacy policy only has to contain the
            // name.
            if (!words.Contains($"{SupportKey}|{support}"))
                yield return $"{LaunchTexts.File}: {language} has another name for the support than {SupportKey}";
            if (!Array.Exists(words, line => line.StartsWith(PolicyOfSupportKey) && line.Contains(support)))
                yield return $"{language}: {PolicyOfSupportKey} has another name for the support than {SupportKey}";
        }
    }

    private static IEnumerable<string> Dictionary(string file, string[] lines, Dictionary<string, string[]> context)
    {
        // One set for each file, filled by Line. The missing keys can be told only after the loop,
        // and a malformed line leaves its key missing too.
        var seen = new HashSet<string>();
        for (var i = 1; i < lines.Length; i++)
            foreach (var problem in Line(lines[i], seen, context))
                yield return $"{file}({i + 1}): {problem}";
        foreach (var key in context.Keys.Except(seen)) yield return $"{file}: the text {key} is missing";
    }

    private static IEnumerable<string> Line(string line, HashSet<string> seen, Dictionary<string, string[]> context)
    {
        // Writing the number back rejects spellings such as 007 or +5. A second "|" in the text
        // makes three parts and fails as well.
        if (line.Split('|') is not [var key, var text] || !int.TryParse(key, out var number) || number <= 0
            || number.ToString() != key)
        {
            yield return "this is no number, \"|\" and text";
            yield break;
        }
        if (!seen.Add(key)) yield return $"{key} occurs twice";
        if (text.Length == 0 || text.Trim() != text) yield return $"{key} is empty or has blanks at its ends";
        // Without a line in context.csv there is nothing to compare with, so the remaining tests
        // are left out.
        if (!context.TryGetValue(key, out var place))
        {
            yield return $"context.csv does not say where {key} stands";
            yield break;
        }
        // As sets, so a translation may reorder or repeat places: "{1}: {0}" matches "{0} of {1}".
        var places = Places(text);
        if (!places.SetEquals(Places(place[3])))
            yield return $"{key} has the places {string.Join(' ', places)} instead of {place[3]}";
        // The pattern demands a character after the brace, so name[1] exists.
        if (places.Any(name => char.IsDigit(name[1])) && places.Any(name => !char.IsDigit(name[1])))
            yield return $"{key} mixes numbered and named places";
        if (text.Contains("×{")) yield return $"{key} has a \"×\" where screens write \"x\"";
        // Tags take no room: <b>Go</b> counts as 2. A cell that is no number sets no limit.
        if (int.TryParse(place[2], out var most) && Tags().Replace(text, "").Length > most)
            yield return $"{key} is longer than {most} letters";
    }

    private static HashSet<string> Places(string text) =>
        [.. PlacePattern().Matches(text).Select(match => match.Value)];

    [GeneratedRegex(@"\{\w+\}")]
    public static partial Regex PlacePattern();

    [GeneratedRegex(@"^\d{5,7}$")]
    private static partial Regex KeyPattern();

    /// <summary>
    /// Stops at a comma or semicolon, so that the call found belongs to the key itself and not to a
    /// later argument.
    /// </summary>
    [GeneratedRegex(@"^[^,;]*?\.ToLocalizedString\((.*?)\)")]
    private static partial Regex ExtensionPattern();

    [GeneratedRegex("<[^>]+>")]
    private static partial Regex Tags();
}
