/*
 * Checks sound names from three sides. The list of numbers is read first, as it fills the set of
 * known ids against which the rows of DRSound are then held. Last come the literals of the code:
 * texts must fit a file among the effects, numbers must have a row.
 */
namespace Tools;

/// <summary>Every sound that tables, the list of numbers or the code name has a recipe.</summary>
internal sealed class SoundsCheck : CheckSection
{
    private const string Numbers = "sound/table.txt";

    private static readonly string[] Players =
        ["PlaySound", "PlayStep", "PlayVariant", "PlayUISound", "PlayMusic", "StopSound"];

    public override IEnumerable<string> Errors()
    {
        var data = DesignData.Read;
        var known = new HashSet<string>();
        foreach (var (index, line) in data.Files.ReadText(Numbers).Split('\n').Index())
        {
            // Blank lines, lines with a single word and those whose id begins with # are skipped.
            if (line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var id, var sound, ..] || id[0] == '#')
                continue;
            if (!known.Add(id)) yield return $"{Numbers}({index + 1}): {id} occurs twice";
            if (!data.Files.Has($"sound/{sound}")) yield return $"{Numbers}({index + 1}): there is no sound {sound}";
        }
        var silent = data.Wrong<DRSound>(row => !known.Contains(row.AssetId.ToString()), $"{Numbers} lacks its sound");
        foreach (var error in silent) yield return error;
        var effects = data.Files.List("sound/effects").Select(file => Path.GetFileNameWithoutExtension(file)).ToList();
        // A text with a hole fits by pattern, so "step{n}" is content with a file step3.
        foreach (var literal in SourceFile.Literals.Where(NamesSound))
            if (literal.IsText ? !literal.Among(effects).Any() : !data.Has<DRSound>(int.Parse(literal.Value)))
                yield return $"{literal.Place}: there is no sound {literal.Value}";
    }

    /// <summary>
    /// Either the innermost call is one of the players, unless the constant's name ends in Group,
    /// or the constant's own name ends in Sound or Music.
    /// </summary>
    private static bool NamesSound(Literal literal) =>
        literal.Calls.FirstOrDefault().Method is { } method && Players.Contains(method)
            && literal.Constant?.EndsWith("Group") != true
        || literal.Constant is { } name && (name.EndsWith("Sound") || name.EndsWith("Music"));
}
