/*
 * Lets HastyPlayer play two games on one board host and wants no faults reported. The second test
 * feeds BoardAccount, the bookkeeping, with errors made by hand to see that it notices them.
 */
using Tools;

namespace Game.Tests.Level;

/// <summary>Quick hands lose no piece and freeze no board. <c>tools hasty</c> plays many more such games.</summary>
public sealed class HastyPlayTests
{
    [Fact]
    public void Hasty_games_keep_their_goals_in_reach()
    {
        using var board = new BoardHost(situation: HastyPlayer.Situation);
        Assert.None(new HastyPlayer(board, 93, 1).Play());
        Assert.None(new HastyPlayer(board, 298, 2).PlayMixed());
    }

    [Fact]
    public void The_account_tells_what_was_lost_and_what_counted_twice()
    {
        using var board = new BoardHost();
        // The account is opened before anything is changed, so it knows the untouched board.
        var account = new BoardAccount(board.Start(102).Scene);
        var vase = board.Scene.tiles.OfType<MovableBlock>().First();

        // Counts a vase although no piece has left the board; the removal below then takes a piece
        // away without counting it.
        board.Scene.gameState.AddMovableBlock(MovableBlockType.Vase2);
        Assert.Equal(["1 Vase too many"], account.Faults());
        board.Scene.RemoveTile(vase);
        Assert.Equal(["1 Vase lost, 7 missing"], account.Faults());
    }
}
