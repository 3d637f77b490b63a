/*
 * Plays the home and match screens by scripted steps and checks what each advert button pays, to
 * whom it is shown and when it goes. A test sets up a player with StartAs, drives the game with
 * game.Play, and then compares counts read from the player model, the scene or BoosterHelper. The
 * step "skip-ad" closes an advert early and "watch-ad" sees it to its end, and much of the
 * checking lies in the difference between the two. Scene is looked up at each use, so it may only
 * be read after the steps that open a level.
 */
namespace Game.Tests.Ads;

/// <summary>
/// Every button that leads to an advert: closing it early pays nothing and leaves the offer, watching pays once.
/// </summary>
public sealed class AdOfferTests : HomeGame
{
    private static UserModel Player => ProxyManager.userProxy.Model;

    private static MatchGameScene Scene => MatchGameScene.Instance;

    private static int Specials => Scene.Node.App.Roots.Sum(root => root.FindAll<SpecialCandy>().Count());

    /// <summary>
    /// The last arm takes "specials" but also a misspelt word, so a typing error in a row counts
    /// special candies instead of throwing.
    /// </summary>
    private static int Measure(string what) => what switch
    {
        "lives" => Player.LiveCount,
        "coins" => Player.CoinCount,
        "moves" => Scene.currentLimit,
        "tools" => BoosterHelper.GetBoosterCount(BoosterType.MagicWand),
        _ => Specials,
    };

    [Theory]
    [InlineData("level 41, lives 0", "tap 3MatchBtn", "adButton", "lives", 5)]
    [InlineData("level 41", "start, lose", "AdButton", "moves", ContinueOffer.AdMoves)]
    [InlineData("level 41", "start, lesson, tap ToolPiece", "AdButton", "tools", 1)]
    [InlineData("level 41, adverts, ladder 14, diamonds 450", "start, quit, tap RetryButton", "GetBooster",
        "specials", 2)]
    [InlineData("chapter 2, tasks 0, coins 0", "wait 1, tap TaskBtn", "AdTextContain/../Button", "coins", 100)]
    public void An_offer_pays_only_for_a_whole_advert(string situation, string way, string button,
        string what, int gain)
    {
        StartAs(situation);
        // The list offers coins only under its last task.
        if (what == "coins" && DressUpManager.Instance.CurrentTaskList is var open) open.RemoveRange(1, open.Count - 1);
        game.Play($"{way}, wait 2");
        // Measured only after the way has been played, because starting or losing a level can move
        // the same count that the advert pays into.
        var before = Measure(what);
        Tap(button);
        game.Play("skip-ad, wait 2");
        Assert.Equal(before, Measure(what));
        // The second tap is itself a check: Tap throws if the skipped advert has taken the button
        // away.
        Tap(button);
        game.Play("watch-ad, wait 6");
        // In the row for lives the count goes 0, still 0 after the skipped advert, then 5 after
        // the watched one.
        Assert.Equal(before + gain, Measure(what));
        // Both adverts count as shown, the one that was closed early included.
        Assert.Equal(2, AdManager.Instance.RewardAdShownTotalCount);
    }

    // Who likes films is also offered coins, and then the button has no room for the word "total".
    [Theory]
    [InlineData("level 41", "+125 total")]
    [InlineData("level 41, ad-player", "+120")]
    [InlineData("level 41, ad-player, items 107:3600", "+240")]
    public void The_win_dialog_multiplies_its_diamonds_once_as_its_button_says(string situation, string offer)
    {
        StartAs($"{situation}, diamonds 0");
        game.Play("start, win, tap BtnAd, skip-ad, wait 2");
        var won = Player.DiamondCount;
        Assert.Equal(offer, game.App.Shown("TxtDiamondAdBtn")!.Get<Label>()!.Text);
        game.Play("tap BtnAd, watch-ad, wait .1, gone BtnHome, wait 5");
        // With 5 won the result is 125, which is the first label's total and also 5 plus the
        // second label's 120. With 10 won it is 250, or 10 plus 240.
        Assert.Equal(won * 25, Player.DiamondCount);
        // Without this a win of nothing would pass the check above, since 0 * 25 is 0.
        Assert.NotEqual(0, won);
    }

