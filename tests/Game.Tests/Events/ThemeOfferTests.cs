/*
 * Follows the gift offers on a clock that the scripts move. The kind changes every three days and
 * four kinds make a loop of twelve, so a loop opens on day 7 and again on day 19, and the days in
 * the tests are chosen against these borders. Some purchases go through the dialogs, others
 * through Deliver, which grants a pack directly and can therefore come late, twice or out of turn.
 */
using static LumoGame.VibeThemeManager;

namespace Game.Tests.Events;

public sealed class ThemeOfferTests() : HomeGame("level 40, day 3, coins 0, diamonds 0")
{
    private const string TakeGoods = "tap GetButton, gone PurchaseSuccessDialogExp";

    private static VibeThemeManager Gifts => VibeThemeManager.Instance;

    private static void Deliver(int shopId) => new ThemePackInShop().OnGranted(ShopManager.Instance.GetByID(shopId)!);

    [Fact]
    public void Sixty_days_bring_the_offers_in_turn_and_a_loop_without_a_purchase_raises_the_tier()
    {
        Assert.False(Gifts.CanOpenDialog());
        var (kinds, packs) = ("", new List<int>());
        for (var day = 4; day < 64; day++)
        {
            if (day % 20 == 0) Restart("later 1d");
            else Apply("later 1d");
            Assert.Equal(day, Gifts.GetActiveDay());
            kinds += $"{(GiftType)Gifts.GetNowGiftType()}"[0];
            if (day % 12 == 7) packs.Add(Gifts.NowVibeShopId());
            if (day == 25) Deliver(74);
            // The purchase on day 25 closes the offer for its own phase, days 25 to 27, and for no
            // day after it.
            Assert.Equal(day is < 25 or > 27, Gifts.CanOpenDialog());
        }
        // Days 4 to 6 stand before the first loop, and five loops cut to 57 letters fill the rest
        // of the 60 days.
        Assert.Equal("VVV" + string.Concat(Enumerable.Repeat("VVVDDDAAAEEE", 5))[..57], kinds);
        // Read on days 7, 19, 31, 43 and 55. The loop of days 19 to 30 holds the purchase, so day
        // 31 shows 33 again; the loops without one move on to 34 and 35.
        Assert.Equal([54, 33, 33, 34, 35], packs);
    }

    [Fact]
    public void A_first_start_in_a_wrong_year_does_not_hold_the_offers_up()
    {
        Restart("later -365d");
        Apply("later 9d");
        // The clock is still 356 days behind, yet the active days go on from 3 to 12, the last day
        // of the double gift.
        Assert.Equal((12, GiftType.DoubleGift), (Gifts.GetActiveDay(), (GiftType)Gifts.GetNowGiftType()));
    }

    [Theory]
    [InlineData(19, 54)]
    [InlineData(18, 56)]
    public void A_higher_price_brings_the_second_list_from_the_next_loop_on(int boughtOnDay, int pack)
    {
        StartAs($"level 40, day {boughtOnDay}, bought 33");
        // From day 19 this leads to day 20 in the same loop, and the pack stays 54. From day 18 it
        // leads into a new loop, which brings 56.
        Restart("later 1d");
        Gifts.CheckThisPhaseHasData();
        Assert.Equal(pack, Gifts.NowVibeShopId());
    }

    [Fact]
    public void The_free_half_is_locked_until_the_purchase_and_paid_once_even_after_its_phase()
    {
        StartAs("level 40, day 12, diamonds 0");
        game.Play("tap VibeGiftEntry, tap Free/BuyButton");
        Assert.Equal(0, Diamonds);
        game.Play("tap Paid/BuyButton, pay");
        Restart("offers");
        game.Play("until DoubleGiftDialog");
        // Day 13 is past the double gift. The free half was not tapped after the purchase, so the
        // game itself has to pay it, and the later restart must not pay it again.
        Restart("later 1d");
        Host.Run(1);
        Assert.Equal(1350 + 1000, Diamonds);
        Restart();
        Assert.Equal(1350 + 1000, Diamonds);
    }

    [Fact]
    public void Stages_are_sold_in_their_order_and_the_entry_is_back_with_the_next_phase()
    {
        StartAs("level 40, day 18, diamonds 0");
        game.Play("tap VibeGiftEntry, tap Stage3/BuyButton");
        Assert.False(IAPManager.Instance.IsBuying);
        for (var stage = 1; stage <= 3; stage++) game.Play($"tap Stage{stage}/BuyButton, pay, {TakeGoods}");
        game.Play("tap CloseButton, gone ExpansionGiftDialog, gone VibeGiftEntry, later 1d, until VibeGiftEntry");
        Assert.Equal(600 + 1750 + 4100, Diamonds);
    }

    [Fact]
    public void A_stage_that_comes_late_does_not_put_a_later_one_up_for_sale_again()
    {
        StartAs("level 40, day 18");
        foreach (var stage in (int[])[94, 95, 94]) Deliver(stage);
        Assert.Equal((false, true), (Gifts.CanBuyNow(95), Gifts.CanBuyNow(96)));
    }

    [Fact]
    public void An_open_offer_closes_at_midnight_and_a_late_delivery_leaves_the_next_one_for_sale()
    {
        StartAs("level 40, day 9");
        game.Play("tap VibeGiftEntry, until VibeThemePackDialog, later 1d, gone VibeThemePackDialog");
        Deliver(54);
        Assert.True(Gifts.CanOpenDialog() && Gifts.CanBuyGift());
    }

    [Fact]
    public void At_midnight_the_open_shop_sells_an_ended_pack_no_longer()
    {
        StartAs("level 40, day 9");
        game.Play("tap BtnShop, wait 1");
        var shop = GameEntry.UI.GetForms<ShopDialog>().Single().Node;
        Assert.Single(shop.FindAll<VibeThemePackCell>());
        game.Play("later 1d, wait 1.5");
        // Searches the node found before midnight, so the cell has to leave the shop that is
        // already open.
        Assert.Empty(shop.FindAll<VibeThemePackCell>());
    }
}
