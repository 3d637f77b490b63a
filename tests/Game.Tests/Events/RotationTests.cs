/*
 * Tests the rotation in which race, storm and baby care take turns of one, two and three calendar
 * days. The tests move the clock with the game open, closed or in a level, and then ask the
 * rotation which turn runs and how long it lasts. Screens show whether the invitation or the
 * result came. A turn that the player joined holds the rotation until its result is taken, while
 * one that was not joined ends unseen.
 */
namespace Game.Tests;

public sealed class RotationTests() : HomeGame("level 37, day 3, date 2030-03-04 23:59, turn storm")
{
    private const string Storm = ActivityName.StreakStorm;

    private static GroupA Rotation => ActivityLoopManager.Instance.Rotation;

    [Theory]
    [InlineData("level 36, day 3", false)]
    [InlineData("level 37, day 2", false)]
    [InlineData("level 37, day 3", true)]
    public void It_opens_at_its_level_and_day(string player, bool runs)
    {
        StartAs($"{player}, rotation");
        string[] names = [ActivityName.PopularityRace, Storm, ActivityName.BabyCare];
        // The player's level and day decide whether exactly one of the three runs or none.
        Assert.Equal(runs ? 1 : 0, names.Count(name => !Rotation.SpecifyActivityIsOverTime(name)));
    }

    [Fact]
    public void A_turn_lasts_its_calendar_days_and_ends_unseen_for_who_did_not_join()
    {
        Apply("date 2030-03-05 23:59");
        // The storm began a minute before midnight on 4 March, and that minute counts as its first
        // day. So it ends at the midnight after 5 March, one minute from now.
        Assert.InRange(Rotation.GetSpecifyActivityRemainingTime(Storm).TotalSeconds, 59, 60);
        game.Play("later 61s, wait 1");
        Assert.Equal((false, false), (Rotation.NowIsActivity(Storm), StreakStormManager.Instance.IsEnable));
    }

    [Fact]
    public void Race_storm_and_baby_care_follow_one_another_and_each_invites_again()
    {
        (string Name, int Days, string Invitation)[] loop =
        [
            (ActivityName.PopularityRace, 1, nameof(PopularityRaceStartDialog)),
            (Storm, 2, nameof(StreakStormStartDialog)),
            (ActivityName.BabyCare, 3, nameof(BabyCareStartDialog)),
        ];
        StartAs("level 41, day 3, rotation");
        // The loop is gone through twice, since an invitation must also come when the same event
        // returns.
        foreach (var (name, days, invitation) in loop.Concat(loop))
        {
            game.Play($"until {invitation}");
            Assert.True(Rotation.NowIsActivity(name));
            // Part of the first day is already gone, so the time left is rounded up: 1.4 days
            // count as 2.
            Assert.Equal(days, Math.Ceiling(Rotation.GetSpecifyActivityRemainingTime(name).TotalDays));
            Restart($"later {days}d");
        }
    }

    [Theory]
    [InlineData("race", nameof(PopularityRaceStartDialog))]
    [InlineData("storm", nameof(StreakStormStartDialog))]
    [InlineData("baby", nameof(BabyCareStartDialog))]
    public void It_invites_after_a_lost_level_too(string turn, string invitation)
    {
        StartAs("level 40, day 3");
        game.Play("start");
        // The turn begins while the level is being played, so its invitation can come only after
        // the level is left.
        Apply($"turn {turn}");
        game.Play($"quit, until {invitation}");
    }

