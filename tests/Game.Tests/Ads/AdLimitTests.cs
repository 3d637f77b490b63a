/*
 * Checks when the game offers films, cheaper ad removal, coin dialogs and dots, and what it
 * counts, pays and reports for them. StartAs sets up a player from a short text; Restart, Apply
 * and game.Play carry on from there, and the managers are then asked through their shared
 * instances. Times given as "later" add up within a test, so the order of the steps matters, also
 * inside a tuple, which is evaluated from left to right.
 */
using static LumoGame.AdsTuKey;

namespace Game.Tests.Ads;

public sealed class AdLimitTests : HomeGame
{
    private static AdRoasManger Limits => AdRoasManger.Instance;

    /// <summary>
    /// Neighbouring rows mostly differ in one condition. Level 21 opens the gem pack and a purchase
    /// closes it again; three losses open the bomb at level 151 but not at 40, and "items 4:1"
    /// closes it.
    /// </summary>
    [Theory]
    [InlineData("level 20", AD_gem_pack_free, false)]
    [InlineData("level 21", AD_gem_pack_free, true)]
    [InlineData("level 21, bought 3", AD_gem_pack_free, false)]
    [InlineData("level 40, losses 3", AD_level_get_tool + "_Bomb", false)]
    [InlineData("level 151, losses 3", AD_level_get_tool + "_Bomb", true)]
    [InlineData("level 151, losses 3, items 4:1", AD_level_get_tool + "_Bomb", false)]
    [InlineData("level 151, losses 2", AD_level_tool_pop, false)]
    [InlineData("level 40", AD_coin_spin_free, false)]
    [InlineData("level 40, ad-player", AD_fill_live, false)]
    public void A_placement_opens_by_level_losses_and_kind_of_player(string situation, string placement, bool open)
    {
        StartAs(situation);
        Assert.Equal(open, Limits.CanShowAd(placement));
    }

    [Fact]
    public void Revenue_is_reported_by_the_cent_and_once_for_each_rank_that_it_passes()
    {
        foreach (var revenue in (float[])[.006f, .006f, .006f]) AdRevenueThresholds.CheckLogTotalAdsRevenue001(revenue);
        // The first .006 stays below a cent, the second makes .012 and is reported with that whole
        // sum. The third starts from nothing again, so there is a single event.
        Assert.Equal(.012, (double)EventLog.Named("Total_Ads_Revenue_001").Single().Values["value"]!, precision: 5);
        // The three add up to .31, which passes the ranks 50 and 40 once each and does not reach
        // 30.
        foreach (var revenue in (float[])[.1f, .2f, .01f]) AdRevenueThresholds.CheckTCPARevenue(revenue);
        Assert.Equal([1, 1, 0], ((int[])[50, 40, 30])
            .Select(top => EventLog.Named($"AdLTV_OneDay_Top{top}Percent").Count()));
    }

    [Fact]
    public void The_count_for_coins_begins_anew_on_the_half_hour_however_long_the_game_was_closed()
    {
        BuyCoinDataMgr.Instance.AddWatchADCount();
        AdStatistics.Instance.RewardAdCount++;
        Restart("later 20m");
        Assert.Equal(1, BuyCoinDataMgr.Instance.WatchADCount);
        Restart("later 80m");
        // Only the count for coins is cleared; the day's count of films stays at 1.
        Assert.Equal((1, 0), (AdStatistics.Instance.RewardAdCount, AdStatistics.Instance.WithdrawIconAdCount));
        // 20 and 80 minutes make 100, so 20 are left until the next half hour, at 120.
        Assert.Equal((0, 20), (BuyCoinDataMgr.Instance.WatchADCount,
            Math.Round(BuyCoinDataMgr.Instance.TimeLeft.TotalMinutes)));
        // Setting the clock back a day must not stretch the wait to a day.
        Apply("later -1d");
        Assert.Equal(20, Math.Round(BuyCoinDataMgr.Instance.TimeLeft.TotalMinutes));
    }

