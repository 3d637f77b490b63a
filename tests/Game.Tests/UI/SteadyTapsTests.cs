/*
 * Taps on one place at even pauses for five seconds and checks that this costs no more than the
 * first tap asked for. One test goes through the listed screens, several games at a time, and the
 * other through the buttons offered at the end of a level. Both wrap TapOn in Losses.Of, which
 * gives the losses as a set of entries; an empty set is a pass.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Tools;

namespace Game.Tests;

/// <summary>Somebody taps on evenly at one place, and sees only what was there at first.</summary>
public sealed class SteadyTapsTests
{
    private const int Games = 4;
    private const float Seconds = 5, Frame = 1 / 30f;

    private static readonly float[] Pauses = [.2f, .35f, .5f, .7f, .9f];

    [Fact]
    public void No_screen_lets_them_spend_or_settle_what_the_first_did_not_ask_for()
    {
        ConcurrentBag<string> faults = [];
        // Subjects with many screens come first, so that a long one does not start last while the
        // other workers are idle. NoBuffering below hands them out one by one and so keeps that
        // order.
        var subjects = ListedScreen.ReadAll(new AssetFiles(AssetFiles.Locate()))
            .Where(static screen => screen.FitsSameWindow)
            .GroupBy(static screen => screen.Subject).OrderByDescending(Enumerable.Count);
        Parallel.ForEach(Partitioner.Create(subjects, EnumerablePartitionerOptions.NoBuffering),
            new ParallelOptions { MaxDegreeOfParallelism = Games }, subject =>
            {
                // The screens of a subject share one game and are played in turn; no game is used
                // by two workers.
                using var game = new GameHost(printed: LogLevel.Off);
                game.Enter();
                foreach (var (index, screen) in subject.Index())
                    if (FaultOn(game.Host, screen, index) is { } fault) faults.Add(fault);
            });
        Assert.None(faults.Order());
    }

    /// <summary>Wherever the end of a level offers something, she was tapping while it was still played.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_end_of_a_level_takes_nothing_from_who_taps_on(bool won)
    {
        using var game = new GameHost().GoHome();
        EndLevel(game, won);
        game.Host.Run(Seconds);
        // The places are measured once and used again below, as each round brings the same end
        // about anew. Two offers of one name would make ToDictionary throw.
        var offers = GameEntry.UI.GetForms<BaseDialog>().SelectMany(static form => form.Node.FindAll<Button>())
            .Where(static button => button.Settles && Script.IsWithinReach(button.Node))
            .ToDictionary(static button => button.Name, static button => HeadlessHost.MiddleOf(button.Node));
        // Without offers the loops below would check nothing and still pass.
        Assert.NotEmpty(offers);
        foreach (var (name, place) in offers)
            foreach (var pause in Pauses)
            {
                // The first tap falls before the moves are set to 0, so it meets the level and not
                // yet the offer.
                EndLevel(game, won, () => game.Host.Tap(place));
                var lost = Losses.Of(game.Host, () => TapOn(game.Host, place, pause));
                // The name stands on both sides so that a failure tells which button it was.
                Assert.Equal($"{name}: ", $"{name}: {string.Join(", ", lost)}");
            }
    }

    private static void EndLevel(GameHost game, bool won, Action? before = null)
    {
        Script.Play(game.Host, ["start-as level 131, ad-player, diamonds 5000", "start", "lesson"]);
        before?.Invoke();
        game.Play("moves 0");
        if (won) MatchGameScene.Instance.GoalsCompleteDone();
        else MatchGameScene.Instance.CheckEndGame();
    }

    private static string? FaultOn(HeadlessHost host, ListedScreen screen, int index)
    {
        Script.Play(host, screen.InSameWindow);
        var controls = host.App.Roots.SelectMany(static root => root.FindAll<Control>())
            .Select(static control => control.Node).Where(Script.IsWithinReach).ToList();
        if (controls.Count == 0) return null;
        // The index varies control and pause together: with 3 controls, screen 7 takes control 1
        // and the pause of .5 s.
        var (first, pause) = (controls[index % controls.Count], Pauses[index % Pauses.Length]);
        var (name, place) = (first.Name, HeadlessHost.MiddleOf(first));
        var many = Losses.Of(host, () => TapOn(host, place, pause));
        if (many.Count == 0) return null;
        // The steps are played again so that the single tap starts from the same state as the
        // many.
        Script.Play(host, screen.InSameWindow);
        // The last of the steady taps may have come a little later.
        var one = Losses.Of(host, () => TapOn(host, place, 2 * Seconds));
        // What a single tap loses as well was asked for; the rest comes from the later taps.
        many.ExceptWith(one);
        return many.Count == 0
            ? null
            : $"{screen.Title}, {name} at {place.X:0} {place.Y:0} every {pause} s: {string.Join(", ", many)}";
    }

    /// <summary>
    /// Taps first and then waits, so there is at least one tap. A pause of .9 s gives six, at 0 to
    /// 4.5 s, and a pause longer than Seconds gives just one.
    /// </summary>
    private static void TapOn(HeadlessHost host, Vector2 place, float pause)
    {
        for (var passed = 0f; passed < Seconds; passed += pause)
        {
            host.Tap(place);
            host.Run(pause, Frame);
        }
    }
}
