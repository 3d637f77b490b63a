/*
 * Checks how things turn into rewards: sold singly when the board is stuck, handed in at the top
 * of their chain, or paid together at the end.
 */
using Merge;

namespace Game.Tests.Merge;

public sealed class RewardTests() : HomeGame("level 40")
{
    /// <summary>
    /// Five rows of full obstacles below leave only the top row, 5, to play with.
    /// </summary>
    private const string Full = "[b1] [b1] [b1]", Rest = $" / {Full} / {Full} / {Full} / {Full} / {Full}";

    /// <summary>Top rows, and what their second thing can be sold for.</summary>
    private static readonly (string Row, int Coins)[] Offers =
    [
        ("a1 a2 a3", 2), ("a1 a2 (a3)", 2), ("a1 a2 a4*", 2),
        ("a1 a2* a3", 0), ("a1 (a2) a3", 0), ("a1 a4 a3", 0), ("a1 a2 .", 0), ("a2 a2 a3", 0), ("a1 a2 (a2)", 0),
        ("a1 a2 a4", 0),
    ];

    [Fact]
    public void A_thing_is_sold_only_when_nothing_else_can_be_done() => Assert.All(Offers, static offer =>
    {
        var game = new ScriptedBoard(offer.Row + Rest);
        var sales =
            new MergeItemRecycleUseCase(game.Board, game.Catalog, new MergeEndgameSettlementUseCase(game.Catalog));
        var (item, coins) = (game.Board.GetCell(5, 1)!.Item, Coins);
        // `a1 a2 a3` has no pair, free cell or finished a4, so a2 sells for 2. A loose a4 could
        // still be handed in, so `a1 a2 a4` sells nothing, while a4* in its bubble does not count.
        Assert.Equal(offer.Coins > 0, sales.TryRecycle(5, 1, item, out _));
        Assert.False(sales.TryRecycle(5, 1, item, out _));
        // The offers share one purse, hence the difference.
        Assert.Equal(offer.Coins, Coins - coins);
    });

    [Fact]
    public void The_top_of_a_chain_is_handed_in_once_and_what_is_left_is_paid_at_the_end()
    {
        var game = new ScriptedBoard("a3 c2 [a3] / a2* a1 a4");
        var (shown, top) = (new Shown(), game.Board.GetCell(0, 2)!.Item!);
        var tops = new MergeMaxLevelRewardUseCase(game.Board, game.Catalog, shown);
        Assert.True(tops.TryConsume(0, 2, top, out var present));
        Assert.False(tops.TryConsume(0, 2, top, out _));
        present();
        Assert.Equal("3:10", shown.Rewards);

        var rewards = new MergeEndgameSettlementUseCase(game.Catalog).Calculate(game.Board.CollectSettleableItems());
        Assert.Equal("2:4,3:5", ItemManager.RewardList2String(rewards));
    }

    private sealed class Shown : IMergeRewardGateway
    {
        public string Rewards { get; private set; } = "";

        /// <summary>
        /// Appends, so showing the reward twice would give `3:103:10` and fail the comparison.
        /// </summary>
        public void ShowRewards(List<RewardItem>? rewards) => Rewards += ItemManager.RewardList2String(rewards);
    }
}
