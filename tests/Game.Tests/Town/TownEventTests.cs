/*
 * Plays town tasks against the game's real event managers, through the events' own dialogs, and
 * reads the result back from the task board. StartAs sets up a save from a comma-separated script,
 * and game.Play then drives the screens with a similar script. The tests compare what an event
 * booked with what the board counted, and check that a spent event is no longer offered as a task.
 */
namespace Game.Tests.Town;

/// <summary>The town's tasks against the real events, played on their own screens.</summary>
public sealed class TownEventTests() : HomeGame("town")
{
    /// <summary>
    /// Ends with the tap home, since the rows that use it look for their event's dialog or buttons
    /// only after the level is left.
    /// </summary>
    private const string Win = "start, win-at-once, tap BtnHome";

    /// <summary>Its looks don't change just when the run ends, which would bring another task.</summary>
    private const string SameRush = "cheat rush-theme 0";

    private static TownletTaskManager Board => TownletTaskManager.Instance;

    [Theory]
    [InlineData(401, "ladder 4 1, ladder-theme 0", "tap WinStreakCell, tap GetButton", 1)]
    [InlineData(421, "pass 14, pass-claimed 2", "tap AmorelSeasonEntry, tap m_Claim, tap ClaimButton", 1)]
    [InlineData(451, "rush 9 Coin", $"{SameRush}, {Win}, until CoinRushWinDialog, wait 3, tap CloseButton", 1)]
    [InlineData(461, "rush 6 Gem", $"{SameRush}, {Win}, until CoinRushWinDialog, wait 3, tap CloseButton", 1)]
    [InlineData(471, "race 6 2, rivals 1 1 4 2", $"{Win}, tap ClaimButton, tap GetButton", 1)]
    [InlineData(481, "diamonds 2000", "tap LuckySpinEntry, tap m_SpinButton, tap m_TapToGetBtn", 1)]
    [InlineData(491, "photos 1 9, photo-pieces 9", "tap RTrans_AutoCompletedBtn", 3)]
    public void An_events_task_outlasts_a_start_and_counts_once_with_a_toast(int id, string state,
        string acts, int count)
    {
        // The amount 0 in town-progress accepts the task without moving it on.
        StartAs($"level 153, day 4, town, {state}, town-task 0 {id}, town-progress 0 0");
        Assert.True(Board.CanRandomTask(id));
        // A goal of 100 lies far above the 1 or 3 the rows expect, so the task can't finish. It is
        // saved because the restart reads the board from the store.
        Board.Tasks[0].TaskCoefficient = 100;
        Board.Save();
        Restart();

        game.Play($"{acts}, until Slide/Card, wait 5");

        Assert.Equal((id, count), (Board.Tasks[0].TaskID, Board.Tasks[0].TaskProcess));
    }

    [Theory]
    [InlineData(401, "ladder 20, ladder-theme 0")]
    [InlineData(421, "pass 300, pass-bought, pass-claimed 30")]
    [InlineData(421, "pass 300, pass-claimed 30")]
    public void An_event_that_has_paid_all_gives_no_task(int id, string state)
    {
        StartAs($"level 153, day 4, town, {state}");
        foreach (var row in AmorelSeasonManager.Instance.passRewards)
            AmorelSeasonManager.Instance.ClaimBonusReward(row);
        LevelEvents.Instance.BookLoss();
        Assert.False(Board.CanRandomTask(id));
    }

    [Fact]
    public void The_collect_task_counts_what_its_event_books()
    {
        StartAs("level 153, day 4, town, collect 0 2, town-task 1 202, town-progress 1 0");
        Assert.True(Board.CanRandomTask(202));
        // Read before the win, so that the drop in what can still be collected equals what this
        // one win booked.
        var left = TileCollectManager.Instance.CanCollectNum();
        Board.Tasks[1].TaskCoefficient = left;

        game.Play("seed 1, start, win");

        Assert.InRange(Board.Tasks[1].TaskProcess, 1, left);
        Assert.Equal(left - TileCollectManager.Instance.CanCollectNum(), Board.Tasks[1].TaskProcess);
    }
}
