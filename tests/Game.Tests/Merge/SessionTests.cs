/*
 * Runs the merge board inside the whole game and checks what passes between them: coins, rewards,
 * events, dialogs, saved state and the guides. A script lays out a board as text, opens it with
 * merge-open and acts on it; the assertions then read the manager, the current board and the
 * views. The text lists rows from the top down, while commands count rows and columns from 0 at
 * the lower left. Restart stands between two steps where the state has to survive a kill.
 */
using Merge;

namespace Game.Tests.Merge;

/// <summary>What the board has to do with the rest of the game.</summary>
public sealed class SessionTests() : HomeGame("mall 104")
{
    /// <summary>Nothing can be merged, and no cell is free.</summary>
    private const string Stuck = """
        [a1] [a1] [a1] [a1] [a1] [a1] [a1] / [a1] [a1] [a1] [a1] [a1] [a1] [a1] / [a1] [a1] [a1] [a1] [a1] [a1] [a1]
        / [a1] [a1] [a1] d1 d2 d3 [a1] / b1 b2 b3 b4 b5 c1 c2 / a1 a2 a3 a4 a5 a6 a7
        """;

    private static MergeManager Manager => MergeManager.Instance;

    private static MergeBoardModel Board => Manager.CurrentBoard!;

    /// <summary>
    /// The last row of the text is row 0. Free cells are cut off on the right but kept on the left,
    /// so a thing's column can still be read; an empty row gives an empty string.
    /// </summary>
    private static string Lowest => MergeBoardText.Of(Board).Split(" / ")[^1].TrimEnd('.', ' ');

