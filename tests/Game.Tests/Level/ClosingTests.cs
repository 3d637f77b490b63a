/*
 * Brings a level to a chosen moment, restarts the game there and compares the player's standing
 * afterwards. Most cases restart twice, because the first start may book what was left open and
 * the second must not book it again. The last test goes through the close button instead and
 * counts how often the app really exits.
 */
namespace Game.Tests.Level;

/// <summary>Closing the game loses no win and no reward, and no life but that of a level that was given up.</summary>
public sealed class ClosingTests
{
    [Theory]
    [InlineData("the goals fly", false)]
    [InlineData("the goals fly", true)]
    [InlineData("the banner shows", true)]
    [InlineData("the rewards fly", true)]
    [InlineData("the milestone shows", true)]
    public void A_win_and_its_milestone_are_kept_once_when_the_game_ends_while(string moment, bool crash)
    {
        using var player = new Player();
        player.Board.Start(Player.OneTapLevel(), number: 3).Tap(0, 0);
        // The CompletedGoals flag comes before goalCompleted, so waiting for the flag stops while
        // the goals still fly. The other moments wait for goalCompleted, and the assertion below
        // proves that the right side of that line was met.
        if (moment == "the goals fly") player.Await(() => player.Scene.GetFlag(Flag.CompletedGoals), moment);
        else player.Await(() => player.Scene.goalCompleted, moment);
        if (moment is "the rewards fly" or "the milestone shows")
            player.Press(UIFormType.LevelSuccessRewardDialog, "BtnHome");
        if (moment == "the milestone shows") player.Await(UIFormType.PurchaseSuccessDialogExp);
        Assert.Equal(moment != "the goals fly", player.Scene.goalCompleted);

        player.Restart(crash);
        player.Restart(crash);
        // Level 3 was won, so the player stands at level 4 with the rewards booked once. A second
        // booking would show in the coins or the diamonds.
        Assert.Equal(new Standing(Level: 4, Lives: 5, Coins: 500, Diamonds: 5, Losses: 0), player.Standing);
    }

    [Fact]
    public void A_win_that_only_the_next_start_books_has_the_bonus_that_ran_in_the_level()
    {
        using var player = new Player();
        BoosterHelper.AddTimelimitBoardBooster(BoosterType.DoubleReward, 60);
        player.Board.Start(Player.OneTapLevel()).Tap(0, 0);
        player.Await(() => player.Scene.GetFlag(Flag.CompletedGoals), "the last goal");
        // The 60 of the bonus are long over a day later, yet the win has to be paid as at the time
        // it was played: 10 diamonds instead of the usual 5.
        player.Restart(crash: true, "later 1d");
        Assert.Equal(10, player.Standing.Diamonds);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_level_that_is_left_by_closing_costs_one_life_whether_it_was_given_up_before_or_not(bool givenUp)
    {
        using var player = new Player();
        player.Board.Start("r r b / g y b / g y y");
        // Sets both streak counters to 2, so that the zeros at the end prove a reset.
        PuzzleMatchManager.WinStreakCount = ConsecutiveSuccessHelper.Instance.ConsecutiveSuccessCount = 2;
        // Here the loss has already been handled before the game closes, and the restart must not
        // take a second life for it.
        if (givenUp) player.Scene.LevelFail(backMain: false);

        player.Restart();
        player.Restart();
        // One life of five is gone and one loss is counted, after two restarts and in both cases
        // alike.
        Assert.Equal(new Standing(1, 4, 100, 0, 1), player.Standing);
        Assert.Equal((1, 0, 0),
            (ThreeMatchUtils.GetLevelFailTimes(1), PuzzleMatchManager.WinStreakCount,
                ConsecutiveSuccessHelper.Instance.ConsecutiveSuccessCount));
    }

    [Fact]
    public void The_close_button_asks_over_a_running_level_until_the_player_means_it()
    {
        const UIFormType Question = UIFormType.QuitGameDialog;
        using var player = new Player();
        var closings = 0;
        player.Host.App.Exit = () => closings++;
        // With no level running the first close exits at once, without a question.
        Assert.Equal((1, false), PressClose());

        player.Board.Start("r r b / g y b / g y y");
        Assert.Equal((1, true), PressClose());
        player.Press(Question, "ContinueButton");
        Assert.Equal((1, true), PressClose());
        // Closing while the question is already open counts as an answer: the exit count goes from
        // 1 to 2 and the question stays.
        Assert.Equal((2, true), PressClose());
        player.Press(Question, "ConfirmButton");
        Assert.Equal((3, false), (closings, Player.Sees(Question)));

        GameEntry.UI.OpenUIForm(UIFormType.SettingUI);
        Assert.Equal((4, false), PressClose());

        (int, bool) PressClose()
        {
            // Gives dialogs time to settle, then closes the window. The count it returns is the
            // running total since the start of the test, not the exits of this one press.
            player.Host.Run(5);
            player.Host.App.CloseWindow();
            return (closings, Player.Sees(Question));
        }
    }
}
