/*
 * Plays the places where things are sold, through scripts of taps, and checks what is on the
 * shelves, what is paid out and which dialogs stay open. A test starts from the penniless game of
 * the base class, changes it with Apply or begins another with StartAs. The scripts run in
 * game.Play, and the assertions then read the purse, the managers and the node tree. Restart and
 * "later" move tests across days, so the order of those steps decides which day a claim or a
 * purchase belongs to.
 */
namespace Game.Tests.Shop;

public sealed class ShopTests : ShopGame
{
    /// <summary>
    /// Waits until the dialog is gone, so that the next tap of a script meets what lies beneath it.
    /// </summary>
    private const string Collect = "tap GetButton, gone PurchaseSuccessDialogExp";
    private const string TakeGift = "tap TapToContinue, gone CommonRewardDialog";

    /// <summary>
    /// Single throws unless just one shop is open, so each use checks that as well.
    /// </summary>
    private static ShopDialog Dialog => GameEntry.UI.GetForms<ShopDialog>().Single();

    /// <summary>
    /// Purchases change the shelves: three of 3 take it off the specials, one of 7 puts 8 beside
    /// it, and a second of 7 leaves only 8. The middle shelf is the same in all the cases.
    /// </summary>
    [Theory]
    [InlineData("level 5", "2 4", "5 6 7 9 10 12 13")]
    [InlineData("level 6", "3 4", "5 6 7 9 10 12 13")]
    [InlineData("level 40, bought 3 3 3 7", "2 4 115", "5 6 7 8 9 10 12 13")]
    [InlineData("level 40, bought 3 3 3 2 7 7 10 115", "4", "5 6 8 9 10 11 12 13")]
    [InlineData("bought 2 3 3 3 4 4 4", "", "5 6 7 9 10 12 13")]
    public void The_shelves_hold_what_is_still_to_be_had(string situation, string specials, string packs)
    {
        StartAs(situation);
        game.Play("tap CoinCurrentCell, wait .5");
        Assert.Equal([specials, "14 15 17 18 19 24", packs], Dialog.sections.Select(OnShelf));
        game.Play("tap Tab3, wait .5, tap Tab1, wait .5");
        // Tab3 has index 2. With no specials, the tap on Tab1 leaves the shop there and shows a
        // toast; otherwise it leads to index 0.
        Assert.Equal(specials == "" ? (2, true) : (0, false), (Dialog.tabIndex, IsOpen(UIFormType.GlobalToast)));
    }

    /// <summary>
    /// The number of goods is checked as a range: product 144 passes with anything from 5 to 12
    /// shown. The parcel has to be hidden whenever the goods are listed.
    /// </summary>
    [Theory]
    [InlineData("", 27, 1)]
    [InlineData("", 144, 5)]
    [InlineData("pass-bought", 145, 5)]
    [InlineData("fortune 82", 120, 2)]
    [InlineData("mall, mall-pass 3", 150, 1)]
    public void The_stores_sheet_lists_what_a_pass_brings(string situation, int product, int atLeast)
    {
        Apply(situation);
        game.Play($"order {product}, until StoreSheet");
        var sheet = GameEntry.UI.GetForms<StoreSheet>().Single();
        Assert.InRange(sheet.Goods.Shown.Count(), atLeast, 12);
        Assert.False(sheet.Parcel.Active);
    }

    /// <summary>
    /// The same home entry leads to different dialogs by day: 9 and 20 open the theme pack, 12 the
    /// double gift.
    /// </summary>
    [Theory]
    [InlineData("level 40, day 9", "tap VibeGiftEntry, until VibeThemePackDialog", "BuyButton")]
    [InlineData("level 40, day 20", "tap VibeGiftEntry, until VibeThemePackDialog", "BuyButton")]
    [InlineData("level 40, day 12", "tap VibeGiftEntry, until DoubleGiftDialog", "BuyButton")]
    [InlineData("mall 104 5, mall-pass 3 2", "open DodOvavDialog, wait 1, tap Btn_Entry, wait 1", "Btn_Buy")]
    public void The_stores_sheet_calls_goods_what_their_offer_calls_them(string situation, string opening, string buy)
    {
        StartAs(situation);
        game.Play($"{opening}, wait 1");
        // ToList reads the labels before the buy button is tapped. A lazy query would run only in
        // the assertion, find the sheet's own label and pass with any name.
        var offered = Host.App.Roots.SelectMany(static root => root.FindAll<Label>())
            .Select(static label => label.Text).ToList();
        game.Play($"tap {buy}, until StoreSheet");
        Assert.Contains(GameEntry.UI.GetForms<StoreSheet>().Single().ProductName.Text, offered);
    }

