/*
 * Measures the game time from the moment a level counts as finished to the moment the out-of-moves
 * display appears. EndLastMove plays a one-move level to its rest, and WaitAfterLastMove reads the
 * clock from there. The board host is shared by the tests of the class, so each begins by starting
 * its own level on it.
 */
namespace Game.Tests.Level;

/// <summary>What happens between the last move's rest and the offer of more moves.</summary>
public sealed class OutOfMovesTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    private MatchGameScene Scene => board.Scene;

    [Theory]
    [InlineData("rrb/gyb/gyy", 0)]
    [InlineData("ffb/gyb/gyy", 0)]
    [InlineData("-|b/gyb/gyy", 1.99f)]
    [InlineData("@|b/gyb/gyy", 1.99f)]
    [InlineData("*bb/gyb/gyy", 1.99f)]
    public void A_combo_of_the_last_move_is_seen_to_its_end_before_more_are_offered(string rows, float wait) =>
        Assert.Equal(wait, WaitAfterLastMove(BoardText.Parse(rows)), .1f);

    /// <summary>
    /// With the candy goals cleared, the gold is all that is missing and half a second is granted;
    /// with candies lacking too, the offer comes at once.
    /// </summary>
    [Theory]
    [InlineData(false, .5f)]
    [InlineData(true, 0)]
    public void Gold_may_still_fall_where_it_alone_decides(bool lacksCandies, float wait)
    {
        var level = BoardText.Parse("rrb/gyb/gyy");
        if (!lacksCandies) level.goals.Clear();
        level.goals.Add(new CollectCollectableGoal { amount = 5 });
        Assert.Equal(wait, WaitAfterLastMove(level), .1f);
    }

    [Fact]
    public void A_shoe_box_that_the_last_move_empties_takes_a_second()
    {
        var level = BoardText.Parse("rrbg/Xybr/gyyb");
        // In rows of four, index 4 is the first tile of the second row, right below the corner
        // that is tapped.
        level.tiles[4] = new SpecialBlockTile
        {
            type = SpecialBlockType.ShoesBox3, ShoeBoxCountMin = 1, ShoeBoxCountMax = 2
        };
        Assert.Equal(1, WaitAfterLastMove(level), .1f);
    }

    [Fact]
    public void Goals_that_are_met_in_the_meantime_win_the_level()
    {
        EndLastMove(BoardText.Parse("-|b/gyb/gyy"));
        board.Host.Run(1);
        // Written one second into a wait of about two, so the goals are met before the offer is
        // due.
        Scene.gameState.collectedCandies[CandyColor.Orange] = 999;
        Assert.True(board.Host.RunUntil(() => Scene.goalCompleted, 2));
        Assert.False(Scene.gameUi.OutOfMovesTrans.Active);
    }

    private float WaitAfterLastMove(CandyLevel level)
    {
        EndLastMove(level);
        // Read after EndLastMove, so the time of the move itself isn't part of the wait.
        var rest = board.App.Clock.Now;
        Assert.True(board.Host.RunUntil(() => Scene.gameUi.OutOfMovesTrans.Active, 5));
        return (float)(board.App.Clock.Now - rest);
    }

    private void EndLastMove(CandyLevel level)
    {
        // A limit of 1 makes the tap on the upper left corner the last move.
        level.limit = 1;
        Assert.True(board.Start(level).Tap(0, 0).Host.RunUntil(Scene.IsGameFinish, 20));
    }
}
