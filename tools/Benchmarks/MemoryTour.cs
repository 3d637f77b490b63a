using System.Diagnostics;

namespace Tools;

/// <summary>What the window program holds on a long way through the game, beside a window that shows nothing.</summary>
internal static class MemoryTour
{
    private const string Size = "375x812", Player = "level 1, coins 90000, diamonds 900", Home = "settle 3MatchBtn";
    private const string Hurry = "speed 4";
    private const int Levels = 30, MoreLevels = 5, TellsEvery = 10;

    private static readonly int[] Chapters = [2, 4, 6, 8, 10];

    /// <summary>
    /// Prints a line at each stop. It takes ten minutes; the cache is empty, as on a first day. Then it goes to every
    /// so manyth screen of the list, if any, each as another player in the same window: all of them take an hour.
    /// </summary>
    public static int Run(int every = 0)
    {
        if (WindowProgram.Hindrance is { } hindrance) throw new Usage($"The tour {hindrance}.");
        var empty = Play(["wait 3", "memory empty window"], "--show", "empty");
        return empty != 0 ? empty : Play([.. Tour(), .. every > 0 ? Screens(every) : []], "--situation", Player);
    }

    private static IEnumerable<string> Tour() =>
    [
        "enter", Home, "wait 3", "memory at home",
        .. Enumerable.Range(1, Levels).SelectMany(Level),
        .. Chapters.SelectMany(Chapter),
        "tap BtnShop", "wait 2", "tap Tab2", "wait 2", "tap Tab3", "wait 2", Home,
        "order 6", "until StoreSheet", "wait 1", "pay", Home, "memory after the shop",
        .. Enumerable.Range(Levels + 1, MoreLevels).SelectMany(Level),
        "wait 3", "memory at the end", "pace the whole tour",
    ];

    private static IEnumerable<string> Screens(int every) =>
        ListedScreen.ReadAll(new AssetFiles(AssetFiles.Locate()))
            .FindAll(static screen => screen.FitsSameWindow)
            .Where((_, place) => place % every == 0).Chunk(TellsEvery)
            .SelectMany(static screens => screens.SelectMany(static screen => screen.InSameWindow)
                .Append($"memory at {screens[^1].Title}"));

    private static IEnumerable<string> Level(int number) =>
    [
        Hurry, "start", "lesson", "play 2", "win-at-once", "tap BtnHome", Home,
        .. number % TellsEvery == 0 ? [$"memory after {number} levels"] : Array.Empty<string>(),
    ];

    private static IEnumerable<string> Chapter(int id) =>
    [
        $"chapter {id}", "enter-story", Hurry, "read", Home, Hurry, "task", Home, "task 2", Home,
        $"memory after story and tasks of chapter {id}",
    ];

    private static int Play(IEnumerable<string> acts, params string[] arguments)
    {
        var data = Directory.CreateTempSubdirectory("memory-tour-");
        var script = Path.Combine(data.FullName, "script.txt");
        File.WriteAllLines(script, acts);
        using var game = Process.Start(
            WindowProgram.File, ["--data", data.FullName, "--size", Size, "--script", script, .. arguments]);
        game.WaitForExit();
        if (game.ExitCode == 0) data.Delete(recursive: true);
        else Console.Error.WriteLine($"The tour had errors; see {data.FullName}.");
        return game.ExitCode;
    }
}
