/*
 * Takes purchases through order, payment, delivery and popup, and checks that what was paid for is
 * granted once whatever happens in between. Order goes through the store sheet and records its
 * callbacks in a shared list, while Receipt makes a signed purchase that tests hand directly to
 * the handler, as a late delivery would come. Restart stands for a killed game whose save
 * survives, and AwaitStore must follow it before deliveries are checked. The store object is kept
 * in a field so that tests can see what it has not yet delivered.
 */
using static LumoGame.PurchaseProcessingResult;

namespace Game.Tests.Shop;

public class PurchaseTests : ShopGame
{
    private const int Basket = 5, Handful = 14, Scissors = 20, Pass = 27, Spin = 45, Fortune = 120;

    /// <summary>
    /// Callbacks add their words here in the order they run, so a test can check both which were
    /// called and their sequence.
    /// </summary>
    private readonly List<string> heard = [];
    private LocalStore store = null!;

    private IReadOnlyList<PurchaseEventArgs> Undelivered => store.Undelivered;

    /// <summary>
    /// The same object goes to Purchases and to the field, so Undelivered reads the queue of the
    /// store that is really selling.
    /// </summary>
    protected override void Prepare(GameHost game) => Purchases.Provider = store = new LocalStore();

    [Fact]
    public void A_purchase_that_is_killed_at_any_frame_from_the_sheet_to_the_popup_is_granted_once()
    {
        var (paid, frames) = (0, 0);
        // Each pass lets one more frame run between the payment and the kill: none, then one, then
        // two. The loop ends with the first pass in which the popup was already open before the
        // kill.
        for (var popupCame = false; !popupCame; frames++)
        {
            game.Play($"order {Basket}, until StoreSheet, wait .4");
            Host.Named("ConfirmPurchase").Get<Button>()!.Click();
            paid++;
            for (var frame = 0; frame < frames; frame++) Host.Step();
            popupCame = IsOpen(Popup);

            Restart();
            AwaitStore();
            // The save carries over between passes, so the totals add up: after the third pass
            // 7500 diamonds, 4500 coins and a count of 3 are expected.
            Assert.Equal((paid * 2500, paid * 1500, paid, paid),
                (Diamonds, Coins, Count(Basket), ShopManager.Instance.PurchaseShopCount));
            Assert.Empty(Undelivered);
            Host.Run(.2f);
            // A popup seen before the kill must not come back, and one that was not seen must come
            // after the restart.
            Assert.Equal(!popupCame, IsOpen(Popup));
            GameEntry.UI.CloseUIForm(Popup);
        }
        // Too few passes would mean the popup came at once and hardly any moment was tried; too
        // many would mean it came late.
        Assert.InRange(frames, 10, 60);

        // A sheet that was open but not confirmed is no payment, so a kill here must leave the
        // count unchanged.
        game.Play($"order {Basket}, until StoreSheet");
        Restart();
        AwaitStore();
        Assert.Equal(paid, Count(Basket));
    }

    [Fact]
    public void A_late_delivery_is_shown_after_the_reward_that_is_open()
    {
        UIManager.PopRewards("", "test", Rewards("3"));
        Purchases.ProcessPurchase(Receipt(Basket));
        Host.Run(1);
        // The diamonds are granted at once, but the second popup waits: one form is loaded, and it
        // is the earlier reward.
        Assert.Equal((2500, 1), (Diamonds, Shown()));
        game.Play("tap GetButton, wait 3");
        // Still one form, now the purchase's own, because the first was closed by the tap.
        Assert.Equal(1, Shown());
        game.Play("tap GetButton, gone PurchaseSuccessDialogExp");

        static int Shown() => GameEntry.UI.GetAllLoadedUIForms().Count(static form => form.m_UIType == (int)Popup);
    }

