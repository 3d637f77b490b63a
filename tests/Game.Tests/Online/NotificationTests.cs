/*
 * Checks at what times notices are drawn, which of them are scheduled when the player leaves, and
 * how shown and tapped ones are counted on return. Prepare hands the game a LocalNotifications and
 * keeps it in center, where the tests look up what is scheduled. Pausing the app schedules,
 * resuming it cancels and counts, and moving the clock in between makes notices fall due.
 */
namespace Game.Tests.Online;

public class NotificationTests() : HomeGame
{
    private const int LivesBack = 1, SecondDay = 3, Lunch = 5, Gift = 6, Wheel = 8;

    private LocalNotifications center = null!;

    protected override void Prepare(GameHost game) =>
        OutsideServices.Instance.Notifications = center = new LocalNotifications();

    /// <summary>
    /// Lunch lies between 12:15 and 13:45. Leaving at 13:15:30 moves its start to the next full
    /// minute, 13:16, and leaving at 13:50 moves the whole window to the next day, written 1.12:15.
    /// untilFull is in seconds: 21:40 and 3600 give 22:40.
    /// </summary>
    [Theory]
    [InlineData(Lunch, "08:00:00", 1, 0, "12:15", "13:45")]
    [InlineData(Lunch, "13:15:30", 1, 0, "13:16", "13:45")]
    [InlineData(Lunch, "13:45:00", 1, 0, "13:46", "13:46")]
    [InlineData(Lunch, "13:50:00", 1, 0, "1.12:15", "1.13:45")]
    [InlineData(SecondDay, "20:00:00", 1, 0, "1.17:30", "1.19:30")]
    [InlineData(SecondDay, "19:00:00", 2, 0, "19:01", "19:30")]
    [InlineData(LivesBack, "09:05:00", 1, 3600, "10:30", "10:30")]
    [InlineData(LivesBack, "09:00:00", 1, 0, "09:30", "09:30")]
    [InlineData(LivesBack, "21:40:00", 1, 3600, "22:40", "22:40")]
    public void A_row_fires_in_its_window(int id, string leftAt, int day, int untilFull, string earliest, string latest)
    {
        var today = TimeUtils.GetToday();
        var times = new NotificationTimes(today + TimeSpan.Parse(leftAt), day, untilFull, game.App.Looks);
        var row = NotificationManager.Instance.FindNotification(id)!;
        // The exact ends of the window are compared, so both must be drawn. Lunch has 91 minutes,
        // and if each is equally likely, 2000 draws practically never miss one.
        var drawn = Enumerable.Range(0, 2000).Select(_ => times.GenerateFireTime(row) - today).ToList();
        Assert.Equal((TimeSpan.Parse(earliest), TimeSpan.Parse(latest)), (drawn.Min(), drawn.Max()));
    }

    /// <summary>
    /// A single minute, 7h 29m against 7h 30m, decides whether the second day's notice is still
    /// scheduled. Lunch is left out when the player has no lives.
    /// </summary>
    [Theory]
    [InlineData("later 1d 7h 29m", SecondDay, true)]
    [InlineData("later 1d 7h 30m", SecondDay, false)]
    [InlineData("later 2d", SecondDay, false)]
    [InlineData("date 2030-03-04 13:00", Lunch, true)]
    [InlineData("date 2030-03-04 13:00, lives 0", Lunch, false)]
    [InlineData("level 2", Gift, true)]
    [InlineData("level 2", Wheel, true)]
    public void Leaving_schedules_only_what_still_makes_sense(string change, int id, bool scheduled)
    {
        Apply(change);
        game.App.Pause(true);
        Assert.Equal(scheduled, center.Scheduled.Any(notice => notice.Id == id));
    }

    [Fact]
    public void Coming_back_counts_what_was_shown_and_cancels_the_rest()
    {
        var titles = new List<string>();
        for (var visit = 0; visit < 3; visit++)
        {
            game.App.Pause(true);
            titles.AddRange(center.Scheduled.Where(notice => notice.Id == LivesBack).Select(notice => notice.Title));
            // The date moves while the app is paused, so the notice due after 30 minutes counts as
            // shown on return.
            game.App.Clock.ShiftDate(TimeSpan.FromMinutes(31));
            game.App.Pause(false);
            Assert.Empty(center.Scheduled);
        }
        // The day's limit is two, and the texts take turns.
        Assert.Equal((2, 2), (titles.Count, titles.Distinct().Count()));
    }

    [Fact]
    public void A_tap_is_reported_once_and_the_list_outlasts_the_run()
    {
        game.App.Pause(true);
        var tapped = center.Scheduled.Single(notice => notice.Id == LivesBack);
        // The notice was scheduled in the run before, and its tap is reported in the new one.
        // Resuming once more after GoHome must not report it again.
        Restart("later 31m");
        center.Tap(tapped);
        game.GoHome().App.Pause(false);
        Assert.Equal(["show", "click"],
            EventLog.Named("noti_status").Where(entry => $"{entry.Values["type"]}" == $"{LivesBack}")
            .Select(entry => entry.Values["action"]));
    }
}
