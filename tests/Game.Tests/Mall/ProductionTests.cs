/*
 * Checks how stores make goods, how the warehouse takes and gives them, and how a batch is
 * hurried. The helpers Collect and Hurry drop the returned bool and give the result's name as
 * text, so that several outcomes fit in one comparison, while Stock shows the warehouse in its own
 * order. A collected batch starts the store's next wait, so the order of calls and time jumps
 * decides what each test sees.
 */
using Payment = LumoGame.DodOvavProductionAccelerationPayment;

namespace Game.Tests.Mall;

public sealed class ProductionTests() : HomeGame("mall 105, coins 1000, date 2030-03-04 12:00")
{
    private const int Flowers = 101, Perfume = 103;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private static string Stock =>
        string.Join(' ', Mall.GetWarehouseItems().Select(static item => $"{item.ProductId}:{item.Count}"));

    [Fact]
    public void A_store_makes_one_batch_however_long_it_waits_and_the_next_from_when_that_is_fetched()
    {
        Assert.Equal("Success", Collect(Flowers));
        Assert.Equal("NotReady", Collect(Flowers));
        Restart("later 59m 50s");
        Assert.Equal("NotReady", Collect(Flowers));
        Apply("later 3d");
        Assert.Equal("Success", Collect(Flowers));
        // Two batches of four are in stock, although three days would have been enough for many
        // more. A full hour remains because the next batch is timed from the collection, not from
        // when the last one was ready.
        Assert.Equal(("101:8", 3600),
            (Stock, Mall.TryGetProductionSnapshot(Flowers, out var next) ? next.RemainingSeconds : 0));
        Assert.Equal(("FloorNotOperating", "InvalidFloorConfig"), (Collect(105), Collect(100)));

        foreach (var store in new[] { 102, 103, 104 }) Collect(store);
        // With all open stores just emptied, the out value is the moment when the first of them is
        // ready again, here the flowers.
        Assert.False(Mall.HasCollectableProduction(out var ready));
        Assert.Equal(next.ReadyAtUnixSeconds, ready);
        Apply("later 1h");
        Assert.True(Mall.HasCollectableProduction(out _));
    }

    [Fact]
    public void A_full_warehouse_takes_only_more_of_what_it_has()
    {
        // There are fewer products than places.
        Mall.Data!.WarehouseItems = [.. Enumerable.Range(102, 20)
            .Select(static id => new DodOvavWarehouseItemData { ProductId = id, Count = 1 })];
        // All 20 places are taken, so flowers find none, while 102 is added to its own stack.
        Assert.Equal(("WarehouseFull", "Success"), (Collect(Flowers), Collect(102)));
        // Index 1 is product 103. Its next batch would pass the largest int and is refused whole.
        Mall.Data.WarehouseItems[1].Count = int.MaxValue - 3;
        Assert.Equal("WarehouseStackOverflow", Collect(Perfume));
        // Taking the only piece of 120 frees its place. The flowers refused before were not lost
        // and can be collected now.
        Assert.True(Mall.TryConsumeWarehouseProduct(120, 1, out _));
        Assert.Equal("Success", Collect(Flowers));
        Assert.Equal(0, Mall.WarehouseRemainingSlotCount);
    }

    [Fact]
    public void A_batch_is_hurried_for_coins_always_and_for_adverts_three_times_a_day()
    {
        Assert.Equal("AlreadyReady", Hurry(Flowers, Payment.Coin));
        Collect(Flowers);
        Apply("coins 399");
        // A hurry costs 200 coins, so 399 pay for one and leave 199. It also collects the batch
        // and starts the next, or the second try would be told that the batch is ready.
        Assert.Equal(("Success", "InsufficientCoin"), (Hurry(Flowers, Payment.Coin), Hurry(Flowers, Payment.Coin)));
        Assert.Equal("Success Success Success AdvertisementLimitReached",
            string.Join(' ', Enumerable.Range(0, 4).Select(_ => Hurry(Flowers, Payment.Advertisement))));
        // Five batches of four make 20: one collected, one hurried for coins and three for
        // adverts.
        Assert.Equal((199, "101:20"), (Coins, Stock));

        // At 23:59 the limit still holds; two minutes later a new day allows adverts again.
        Apply("later 11h 59m, mall-ready 1h");
        Assert.Equal("AdvertisementLimitReached", Hurry(Flowers, Payment.Advertisement));
        Restart("later 2m");
        Assert.Equal("Success", Hurry(Flowers, Payment.Advertisement));
        // Setting the clock back to the day before must not clear the advert just used.
        Restart("date 2030-03-04 12:00");
        Assert.True(Mall.TryGetProductionAccelerationSnapshot(Flowers, out var hurry));
        Assert.Equal(1, hurry.DailyAdvertisementUsed);
    }

    [Fact]
    public void A_clock_that_was_years_ahead_for_a_while_holds_up_neither_goods_nor_adverts()
    {
        Restart("date 2040-01-01 12:00");
        Collect(Flowers);
        Hurry(Flowers, Payment.Advertisement);
        Restart("date 2030-03-04 12:00");
        // The batch started in 2040 is not ready, but its wait is cut to an hour from now instead
        // of lasting ten years.
        Assert.Equal("NotReady", Collect(Flowers));
        Apply("later 1h");
        Assert.Equal("Success", Collect(Flowers));
        Assert.True(Mall.TryGetProductionAccelerationSnapshot(Flowers, out var hurry));
        Assert.Equal(1, hurry.DailyAdvertisementUsed);
        Apply("later 1d");
        Assert.True(Mall.TryGetProductionAccelerationSnapshot(Flowers, out hurry));
        Assert.Equal(0, hurry.DailyAdvertisementUsed);
    }

    /// <summary>
    /// Amounts of the same product are added up before they are compared: 3 and 3 exceed the 5 in
    /// stock. A sum beyond int, an empty list or a zero is an invalid count. If one product is
    /// missing, the others stay untouched.
    /// </summary>
    [Theory]
    [InlineData("", "InvalidCount", "101:5 102:3")]
    [InlineData("101:0", "InvalidCount", "101:5 102:3")]
    [InlineData("101:3 101:3", "InsufficientProduct", "101:5 102:3")]
    [InlineData("101:2147483647 101:1", "InvalidCount", "101:5 102:3")]
    [InlineData("102:1 103:1", "InsufficientProduct", "101:5 102:3")]
    [InlineData("101:2 102:1 101:3", "Success", "102:2")]
    public void Several_amounts_are_taken_together_or_not_at_all(string wanted, string expected, string left)
    {
        Apply("mall-stock 101:5 102:3");
        var amounts = wanted.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(ItemManager.String2Reward);
        Mall.TryConsumeWarehouseProducts([.. amounts.Select(static item =>
            new DodOvavProductAmount(item.rewardID, item.rewardNum))], out var result);
        Assert.Equal((expected, left), ($"{result}", Stock));
    }

    private static string Collect(int store)
    {
        Mall.TryCollectProduction(store, out var result);
        return $"{result}";
    }

    private static string Hurry(int store, Payment payment)
    {
        Mall.TryAccelerateProduction(store, payment, out var result);
        return $"{result}";
    }
}
