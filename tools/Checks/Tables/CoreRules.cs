/*
 * Holds the core design tables against each other, the pictures and the game's code, and gives a
 * text for each fault. Errors is the one entry and keeps no state: it gathers the results of many
 * independent rules, so their order matters only for the order of the report. Counts, Once and
 * Opens serve rules on a table as a whole, while IsStopped searches the source code for whoever
 * ends a looping effect.
 */
namespace Tools;

/// <summary>Items, levels, sounds, scenes, album, experiments.</summary>
internal static class CoreRules
{
    /// <summary>
    /// Serves both levels of the album: the pages of a volume and the cards of a page. Both arrays
    /// must have exactly this length.
    /// </summary>
    private const int PageSize = 9;

    /// <summary>
    /// Each key must equal the Div of some row of DRABExp, letter for letter. The rows have to
    /// exist although another rule demands that their RealExp is 0: the game finds its key, but no
    /// experiment runs. A key added here without a row in the table is reported at once.
    /// </summary>
    private static readonly string[] Experiments =
    [
        "level_mode_for_test", "net_url_for_test", "div_merge_get_step_0628", "div_story_cost_0530",
        "div_story_line_1108", "div_adcrash_optimization_0110", "div_purchase_optimization_0110",
        "div_collect_activity_goods_0326_v233",
    ];

    /// <summary>
    /// Wrong takes a test that is true for a bad row, Unless a statement that must hold for the
    /// table. Where Wrong gets a list instead, each value in it is a fault and fills the {0}.
    /// Limits are easy to turn round: a card pack at level 105 is reported and one at 106 passes; a
    /// timed item of 59 is reported and one of 60 passes. For volumes and pages, Except leaves the
    /// ids that InOrder did not give back, so a missing row and a misplaced one share a message. A
    /// lookup that finds nothing gives null, which differs from the wanted value and so is reported
    /// too.
    /// </summary>
    public static IEnumerable<string> Errors(DesignData data) =>
    [
        .. data.Wrong<DRItem>(row => !data.HasPicture(row.IconM, ""), "IconM leads to no picture"),
        .. data.Wrong<DRAvatar>(row => !data.HasPicture(row.SpritePath, ""), "SpritePath leads to no picture"),
        .. Counts<DRAvatar>(data),
        .. Counts<DRNickLib>(data),
        .. data.Wrong<DRUserLayer>(row => row.Id != row.Day, "the id is not the day"),
        .. data.Wrong<DRUserLayer>(row => row.HardcorePassCount >= row.TycoonPassCount,
            "the third layer asks for no more than the second"),
        .. data.Wrong<DRABExp>(row => row.RealExp != 0, "an experiment runs"),
        .. Experiments.SelectMany(key =>
            data.Unless<DRABExp>(data.Rows<DRABExp>().Any(row => row.Div == key), $"the game asks for {key}")),
        .. data.Wrong<DRSound>(row => row.AssetId != row.Id, "AssetId is not its own id"),
        .. data.Wrong<DRScene>(row => row.BackgroundMusicId > 0 && !data.Has<DRSound>(row.BackgroundMusicId),
            "its music has no row"),
        .. data.Wrong<DRSound>(row => row.SoundGroup is not (SoundGroups.Tunes or SoundGroups.Effects),
            "there are the groups Music and Sound only"),
        .. data.Wrong<DRSound>(row => row.Loop && row.SoundGroup != SoundGroups.Tunes && !IsStopped(row),
            "it goes on for ever, as nobody ends it"),
        .. data.Unless<DRScene>(data.Rows<DRScene>().Count == 4, "there are four scenes"),

        .. data.NotRising<DRLevelReward>(row => row.Level, "Level"),
        .. data.Wrong<DRLevelReward>(row => row.RewardType is 0 or 1 && !data.Has<DRItem>(row.RewardItemID),
            "there is no such item"),
        .. data.Wrong<DRLevelReward, int>(
            row => row.RewardType is 0 or 1 && !Rewards.IsOfUse(row.RewardItemID) ? [row.RewardItemID] : [],
            "nothing in the game can use item {0}"),
        .. data.Wrong<DRLevelReward>(row => Rewards.IsPack(row.RewardItemID) && row.Level <= 105,
            "card packs come after level 105"),
        .. data.Wrong<DRLevelReward>(
            row => row.RewardType == 0 && Rewards.IsTimed(row.RewardItemID) && row.RewardCount < 60,
            "the item lasts less than a minute"),
        .. Once(data, LevelRewardType.NewBooster),
        .. Once(data, LevelRewardType.NewTile),
        .. data.Unless<DRLevelReward>(Opens(data, 5, 2000) && Opens(data, 11, 2001),
            "level 5 opens the boosters of the board (2000), level 11 the wheel (2001)"),

        .. data.Wrong<DRCardVolume>(row => row.Theme.Length != PageSize, "a volume has nine pages"),
        .. data.Wrong<DRCardTheme>(row => row.Card.Length != PageSize, "a page has nine cards"),
        .. data.Wrong<DRCardVolume, int>(row =>
            row.Theme.Except(data.Rows<DRCardTheme>().InOrder(row.Theme).Select(page => page.Id)),
            "page {0} is missing, or out of the order of its table"),
        .. data.Wrong<DRCardTheme, int>(row =>
            row.Card.Except(data.Rows<DRCardInformation>().InOrder(row.Card).Select(card => card.Id)),
            "card {0} is missing, or out of the order of its table"),
        .. data.Wrong<DRCardVolume>(row => data.Rows<DRTownTheme>().Find(row.SkinRewards)?.UnlockNumber != row.Id,
            "it is named after a look that it does not bring"),
        .. data.Wrong<DRTownTheme>(row => row.Id > 0 && !data.Has<DRCardVolume>(row.UnlockNumber),
            "no volume of the album brings it"),
        .. data.Wrong<DRCardInformation>(row => !data.Has<DRCardStar>(row.Star), "there is no such grade"),
        .. data.Unless<DRCardStar>(data.Rows<DRCardStar>().Select(row => (StarGrade)row.Id)
            .SequenceEqual(Enum.GetValues<StarGrade>()),
            "the grades are 2 to 5"),
        .. data.Unless<DRCardPack>(Enum.GetValues<CardPackType>().All(type => data.Has<DRCardPack>((int)type)),
            "the packs are 3001 to 3004"),
        .. data.Wrong<DRCardTheme>(row => Rewards.HoldsPack(row.Rewards), "the album gives no card packs"),
        .. data.Wrong<DRCardVolume>(row => Rewards.HoldsPack(row.Rewards), "the album gives no card packs"),
        .. data.Wrong<DRCardInformation>(row => !data.HasPicture(row.Picture, ""), "Picture leads to no picture"),
        .. data.Wrong<DRCardTheme>(row => !data.HasPicture(row.Cover, ""), "Name leads to no picture"),
        .. data.Wrong<DRCardVolume>(row => !data.HasPicture(row.Cover, ""), "Name leads to no picture"),
        .. data.Wrong<DRCardPack>(row => !data.HasPicture(row.Picture, "story/cards/"), "Picture leads to no picture"),
        .. data.NotRising<DRCardNew>(row => row.CardCount, "CardCount"),

        .. data.Wrong<DRNotification>(row => row.ScheduleType is not (1 or 2), "it is never shown"),

        .. from name in new[] { "DressUpScene", "StoryScene", "CandyGameScene", "ChapterFinishScene" }
           let lines = data.Files.ReadText("DataTables/GlobalConfig.csv").Split('\n')
               .Where(line => line.Contains($"|Scene.{name}|")).ToArray()
           where lines.Length != 1 || !int.TryParse(lines[0].Split('|')[^1], out var id)
               || data.Rows<DRScene>().Find(id)?.AssetName != name
           select $"DataTables/GlobalConfig.csv: Scene.{name} does not name its row of Scene",
    ];

