/*
 * Plays the board of customer orders by tapping it and compares what is shown with the record
 * behind it. Shown packs points and counters into one short string, so a whole state of the board
 * can be checked at once, while Orders gives the saved points, claims and lesson state.
 * Deliveries, swaps and departures are cut short by closing, restarting or moving the clock on.
 * Other tests follow the ways between the board, the building and the merge board.
 */
namespace Game.Tests.Mall;

public sealed class OrderBoardTests() : HomeGame("mall 106, orders")
{
    private static MallOrders Orders => DodOvavManager.Instance.Topics.Orders;

    private static OrderBoard Board => GameEntry.UI.GetForms<DodOvavOrderDialog>().Single().Panel;

    /// <summary>
    /// What the board shows: its points, and at each counter whether a customer, a shutter or something that moves.
    /// </summary>
    private static string Shown => Board.Points.Count.Text + string.Concat(Board.Cards.Select(static card =>
        card.IsMoving ? " ~" : card.Gate.Active ? " -" : " +"));

    /// <summary>
    /// Three rounds of taps would deliver twelve times if a moving truck still took them. The
    /// counters pay 10, 10, 10 and 15, so 45 points show that each tap after the first was ignored.
    /// </summary>
    [Fact]
    public void Trucks_leave_side_by_side_under_the_fastest_fingers()
    {
        game.Play("open DodOvavOrderDialog, wait .5");
        for (var round = 0; round < 3; round++)
            foreach (var card in Board.Cards) Host.Tap(card.DeliverButton.Node);
        // The points still read 0, because they follow only when the trucks have left.
        Assert.Equal("0 ~ ~ ~ ~", Shown);
        Host.Run(4);
        // With 45 points the first chest has opened by itself.
        Assert.True(IsOpen(UIFormType.PurchaseSuccessDialogExp));
        game.Play("tap GetButton, gone PurchaseSuccessDialogExp, wait 1");
        Assert.Equal(("45 - - - -", 45), (Shown, Orders.Record.ServicePoints));
        Assert.Equal([1], Orders.Record.ClaimedRewardIds);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.6f)]
    [InlineData(1f)]
    [InlineData(1.6f)]
    public void A_delivery_counts_once_wherever_the_board_is_closed_or_the_game_killed(float seconds)
    {
        // Slots in use before the deliveries. Afterwards the stock may have shrunk but not grown,
        // and must not be empty.
        var delivered = DodOvavManager.Instance.WarehouseUsedSlotCount;
        game.Play("open DodOvavOrderDialog, wait .5");
        Host.Tap(Board.Cards[0].Node);
        Host.Run(seconds);
        // The first delivery is broken off by closing the board, the second by a restart. In both
        // cases the result must be there on return, and the points must have grown by 10 just
        // once.
        game.Play("tap CloseButton, gone DodOvavOrderDialog, open DodOvavOrderDialog, wait 2");
        Assert.Equal("10 - + + +", Shown);
        Host.Tap(Board.Cards[1].Node);
        Host.Run(seconds);
        Restart();
        game.Play("open DodOvavOrderDialog, wait 1");
        Assert.Equal("20 - - + +", Shown);
        Assert.InRange(DodOvavManager.Instance.WarehouseUsedSlotCount, 1, delivered);
    }

    /// <summary>
    /// The delivery brings 355 + 10 = 365 points, and its chest opens by itself. Chest 4, whose
    /// claim was removed, stays closed until it is tapped. Only when no chest is left do the
    /// shutters fall and the finale appear, and a week later the board begins again at 0.
    /// </summary>
    [Fact]
    public void Chests_open_one_after_another_and_after_the_last_all_shutters_fall()
    {
        Apply("order-finale 5, order-points 355");
        Orders.Record.ClaimedRewardIds.Remove(4);
        game.Play("open DodOvavOrderDialog, wait .5");
        // This one was reached earlier, and waits for a tap.
        Assert.Equal([false, false, false, true, false], Board.Points.Chests.Select(static chest => chest.IsDue));
        Host.Tap(Board.Cards[0].Node);
        game.Play("tap GetButton, gone PurchaseSuccessDialogExp, wait 1, tap Chest4, tap GetButton, "
            + "gone PurchaseSuccessDialogExp, wait 2");
        Assert.Equal(("365 - - - -", true), (Shown, Board.Finale.Active));
        Apply("later 7d");
        Host.Run(3);
        Assert.Equal(("0 + + + +", false), (Shown, Board.Finale.Active));
    }

    /// <summary>
    /// After six hours the empty first counter is served again and the fourth customer changes as
    /// well, so two counters move at once. The points stay, as no delivery was made.
    /// </summary>
    [Fact]
    public void New_orders_drive_up_while_the_board_is_open()
    {
        game.Play("open DodOvavOrderDialog, wait .5");
        Host.Tap(Board.Cards[0].Node);
        Host.Run(3);
        Assert.Equal("10 - + + +", Shown);
        Apply("later 6h");
        Host.Run(.3f);
        Assert.Equal("10 ~ + + ~", Shown);
        Host.Run(2);
        Assert.Equal("10 + + + +", Shown);
    }

    /// <summary>
    /// Help is opened in the middle of the lesson, and the guide has to hold back for as long as
    /// that is being read. The state is checked after both halves: first at the step about points,
    /// then as completed.
    /// </summary>
    [Fact]
    public void The_lesson_leads_from_the_first_delivery_to_its_points_and_to_the_rules()
    {
        Apply("mall-stock 101:1, order-lesson");
        game.Play("open DodOvavOrderDialog, until NewUserGuideUI, wait 1, tap Card1, gone NewUserGuideUI, "
            + "tap HelpButton, wait 5");
        // It waits until the player has read what she asked for.
        Assert.False(NewPlayerGuideUI.IsShowing);
        game.Play("tap CloseButton, until NewUserGuideUI, wait 1");
        Assert.Equal((DodOvavOrderFirstGuideState.ShowMilestoneReward, 10),
            (Orders.Record.FirstGuideState, Orders.Record.ServicePoints));
        game.Play("tap 20 20, until DodOvavOrderGuideDialog, wait 1.5, tap CloseButton, "
            + "gone DodOvavOrderGuideDialog, wait 1");
        Assert.Equal((DodOvavOrderFirstGuideState.Completed, false),
            (Orders.Record.FirstGuideState, NewPlayerGuideUI.IsShowing));
    }

    /// <summary>
    /// Four orders are numbered in a row, so the free swap gives first + 4 and the paid one first +
    /// 5. The double tap on the button must cost 50 once, which leaves 20 of 70 coins, too few for
    /// the next swap.
    /// </summary>
    [Fact]
    public void A_swap_for_coins_takes_them_once_and_an_empty_purse_leads_to_a_level()
    {
        Apply("mall-stock 101:1, coins 70");
        var first = Orders.LookAtAll().First().OrderSerialId;
        game.Play("open DodOvavOrderDialog, tap CustomerButton, tap FreeButton, "
            + "gone DodOvavOrderRefreshDialog, wait 2");
        game.Play("tap CustomerButton, until CoinButton, wait 1");
        var pay = game.App.Shown("CoinButton")!;
        Host.Tap(pay, 2);
        game.Play("gone DodOvavOrderRefreshDialog, wait 2");
        Assert.Equal((20, first + 5), (Coins, Orders.LookAtAll().First().OrderSerialId));
        game.Play("tap CustomerButton, tap CoinButton, until NotEnoughCoinDialog, tap StartButton, "
            + "until LevelGoalDialog");
        Assert.False(IsOpen(UIFormType.DodOvavOrderDialog));
    }

    /// <summary>
    /// The dialog asks about the fourth customer, who is gone when the clock moves on. It has to
    /// close by itself, and the free swap must not be used up.
    /// </summary>
    [Fact]
    public void Whoever_leaves_with_the_hour_is_not_swapped_any_more()
    {
        Apply("mall-stock 101:1");
        game.Play("open DodOvavOrderDialog, wait .5");
        Host.Tap(Board.Cards[3].CustomerButton.Node);
        game.Play("until DodOvavOrderRefreshDialog, wait 1");
        Apply("later 8h");
        Host.Run(2);
        Assert.False(IsOpen(UIFormType.DodOvavOrderRefreshDialog));
        Assert.Equal(0, Orders.Record.DailyFreeRefreshUsed);
    }

    /// <summary>
    /// The board can be opened from the building or from the merge board. Either way the tap must
    /// end on the building's page with its navigation running.
    /// </summary>
    [Theory]
    [InlineData("wait 1, tap Orders")]
    [InlineData("tap Face, until MergeMainDialog, wait 1.5, tap Orders/Face")]
    public void A_missing_thing_leads_to_the_store_that_makes_it(string road)
    {
        Apply("mall-stock 101:1");
        game.Play($"tap DodOvavBtn, {road}, until DodOvavOrderDialog, wait 1");
        var missing = Board.Cards.SelectMany(static card => card.Goods)
            .First(static goods => goods is { Missing: > 0, Node.ActiveInTree: true });
        Host.Tap(missing.Node);
        game.Play("gone DodOvavOrderDialog, wait .5");
        Assert.True(GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel.Navigation.IsActive);
    }

    [Fact]
    public void The_strip_shows_the_order_that_lacks_least_and_leads_to_the_board()
    {
        var strip = Show<OrderStrip>("mall/OrderStrip");
        var last = Orders.LookAtAll().Single(static order => order.SlotId == 4).Items;
        // The stock is set to just what the fourth order asks for, so that this one lacks nothing
        // and has to be chosen before the others.
        Apply("mall-stock " + string.Join(' ', last.Select(static goods => $"{goods.ProductId}:{goods.Count}")));
        Assert.Equal("+15", strip.Points.Text);
        Assert.Equal(last.Select(static goods => goods.ProductId), strip.Goods.Select(static goods => goods.ProductId));
        Host.Tap(strip.Face.Node);
        Host.Run(1);
        Assert.True(IsOpen(UIFormType.DodOvavOrderDialog));
        // The strip must be there before each of the four deliveries and may hide only after the
        // last.
        for (var slot = 1; slot <= 4; slot++)
        {
            Assert.True(strip.Face.Node.Active);
            Apply("orders");
            Orders.Deliver(slot);
        }
        Assert.False(strip.Face.Node.Active);
    }
}