    /// <summary>
    /// The raw string holds a backslash and an n, while the expected text holds a real line break,
    /// so the marks must be converted on the way to the card. The note "459002" is looked up as a
    /// localization key. The pack card shows the mark "right" and the daily card shows "entrance".
    /// </summary>
    [Fact]
    public void A_row_s_marks_stand_on_the_tags_of_its_card()
    {
        var table = new DataTable<DRShop>();
        table.Parse("""
            |6|450060|-1.0|9.99|19.99|basket|basket|2|2:5000||||0|0|0|459002|left||right\nright|entrance|popup|0|0|0|1
            |53|450040|-1.0|1.99|2.99|coins|coins|19|3:1500||||0|0|0||left||right|entrance|popup|0|0|0|1
            """, "marks");
        var (pack, daily) = (Show<ShopItemCell>("shop/ShopItemCell"), Show<TaskShopItem>("shop/TaskShopItem"));
        pack.RefreshUI(table.Find(6)!);
        daily.RefreshUI(table.Find(53)!);
        Assert.Equal(("459002".ToLocalizedString(), "right\nright", "entrance"),
            (pack.noteTxt!.Text, pack.offTxt.Text, daily.offTxt.Text));
    }

    /// <summary>
    /// Two earlier purchases of 3 leave one more to be had. The double tap uses it up, so 3 leaves
    /// the shelf and 115 moves up. A second order would show as another 2500 diamonds or as a
    /// StoreSheet that is still open.
    /// </summary>
    [Fact]
    public void A_cell_sells_once_for_two_taps_and_the_shop_fills_again()
    {
        Apply("bought 3 3");
        game.Play("tap BtnShop, wait .5");
        var price = Host.Named("specialOffersObj").FindAll<PriceButton>().First().Node;
        Host.Tap(price, 2);
        game.Play($"pay, {Collect}, wait 2");
        Assert.Equal((2500, "2500"),
            (Diamonds, Dialog.Node.Child("ValueArea/DiamondCurrentCell/Txt")!.Get<Label>()!.Text));
        Assert.Equal(("2 4 115", false), (OnShelf(Dialog.sections[0]), IsOpen(UIFormType.StoreSheet)));

        // Buying 115 takes it off the shelf and also removes its entry from the home page.
        game.Play($"tap removeADSOfferItem/BuyButton, pay, {Collect}");
        Assert.Equal("2 4", OnShelf(Dialog.sections[0]));
        game.Play("tap CloseButton, gone ShopDialog, gone RemoveADsGiftEntry");
    }

    /// <summary>
    /// The first claim brings 100 without an advert. A skipped advert brings nothing and uses up no
    /// claim, so the button still says 9. Nine watched adverts then bring 900, which makes 1000.
    /// </summary>
    [Fact]
    public void Free_diamonds_come_once_for_nothing_and_nine_times_for_a_whole_advert()
    {
        game.Play($"tap BtnShop, tap Tab2, tap adButton, {TakeGift}, tap grayAdButton, until GlobalToast");
        Assert.Equal(100, Diamonds);
        game.Play("later 10m, tap adButton, skip-ad, wait 2");
        Assert.Equal((100, "Free(9)"), (Diamonds, TextOf("freeAdTxt")));
        // The button is gray after a claim, so the clock moves on ten minutes before each tap.
        for (var claim = 0; claim < 9; claim++) game.Play($"later 10m, tap adButton, watch-ad, {TakeGift}");

        Restart("later 1h");
        // Called directly, without the button, to show that the claim itself refuses once the
        // day's ten are used: the purse stays at 1000.
        FreeDiamonds.FreeAdDiamond();
        Assert.Equal((1000, false, false),
            (Diamonds, FreeDiamonds.IsReady, Host.Named("BtnShop").Get<HomeEntry>()!.Dot.Active));
        Restart("later 1d");
        Host.Run(.1f);
        Assert.Equal((10, true), (FreeDiamonds.Left, Host.Named("BtnShop").Get<HomeEntry>()!.Dot.Active));
    }

