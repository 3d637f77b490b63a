/*
 * Checks the tables of the game's events and returns one line of text for each rule that the data
 * breaks, so an empty result means that these rules hold. Errors lists the rules as spreads of one
 * collection, which run in order when it is called: Wrong tests row by row, Unless tests a
 * condition on a table as a whole, and NotRising watches one column. Gift texts go through
 * Rewards.Parse before their items are compared. For the baby stages, Things turns item ids into
 * sizes, which Packing then tries to fit into the square of the stage.
 */
namespace Tools;

/// <summary>Pass, streaks, races, calendars and small games.</summary>
internal static class EventRules
{
    /// <summary>
    /// Compared as a set with the items that the baby stages give together, so order and repeats in
    /// the table don't matter, but one item missing or one too many is reported. An entry that
    /// Rewards.Parse can't read counts as item 0, which is not in this list and so fails the check
    /// too. A new reward in the table needs its number here as well.
    /// </summary>
    private static readonly int[] BabyRewards = [2, 3, 4, 5, 6, 9, 101, 105, 3002, 3003];

    /// <summary>
    /// DefaultIfEmpty(false) makes a kind without rows fail, where All alone would accept it. Days
    /// fall into months by (TotalDays - 1) / 30, so day 30 gives 29 / 30 = 0 and day 31 gives 1;
    /// without the subtraction the thirtieth would open the next month. Photos are cut into rounds
    /// of six from the highest SortId down, and a short last round is reported too, as it can't
    /// have six different photos. Stage 6 of DRBabyCare is exempt from the rules on things. The
    /// chances of a robot are floats, so their sum may miss 1 by .001.
    /// </summary>
    public static IEnumerable<string> Errors(DesignData data) =>
    [
        .. data.Unless<DRPassReward>(data.Rows<DRPassReward>().Select(row => row.Id)
            .SequenceEqual(Enumerable.Range(0, 31)), "the grades are 0 to 30"),
        .. data.Wrong<DRPassReward>(row => row.Id > 0 && row.NeedCrown < 1, "it needs no crown"),
        .. data.Wrong<DRPassReward>(row => Rewards.Parse(row.FreeReward).Length > 1
            || Rewards.Parse(row.BonusReward).Length > 1,
            "free and bonus gifts are one item each"),
        .. data.Wrong<DRPassReward>(row => Rewards.HoldsPack(row.FreeReward, row.BonusReward),
            "only the paid track gives card packs"),

        .. data.NotRising<DRStreakWinReward>(row => row.WinCount, "WinCount"),
        .. from kind in new[] { 6, 7, 8 }
           from error in data.Unless<DRCollectReward>(data.Rows<DRCollectReward>().Where(row => row.CollectType == kind)
               .Select((row, i) => row.Level == i + 1).DefaultIfEmpty(false).All(right => right),
               $"the levels of kind {kind} run from 1")
           select error,
        .. data.Wrong<DRRacing>(row => row.WeakRobotNum + row.OrdinaryRobotNum + row.PowerfulRobotNum != 4,
            "there are four rivals"),
        .. data.Wrong<DRRacing>(row => Rewards.HoldsPack(row.FristReward, row.SecondReward, row.ThirdReward),
            "the race gives no card packs"),
        .. data.Wrong<DRCollectReward>(row => Rewards.HoldsPack(row.Reward), "collecting gives no card packs"),
        .. data.Unless<DRRacing>(new[] { 1, 2, 3 }.All(data.Has<DRRacing>), "there are the stages 1 to 3"),
        .. data.Unless<DRCompetition>(data.Rows<DRCompetition>().Sum(row => row.Number) <= 14,
            "there are more than 14 rivals"),

        .. data.Unless<DRStreakStormScoreReward>(data.Rows<DRStreakStormScoreReward>().Count == 10,
            "there are ten steps"),
        .. data.Unless<DRStreakStormRankReward>(data.Rows<DRStreakStormRankReward>().Select(row => row.Rank)
            .SequenceEqual(Enumerable.Range(1, 10)),
            "there are ten places"),
        .. data.Unless<DRStreakStormRobot>(data.Rows<DRStreakStormRobot>().Sum(row => row.Number) == 49,
            "there are 49 rivals"),
        .. data.Wrong<DRStreakStormRobot>(row =>
            Math.Abs(row.AddNum1 + row.AddNum2 + row.AddNum3 + row.AddNum4 + row.AddNum5 - 1) > .001f,
            "its chances don't add up to 1"),
        .. data.Unless<DRStreakStormNickLib>(data.Rows<DRStreakStormNickLib>().Select((row, i) => row.Id == i + 1)
            .All(right => right)
            && data.Rows<DRStreakStormNickLib>().Count >= 51,
            "ids run from 1 without gaps, to 51 at least"),

        .. data.Unless<DRSevenDays>(data.Rows<DRSevenDays>().Count == 7, "there are seven days"),
        .. data.Wrong<DRSevenDays>(row => Rewards.Parse(row.Reward).Length > (row.Day == 7 ? 4 : 1),
            "only the last day gives several things, and four at most"),
        .. from month in data.Rows<DRTotalDays>().GroupBy(row => (row.TotalDays - 1) / 30)
           where month.Count() != 4 || month.Last().TotalDays % 30 != 0
           select data.At(month.First(), "thirty days have four gifts, the last on the thirtieth"),
        .. data.NotRising<DRTotalDays>(row => row.TotalDays, "TotalDays"),

        .. from plan in Enum.GetValues<FortuneBoostPlanType>()
           let steps = data.Rows<DRFortuneBoost>().Where(row => row.PriceType == (int)plan).ToArray()
           from error in data.Unless<DRFortuneBoost>(steps.Select(row => row.Level)
               .SequenceEqual(Enumerable.Range(1, 15))
               && steps.Zip(steps.Skip(1)).All(pair => pair.First.NeedTokens < pair.Second.NeedTokens),
               $"{plan} has fifteen steps of rising tokens")
           select error,
        .. data.Wrong<DRFortuneBoost>(row => !Rewards.Parse(row.Reward).Select(entry => entry.Item)
            .SequenceEqual([2, 3]),
            "it gives diamonds, then coins"),

        .. data.Wrong<DRPhotoPool, string>(row =>
            new[] { row.Name, row.Describe }.Where(key => !data.Words.ContainsKey(key)), "there is no text {0}"),
        .. data.Wrong<DRPhotoPool>(row => row.Photo != row.Video, "the photo lacks its moving picture"),
        .. data.Wrong<DRPhotoPool>(row => !data.HasPicture(row.Photo, "offers/photo/") && !data.HasView(row.Photo),
            "Photo leads to no picture"),
        .. from round in data.Rows<DRPhotoPool>().OrderByDescending(row => row.SortId).Chunk(6)
           where round.DistinctBy(row => row.Photo).Count() != 6
           select data.At(round[0], "six photos of one round differ"),
        .. data.Unless<DRPhotoPuzzle>(data.Rows<DRPhotoPuzzle>().Select(row => row.Pieces.Length)
            .SequenceEqual([12, 12, 20, 20, 35, 35]),
            "the puzzles have 12, 12, 20, 20, 35, 35 pieces"),
        .. data.Wrong<DRPhotoPuzzle>(row => row.Pieces.Any(price => price is < 1 or > 4), "a piece costs 1 to 4"),

        .. data.Unless<DRBabyCare>(data.Rows<DRBabyCare>().Select(row => row.Stage)
            .SequenceEqual(Enumerable.Range(1, 6)), "there are the stages 1 to 6"),
        .. data.Wrong<DRBabyCare, int>(row => row.Stage < 6
            ? row.Item.Where(id => data.Rows<DRBabyCareProps>().All(prop => prop.PropId != id))
            : [],
            "there is no thing {0}"),
        .. data.Wrong<DRBabyCare>(row => row.Stage < 6 && row.Item.Distinct().Count() is not (3 or 4 or 6),
            "a case holds 3, 4 or 6 kinds"),
        .. data.Wrong<DRBabyCare>(row => row.Stage < 6 && !Packing.CanCoverEachCell(row.Size, Things(data, row)),
            "its things don't fit around every first blow"),
        .. data.Unless<DRBabyCare>(
            data.Rows<DRBabyCare>().SelectMany(row => Rewards.Parse(row.Rewards)).Select(entry => entry.Item)
                .ToHashSet().SetEquals(BabyRewards),
            $"the rewards together hold {string.Join(", ", BabyRewards)}"),
        .. data.Wrong<DRBabyCareProps>(row => !data.HasPicture(row.Img, "offers/things/"), "Img leads to no picture"),

        .. data.Wrong<DRCollectItemTask>(row => !data.Has<DRItemCollection>(row.RewardCollectionId),
            "there is no such bundle"),
        .. data.Wrong<DRCollectItemTask>(row => data.Rows<DRCollectItemTaskReward>()
            .All(reward => reward.TaskId != row.Id), "it gives nothing"),
        .. data.Wrong<DRCollectItemTaskReward>(row => !data.Has<DRItem>(row.RewardItemId), "there is no such item"),
        .. data.Wrong<DRCollectItemTaskReward>(row => !Rewards.IsOfUse(row.RewardItemId), "nothing can use that item"),
    ];

    /// <summary>
    /// Gives one size for each id in stage.Item, repeats included: the ids 5, 5, 7 give three
    /// rectangles, because two of a kind take up room twice, while the rule on kinds counts them
    /// once. Take(1) keeps the first row if several share a PropId, so a thing is not packed more
    /// often than the stage lists it. An id without a row adds no size here; the rule "there is no
    /// thing" reports it.
    /// </summary>
    private static (int, int)[] Things(DesignData data, DRBabyCare stage) =>
        [.. stage.Item.SelectMany(id => data.Rows<DRBabyCareProps>().Where(prop => prop.PropId == id).Take(1))
            .Select(prop => (prop.SizeW, prop.SizeH))];
}