    // What a player is drawn from: whole numbers from 1.
    private static IEnumerable<string> Counts<T>(DesignData data) where T : Framework.DataRow, new() =>
    [
        .. data.Unless<T>(data.Rows<T>().Select(row => row.Id).SequenceEqual(Enumerable.Range(1, data.Rows<T>().Count)),
            "ids run from 1 without gaps"),
        .. data.Unless<T>(data.Rows<T>().Count >= 16, "there are 16 rows at least"),
    ];

    /// <summary>Whoever names an effect by its number ends it too.</summary>
    private static bool IsStopped(DRSound row) => SourceFile.Literals.Any(literal =>
        literal.Value == $"{row.Id}" && literal.File.Text.Contains("StopSound("));

    /// <summary>
    /// Groups the rows of one reward type by their item and reports all but the first of each
    /// group, so an item that stands in three rows gives two errors, each at the place of the
    /// repeated row. The same item under another type is no repetition, as the type is filtered
    /// first.
    /// </summary>
    private static IEnumerable<string> Once(DesignData data, LevelRewardType type) =>
        from same in data.Rows<DRLevelReward>().Where(row => row.RewardType == (int)type)
            .GroupBy(row => row.RewardItemID)
        from row in same.Skip(1)
        select data.At(row, $"{type} {row.RewardItemID} comes twice");

    /// <summary>
    /// The level must match exactly: a row that opens feature 2000 at level 6 does not satisfy
    /// Opens(data, 5, 2000). The type is compared as well, since RewardItemID holds the number of a
    /// feature only for NewActivity and that of an item or a tile for other types. Further rows at
    /// the same level do no harm.
    /// </summary>
    private static bool Opens(DesignData data, int level, int feature) =>
        data.Rows<DRLevelReward>()
            .Any(row => row.Level == level && row.RewardType == (int)LevelRewardType.NewActivity
                && row.RewardItemID == feature);
}