    /// <summary>
    /// Stock falls from 3 to 2 only in the row that taps Booster2. A film's help lays 2 specials
    /// and leaves the stock at 3, and the dialog then stays away. In the fifth row that help was
    /// used up by a level lost in between, so the dialog is back and no specials lie there.
    /// </summary>
    [Theory]
    [InlineData("losses 0", "start", false, 0, 3)]
    [InlineData("losses 1", "start", true, 0, 3)]
    [InlineData("losses 1, items 102:600", "tap 3MatchBtn, tap Booster2, tap PlayButton", true, 2, 2)]
    [InlineData("losses 1", "tap 3MatchBtn, tap adButton, watch-ad", false, 2, 3)]
    [InlineData("losses 1", "tap 3MatchBtn, tap adButton, watch-ad, lesson, wait 4, lose, wait 2, tap CloseButton, "
        + "wait 1, tap CloseButton, until PlayButton, tap PlayButton", true, 0, 3)]
    [InlineData("losses 0", "start, lose, wait 2, tap CloseButton, wait 1, tap CloseButton, until PlayButton, "
        + "tap adButton, watch-ad", false, 2, 3)]
    public void A_level_that_was_lost_opens_with_help_once_unless_a_film_has_brought_it(string player, string way,
        bool offered, int specials, int stock)
    {
        StartAs($"level 41, {player}, adverts");
        game.Play($"{way}, lesson, wait 4");
        Assert.Equal(offered, IsOpen(UIFormType.LevelBoosterHelpDialog));
        // The dialog is closed before the specials are counted, and the check after it proves that
        // it does not open a second time.
        if (offered) game.Play("tap CloseButton, wait 4");
        Assert.Equal((false, specials, stock), (IsOpen(UIFormType.LevelBoosterHelpDialog), Specials,
            BoosterHelper.GetStock(BoosterType.BoardRoundBomb)));
    }

    [Fact]
    public void The_film_for_moves_stands_beside_the_free_continue_too_until_a_buyer_has_seen_twenty_in_a_day()
    {
        StartAs("level 12, bought 3");
        game.Play("start, lose, wait 2");
        Assert.NotNull(game.App.Shown("AdButton"));
        // Nineteen are written straight into the preferences, so the single film watched next is
        // the twentieth and the button must then be gone.
        PrefsUtils.SetInt("TodayUseAdReliveCount", 19);
        game.Play("tap AdButton, watch-ad, wait 4, lose, wait 2");
        Assert.Null(game.App.Shown("AdButton"));
        Restart("later 1d");
        game.Play("start, lose, wait 2");
        Assert.NotNull(game.App.Shown("AdButton"));
    }

    [Fact]
    public void Help_that_was_earned_without_a_life_waits_for_the_next_level()
    {
        StartAs("level 41, losses 1, adverts");
        // Lives drop to 0 between asking for the film and its end, so the help is earned but
        // RefillOffer comes up in place of the level.
        game.Play("tap 3MatchBtn, tap adButton, lives 0, watch-ad, until RefillOffer, tap CloseButton, wait 1");
        // The restart shows that earned help is stored. One loss would otherwise open the help
        // dialog, so its absence below means the stored help took its place.
        game = game.Restart("lives 5, losses 1, adverts").GoHome();
        game.Play("start, lesson, wait 4");
        Assert.Equal((false, 2), (IsOpen(UIFormType.LevelBoosterHelpDialog), Specials));
        Assert.Empty(BoosterHelper.BoardBoosters);
    }

    [Fact]
    public void The_balloon_comes_again_until_it_has_paid()
    {
        StartAs("level 41, ad-player");
        game.Play("start, lesson, moves 3, wait 4");
        Tap("boxGift");
        game.Play("skip-ad, moves 3, wait 4");
        Assert.Equal(0, Specials);
        Tap("boxGift");
        // The moves are set to 3 again after the payment, so the balloon's absence is not for want
        // of the condition that brought it before.
        game.Play("watch-ad, wait 2, moves 3, wait 4");
        Assert.Equal(2, Specials);
        Assert.Null(game.App.Shown("boxGift"));
    }

    [Fact]
    public void An_offers_balloon_lands_on_its_place_and_stays_until_its_advert_was_seen()
    {
        StartAs("level 41");
        var (balloon, place) = (Show<BalloonUI>("adverts/BalloonUI"), new System.Numerics.Vector2(0, -150));
        balloon.StartFloatToLocal(place);
        Host.Run(1);
        // After one second the balloon must still be on its way, 60 to 90 units off; after 2.3
        // seconds it must be exactly on its place.
        Assert.InRange(balloon.Node.LocalPosition.Y - place.Y, 60, 90);
        Host.Run(1.3f);
        Assert.Equal(place, balloon.Node.LocalPosition);
        foreach (var (end, stays) in new[] { ("skip-ad", true), ("watch-ad", false) })
        {
            Host.Tap(balloon.Node);
            game.Play($"{end}, wait 1");
            Assert.Equal(stays, balloon.Node.Active);
        }
        // A balloon that has paid must ignore a new call to float and stay hidden.
        balloon.StartFloatToLocal(place);
        Assert.False(balloon.Node.Active);
    }