    [Theory]
    [InlineData("level 40, fortune 82", "tap FortuneBoostEntry", "Btn_Purchase", Fortune)]
    [InlineData("level 40, piggy 20", "tap PiggyBankEntry", "PiggyBankDialog", 25, 26)]
    [InlineData("level 40, spun 11", "tap LuckySpinEntry", "m_SpinButton", 52)]
    [InlineData("level 40, day 9", "tap VibeGiftEntry", "VibeThemePackDialog", 54)]
    [InlineData("level 20, bought 3 3 3 4 4", "tap SalesCell", "DiscountStoreDialog", 4)]
    [InlineData("level 40", "tap RemoveADsGiftEntry", "RemoveADSOfferDialog", 28)]
    [InlineData("level 10, welcome-gift", "open NewPlayerGiftDialog", "NewPlayerGiftDialog", 1)]
    [InlineData("level 10, welcome-gift", "tap TaskBtn", "taskShopItem", 1)]
    [InlineData("level 40", "cheat pass-alert", "AmorelSeasonAlertDialog", Pass)]
    [InlineData("level 40, day 9", "order 14, cancel-purchase", "PurchaseRetainDialog", 54)]
    public void A_screen_that_gave_a_purchase_up_does_not_sell_it_again(
        string situation, string opening, string offer, params int[] products)
    {
        StartAs(situation);
        AwaitStore();
        game.Play($"{opening}, until {offer}, wait 1");
        // These receipts belong to no order of the screen, so it has to notice the purchase by
        // itself and close.
        foreach (var id in products) Purchases.ProcessPurchase(Receipt(id));
        game.Play($"wait 1, gone {offer}");
    }

    [Fact]
    public void A_lost_level_goes_on_with_the_moves_of_a_pack_that_comes_late()
    {
        StartAs("level 40, day 5, diamonds 0");
        AwaitStore();
        game.Play("start, lose, until GiftButton, wait 1");
        Purchases.ProcessPurchase(Receipt(41));
        game.Play("tap GetButton, gone PurchaseSuccessDialogExp, gone MatchGameAddStepDialog");
        // The pack's moves must reach the level that was already lost, which continues with a
        // limit of 6 once both dialogs are gone.
        Assert.True(Host.RunUntil(static () => MatchGameScene.Instance.currentLimit == 6, 10));
    }

    [Fact]
    public void A_window_that_was_minimised_over_a_purchase_still_waits_for_the_store()
    {
        game.Play("spun 11, coins 0, tap LuckySpinEntry, wait 1, tap m_SpinButton, until StoreSheet");
        game.Play("service Store Slow, tap ConfirmPurchase, gone StoreSheet");
        // Leaving and returning while the payment is under way must not lift the loading veil.
        game.App.Pause(true);
        game.App.Pause(false);
        Assert.True(UIManager.IsLoading);
        game.Play("until rewardPanel, wait 1");
        // The spin shows its prize on the wheel's own panel, so no purchase popup may appear as
        // well.
        Assert.Equal((8000, ""), (Coins, Belongings.Shown()));
    }

    [Fact]
    public void A_spin_that_comes_late_is_paid_at_once_and_one_for_a_wheel_without_prizes_is_not_lost()
    {
        game.Play("spun 11, coins 0");
        Purchases.ProcessPurchase(Receipt(52));
        Assert.Equal((8000, true), (Coins, LuckySpinManager.Instance.ProIsFull));
        game.Play("later 1d, wait .1, spun 11, coins 0");
        Purchases.BuyProductID(Row(52).PurchaseId);
        game.Play("tap ConfirmPurchase, coins 0");
        // The wheel is spun between the payment and its delivery, so the paid spin finds no prize
        // left. The coins were set to 0 just before, so the 16000 comes from these last steps
        // alone.
        LuckySpinManager.Instance.GetProSpinIndex(7);
        game.Play("wait 1");
        Assert.Equal(16000, Coins);
    }

