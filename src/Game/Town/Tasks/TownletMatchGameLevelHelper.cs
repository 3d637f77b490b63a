/*
 * Reads the goals of coming levels from their JSON and sums them up by kind. CheckData keeps a
 * cache of ten levels from the player's current one, OutlookOf and the methods built on it search
 * that cache, and GoalsOf falls back to reading a level that is not in it. OutlookOf does not
 * refresh the cache itself, so a caller that needs the present levels calls CheckData first. Pearl
 * boxes are counted in pearls throughout, both in the forecast and in the level being played.
 */
using System.Text;
using System.Text.Json;
using Kind = LumoGame.TownletMatchGameLevelHelper.MatchGameGoalsType;

namespace LumoGame;

/// <summary>The goals of the next ten levels, so that the town asks only for what really comes up.</summary>
public static class TownletMatchGameLevelHelper
{
    /// <summary>
    /// Both the numbers and the names are data: TownletTaskData casts TilePicture to this type, and
    /// level goals are matched by name. A member put in the middle would shift the meaning of those
    /// after it.
    /// </summary>
    public enum MatchGameGoalsType
    {
        None = -1, MovableSnow, Snow, MovableColorBox, Photo, Gold, Vase, Plate, ColorBox, Perfume, Juice2, IcePillar,
        Soap, PearlBox, Statue, Lotion, Bush, Jewel, SafeBox, Bone, MusicalNote, Dog, Plushtoy, Missile, Adobe, Pearl4,
    }

    /// <summary>
    /// One kind of goal in the coming levels: how much of it, how often, and from which level to which.
    /// </summary>
    public readonly record struct GoalOutlook(int Amount, int Levels, int First, int Last);

    public const int MAXCache = 10, PearlsInBox = 5;

    /// <summary>
    /// For each type of goal in a level file: the property that names its kind, and the kinds the
    /// town knows. Each kind must also be a member of MatchGameGoalsType, since Enum.Parse throws
    /// on any other name.
    /// </summary>
    private static readonly IReadOnlyList<(string Type, string Key, string[] Kinds)> GoalKinds =
    [
        ("MatchGame.Common.CollectMovableBlockGoal", "blockType",
            ["MovableSnow", "MovableColorBox", "Vase", "Juice2", "Soap", "MusicalNote", "Missile", "Pearl4"]),
        ("MatchGame.Common.CollectSpecialBlockGoal", "specialBlockType",
            ["Snow", "ColorBox", "IcePillar", "PearlBox", "Statue", "Bush", "SafeBox"]),
        ("MatchGame.Common.CollectObstacleGoal", "obstacleType", ["Photo", "Plate", "Perfume", "Jewel", "Bone", "Dog"]),
        ("MatchGame.Common.CollectCollectableGoal", "collectableType", ["Gold", "Plushtoy"]),
        ("MatchGame.Common.CollectCoverGoal", "coverType", ["Lotion", "Adobe"]),
    ];

    private static readonly PerGame<List<LevelGoals>?> levelDatas = new();

    private static List<LevelGoals> Cache => levelDatas.Value ?? [];

    /// <summary>Follows the player's level, and reads only the levels that are new to it.</summary>
    public static void CheckData()
    {
        var current = PuzzleMatchManager.CurrentLevel;
        if (Cache is [var first, ..] && first.Level == current) return;
        // GoalsOf still searches the old list while the new one is built. Going from level 20 to
        // 21 takes 21 to 29 from it and reads only 30.
        levelDatas.Value = [.. Enumerable.Range(current, MAXCache).Select(GoalsOf)];
    }

    public static GoalOutlook OutlookOf(MatchGameGoalsType kind)
    {
        // The cache is in level order, so the first and last hits give the range. Amounts of 10 in
        // level 21 and 15 in level 24 give 25, 2, 21 and 24. Without a hit all four are 0, which
        // FirstLevelFor returns as its "none".
        var found =
            (from level in Cache from goal in level.Goals where goal.Kind == kind select (level.Level, goal.Amount))
            .ToList();
        return found is []
            ? default
            : new(found.Sum(static goal => goal.Amount), found.Count, found[0].Level, found[^1].Level);
    }

    /// <summary>The first of the coming levels that moves the task on; 0 if none is known to.</summary>
    public static int FirstLevelFor(TownletTaskData task)
    {
        CheckData();
        // A super hard win depends on the level's position and not on its goals, so it has no kind
        // to look up.
        return task.TaskType == TownletTaskType.SuperHardWin
            ? Cache.Find(static coming => LevelPosition.Of(coming.Level) == LevelPosition.SuperHard)?.Level ?? 0
            : OutlookOf(task.Goal).First;
    }

