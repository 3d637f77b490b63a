/*
 * Plays the mall's orders in a whole game on a set clock and checks what stands at the four
 * counters. A test begins from the situation given to the base class, moves time or stock by
 * scripted commands through Apply or Restart, then calls the order object and compares its
 * answers. Restart loads the game anew, so what is checked after it must have been saved. Mall,
 * Orders and Record go through the static manager at each use, so they follow the game that is
 * running at that moment.
 */
using State = LumoGame.DodOvavOrderSlotState;

namespace Game.Tests.Mall;

/// <summary>Orders come at midnight, at eight and at four; a counter serves two customers a day.</summary>
public sealed class OrderTests() : HomeGame("mall 106, date 2030-03-04 10:30")
{
    private static DodOvavManager Mall => DodOvavManager.Instance;

    private static MallOrders Orders => Mall.Topics.Orders;

    private static DodOvavOrderData Record => Orders.Record;

    /// <summary>
    /// The number of the order at each counter, "-" for a closed one, "x" for one that stays closed until tomorrow.
    /// </summary>
    private static string Counters => string.Join(' ', Orders.LookAtAll().Select(static order => order.State switch
    {
        State.Active => $"{order.OrderSerialId}",
        State.WaitingRefresh => "-",
        _ => "x",
    }));

    /// <summary>
    /// Ids in the order of the table's rows; the tests rely on the last row being the chest that
    /// ends the week.
    /// </summary>
    private static int[] Chests =>
        [.. GameEntry.DataTable.Rows<DRDodOvavOrderReward>().Select(static chest => chest.Id)];

    private string After(string change)
    {
        Apply(change);
        return Counters;
    }

    /// <summary>
    /// The "orders" command comes first to put the wanted goods in stock, so a refusal from here
    /// has another cause. Tests about missing goods call Orders.Deliver directly.
    /// </summary>
    private DodOvavOrderCompleteResult Deliver(int slot)
    {
        Apply("orders");
        return Orders.Deliver(slot);
    }

    [Fact]
    public void New_customers_come_when_their_hour_strikes_and_only_so_many_a_day()
    {
        Assert.Equal("1 2 3 4", Counters);
        // Counters 1 and 4 empty at 10:30 and are still closed at 15:30; at 16:00 they take the
        // next numbers, 5 and 6. The second delivery of the day at counter 1 then shuts it for the
        // rest of the day, shown as "x".
        Deliver(1);
        Deliver(4);
        Assert.Equal("- 2 3 -", After("later 5h"));
        Assert.Equal("5 2 3 6", After("later 30m"));
        Deliver(1);
        Assert.Equal("x 2 3 6", Counters);
        // Two hours strike meanwhile, and only the last one counts.
        Assert.Equal("7 2 3 8", After("later 16h"));
        // Three hours strike between 08:00 and 08:00, yet one number is used. Counter 4 goes from
        // 8 to 9 without a delivery, while the unserved orders at the others stay.
        Restart("later 1d");
        Assert.Equal("7 2 3 9", Counters);
    }

    [Fact]
    public void Weeks_keep_their_rhythm_however_long_the_player_was_away()
    {
        Apply("order-points 100");
        Assert.True(Orders.OpenChest(Chests[1], null));
        Deliver(1);
        var start = Orders.LookAtProgress().CycleStartUnixSeconds;
        // It is now 23:30 on the seventh day, so the 100 points and the 10 from the delivery still
        // stand.
        Apply("later 6d 13h");
        Assert.Equal(110, Orders.LookAtProgress().ServicePoints);
        Restart("later 9d");
        var progress = Orders.LookAtProgress();
        // The player returns on the sixteenth day. The week is counted in steps of seven days from
        // the old start, so it began 14 days after that and not on the day of return.
        Assert.Equal((0, 0, start + 14 * 86400L),
            (progress.ServicePoints, progress.ClaimedRewardIds!.Count, progress.CycleStartUnixSeconds));
        Assert.DoesNotContain('-', Counters);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(9)]
    [InlineData(-8)]
    public void For_three_weeks_every_order_can_be_made_in_the_open_stores_and_looks_its_own(float zone)
    {
        StartAs($"mall 104, zone {zone}");
        var opened = 0;
        // Ninety-six steps of five hours make 20 days, which touch three weeks. At 200 hours more
        // stores open, and the goods of orders must still come from open ones.
        for (var hours = 0; hours < 20 * 24; hours += 5)
        {
            Apply(hours == 200 ? "mall 107, later 5h" : "later 5h");
            var active = Orders.LookAtAll().Where(static order => order.IsActive).ToList();
            Assert.Distinct(active.Select(static order => order.AvatarId));
            foreach (var order in active)
            {
                Assert.All(order.Items, item => Assert.Contains(item.ProductId, Mall.Data!.CompletedFloorIds));
                Assert.InRange(order.CompletedToday, 0, 1);
                Deliver(order.SlotId);
            }
            // Counting does the opening here: OpenChest returns true when it pays and false for a
            // chest that is out of reach or already paid. The sum must be one payment per chest
            // and week.
            opened += Chests.Count(static chest => Orders.OpenChest(chest, null));
        }
        Assert.Equal(3 * Chests.Length, opened);
    }

