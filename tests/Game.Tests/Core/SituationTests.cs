/*
 * Checks the small language that sets up a player, a clock and a course of acts in one line. The
 * base class starts a game from the line given here, and tests read the result from the player's
 * model and the clock. Faults come out at three stages: a malformed line when the Situation is
 * built, an impossible value while the game goes home, and a failed act while it is played. The
 * first two throw FormatException, the last InvalidOperationException.
 */
namespace Game.Tests;

public sealed class SituationTests()
    : HomeGame("level 130, coins 7, lives 2, items 4:3, day 12, date 2031-12-31 23:00, zone 9")
{
    private static UserProxy User => ProxyManager.userProxy;

    [Fact]
    public void One_line_makes_the_player_and_her_clock()
    {
        Assert.Equal((130, 7, 2), (PuzzleMatchManager.CurrentLevel, User.Model.CoinCount, User.Model.LiveCount));
        Assert.Equal(3, BoosterHelper.GetStock(BoosterHelper.boosterTypeForGameBottom.Min()));
        Assert.Equal((12, 12), (User.UserActiveDay, UserLTManager.Instance.LT));
        // 23:00 in zone 9 is 14:00 in UTC.
        Assert.Equal((23, 14), (TimeUtils.Now.Hour, game.App.Clock.UtcNow.Hour));
    }

    [Fact]
    public void Time_passes_in_the_running_game_and_while_it_is_closed()
    {
        // Sixteen minutes are enough for one life, but not for two: 2 becomes 3.
        Apply("later 16m");
        Assert.Equal(3, User.Model.LiveCount);
        // From 23:16 on December 31, 25 hours lead to 00:16 on January 2. Two midnights have
        // passed, so day 12 becomes day 14, while the lives stop at 5 and the coins stay.
        Restart("later 1d 1h");
        Assert.Equal((new DateTime(2032, 1, 2), 0), (TimeUtils.Now.Date, TimeUtils.Now.Hour));
        Assert.Equal((14, 5, 7), (User.UserActiveDay, User.Model.LiveCount, User.Model.CoinCount));
    }

    [Theory]
    [InlineData("offline")]
    [InlineData("service Store Failing")]
    [InlineData("speed 0")]
    public void Who_begins_in_the_same_window_finds_the_device_in_order(string trouble)
    {
        // The trouble is set for the first player only. The one who begins by start-as must reach
        // StoreSheet and be connected again.
        game.Play($"{trouble}, start-as level 6, order 6, until StoreSheet");
        Assert.True(game.App.Connected);
    }

    /// <summary>
    /// These lines are refused by the constructor alone, without a game. A misspelled word is
    /// answered with the nearest known one, a wrong argument with the form that the word takes.
    /// </summary>
    [Theory]
    [InlineData("levle 3", "no word \"levle\"; is it \"level\"")]
    [InlineData("level", "level <number>")]
    [InlineData("level 3 4", "level <number>")]
    [InlineData("level three", "\"three\" is no whole number")]
    [InlineData("later 3", "later <spans>")]
    [InlineData("later 3x", "d, h, m or s")]
    [InlineData("date 2030-13-41", "2030-12-24")]
    [InlineData("language Klingon", "language <name>\": \"Klingon\" is none of Unspecified, ChineseSimplified")]
    public void A_wrong_line_is_refused_with_the_right_form(string line, string told) =>
        Assert.Contains(told, Assert.Throws<FormatException>(() => new Situation(line)).Message);

    [Theory]
    [InlineData("tap TaskBnt", "Nothing that is shown has the name \"TaskBnt\"; is it \"TaskBtn\"")]
    [InlineData("tap TaskDialog", "The form TaskDialog is not open.")]
    [InlineData("tap MainPageUI", "The form MainPageUI is open, but only a node in it answers to a tap.")]
    public void An_act_that_can_not_happen_tells_why(string act, string told)
    {
        // The failed act goes with one expected error. Each case has its own instance, so the
        // number does not carry over to other tests.
        ExpectedErrors = 1;
        Assert.Contains(told, Assert.Throws<InvalidOperationException>(() => game.Play(act)).Message);
    }

    /// <summary>
    /// These lines are well formed, but the game's data contradicts them. In the first, level 45 is
    /// past 37 but the day is not given; the second gives day 3 and so gets as far as the check of
    /// the stage.
    /// </summary>
    [Theory]
    [InlineData("level 45, chapter 4, baby 0", "\"baby 0\" is impossible here: The rotation needs level 37 and day 3")]
    [InlineData("level 45, day 3, baby 9", "\"baby 9\" is impossible here: The stages are 1 to")]
    [InlineData("chapter 77, tasks 2", "\"chapter 77\" is impossible here: There is no chapter 77")]
    [InlineData("items 4:1 4711:3", "There is no item 4711")]
    public void An_impossible_word_stops_the_start(string line, string told)
    {
        // Building the host must succeed, as it stands outside the assertion; the refusal comes
        // from GoHome.
        using var other = new GameHost(null, printed: LogLevel.Off, situation: line);
        Assert.Contains(told, Assert.Throws<FormatException>(() => other.GoHome()).Message);
    }

    /// <summary>
    /// A misspelled word or an impossible start-as inside an act is reported as
    /// InvalidOperationException, unlike the same mistake in a starting line.
    /// </summary>
    [Theory]
    [InlineData("tap 3MatchBtm", "\"3MatchBtm\"; is it \"3MatchBtn\"")]
    [InlineData("tapp 3MatchBtn", "no word \"tapp\"; is it \"tap\"")]
    [InlineData("open SettingsUI", "no UIFormType \"SettingsUI\"; is it \"SettingUI\"")]
    [InlineData("start-as levle 6", "is it \"level\"")]
    [InlineData("start-as chapter 77", "\"chapter 77\" is impossible here")]
    public void An_act_that_fails_tells_why(string act, string told)
    {
        using var other = new GameHost(null, printed: LogLevel.Off, situation: "level 6");
        other.GoHome();
        Assert.Contains(told, Assert.Throws<InvalidOperationException>(() => other.Play(act)).Message);
    }
}