    /// <summary>
    /// The day ends by the local clock. From 23:00, 59 minutes lead to 23:59 and 61 to 00:01.
    /// Twelve hours after 23:10 on 30 March it is 12:10, because an hour is skipped; twelve hours
    /// after 00:30 on 27 October it is 11:30, because one is repeated.
    /// </summary>
    [Theory]
    [InlineData("2030-03-04 23:00", "59m", false)]
    [InlineData("2030-03-04 23:00", "61m", true)]
    [InlineData("2030-03-30 23:10", "12h", true)]
    [InlineData("2030-10-27 00:30", "12h", false)]
    public void An_open_shop_and_its_button_begin_a_day_at_midnight_also_when_the_clocks_change(string bought,
        string later, bool isNewDay)
    {
        App.Current.Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin");
        game.Play($"date {bought}, bought 3 3 3 2, tap BtnShop, tap Tab2, tap adButton, {TakeGift}");
        game.Play($"later {later}, wait 1");
        // Midnight brings back product 2 and the tenth free claim. Product 3 was bought three
        // times and stays away on the new day too.
        Assert.Equal((isNewDay ? 10 : 9, isNewDay, isNewDay ? "2 4 115" : "4 115"), (FreeDiamonds.Left,
            Host.Named("BtnShop").Get<HomeEntry>()!.Dot.Active, OnShelf(Dialog.sections[0])));
    }

    /// <summary>
    /// The two zones lie on both sides of UTC, and the countdown must be the same in both. The
    /// prefix "01:59:5" allows for up to ten seconds of waiting. When the time is up, the page
    /// stays open and only its buy button changes.
    /// </summary>
    [Theory]
    [InlineData(9)]
    [InlineData(-5)]
    public void The_cheaper_end_of_adverts_counts_two_hours_anywhere_and_then_leaves_its_open_page(int zone)
    {
        StartAs($"level 150, day 70, region US, interstitials-seen 60, zone {zone}");
        game.Play("tap RemoveADsGiftEntry, wait 1");
        Assert.StartsWith("01:59:5", Host.Named("LimitTips").FindAll<Label>().Single().Text);
        Assert.NotNull(game.App.Shown("LimitBuyBtn"));
        game.Play("later 2h, wait 1");
        Assert.Null(game.App.Shown("LimitBuyBtn"));
        Assert.NotNull(game.App.Shown("SingleBuyBtn"));
    }

    /// <summary>
    /// The clock goes from 23:55 back to 18:55, on to 23:55 and then to 00:15. Setting it back must
    /// not renew the claims, and it must not keep the real midnight from doing so.
    /// </summary>
    [Fact]
    public void A_claim_just_before_midnight_does_not_use_up_the_next_day()
    {
        StartAs("date 2030-03-04 23:55");
        FreeDiamonds.FreeAdDiamond();
        Assert.Equal(9, FreeDiamonds.Left);
        Restart("later -5h");
        Assert.Equal((9, false), (FreeDiamonds.Left, FreeDiamonds.IsReady));
        Restart("later 5h");
        Restart("later 20m");
        Assert.Equal((10, true), (FreeDiamonds.Left, FreeDiamonds.IsReady));
    }

