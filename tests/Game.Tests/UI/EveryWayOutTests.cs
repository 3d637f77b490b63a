/*
 * Checks that the back key is answered on the screens meant for players, apart from those starting
 * on the launch page. Each subject is played in its own game by DeafIn, and the forms that ignore
 * the key are gathered in a concurrent bag. They are then compared with the exceptions in both
 * directions: an unlisted deaf form fails the test, and so does a listed one that is not found
 * deaf.
 */
using System.Collections.Concurrent;
using Tools;

namespace Game.Tests;

public sealed class EveryWayOutTests
{
    private const int Games = 4;

    /// <summary>
    /// Keyed by form name; the value is the reason and is not read by the test.
    /// </summary>
    private static readonly IReadOnlyDictionary<string, string> Exceptions = new Dictionary<string, string>
    {
        ["BookDinnerDialog"] = "A task that was paid for waits for the player's choice.",
        ["SpecialTaskCommonDialog"] = "So does this one.",
        ["SpecialClickTaskDialog"] = "And here she packs with her own hands.",
        ["BoosterUseGuideDialog"] = "A lesson in a level takes no notice of the key.",
    };

    [Fact]
    public void Escape_leaves_or_answers_every_form()
    {
        ConcurrentBag<(string Form, string Screen)> deaf = [];
        // The largest subjects start first and are handed out one at a time, so a long one is less
        // likely to run alone at the end.
        var subjects = ListedScreen.ReadAll(new AssetFiles(AssetFiles.Locate()))
            .Where(static screen => screen.IsForPlayers && !screen.Acts.StartsWith(ScreenVisit.OnLaunchPage))
            .GroupBy(static screen => screen.Subject).OrderByDescending(Enumerable.Count);
        Parallel.ForEach(Partitioner.Create(subjects, EnumerablePartitionerOptions.NoBuffering),
            new ParallelOptions { MaxDegreeOfParallelism = Games }, subject =>
            {
                foreach (var screen in DeafIn(subject)) deaf.Add(screen);
            });
        var unexpected = deaf.Where(static screen => !Exceptions.ContainsKey(screen.Form));
        // Comparing joined text with an empty string puts the deaf forms and their screens into
        // the failure message.
        Assert.Equal("", string.Join(", ", unexpected.Select(static screen => $"{screen.Form} in {screen.Screen}")));
        // Who answers meanwhile needs no exception any more.
        Assert.Equal(Exceptions.Keys.Order(), deaf.Select(static screen => screen.Form).Distinct().Order());
    }

    private static List<(string Form, string Screen)> DeafIn(IEnumerable<ListedScreen> screens)
    {
        List<(string Form, string Screen)> deaf = [];
        // Not a using variable, because a restart act assigns a new game, which the following
        // screens go on with.
        var game = new GameHost(printed: LogLevel.Off);
        game.Enter();
        foreach (var screen in screens)
        {
            foreach (var act in screen.InSameWindow)
                if (act.StartsWith(ScreenVisit.Restart))
                    (game = game.Restart(act[ScreenVisit.Restart.Length..])).Enter();
                else Script.Play(game.Host, act);
            var way = new WayOut(game.Host);
            // An empty name means there is no form to leave, so the key is not tried.
            if (way.FormName != "" && !way.TryBackKey()) deaf.Add((way.FormName, screen.Title));
        }
        game.Dispose();
        return deaf;
    }
}
