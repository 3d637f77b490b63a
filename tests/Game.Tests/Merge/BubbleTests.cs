/*
 * Checks how a bubble comes out of a merge, bursts and is bought, on a scripted board whose draw,
 * clock and purse are set by hand. Boards are written as text: the highest row first, `/` between
 * rows, `*` after a thing in a bubble.
 */
using Merge;

namespace Game.Tests.Merge;

public sealed class BubbleTests
{
    /// <summary>
    /// Id of c1, the thing a burst bubble leaves.
    /// </summary>
    private const int Gem = 701;

    [Theory]
    [InlineData("a1 a1", .24, ". a2* / . a2")]
    [InlineData("a1 a1", .25, ". a2")]
    [InlineData("c1 c1", 0, ". c2")]
    public void A_merge_leaves_a_bubble_by_chance(string row, double draw, string after)
    {
        // The draw must be below the chance, .25 for a2: .24 leaves a bubble above the target, .25
        // leaves none, and c2 gives none even at 0.
        var game = new ScriptedBoard(row, columns: 2) { Draw = draw };
        game.Merge(0, 0, 0, 1);
        Assert.Equal(after, game.ToString());
    }

    [Fact]
    public void Bubbles_burst_on_the_second_wherever_they_are()
    {
        var game = new ScriptedBoard("a2* . . / . . . / . . . / . . . / . . . / . . . / . a1 a2*", rows: 7);
        game.Now += ScriptedBoard.BubbleLasts - 1;
        Assert.False(game.Bubbles.TickExpiration());
        Assert.True(game.Bubbles.HasBubbleAt(0, 2));
        game.Now++;
        Assert.True(game.Bubbles.TickExpiration());
        Assert.Equal(("c1", "c1"),
            (MergeBoardText.Of(game.Board.GetCell(6, 0)!.Item!), MergeBoardText.Of(game.Board.GetCell(0, 2)!.Item!)));
        Assert.Equal((2, 2), (Assert.Single(game.Changes).RemovedBubbleCellCount, game.Changes[0].ChangedCellCount));
        // Two bubbles became c1, yet it is discovered once.
        Assert.Equal([Gem], game.Discovered);
    }

    [Theory]
    [InlineData(40, true, 0, MergeBubblePurchaseResultType.Success, 0, "a2")]
    [InlineData(39, true, 0, MergeBubblePurchaseResultType.NotEnoughCoin, 39, "a2*")]
    [InlineData(99, false, 0, MergeBubblePurchaseResultType.CurrencyUnavailable, 99, "a2*")]
    [InlineData(99, true, 180, MergeBubblePurchaseResultType.BubbleUnavailable, 99, "c1")]
    public void A_bubble_costs_its_price_once_and_only_while_it_is_one(int coins, bool hasPurse, int later,
        MergeBubblePurchaseResultType result, int left, string thing)
    {
        var game = new ScriptedBoard("a2*") { CoinCount = coins, IsAvailable = hasPurse };
        game.Now += later;
        // After 180 the purchase itself bursts the overdue bubble, with no tick before it.
        Assert.Equal(result, game.Bubbles.TryPurchase(0, 0));
        Assert.Equal((left, $"{thing} . ."), (game.CoinCount, game.ToString()));
        // Removing works only while a2* is still there, and leaves c1.
        Assert.Equal(thing == "a2*", game.Bubbles.TryRemove(0, 0));
        Assert.Equal(thing == "a2" ? thing : "c1", MergeBoardText.Of(game.Board.GetCell(0, 0)!.Item!));
    }
}
