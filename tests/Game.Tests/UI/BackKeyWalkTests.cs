/*
 * Plays the listed screens and tries the back key on the form each one ends with. Screens of one
 * subject share a game and run in sequence, while up to four subjects run in parallel, which is
 * why the findings go into a concurrent bag.
 */
using System.Collections.Concurrent;
using Tools;

namespace Game.Tests.UI;

public sealed class BackKeyWalkTests
{
    [Fact]
    public void Escape_leaves_or_answers_every_form()
    {
        ConcurrentBag<string> deaf = [];
        var screens = ListedScreen.ReadAll(new AssetFiles(AssetFiles.Locate())).FindAll(s => s.FitsSameWindow);
        // PART narrows the run to the titles it lists, separated by spaces; unset, it filters
        // nothing.
        Parallel.ForEach(screens.Where(s => Environment.GetEnvironmentVariable("PART") is not { } part || part.Split(' ').Contains(s.Title)).GroupBy(s => s.Subject), new ParallelOptions { MaxDegreeOfParallelism = 4 }, subject =>
        {
            using var game = new GameHost(printed: LogLevel.Off);
            game.Enter();
            foreach (var screen in subject)
            {
                // A screen that throws becomes a "!!" entry, so the rest of its subject still
                // runs.
                try {
                    Script.Play(game.Host, screen.InSameWindow);
                    var way = new WayOut(game.Host);
                    if (way.FormName == "") continue;
                    if (!way.LeavesByBackKey()) deaf.Add($"{way.FormName,-30} {screen.Title} forms {ScreenOrder.OpenForms()}: " + string.Join(", ", game.App.Roots.SelectMany(r => r.FindAll<Button>()).Where(b => Script.IsWithinReach(b.Node)).Select(b => (b.Node.Get<BackKey>().Alive() ? "*" : "") + b.Node.Parent!.Name+"/"+b.Node.Name)));
                } catch (Exception e) { deaf.Add($"!! {screen.Title} {e.Message}"); }
            }
        });
        // Written before the assertion, so the list is there when the test fails.
        File.WriteAllLines("/tmp/sheets/deaf.txt", deaf.Order());
        Assert.Empty(deaf);
    }
}