    [Fact]
    public void Forged_and_repeated_receipts_grant_nothing()
    {
        var genuine = Receipt(Basket);
        // Each copy differs from the genuine purchase in one field, so a receipt has to be bound
        // to product, transaction, price and currency alike. The genuine one stays unchanged and
        // is used below.
        PurchaseEventArgs[] forged =
        [
            genuine with { Receipt = "" }, genuine with { Receipt = null! },
            genuine with { Receipt = new string('A', 64) },
            genuine with { productId = Row(13).PurchaseId }, genuine with { TransactionId = "another" },
            genuine with { Price = .01m }, genuine with { Currency = "EUR" },
        ];
        foreach (var purchase in forged) Purchases.ProcessPurchase(purchase);
        Assert.Equal((0, false, true),
            (Diamonds, ShopManager.Instance.HasPurChase(), IsOpen(UIFormType.PurchaseFailedDialog)));

        Assert.Equal(Complete, Purchases.ProcessPurchase(genuine));
        // A repeat is answered with Complete too, though it grants nothing, so the store can stop
        // sending it.
        Assert.Equal(Complete, Purchases.ProcessPurchase(genuine));
        Restart();
        AwaitStore();
        // After a restart the repeat can be recognised only by what was saved.
        Assert.Equal(Complete, Purchases.ProcessPurchase(genuine));
        Assert.Equal((2500, 1, 4.99f, false), (Diamonds, Count(Basket), IAPManager.IAPPurchasedCost, IsOpen(Popup)));

        // The same receipt must also bring nothing once the game has been started as another
        // player.
        StartAs(Penniless);
        AwaitStore();
        Purchases.ProcessPurchase(genuine);
        Assert.Equal(0, Diamonds);
    }

    /// <summary>
    /// The order of the words depends on the kind: some products report the check before the
    /// reward, others after it. Fortune has no popup, so its closing is told at once, while the
    /// others tell it when their popup closes.
    /// </summary>
    [Theory]
    [InlineData(Basket, "verified rewarded", true)]
    [InlineData(Pass, "verified rewarded", true)]
    [InlineData(Scissors, "rewarded verified", true)]
    [InlineData(Spin, "rewarded verified", true)]
    [InlineData(Fortune, "verified rewarded closed", false)]
    public void Each_kind_of_product_is_counted_and_tells_its_buyer(int id, string told, bool popup)
    {
        Order(id);
        game.Play("pay");
        Assert.Equal((told, popup, 1), (string.Join(' ', heard), IsOpen(Popup), Count(id)));
        Assert.Equal((40, 0, false),
            (IAPManager.LastPurchaseLevel, Purchases.GetDiffDaysFromLastPurchase(), UIManager.IsLoading));
        // The last purchase must be read back from the save, so three days later the distance is
        // 3.
        Restart("later 3d");
        Assert.Equal((true, 3), (IAPManager.IsIAPPurchasedUser, Purchases.GetDiffDaysFromLastPurchase()));
        Assert.True(game.App.Store.GetBool("kIAPPurchasedUser") && game.App.Store.Has("shop_today_purchase_date"));
    }

    [Theory]
    [InlineData(typeof(VipSubscribeDelegate), 30, "rewarded vip")]
    [InlineData(typeof(PriceTestDelegate), 0, "rewarded")]
    public void A_kind_that_the_table_does_not_sell_is_handed_out_once_too(Type kind, int crystals, string told)
    {
        var (handler, purchase) = ((PurchaseHandleDelegate)Activator.CreateInstance(kind)!, Receipt(Basket));
        var request = new PurchaseRequest(purchase.productId) { rewardedAction = _ => heard.Add("rewarded") };
        // A bare row with 30 crystals is enough here. The price test kind must ignore them, which
        // is why its expected crystals are 0.
        var (row, ledger) = (new DRShop(), new PurchaseLedger());
        typeof(DRShop).GetProperty(nameof(row.Crystal))!.SetValue(row, 30);
        EventManager.Instance.AddEventListener(Constant.Event.OnBuyVipSuccess, _ => heard.Add("vip"));
        Assert.Equal(Complete, handler.ProcessPurchaseDelegated(new Delivery(purchase, row, request, ledger)));
        Assert.Equal(told, string.Join(' ', heard));

        // The second delivery shares purchase and ledger with the first, so neither the crystals
        // nor the count may grow again.
        handler.ProcessPurchaseDelegated(new Delivery(purchase, row, request, ledger));
        Assert.Equal((crystals, 1, true),
            (ProxyManager.userProxy.Model.CrystalCount, Count(row.Id), IAPManager.IsIAPPurchasedUser));
    }

