using static LumoGame.Constant.Item;
using static LumoGame.LuckySpinManager;

namespace LumoGame;

/// <summary>A prize of the great wheel.</summary>
/// <param name="enable_index">How many prizes of the day must have been won before it can be.</param>
public sealed record LuckySpinProRewardItem(int Coins, float probability, int enable_index);

/// <summary>What stands on the two wheels, clockwise from the top, and how a cell is drawn.</summary>
public static class LuckySpinPrizes
{
    public const int Cells = 8;

    private const int Coin = Constant.Item.Coin;

    private static readonly IReadOnlyList<(int Item, int Amount, int Percent)> NormalCells =
    [
        (Coin, 1000, 2), (MagicWand, 1, 22), (Coin, 200, 12), (BottomBarHorizontalBomb, 1, 18),
        (BottomBarVerticalBomb, 1, 16), (limit_Step5, 300, 10), (Coin, 500, 8), (BottomBarRoundBomb, 1, 12),
    ];

    private static readonly IReadOnlyList<LuckySpinProRewardItem> ProCells =
    [
        new(8000, .01f, 7), new(1500, .15f, 0), new(3000, .10f, 2), new(500, .28f, 0),
        new(2000, .12f, 1), new(1000, .25f, 0), new(4000, .06f, 3), new(5000, .03f, 4),
    ];

    /// <summary>The cells that certain spins of a player's life always hit.</summary>
    private static readonly IReadOnlyDictionary<int, int> coinFloorsReward =
        new Dictionary<int, int> { [1] = 2, [5] = 2, [10] = 2, [20] = 6, [30] = 2, [50] = 6, [70] = 6, [100] = 0 };

    /// <param name="spin">Which of the player's spins it is, from 1.</param>
    public static List<Lot<int>> NormalLots(int spin) =>
        coinFloorsReward.TryGetValue(spin, out var promised)
            ? [new(promised, 1)]
            : [.. NormalCells.Index().Select(static cell => new Lot<int>(cell.Index, cell.Item.Percent))];

    public static RewardItem Normal(int cell) => new(NormalCells[cell].Item, NormalCells[cell].Amount);

    public static RewardItem Pro(int cell) => new(Coin, ProCells[cell].Coins);

    /// <summary>The great wheel's cell of that rank, from the smallest prize.</summary>
    public static int ProByRank(int rank) => Enumerable.Range(0, Cells)
        .OrderBy(static cell => ProCells[cell].Coins).ElementAt(Math.Clamp(rank, 0, Cells - 1));

    /// <summary>Every prize stands on a wheel once.</summary>
    public static int CellOf(RewardItem prize, SpinVersion wheel) => Enumerable.Range(0, Cells).First(cell =>
    {
        var there = wheel == SpinVersion.Pro ? Pro(cell) : Normal(cell);
        return there.rewardID == prize.rewardID && there.rewardNum == prize.rewardNum;
    });

    /// <summary>None when all are won.</summary>
    public static int? DrawPro(IReadOnlyCollection<int> won, RandomSource chance) =>
        ProLots(won) is { Count: > 0 } lots ? lots.Draw(chance) : null;

    /// <summary>The prize that can only come with the last spin of a day.</summary>
    public static RewardItem LastOfPro =>
        Pro(Enumerable.Range(0, Cells).MaxBy(static cell => ProCells[cell].enable_index));

    /// <summary>The great wheel's cells that the next spin can hit.</summary>
    private static List<Lot<int>> ProLots(IReadOnlyCollection<int> won) =>
    [
        .. from cell in Enumerable.Range(0, Cells).Except(won)
           where ProCells[cell].enable_index <= won.Count
           select new Lot<int>(cell, ProCells[cell].probability),
    ];
}
