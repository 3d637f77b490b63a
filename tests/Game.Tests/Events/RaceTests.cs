/*
 * Tests the race of the player against four robots: how places are ranked, how robots move by the
 * clock, when the race is offered and closed, and how its cups are paid. Situation strings set the
 * player's levels and those of the rivals, and the tests then go through the screens or call
 * PopularityRaceManager directly. A race of the manager runs from Enrol over wins to IsEnd, then
 * to ClaimReward or NextStage, which opens the way to the next Enrol. Coins due are worked out
 * before the step that pays them, because the reward depends on the current stage and rank.
 */
using static LumoGame.PopularityRaceRobot.Difficulty;

namespace Game.Tests;

public sealed class RaceTests() : HomeGame("level 41, day 3, race")
{
    private static PopularityRaceManager Race => PopularityRaceManager.Instance;

    private static List<PopularityRaceRobot> Robots => Race.Data!.Robots;

    private static PopularityRacePanel Panel =>
        GameEntry.UI.GetUIForm(UIFormType.PopularityRaceDialog)!.Node.Find<PopularityRacePanel>()!;

    /// <summary>
    /// Ranks count from zero, so rank 1 is the second place. A rank without coins gives 0.
    /// </summary>
    private static int CoinsOf(int rank) =>
        Race.GetRewardList(rank).Find(item => item.rewardID == Constant.Item.Coin)?.rewardNum ?? 0;

    private static void Win() => new RaceLevels().BookWin(new WonLevel(41, 0, 0, false));

    /// <summary>
    /// The player has index 2 and the four rivals are 0, 1, 3 and 4. Five levels are the goal, and
    /// the third arrival ends the race.
    /// </summary>
    [Fact]
    public void Places_go_by_arrival_then_by_levels_and_ties_to_the_player()
    {
        (string Changes, string Lanes, bool Over)[] cases =
        [
            ("race", "21304", false),
            ("race 2, rivals 3 2 2 4", "40213", false),
            ("race 4, rivals 0 0 0 5, rivals 5 0 0 5, rivals 5 5 0 5", "40123", true),
            ("race 4, rivals 5 4 5 0, cheat race-progress", "30214", true),
        ];
        foreach (var (changes, lanes, over) in cases)
        {
            game.Play(changes);
            Assert.Equal((lanes, over),
                (string.Concat(Race.GetSortPlayerList().Select(entrant => entrant.Index)), Race.IsEnd));
        }
    }

    /// <summary>
    /// A robot gains a level after its NeedTime, and an advert shown to the player holds the clock
    /// back for it.
    /// </summary>
    [Fact]
    public void Robots_climb_by_the_clock_wait_for_adverts_and_catch_up_after_a_kill()
    {
        var first = Robots.MinBy(robot => robot.NeedTime)!;
        var needs = first.NeedTime;
        ActivityEventManager.OnRewardedAdDisplayedEvent();
        // Without the advert the level would be due by now. With it the robot still stands at zero
        // 51 seconds past its time and has moved about 11 seconds later.
        game.Play($"later {needs + 50}s, wait 1.1");
        Assert.Equal(0, first.PassLevels);
        game.Play("later 10s, wait 1.1");
        Assert.Equal(1, first.PassLevels);

        // Eleven hours let the robots finish while the game is closed, and the loss is booked on
        // the way home without a tap.
        Restart("later 11h");
        Assert.False(Race.IsRacing, "the lost race is taken on coming home");
        Assert.Equal((1, 1), (Race.Data!.Stage, Race.Data.ConsecutiveFailCount));
    }

    /// <summary>
    /// The player closes the invitation without joining. Both the cell at home and the offer in the
    /// level dialog must still be there, and three minutes after 23:57 the day is over.
    /// </summary>
    [Fact]
    public void It_is_offered_until_its_day_is_over()
    {
        StartAs("level 41, day 3, date 2030-03-04 23:57, rotation");
        game.Play("until PopularityRaceStartDialog, wait 1, key Escape, gone PopularityRaceStartDialog, tap 3MatchBtn");
        game.Play("until LevelGoalDialog, wait 1");
        Assert.Equal((true, true),
            (PopularityRaceCell.Instance!.Node.Active, App.Current.AllShown("JoinEvent").Any()));
        game.Play("later 3m, wait 2");
        Assert.False(PopularityRaceCell.Instance.Node.Active);
    }

    [Theory]
    [InlineData("race 2")]
    [InlineData("race 5")]
    public void Its_entry_tells_the_time_that_is_left_also_when_the_result_waits(string race)
    {
        StartAs($"level 41, day 3, date 2030-03-04 22:30, {race}");
        // At 22:30 an hour and a half is left until midnight, so the timer reads 01:30 or 01:29.
        // With five levels done the race is over, yet the time goes on being shown.
        Assert.Matches("^01:[23]", PopularityRaceCell.Instance!.Get<HomeEntry>()!.Timer.Time!.Text);
    }

    /// <summary>
    /// Nine hours west, 05:00 on 4 March becomes 20:00 on the evening before. The race still ends
    /// at the midnight after 4 March, which is then 28 hours away.
    /// </summary>
    [Fact]
    public void A_journey_west_on_the_third_day_leaves_the_first_race_alone()
    {
        StartAs("level 41, day 3, date 2030-03-04 05:00, race 2");
        game.Play("travel -9, wait 1.1");
        Assert.Equal((2, 2), (ProxyManager.userProxy.UserActiveDay, Race.Data!.PassLevels));
        Assert.InRange(PopularityRaceManager.SecondsLeft(), 24 * 3600, 29 * 3600);
        Assert.True(PopularityRaceCell.Instance!.Node.Active);
    }

