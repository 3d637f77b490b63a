/*
 * Plays whole journeys from the home screen and checks the player's standing after each stage,
 * mostly across a restart of the game. Unlike tests that start a board directly, these enter
 * levels through the player's own dialogs and win by PlayLevel. The stages build on one another,
 * so the expected numbers add up over a test.
 */
namespace Game.Tests.Level;

/// <summary>The road from the home screen through the real first levels and back.</summary>
public sealed class RoadTests
{
    [Fact]
    public void Three_wins_a_loss_and_a_continue_each_survive_a_restart()
    {
        using var player = new Player();
        Step(new(Level: 1, Lives: 5, Coins: 100, Diamonds: 0, Losses: 0));

        Win();
        // A win pays 200 coins and 5 diamonds, which takes 100 and 0 to 300 and 5.
        Step(new(2, 5, 300, 5, 0));
        Win();
        Step(new(3, 5, 500, 10, 0));
        Win();
        // The third level's milestone is another 200 coins.
        Step(new(4, 5, 900, 15, 0));

        player.StartLevel();
        player.GiveUp();
        player.Press(UIFormType.LevelGoalDialog, "CloseButton");
        player.AwaitHome();
        // Giving up costs one life and counts one loss, but leaves level, coins and diamonds
        // alone.
        Step(new(4, 4, 900, 15, 1));

        player.StartLevel();
        player.RunOutOfMoves();
        player.Press(UIFormType.MatchGameAddStepDialog, "PlayOnButton");
        player.Await(() => player.Scene.CheckProcedure(GameProcedure.Playing), "the free continue");
        Assert.Equal(6, player.Scene.currentLimit);
        // The 6 moves of the continue may not be enough, so the limit is raised to let PlayLevel
        // reach the win.
        player.Scene.currentLimit = 60;
        FinishAndGoHome();
        // Losses stay at 1: running out of moves and then continuing is not a loss.
        Step(new(5, 4, 1100, 20, 1));
        // Level 4 was started twice, and the continue didn't count as another start.
        Assert.Equal(2, ThreeMatchUtils.GetLevelPlayTimes(4));

        void Win()
        {
            player.StartLevel();
            FinishAndGoHome();
        }

        void FinishAndGoHome()
        {
            Assert.True(player.PlayLevel().Won);
            player.Press(UIFormType.LevelSuccessRewardDialog, "BtnHome");
            player.AwaitHome();
        }

        // Checks before and after a restart, so a value that was right in memory but not saved
        // fails in the second check.
        void Step(Standing expected)
        {
            Check();
            player.Restart();
            Check();

            void Check()
            {
                player.Host.Run(1.5f);
                Assert.Equal(expected, player.Standing);
                Assert.True(UIManager.OnlyHasMainDialog(), UIManager.GetAllDialogsState());
                UIManager.TryGetMainPageUI(out var hub);
                // The hub's labels must agree with the model, not just the model with the
                // expectation.
                Assert.Equal((expected.Coins, expected.Diamonds),
                    (Shown(hub!.CoinCurrentCell), Shown(hub.DiamondCurrentCell)));
            }
        }

        // int.Parse accepts no thousands separators by default, so a label such as 1,100 would
        // throw here.
        static int Shown(CurrencyCell cell) => int.Parse(cell.Txt.Text);
    }

    [Fact]
    public void The_fifth_loss_leads_to_the_offer_of_lives()
    {
        using var player = new Player();
        player.StartLevel();
        player.QuitLevel();
        Assert.Equal(4, player.Standing.Lives);
        player.StartLevel();
        // Quitting took the first life; four rounds of giving up take the rest, from 3 down to 0.
        // After the last one there is no play button to press, as the offer of lives comes
        // instead.
        for (var lives = 3; lives >= 0; lives--)
        {
            player.GiveUp();
            Assert.Equal(lives, player.Standing.Lives);
            if (lives > 0) player.PressPlay();
        }

        player.Press(UIFormType.RefillLiveDialog, "CloseButton");
        player.AwaitHome();
        player.Restart();
        player.PressLevelButton();
        player.Await(UIFormType.RefillLiveDialog);
        Assert.False(Player.Sees(UIFormType.LevelGoalDialog));
        // The one exit and the four surrenders make 5 losses, and the restart has brought no life
        // back.
        Assert.Equal(new Standing(1, 0, 100, 0, 5), player.Standing);
    }

    [Fact]
    public void A_start_dialog_that_waited_for_a_guest_comes_when_the_player_is_back_from_the_mall()
    {
        using var player = new Player("level 49, affection 401:30");
        player.Await(UIFormType.DodOvavGetNewNPCDialog);
        // Asks for the start dialog while the guest's dialog is open, so the request has to wait.
        ThreeMatchUtils.JumpTosThreeMatch("");
        player.Press(UIFormType.DodOvavGetNewNPCDialog, "goOn");
        player.Await(UIFormType.DodOvavDialog);
        Assert.False(Player.Sees(UIFormType.LevelGoalDialog));
        UIManager.TryGetMainPageUI(out var hub);
        // Going home from the mall is what lets the waiting start dialog appear, and PressPlay
        // then needs it.
        hub!.ClickHomeBtn();
        player.PressPlay();
    }
}
