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
        Assert.Equal((23, 14), (TimeUtils.Now.Hour, game.App.Clock.UtcNow.Hour));
    }

    [Fact]
    public void Time_passes_in_the_running_game_and_while_it_is_closed()
    {
        Apply("later 16m");
        Assert.Equal(3, User.Model.LiveCount);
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
        game.Play($"{trouble}, start-as level 6, order 6, until StoreSheet");
        Assert.True(game.App.Connected);
    }

    [Theory]
    [InlineData("levle 3", "no word \"levle\"")]
    [InlineData("level", "level <number>")]
    [InlineData("level 3 4", "level <number>")]
    [InlineData("later 3", "later <spans>")]
    [InlineData("language Klingon", "language <name>")]
    public void A_wrong_line_is_refused_with_the_right_form(string line, string told) =>
        Assert.Contains(told, Assert.Throws<FormatException>(() => new Situation(line)).Message);
}
