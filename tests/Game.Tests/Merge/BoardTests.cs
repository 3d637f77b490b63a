/*
 * Checks the rules of the merge board on small boards written as text. ScriptedBoard reads and
 * prints them: a letter and a number are an item and its level, a star marks a bubble, square
 * brackets a closed box, round ones a half-opened box, and a dot an empty cell. Text runs from the
 * top row down, while row indexes count from the bottom, and empty rows at the top are not
 * printed. Each successful action must report one change, collected in Changes.
 */
using Merge;
using static Merge.MergeCombineResultType;

namespace Game.Tests.Merge;

public sealed class BoardTests
{
    /// <summary>Boxes are named by row and column, in the order in which they are hit.</summary>
    [Theory]
    [InlineData("a1 a1 .", ". a2 .", "")]
    [InlineData("a1 (a1) [b1]", ". a2 (b1)", "01 02")]
    [InlineData("[a1] [b1] [a1] / (a1) [a1] a1 / [a1] [b1] [a1]", "(a1) [b1] [a1] / a2 (a1) . / (a1) [b1] [a1]",
        "10 20 00 11")]
    public void A_merge_opens_the_box_that_it_hits_and_those_beside_it(string before, string after, string boxes)
    {
        var game = new ScriptedBoard(before);
        // The board of one row is played in row 0, that of three rows in the middle one. There the
        // drag goes from the right end to the left, so the box hit has neighbours above, below and
        // beside it.
        var row = before.Count('/') / 2;
        var (source, target) = row == 0 ? (0, 1) : (2, 0);
        Assert.Equal(Success, game.Merge(row, source, row, target));
        Assert.Equal(after, game.ToString());
        var change = Assert.Single(game.Changes);
        // In the last case 10 is the box merged into, followed by 20 above, 00 below and 11 beside
        // it. The boxes at a diagonal stay closed.
        Assert.Equal(boxes, string.Join(' ',
            Enumerable.Range(0, change.DamagedObstacleCellCount).Select(change.GetDamagedObstacleCell)
            .Select(static cell => $"{cell.RowIndex}{cell.ColumnIndex}")));
    }

    /// <summary>The first thing of the row is dragged to a column of it.</summary>
    [Theory]
    [InlineData("a1 .", 1, TargetEmpty, MergeMoveResultType.Success, MergeSwapResultType.TargetEmpty)]
    [InlineData("a1 a1", 1, Success, MergeMoveResultType.TargetOccupied, MergeSwapResultType.ItemsMatch)]
    [InlineData("a1 a2", 1, ItemMismatch, MergeMoveResultType.TargetOccupied, MergeSwapResultType.Success)]
    [InlineData("a4 a4", 1, MaxLevel, MergeMoveResultType.TargetOccupied, MergeSwapResultType.ItemsMatch)]
    [InlineData("a2* a2", 1, BubbleCannotMerge, MergeMoveResultType.TargetOccupied, MergeSwapResultType.Success)]
    [InlineData("a2* [a2]", 1, TargetBlocked, MergeMoveResultType.TargetBlocked, MergeSwapResultType.TargetBlocked)]
    [InlineData("a1 (a2)", 1, HalfObstacleItemMismatch, MergeMoveResultType.TargetBlocked,
        MergeSwapResultType.TargetBlocked)]
    [InlineData("(a1) a1", 1, SourceBlocked, MergeMoveResultType.SourceBlocked, MergeSwapResultType.SourceBlocked)]
    [InlineData(". a1", 1, SourceEmpty, MergeMoveResultType.SourceEmpty, MergeSwapResultType.SourceEmpty)]
    [InlineData("a1 a1", 0, SameCell, MergeMoveResultType.SameCell, MergeSwapResultType.SameCell)]
    [InlineData("a1 a1", 3, OutOfBounds, MergeMoveResultType.OutOfBounds, MergeSwapResultType.OutOfBounds)]
    public void What_is_refused_changes_nothing(string row, int target, MergeCombineResultType merge,
        MergeMoveResultType move, MergeSwapResultType swap)
    {
        // Each drag gets a fresh board, because one that succeeds would change the row for the
        // next.
        Try(merge, game => game.Merge(0, 0, 0, target));
        Try(move, game => game.Board.TryMoveItem(0, 0, 0, target));
        Try(swap, game => game.Board.TrySwapItems(0, 0, 0, target));

        void Try<T>(T expected, Func<ScriptedBoard, T> drag) where T : struct, Enum
        {
            var game = new ScriptedBoard(row);
            var before = game.ToString();
            Assert.Equal(expected, drag(game));
            // Success is the zero value of these enums. Only then may the text differ and a change
            // be reported; a refusal must do neither.
            var isDone = expected.Equals(default(T));
            Assert.Equal((isDone ? 1 : 0, isDone), (game.Changes.Count, before != game.ToString()));
        }
    }