    /// <summary>
    /// The free gift is taken at 23:40, the advert starts at 23:59 and ends at 00:04. It pays its
    /// 100, but counts for neither day's gift: nothing is taken on the new day and the free claim
    /// is ready.
    /// </summary>
    [Fact]
    public void A_film_that_ends_after_midnight_pays_and_leaves_the_new_day_its_free_gift()
    {
        StartAs("date 2030-03-04 23:40, diamonds 0");
        game.Play($"tap BtnShop, tap Tab2, tap adButton, {TakeGift}, later 19m, tap adButton, until Poster, later 5m");
        game.Play($"gone Poster, {TakeGift}");
        Assert.Equal((200, 0, true), (Diamonds, FreeDiamonds.TakenToday, FreeDiamonds.IsReady));
    }

    /// <summary>
    /// The first Gem1 brings 1200 diamonds, too few for 2000, so the shop stays open. The second
    /// brings 1000; of the 2200, the price takes 2000 and 200 remain.
    /// </summary>
    [Fact]
    public void A_price_that_led_to_the_shop_is_paid_once_a_purchase_has_brought_enough_and_not_after_leaving()
    {
        var done = 0;
        ShopDialog.TryCostDiamond(2000, 0, () => done++);
        game.Play($"tap Tab2, tap Gem1/BuyButton, pay, {Collect}");
        Assert.Equal((0, 1200, true), (done, Diamonds, IsOpen(UIFormType.ShopDialog)));
        game.Play($"tap Gem1/BuyButton, pay, {Collect}");
        Assert.Equal((1, 200, false), (done, Diamonds, IsOpen(UIFormType.ShopDialog)));

        // Leaving the shop drops the waiting price of 500. The next purchase therefore only adds
        // 1000 to the 200, and the callback does not run again.
        ShopDialog.TryCostDiamond(500, 0, () => done++);
        game.Play($"tap CloseButton, gone ShopDialog, tap BtnShop, tap Tab2, tap Gem1/BuyButton, pay, {Collect}");
        Assert.Equal((1, 1200), (done, Diamonds));
    }

    /// <summary>
    /// The first BuyButton belongs to product 3, the first of the two recommended. Single also
    /// proves that the success is logged just once.
    /// </summary>
    [Fact]
    public void A_cancelled_pack_of_diamonds_recommends_the_offers_and_buying_one_ends_that()
    {
        game.Play("order 14, cancel-purchase, wait .5");
        Assert.Equal("3 4", OnShelf(Host.Named("Obj_GiftPanel")));
        game.Play("tap BuyButton, pay");
        Assert.Equal((2500, false), (Diamonds, IsOpen(UIFormType.PurchaseRetainDialog)));
        Assert.Equal("3", EventLog.Named("retain_success").Single().Values["recommend_shop_id"]);
    }

    [Fact]
    public void The_discount_store_gives_for_an_advert_sells_its_pack_and_moves_on_to_the_next()
    {
        // With two purchases of 3 on record, the pack bought next is its last. The store then
        // moves on to another pack, the one that brings 2000 coins.
        game.Play($"tap SalesCell, tap adButton, watch-ad, {Collect}, bought 3 3");
        var gift = Diamonds;
        Assert.InRange(gift, 200, 300);
        game.Play($"tap BuyButton, pay, {Collect}, gone DiscountStoreDialog, tap SalesCell, tap BuyButton, pay");
        Assert.Equal((gift + 2500, 2000), (Diamonds, Coins));

        game.Play($"{Collect}, bought 4 4");
        // Product 4 has now been bought three times, so the dialog does not stay open. Its
        // callback must still run, which the value -1 shows; otherwise whoever waits for the
        // dialog would wait on.
        GameEntry.UI.OpenUIForm(UIFormType.DiscountStoreDialog, new DiscountStoreDialog.Data(4, true, () => gift = -1));
        Assert.Equal((false, -1), (IsOpen(UIFormType.DiscountStoreDialog), gift));
    }