    [Fact]
    public void The_dialog_of_coins_keeps_to_the_servers_pause_limit_and_amounts()
    {
        StartAs("chapter 2, tasks 0, coins 0");
        var offer = TaskAdCoinHelper.Instance;
        // Before the server has sent a model, there is no dialog.
        Assert.False(MayShow("wait 1"));
        ProxyManager.TaskAddCoinProxy.SetModel(new(0,
            new(true, 60, pop_limit: 2, null, [new(50, 0), new(300, 1)]), null));
        Assert.True(MayShow("wait 1"));
        offer.AddShowTimeCount();
        // Each call plays on from the one before: first the pause of 60 still holds, then two
        // minutes have passed, and at last the player has too many coins.
        Assert.Equal((false, true, false), (MayShow("wait 1"), MayShow("later 2m"), MayShow("coins 5000")));
        offer.AddShowTimeCount();
        // Coins and pause would allow it again, but the second showing has used up pop_limit.
        Assert.False(MayShow("coins 0, later 2m"));
        offer.RefreshTaskDialogOrder();
        // After the refresh the amount is that of the second entry, 300, and no longer 50.
        Assert.Equal(300, offer.GetAdTaskDialogCoinCount());

        bool MayShow(string after)
        {
            game.Play(after);
            return offer.CanShowAdCoinDialog(DressUpManager.Instance.CurrentTaskList);
        }
    }

    [Theory]
    [InlineData("later 30m", false)]
    [InlineData("later 1h", true)]
    [InlineData("later -30d", false)]
    public void A_pause_ends_after_its_time_also_with_a_clock_that_goes_back(string after, bool open)
    {
        StartAs("level 41");
        // This film starts the pause. The game is then restarted, so the start of the pause has to
        // be stored to count.
        Limits.AddAdCount(AD_coin_pack_free);
        Restart(after);
        Assert.Equal(open, Limits.CanShowAd(AD_coin_pack_free));
    }

    [Fact]
    public void Limits_of_a_day_and_of_a_stage_outlast_a_restart()
    {
        StartAs("level 40");
        Limits.AddAdCount(AD_get_puzzle_free);
        // Counts for stage 5 alone, so stage 6 stays open below.
        Limits.AddAdCount(AD_task_coin_back, stage: 5, OnlyAddStageCount: true);
        Restart("later 1h");
        Assert.Equal((false, false, true),
            (Limits.CanShowAd(AD_get_puzzle_free), Limits.CanShowAd(AD_task_coin_back, 5),
                Limits.CanShowAd(AD_task_coin_back, 6)));
        // Together with the hour before, 13 hours have passed since the film, and the limit of the
        // day is gone.
        Apply("later 12h");
        Assert.True(Limits.CanShowAd(AD_get_puzzle_free));
    }

    [Fact]
    public void A_full_bar_pays_once_and_takes_nothing_until_it_is_cleared()
    {
        StartAs("level 40, ad-player");
        bool Watch()
        {
            Limits.AddAdCount(AD_coin_spin_free, OnlyAddProgress: true);
            return Limits.CheckFullAdProgress(AD_coin_spin_free);
        }
        // One film fills the bar for this player. The second one finds it full and not yet
        // cleared, so it does not pay again.
        Assert.Equal((true, false), (Watch(), Watch()));
        Limits.ClearAdProgress(AD_coin_spin_free);
        Assert.True(Watch());
    }

    [Fact]
    public void The_cheaper_removal_shows_for_two_hours_and_pauses_for_thirty_six()
    {
        StartAs("level 150, day 61");
        AdManager.Instance.InterAdShownTotalCount = 60;
        // The steps add up. The offer starts at the first check, is still open 119 minutes later
        // and closed after 121. It returns at 38 hours, that is 2 open and 36 of pause, which 37
        // hours do not reach. A clock set back 30 days leaves it open, but not for longer than its
        // two hours.
        foreach (var (later, shown) in new[] { ("1s", true), ("119m", true), ("2m", false), ("35h", false),
            ("1h", true), ("-30d", true), ("3h", false) })
        {
            Apply($"later {later}");
            // The step is part of both tuples so that a failure names it.
            Assert.Equal((later, shown), (later, Limits.CanShowLimitADSOffer()));
        }
    }

    [Theory]
    [InlineData(9)]
    [InlineData(-9)]
    public void The_cheaper_removal_ends_by_the_wall_clock_in_any_zone(int zone)
    {
        StartAs($"level 150, day 61, interstitials-seen 60, zone {zone}");
        // Ticks carry no zone. A start one hour ago must leave 60 of the 120 minutes, whether the
        // zone is 9 hours ahead or behind.
        Limits.Data.ADRoasDiscountStartTime = TimeUtils.Now.AddHours(-1).Ticks;
        Assert.Equal((true, 60), (Limits.CanShowLimitADSOffer(), Math.Round(Limits.LimitOfferLeft.TotalMinutes)));
        Apply("later 61m");
        Assert.False(Limits.CanShowLimitADSOffer());
    }

