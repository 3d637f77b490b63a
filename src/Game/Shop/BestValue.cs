namespace LumoGame;

/// <summary>Finds what gives most for the money on a page.</summary>
public static class BestValue
{
    private static ShopManager Shop => ShopManager.Instance;

    /// <summary>None where nothing is better than the rest.</summary>
    public static DRShop? Among(IEnumerable<DRShop> rows)
    {
        var prices = new SinglePrices(Shop.shopList, GameEntry.DataTable.Rows<DRItem>());
        var ranked = rows
            .Select(row => (Row: row, Worth: Math.Round(prices.WorthOf(Goods(row)) / row.LocalPrice().price, 2)))
            .OrderByDescending(static offer => offer.Worth).Take(2).ToList();
        return ranked is [var best, var next] && best.Worth > next.Worth ? best.Row : null;
    }

    private static List<RewardItem> Goods(DRShop row) =>
        [.. Shop.GoodsOf(row), new RewardItem(Constant.Item.Diamond, Shop.FirstGiftOf(row))];
}