    [Theory]
    [InlineData(30, true)]
    [InlineData(0, false)]
    public void A_subscription_is_for_sale_while_it_brings_crystals(int crystals, bool sold)
    {
        var row = new DRShop();
        typeof(DRShop).GetProperty(nameof(row.Type))!.SetValue(row, (int)ShopType.subscribe_vip);
        typeof(DRShop).GetProperty(nameof(row.Crystal))!.SetValue(row, crystals);
        Assert.Equal((sold, crystals),
            (ShopManager.Instance.HasUse(row), ShopManager.Instance.GoodsOf(row).AmountOf(Constant.Item.Crystal)));
    }

    [Fact]
    public void The_daily_coins_bring_three_hours_more_than_the_day_of_their_row()
    {
        game.Play("buy 53, wait .1");
        // A day and three hours are 97200 seconds; the nine seconds below allow for time that
        // passes during the purchase.
        Assert.InRange(DailyCoinGiftManager.Instance.CurrentCD, 27 * 3600 - 9, 27 * 3600);
    }

    [Fact]
    public void The_first_pack_of_diamonds_brings_what_its_badge_promised_and_the_popup_shows_that()
    {
        // The first purchase shows 1000 diamonds and the first gift as one sum, the second the
        // plain 1000.
        foreach (var shown in new[] { "+1200", "+1000" })
        {
            game.Play($"buy {Handful}, wait 1");
            Assert.Contains(shown, GameEntry.UI.GetUIForm(Popup)!.Node.FindAll<Label>()
                .Select(static label => label.Text));
            game.Play("tap GetButton, gone PurchaseSuccessDialogExp");
        }
        Assert.Equal(2000 + Row(Handful).FirstGift, Diamonds);
    }

    [Fact]
    public void What_is_paid_but_can_not_be_handed_out_stays_with_the_store()
    {
        // The receipt is properly signed but names an unknown product. Pending keeps it with the
        // store instead of closing it.
        Assert.Equal(Pending, Purchases.ProcessPurchase(LocalReceipts.Sign(new("unknown", "1", 1, "USD"))));
        Assert.Equal("ProductDictNotFound", EventLog.Named("store_payment").Last().Values["purchase_fail"]);
        GameEntry.UI.CloseUIForm(UIFormType.PurchaseFailedDialog);

        // With the row taken out, the payment succeeds but the goods can't be looked up. The
        // restart brings the row back, and the waiting purchase is then delivered.
        ShopManager.Instance.shopList.Remove(Row(Basket));
        Order(Basket);
        game.Play("pay");
        Assert.Equal(("failed -1", 0, 1), (heard.Single(), Diamonds, Undelivered.Count));
        Restart();
        AwaitStore();
        Assert.Equal((2500, 0), (Diamonds, Undelivered.Count));
    }

    [Fact]
    public void A_delivery_that_breaks_half_way_goes_on_where_it_broke()
    {
        var purchase = Receipt(Basket);
        var broken = new Delivery(purchase, Row(Basket), new(purchase.productId), new PurchaseLedger());
        // Counting and granting have finished when the last step throws, so the break falls
        // between saved steps and an open one.
        Assert.Throws<IOException>(() => HandOut(broken, static () => throw new IOException()));
        Restart();
        // A new ledger after the restart has to learn from the save what is done. Counting and
        // granting are skipped, and only the last step runs.
        HandOut(new Delivery(purchase, Row(Basket), new(purchase.productId), new PurchaseLedger()),
            () => heard.Add("last"));
        Assert.Equal((2500, 1500, 1, "last"), (Diamonds, Coins, Count(Basket), heard.Single()));

        static void HandOut(Delivery delivery, Action last)
        {
            delivery.Count();
            delivery.Grant(delivery.Row.Rewards, "test");
            delivery.Once(last);
        }
    }

