/*
 * Plays the endless treasure by taps and by direct calls to its manager, and checks the progress
 * in Treasure.Data against the money in Purse. With a visit on each day, a turn runs for four days
 * and pauses for two. A step pays when it is taken, while a chest that was reached but left behind
 * is paid later. Restarts between the actions show that progress is stored and that nothing is
 * paid twice.
 */
namespace Game.Tests.Events;

public sealed class TreasureTests() : HomeGame("level 33, day 3, coins 0, diamonds 0")
{
    private const string TakeGoods = "tap GetButton, gone PurchaseSuccessDialogExp";

    private static EndlessTreasureManager Treasure => EndlessTreasureManager.Instance;

    private static UserModel Purse => ProxyManager.userProxy.Model;

    [Theory]
    [InlineData("level 32, day 3")]
    [InlineData("level 33, day 2")]
    public void No_turn_starts_before_its_level_and_day(string situation)
    {
        StartAs(situation);
        Assert.Equal(-1, Treasure.GetLeftTime());
    }

    [Fact]
    public void Every_kind_of_step_pays_once_whatever_is_tapped_or_killed()
    {
        game.Play("tap EndlessTreasureCell, tap Step1/BuyButton");
        // Round 0 has just been taken, so this call must change nothing. After the restart Step1
        // is the second step, and its skipped film neither counts nor pays.
        Treasure.Purchase(round: 0);
        Restart();
        game.Play("tap EndlessTreasureCell, tap Step1/BuyButton, skip-ad");
        Assert.Equal((1, 100), (Treasure.Data.Count, Purse.DiamondCount));
        game.Play($"wait 3, tap Step1/BuyButton, watch-ad, {TakeGoods}, wait 3, tap Step2/BuyButton, pay");
        Restart();
        Assert.Equal((3, 100 + 100 + 600), (Treasure.Data.Count, Purse.DiamondCount));
    }

    [Fact]
    public void However_many_steps_are_taken_in_one_visit_the_next_one_comes_up()
    {
        game.Play("tap EndlessTreasureCell");
        // The button names wrap after 4, so the fifth step is Step1 again.
        foreach (var (step, payment) in new[]
            { (1, ""), (2, "watch-ad, "), (3, "pay, "), (4, ""), (1, "watch-ad, "), (2, "pay, ") })
            game.Play($"tap Step{step}/BuyButton, {payment}{TakeGoods}, wait 3");
        Assert.Equal(6, Treasure.Data.Count);
    }

    [Fact]
    public void In_sixty_days_it_comes_again_in_the_other_look_and_every_earned_chest_is_paid_once()
    {
        var (turns, end, coins) = (0, 0L, 0);
        for (var day = 0; day < 60; day++)
        {
            Assert.Equal(day % 6 < 4, Treasure.IsActive);
            if (Treasure.IsActive && Treasure.Data.EndTime != end)
            {
                turns++;
                end = Treasure.Data.EndTime;
                Assert.Equal((0, turns % 2), (Treasure.Data.Count, Treasure.CurrentTheme));
                Apply("treasure 12");
            }
            // The second chest is left behind each time, and the third is never reached.
            coins -= Purse.CoinCount;
            Treasure.TrickGiftPack(0);
            Treasure.TrickGiftPack(2);
            Treasure.PayLeftChests();
            coins += Purse.CoinCount;
            // Days 1, 19, 37 and 55 are each the second day of a turn, so the turns end while the
            // game is running.
            if (day % 18 == 1) Restart("later 1d");
            else Apply("later 1d");
            Host.Run(1.5f, frame: .5f);
        }
        Assert.Equal((10, 10 * (400 + 800)), (turns, coins));
    }

    [Fact]
    public void A_player_who_was_away_finds_a_new_turn_and_the_chest_that_she_left()
    {
        Apply("treasure 6");
        Restart("later 10d");
        Restart();
        // A fixed rhythm would be pausing now, as 10 % 6 is 4, so the new turn begins with the
        // return. The 400 coins are the same after two starts, which rules out a second payment.
        Assert.Equal((true, 0, 400), (Treasure.IsActive, Treasure.Data.Count, Purse.CoinCount));
    }

    [Fact]
    public void A_clock_set_back_keeps_the_turn_and_a_record_without_sense_starts_afresh()
    {
        Apply("treasure 4");
        Restart("later -365d");
        Assert.Equal((true, 4), (Treasure.IsActive, Treasure.Data.Count));

        // Steps without their pick-up states contradict each other, and the next start answers
        // with a turn at step 0.
        Treasure.Data.PickUpState.Clear();
        Treasure.RoundNext();
        Restart("date 2030-03-05 12:00");
        Assert.Equal((true, 0), (Treasure.IsActive, Treasure.Data.Count));
    }
}
