using System.Reflection;

namespace LumoGame;

/// <summary>A button of the console. Its action gets the text of the console's field.</summary>
public sealed record Cheat(string Caption, Action<string> Action, bool Deletes);

public sealed class CheatGroup(string name)
{
    public string Name => name;

    /// <summary>The lowest stands first.</summary>
    public int Sort { get; set; } = -1;

    public List<Cheat> Cheats { get; } = [];
}

// The buttons by their groups. None of this needs a console to exist.
public sealed partial class DebugDialog
{
    public const string
        LevelGroup = "Level", StoryGroup = "Story", AppGroup = "App", ResourcesGroup = "Stores",
        ActivityGroup = "Events", StreakWinGroup = "Streak", TownletGroup = "Town", WeeklyGroup = "Weekly",
        EndlessGroup = "Treasure", CollectGroup = "Collect", PopularityGroup = "Race", PassGroup = "Pass",
        PhotoPuzzleGroup = "Photos", DecorationGroup = "Album", DailyLoginGroup = "Daily", FortuneBoost = "Fortune",
        BoosterGroup = "Boosters", AdGroup = "Adverts", UserLayerGroup = "Player", ServiceGroup = "Services",
        DodOvavGroup = "Mall", AdvanceGroup = "Advanced", DefaultGroup = "default", StreakStorm = "Storm",
        BabyCare = "Baby care";

    private static readonly (string Group, int Sort)[] SortKeys =
    [
        (LevelGroup, 0), (StoryGroup, 1), (AppGroup, 2), (ResourcesGroup, 3), (BoosterGroup, 3), (ActivityGroup, 4),
        (StreakWinGroup, 5), (TownletGroup, 6), (WeeklyGroup, 7), (EndlessGroup, 8), (CollectGroup, 9),
        (PopularityGroup, 10), (PassGroup, 11), (PhotoPuzzleGroup, 12), (DecorationGroup, 13),
        (DailyLoginGroup, 14), (FortuneBoost, 14), (StreakStorm, 14), (BabyCare, 14), (AdGroup, 15),
        (UserLayerGroup, 16), (ServiceGroup, 17), (DodOvavGroup, 19), (AdvanceGroup, 9999),
    ];

    private static readonly PerGame<List<CheatGroup>> groups = new(() => []);

    /// <summary>Those that have a button, in their order.</summary>
    public static List<CheatGroup> Groups =>
        [.. groups.Value.Where(static group => group.Cheats.Count > 0).OrderBy(static group => group.Sort)];

    public static void RegisterGroup(string group, int sort) => GroupNamed(group).Sort = sort;

    /// <summary>
    /// Adds a button, or gives one a new action; the group's name is struck from the caption.
    /// A feature gets here by marking a method with <see cref="CommandAttribute"/>.
    /// </summary>
    public static void AddDebug(string cmd, Action<string> action, string group = DefaultGroup, bool deletes = false)
    {
        var (cheat, cheats) = (new Cheat(cmd.Replace(group, "").Trim(), action, deletes), GroupNamed(group).Cheats);
        if (cheats.FindIndex(known => known.Caption == cheat.Caption) is >= 0 and var place) cheats[place] = cheat;
        else cheats.Add(cheat);
    }

    private static CheatGroup GroupNamed(string name)
    {
        if (groups.Value.Find(group => group.Name == name) is { } known) return known;
        groups.Value.Add(new CheatGroup(name));
        return groups.Value[^1];
    }

    private void RegisterCommands()
    {
        foreach (var (group, sort) in SortKeys) RegisterGroup(group, sort);
        // Buttons stand as their methods do in the file.
        foreach (var (method, mark) in Marked<CommandAttribute>.Methods.OrderBy(entry => entry.Method.MetadataToken))
            if (mark.Group is { } group) AddDebug(mark.About, text => Press(method, mark, text), group, mark.Deletes);
    }

    /// <summary>The field gives the values. If it holds none that are needed, it is made ready for them.</summary>
    private void Press(MethodInfo method, CommandAttribute mark, string text)
    {
        var values = method.GetParameters();
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words is [var first, .. var rest] && Vocabulary<CommandAttribute>.Knows(first))
            words = first == mark.Word ? rest : [];
        if (values.Length == 0) CommandLine.RunPhrase(mark.Word);
        else if (words.Length == 0 && !values[0].IsOptional) AskForValues(method, mark);
        else Ran(CommandLine.RunPhrase(string.Join(' ', [mark.Word, .. words])));
    }

    private void AskForValues(MethodInfo method, CommandAttribute mark)
    {
        orderInputField.Text = mark.Word + " ";
        orderInputField.Focus(atEnd: true);
        recentLines.ShowUsage(Vocabulary<CommandAttribute>.FormOf(method, mark));
    }
}
