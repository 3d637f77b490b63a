/*
 * Puts one price button on a test canvas and taps it in pairs while it asks for coins, money or an
 * advert. The callbacks add words to a shared list, so the tests can check which of them ran, how
 * often and in what order. Money and advert outcomes are driven through the game script between
 * the taps.
 */
namespace Game.Tests.Shop;

/// <summary>
/// A price is tapped twice each time; it is paid once, and a try that came to nothing leaves it on offer.
/// </summary>
public sealed class PriceButtonTests : ShopGame
{
    private readonly List<string> heard = [];

    /// <summary>
    /// Built on first use and kept, so what one tap pair leaves in the button is still there for
    /// the next.
    /// </summary>
    private PriceButton Price => field ??= Show<PriceButton>("kit/Price");

    [Fact]
    public void Coins_are_taken_only_from_who_has_enough()
    {
        Price.AskCoins(100, Hear("paid"), Hear("lacking"));
        TapTwice("coins 99");
        TapTwice("coins 250");
        // With 99 coins both taps are refused. With 250 the first takes 100, and the second takes
        // nothing although 150 would cover it.
        Assert.Equal(("lacking lacking paid", 150), (string.Join(' ', heard), Coins));
    }

    [Fact]
    public void Money_is_asked_again_after_a_cancel_and_not_after_a_purchase()
    {
        Price.AskMoney(Row(5), 100, Hear("shown"), Hear("bought"));
        TapTwice();
        game.Play("cancel-purchase, tap GiveUpButton, gone PurchaseRetainDialog");
        Assert.None(heard);
        TapTwice();
        game.Play("pay, tap GetButton, gone PurchaseSuccessDialogExp");
        TapTwice();
        // The last pair of taps must not start another order, so one purchase's 2500 diamonds are
        // there and nothing is being bought.
        Assert.Equal(("bought shown", 2500, false), (string.Join(' ', heard), Diamonds, Purchases.IsBuying));
    }

    [Fact]
    public void Who_gives_up_is_asked_to_think_again_once_a_day()
    {
        Price.AskMoney(Row(5), 100, Hear("shown"), Hear("bought"));
        TapTwice();
        game.Play("cancel-purchase, tap GiveUpButton, gone PurchaseRetainDialog");
        TapTwice();
        game.Play("cancel-purchase, wait 1");
        Assert.False(IsOpen(UIFormType.PurchaseRetainDialog));
        // The retain dialog stays away for a second cancel on the same day and must return once a
        // day has passed.
        Apply("later 1d");
        TapTwice();
        game.Play("cancel-purchase, until PurchaseRetainDialog");
    }

    [Fact]
    public void An_advert_is_offered_until_it_was_seen_to_its_end()
    {
        Price.AskAd(AdsTuKey.AD_bonus_coin, () =>
        {
            heard.Add("watched");
            return [];
        });
        TapTwice();
        game.Play("skip-ad");
        Assert.None(heard);
        TapTwice();
        game.Play("watch-ad");
        TapTwice();
        Host.Run(1);
        // Two adverts were shown, the skipped one and the watched one; the third pair of taps
        // opens none.
        Assert.Equal(("watched", 2), (heard.Single(), AdManager.Instance.RewardAdShownTotalCount));
    }

    private Action Hear(string word) => () => heard.Add(word);

    // The test's canvas lies over every dialog, so the button is there only for its taps.
    private void TapTwice(string? situation = null)
    {
        if (situation is not null) Apply(situation);
        Price.Node.Active = true;
        Host.Run(1.1f);
        Host.Tap(Price.Node, 2);
        Price.Node.Active = false;
    }
}
