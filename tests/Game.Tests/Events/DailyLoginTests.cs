/*
 * Plays the daily login gift against a clock that the tests move and a network time they supply,
 * and checks which visits pay and when the dialog shows. Many of the tests go through Visit, which
 * lets time pass and claims straight from the manager; the others tap the dialog itself.
 * AskNetwork hands over one network time and then puts the shared NTPManager back to trusting the
 * device with no query set.
 */
namespace Game.Tests.Events;

public sealed class DailyLoginTests() : HomeGame("level 30, daily, coins 0")
{
    private const string Source = "DailyLoginGiftPack";

    private static DailyLoginManager Login => DailyLoginManager.Instance;

    /// <summary>
    /// A null result means that nothing could be claimed at that moment. The change and its short
    /// wait are played first, so the claim sees the new time.
    /// </summary>
    private DailyClaim? Visit(string change)
    {
        game.Play($"{change}, wait .1");
        return Login.Claim();
    }

    /// <summary>The next question is answered so, and no later one.</summary>
    private void AskNetwork(DateTime time, string before = "wait .1")
    {
        var network = NTPManager.Instance;
        // The query and the distrust must both stand before the play starts, because the time
        // service may ask while the 601 seconds pass. The answer is a fixed value worked out by
        // the caller beforehand, so it does not move on with that wait.
        network.TrustDeviceWhenUnanswered = false;
        network.Query = (_, _) => Task.FromResult<DateTime?>(time);
        game.Play($"{before}, wait 601");
        game.Host.Await(() => network.TryGetLatestUtcTime(out _));
        network.Query = null;
        network.TrustDeviceWhenUnanswered = true;
    }

    [Fact]
    public void Sixty_visits_with_gaps_and_kills_pay_every_day_and_chest_once()
    {
        var paid = 0;
        for (var visit = 0; visit < 60; visit++)
        {
            // Gaps of four days come at visits 8, 17, 26 and so on, and the day still goes on as
            // visit % 7: a missed day does not start the week again.
            Assert.Equal(visit % 7, Visit(visit % 9 == 8 ? "later 4d" : visit > 0 ? "later 1d" : "later 1h")?.Day);
            if (visit % 29 == 4)
            {
                // The restarts come after visits 4 and 33. Coins are added up before each one, and
                // the final sum adds only what was logged since the last.
                paid += CoinsFrom(Source);
                Restart();
            }
            Assert.Null(Visit("later 1m"));
        }
        // Sixty days are eight weeks of 1400 and four days more, which bring 100, and two chest
        // rounds of 1500: 11200 + 100 + 3000 = 14300.
        const int week = 100 + 300 + 1000, round = 200 + 300 + 400 + 600;
        Assert.Equal((8 * week + 100 + 2 * round, 60), (paid + CoinsFrom(Source), Login.RoundStart));
    }

    [Fact]
    public void A_device_that_was_a_year_ahead_brings_no_day_twice_and_locks_nobody_out_when_the_network_knows_better()
    {
        Assert.NotNull(Visit("later 1m"));
        Assert.NotNull(Visit("later 365d"));
        AskNetwork(App.Current.Clock.UtcNow.AddDays(-365));
        // The network has taken the 365 days back, so this is again the day of the first claim.
        // The clock starts about noon, so twelve hours more lead just past midnight to a new day.
        // Flying three hours back returns to the evening before, and 27 hours from there pass the
        // claimed day and reach the next.
        Assert.Null(Visit("later 1m"));
        Assert.NotNull(Visit("later 12h"));
        Assert.Null(Visit("travel -3"));
        Assert.NotNull(Visit("later 27h"));
    }

    [Theory]
    [InlineData(20)]
    [InlineData(44)]
    [InlineData(500)]
    public void A_clock_that_was_once_ahead_takes_no_later_gift_whether_or_not_there_is_a_network(int hours)
    {
        var clock = App.Current.Clock;
        clock.ShiftDate(TimeSpan.FromHours(hours));
        Assert.NotNull(Visit("wait 5"));
        clock.ShiftDate(TimeSpan.FromHours(-hours));
        // The answer is computed before "later 1d" is played, so the added day makes it fit the
        // device's date once that day has passed.
        AskNetwork(clock.DeviceUtc.AddDays(1), "later 1d");
        // Whether this claim pays depends on the hours, so its result is left unchecked; only the
        // nine evenings after it must each pay.
        Login.Claim();
        for (var evening = 0; evening < 9; evening++)
        {
            if (evening % 3 == 0) AskNetwork(clock.DeviceUtc.AddDays(1), "later 1d");
            else game.Play("later 1d");
            Assert.NotNull(Visit("wait 5"));
        }
    }