    [Fact]
    public void Callbacks_hear_only_of_their_own_purchase_and_their_faults_do_not_undo_it()
    {
        Order(Basket);
        Purchases.ProcessPurchase(Receipt(Scissors));
        Purchases.BuyProductID(Row(Handful).PurchaseId, fail: _ => heard.Add("busy"));
        // The basket's order is still open: the scissors delivered meanwhile told it nothing, and
        // a new order is refused as busy.
        Assert.Equal(["busy"], heard);
        game.Play("pay");
        heard.Clear();
        // A second purchase of the same product, after the order has ended, must not reach that
        // order's callbacks.
        Purchases.ProcessPurchase(Receipt(Basket));
        Assert.None(heard);

        // The callback below throws. That is expected to be logged as one error, while the
        // purchase is still completed and counted.
        ExpectedErrors = 1;
        Purchases.BuyProductID(Row(Scissors).PurchaseId, static _ => throw new InvalidOperationException());
        Assert.Equal((Complete, 2), (Purchases.ProcessPurchase(Receipt(Scissors)), Count(Scissors)));
        Host.Run(3);
        // The delivery answered the order, so its sheet must not stay open and ask for the money
        // again.
        Assert.False(IsOpen(UIFormType.StoreSheet));
    }

    [Theory]
    [InlineData("Failing", "tap ConfirmPurchase, ")]
    [InlineData("Empty", "")]
    [InlineData("Silent", "wait 29, ")]
    public void A_store_with_a_bad_day_grants_nothing_and_leaves_no_veil(string state, string acts)
    {
        Apply($"service Store {state}");
        Order(Basket);
        game.Play(acts + "until PurchaseFailedDialog");
        Assert.StartsWith("failed", heard.Single());
        Assert.Equal((0, false, false), (Diamonds, UIManager.IsLoading, Purchases.IsBuying));
    }

    /// <summary>
    /// Each row ends with the failure dialog, which must come and then close on Escape. The last
    /// row also orders again after a payment that got no answer.
    /// </summary>
    [Theory]
    [InlineData("service Store Failing, order 6, tap ConfirmPurchase")]
    [InlineData("bought 28, order 28")]
    [InlineData("order 6, until StoreSheet, service Store Silent, tap ConfirmPurchase, wait 29")]
    [InlineData("order 6, until StoreSheet, service Store Silent, tap ConfirmPurchase, wait 29, "
        + "tap CloseButton, gone PurchaseFailedDialog, service Store Working, order 6")]
    public void Whatever_becomes_of_a_purchase_that_brings_nothing_now_the_player_hears_of_it(string acts) =>
        game.Play(acts + ", until PurchaseFailedDialog, key Escape, gone PurchaseFailedDialog");

    [Fact]
    public void The_sheet_waits_for_ever_and_a_payment_that_gets_no_answer_comes_at_the_next_start()
    {
        Order(Basket);
        // A minute in half-second frames shows that the open sheet has no time limit. The wait for
        // an answer begins when the payment is confirmed.
        Host.Run(60, frame: .5f);
        Apply("service Store Silent");
        game.Play("tap ConfirmPurchase, wait 29, until PurchaseFailedDialog");
        Assert.Equal((0, false), (Diamonds, UIManager.IsLoading));
        Restart();
        AwaitStore();
        Assert.Equal(2500, Diamonds);
    }

    [Fact]
    public void A_store_that_does_not_start_leaves_the_tables_prices_and_fails_every_purchase()
    {
        StartAs("service Store Failing");
        Host.Run(1);
        var price = Purchases.GetLocalPriceInfo(Row(Basket).PurchaseId, 4.99, 9.99);
        // With no store prices, both texts are made from the amounts passed in, in dollars.
        Assert.Equal(("$4.99", "$9.99", "$"), (price.price_string, price.original_price_string, price.isoCurrencyCode));
        Order(Basket);
        game.Play("until PurchaseFailedDialog");
        Assert.Equal(["failed -1"], heard);
    }

    [Theory]
    [InlineData("Slow", "until StoreSheet, tap ConfirmPurchase, wait 6", "verified rewarded")]
    [InlineData("Failing", "wait 2, until PurchaseFailedDialog", "failed -1")]
    [InlineData("Silent", "wait 29, until PurchaseFailedDialog", "failed -1")]
    public void Whoever_buys_while_the_store_is_opening_waits_for_its_answer(string state, string acts, string told)
    {
        StartAs($"service Store {state}");
        // This makes sure the order really is placed before the store has answered.
        Assert.False(Purchases.IsInitialized());
        Order(Basket);
        game.Play(acts);
        Assert.Equal(told, string.Join(' ', heard));
    }