    [Fact]
    public void A_delivery_takes_all_goods_or_none()
    {
        // One piece of 101 does not fill the order at counter 3, and the refusal must leave that
        // piece in stock.
        Apply("mall-stock 101:1");
        Assert.Equal(DodOvavOrderCompleteResult.InsufficientProduct, Orders.Deliver(3));
        Assert.Equal(DodOvavOrderCompleteResult.SlotNotUnlocked, Orders.Deliver(5));
        Assert.Equal([new(101, 1)], Mall.GetWarehouseItems());

        var goods = Orders.LookAtAll().Single(static order => order.SlotId == 3).Items;
        Apply("mall-stock " + string.Join(' ', goods.Select(static item => $"{item.ProductId}:{item.Count}")));
        Assert.True(Mall.HasCompletableOrder());
        Assert.Equal(DodOvavOrderCompleteResult.Success, Orders.Deliver(3));
        Restart();
        Assert.Equal(DodOvavOrderCompleteResult.OrderNotActive, Orders.Deliver(3));
        // Ten points are the pay for one delivery. No used place means that exactly the ordered
        // amounts were taken.
        Assert.Equal((10, 0), (Record.ServicePoints, Mall.WarehouseUsedSlotCount));
    }

    [Fact]
    public void A_customer_is_replaced_for_nothing_then_for_films_and_always_for_coins()
    {
        Apply("coins 50");
        string[] payments =
            ["Free", "Free", "Coin", "Coin", "Advertisement", "Advertisement", "Advertisement", "Advertisement", "7"];
        // The payments run in this order on one counter. The 50 coins pay for one swap, so the
        // second is refused; three films are allowed; and "7" parses to a value the enum does not
        // define. Five successes use the numbers 5 to 9, which is why counter 1 ends at 9.
        Assert.Equal(["Success", "FreeLimitReached", "Success", "InsufficientCoin", "Success", "Success", "Success",
            "AdLimitReached", "InvalidRefreshType"],
            payments.Select(static payment =>
                $"{Orders.Replace(1, Enum.Parse<DodOvavOrderManualRefreshType>(payment))}"));
        Assert.Equal(("9 2 3 4", 0), (Counters, Coins));
        // It is 00:30 on the next day, so the free swap is there again.
        Restart("later 14h");
        Assert.Equal(DodOvavOrderRefreshResult.Success, Orders.Replace(1, DodOvavOrderManualRefreshType.Free));
        Deliver(2);
        Assert.Equal(DodOvavOrderRefreshResult.OrderNotActive, Orders.Replace(2, DodOvavOrderManualRefreshType.Free));
    }

    [Fact]
    public void Each_chest_pays_once_and_after_the_last_the_counters_rest_until_the_next_week()
    {
        Apply("order-finale 300");
        // The command leaves every chest but the last one paid, so the rest of the test deals with
        // that one alone.
        Assert.Equal(Chests.SkipLast(1), Record.ClaimedRewardIds);
        Apply("order-finale 1, coins 0");
        // The last chest is still out of reach here; the points of the next delivery bring it
        // within reach.
        Assert.False(Orders.OpenChest(Chests[^1], null));
        Deliver(1);
        // The popup's listener asks for the same chest once more.
        Assert.True(Orders.OpenChest(Chests[^1], _ => Assert.False(Orders.OpenChest(Chests[^1], null))));
        Restart();
        Assert.False(Orders.OpenChest(Chests[^1], null));
        Assert.Equal((500, false, true),
            (Coins, Mall.HasClaimableOrderEntry(), Orders.LookAtProgress().IsCycleCompleted));
        // Counter 2 still shows its order, but nothing can be delivered after the last chest.
        // Three days later the counters are unchanged, even counter 4; after seven days in all the
        // new week fills them.
        Assert.Equal(DodOvavOrderCompleteResult.OrderNotActive, Deliver(2));
        Assert.Equal("- 2 3 4", After("later 3d"));
        Assert.DoesNotContain('-', After("later 4d"));
        Assert.Equal(DodOvavOrderCompleteResult.Success, Deliver(2));
    }

