/*
 * Checks how the piggy bank and the fortune boost take turns, when a turn ends, and that diamonds
 * bought or earned arrive exactly once. Tests set up a situation with Apply or StartAs, drive the
 * pages by text acts in game.Play and move the clock with later acts, with or without a restart.
 * They then compare the managers and the diamond balance with expected values. The managers are
 * reached through properties rather than kept in fields, so after a restart a test reads whatever
 * instance is current.
 */
using static LumoGame.FBAndPBManager;
using static LumoGame.FortuneBoostPlanType;

namespace Game.Tests;

/// <summary>
/// Starting with no diamonds lets the tests compare the balance with a plain sum of what was paid.
/// </summary>
public sealed class AlternationTests() : HomeGame("level 17, diamonds 0, piggy")
{
    private static FBAndPBManager Turns => FBAndPBManager.Instance;

    private static PiggyBankManager Bank => PiggyBankManager.Instance;

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    private static ActivityType Turn => Turns.Data.currentActivity;

    /// <summary>
    /// Sums the plan's steps whose NeedTokens the collected tokens have reached, claimed or not. It
    /// reads the live plan and takes only the first item of each reward, so it must be evaluated
    /// before the turn passes on.
    /// </summary>
    private static int DiamondsOfReachedSteps => GameEntry.DataTable.Rows<DRFortuneBoost>()
        .Where(row => row.PriceType == (int)Boost.Data.fortuneBoostType
            && row.NeedTokens <= Boost.Data.collectedTokenNum)
        .Sum(row => ItemManager.String2RewardList(row.Reward)[0].rewardNum);

    /// <summary>
    /// The fixed seeds make each run repeatable. With 0 buys in a hundred nothing is ever bought,
    /// so the expected balance must stay where it began.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 30)]
    [InlineData(3, 70)]
    public void Sixty_days_never_get_stuck_and_pay_everything_once(int seed, int buysInHundred)
    {
        var chance = new Random(seed);
        var expected = Diamonds;
        var ofPlan = 0;
        // The day of the last change of turn; the length of a turn is measured from it.
        var since = 0;
        var turns = new List<ActivityType> { Turn };
        for (var day = 0; day < 60; day++)
        {
            Win(chance.Next(5, 14), position: chance.Next(3));
            // Only the bank's diamonds are added here. A bought boost pays by steps, and those are
            // tracked in ofPlan.
            if (chance.Next(100) < buysInHundred) expected += BuyWhatIsOffered(chance);
            if (Boost.CanShowFortuneBoostEntry() && chance.Next(3) == 0) Boost.Claim();
            // Refreshed daily while the bought plan runs, because the wins of later days can reach
            // further steps. The last value before the change is what the plan owes in all.
            if (Turn == ActivityType.FortuneBoost && Boost.WasBought) ofPlan = DiamondsOfReachedSteps;
            if (chance.Next(10) == 0) Restart("later 1d");
            else Apply("later 1d");
            ComeHomeAndIgnoreDialogs();
            if (Turn != turns[^1])
            {
                // By the end of its turn a bought plan has paid all reached steps, by claims or as
                // the rest, so the whole sum is added once. Resetting it keeps the bank's turn
                // from adding it again.
                expected += ofPlan;
                ofPlan = 0;
                since = day;
                turns.Add(Turn);
                Assert.Equal(expected, Diamonds);
                // Unequal means that exactly one of the two entries is on show, never both and
                // never neither.
                Assert.True(Bank.CanShowPiggyBankEntry() != Boost.CanShowFortuneBoostEntry());
            }
            Assert.True(day - since <= 8, $"{Turn} has had the turn from day {since} to day {day}");
        }
    }

    /// <summary>
    /// After a purchase the finished offer keeps the turn for twelve hours with its entry hidden:
    /// at 11 hours the bank still has it, at 12 the boost. Without a purchase the boost has it by
    /// the first look.
    /// </summary>
    [Theory]
    [InlineData("", ActivityType.FortuneBoost, ActivityType.FortuneBoost)]
    [InlineData("buy 26", ActivityType.PiggyBank, ActivityType.FortuneBoost)]
    public void Only_a_bought_turn_is_followed_by_a_pause(string purchase, ActivityType soon, ActivityType later)
    {
        StartAs("level 17, piggy 20, offer-ends 0s");
        game.Play("until GiveUpButton, wait .5, " + (purchase == "" ? "key Escape, gone PiggyBankDialog" : purchase));
        Restart("later 11h");
        Assert.Equal((soon, false), (Turn, Bank.CanShowPiggyBankEntry()));
        Restart("later 1h");
        Assert.Equal(later, Turn);
    }