    /// <summary>
    /// The win lifts the level by one: 17 becomes 18, which is too low, and 18 becomes 19. In the
    /// second case another reward has to be collected before the store can come up.
    /// </summary>
    [Theory]
    [InlineData(17, "wait 8", false)]
    [InlineData(18, Collect + ", wait 8", true)]
    public void The_discount_store_opens_by_itself_once_level_19_is_reached(int level, string acts, bool opens)
    {
        StartAs($"level {level}, discount-due");
        game.Play($"start, win, tap BtnHome, {acts}");
        Assert.Equal((opens, opens), (IsOpen(UIFormType.DiscountStoreDialog), DiscountStoreDialog.HasShown));
    }

    /// <summary>
    /// The purchase gives 300 diamonds and lives, and takes the pack out of the dialog. The restart
    /// a day later must bring the pack back.
    /// </summary>
    [Fact]
    public void The_pack_of_lives_is_sold_in_their_dialog_once_a_day()
    {
        game.Play($"lives 0, tap LiveCurrentCell, tap BuyButton, pay, {Collect}, gone shopItemCell, wait .2");
        Assert.Equal((300, true), (Diamonds, ThreeMatchUtils.HasLife));
        Assert.True(Host.Named("DiamondCurrentCell").Get<Canvas>() is { OwnOrder: true }, "The shade covers them.");
        Restart("later 1d");
        game.Play("tap LiveCurrentCell, until shopItemCell");
    }

    /// <summary>
    /// Four ways to pay: the gift at once, the gift after a cancelled order, diamonds from the
    /// shop, and the offer that follows a cancelled order there. Cancelled orders must not count,
    /// so each way ends with one purchase.
    /// </summary>
    [Theory]
    [InlineData("tap GiftButton, pay")]
    [InlineData("tap GiftButton, cancel-purchase, tap AgreeButton, pay")]
    [InlineData("tap PlayOnButton, tap Tab2, tap Gem2/BuyButton, pay")]
    [InlineData("tap PlayOnButton, tap Tab2, tap Gem1/BuyButton, cancel-purchase, until PurchaseRetainDialog, wait .5, "
        + "tap BuyButton, pay")]
    public void A_lost_level_goes_on_after_a_purchase(string acts)
    {
        StartAs("level 40, day 5, diamonds 0");
        game.Play($"start, lose, wait 2, {acts}, {Collect}, gone MatchGameAddStepDialog");
        Assert.True(Host.RunUntil(static () => MatchGameScene.Instance.currentLimit == 6, 10));
        Assert.Equal((1, false), (ShopManager.Instance.PurchaseShopCount, IsOpen(UIFormType.ShopDialog)));
    }

    /// <summary>
    /// The purchase brings three of the tool, but the callback runs once, not once for each piece.
    /// </summary>
    [Fact]
    public void A_tool_that_is_bought_for_money_arrives_once_and_closes_its_dialog()
    {
        var arrived = 0;
        var before = BoosterHelper.GetBoosterCount(BoosterType.MagicWand);
        GameEntry.UI.OpenUIForm(UIFormType.BuyBoosterDialog,
            new BuyBoosterDialogData(BoosterType.MagicWand, () => arrived++));
        game.Play("tap PriceBuyButton, pay, gone BuyBoosterDialog");
        Assert.Equal((1, before + 3), (arrived, BoosterHelper.GetBoosterCount(BoosterType.MagicWand)));
    }

    /// <summary>
    /// The player has no diamonds for a refill. Where the shop would open otherwise, only a toast
    /// may appear.
    /// </summary>
    [Fact]
    public void Without_purchases_nothing_is_offered()
    {
        StartAs("level 40, lives 1, no-shop");
        game.Play("wait .1, gone BtnShop, gone SalesCell, gone RemoveADsGiftEntry, tap LiveCurrentCell, "
            + "gone shopItemCell");
        game.Play("tap refillButton, until GlobalToast");
        Assert.False(IsOpen(UIFormType.ShopDialog));
    }

    /// <summary>
    /// Lists the product ids in the order of the node tree. A hidden shelf gives the same empty
    /// string as one without cells.
    /// </summary>
    private static string OnShelf(Node shelf) =>
        shelf.Active ? string.Join(' ', shelf.FindAll<ProductCell>().Select(static cell => cell.data!.Id)) : "";
}
