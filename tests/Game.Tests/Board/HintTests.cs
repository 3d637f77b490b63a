/*
 * Checks what the board does by itself while nobody plays: the hint for the largest group, the
 * calls of the mascot, and the new deal when no move is left. Each test lets the host's clock run
 * and then looks at the scene, the sounds or the board text.
 */
namespace Game.Tests.Board;

public sealed class HintTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    [Fact]
    public void The_largest_group_shows_itself_after_a_while_and_rests_between()
    {
        var scene = board.Start("rrbbbgg").Scene;
        // Both timers start from zero here, so the times below count from this moment.
        scene.accSuggestedMatchTime = scene.accCheckRegeneratingTime = 0;
        var start = board.App.Clock.Now;

        // The three blues show after 4.3 seconds, rest from 6.6 and show again at 10.1. Each time
        // is measured from the start, so the deviations do not add up.
        foreach (var (at, shown) in (ReadOnlySpan<(double, int)>)[(4.3, 3), (6.6, 0), (10.1, 3)])
        {
            board.Host.RunUntil(() => scene.suggestedMatch.Count == shown);
            Assert.Equal(at, board.App.Clock.Now - start, .1);
        }

        board.Host.Tap(Vector2.One);
        Assert.Empty(scene.suggestedMatch);
    }

    [Fact]
    public void The_mascot_calls_a_few_times_and_again_after_the_next_tap()
    {
        board.Start("rrbbbgg");
        var calls = 0;
        board.App.Sounds.Started += Count;
        board.Host.Run(40);
        // Exactly three calls in 40 seconds: after them the mascot is silent until a tap.
        Assert.Equal(3, calls);
        board.Host.Tap(Vector2.One);
        board.Host.Run(10);
        Assert.InRange(calls, 4, 5);
        board.App.Sounds.Started -= Count;

        void Count(Cue cue) => calls += cue.Name.EndsWith("bage_yihuo", StringComparison.Ordinal) ? 1 : 0;
    }

    [Theory]
    [InlineData("rbg/gyr", 1)]
    [InlineData("rvrvg/gyr", 1)]
    [InlineData("rbg/g-r", 0)]
    [InlineData("rbg/ryr", 0)]
    [InlineData("X*X/XXX", 0)]
    public void Only_a_board_without_any_move_is_dealt_anew_and_gets_a_wrapped_piece(string rows, int wrapped)
    {
        board.Start(rows).Host.Run(3);

        Assert.Equal(wrapped, board.Text.Count('@'));
        // The text may change only if a new deal was due. Two red neighbours that both carry a v
        // are no move, but a lone special piece is one.
        Assert.Equal(wrapped == 0, board.Text == rows);
        Assert.Equal(0, board.Scene.usePerform);
        Assert.False(board.Scene.HasPopShowing());
        Assert.None(board.Faults());
    }
}