    [Fact]
    public void Both_packs_end_the_bank_and_a_kill_under_the_hammer_loses_nothing()
    {
        Apply("piggy 20");
        game.Play("tap PiggyBankEntry, tap CommonPack/BuyButton, pay, until PiggyBankBreakDialog");
        // The game is killed while the hammer dialog is still open; the first pack must be ticked
        // as bought afterwards.
        Restart();
        game.Play("tap PiggyBankEntry, until CommonPack/Tick, tap HighLevelPack/BuyButton, pay");
        game.Play("tap Skip, tap GetButton, gone PiggyBankDialog, gone PiggyBankEntry");
        // The two packs bring 4000 and 8000 diamonds.
        Assert.Equal(12000, Diamonds);
        Restart("later 12h");
        Assert.Equal((ActivityType.FortuneBoost, HighPrice), (Turn, Boost.Data.fortuneBoostType));
    }

    /// <summary>
    /// Each word in bought is one boost turn, bought or passed over. One purchase lifts the next
    /// plan to MiddlePrice, a second one keeps it there, and a turn passed over drops it to
    /// LowPrice again.
    /// </summary>
    [Theory]
    [InlineData("", "no no", LowPrice)]
    [InlineData("", "yes", MiddlePrice)]
    [InlineData("", "yes yes", MiddlePrice)]
    [InlineData("", "yes no", LowPrice)]
    [InlineData("bought 3, ", "", MiddlePrice)]
    public void The_price_follows_what_was_bought(string player, string bought, FortuneBoostPlanType tier)
    {
        Apply(player + "fortune");
        // Without RemoveEmptyEntries an empty text would split into one empty word and play a turn
        // that nobody asked for.
        foreach (var answer in bought.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Apply(answer == "yes" ? "fortune-bought, piggy, fortune" : "piggy, fortune");
        Assert.Equal((tier, false), (Boost.Data.fortuneBoostType, Boost.WasBought));
    }

    /// <summary>
    /// With 109 tokens three steps are reached, worth 55, 80 and 110 diamonds. The tap after the
    /// purchase pays 55, and the other 190 come with the end of the turn.
    /// </summary>
    [Fact]
    public void A_step_pays_only_when_unlocked_and_what_is_left_is_paid_at_the_end()
    {
        Apply("fortune 109");
        game.Play("tap FortuneBoostEntry, wait 1");
        Assert.Empty(Boost.Claim());
        Assert.True(LooksShut());
        game.Play("tap Btn_Claim, tap Btn_Mask, tap Btn_Purchase, pay");
        Assert.False(LooksShut());
        game.Play("wait 1, tap Btn_Claim, until GetButton");
        Assert.Equal(55, Diamonds);
        Restart("later 5d");
        game.Play("until FortuneBoostEndRewardDialog");
        // Killed with the reward dialog open: the rest is already in the balance, and the later
        // restart must not add it again.
        Restart();
        Assert.Equal((55 + 80 + 110, ActivityType.FortuneBoost), (Diamonds, Turn));
        Restart("later 12h");
        Assert.Equal((55 + 80 + 110, ActivityType.PiggyBank), (Diamonds, Turn));

        bool LooksShut() => Host.Named("Btn_Claim").Get<CanvasGroup>() is { Grey: true };
    }

    [Fact]
    public void Who_is_at_home_as_a_bought_boost_ends_gets_the_rest_of_it_at_once()
    {
        Apply("fortune 109, fortune-bought");
        game.Play("later 5d, until FortuneBoostEndRewardDialog");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(82)]
    public void Page_and_store_promise_for_now_what_the_purchase_pays_at_once(int tokens)
    {
        Apply($"fortune {tokens}");
        game.Play("tap FortuneBoostEntry, wait 1");
        var page = GameEntry.UI.GetForms<FortuneBoostMainDialog>().Single().Panel;
        var whole = Boost.GetItemListInTable().Sum(step => step.rewardList.AmountOf(Constant.Item.Diamond));
        Assert.Equal($"{whole}", page.Whole.Txt_DiamondNum.Text);
        // Both promises are read before the purchase, as the page may show something else
        // afterwards.
        var promised = page.Reached.Txt_DiamondNum.Text;
        var sold = ShopManager.Instance.GoodsOf(Boost.GetDRShop()!).AmountOf(Constant.Item.Diamond);
        game.Play("tap Btn_Purchase, pay, wait 1");
        // Collects the steps that the purchase has unlocked, so that the balance holds all it pays
        // at once.
        Boost.Claim();
        Assert.Equal((promised, sold), ($"{Diamonds}", Diamonds));
    }

    /// <summary>
    /// The first case completes the purchase before the kill, so the restart must not pay again.
    /// The second only confirms it, and the delivery comes after the restart.
    /// </summary>
    [Theory]
    [InlineData("pay, tap GetButton, gone FortuneBoostLastChanceDialog")]
    [InlineData("tap ConfirmPurchase")]
    public void The_last_chance_pays_the_whole_plan_also_when_the_store_delivers_after_a_kill(string acts)
    {
        StartAs("level 17, diamonds 0, fortune 400, offer-ends 0s");
        game.Play($"tap Btn_Purchase, {acts}");
        Restart();
        game.Play("wait 5");
        Assert.Equal(3525, Diamonds);
    }

    [Theory]
    [InlineData("piggy 7", "AmorelQuorvPiggyBankData")]
    [InlineData("piggy 20", "FBAndPBData")]
    [InlineData("fortune 50", "FortuneBoostData_SaveKey")]
    public void A_lost_record_holds_nothing_up(string offer, string key)
    {
        Apply(offer);
        game.Play("wait .1");
        // The spare copy is broken too, or the record could be restored from it.
        foreach (var copy in new[] { key, key + ".spare" }) game.App.Store.SetString(copy, "{broken");
        game.Play("wait .1");
        Restart();
        ComeHomeAndIgnoreDialogs();
        ComeHomeAndIgnoreDialogs();
        Assert.True(offer.StartsWith("piggy") ? Boost.CanShowFortuneBoostEntry() : Bank.CanShowPiggyBankEntry());
    }

    /// <summary>
    /// After the jump back the boost may last five more days at most, not a year and five days.
    /// </summary>
    [Fact]
    public void A_clock_that_went_back_a_year_does_not_lengthen_a_turn()
    {
        Apply("fortune");
        Restart("later -365d");
        Assert.True(Boost.CanShowFortuneBoostEntry());
        Restart("later 5d");
        game.Play("until PiggyBankEntry");
    }

    /// <summary>
    /// Books the wins straight on both offers, whoever has the turn, without playing a board.
    /// </summary>
    private static void Win(int levels, int position)
    {
        for (var won = 0; won < levels; won++)
        {
            new PiggyBankLevels().BookWin(new WonLevel(17, position, 0, false));
            new FortuneBoostLevels().BookWin(new WonLevel(17, position, 0, false));
        }
    }

    /// <summary>Returns the diamonds that the purchase brings at once.</summary>
    private int BuyWhatIsOffered(Random chance)
    {
        if (Boost.CanShowFortuneBoostEntry() && !Boost.WasBought) game.Play($"buy {Boost.GetDRShop()!.Id}");
        if (!Bank.CanShowPiggyBankEntry() || !Bank.Data.full) return 0;
        // The dearer pack is a must once the common one is bought, and a coin toss while neither
        // is. If only the dearer one is bought, the common pack 25 with its 4000 remains.
        var dearer = Bank.Data.hasBuyCommonShop || !Bank.Data.hasBuyHighLevelShop && chance.Next(2) == 0;
        game.Play($"buy {(dearer ? 26 : 25)}, until PiggyBankBreakDialog");
        GameEntry.UI.CloseUIForm(UIFormType.PiggyBankBreakDialog);
        return dearer ? 8000 : 4000;
    }

    /// <summary>
    /// Does by hand what a visit to the home page would trigger, then closes dialogs until none is
    /// left, since closing one may bring up the next.
    /// </summary>
    private void ComeHomeAndIgnoreDialogs()
    {
        Calendar.Instance.Look();
        Turns.ShowActivityEndRewardDialog();
        Turns.ShowActivityLastBuyChance();
        while (GameEntry.UI.GetForms<BaseDialog>().FirstOrDefault() is { } dialog) dialog.Close(ignoreFade: true);
        game.Play("wait 2");
    }
}
