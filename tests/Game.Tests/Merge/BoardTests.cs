using Merge;
using static Merge.MergeCombineResultType;

namespace Game.Tests.Merge;

public sealed class BoardTests
{
    /// <summary>Boxes are named by row and column, in the order in which they are hit.</summary>
    [Theory]
    [InlineData("a1 a1 .", ". a2 .", "")]
    [InlineData("a1 (a1) [b1]", ". a2 (b1)", "01 02")]
    [InlineData("[a1] [b1] [a1] / (a1) [a1] a1 / [a1] [b1] [a1]", "(a1) [b1] [a1] / a2 (a1) . / (a1) [b1] [a1]", "10 20 00 11")]
    public void A_merge_opens_the_box_that_it_hits_and_those_beside_it(string before, string after, string boxes)
    {
        var game = new ScriptedBoard(before);
        var row = before.Count('/') / 2;
        var (source, target) = row == 0 ? (0, 1) : (2, 0);
        Assert.Equal(Success, game.Merge(row, source, row, target));
        Assert.Equal(after, game.ToString());
        var change = Assert.Single(game.Changes);
        Assert.Equal(boxes, string.Join(' ', Enumerable.Range(0, change.DamagedObstacleCellCount).Select(change.GetDamagedObstacleCell)
            .Select(static cell => $"{cell.RowIndex}{cell.ColumnIndex}")));
    }
}
