using static LumoGame.Constant.Item;

namespace Tools;

/// <summary>
/// What goods cost, in dollars, when each kind is bought by itself. The shop's own packs tell, but for what is never
/// sold alone.
/// </summary>
internal sealed class SinglePrices
{
    /// <summary>For one, or for an hour.</summary>
    private static readonly Dictionary<int, double> NeverSoldAlone = new()
    {
        [Live_Limit] = 1, [limit_Step5] = 1, [limit_double_reward] = .5, [limit_coin_up25] = .05,
        [BoardHorizontalBomb_Limit] = 1, [BoardVerticalBomb_Limit] = 1,
        [BoardRoundBomb_Limit] = 2, [BoardColorBomb_Limit] = 3,
        [Photo_Pieces] = .12,
    };

    private readonly Dictionary<int, DRItem> items;
    private readonly ILookup<int, (int Amount, double Price)> packs;

    public SinglePrices(IEnumerable<DRShop> shop, IEnumerable<DRItem> items)
    {
        this.items = items.ToDictionary(static item => item.Id);
        packs = shop.Where(IsShelfWare).Select(row => (row.Price, Goods: Counted(row)))
            .Where(static pack => pack.Goods.Count == 1)
            .ToLookup(static pack => pack.Goods[0].rewardID, static pack => (pack.Goods[0].rewardNum, pack.Price));
    }

    /// <summary>The cheapest way to just these goods. A larger pack may cost less than several small ones.</summary>
    public double CostOf(IEnumerable<RewardItem> goods) => goods.Sum(CostOf);

    /// <summary>At the rate of the smallest packs, so that twice as much is worth twice as much.</summary>
    public double WorthOf(IEnumerable<RewardItem> goods) => goods.Sum(WorthOf);

    private static bool IsShelfWare(DRShop row) => (ShopType)row.Type
        is ShopType.diamond_gift or ShopType.coin_gift or ShopType.hots_gift or ShopType.ten_prop_product;

    private double CostOf(RewardItem goods) => packs[goods.rewardID]
        .Select(pack => pack.Price * Math.Max(1, (double)goods.rewardNum / pack.Amount))
        .Append(WorthOf(goods)).Min();

    private double WorthOf(RewardItem goods)
    {
        if (packs[goods.rewardID].OrderBy(static pack => pack.Amount).FirstOrDefault() is { Amount: > 0 } smallest)
            return smallest.Price / smallest.Amount * goods.rewardNum;
        if (!NeverSoldAlone.TryGetValue(goods.rewardID, out var price)) return 0;
        return price * goods.rewardNum / (IsTimed(items[goods.rewardID]) ? TimeSpan.SecondsPerHour : 1);
    }

    /// <summary>Packs of coins also make a time more profitable, which doesn't count.</summary>
    private List<RewardItem> Counted(DRShop row) => ItemManager.String2RewardList(row.Reward)
        .FindAll(reward => items.TryGetValue(reward.rewardID, out var item) && !IsTimed(item));

    private static bool IsTimed(DRItem item) => item.GetItemWayType() == ItemWayType.Time;
}