    [Theory]
    [InlineData("UK", 28)]
    [InlineData("JP", 28)]
    [InlineData("BR", 115)]
    [InlineData("BR, ad-player", 116)]
    public void Countries_are_told_apart_by_their_codes(string region, int removal)
    {
        StartAs($"level 40, region {region}");
        // The level is the same in all rows, so only country and kind of player choose the offer.
        // Having no offer gives null and fails the comparison.
        Assert.Equal(removal, ShopManager.Instance.GetRemoveADSOfferInOrigin()?.Id);
    }

    [Fact]
    public void A_dot_shows_once_for_each_offer_until_its_films_are_used_up()
    {
        StartAs("level 40");
        const string bank = AD_piggy_bank_free, pack = AD_gem_pack_free;
        Limits.AddShownRedDotTag(bank, offer: 1);
        // The dot is remembered for each offer, so seeing offer 1 leaves the dot of offer 2.
        Assert.Equal((false, true), (Limits.CanShowRedDot(bank, offer: 1), Limits.CanShowRedDot(bank, offer: 2)));
        foreach (var left in (int[])[2, 1, 0])
        {
            Limits.AddAdCount(pack);
            // CanShowAd is false after the first film already, because of the pause, while the dot
            // stays until the third and last film is used.
            Assert.Equal((left > 0, false), (Limits.CanShowRedDot(pack), Limits.CanShowAd(pack)));
        }
    }

    [Fact]
    public void An_entry_has_its_dot_again_with_the_next_offer_in_an_open_window()
    {
        StartAs("level 40, day 10, piggy 20");
        foreach (var entry in (string[])["VibeGiftEntry", "PiggyBankEntry"])
        {
            Assert.True(HasDot(entry));
            // Opening the entry's dialog counts as seeing the offer. Escape returns to the home
            // window, where the dot is read.
            game.Play($"tap {entry}, wait 1, key Escape, wait 1");
            Assert.False(HasDot(entry));
        }
        // The next cycle is a new offer. Refresh brings it to the entry without opening the window
        // again, and the other entry must stay without a dot.
        PiggyBankManager.Instance.Data.cycle++;
        PiggyBankEntry.Instance!.Refresh();
        Assert.Equal((false, true), (HasDot("VibeGiftEntry"), HasDot("PiggyBankEntry")));
        game.Play("later 3d, wait 1");
        Assert.True(HasDot("VibeGiftEntry"));

    }

    /// <summary>
    /// The first two rows watch the film in a dialog that is opened without a tap on the entry. The
    /// other two buy something, after which the film is no longer offered.
    /// </summary>
    [Theory]
    [InlineData("level 22, welcome-gift", "NewPlayerGiftEntry",
        "open NewPlayerGiftDialog, tap adButton, watch-ad, wait 3")]
    [InlineData("level 22", "SalesCell", "open DiscountStoreDialog, tap adButton, watch-ad, wait 3")]
    [InlineData("level 40, day 10", "VibeGiftEntry", "buy 3, wait 1")]
    [InlineData("level 40, day 10, piggy 20", "PiggyBankEntry", "buy 3, wait 1")]
    public void A_dot_goes_when_its_film_is_seen_on_another_way_or_is_not_offered_any_more(
        string situation, string entry, string acts)
    {
        StartAs(situation);
        Assert.True(HasDot(entry));
        game.Play(acts);
        Assert.False(HasDot(entry));
    }

    /// <summary>
    /// An entry that is not there throws instead of giving false, so a missing entry cannot pass
    /// for one without a dot.
    /// </summary>
    private bool HasDot(string entry) => Host.Named(entry).Get<HomeEntry>()!.Dot.Active;

    [Fact]
    public void Tracking_is_offered_once_a_day_and_a_yes_is_paid_once()
    {
        var (tracking, coins) = (ATTManager.Instance, ProxyManager.userProxy.Model.CoinCount);
        tracking.Init();
        // After the first Init nothing is offered yet. The second Init allows one offer, which the
        // first question uses up.
        Assert.False(tracking.HomeGetAttreward());
        tracking.Init();
        Assert.Equal((true, false), (tracking.HomeGetAttreward(), tracking.HomeGetAttreward()));
        // Only "3" is a yes. The other answers, the unreadable one included, pay nothing and must
        // not throw, and the repeated "3" adds no second payment.
        foreach (var answer in (string[])["-1", "2", "junk", "3", "3"]) tracking.HandleATTRequestAuthorization(answer);
        Assert.Equal(coins + ATTManager.CoinCount, ProxyManager.userProxy.Model.CoinCount);
    }
}
