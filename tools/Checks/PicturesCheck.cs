namespace Tools;

/// <summary>
/// Every picture that the code names exists, also those whose names it takes from items and milestones.
/// </summary>
internal sealed class PicturesCheck : CheckSection
{
    private const string Art = "art/";

    private static AssetFiles Files => DesignData.Read.Files;

    public override IEnumerable<string> Errors() =>
        from asked in OfCode()
            .Concat(OfTables())
        where !Files.Has(asked.Name.Split(':')[0])
        select $"{asked.Place}: there is no picture {asked.Name}";

    /// <summary>
    /// A text that begins with a folder of the art, and is no layout, names pictures; one that fits none stays as it
    /// is written.
    /// </summary>
    public static IEnumerable<(string Place, string Name)> OfCode()
    {
        var pictures = Files.List(Art).Select(file => Path.ChangeExtension(file, null)[Art.Length..]).ToList();
        var folders = pictures.Select(Path.GetDirectoryName).ToHashSet();
        return from literal in SourceFile.Literals
               let name = literal.Value.StartsWith(Art) ? literal.Value[Art.Length..] : literal.Value
               where name.IndexOf('/') > 0 && folders.Contains(name[..name.IndexOf('/')]) && !IsOtherAsset(name)
               from picture in (literal with { Value = name }).Among(pictures).DefaultIfEmpty(name)
               select (literal.Place, Art + picture);
    }

    // The story has folders among the layouts and of its own, beside that of its art.
    private static bool IsOtherAsset(string name) =>
        Files.Has(name + ".layout") || name.EndsWith(".json") && Files.Has(name)
        || Path.GetDirectoryName(name) is { } folder && !Files.List(Art + folder).Any()
        && Files.List("layouts/" + folder).Any();

    /// <summary>The asset names that the game makes of its tables.</summary>
    public static IEnumerable<(string Place, string Name)> OfTables()
    {
        var data = DesignData.Read;
        return
        [
            .. from row in data.Rows<DRItem>()
               where !row.IconM.Contains('{')
               select ("DataTables/Item.txt", Art + row.IconM),
            .. from row in data.Rows<DRLevelReward>()
               where row.RewardType == (int)LevelRewardType.NewTile
               select ("DataTables/LevelReward.txt",
                   AssetUtility.GetAsset(LevelRewardProcessManager.PictureNameOfTile(row.RewardItemID) + ".png")),
        ];
    }

    public static string Of(CandyGoal goal) => AssetUtility.GetAsset(GoalUiElement.PictureOf(goal.Subject) + ".png");
}