    /// <summary>What the level that is being played has gathered so far for a task.</summary>
    public static int GetGoalCount(this MatchGameScene scene, MatchGameGoalsType goal)
    {
        // The town calls its goals what the board calls them, but wants the pearls and not their boxes.
        var each = goal == MatchGameGoalsType.PearlBox ? PearlsInBox : 1;
        // The two enums are matched by name. Three finished pearl boxes count as 3 * 5 = 15.
        return scene.level.goals.Find(asked => asked.Subject.ToString() == goal.ToString()) is { } found
            ? scene.GetTargetProgress(found).Completed * each
            : 0;
    }

    public static bool TryGetGoalTypeInfo(MatchGameGoalsType kind, out int amount, out int levelAmount, out int first,
        out int last)
    {
        var outlook = OutlookOf(kind);
        amount = outlook.Amount;
        levelAmount = outlook.Levels;
        first = outlook.First;
        last = outlook.Last;
        return levelAmount > 0;
    }

    /// <summary>What winning a level, cached or not, brings the task that asks for a board goal.</summary>
    public static int GetTownletTaskGainAmount(int level) => TownletTaskManager.Instance.GoalTask is { } task
        ? GoalsOf(level).Goals.Find(goal => goal.Kind == task.Goal).Amount
        : 0;

    public static bool TryGetSpriteFormType(MatchGameGoalsType goal, [NotNullWhen(true)] out Sprite? sprite) =>
        (sprite = goal switch
        {
            Kind.None => null,
            Kind.PearlBox => GoalUiElement.GetResourcesSprite(MovableBlockType.MovableSnow2),
            _ => GoalUiElement.GetResourcesSprite(goal),
        }) is not null;

    /// <summary>
    /// Gives None for a goal without a whole amount, or of a type or kind the town doesn't know.
    /// The amount may be filled in even then, so look at the result first.
    /// </summary>
    public static MatchGameGoalsType GetMatchGameType(JsonElement goal, out int amount)
    {
        amount = 0;
        if (!goal.TryGetProperty("amount", out var number) || !number.TryGetInt32(out amount)) return Kind.None;
        // With no match this is a default tuple whose kinds are null, hence the null check on the
        // next line.
        var (_, key, kinds) = GoalKinds.FirstOrDefault(known => known.Type == Text("$type"));
        return kinds?.FirstOrDefault(name => name == Text(key)) is { } kind ? Enum.Parse<Kind>(kind) : Kind.None;

        string? Text(string name) => goal.TryGetProperty(name, out var value) ? value.ToString() : null;
    }

    public static string GetTownletTaskInfo()
    {
        CheckData();
        var text = new StringBuilder($"TownletTaskInfo:\nStartLevel: {Cache[0].Level}\tEndLevel: {Cache[^1].Level}\n");
        foreach (var (level, goals) in Cache)
        {
            var cells = goals.Select(static goal => $"[{goal.Kind} ({(int)goal.Kind}): {goal.Amount}]");
            text.Append($"Level: {level}\t=>\t").AppendJoin('\t', cells).Append('\n');
        }
        text.Append("TownletTaskCheckData:\n");
        foreach (var kind in Cache.SelectMany(static level => level.Goals).Select(static goal => goal.Kind).Distinct())
            text.Append($"{kind,-16}{OutlookOf(kind)}\n");
        return text.ToString();
    }

    private static LevelGoals GoalsOf(int level) => Cache.Find(cached => cached.Level == level) ?? Read(level);

    /// <summary>
    /// Never fails on a broken file of the kinds caught below: goals read before the error stay in
    /// the result. If the third goal is malformed, the first two still count, and CheckData caches
    /// the level like that.
    /// </summary>
    private static LevelGoals Read(int level)
    {
        var found = new LevelGoals(level, []);
        try
        {
            using var file = JsonDocument.Parse(LevelConfigManager.Instance.GetCandyLevelConfigText(level));
            if (!file.RootElement.TryGetProperty("goals", out var goals)) return found;
            foreach (var goal in goals.EnumerateArray())
            {
                // Boxes become pearls here, so a task's amount and GetGoalCount use the same unit.
                if (GetMatchGameType(goal, out var amount) is not Kind.None and var kind)
                    found.Goals.Add((kind, kind == Kind.PearlBox ? amount * PearlsInBox : amount));
            }
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or IOException)
        {
            Log.Warning($"The town can't read the goals of level {level}: {e.Message}");
        }
        return found;
    }

    private sealed record LevelGoals(int Level, List<(MatchGameGoalsType Kind, int Amount)> Goals);
}
