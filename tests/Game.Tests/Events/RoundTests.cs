/*
 * Checks that the ladder, the sweet machine and the pass keep their progress over a wrong clock
 * and renew themselves while the game stays open. The starting situation gives each of them some
 * progress, which the tests then read from the three managers. Time is moved by script, with a
 * restart just where the clock itself is on trial.
 */
namespace Game.Tests.Events;

/// <summary>The rounds of the ladder, the sweet machine and the pass, in a window that is never closed.</summary>
public sealed class RoundTests() : HomeGame("level 41, ladder 3, collect 10, pass 9, pass-bought, pass-claimed 1")
{
    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    private static TileCollectManager Collect => TileCollectManager.Instance;

    private static StreakWinManager Streak => StreakWinManager.Instance;

    [Theory]
    [InlineData(10)]
    [InlineData(40)]
    public void A_clock_that_was_wrong_for_a_while_costs_nothing(int days)
    {
        // The clock goes back and then forward by the same span, so it ends where it began. Forty
        // days are longer than a season of the pass, ten are shorter.
        Restart($"later -{days}d");
        Restart($"later {days}d");
        Assert.Equal((3, 10, 9, true),
            (Streak.GetCurWinCount(), Collect.Data.collectNum, Pass.CurrentCrown, Pass.IsPassPurchased));
    }

    [Fact]
    public void Whoever_never_closes_the_game_has_every_round()
    {
        for (var round = 1; round < 7; round++)
        {
            game.Play("later 6d, win-levels");
            // Six days bring the next round each time. The four themes follow in a circle, so
            // rounds 1 to 6 show 1, 2, 3, 0, 1 and 2.
            Assert.Equal((true, true, round % 4),
                (Streak.ShowInMatchGame, Collect.IsCollectEnable, Streak.CurrentTheme));
        }
    }

    [Theory]
    [InlineData("tap WinStreakCell, until StreakWinDialog")]
    [InlineData("ladder 3 2, tap WinStreakCell, until GetButton, tap GetButton")]
    [InlineData("tap CollectEntry, until LuckyGatheringRewardDialog, tap RulesButton, until LuckyGatheringUITipsDialog")]
    [InlineData("collect 0 2, tap CollectEntry, until LuckyGatheringDialog")]
    [InlineData("tap AmorelSeasonEntry, until AmorelSeasonUI, tap PurchaseButton, wait 1")]
    public void A_page_that_stands_open_goes_with_its_round(string acts)
    {
        // The pass says goodbye as soon as home is calm, and nothing else is left.
        game.Play($"{acts}, later 21d, until AmorelSeasonOpenOverDialog, wait 3");
        // The goodbye itself is the one dialog allowed, so a page of a finished round that stayed
        // open would be counted as a second.
        Assert.Single(GameEntry.UI.GetForms<BaseDialog>());
    }
}
