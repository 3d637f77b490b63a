/*
 * Opens the start dialog by script, picks or buys its first booster and checks whether it is
 * selected, what it costs and whether it reaches the level. The scripts run on the game from
 * HomeGame, and Rocket is the button they share. Closing and reopening the dialog is part of
 * several tests, because the selection is worked out again or remembered at that point.
 */
namespace Game.Tests.Level;

/// <summary>Which boosters come along from the start dialog into the level.</summary>
public sealed class BoardBoosterTests() : HomeGame("level 33, diamonds 0")
{
    /// <summary>
    /// Looks the button up on each use, since the dialog is closed and opened again within a test.
    /// Single() throws unless exactly one such dialog is open.
    /// </summary>
    private static BoardBoosterBtn Rocket =>
        GameEntry.UI.GetForms<LevelGoalDialogV2>().Single().boosters[0];

    [Fact]
    public void One_that_was_wanted_and_then_bought_in_the_shop_comes_along()
    {
        // The dialog is opened once more after the stock is set to zero, so that the button shows
        // the empty stock.
        game.Play("tap 3MatchBtn, wait 1, cheat boosters 0, key Escape, tap 3MatchBtn, wait 1");
        Host.Tap(Rocket.Node);
        game.Play("until BuyBoosterDialog, wait .5, tap DiamondButton, until ShopDialog, order 5, pay, "
            + "tap GetButton, gone PurchaseSuccessDialogExp");
        GameEntry.UI.CloseUIForm(UIFormType.ShopDialog);
        GameEntry.UI.CloseUIForm(UIFormType.BuyBoosterDialog);
        Assert.True(Rocket.IsSelected);
        game.Play("tap PlayButton, wait .1");
        Assert.Equal([BoosterType.BoardHorizontalBomb], BoosterHelper.SpawnBoardBoosterList);
    }

    [Theory]
    [InlineData("5400", "89:59")]
    [InlineData("180000", "2999:59")]
    public void One_that_is_free_for_a_time_tells_its_minutes_beyond_the_hour(string seconds, string left)
    {
        game.Play($"items 102:{seconds}, tap 3MatchBtn");
        Assert.Equal(left, Rocket.timerText.Text);
    }

    [Fact]
    public void One_that_was_free_for_a_time_leaves_the_players_own_alone_afterwards()
    {
        game.Play("items 102:3600 9:2, tap 3MatchBtn, wait 1");
        Assert.True(Rocket.IsSelected);
        // Two hours outlast the 3600 seconds that were free. The selection made for the free time
        // must not carry over to the two boosters that she owns.
        game.Play("key Escape, later 2h, tap 3MatchBtn, wait 1");
        Assert.False(Rocket.IsSelected);
        Host.Tap(Rocket.Node);
        game.Play("key Escape, tap 3MatchBtn, wait 1");
        Assert.True(Rocket.IsSelected, "She has chosen it herself.");
    }

    [Fact]
    public void One_that_was_free_at_play_costs_nothing_though_its_time_ends_before_the_board_takes_it()
    {
        // The 60 free seconds are still running at the tap on PlayButton and are over after the
        // two minutes. What counts is the moment of the tap, so the striped piece comes and the
        // stock stays at 3.
        game.Play("items 102:60, tap 3MatchBtn, wait 1, tap PlayButton, later 2m, lesson, wait 2");
        Assert.Contains(MatchGameScene.Instance.tiles, tile => tile is StripedCandy);
        Assert.Equal(3, BoosterHelper.GetStock(BoosterType.BoardHorizontalBomb));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void One_that_the_lesson_lights_comes_along_with_the_first_tap(int taps)
    {
        StartAs("level 20, guide 6");
        game.Play("tap 3MatchBtn, until NewUserGuideUI, wait .6");
        Host.Tap(Rocket.Node, taps);
        game.Play("gone NewUserGuideUI");
        Assert.True(Rocket.IsSelected);
    }
}
