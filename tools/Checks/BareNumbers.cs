using System.Text.RegularExpressions;

namespace Tools;

/// <summary>
/// A text that tells a rule's number itself would stay behind when the rule changes: it has a place for it instead.
/// A list names the texts in which no rule sets the number.
/// </summary>
internal sealed partial class BareNumbers(AssetFiles files)
{
    private const string ListFile = "Localization/free-numbers.txt";

    public IEnumerable<string> Errors()
    {
        var allowed = KeyRange.Read(files, ListFile);
        var used = new HashSet<KeyRange>();
        foreach (var file in files.List("Localization", "uiText_*.csv"))
            foreach (var (line, text) in files.ReadText(file).Split('\n').Index().Skip(1))
            {
                if (text.Split('|') is not [var id, var words] || !int.TryParse(id, out var key)) continue;
                if (NumberIn(words, isEnglish: file.Contains("English")) is not { } number) continue;
                if (allowed.Find(entry => entry.Covers(key)) is { } reason) used.Add(reason);
                else yield return $"{file}({line + 1}): {key} tells a number itself: {number}";
            }
        foreach (var entry in allowed.Except(used))
            yield return $"{ListFile}: no text of {entry.First} to {entry.Last} tells a number";
        foreach (var file in files.List("layouts", "*.layout").Where(static file => !file.Contains("/gallery/")))
            foreach (var number in NumbersIn(files.ReadText(file)))
                yield return $"{file}: a label tells a number itself: {number}";
    }

    /// <summary>
    /// The numbers of a layout's labels that no code can fill, since they have no name. Up to three they belong to a
    /// picture: a podium, or a gain that is doubled.
    /// </summary>
    public static IEnumerable<string> NumbersIn(string layout) =>
        from label in NamelessLabel().Matches(layout)
        where int.Parse(label.Groups[1].Value) > 3
        select label.Groups[1].Value;

    /// <summary>
    /// In English also one that is spelled out. One is none: it rather means "a", and Japanese writes that as a digit.
    /// </summary>
    public static string? NumberIn(string text, bool isEnglish)
    {
        var words = MarksAndPlaces().Replace(text, " ");
        var found = Digits().Match(words);
        if (!found.Success && isEnglish) found = Spelled().Match(words);
        return found.Success ? found.Value : null;
    }

    [GeneratedRegex("""<(?![^>]*\bname=)[^>]*\btext="[^"{\d]*(\d+)""")]
    private static partial Regex NamelessLabel();

    [GeneratedRegex(@"<[^>]*>|\{\w+\}")]
    private static partial Regex MarksAndPlaces();

    [GeneratedRegex(@"(?!(?<!\d)1\p{Lo})[\p{Nd}\p{No}]+")]
    private static partial Regex Digits();

    [GeneratedRegex(@"\b(two|three|four|five|six|seven|eight|nine|ten|eleven|twelve|fifteen|twenty|thirty|forty|fifty|"
        + "hundred|thousand|twice|half|double)\\b", RegexOptions.IgnoreCase)]
    private static partial Regex Spelled();
}
