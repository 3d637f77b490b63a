/*
 * Checks both lucky wheels: four normal spins a day, then a great wheel with eight prizes that
 * cost more each time. Some tests draw straight from LuckySpinManager or LuckySpinPrizes with a
 * fixed seed, others tap through the dialogs with payments and advertisements. In the scripts
 * "spun n" counts across both wheels, so 4 stands at the start of the great wheel and 12 at its
 * end. Prizes are compared by cell index, which the prize table turns into an amount.
 */
namespace Game.Tests.Events;

public sealed class LuckySpinTests() : HomeGame("level 14, coins 0, diamonds 400")
{
    private static LuckySpinManager Spin => LuckySpinManager.Instance;

    private static (int Coins, int Diamonds) Purse =>
        (ProxyManager.userProxy.Model.CoinCount, ProxyManager.userProxy.Model.DiamondCount);

    [Fact]
    public void The_first_hundred_draws_keep_their_guarantees_and_a_day_has_four()
    {
        List<int> cells = [];
        while (cells.Count < 100)
        {
            // Five spins are asked for each day and four come, because the second call gets only
            // what the day has left. After that the great wheel is current.
            cells.AddRange([.. Spin.GetSpinIndex(1), .. Spin.GetSpinIndex(4)]);
            Assert.Equal((0, LuckySpinManager.SpinVersion.Pro), (cells.Count % 4, Spin.CurrentVersion));
            Apply("later 1d");
        }
        // Spins are counted from 1 and the list from 0, hence spin - 1. The loop ends at exactly
        // 100, since each day adds four.
        int[] promised = [1, 5, 10, 20, 30, 50, 70, 100];
        Assert.Equal([200, 200, 200, 500, 200, 500, 500, 1000],
            promised.Select(spin => LuckySpinPrizes.Normal(cells[spin - 1]).rewardNum));
        var coins = cells.Select(LuckySpinPrizes.Normal).Where(prize => prize.rewardID == Constant.Item.Coin);
        // The log must hold the coins of the drawn cells and no more, so each draw was granted
        // once.
        Assert.Equal(coins.Sum(prize => prize.rewardNum), CoinsFrom(LuckySpinManager.Source));
    }

    [Fact]
    public void A_spin_without_a_promise_hits_each_cell_as_often_as_its_share()
    {
        const int draws = 20_000;
        var (chance, hits) = (new RandomSource(7), new int[LuckySpinPrizes.Cells]);
        // Spin 2 is none of the promised ones. With 20,000 draws a share of 22 percent strays by
        // about .3 points, so the tolerance of 1.2 leaves ample room, and the seed makes each run
        // the same.
        for (var i = 0; i < draws; i++) hits[LuckySpinPrizes.NormalLots(spin: 2).Draw(chance)]++;
        Assert.All([2, 22, 12, 18, 16, 10, 8, 12],
            (percent, cell) => Assert.Equal(percent, 100d * hits[cell] / draws, tolerance: 1.2));
    }

    [Fact]
    public void The_great_wheel_gives_every_prize_once_a_small_one_first_and_the_largest_last()
    {
        var chance = new RandomSource(7);
        for (var day = 0; day < 300; day++)
        {
            List<int> won = [];
            while (LuckySpinPrizes.DrawPro(won, chance) is { } cell) won.Add(cell);
            // DrawPro returns null once the cells are used up, which ends the loop. Equal to 0 to
            // 7 when sorted means that each cell came exactly once.
            Assert.Equal(Enumerable.Range(0, 8), won.Order());
            Assert.InRange(LuckySpinPrizes.Pro(won[0]).rewardNum, 500, 1500);
            Assert.Equal(8000, LuckySpinPrizes.Pro(won[^1]).rewardNum);
        }
    }

    [Fact]
    public void A_spin_is_paid_and_granted_at_the_tap_and_the_wheel_stops_on_its_prize()
    {
        game.Play("tap LuckySpinEntry, wait .5, tap m_SpinButton, wait .2");
        // Only .2 seconds after the tap, with the wheel still turning, 300 of the 400 diamonds are
        // gone and the 200 coins are there.
        Assert.Equal((200, 100), Purse);
        game.Play("until m_TapToGetBtn");
        var wheel = GameEntry.UI.GetForms<LuckySpinDialog>().Single().Wheel;
        // The pointer is at the top, so the winning cell is the one whose icon stands highest.
        Assert.Equal(200, wheel.Cells.MaxBy(cell => cell.m_Icon.Node.WorldPosition.Y)!.Reward.rewardNum);
        Restart();
        Assert.Equal(((200, 100), 3), (Purse, Spin.NormalSpinExistCount));
    }

    [Fact]
    public void Advertisements_earn_the_last_spin_and_double_it_once_and_the_great_wheel_follows()
    {
        game.Play("spun 3, tap LuckySpinEntry, wait .5, tap m_SpinButton, watch-ad, until m_SpinDoubleButton, wait .5");
        int Grants() => EventLog.Entries.Count(entry => entry.Values.Values.Contains(LuckySpinManager.Source));
        // Counted after the spin itself was granted, so the doubling must add exactly one entry.
        // The 400 diamonds stay, as both steps are paid with advertisements.
        var before = Grants();
        game.Play("tap m_SpinDoubleButton, watch-ad, until LuckySpinProDialog");
        Assert.Equal((before + 1, 400), (Grants(), Purse.Diamonds));
    }

