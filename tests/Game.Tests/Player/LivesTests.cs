/*
 * Checks the clock arithmetic of lives and timed boosters across play, restarts and time away. A
 * player holds up to 5 refilled lives and gets one back per 900 s; unlimited lives suspend that
 * refill. Play lets time pass in the running game, while Restart closes it for the given seconds
 * and starts it again. Most tests then compare Shown, the number of lives together with the
 * countdown text.
 */
namespace Game.Tests.Player;

public sealed class LivesTests : PlayerGame
{
    private static (int Lives, string CountDown) Shown =>
        (Player.Model.LiveCount, Lives.ShowCD() ? Lives.CountDown : "full");

    /// <summary>
    /// After 780 s of play 120 s are left. 940 s away bring one life and use 820 s of the next
    /// refill, leaving 01:20; 1100 s bring two and leave 13:40.
    /// </summary>
    [Theory]
    [InlineData(0, 2, "02:00")]
    [InlineData(940, 3, "01:20")]
    [InlineData(1100, 4, "13:40")]
    [InlineData(2000, 5, "full")]
    [InlineData(1e9, 5, "full")]
    public void Lives_come_back_while_the_game_is_closed_and_only_once(double away, int lives, string countDown)
    {
        Player.AddLive(-3);
        Play(780);
        Restart(away);
        Assert.Equal((lives, countDown), Shown);
        Restart();
        Assert.Equal((lives, countDown), Shown);
    }

    /// <summary>
    /// Type 1 is a running refill with 800 s left, type 2 a spell of unlimited lives with 3600 s
    /// left. In the fourth case 4500 s end the spell, the remaining 900 s bring a life after 800,
    /// and 100 s count towards the next: 13:20. A clock set back takes nothing away.
    /// </summary>
    [Theory]
    [InlineData(1, 100, 2, "11:40")]
    [InlineData(1, 900, 3, "13:20")]
    [InlineData(2, 900, 2, "45:00")]
    [InlineData(2, 4500, 3, "13:20")]
    [InlineData(2, -900, 2, "60:00")]
    public void A_save_of_rests_goes_on_where_it_stood(int countdown, double away, int lives, string countDown)
    {
        Player.AddLive(-3);
        var now = App.Current.Clock.UtcNow;
        Restart(away, saved =>
        {
            // With the current key gone, the start has to fall back on the older ones written
            // below.
            saved.Delete("NextLifeAt");
            saved.SetInt("kLiveCountingDownType", countdown);
            saved.SetFloat("kLiveNoFullCountDown", 800);
            saved.SetFloat("kLiveNoConsumeCountDown", 3600);
            saved.SetLong("kLivePauseTimeUtc", now.Ticks);
            saved.SetFloat("num_candy_boosters_lefttime_state8", 7200);
            saved.SetLong("BoardBoosterPasueTimeUtc", TimeUtils.GetTimeStamp(now, true));
        });
        Restart();
        Assert.Equal((lives, countDown), Shown);
        Assert.Equal(7200 - Math.Max(0, away),
            BoosterHelper.GetTimelimitBoardBooster(BoosterType.BoardColorBomb));
    }

    [Fact]
    public void A_life_that_has_just_come_back_does_not_come_again_after_a_kill()
    {
        Play(3);
        Player.AddLive(-3);
        Play(902);
        Restart();
        Assert.Equal((3, "14:58"), Shown);
    }

    /// <summary>
    /// 500 s of the refill are left when 40 + 60 s of unlimited lives begin. Of the 700 s away 600
    /// count for the refill: one life, then 100 s of the next.
    /// </summary>
    [Fact]
    public void The_refill_rests_during_unlimited_lives_however_often_they_are_lengthened()
    {
        Player.AddLive(-3);
        Play(400);
        Grant("101:40,101:60");
        Restart(700);
        Assert.Equal((3, "13:20"), Shown);
    }

    [Theory]
    [InlineData(false, 4, "15:00")]
    [InlineData(true, 5, "90:00")]
    public void A_level_that_was_left_costs_a_life_once_unless_lives_became_unlimited(bool unlimited, int lives,
        string countDown)
    {
        Player.SetReadyToMinusLive(true);
        if (unlimited) Grant("101:5400");
        Restart();
        // A second start shows that the mark of the left level was cleared with the first charge.
        Restart();
        Assert.Equal((lives, countDown), Shown);
    }

    [Fact]
    public void Lives_that_were_granted_quietly_are_neither_topped_nor_taken_by_the_refill()
    {
        Player.AddLive(-1);
        // This makes 7 lives, above the limit of 5, and the long absence must not cut them back.
        Player.AddLive(3, notify: false);
        Restart(5000);
        Assert.Equal((7, "full"), Shown);
    }

    [Fact]
    public void Lives_come_back_while_the_computer_sleeps_with_the_window_open()
    {
        Player.AddLive(-2);
        Play(5);
        // Moves the date without playing frames. 5 + 1000 + 5 s give one life and 110 s of the
        // next refill, so 13:10 is left.
        App.Current.Clock.ShiftDate(TimeSpan.FromSeconds(1000));
        Play(5);
        Assert.Equal((4, "13:10"), Shown);
    }

    [Theory]
    [InlineData(102, BoosterType.BoardHorizontalBomb, 100, 493)]
    [InlineData(103, BoosterType.BoardVerticalBomb, 100, 493)]
    [InlineData(107, BoosterType.DoubleReward, 700, 0)]
    public void A_timed_booster_loses_only_the_time_since_it_was_granted(int item, BoosterType type,
        double away, int left)
    {
        // The session is already longer than the 600 s granted, so time counted from its start
        // would use up the booster at once.
        Play(3000);
        Grant($"{item}:600");
        Play(7);
        Restart(away);
        Assert.Equal((left, false),
            (BoosterHelper.GetTimelimitBoardBooster(type), BoosterHelper.HasDoubleRewardBooster()));
    }

    /// <summary>
    /// The total must not depend on the frame length, so rounding per frame would show here.
    /// </summary>
    [Theory]
    [InlineData(1 / 144f)]
    [InlineData(1 / 60f)]
    public void A_minute_takes_a_minute_whatever_was_granted_and_however_fast_the_display_is(float frame)
    {
        Grant("101:86400,102:86400");
        Play(60, frame);
        Assert.Equal(("1439:00", 86340),
            (Lives.CountDown, BoosterHelper.GetTimelimitBoardBooster(BoosterType.BoardHorizontalBomb)));
    }

    /// <summary>
    /// Of two uses the free horizontal bomb covers one and the other is charged, 3 to 2. The colour
    /// bomb wasn't taken along, so its stock stays.
    /// </summary>
    [Fact]
    public void Only_board_boosters_that_are_not_free_are_charged()
    {
        Grant("9:3,11:3,12:3,104:60");
        BoosterHelper.TakeAlong([BoosterType.BoardHorizontalBomb, BoosterType.BoardRoundBomb]);
        BoosterHelper.AddFreeBoardBooster(BoosterType.BoardHorizontalBomb);
        BoosterHelper.AddFreeBoardBooster(BoosterType.BoardColorBomb);
        BoosterHelper.UseBoardBooster();
        BoosterHelper.UseBoardBooster();
        Assert.Equal([2, 3, 3],
            new[] { BoosterType.BoardHorizontalBomb, BoosterType.BoardRoundBomb,
                BoosterType.BoardColorBomb }.Select(BoosterHelper.GetStock));
    }
}
