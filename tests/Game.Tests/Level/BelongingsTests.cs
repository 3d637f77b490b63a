namespace Game.Tests.Level;

/// <summary>What lies over a level goes with its last move, and what led into it with the first.</summary>
public sealed class BelongingsTests() : HomeGame("level 33, diamonds 2000")
{
    private static MatchGameScene Scene => MatchGameScene.Instance;

    private static int Dialogs => GameEntry.UI.GetUIGroup(UIGroups.Dialog)!.UIFormCount;

    [Fact]
    public void A_menu_that_was_open_at_the_last_move_does_not_darken_the_moves_that_are_bought_then()
    {
        game.Play("start, lesson, moves 1, play 1, tap settingBtn, until PlayOnButton, wait 2, tap PlayOnButton, wait 8");
        Assert.Equal((GameProcedure.Playing, false), (Scene.gameProcedure, Scene.topBarUI.settingPage.Active));
    }

    [Fact]
    public void The_present_that_drifts_by_goes_with_the_last_move()
    {
        StartAs("level 41, ad-player");
        game.Play("start, lesson, moves 3, wait 4");
        Assert.NotNull(game.App.Shown("boxGift"));
        game.Play("moves 1, play 1, wait .1");
        Assert.Null(game.App.Shown("boxGift"));
    }

    [Theory]
    [InlineData("piggy 3", "objPiggyBtn, wait 1, tap GoButton")]
    [InlineData("fortune 1, fortune-bought", "objFortuneBoostBtn, wait 1, tap Btn_GoPlay")]
    public void A_level_closes_the_dialogs_that_have_led_there(string situation, string way)
    {
        StartAs($"mall 104, {situation}, coins 0, mall-ready 50m");
        game.Play("open DodOvavDialog, wait 1, mall-hurry 103, tap Btn_Coin, until NotEnoughCoinDialog, wait 1, "
            + $"tap {way}, until LevelGoalDialog, wait 1, tap PlayButton, wait 2");
        Assert.Equal((true, 0), (TileEntryManager.InTileGame, Dialogs));
    }
}