    [Fact]
    public void An_ad_player_gets_one_use_of_an_empty_tool()
    {
        StartAs("level 41, losses 1, ad-player");
        game.Play("start, lesson, tap ToolPiece, watch-ad");
        Assert.True(Scene.GetFlag(Flag.OnBoosterMode));
        Assert.False(Scene.gameUi.GetBottomBooster(BoosterType.MagicWand).OffersAd);

        // Putting the tool back unused keeps the use that the film gave, so the next tap enters
        // booster mode without another advert.
        Scene.PutToolBack();
        game.Play("tap ToolPiece, wait .1");
        Assert.True(Scene.GetFlag(Flag.OnBoosterMode));
        var cell = Scene.GetNormalCandyList()[^1].pos;
        Host.Tap(Scene.mainCamera.WorldToScreen(Scene.GetPosition(cell.x, cell.y)));
        Assert.Equal((false, 0), (Scene.GetFlag(Flag.OnBoosterMode), BoosterHelper.GetStock(BoosterType.MagicWand)));
    }

    [Fact]
    public void A_free_gift_waits_an_hour_and_goes_with_its_card_after_the_third()
    {
        StartAs("level 41");
        var (gift, given) = (Show<AdGiftItem>("adverts/AdGiftItem"), 0);
        gift.Card = new Node("Card");
        gift.SetTuAndLisenter(AdsTuKey.AD_coin_pack_free, () =>
        {
            given++;
            return [];
        });
        for (var left = 3; left > 0; left--)
        {
            Assert.Equal(($"{left}", true), (gift.adProgressText.Text, gift.adButton.Interactable));
            Assert.True(gift.Card.Active);
            gift.adButton.Click();
            game.Play("watch-ad");
            // After the first and second film the button is locked for the hour. After the third
            // no new wait begins, so it stays usable while the item and its card are hidden.
            Assert.Equal(left == 1, gift.adButton.Interactable);
            game.Play("later 1h, wait 1.1");
        }
        Assert.Equal((3, false, false), (given, gift.Node.Active, gift.Card.Active));
    }

    [Theory]
    [InlineData("level 11, ad-player", true)]
    [InlineData("level 10, ad-player", false)]
    [InlineData("level 11", false)]
    public void A_slot_is_filled_for_ad_players_while_its_dialog_is_open(string situation, bool filled)
    {
        StartAs($"{situation}, lives 0");
        game.Play("tap 3MatchBtn, wait 1");
        Assert.Equal(filled, AdvertStage.Instance.HasCard);
        game.Play("tap CloseButton, wait 1");
        Assert.False(AdvertStage.Instance.HasCard);
    }

    [Fact]
    public void A_slot_stays_empty_under_another_dialog_and_is_filled_when_that_has_gone()
    {
        StartAs("level 41, ad-player, chapter 5, tasks 1, coins 0");
        game.Play("tap TaskBtn, wait .6, tap 240 408, wait 2");
        Assert.Equal((true, false), (IsOpen(UIFormType.NotEnoughCoinDialog), AdvertStage.Instance.HasCard));
        game.Play("tap CloseButton, wait 1");
        Assert.Equal((true, true), (IsOpen(UIFormType.TaskDialog), AdvertStage.Instance.HasCard));
        // The card was there a moment ago, so a tenth of a second after the other dialog opens it
        // must already have been taken away.
        game.Play("tap TaskCell/Button, until NotEnoughCoinDialog, wait .1");
        Assert.False(AdvertStage.Instance.HasCard);
    }

    /// <summary>
    /// A plain path is the name of a node. With "AdTextContain/../Button" the node AdTextContain is
    /// found first and then the child Button of its parent is tapped, which singles out one of many
    /// buttons of that name. If several nodes match, the last one shown is used.
    /// </summary>
    private void Tap(string path)
    {
        var (name, sibling) = path.Split("/../") is [var first, var second] ? (first, second) : (path, null);
        var node = game.App.AllShown(name).Last();
        Host.Tap(sibling is null ? node : node.Parent!.Child(sibling)!);
    }
}
