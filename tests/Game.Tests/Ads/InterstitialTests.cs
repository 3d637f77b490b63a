/*
 * Checks when an interstitial may load or show, which values rule that, and what the player sees
 * around it. The earlier tests set values on the shared Record and ask InterAdUtils directly, or
 * change the player's history and call Tiers.Check to have the tier worked out again. Remote
 * values and experiment groups are laid over the tier's own values, and the tests fix which of
 * them wins. The later tests play whole levels and look for Poster, the banner and the dialogs
 * before and after. Most of them enter through Begin, which adds "adverts" to the situation.
 */
using static LumoGame.AdStrategyController;

namespace Game.Tests.Ads;

public class InterstitialTests : HomeGame
{
    private const int RemoveAdsRow = 28, DiamondRow = 3;

    private static InterAdProxy Record => ProxyManager.InterAdProxy;

    private static AdStrategyController Tiers => AdStrategyController.Instance;

    [Fact]
    public void Each_gate_holds_an_interstitial_back()
    {
        Begin("level 41");
        // The switch, the cap and the removal stop loading as well as showing, while times and
        // level counts stop only the showing. The ends of the waits are exclusive: with a
        // cool-down of 75 seconds, exactly 75 still holds and 75.5 lets one through.
        var (usual, now) = (Record.Model.info, TimeUtils.Now);
        (string Gate, Action Set, bool Loads, bool Shows)[] cases =
        [
            ("none", () => { }, true, true),
            ("switched off", () => Record.UpdateInfo(new AdInterConfigModel(null, new(ads: 0))), false, false),
            ("under the cap", () => Cap(25, shown: 24), true, true),
            ("at the cap", () => Cap(25, shown: 25), false, false),
            ("just started", () => Record.UpdateInfo(usual with { appStartCD = 60 }), true, false),
            ("at the cool-down's end", () => Record.SetLastInterAdShowTime(now.AddSeconds(-75)), true, false),
            ("being tried out", () =>
            {
                // One second after the last one the cool-down would hold, so only the debug mode
                // can let this case show.
                Record.SetLastInterAdShowTime(now.AddSeconds(-1));
                Record.SetDebugMode();
            }, true, true),
            ("past it", () => Record.SetLastInterAdShowTime(now.AddSeconds(-75.5)), true, true),
            ("after a reward", () => Record.SetLastRewardAdShowTime(now.AddSeconds(-150)), true, false),
            ("after a purchase", () => Record.SetLastPurchaseTime(now), true, false),
            ("after one by a clock that ran ahead", () => Record.SetLastPurchaseTime(now.AddYears(1)), true, true),
            ("one level played", () => InterAdUtils.ValidLevelCount = 1, true, false),
            ("two losses", () => InterAdUtils.ConsecutiveValidLevelFailCount = 2, true, true),
            ("three losses", () => InterAdUtils.ConsecutiveValidLevelFailCount = 3, true, false),
            ("removed", () => ShopManager.Instance.AddPurchaseCount(RemoveAdsRow), false, false),
        ];
        foreach (var (gate, set, loads, shows) in cases)
        {
            // Each case starts from the usual rules and then changes one thing, so set has to run
            // after these lines. The purchase in the last case is undone by none of them, so a
            // case added after it would find the adverts removed.
            Record.UpdateInfo(usual);
            Record.ResetAllInterAdCD();
            Record.SetLastPurchaseTime(now.AddDays(-1));
            // Two is the number of levels the usual rules require, so the case with one level
            // falls just short.
            InterAdUtils.ValidLevelCount = 2;
            InterAdUtils.ConsecutiveValidLevelFailCount = 0;
            set();
            // The gate's name stands on both sides only so that a failure tells which case it was.
            Assert.Equal((gate, loads, shows), (gate, InterAdUtils.CouldRequestAd(), InterAdUtils.CouldShowAd()));
        }

        // With a cap of 25, 24 shown still lets one load and 25 does not. The count of 25 stays
        // for the cases after it, which load all the same under the usual rules.
        void Cap(int cap, int shown)
        {
            Record.UpdateInfo(usual with { cap = cap });
            Record.SetDailyInterAdImpressions(shown);
        }
    }

    /// <summary>
    /// With no film watched, levels 5 and 41 both give B. One film watched at level 10 gives C, and
    /// an ad-player gets D. In each row the banner's level is one above that of the interstitials.
    /// </summary>
    [Theory]
    [InlineData("level 5", 0, AdStrategyType.B, 14, 15)]
    [InlineData("level 10", 1, AdStrategyType.C, 20, 21)]
    [InlineData("level 41", 0, AdStrategyType.B, 14, 15)]
    [InlineData("level 41, ad-player", 0, AdStrategyType.D, 10, 11)]
    public void The_tier_follows_level_and_history(string situation, int watched, AdStrategyType tier, int start,
        int banner)
    {
        StartAs(situation);
        AdManager.Instance.RewardAdShownTotalCount = watched;
        Tiers.Check();
        Assert.Equal((tier, start, banner),
            (Tiers.StrategyType, Record.Limit_Level, AdManager.Instance.BannerLimitLevel));
    }