    [Fact]
    public void A_bought_spin_turns_the_great_wheel_and_raises_its_price()
    {
        game.Play("spun 5, coins 0, tap LuckySpinEntry, wait .5, tap m_SpinButton, pay, "
            + "until m_clickRewardBtn, wait .5, key Escape, until m_SpinButton");
        // One great spin was already taken, so the bought one is at index 1. The price id is 45
        // before the first great spin and rises by one with each, so it is 47 after two.
        Assert.Equal((47, LuckySpinPrizes.Pro(Spin.SpinProInfo.has_gain_index[1]).rewardNum),
            (Spin.ProShopID, Purse.Coins));
    }

    [Fact]
    public void An_advertisement_earns_the_first_spin_of_the_great_wheel_and_no_other()
    {
        StartAs("level 40, ad-player, spun 4");
        Apply("coins 0");
        game.Play("tap LuckySpinEntry, wait .5, tap m_SpinButton, watch-ad, tap m_clickRewardBtn, until m_SpinButton");
        Assert.Equal(LuckySpinPrizes.Pro(Assert.Single(Spin.SpinProInfo.has_gain_index)).rewardNum, Purse.Coins);
        // Cancelling a purchase works only if the second spin asks for money and not for another
        // advertisement. The list must still hold one prize.
        game.Play("wait 1, tap m_SpinButton, cancel-purchase, wait 1");
        Assert.Single(Spin.SpinProInfo.has_gain_index);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("diamonds 299", false)]
    [InlineData("spun 4", true)]
    [InlineData("spun 4, diamonds 299", false)]
    public void The_dot_shows_from_three_hundred_diamonds_on_whichever_wheel_stands_there(string change, bool dot)
    {
        Apply(change);
        game.Play("wait .2");
        Assert.Equal(dot, LuckySpinEntry.Instance!.Get<HomeEntry>()!.Dot.Active);
    }

    [Theory]
    [InlineData("spun 0", UIFormType.LuckySpinDialog, "x1000 x1 5min")]
    [InlineData("spun 4", UIFormType.LuckySpinProDialog, "+8000 +1500 +1000")]
    public void The_top_prize_is_marked_from_the_first_spin_on_and_each_kind_has_its_own_sign(
        string change, UIFormType wheel, string amounts)
    {
        game.Play($"{change}, tap LuckySpinEntry, until {wheel}");
        // This type finds the open form in both rows, for the normal and for the great wheel.
        var cells = GameEntry.UI.GetForms<LuckySpinDialog>().Single().Wheel.Cells;
        Assert.Equal([0], cells.Index().Where(cell => cell.Item.topPrize!.Active).Select(cell => cell.Index));
        Assert.Equal(amounts, $"{cells[0].m_Num.Text} {cells[1].m_Num.Text} {cells[5].m_Num.Text}");
    }

    [Fact]
    public void A_wheel_without_prizes_is_back_after_the_next_days_first_level_without_a_restart()
    {
        game.Play("spun 12, gone LuckySpinEntry, later 1d");
        Assert.True(UIManager.TryGetMainPageUI(out var hub));
        // The entry comes back when the hub is told of a won level, so the test makes that call
        // itself and does not restart.
        hub.HandleDialogShow(fromTileGame: true, isWin: true);
        game.Play("until LuckySpinEntry");
    }

    [Fact]
    public void The_wheel_runs_ten_turns_and_hangs_on_a_peg_that_tips_either_way()
    {
        game.Play("tap LuckySpinEntry, wait .5");
        var wheel = GameEntry.UI.GetForms<LuckySpinDialog>().Single().Wheel;
        HashSet<int> sides = [];
        for (var cell = 0; cell < LuckySpinPrizes.Cells; cell++)
        {
            var (stopped, from, angles) = (false, wheel.Disc.LocalAngle, new List<float>());
            wheel.Spin([cell], () => stopped = true);
            for (; !stopped; Host.Step()) angles.Add(wheel.Disc.LocalAngle);
            // The angle falls as the wheel turns, so start minus end is positive: ten turns and up
            // to one more to reach the cell.
            Assert.InRange((from - angles[^1]) / 360, 9.9, 11);
            Assert.Same(wheel.Cells[cell], wheel.Cells.MaxBy(one => one.m_Icon.Node.WorldPosition.Y));
            // Eight cells are 45 degrees wide, so the edge with the peg lies 22.5 degrees from the
            // resting place. Frames between 17 and 28 degrees times the frame time give the
            // seconds spent there.
            var nearPeg = angles.Select(angle => angle - angles[^1])
                .Where(off => Math.Abs(off) is > 17 and < 28).ToList();
            Assert.InRange(nearPeg.Count * HeadlessHost.FrameTime, .3, .8);
            // Positive means that the wheel came past the peg at last, negative that it had gone
            // too far and fell back. Both must occur among the eight cells.
            sides.Add(Math.Sign(nearPeg[^1]));
        }
        Assert.Equal(2, sides.Count);
    }

    [Fact]
    public void A_spin_that_is_delivered_a_day_late_pays_what_its_price_stood_for_once()
    {
        game.Play("spun 11, coins 0, later 1d");
        // The rank comes from the price row that was paid for, not from the new day. Row 52
        // belongs to the eighth great spin, whose prize is 8000. Two restarts show that it is not
        // paid again, and 45 that the new day's price has not moved.
        Spin.GetProSpinIndex(LuckySpinManager.RankOf(GameEntry.DataTable.Row<DRShop>(52)!));
        Restart();
        Restart();
        Assert.Equal((8000, 45), (Purse.Coins, Spin.ProShopID));
    }
}
