/*
 * Starts a home in a given situation, plays a script into a level and looks at what is still
 * shown. One test follows a node that must vanish with the last move, the other a chain of dialogs
 * that must be closed once the level runs.
 */
namespace Game.Tests.Level;

/// <summary>What lies over a level goes with its last move, and what led into it with the first.</summary>
public sealed class BelongingsTests : HomeGame
{
    private const string BuyMoves = "until PlayOnButton, wait 2, tap PlayOnButton, wait 8";

    [Theory]
    [InlineData("level 33, seed 3, diamonds 2000", "moves 1, play 1, tap settingBtn", "leaveBtn", BuyMoves)]
    [InlineData("level 41, ad-player", "moves 3, wait 4", "boxGift", "moves 1, play 1, wait .1")]
    public void With_the_last_move_goes(string situation, string opening, string node, string lastMove)
    {
        StartAs(situation);
        game.Play($"start, lesson, {opening}");
        // Without this check the later null would also pass for a node that had never been there.
        Assert.NotNull(game.App.Shown(node));
        game.Play(lastMove);
        Assert.Null(game.App.Shown(node));
    }

    [Theory]
    [InlineData("piggy 3", "tap objPiggyBtn, wait 1, tap GoButton")]
    [InlineData("fortune 1, fortune-bought", "tap objFortuneBoostBtn, wait 1, tap Btn_GoPlay")]
    public void A_level_closes_the_dialogs_that_have_led_there(string situation, string way)
    {
        StartAs($"mall 104, {situation}, coins 0, mall-ready 50m");
        // Piles up the dialogs first: the purchase without coins opens NotEnoughCoinDialog, from
        // which the way under test leads on.
        game.Play("open DodOvavDialog, wait 1, mall-hurry 103, tap Btn_Coin, until NotEnoughCoinDialog, wait 1");
        game.Play($"{way}, until LevelGoalDialog, wait 1, tap PlayButton, wait 2");
        Assert.Equal((true, false), (TileEntryManager.InTileGame, UIManager.HasDialog()));
    }
}