    [Fact]
    public void Who_pays_early_keeps_the_mildest_tier()
    {
        StartAs("level 12");
        game.Play($"buy {DiamondRow}");
        Tiers.Check();
        // At level 41 a player without a purchase would get B, so A after the restart shows that
        // the early purchase is remembered.
        Restart("level 41");
        Tiers.Check();
        Assert.Equal((AdStrategyType.A, 30), (Tiers.StrategyType, Record.Limit_Level));
    }

    [Fact]
    public void The_experiment_lays_its_values_over_the_tier_and_takes_them_back()
    {
        Begin("level 41");
        Record.SetLastInterAdShowTime(TimeUtils.Now);
        ABExperimentManager.Instance.SetDebugGroup("ad_strategy", "v3");
        // An interstitial was recorded just now and the group's cool-down is 200 seconds, yet
        // choosing a debug group lets one show at once.
        Assert.True(InterAdUtils.CouldShowAd());
        Assert.True(Record.Model.info is { cd: 200, afterRewardAdCD: 300, validLevelCountRequired: 4, cap: 25 });
        ABExperimentManager.Instance.ClearDebugGroup("ad_strategy");
        // The tier's own values are expected only after this call, which puts them back once the
        // group is cleared.
        Tiers.Check();
        Assert.True(Record.Model.info is { cd: 75, afterRewardAdCD: 150, validLevelCountRequired: 2, cap: 0 });
    }

    [Fact]
    public void Remote_values_hold_until_the_next_tier_replaces_them()
    {
        game = game.Restart("level 10, service RemoteValues Slow");
        File.WriteAllText(Path.Combine(game.App.DataFolder, LocalRemoteValues.FileName), """
            {
                "KInterAdConfig": {"Android": {"level": 44, "cd": 45, "afterRewardAdCD": 46}},
                "KBannerAdConfig": {"Android": {"level": 43}}
            }
            """);
        game.GoHome();
        Tiers.Check();
        Host.Run(6);
        // The remote values have arrived since the first check and the tier is the same, so this
        // call must leave 44, 45, 46 and 43 standing.
        Tiers.Check();
        Assert.Equal((44, 45, 46, 43), Rules());
        // One watched film moves a level 10 player from B to C, and the new tier's values replace
        // the remote ones.
        AdManager.Instance.RewardAdShownTotalCount = 1;
        Tiers.Check();
        Assert.Equal((20, 90, 150, 21), Rules());

        static (int, int, int, int) Rules() => (Record.Limit_Level, Record.Model.info.cd,
            Record.Model.info.afterRewardAdCD, AdManager.Instance.BannerLimitLevel);
    }

    [Fact]
    public void Remote_rules_that_come_late_do_not_hide_the_experiments_values()
    {
        game = game.Restart("level 41, service RemoteValues Slow");
        File.WriteAllText(Path.Combine(game.App.DataFolder, LocalRemoteValues.FileName),
            """{"ad_strategy": "v2", "KInterAdConfig": {"Android": {"cd": 45, "intervalCountShowADSale": 7}}}""");
        game.GoHome();
        Tiers.Check();
        Host.Run(6);
        // The late rules bring a cool-down of 45, but the experiment's 200 must win. The 7, which
        // the experiment does not cover, must still come through.
        Assert.True(Record.Model.info is { cd: 200, intervalCountShowADSale: 7 }, $"{Record.Model.info}");
    }

    [Fact]
    public void The_first_comes_after_a_notice_and_the_next_level_has_none()
    {
        Begin("level 41");
        game.Play("start, lesson");
        Assert.True(AdvertStage.Instance.HasBanner);
        game.Play("win, tap BtnHome, until FirstInterAdGuideDialog, tap OkButton, until Poster, wait 1.5");
        Assert.False(AdvertStage.Instance.HasBanner);
        Assert.Null(game.App.Shown("AdvertClose"));
        // Ten minutes are longer than the cool-downs, so it is not time that holds back an advert
        // after the second level.
        game.Play("skip-ad, later 10m, start, win, tap BtnHome, wait 8");
        Assert.Equal((1, 1), (AdManager.Instance.InterAdShownTotalCount, Record.Model.dailyInterAdImpressions));
    }

    [Fact]
    public void It_comes_when_a_level_is_left_and_not_when_its_player_stays()
    {
        Begin("level 41, interstitials-known");
        // The leave dialog is opened and closed again, which must not count as leaving; the quit
        // further down must.
        game.Play("start, lesson, tap settingBtn, tap leaveBtn, turn-to Cells, tap CloseButton, wait 5");
        Assert.Equal((true, null), (TileEntryManager.InTileGame, game.App.Shown("Poster")));
        game.Play("quit, until Poster");
    }

