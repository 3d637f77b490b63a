/*
 * Checks when a timed wish ends and what takes its place as the clock, time zone, save and running
 * events change. The constructor puts wish 481 into slot 0 with a time limit, and the rows place
 * its end between 2h 50m and 3h. Tests that need an overdue wish to stay set NoEvents as
 * Board.Facts, then return to TownFacts.
 */
namespace Game.Tests.Town;

public sealed class TownTimeTests() : HomeGame("town, town-task 0 481, town-timed 0")
{
    private const int Wish = 481;

    private static TownletTaskManager Board => TownletTaskManager.Instance;

    /// <summary>
    /// The first and third rows spend 2h 50m and the others 3h. The flight of 9 and the ten days on
    /// the device's clock must add nothing and take nothing away.
    /// </summary>
    [Theory]
    [InlineData("later 2h 50m, travel 9", true)]
    [InlineData("later 1h, travel -9, later 2h", false)]
    [InlineData("later 2h 50m, later -10d", true)]
    [InlineData("later 1h, later -10d, later 2h", false)]
    public void A_timed_wish_lasts_as_long_wherever_the_player_flies_and_whatever_the_device_says(string passes,
        bool lasts)
    {
        game.Play($"{passes}, wait 1");
        Assert.Equal(lasts, Board.CheckHasTask(Wish));
    }

    [Fact]
    public void A_wish_of_an_older_save_ends_when_it_would_have()
    {
        // With an EndTime of 0 the board must work out the end from the start. The hour before the
        // restart counts, so 1h + 1h 50m still lasts and 10m more ends it.
        Board.Tasks[0].EndTime = 0;
        Board.Save();
        Restart("later 1h");
        game.Play("later 1h 50m, wait 1");
        Assert.True(Board.CheckHasTask(Wish));
        game.Play("later 10m, wait 1");
        Assert.False(Board.CheckHasTask(Wish));
    }

    [Fact]
    public void What_is_no_date_in_a_save_was_never_set()
    {
        Board.Data!._todayContainer.ticks = -1;
        // Both values lie outside the range of a DateTime and must be read as unset instead of
        // failing. A wish without start or end is then replaced.
        Board.Tasks[0]._startTimeContainer.ticks = long.MaxValue;
        Board.Tasks[0].EndTime = 0;
        Board.Save();
        Restart();
        Assert.False(Board.CheckHasTask(Wish));
    }

    [Fact]
    public void Who_waits_for_an_event_comes_when_it_runs_though_nobody_opens_the_map()
    {
        Apply("town-task 1 107, town-progress 1");
        Assert.True(Board.TryGetTaskReward(107, out _, out var next, out _));
        // The collect event isn't running yet, so the slot has to wait with its paid task.
        Assert.Null(next);
        game.Play("collect, later 1d, wait 1");
        Assert.Equal(TownletTaskType.SpecialCollect, Board.Tasks[1].TaskType);
    }

    [Theory]
    [InlineData("later 1d, wait 1", false)]
    [InlineData("open TownletDialog, wait 1", false)]
    [InlineData("town-progress 0, open TownletDialog, wait 1", true)]
    public void A_wish_that_nobody_can_follow_stays_until_somebody_can_or_it_is_fulfilled(string then, bool stays)
    {
        Board.Facts = new NoEvents();
        game.Play("later 3h, wait 5");
        Assert.True(Board.CheckHasTask(Wish));
        // With no successor to be had, the wish stays on after its three hours.
        Assert.InRange(Board.Tasks[0].SecondsLeft, -60, 0);
        // Once events run again, the first two rows replace the overdue wish, by time or by
        // opening the map. In the third it is finished first, and so waits for its claim.
        Board.Facts = new TownFacts();
        game.Play(then);
        Assert.Equal(stays, Board.Tasks[0].TaskID == Wish);
    }

    [Fact]
    public void A_wish_that_is_accepted_when_it_was_overdue_has_its_whole_time_and_no_more()
    {
        Board.Tasks[0].IsAccess = false;
        Board.Facts = new NoEvents();
        game.Play("later 3h, wait 1");
        // Accepting starts the time afresh: 2h 50m later the wish is there, and 10m after that it
        // is gone.
        Board.AccessTask(Wish);
        Board.Facts = new TownFacts();
        game.Play("open TownletDialog, later 2h 50m, wait 1");
        Assert.True(Board.CheckHasTask(Wish));
        game.Play("later 10m, wait 1");
        Assert.False(Board.CheckHasTask(Wish));
    }

    [Fact]
    public void A_ladder_that_is_over_is_asked_for_nothing()
    {
        StartAs("level 153, town, ladder 3, ladder-theme 0");
        Assert.True(Board.CanRandomTask(401));
        game.Play("later 6d, wait 1");
        Assert.False(Board.CanRandomTask(401));
    }

    /// <summary>
    /// Offers nothing, so the board finds no successor, while no event is reported as over.
    /// </summary>
    private sealed class NoEvents : ITownFacts
    {
        public bool CanGive(TownletTaskType type, int amount) => false;

        public int? ThemeOf(TownletTaskType type) => null;

        public bool IsOver(TownletTaskType type) => false;
    }
}