    [Fact]
    public void The_first_order_has_its_goods_and_waits_for_its_lesson()
    {
        Apply("order-lesson, mall-stock 101:1");
        Assert.True(Mall.HasClaimableOrderEntry());
        Assert.Equal(DodOvavOrderFirstGuideState.DeliverFirstOrder, Mall.PrepareFirstOrderGuide());
        Assert.Equal(DodOvavOrderRefreshResult.FirstGuideInProgress,
            Orders.Replace(1, DodOvavOrderManualRefreshType.Free));
        var first = Counters.Split(' ')[0];
        // Its goods are spent otherwise, and a week begins.
        Apply("mall-stock 101:1");
        Restart("later 8d");
        Assert.Equal(first, Counters.Split(' ')[0]);
        // Called directly, so the test puts nothing in stock for this order beyond the 101:1
        // above.
        Assert.Equal(DodOvavOrderCompleteResult.Success, Orders.Deliver(1));
        Assert.Equal(DodOvavOrderFirstGuideState.ShowMilestoneReward, Mall.PrepareFirstOrderGuide());
        Assert.True(Mall.CompleteFirstOrderGuide());
        Restart();
        Assert.False(Mall.CompleteFirstOrderGuide());
        Assert.Equal(DodOvavOrderFirstGuideState.Completed, Mall.FirstOrderGuideState);
    }

    [Fact]
    public void A_clock_that_was_wrong_for_a_while_gives_nothing_and_stops_nothing()
    {
        Deliver(1);
        Orders.Replace(2, DodOvavOrderManualRefreshType.Free);
        // Going back a day brings no customer to counter 1 and does not give back the free swap
        // that was used.
        Assert.Equal("- 5 3 4", After("later -1d"));
        Assert.Equal(DodOvavOrderRefreshResult.FreeLimitReached, Orders.Replace(2, DodOvavOrderManualRefreshType.Free));
        Apply("later 400d");
        var far = Counters;
        // The clock is at its first date again, and the customers who came in the far future stay.
        // The delivery after this shows that a counter then waits for the next hour by the present
        // clock, not by the far one.
        Assert.Equal(far, After("later -399d"));
        Deliver(1);
        Assert.DoesNotContain('-', After("later 1d"));
    }

    [Fact]
    public void A_damaged_record_is_mended()
    {
        // The record now holds counter 3 twice and a counter 0 that does not exist. It also gets a
        // negative count, an undefined state, a customer who stands at two counters, and a zero
        // and a repeated chest id.
        Record.Slots.AddRange([new()
        {
            SlotId = 3, State = State.Active, AvatarId = 1, Items = [new() { ProductId = 101, Count = 1 }]
        }, new() { SlotId = 0 }]);
        Record.Slots[0].Items = [new() { ProductId = 101, Count = -4 }];
        Record.Slots[1].State = (State)9;
        Record.Slots[3].AvatarId = 1;
        Record.ClaimedRewardIds.AddRange([2, 0, 2]);
        Mall.Save();
        Restart();
        // The negative count and the undefined state close counters 1 and 2. Counter 3 shows 0
        // because the added entry, which has no number, is the one kept.
        Assert.Equal("- - 0 4", Counters);
        Assert.Equal([2], Record.ClaimedRewardIds);
        Assert.Equal(2, Orders.LookAtAll().Where(static order => order.AvatarId > 0)
            .DistinctBy(static order => order.AvatarId).Count());
        Assert.DoesNotContain('-', After("later 6h"));
    }

    [Fact]
    public void Without_an_hour_in_its_table_the_mall_opens_without_orders()
    {
        using var assets = new AssetCopy();
        assets.Spoil("assets/DataTables/DodOvavOrderSetting.txt", "|1|3|24,-1|7|10|2|1|3|50|2|2");
        // It is declared after the asset copy, so it is disposed first, while its files are still
        // there. From here on Mall and Orders mean this second game.
        using var other = new GameHost(files: assets.Files, situation: "mall 106").GoHome();
        Assert.Equal((false, 0, 6),
            (Mall.IsOrderSystemUnlocked, Orders.LookAtAll().Count(), Mall.Data!.ProductionStates.Count));
        Assert.Equal(1, other.App.Log.Errors);
    }
}