    [Fact]
    public void The_game_waits_beneath_and_the_days_first_leads_to_the_offer_of_their_removal()
    {
        Begin("level 41, interstitials-known, rush-open, rush 2");
        // The rush dialog is due after this win, so four seconds under the poster show that it
        // really waits.
        game.Play("start, win-at-once, tap BtnHome, until Poster, wait 4");
        Assert.False(IsOpen(UIFormType.CoinRushDialog));
        game.Play("gone Poster, until GoButton, tap GoButton, gone CoinRushDialog, until RemoveADSOfferDialog");
    }

    [Fact]
    public void What_waits_behind_the_notice_comes_after_the_advertisement()
    {
        Begin("level 41, day 3, race-day");
        game.Play("start, win-at-once, tap BtnHome, until FirstInterAdGuideDialog");
        // The dialog is queued while the notice is open, so it could slip in between the notice
        // and the advert if the order were not kept.
        GameEntry.UI.OpenInTurn(static () => GameEntry.UI.OpenUIForm(UIFormType.PopularityRaceStartDialog));
        game.Play("tap OkButton, until Poster");
        Assert.False(IsOpen(UIFormType.PopularityRaceStartDialog));
        game.Play("skip-ad, until PopularityRaceStartDialog");
    }

    [Theory]
    [InlineData("later 1h", false)]
    [InlineData("later 1d", true)]
    public void After_another_start_only_a_new_days_first_leads_to_that_offer(string later, bool offers)
    {
        Begin("level 41, interstitials-known");
        ShowOne();
        Assert.True(IsOpen(UIFormType.RemoveADSOfferDialog));
        Restart($"{later}, adverts");
        ShowOne();
        Assert.Equal(offers, IsOpen(UIFormType.RemoveADSOfferDialog));

        // No advert is played here: the showing is recorded first, and then the check that follows
        // an advert is called by hand.
        static void ShowOne()
        {
            InterAdUtils.OnInterAdShown();
            InterAdUtils.CheckShowADSOfferDialog();
        }
    }

    [Fact]
    public void One_whose_end_the_provider_forgets_ends_by_the_clock()
    {
        Begin("level 41, interstitials-known");
        var closed = 0;
        Assert.True(AdManager.Instance.showInterstitialAD(AdsTuKey.AD_inter_chapter, _ => closed++));
        // The provider falls silent only once the poster is up, so the end goes unreported: the
        // manager still believes an advert is showing and the callback has not run.
        game.Play("until Poster, service Interstitial Silent, gone Poster, service Interstitial Working");
        Assert.Equal((true, 0), (AdManager.Instance.isShowingAds, closed));
        // After 300 seconds the manager must have given up waiting and called back exactly once.
        Host.Run(300);
        Assert.Equal((false, 1), (AdManager.Instance.isShowingAds, closed));
    }

    [Theory]
    [InlineData("bought 28")]
    [InlineData("ad-player, region BR, bought 14")]
    public void Who_is_free_of_them_sees_neither_banner_nor_interstitial_nor_an_offer_to_end_them(string paid)
    {
        Begin($"level 41, interstitials-known, {paid}");
        game.Play("start, lesson");
        Assert.False(AdvertStage.Instance.HasBanner);
        game.Play("win, tap BtnHome, wait 8");
        Assert.Equal(0, AdManager.Instance.GetAdTotalShownCount());
        Assert.Equal((null, false),
            (game.App.Shown("RemoveADsGiftEntry"), ShopManager.Instance.ShowRemoveADSOfferShopItem()));
    }

    [Theory]
    [InlineData(14)]
    [InlineData(16)]
    [InlineData(45)]
    [InlineData(122)]
    public void Where_any_purchase_ends_them_each_kind_does_so_at_once(int product)
    {
        const string player = "level 41, interstitials-known, ad-player, region BR, fortune 82, spun 4";
        Begin(player);
        Assert.NotNull(game.App.Shown("RemoveADsGiftEntry"));
        game.Play($"buy {product}, wait .1");
        Assert.Null(game.App.Shown("RemoveADsGiftEntry"));

        // The player is started afresh without the purchase, because the entry at home and the
        // banner in a level cannot be watched in one run.
        Begin(player);
        game.Play("start, lesson");
        Assert.True(AdvertStage.Instance.HasBanner);
        game.Play($"buy {product}, wait .1");
        Assert.False(AdvertStage.Instance.HasBanner);
    }

    private void Begin(string situation)
    {
        StartAs($"{situation}, adverts");
        // Seven seconds are fewer than the 60 that the "just started" case sets, so that gate
        // still holds when it is asked.
        Host.Run(7);
    }
}