    [Theory]
    [InlineData("level 40, day 3, rush 1 Coin", "CoinRushDialog, StreakStormStartDialog")]
    [InlineData("level 40, day 3, rush 1 Coin, ladder 4", "CoinRushDialog, StreakWinDialog, StreakStormStartDialog")]
    public void An_invitation_comes_behind_any_number_of_popups(string player, string expected)
    {
        UIFormType[] counted =
            [UIFormType.CoinRushDialog, UIFormType.StreakWinDialog, UIFormType.StreakStormStartDialog];
        HashSet<UIFormType> met = [];
        StartAs(player);
        game.Play("answer-all, start");
        Apply("turn storm");
        // The callback returns false and so never stops the script. It serves to look at the open
        // forms while the script runs, because a popup may be answered and gone before the end.
        Assert.True(Script.Play(Host, "win-at-once, tap BtnHome, answer-all", frame: .1f, stop: () =>
        {
            met.UnionWith(counted.Where(IsOpen));
            return false;
        }));
        // Nothing is removed from the set, so its listing gives the order in which the popups were
        // first met.
        Assert.Equal(expected, string.Join(", ", met));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_level_a_day_meets_every_turn_whether_the_game_is_closed_at_night_or_never(bool closes)
    {
        string[] names = [ActivityName.PopularityRace, Storm, ActivityName.BabyCare];
        List<int> days = [];
        StartAs("level 40, day 3, rotation");
        for (var day = 0; day < 9; day++)
        {
            game.Play("answer-all, start, win-at-once, tap BtnHome, answer-all, wait 1");
            // Notes the place of the running turn in the list, or -1 if none runs.
            days.Add(Array.FindIndex(names, name => !Rotation.SpecifyActivityIsOverTime(name)));
            if (closes) Restart("later 1d");
            else game.Play("later 1d, wait 1");
        }
        // Nine days show a whole loop of six and the start of the next: one day of race, two of
        // storm, three of baby care.
        Assert.Equal([0, 1, 1, 2, 2, 2, 0, 1, 1], days);
    }

    /// <summary>
    /// Each row gives an event that was joined, the dialog with its result, and the taps that
    /// finish it.
    /// </summary>
    [Theory]
    [InlineData("race 2", nameof(PopularityRaceDialog), "tap PlayButton")]
    [InlineData("storm 7", nameof(StreakStormMainDialog), "tap Btn_Claim")]
    [InlineData("baby, baby-left 1, baby-hammers 1", nameof(BabyCareMainDialog), "strike, wait 12, tap CloseButton")]
    public void A_result_comes_at_home_once_and_the_turn_waits_for_it(string joined, string result, string taken)
    {
        // The turn runs out once while the player is at home and once inside a level, which she
        // then quits.
        foreach (var (there, home) in new[] { ("wait .1", "wait .1"), ("start", "quit") })
        {
            StartAs($"level 40, day 3, {joined}");
            game.Play($"{there}, later 3d, wait 1");
            // Read from the save after the turn's time is over, to learn which event still holds
            // the rotation.
            var name = GameEntry.Setting.GetObject<GroupAData>(GroupA.SaveKey)!.Now;
            // Three more days would be enough for another turn, yet the same one must still be
            // there when the result is shown.
            game.Play($"later 3d, wait 1, {home}, until {result}");
            Assert.True(Rotation.NowIsActivity(name));
            game.Play($"{taken}, gone {result}, wait 3");
            Assert.Equal((false, false), (Rotation.NowIsActivity(name), GameEntry.UI.HasUIForm(result)));
        }
    }

    /// <summary>
    /// The last chance is closed without being used. A day later the race that followed has ended
    /// as well, and that end must not bring the old dialog back.
    /// </summary>
    [Fact]
    public void A_last_chance_that_is_put_off_does_not_come_again_with_every_other_end()
    {
        StartAs("level 40, day 3, lives 3, baby, baby-left 1, baby-hammers 1");
        game.Play("later 3d, until BabyCareMainDialog, tap CloseButton, gone BabyCareMainDialog, later 1d, wait 2");
        Assert.False(IsOpen(UIFormType.BabyCareMainDialog));
    }

    [Fact]
    public void A_lost_record_or_a_wrong_clock_does_not_stop_it()
    {
        StreakStormManager.Instance.BeginMatch();
        Spoil(GroupA.SaveKey);
        Assert.Equal((true, true), (Rotation.NowIsActivity(Storm), StreakStormManager.Instance.IsMatching));

        // A clock set back by a year would leave a year on an end date taken as it stands. The
        // storm must still last two days at most.
        Restart("later -365d, day 3");
        Assert.InRange(Rotation.GetSpecifyActivityRemainingTime(Storm).TotalDays, 0.1, 2);
        Assert.InRange(StreakStormManager.Instance.GetLeftTime().TotalDays, 0.1, 2);

        Spoil(StreakStormManager.KeyStreakStormData);
        Assert.False(StreakStormManager.Instance.IsMatching);
        // Without the storm's record there is no match to wait for, so the rotation has moved on
        // and names the storm as the previous turn.
        Assert.Equal(Storm, GameEntry.Setting.GetObject<GroupAData>(GroupA.SaveKey)!.Pre);
    }

    private void Spoil(string key)
    {
        Host.Step();
        // Both the record and its spare are torn, so no readable copy is left to load.
        foreach (var copy in new[] { key, key + ".spare" }) game.App.Store.SetString(copy, "{ torn");
        Restart();
    }
}
