/*
 * Checks when gift packs and the welcome gift start, pop up, end and pay, both through their
 * managers and by taps on the home screen. A script step such as "gone GiftPackEntry" is itself a
 * check. Tests that need another player replace the level 120 situation with StartAs, and restarts
 * show what was saved.
 */
namespace Game.Tests.Events;

public sealed class GiftPackTests() : HomeGame("level 120, offers, bought 1, coins 0, diamonds 0")
{
    /// <summary>
    /// Ends a purchase or a watched advertisement. It waits until the dialog is gone, so that the
    /// next tap of a script does not meet it.
    /// </summary>
    private const string TakeGoods = "tap GetButton, gone PurchaseSuccessDialogExp";

    private static GiftPackManager Packs => GiftPackManager.Instance;

    /// <summary>
    /// Keeps the manager's order, which the first test relies on. A pack without shop data makes it
    /// throw.
    /// </summary>
    private static int[] Active =>
        [.. Packs.GetActiveGiftPackIds().Select(id => Packs.GetShopDataByPurchaseId(id)!.Id)];

    private static (int, int) Purse =>
        (ProxyManager.userProxy.Model.CoinCount, ProxyManager.userProxy.Model.DiamondCount);

    /// <summary>
    /// Several pages can be shown side by side, so this takes the title nearest to the middle,
    /// where world X is 0. It throws when no page is shown.
    /// </summary>
    private string Title => Host.App.AllShown("Bundle").Select(static page => page.Get<BundleView>()!.Frame.Title)
        .MinBy(static title => Math.Abs(title.Node.WorldPosition.X))!.Text;

    [Fact]
    public void The_three_highest_packs_start_and_pop_up_from_the_lowest_and_none_starts_twice()
    {
        Packs.CheckStartAndShowGiftPack();
        Assert.Equal([125, 124, 123], Active);
        // The active list runs from the highest pack down, the dialogs from the lowest up, and
        // closing one brings the next.
        foreach (var level in new[] { 44, 69, 99 })
        {
            game.Play("until GiftPacksDialog, wait 1");
            Assert.Equal($"Level {level} pack", Title);
            game.Play("tap CloseButton, wait 1");
        }
        Assert.False(IsOpen(UIFormType.GiftPacksDialog));

        var later = new List<int>();
        for (var day = 1; day <= 60; day++)
        {
            // Days 1, 21 and 41 begin with a restart, the others in the running game. The level
            // climbs from 122 to 240, and a pack that started twice would stand twice in the list.
            if (day % 20 == 1) Restart("later 1d");
            else Apply("later 1d");
            Apply($"level {120 + 2 * day}");
            later.AddRange(Packs.StartDuePacks().Select(static pack => pack.ShopData!.Id));
        }
        Assert.Equal([31, 126, 127], later);
        Assert.Empty(Active);
    }

    [Fact]
    public void The_next_pack_waits_while_the_player_reads_a_page()
    {
        Packs.CheckStartAndShowGiftPack();
        // The story page is opened before the store closes, so when the store goes there is still
        // a page that holds the next pack back until the player is home.
        game.Play("until GiftPacksDialog, wait 1, open DiscountStoreDialog, tap CloseButton, until DiscountStoreDialog, "
            + "open StoryCharacterDirSystemUI, wait 1");
        GameEntry.UI.CloseUIForm(UIFormType.DiscountStoreDialog);
        game.Play("wait 1");
        Assert.False(IsOpen(UIFormType.GiftPacksDialog));
        game.Play("tap HomeBtn, until GiftPacksDialog");
    }

    [Fact]
    public void A_bought_pack_stays_until_both_its_rewards_are_taken_once()
    {
        StartAs("level 25, gift-packs, coins 0, diamonds 0");
        game.Play($"tap GiftPackEntry, tap BuyButton, pay, {TakeGoods}, tap Btn_FreeReward");
        Restart();
        // The free reward was taken before the restart, so this second claim must add nothing to
        // the purse checked below. The index also needs the pack to be still active.
        Packs.Claim(Packs.GetGiftPackData(Packs.GetActiveGiftPackIds()[0])!, forAd: false);
        game.Play($"wait 5, tap GiftPackEntry, tap Btn_AdReward, watch-ad, {TakeGoods}, gone GiftPacksDialog, "
            + "gone GiftPackEntry");
        Assert.Equal((800 + 100, 1200 + 50), Purse);
    }

    [Fact]
    public void The_entry_takes_the_pack_that_was_swiped_to()
    {
        game.Play("gift-packs, tap GiftPackEntry, wait 1");
        // A drag of a third of the screen to the left turns one page, and the entry then shows the
        // level of that page.
        Host.Drag(Host.Named("PageV_GiftPacks"), new Vector2(-Host.App.Screen.Width / 3f, 0));
        game.Play("wait 1, tap CloseButton, gone GiftPacksDialog");
        Assert.Equal("69", GiftPackEntry.Instance!.Txt_Level.Text);
    }

    /// <summary>
    /// The rows stand on both sides of a limit: 47 against 48 hours for a gift not bought, level 23
    /// against 24 for one bought at level 20. Without a welcome gift, or at level 60 after one
    /// bought at 40, no follow-up comes.
    /// </summary>
    [Theory]
    [InlineData("level 9, welcome-gift", "later 47h", false)]
    [InlineData("level 9, welcome-gift", "later 48h", true)]
    [InlineData("level 9", "later 9d", false)]
    [InlineData("level 20, bought 1", "level 23", false)]
    [InlineData("level 20, bought 1", "level 24", true)]
    [InlineData("level 40, bought 1", "level 60", false)]
    public void The_follow_up_waits_for_the_end_of_the_welcome_gift(string before, string then, bool starts)
    {
        StartAs(before);
        Apply(then);
        Packs.StartDuePacks();
        Assert.Equal(starts, Packs.CheckGetNewPlayerProGift() is not null);
    }

    [Fact]
    public void The_welcome_gift_opens_by_itself_once_and_is_gone_when_bought()
    {
        StartAs("level 7, offers, coins 0, diamonds 0");
        game.Play("until NewPlayerGiftDialog");
        Restart("later 1d");
        game.Play($"tap NewPlayerGiftEntry, tap BuyButton, pay, {TakeGoods}, gone NewPlayerGiftDialog, "
            + "gone NewPlayerGiftEntry");
        Assert.Equal((800, 1000), Purse);
        // After the purchase the countdown stands at -1, and the level at which it was bought is
        // kept.
        Assert.Equal((-1, 7), (NewPlayerGiftManager.Instance.CurrentCd, NewPlayerGiftManager.Instance.PurchaseLevel));
    }
}
