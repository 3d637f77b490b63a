namespace Tools;

/// <summary>A line of the list of screens: <c>name | situation | acts that reach it | acts that leave it</c>.</summary>
internal sealed record ListedScreen(string Subject, string Name, string Situation, string Acts, string Leaving)
{
    public const string Folder = "tests/Screens", Once = "once";

    /// <summary>It opens by itself until it is answered, so it outlasts a closed window.</summary>
    public bool ComesAgain { get; init; }

    public string Title => $"{Subject}/{Name}";

    /// <summary>Not the console, whose commands may wipe the game, nor a form that only its owner closes.</summary>
    public bool IsForPlayers => !Situation.Contains("test-mode") && Leaving != WayOut.Stays;

    /// <summary>It shows the start itself, or a game that was killed.</summary>
    public bool NeedsOwnGame =>
        Phrase.Split(Acts).Any(static act => act == ScreenVisit.OnLaunchPage || act.StartsWith(ScreenVisit.Restart));

    /// <summary>A player who begins where another has played can get there.</summary>
    public bool FitsSameWindow => IsForPlayers && !NeedsOwnGame;

    /// <summary>The acts that reach it where another player plays now, once the store has opened again.</summary>
    public IEnumerable<string> InSameWindow => [$"start-as {Situation}", "wait 2", .. Phrase.Split(Acts), "wait .5"];

    public static List<ListedScreen> ReadAll(AssetFiles files)
    {
        var lists = Directory.GetFiles(Path.Combine(files.Root, "..", Folder), "*.txt").Order(StringComparer.Ordinal);
        List<ListedScreen> screens =
        [
            .. from list in lists
               from line in File.ReadLines(list)
               where line.Trim().Length > 0 && line[0] != '#'
               select Read(Path.GetFileNameWithoutExtension(list), line),
        ];
        return screens.CountBy(screen => screen.Title).FirstOrDefault(title => title.Value > 1).Key is { } twice
            ? throw new FormatException($"The screen {twice} is listed twice.")
            : screens;
    }

    public static ListedScreen Read(string subject, string line) =>
        line.Split('|', StringSplitOptions.TrimEntries) switch
        {
            [var name, var situation, var acts] => new(subject, name, situation, acts, ""),
            [var name, var situation, var acts, var leaving] when leaving.StartsWith(Once) =>
                new(subject, name, situation, acts, leaving[Once.Length..].TrimStart(',', ' ')) { ComesAgain = true },
            [var name, var situation, var acts, var leaving] => new(subject, name, situation, acts, leaving),
            _ => throw new FormatException($"{subject}.txt: \"{line}\" is not \"name | situation | acts\"."),
        };
}
