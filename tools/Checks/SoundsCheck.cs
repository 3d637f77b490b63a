using LumoGame;

namespace Tools;

/// <summary>Every sound that tables or the game's list of numbers name has a recipe.</summary>
internal sealed class SoundsCheck : CheckSection
{
    private const string Numbers = "sound/table.txt";

    public override IEnumerable<string> Errors()
    {
        var data = DesignData.Read;
        var known = new HashSet<string>();
        foreach (var (index, line) in data.Files.ReadText(Numbers).Split('\n').Index())
        {
            if (line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var id, var sound, ..] || id[0] == '#') continue;
            if (!known.Add(id)) yield return $"{Numbers}({index + 1}): {id} occurs twice";
            if (!data.Files.Has($"sound/{sound}")) yield return $"{Numbers}({index + 1}): there is no sound {sound}";
        }
        foreach (var error in data.Wrong<DRSound>(row => !known.Contains(row.AssetId.ToString()), $"{Numbers} lacks its sound")) yield return error;
    }
}