    [Fact]
    public void The_level_that_is_played_over_midnight_still_counts()
    {
        StartAs("level 41, day 3, date 2030-03-04 23:55, race 4, rivals 0 0 0 5");
        game.Play("start, later 6m, wait 1, win-at-once, tap BtnHome, until ClaimButton");
        // The rival with five levels arrived first, so the win makes the player second, which is
        // rank 1.
        var due = Coins + CoinsOf(1);
        game.Play("tap ClaimButton, settle 3MatchBtn");
        Assert.Equal((due, false), (Coins, Race.IsEnable));
    }

    /// <summary>
    /// The strength of the robots is drawn at Enrol, so each change is looked for after a lost race
    /// and a new enrolment.
    /// </summary>
    [Fact]
    public void The_field_gets_easier_after_losses_and_even_after_a_purchase()
    {
        game.Play("race 0 2");
        Assert.Contains(Robots, robot => robot.Mode == Powerful);
        for (var losses = 0; losses < 2; losses++)
        {
            // Three rivals beyond the goal end the race while the player has no level, which makes
            // it a loss.
            game.Play("rivals 7 7 7 0");
            Race.NextStage();
            Race.Enrol();
            Assert.DoesNotContain(Robots, robot => robot.Mode == Powerful);
        }
        var row = GameEntry.DataTable.Row<DRRacing>(2)!;
        Assert.All(Robots, robot => Assert.True(robot.NeedTime >= row.TargetOrdinaryRobotMinSeconds));

        EventManager.Instance.NotifyEvent(Constant.Event.PaymentWhenSucceed,
            new PurchaseEventArgs("any", Price: 4.99m));
        game.Play("rivals 7 7 7 0");
        Race.NextStage();
        Race.Enrol();
        Assert.All(Robots, robot => Assert.Equal(Ordinary, robot.Mode));
    }

    [Fact]
    public void The_bubble_that_tells_the_prize_takes_no_tap_from_the_level_button()
    {
        StartAs("level 41, day 3, race-day");
        game.Play("tap PopularityRaceCell, tap JoinButton, tap submitButton, until BoxRewardTipsDialog, wait 1");
        var button = Panel.playButton.Node;
        // Taps the place on the screen where the button's centre lies, so a bubble that caught
        // taps there would get this one.
        Host.Tap(button.ToScreen(button.Rect.Center));
        game.Play("until LevelGoalDialog");
        Assert.False(IsOpen(UIFormType.BoxRewardTipsDialog));
    }

    [Fact]
    public void A_cup_is_paid_once_whatever_is_tapped_and_whenever_the_game_is_killed()
    {
        game.Play("rivals 5 0 0 0, cheat race-progress");
        var wanted = Coins + CoinsOf(1);
        Restart();
        game.Play("until ClaimButton");
        var button = Panel.lanes[2].claim.claimButton;
        // Two clicks with no frame between them reach the button before the screen can react, and
        // the cup must still be paid once.
        button.Click();
        button.Click();
        game.Play("wait .1");
        Restart();
        game.Play("tap PlayButton, gone PopularityRaceDialog");
        Assert.Equal((wanted, 2, false), (Coins, Race.Data!.Stage, Race.IsRacing));
    }

    [Fact]
    public void Every_race_that_runs_past_midnight_is_closed_and_a_broken_record_does_not_hold_the_turn()
    {
        var rotation = ActivityLoopManager.Instance.Rotation;
        for (var day = 0; day < 2; day++)
        {
            game.Play("race 1, later 1d, wait 1");
            // Tells the rotation that dialogs may be shown, after which the result of the race
            // that ran out waits behind the play button.
            rotation.OnHandleDialogShow(true);
            game.Play("tap PlayButton, gone PopularityRaceDialog, wait 1");
            Assert.False(Race.IsEnable);
        }

        game.Play("race 1");
        // Three robots instead of four make the record invalid, and after the restart it must not
        // count as a running race.
        Robots.RemoveAt(0);
        Race.Save();
        game.Play("wait .1");
        Restart();
        Assert.False(Race.IsRacing);
    }

    [Fact]
    public void In_sixty_days_the_race_comes_back_and_every_cup_is_paid_once()
    {
        // The fixed seed makes the same kills, losses and claims come back in every run.
        var (dice, cups, raceDays) = (new Random(5), 0, 0);
        for (var day = 0; day < 60; day++)
        {
            // Other events may pay at the first start of a day.
            var killsToday = Race.IsEnable && dice.Next(5) == 0;
            if (killsToday) Restart();
            raceDays += Race.IsEnable ? 1 : 0;
            for (var round = 0; round < 4 && (Race.IsRacing || Race.Enrol()); round++)
            {
                if (dice.Next(4) == 0) game.Play("rivals 99 99 99 0");
                while (!Race.IsEnd) Win();
                // Must be read before the claim and before NextStage, since the stage decides the
                // reward.
                var wanted = Coins + CoinsOf(Race.GetPlayerRank());
                cups += Race.CanClaim ? 1 : 0;
                // In about half of the rounds the cup is left unclaimed, and NextStage has to pay
                // it.
                if (dice.Next(2) == 0) Race.ClaimReward();
                if (killsToday) Restart();
                Race.NextStage();
                Assert.False(Race.ClaimReward());
                Assert.Equal(wanted, Coins);
            }
            Apply("later 1d");
            Calendar.Instance.Look();
        }
        // The race takes one day of a loop of six, so sixty days hold at least ten. A race day
        // brings at most three cups.
        Assert.InRange(raceDays, 10, 60);
        Assert.InRange(cups, raceDays, 3 * raceDays);
    }
}