    /// <summary>
    /// At a rate of .9, 4.99 becomes 4.491 and is written 4.49. Other currencies may differ from
    /// the table, but dollars may not: 5.49 instead of 4.99 is suspect, even with the code in small
    /// letters.
    /// </summary>
    [Theory]
    [InlineData("USD", "$", 1, "$4.99 $9.99", false)]
    [InlineData("EUR", "€", .9, "€4.49 €8.99", false)]
    [InlineData("usd", "$", 1.1, "$5.49 $10.99", true)]
    public void Prices_are_the_stores_and_dollars_that_differ_from_the_table_count_as_no_revenue(
        string currency, string sign, decimal rate, string texts, bool suspect)
    {
        ServiceSettings.Current.Store = new StoreSettings { Currency = currency, Sign = sign, Rate = rate };
        Purchases.Provider.Initialize(Purchases, [new(Row(Basket).PurchaseId, false, 4.99m)]);
        game.Play($"wait .1, buy {Basket}");
        var price = Purchases.GetLocalPriceInfo(Row(Basket).PurchaseId, 4.99, 9.99);
        Assert.Equal(texts, $"{price.price_string} {price.original_price_string}");
        Assert.Equal(suspect, EventLog.Named("store_payment").Single().Values["isFake"]);
        // A suspect price still brings the goods; only the purchase event that counts as revenue
        // is left out.
        Assert.Equal((2500, !suspect), (Diamonds, EventLog.Named("purchase").Any()));
    }

    [Fact]
    public void The_first_cancel_of_a_product_asks_again_with_the_same_callbacks_and_the_second_only_fails()
    {
        Order(Basket);
        game.Play("cancel-purchase, tap AgreeButton, pay, tap GetButton, gone PurchaseSuccessDialogExp");
        // The cancel is reported as a failure, yet the same callbacks must stay in use, since the
        // retry from the dialog reports to them.
        Assert.Equal(["failed 4", "verified", "rewarded", "closed"], heard);
        Assert.Equal(Basket, EventLog.Named("retain_success").Single().Values["shop_id"]);

        game.Play($"order {Basket}, until StoreSheet, wait .5, key Escape, until PurchaseFailedDialog");
        // The second cancel goes straight to the failure dialog, and the count shows that only the
        // first order was paid.
        Assert.Equal((false, 1), (IsOpen(UIFormType.PurchaseRetainDialog), Count(Basket)));
    }

    [Theory]
    [InlineData("bought 3 3 3 4 4 4", 2, null)]
    [InlineData("bought 3 3 3", 2, null)]
    [InlineData("", 2, "3")]
    [InlineData("", 14, "3 4")]
    public void Whoever_refuses_a_pack_is_recommended_others_or_nothing(string situation, int refused, string? packs)
    {
        StartAs($"{Penniless}, {situation}");
        AwaitStore();
        game.Play($"order {refused}, until StoreSheet, wait .5, key Escape, wait 2");
        var offered = GameEntry.UI.GetForms<BaseDialog>()
            .Select(static dialog => string.Join(' ', dialog.Node.FindAll<ProductCell>().Select(cell => cell.data!.Id)));
        // With no dialog open, SingleOrDefault gives null, which is what the rows with null
        // expect. A dialog without products would give an empty text and fail, and two dialogs
        // would throw.
        Assert.Equal(packs, offered.SingleOrDefault());
    }

    /// <summary>
    /// Every call makes a new transaction id and so a separate purchase. A test that repeats a
    /// delivery must reuse the object it got.
    /// </summary>
    private static PurchaseEventArgs Receipt(int id) =>
        LocalReceipts.Sign(new(Row(id).PurchaseId, $"{Guid.NewGuid()}", (decimal)Row(id).Price, "USD"));

    private void Order(int id) => Purchases.BuyProductID(Row(id).PurchaseId, _ => heard.Add("rewarded"), 100,
        reason => heard.Add($"failed {reason}"), () => heard.Add("closed"), doubleVertifyAction: _ =>
            heard.Add("verified"));
}
