/*
 * Checks that the town's tables fit together and that its supply of tasks can't dry up. Errors
 * first proves houses, people and looks row by row, then the tasks and their dialogue, and then
 * looks at the tasks as a whole: which rounds have one, and how many different people ask. Rounds
 * and Askers both group tasks by ActivityTheme, which serves as the round, while IsTalk judges a
 * single line of dialogue. The rules share no state beyond the tables they read.
 */
namespace Tools;

/// <summary>Houses, people and tasks of the town.</summary>
internal static class TownRules
{
    /// <summary>
    /// LastOpening is the highest UnlockEp a house may have. TasksAtOnce is the least number of
    /// different people who must ask for a streak round and a pass round taken together.
    /// </summary>
    private const int LastOpening = 15, TasksAtOnce = 3;

    /// <summary>
    /// The list is complete when this returns, so an exception from a rule reaches the caller here
    /// and not during a later enumeration.
    /// </summary>
    public static IEnumerable<string> Errors(DesignData data)
    {
        // The order of the rows matters: the rule on stars takes the first task of a type as its
        // measure. With stars 2, 2, 3 the third row is reported, with 3, 2, 2 the last two are.
        var tasks = data.Rows<DRTownTask>();
        // People with at least one task of an event. Tasks that collect the same thing need
        // somebody outside this set: if only persons 4 and 7 ask for it and both are in here, the
        // first of those tasks is reported.
        var eventPeople = tasks.Where(row => row.BigType == (int)TownletTaskBigType.Activity).Select(row => row.Person)
            .ToHashSet();
        // The streak and pass rule tries every pairing of their rounds. Askers 1 and 2 with askers
        // 2 and 3 make three people, which is enough; 1 and 2 with 2 alone make two, which is
        // reported. A round without tasks takes no part in the pairing, so the calls of Rounds
        // above it are needed to notice the gap. The houses and the weekly chests are compared as
        // sequences, so their rows must also stand in that order.
        return
        [
            .. data.Unless<DRTownLocation>(data.Rows<DRTownLocation>().Select(row => row.Id)
                .SequenceEqual(Enumerable.Range(0, 10)),
                "the houses are 0 to 9"),
            .. data.Wrong<DRTownLocation>(row => row.UnlockEp > LastOpening, "it opens after the town"),
            .. data.Wrong<DRTownLocation>(row =>
                new Array[] { row.UnlockType, row.UnlockNumber, row.SkinPicture, row.SkinName, row.SkinDescription }
                .Any(list => list.Length != row.SkinGroup.Length),
                "its lists differ in length"),
            .. data.Wrong<DRTownLocation>(row =>
                row.UnlockType.Count(type => type == (int)TownletBuildingThemeUnlockType.InitialUnlock) != 1,
                "one look is free"),
            .. data.Wrong<DRTownLocation, int>(row => row.SkinGroup.Where(id => !data.Has<DRTownTheme>(id)),
                "there is no look {0}"),
            .. data.Wrong<DRTownLocation, string>(row =>
                row.SkinPicture.Where(name => !data.HasPicture(name, "town/buildings/")),
                "there is no picture {0}"),
            .. data.Wrong<DRTownLocation, string>(row => row.SkinName.Concat(row.SkinDescription).Append(row.Name)
                .Where(key => !data.Words.ContainsKey(key)),
                "there is no text {0}"),
            .. data.Wrong<DRTownCharacter>(row => !data.Words.ContainsKey(row.Name), "the name is no text"),
            .. data.Wrong<DRTownTheme, string>(row =>
                new[] { row.ThemeName, row.ThemeDescribe }.Where(key => !data.Words.ContainsKey(key)),
                "there is no text {0}"),

            .. data.Unless<DRTownTask>(tasks.Find(101)?.BigType == (int)TownletTaskBigType.Collect
                && tasks.Find(401)?.BigType == (int)TownletTaskBigType.Activity,
                "101 collects, 401 belongs to an event"),
            .. data.Wrong<DRTownTask>(row => !data.Has<DRTownCharacter>(row.Person)
                || !data.Has<DRTownLocation>(row.Location),
                "there is no such person or house"),
            .. data.Wrong<DRTownTask>(row => tasks.First(other => other.Type == row.Type).Star != row.Star,
                "tasks of one type have one number of stars"),
            .. data.Wrong<DRTownTask>(row => row.TaskCoefficient < 1 || row.TimeLimit < 1,
                "target and time are above 0"),
            .. data.Wrong<DRTownTask>(row =>
                new[] { row.RewardId, row.LimitRewardId }.Any(item => item != 2 && !Rewards.IsPack(item)),
                "it pays in diamonds or card packs"),
            .. data.Wrong<DRTownTask>(
                row => row.Type == (int)TownletTaskType.NomralCollect && row.TilePicture is < 0 or > 23 or 21,
                "there is no such goal"),
            .. data.Wrong<DRTownTask, string>(row =>
                new[] { row.TaskTitle, row.TaskDescribe }.Where(key => !data.Words.ContainsKey(key)),
                "there is no text {0}"),
            .. data.Wrong<DRTownTask, string>(row => row.TaskPreMessage.Concat(row.TaskProgressMessage)
                .Concat(row.TaskAfterMessage)
                .Where(line => !IsTalk(data, row, line)),
                "\"{0}\" is no person:side:text with the asker on the left"),
            .. Rounds(data, TownletTaskType.StreakWin, 0, 1, 2, 3),
            .. Rounds(data, TownletTaskType.Pass, 0, 1, 2, 3),
            .. Rounds(data, TownletTaskType.SpecialCollect, 3, 4, 5),
            .. Rounds(data, TownletTaskType.CoinRush, 2),
            .. Rounds(data, TownletTaskType.GemRush, 3),
            .. from streak in Askers(data, TownletTaskType.StreakWin)
               from pass in Askers(data, TownletTaskType.Pass)
               from error in data.Unless<DRTownTask>(streak.Union(pass).Count() >= TasksAtOnce,
                   $"too few people ask for round {streak.Key} of the streak or {pass.Key} of the pass: "
                       + "the town can run out of tasks")
               select error,
            .. from same in tasks.Where(row => row.BigType == (int)TownletTaskBigType.Collect)
                   .GroupBy(row => (row.Type, row.TilePicture, row.ActivityTheme))
               where same.All(row => eventPeople.Contains(row.Person))
               select data.At(same.First(),
                   "nobody without a task of an event asks for this: the town can run out of tasks"),

            .. data.Unless<DRTownTaskWeekly>(data.Rows<DRTownTaskWeekly>().Select(row => (row.Id, row.TreasureChest))
                .SequenceEqual([(1, 0), (2, 1), (3, 2)]),
                "there are three chests"),
        ];
    }