    /// <summary>
    /// Buying costs 80 and leaves a4, while popping or running out of time leaves c1. A clock set
    /// back by a day does not keep the bubble alive: three minutes more still end it. Escape keeps
    /// the bubble, and so does a purse of 79, one coin short.
    /// </summary>
    [Theory]
    [InlineData(500, "tap BuyButton", "a4", 420)]
    [InlineData(500, "tap PopButton", "c1", 500)]
    [InlineData(500, "later 4m, wait 1.2", "c1", 500)]
    [InlineData(500, "later -1d, later 3m, wait 1.2", "c1", 500)]
    [InlineData(500, "key Escape", "a4*", 500)]
    [InlineData(79, "tap BuyButton, until NotEnoughCoinDialog, key Escape", "a4*", 79)]
    public void A_bubble_asks_once_what_to_do_with_it(int coins, string answer, string left, int coinsLeft)
    {
        game.Play($"coins {coins}, merge-board 104 [a1] / a4*, merge-open 104, merge-tap 0 0, until MergeBubbleDialog");
        game.Play(answer);
        Assert.Equal((left, coinsLeft, false), (Lowest, Coins, IsOpen(UIFormType.MergeBubbleDialog)));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 6)]
    [InlineData(5, 3)]
    public void The_question_stays_on_the_screen_and_points_at_its_thing(int row, int column)
    {
        var rows = Enumerable.Repeat(". . . . . . .", 6).ToArray();
        // The text starts with the highest row, so row 5 goes to index 0. Column 3 gives three
        // free cells and then a4*.
        rows[5 - row] = string.Concat(Enumerable.Repeat(". ", column)) + "a4*";
        game.Play($"merge-board 101 {string.Join(" / ", rows)}, merge-open, merge-tap {row} {column}, "
            + "until MergeBubbleDialog, wait 1");
        var question = game.App.Shown("Panel")!;
        var (bounds, screen) = (question.WorldBounds, GameEntry.UI.MainCanvas.Node.WorldBounds);
        // Both opposite corners lie on the screen, hence the whole rectangle does.
        Assert.True(screen.Contains(bounds.Min) && screen.Contains(bounds.Max));
        // Single holds because a4* is the one thing on the board.
        var thing = GameEntry.UI.GetForms<MergeBench>().Single().Node.FindAll<MergeItemView>()
            .Single().Node.WorldPosition;
        // The last argument is a number of decimal places, not a tolerance of 2.
        Assert.Equal(thing.X, question.Child("Img_Arrow")!.WorldPosition.X, 2);
    }

    [Fact]
    public void The_question_goes_when_the_board_moves_on_under_it()
    {
        // The bubble lies in row 3 and is tapped right after the gift, so the question is open
        // when the board advances. The start row of 2 proves that it did move.
        game.Play("merge-board 104 a4* / . / . / a1, merge-reserve b1, merge-open 104");
        game.Play("tap Gift, merge-tap 3 0, until MergeBubbleDialog, wait 4");
        Assert.Equal((2, false), (Board.VisibleStartRow, IsOpen(UIFormType.MergeBubbleDialog)));
    }

    [Fact]
    public void A_stuck_board_buys_one_thing()
    {
        // The tap on row 1, column 2 finds b3, which sells for 20 and frees one cell. With that
        // cell free the board is no longer stuck, and a tap on b2 must not offer a sale.
        game.Play($"coins 0, merge-board 104 {Stuck}, merge-open 104, merge-tap 1 2, until MergeBubbleDialog, "
            + "tap SellButton, wait 1");
        Assert.Equal((20, 1), (Coins, Board.VisibleCells.Count(static cell => cell.IsEmpty)));
        game.Play("settle Gift, merge-tap 1 1, wait 1");
        Assert.False(IsOpen(UIFormType.MergeBubbleDialog));
    }

    [Fact]
    public void Only_the_next_level_builds_the_floor()
    {
        var told = new List<object?>();
        EventManager.Instance.AddEventListener(Constant.Event.OnDodOvavMergeLevelUp, args => told.Add(args![0]));
        // The drags make a4, b2, a2 and a3 in this order. Just a2 and a3 are told: a4 comes too
        // early to be the next level, and b2 belongs to another chain.
        game.Play("merge-board 104 [a1] / a1 a1 a3 a3 b1 b1 a2, merge-open 104, merge-drag 0 2 0 3, "
            + "merge-drag 0 4 0 5, merge-drag 0 0 0 1, merge-drag 0 1 0 6");
        Assert.Equal([2, 3], told);
    }

    [Fact]
    public void The_board_stays_for_the_players_return_until_another_floor_opens()
    {
        game.Play("merge-board 104 a1 a2 / a1 b1 (b1), merge-open 104, merge-drag 0 1 0 2, wait .5, tap CloseButton");
        // Both written rows have left the view, and what lay in them waits in the reserve: a1, a2,
        // a1 and the thing made of the two b1, four in all.
        Assert.Equal((2, 4, false), (Board.VisibleStartRow, Board.ReserveItemCount, Manager.IsSessionVisible));
        var board = Board;
        game.Play("merge-open 104, wait 1");
        // Coming back to the same floor must give the very same board object, not one read again
        // from the save.
        Assert.Same(board, Board);
        Assert.Equal(4, GameEntry.UI.GetForms<MergeBench>().Single().Commands!.GetReserveItemsViewData().Count);
        game.Play("tap CloseButton, merge-open 102, wait 1");
        Assert.Equal((102, 102, true),
            (Board.ShopId, Manager.Data!.currentBoardData!.shopId, Manager.IsSessionVisible));
        // With the page's node gone, opening must build a new one instead of reaching for the old.
        GameEntry.UI.GetForms<MergeBench>().Single().Node.Destroy();
        game.Play("merge-open 102, wait 1, merge-tap 0 0");
        Assert.True(Manager.IsSessionVisible);
    }

    [Fact]
    public void A_finished_floor_pays_for_what_lies_there_once_also_after_a_kill()
    {
        game.Play("coins 0, merge-board 104 [a1] / a5 b5 a4*, merge-reserve b1, merge-open 104");
        // An empty list does not match what is due, so the claim is refused and nothing is paid.
        Assert.False(Manager.TryClaimCurrentShopSettlementRewards([]));
        Assert.Equal("3:90 2:1", Text(Manager.SettleCurrentShopItems()));
        // Settling pays nothing and can be repeated, even across a restart, until the claim
        // succeeds.
        var due = Manager.SettleCurrentShopItems();
        Restart();
        game.Play("merge-open 104");
        // Arguments are evaluated from left to right, so the first Text still reads the list from
        // before the restart and the second the new one.
        Assert.Equal(Text(due), Text(due = Manager.SettleCurrentShopItems()));
        Assert.True(Manager.TryClaimCurrentShopSettlementRewards(due));
        Assert.Equal((90, "", 0), (Coins, Lowest, Board.ReserveItemCount));
        Restart();
        game.Play("merge-open 104");
        Assert.Empty(Manager.SettleCurrentShopItems());
        // Claiming the old list again reports success but adds no coins, so a caller that repeats
        // a claim can go on.
        Assert.True(Manager.TryClaimCurrentShopSettlementRewards(due));
        Assert.Equal(90, Coins);

        static string Text(List<RewardItem> rewards) =>
            string.Join(' ', rewards.Select(static reward => $"{reward.rewardID}:{reward.rewardNum}"));
    }

    [Fact]
    public void A_lesson_lets_only_its_own_drag_pass()
    {
        game.Play("merge-board 104 [a1] / a1 a1 a2 a2, merge-open 104");
        var presses = 0;
        Assert.True(Manager.TrySetGuideInputRestriction(new(0, 0), new(0, 1), () => presses++));
        // Four inputs that must change nothing: another pair, the right thing to a wrong cell, a
        // mere tap, and the right pair the wrong way round.
        game.Play("merge-drag 0 2 0 3, merge-drag 0 0 0 4, merge-tap 0 0, merge-drag 0 1 0 0");
        Assert.Equal(("a1 a1 a2 a2", 1), (Lowest, presses));
        game.Play("merge-drag 0 0 0 1");
        // The lesson's drag turns the two a1 into a2 in column 1. The restriction holds until it
        // is cleared, and only then are two of the a2 merged.
        Assert.Equal(". a2 a2 a2", Lowest);
        Manager.ClearGuideInputRestriction();
        game.Play("merge-drag 0 1 0 2");
        Assert.Equal(". . a3 a2", Lowest);
    }

    [Fact]
    public void The_first_top_level_of_a_chain_is_pointed_out_and_a_second_tap_hands_it_in()
    {
        game.Play("coins 0, merge-board 104 [a1] / a7 a7 a7 a7, merge-open 104, merge-drag 0 0 0 1, wait 2");
        Assert.True(game.App.Shown("Guide").Alive());
        // The second a8 must not bring the guide back, as the chain's top has been pointed out
        // already.
        game.Play("merge-drag 0 2 0 3, wait 2");
        Assert.False(game.App.Shown("Guide").Alive());
        // The first tap leaves the a8 in place and pays nothing; the second removes it and pays
        // 200.
        game.Play("merge-tap 0 1, wait .3");
        Assert.Equal((". a8 . a8", 0), (Lowest, Coins));
        game.Play("merge-tap 0 1, wait 1");
        Assert.Equal((". . . a8", 200), (Lowest, Coins));
    }

    [Fact]
    public void The_finger_does_not_stay_when_the_board_moves_on()
    {
        // The reserved b1 gives the gift button something to put on the board, which makes it move
        // on while the finger is shown.
        game.Play("merge-board 104 a7 a7, merge-reserve b1, merge-open 104, merge-drag 0 0 0 1, wait 2");
        Assert.True(game.App.Shown("Guide").Alive());
        game.Play("tap Gift, wait 1");
        Assert.False(game.App.Shown("Guide").Alive());
    }

    /// <summary>
    /// The pair of a2 wins over c2 and a1 wherever it stands. In the third case the a2 in column 0
    /// leans towards (a2) in column 2 rather than its free neighbour. Two a8 cannot merge, so
    /// nothing is expected.
    /// </summary>
    [Theory]
    [InlineData("a1 a1 c2 c2 a2 a2", 4, 5)]
    [InlineData("c2 c2 a2 a2", 2, 3)]
    [InlineData("a2 a2 (a2) a1", 0, 2)]
    [InlineData("a1 a2 a8 a8")]
    public void After_a_while_the_best_merge_beckons(string things, params int[] expected)
    {
        game.Play($"merge-board 104 [a1] / {things}, merge-open 104, wait 5.3");
        // A view whose body is off its resting place is one that beckons.
        var leaning = GameEntry.UI.GetForms<MergeBench>().Single().Node.FindAll<MergeItemView>()
            .Where(static item => item.Body.AnchoredPosition != Vector2.Zero);
        Assert.Equal(expected, leaning.Select(static item => item.Cell!.Value.ColumnIndex).Order());
    }
}
