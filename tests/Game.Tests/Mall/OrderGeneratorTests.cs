/*
 * Checks the random choice of goods, amounts and faces for orders without starting a game. Request
 * turns a short text into a generation request, and a test changes single weights of it with
 * "with". Orders draws many orders from it, and Shares boils them down to rounded percentages that
 * can be compared as text.
 */
namespace Game.Tests.Mall;

public sealed class OrderGeneratorTests
{
    private const int Draws = 2000;

    /// <summary>
    /// The fixed seed makes the draws the same in each run. Without it the rounded shares could tip
    /// over now and then.
    /// </summary>
    private readonly RandomSource random = new(7);

    /// <summary>
    /// Candidates are written as product:store:stock, and a higher store number means a newer
    /// store.
    /// </summary>
    private static DodOvavOrderGenerationRequest Request(string products) => new(1, 0, 1, 0, 1,
        DodOvavOrderSelectionPolicy.StockWeighted,
        products.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(static text => text.Split(':').Select(int.Parse).ToArray())
            .Select(static numbers => new DodOvavOrderProductCandidate(numbers[0], numbers[1], numbers[2])),
            Rules("|1|0|4|2|3", "|2|5|-1|4|2"));

    private static DataTable<DRDodOvavOrderAmountRule> Rules(params string[] rows)
    {
        var table = new DataTable<DRDodOvavOrderAmountRule>();
        table.Parse(string.Join('\n', rows), "rules");
        return table;
    }

    /// <summary>How often each product was asked for, in hundredths of all orders.</summary>
    private string Shares(DodOvavOrderGenerationRequest request) => string.Join(' ',
        Orders(request).SelectMany(static order => order)
        .GroupBy(static item => item.ProductId).OrderBy(static same => same.Key)
        .Select(static same => $"{same.Key}:{Math.Round(10.0 * same.Count() / Draws) * 10}"));

    /// <summary>
    /// Draws lazily and leaves out failed attempts, so a request that cannot be met gives an empty
    /// sequence.
    /// </summary>
    private IEnumerable<List<DodOvavOrderItemData>> Orders(DodOvavOrderGenerationRequest request)
    {
        for (var i = 0; i < Draws; i++)
            if (DodOvavOrderGenerator.TryGenerate(request, random, out var order)) yield return order.Items;
    }

    [Fact]
    public void Goods_are_chosen_by_stock_or_by_the_newest_stores()
    {
        var goods = Request("1:3:0 2:4:9 3:5:0");
        Assert.Equal("1:30 2:30 3:30", Shares(goods));
        // Stocks of 0, 9 and 0 on a base of 1 weigh 1, 10 and 1 of 12. That is 8, 83 and 8
        // percent, which Shares rounds to 10, 80 and 10.
        Assert.Equal("1:10 2:80 3:10", Shares(goods with { InventoryWeightFactor = 1 }));
        Assert.Equal("2:100", Shares(goods with { InventoryWeightFactor = 1, BaseWeight = 0 }));
        // With no usable weight left the choice falls back to even chances.
        Assert.Equal("1:30 2:30 3:30", Shares(goods with { BaseWeight = -5 }));
        var newest = goods with { SelectionPolicy = DodOvavOrderSelectionPolicy.RecentStore };
        Assert.Equal("3:100", Shares(newest with { RecentStoreCount = 0 }));
        Assert.Equal("2:50 3:50", Shares(newest with { RecentStoreCount = 2 }));
        // Two items per order make the shares add up to 200. The newest store is always in, and
        // the others share the second place.
        Assert.Equal("1:50 2:50 3:100", Shares(newest with { OneItemWeight = 0, TwoItemWeight = 1 }));
    }

    /// <summary>
    /// One product alone cannot fill two places, and neither can product 5 listed twice beside the
    /// invalid id 0. With both weights at 0 an order has one item.
    /// </summary>
    [Theory]
    [InlineData("5:3:0", 0, 1, 1)]
    [InlineData("5:3:0 6:3:0", 0, 1, 2)]
    [InlineData("5:3:0 6:3:0", 0, 0, 1)]
    [InlineData("5:3:0 5:4:0 0:9:9", 0, 1, 1)]
    public void Two_products_take_two_kinds_of_goods(string products, int one, int two, int expected) =>
        Assert.All(Orders(Request(products) with { OneItemWeight = one, TwoItemWeight = two }),
            order => Assert.Equal(expected, order.Select(static item => item.ProductId).Distinct().Count()));

    [Fact]
    public void Amounts_follow_what_the_newest_store_has_in_stock()
    {
        Assert.Equal([2, 3], Orders(Request("5:3:-1")).Select(static order => order[0].Count).Distinct().Order());
        // Store 4 is the newest and has 7 in stock, which leads to the second rule. Its bounds are
        // 4 and 2, and the first one holds.
        Assert.Equal([4], Orders(Request("5:3:0 5:4:7 5:4:0")).Select(static order => order[0].Count).Distinct());
        Assert.Empty(Orders(Request("")));
        Assert.Empty(Orders(Request("5:3:2") with { AmountRules = Rules("|1|3|-1|1|1") }));
    }

    [Fact]
    public void Faces_are_picked_among_those_that_are_free()
    {
        var picked = new HashSet<int>();
        for (var i = 0; i < 200; i++) picked.Add(Pick([2, 5]));
        Assert.Equal([1, 3, 4, 6, 7, 8], picked.Order());
        Assert.Equal(0, Pick([.. Enumerable.Range(1, 8)]));

        // A refused pick comes back negated, so the 0 expected above also proves that no face was
        // left in the out value.
        int Pick(HashSet<int> taken) =>
            DodOvavOrderGenerator.TryPickUniqueAvatar(8, taken, random, out var face) ? face : -face;
    }
}
