/*
 * Checks that weeks, hours and daily limits turn in a game that keeps running, also when the
 * player changes time zone. Commands go through game.Play, and a "wait 1" after a jump in time
 * lets the running game notice it before the result is read. Restart is used just where loading a
 * save is the point.
 */
using Merge;

namespace Game.Tests.Mall;

/// <summary>The week of orders and the days in it, for somebody who never closes the game.</summary>
public sealed class OrderWeekTests() : HomeGame("mall 106, date 2030-03-04 10:30, coins 1000")
{
    private static MallOrders Orders => DodOvavManager.Instance.Topics.Orders;

    /// <summary>
    /// The clock starts at 10:30. One hour west it is 09:30, so 6d 14h lead to 23:30 on the seventh
    /// day and 6d 15h to 00:30 on the eighth. Nine hours east it is 19:30, and the same border lies
    /// between 6d 4h and 6d 5h.
    /// </summary>
    [Theory]
    [InlineData("travel -1, later 6d 14h", 95)]
    [InlineData("travel -1, later 6d 15h", 0)]
    [InlineData("travel 9, later 6d 4h", 95)]
    [InlineData("travel 9, later 6d 5h", 0)]
    public void A_week_has_seven_of_the_players_days_wherever_she_flies(string passes, int points)
    {
        game.Play($"order-points 95, {passes}, wait 1");
        Assert.Equal(points, Orders.LookAtProgress().ServicePoints);
    }

    [Fact]
    public void After_a_flight_customers_keep_to_the_hours_and_days_there()
    {
        game.Play("orders");
        Orders.Deliver(1);
        game.Play("later 6h, wait 1, orders");
        Orders.Deliver(1);
        game.Play("travel 5, wait 1");
        // At 16:30 she flies to where it is 21:30, so midnight there is two and a half hours away,
        // or 9000 seconds. After three more hours counter 1, served twice before the flight, is
        // open again because a new day has begun there.
        Assert.Equal(9000, Orders.LookAtAll().Last().RemainingSeconds, tolerance: 60);
        game.Play("later 3h, wait 1");
        Assert.All(Orders.LookAtAll(), static order => Assert.True(order.IsActive));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-3)]
    public void A_week_of_an_older_save_goes_on(float journey)
    {
        Apply("order-points 95");
        // Zero stands for a save without this key. The week must then be worked out from what else
        // is saved, and still end with the seventh day.
        Orders.Record.CycleDateKey = 0;
        DodOvavManager.Instance.Save();
        Restart($"travel {journey}, later 6d");
        Assert.Equal(95, Orders.LookAtProgress().ServicePoints);
        game.Play("later 18h, wait 1");
        Assert.Equal(0, Orders.LookAtProgress().ServicePoints);
    }

    [Fact]
    public void One_start_with_an_empty_battery_costs_nothing()
    {
        string[] keys =
            [DodOvavManager.SaveKey, DodOvavMergePassManager.SaveKey, MergeManager.SaveKey, TownletTaskManager.SaveKey];
        Apply("town, town-timed 0, town-week 3, mall-ready 1h, mall-films 2, order-points 95, mall-pass 3, "
            + "merge-board 106 a4*");
        Orders.Replace(1, DodOvavOrderManualRefreshType.Free);
        // A moment of running lets pending saves be written, so that the strings compared are
        // complete.
        Host.Run(.1f);
        var before = keys.Select(key => game.App.Store.GetString(key)).ToList();
        // One start ten days in the past and one back at the right time must leave the four saves
        // the same to the letter.
        Restart("later -10d");
        Restart("later 10d");
        Assert.Equal(before, keys.Select(key => game.App.Store.GetString(key)));
    }

    [Fact]
    public void A_chest_that_was_reached_is_paid_when_the_week_turns()
    {
        game.Play("order-points 100, later 7d, wait 1");
        // Nobody opens the chests that 100 points reach; the turn of the week itself pays their
        // 250 coins.
        Assert.Equal(1250, Coins);
    }

    [Fact]
    public void A_question_that_stands_open_at_midnight_offers_the_new_days_free_swap()
    {
        Orders.Replace(1, DodOvavOrderManualRefreshType.Free);
        game.Play("open DodOvavOrderDialog, tap CustomerButton, until DodOvavOrderRefreshDialog, wait 1");
        Assert.Null(game.App.Shown("FreeButton"));
        // The dialog was opened before midnight and must show the free button without being
        // reopened. Unchanged coins prove that the swap was not paid for.
        game.Play("later 14h, wait 1, tap FreeButton, gone DodOvavOrderRefreshDialog");
        Assert.Equal(1000, Coins);
    }

    [Fact]
    public void A_store_that_is_being_hurried_at_midnight_offers_the_new_days_films()
    {
        // Twenty hours of waiting are set so that the store still has something to hurry after the
        // jump of 14 hours.
        game.Play("mall-ready 20h, mall-films 3, mall-hurry 101, wait 1");
        Assert.Null(game.App.Shown("Btn_Advertisement"));
        game.Play("later 14h, wait 1");
        Assert.NotNull(game.App.Shown("Btn_Advertisement"));
    }
}
