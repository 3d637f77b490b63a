/*
 * Checks that the game gets along with outside services that throw, stay silent, answer late or
 * answer twice. The first class wraps all services of one game in a Stranger and plays a level, an
 * advert and a purchase. The classes after it inherit whole sets of tests and only override
 * Prepare, so that the same expectations are run against a service that answers twice.
 */
using Game.Tests.Ads;
using Game.Tests.Shop;

namespace Game.Tests.Online;

public sealed class StrangerTests
{
    /// <summary>
    /// Only the service that answers twice really delivers. For the others the game has to give up
    /// by itself, and the wait of 60 seconds outlasts the late answer at 45. As heard is compared
    /// as a whole, an answer that comes after giving up, or a second time, must add nothing.
    /// </summary>
    [Theory]
    [InlineData(Manner.Throws, false)]
    [InlineData(Manner.NeverAnswers, false)]
    [InlineData(Manner.AnswersLate, false)]
    [InlineData(Manner.AnswersTwice, true)]
    public void A_level_is_won_and_paid_and_nobody_waits_for_ever_whatever_the_services_do(Manner manner, bool served)
    {
        using var game = new GameHost("level 40, coins 0, diamonds 0");
        var (services, heard) = (OutsideServices.Instance, new List<string>());
        services.Analytics = Stranger.As(manner, services.Analytics);
        services.Attribution = Stranger.As(manner, services.Attribution);
        services.RemoteValues = Stranger.As(manner, services.RemoteValues);
        services.Identity = Stranger.As(manner, services.Identity);
        services.Notifications = Stranger.As(manner, services.Notifications);
        AdManager.Instance.Provider = Stranger.As(manner, AdManager.Instance.Provider);
        IAPManager.Instance.Provider = Stranger.As(manner, IAPManager.Instance.Provider);

        game.GoHome().Play("start, win, until BtnHome");
        Assert.True(Wallet.Coins > 0);
        game.Play("tap BtnHome, wait 5");
        game.App.Pause(true);
        game.App.Pause(false);

        AdManager.Instance.ShowRewardedAD(AdsTuKey.AD_fill_live, () =>
        {
            heard.Add("seen");
            return [];
        }, failCallBack: _ => heard.Add("no advert"));
        game.Play(served ? "watch-ad, wait 1" : "wait 60");
        IAPManager.Instance.BuyProductID(ShopManager.Instance.GetByID(5)!.PurchaseId, _ => heard.Add("bought"),
            fail: _ => heard.Add("not sold"));
        game.Play(served ? "pay, wait 1" : "wait 60");
        Assert.Equal(served ? ["seen", "bought"] : ["no advert", "not sold"], heard);
        // Trouble in a service is not logged as an error of the game, not even when it throws.
        Assert.Equal((false, 0), (UIManager.IsLoading, game.App.Log.Errors));
    }

    [Fact]
    public void A_fault_of_the_games_own_is_not_laid_to_a_service()
    {
        using var game = new GameHost("level 40");
        // Here the callback that throws is the game's own, so it has to appear as one error in the
        // log, in contrast to the faults of services above.
        OutsideServices.Instance.Identity.Initialize("", static () => throw new FormatException(), static _ => { });
        Assert.Equal(1, game.App.Log.Errors);
    }
}

// The same tests again, with services that tell everything twice.

public sealed class RewardedAdsToldTwiceTests : RewardedAdTests
{
    protected override void Prepare(GameHost game) =>
        AdManager.Instance.Provider = Stranger.As(Manner.AnswersTwice, AdManager.Instance.Provider);
}

public sealed class InterstitialsToldTwiceTests : InterstitialTests
{
    protected override void Prepare(GameHost game) =>
        AdManager.Instance.Provider = Stranger.As(Manner.AnswersTwice, AdManager.Instance.Provider);
}

public sealed class PurchasesToldTwiceTests : PurchaseTests
{
    protected override void Prepare(GameHost game)
    {
        // The base prepares first, so that the provider it leaves in place is the one wrapped; in
        // the other order it could replace the wrapper.
        base.Prepare(game);
        Purchases.Provider = Stranger.As(Manner.AnswersTwice, Purchases.Provider);
    }
}

public sealed class NotificationsToldTwiceTests : NotificationTests
{
    protected override void Prepare(GameHost game)
    {
        base.Prepare(game);
        var services = OutsideServices.Instance;
        services.Notifications = Stranger.As(Manner.AnswersTwice, services.Notifications);
    }
}

public sealed class SignInToldTwiceTests : SignInTests
{
    protected override void Prepare(GameHost game)
    {
        var services = OutsideServices.Instance;
        services.Identity = Stranger.As(Manner.AnswersTwice, services.Identity);
    }
}