    [Fact]
    public void What_a_merge_leaves_lies_down_around_it_and_the_rest_waits()
    {
        var game = new ScriptedBoard("b1 b1 b1 / b1 b1 b1 / b1 b1 b1 / b1 . b1 / . a2 a2 / b1 . b1");
        // Row 1 is the second from below, the one with the two a2. Five things are left over, and
        // four cells beside the new a3 are free, counting the one the source has just left. The
        // fifth, c1, goes to the reserve, so five cells change in all.
        Assert.Equal(Success, game.Merge(1, 2, 1, 1));
        Assert.Equal("b1 b1 b1 / b1 b1 b1 / b1 b1 b1 / b1 a3* b1 / c1 a3 d1 / b1 d1 b1", game.ToString());
        Assert.Equal("c1", game.Reserve);
        Assert.Equal((5, true), (Assert.Single(game.Changes).ChangedCellCount, game.Changes[0].ReserveChanged));

        Assert.Equal(MergeReserveReleaseResultType.VisibleAreaFull, game.Board.TryReleaseReserveItem(0, out _));
        // One cell is freed at the top right and one at the bottom left. The released thing takes
        // the upper one, 5 2.
        Assert.True(game.Board.TryConsumeItemForReward(5, 2, game.Board.GetCell(5, 2)!.Item));
        Assert.True(game.Board.TryConsumeItemForReward(0, 0, game.Board.GetCell(0, 0)!.Item));
        Assert.Equal(MergeReserveReleaseResultType.Success, game.Board.TryReleaseReserveItem(0, out var place));
        Assert.Equal(("", new MergeCellCoordinate(5, 2)), (game.Reserve, place));
    }

    [Fact]
    public void The_board_moves_on_over_free_rows_and_takes_their_things_along()
    {
        var game = new ScriptedBoard("[a1] a1 . / b1 . . / . . . / . . . / . . . / . . . / . a1 a2* / b1 . .", rows: 8);
        var (board, left) = (game.Board, game.Board.GetCell(1, 1)!.Item);
        // Six of the eight rows are visible, so a step must be 1 to 6 rows, and a step of 3 would
        // pass the last row. A step of 2 fits and drops the two lowest rows.
        Assert.Equal(MergeViewportAdvanceResultType.InvalidAdvanceRowCount, Advance(0));
        Assert.Equal(MergeViewportAdvanceResultType.InvalidAdvanceRowCount, Advance(7));
        Assert.Equal(MergeViewportAdvanceResultType.OutOfBounds, Advance(3));
        Assert.Equal(MergeViewportAdvanceResultType.Success, Advance(2));
        // Things from the dropped rows go to the reserve from the bottom up and from left to
        // right. The bubble a2* does not travel as it is but is exchanged for c1.
        Assert.Equal(("[a1] a1 . / b1 . . / . . . / . . . / . . . / . . .", "b1 a1 c1", 2, 0),
            (game.ToString(), game.Reserve, board.VisibleStartRow, board.CurrentViewportAdvanceStage));
        var change = Assert.Single(game.Changes);
        Assert.Equal((true, new MergeCellCoordinate(1, 1)), (change.ViewportChanged, change.GetChangedCell(1)));
        // An ordinary thing moves to the reserve as the same object, not as a copy.
        Assert.Same(left, board.GetReserveItem(1));

        Assert.Equal(MergeViewportAdvanceResultType.ReserveNotEmpty, Advance(1));
        // Releasing from the end puts c1, a1 and b1 into the free cells from the top. The loop
        // stops when the reserve is empty and the index becomes -1.
        while (board.TryReleaseReserveItem(board.ReserveItemCount - 1, out _) == MergeReserveReleaseResultType.Success)
        { }
        Assert.Equal("[a1] a1 c1 / b1 a1 b1", game.ToString()[..21]);
        // One more row would also pass the end of the board, but a filled reserve is reported
        // before boxes in view, and those before the end.
        Assert.Equal(MergeViewportAdvanceResultType.VisibleObstacleRemaining, Advance(1));

        MergeViewportAdvanceResultType Advance(int rows) =>
            board.TryAdvanceViewport(rows, game.Bubbles.CreateBubbleDiamondReplacement, out _);
    }

    [Fact]
    public void Wrong_products_and_outdated_cells_are_refused_before_anything_is_written()
    {
        var game = new ScriptedBoard("a1 a1 a2");
        var before = game.Board.GetCell(0, 0)!;
        var other = game.Board.GetCell(0, 2)!.Item!;
        // In turn, the merged item comes back as its own bubble, as its own extra, and the source
        // item comes back as the product. One object would then lie in two places, so each must
        // throw before a cell is written.
        Fails(_ => other.GetItemWithoutBubble(), merged => merged, _ => []);
        Fails(game.Catalog.CreateNextMergeItem, _ => null, merged => [merged]);
        Fails(_ => game.Board.GetCell(0, 0)!.Item, _ => null, _ => []);
        Assert.Equal("a1 a1 a2", game.ToString());

        Assert.Equal(MergeMoveResultType.Success, game.Board.TryMoveItem(0, 0, 1, 0));
        // The cell was read before the move and no longer matches the board, so a change based on
        // it is refused. The expected text says that something has already changed.
        Assert.Contains("已经发生变化",
            Assert.Throws<InvalidOperationException>(() => game.Board.CommitCellReplacement(before, before)).Message);
        Assert.Equal("a1 . . / . a1 a2", game.ToString());

        void Fails(Func<MergeItemRuntimeData, MergeItemRuntimeData?> next,
            Func<MergeItemRuntimeData, MergeItemRuntimeData?> bubble,
            Func<MergeItemRuntimeData, IReadOnlyList<MergeItemRuntimeData>> extras) =>
            Assert.Throws<InvalidOperationException>(() => game.Board.TryMergeItems(0, 0, 0, 1, next, bubble, extras));
    }
}
