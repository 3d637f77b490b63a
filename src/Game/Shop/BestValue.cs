namespace LumoGame;

/// <summary>Finds what gives most for the money on a page.</summary>
public static class BestValue
{
    // Every currency rounds its prices a little differently.
    private const double LeastLead = 1.01;

    private static ShopManager Shop => ShopManager.Instance;

    /// <summary>None where nothing is better than the rest.</summary>
    public static DRShop? Among(IEnumerable<DRShop> rows)
    {
        var prices = new SinglePrices(Shop.shopList, GameEntry.DataTable.Rows<DRItem>());
        var ranked = rows
            .Select(row => (Row: row, Worth: prices.WorthOf(Shop.GoodsOf(row)) / row.LocalPrice().price))
            .OrderByDescending(static offer => offer.Worth).Take(2).ToList();
        return ranked is [var best, var next] && best.Worth > LeastLead * next.Worth ? best.Row : null;
    }
}