    /// <summary>
    /// The last comparison reads as (id == row.Person) == (side is 0): the asker must be on side 0
    /// and anybody else on side 1. If person 7 asks, 7:0:text and 3:1:text pass, while 7:1:text and
    /// 3:0:text fail. Exactly three parts are allowed, so only the middle one can make up ":0:".
    /// </summary>
    private static bool IsTalk(DesignData data, DRTownTask row, string line) =>
        line.Split(':') is [var person, "0" or "1", var text] && data.Words.ContainsKey(text)
            && int.TryParse(person, out var id)
            && data.Has<DRTownCharacter>(id) && id == row.Person == line.Contains(":0:");

    /// <summary>
    /// Except leaves the rounds that no task of this type has: with 0 to 3 wanted and tasks for 0,
    /// 1 and 3, round 2 is reported. The constant false makes Unless report it. Tasks of rounds
    /// outside the list are not questioned.
    /// </summary>
    private static IEnumerable<string> Rounds(DesignData data, TownletTaskType type, params int[] rounds) =>
        rounds.Except(data.Rows<DRTownTask>().Where(row => row.Type == (int)type).Select(row => row.ActivityTheme))
            .SelectMany(round => data.Unless<DRTownTask>(false, $"round {round} of {type} has no task"));

    /// <summary>The people who give tasks of a type, by round.</summary>
    private static ILookup<int, int> Askers(DesignData data, TownletTaskType type) =>
        data.Rows<DRTownTask>().Where(row => row.Type == (int)type)
            .ToLookup(row => row.ActivityTheme, row => row.Person);
}