    [Fact]
    public void A_clock_that_is_hours_ahead_at_each_start_takes_no_gift_whether_or_not_there_is_a_network()
    {
        var (clock, day, ahead) = (App.Current.Clock, TimeSpan.FromDays(1), TimeSpan.FromHours(14));
        for (var evening = 0; evening < 9; evening++)
        {
            clock.ShiftDate(day + ahead);
            clock.Skip(day);
            clock.Machine = new MachineTime(evening, TimeSpan.Zero);
            if (evening % 2 == 0) AskNetwork(clock.DeviceUtc - ahead);
            // The claim is tried with the clock 14 hours ahead and, if that gave nothing, again
            // with the clock set right. One of the two has to pay.
            var first = Visit("wait 5");
            clock.ShiftDate(-ahead);
            // The evening before, nobody could know better yet, and took this one's gift.
            if (evening != 2) Assert.NotNull(first ?? Visit("wait 5"));
        }
    }

    [Fact]
    public void It_comes_at_midnight_to_a_player_who_stays_at_home_also_after_days_asleep_without_a_network()
    {
        game.Play("answer-all, later 11h 59m, wait 5");
        Assert.False(IsOpen(UIFormType.DailyLoginActivityDialog));
        game.Play("wait 60, until DailyLoginActivityDialog, wait .5, answer-all");
        // The ten minutes make up for the 601 seconds that AskNetwork lets pass after this value
        // is computed.
        AskNetwork(App.Current.Clock.UtcNow.AddMinutes(10));
        game.Play("later 3d, until DailyLoginActivityDialog");
    }

    [Fact]
    public void It_comes_once_at_the_networks_midnight_which_is_a_fraction_of_a_second_from_the_devices()
    {
        Assert.NotNull(Visit("later 11h 30m"));
        AskNetwork(App.Current.Clock.UtcNow.AddSeconds(500.3));
        // From 23:30 the ten minutes of asking and these 25 lead to about 00:05, behind both
        // midnights. If each midnight counted as a day, the visit after it would pay too.
        Assert.NotNull(Visit("wait 1500"));
        Assert.Null(Visit("wait 60"));
    }

    [Fact]
    public void It_follows_yesterdays_which_was_still_open_in_the_morning()
    {
        // Twenty hours from noon lead to the next morning with the old dialog still open. The step
        // "gone" has to come before the second "until", which the old dialog would otherwise
        // satisfy.
        game.Play("until DailyLoginActivityDialog, wait .5, later 20h, wait 2, tap CollectButton, "
            + "gone DailyLoginActivityDialog, until DailyLoginActivityDialog, wait .5, tap CollectButton, wait 6");
        Assert.Equal((2, false), (Login.DailyLoginData.totalLoginDays, IsOpen(UIFormType.DailyLoginActivityDialog)));
    }

    [Fact]
    public void It_comes_once_however_often_the_hub_asks()
    {
        game.Play("until DailyLoginActivityDialog, wait .5");
        Login.CheckShowDailyLoginDialog();
        // The six seconds give a second dialog, had one been queued, time to appear.
        game.Play("wait .3, tap CollectButton, wait 6");
        Assert.Equal((100, false), (Coins, IsOpen(UIFormType.DailyLoginActivityDialog)));
    }

    [Fact]
    public void A_time_that_comes_late_opens_it_over_no_story()
    {
        game.Play("until DailyLoginActivityDialog, wait .5, tap CollectButton, gone DailyLoginActivityDialog, wait 3");
        // With no query and no trust in the device the new day stays unknown until the story is
        // open. The gift then counts as due, but must wait.
        NTPManager.Instance.TrustDeviceWhenUnanswered = false;
        Apply("later 1d");
        game.Play("enter-story, wait 4");
        NTPManager.Instance.TrustDeviceWhenUnanswered = true;
        game.Play("wait 2");
        Assert.Equal((true, false), (Login.TodayCanPop, IsOpen(UIFormType.DailyLoginActivityDialog)));
    }

    [Fact]
    public void An_unclaimed_day_comes_again_and_a_kill_during_the_show_keeps_day_and_chest()
    {
        Apply("daily 4");
        Restart();
        // The restart follows .1 seconds after the tap, so the 300 for the day and the 200 for the
        // chest must be saved at the tap and not when the show ends.
        game.Play("until DailyLoginActivityDialog, wait .5, tap CloseButton, wait .1");
        Restart();
        game.Play("wait .5");
        Assert.Equal((300 + 200, false), (Coins, IsOpen(UIFormType.DailyLoginActivityDialog)));
    }
}
