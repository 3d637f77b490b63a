/*
 * Runs one theory over many advert placements and closes the asking screen while the film is still
 * running. Each row gives a placement, a player, the steps to the button and the button's name.
 * The test notes the player's belongings, taps, calls Leave to shut the level and its dialogs, and
 * only then lets the film end. The gain must then match what a reward dialog presents, or a count
 * read by Measure must have changed.
 */
using static LumoGame.AdsTuKey;

namespace Game.Tests.Ads;

/// <summary>A film pays at its end, wherever the player has gone since she asked for it.</summary>
public sealed class FilmsElsewhereTests : HomeGame
{
    private static MatchGameScene Scene => MatchGameScene.Instance;

    /// <summary>
    /// Rows without a sixth value must end with belongings presented in a dialog. A row with one
    /// names a count for Measure, and there the dialog may have nothing to show. Some placements
    /// have two rows because different screens lead to them.
    /// </summary>
    [Theory]
    [InlineData(AD_level_get_tool, "level 41", "start, lesson, tap ToolPiece, wait 1", "AdButton")]
    [InlineData(AD_level_get_tool, "level 41, losses 1, ad-player", "start, lesson", "ToolPiece")]
    [InlineData(AD_level_get_external_tool, "level 41", "tap 3MatchBtn, wait 1, key Escape, gone LevelGoalDialog, "
        + "items 9:-3, tap 3MatchBtn, wait 1, tap Booster1, wait 1", "AdButton")]
    [InlineData(AD_level_get_double, "level 41", "start, win, until BtnAd, wait 3", "BtnAd")]
    [InlineData(AD_lucky_spin_chance, "level 41, spun 3, diamonds 0", "tap LuckySpinEntry, wait 1", "m_SpinButton")]
    [InlineData(AD_lucky_spin, "level 41, spun 3, diamonds 0",
        "tap LuckySpinEntry, wait 1, tap m_SpinButton, watch-ad, until m_SpinDoubleButton, wait 1.5",
        "m_SpinDoubleButton")]
    [InlineData(AD_coin_spin_free, "level 41, spun 4, ad-player", "tap LuckySpinEntry, wait 1", "m_SpinButton")]
    [InlineData(AD_supply_free_ads, "level 30, gift-packs", "tap GiftPackEntry, wait 1", "Btn_AdReward")]
    [InlineData(AD_pass_bonus_reward, "level 40, pass 14, pass-claimed 2", "tap AmorelSeasonEntry, tap m_Claim, wait 1",
        "BonusButton")]
    [InlineData(AD_pass_bonus_reward, "level 40, pass 14, pass-claimed 2",
        "tap AmorelSeasonEntry, tap m_Claim, tap Panel/ClaimButton, wait 3", "m_BonusBtn")]
    [InlineData(AD_endless_free, "level 40, day 2, ad-player", "later 1d, tap EndlessTreasureCell, wait 1",
        "Step1/BuyButton")]
    [InlineData(AD_comb_pack_free, "level 40, day 4", "tap VibeGiftEntry, wait 3", "balloonUI")]
    [InlineData(AD_gem_pack_free, "level 40", "tap SalesCell, wait 1", "adButton")]
    [InlineData(AD_new_gift_free, "level 22, welcome-gift", "tap NewPlayerGiftEntry, wait 1", "adButton")]
    [InlineData(AD_new_gift_pro_free, "level 22, welcome-gift", "later 3d, gift-packs, tap GiftPackEntry, wait 1",
        "adButton")]
    [InlineData(AD_piggy_bank_free, "level 17, piggy 20", "tap PiggyBankEntry, wait 1", "adButton")]
    [InlineData(AD_fortune_boost_free, "level 17, fortune 82", "tap FortuneBoostEntry, wait 1", "adButton")]
    [InlineData(AD_get_puzzle_free, "level 151, day 4, photos 0 3, photo-pieces 0",
        "tap PhotoPuzzleEntry, tap RTrans_MoreBtn, wait 1", "AdFreePieceBtn")]
    [InlineData(AD_task_coin_back, "level 60, chapter 5, tasks 6, coins 1640", "task, wait 3", "GetButton")]
    [InlineData(AD_task_list_coin, "level 20, chapter 2, tasks 2, coins 150", "task, tap TaskBtn, wait 3",
        "TaskCell/Button")]
    [InlineData(AD_shop_free_ads, "level 41", "tap DiamondCurrentCell, tap adButton, tap TapToContinue, "
        + "gone CommonRewardDialog, later 10m, wait 1.1", "adButton")]
    [InlineData(AD_fill_live, "level 41, lives 0", "tap 3MatchBtn, wait 1", "adButton", "lives")]
    [InlineData(AD_level_free_power, "level 41, losses 1, adverts", "tap 3MatchBtn, wait 1", "adButton", "boosters")]
    [InlineData(AD_level_free_power, "level 41, adverts, ladder 14, diamonds 450",
        "start, quit, tap RetryButton, until GetBooster, wait 1", "GetBooster", "boosters")]
    [InlineData(AD_level_tool_pop, "level 41, ad-player", "start, lesson, moves 3, wait 4", "boxGift", "boosters")]
    [InlineData(AD_pass_crown_free, "level 40, pass 58", "tap AmorelSeasonEntry, until AdCrownButton, wait 1",
        "AdCrownButton", "crowns")]
    [InlineData(AD_streak_retry, "level 41, ladder 14, ad-player", "start, quit, until StreakWinRetryDialog, wait 1",
        "AdButton", "streak")]
    [InlineData(AD_task_unlock, "level 20, chapter 2, tasks 2, coins 150",
        "start-task, look 3, tap IapAdDiamondConfirmBtn, wait 1", "AdBtn", "locks")]
    [InlineData(AD_dodovav_production_accelerate, "mall 103, mall-ready 50m",
        "open DodOvavDialog, wait 1, mall-hurry 101, wait 1", "Btn_Advertisement", "goods")]
    [InlineData(AD_dodovav_order_refresh, "mall 106, date 2030-03-04 10:30, mall-stock 101:1",
        "open DodOvavOrderDialog, tap CustomerButton, tap FreeButton, gone DodOvavOrderRefreshDialog, wait 2, "
        + "tap CustomerButton, until CoinButton, wait 1", "FilmButton", "customers")]
    public void A_film_pays_once_and_is_seen_once_also_when_its_screen_has_gone(string placement, string situation,
        string way, string button, string? what = null)
    {
        StartAs(situation);
        game.Play(way);
        // The starting values are taken after the way, since some ways watch a film or collect
        // rewards themselves. Only the differences from here on are judged.
        var (before, counted, films) = (Belongings.Now(), Measure(what), AdHelper.GetShowAdTimes(placement));
        Host.Tap(game.App.AllShown(button).Last());
        // This has to stand between the tap and the film's end; later, the screen would still be
        // there to take the reward.
        Leave();
        game.Play("watch-ad, wait 8");

        Assert.Equal(films + 1, AdHelper.GetShowAdTimes(placement));
        // Equality catches a reward that is shown but not given, given but not shown, or given
        // twice and shown once.
        Assert.Equal(Belongings.Gained(before), Belongings.Shown());
        // Two empty lists would be equal above, so one of the two must prove that something was
        // paid.
        if (what is null) Assert.NotEqual("", Belongings.Shown());
        else Assert.NotEqual(counted, Measure(what));

        // The presentation is closed by the button of whichever dialog came up. A row with a named
        // count and no CommonRewardDialog has nothing to close.
        if (IsOpen(UIFormType.CommonRewardDialog)) game.Play("tap TapToContinue, gone CommonRewardDialog");
        else if (what is null) game.Play("tap GetButton, gone PurchaseSuccessDialogExp");
        // Two seconds leave room for a second presentation to open, which would make the list
        // below non-empty.
        Host.Run(2);
        Assert.Equal("", Belongings.Shown());
    }

    /// <summary>
    /// A null or unknown word gives 0 both before and after. Null rows never compare it, and a
    /// misspelt word fails because the two values are equal. For "customers" the value is the
    /// serial number of the first order, not an amount, so the test asks only for a change and not
    /// for a rise.
    /// </summary>
    private static int Measure(string? what) => what switch
    {
        "lives" => ProxyManager.userProxy.Model.LiveCount,
        "boosters" => BoosterHelper.BoardBoosters.Count,
        "crowns" => AmorelSeasonManager.Instance.CurrentCrown,
        "streak" => StreakWinManager.Instance.GetCurWinCount(),
        "locks" => ProxyManager.userProxy.Model.IAPLockTaskItemIDList.Count,
        "customers" => DodOvavManager.Instance.Topics.Orders.LookAtAll().First().OrderSerialId,
        "goods" => DodOvavManager.Instance.GetWarehouseProductCount(101),
        _ => 0,
    };

    /// <summary>
    /// The level is left first, as a lost one, and the dialogs are looked up after that, so one
    /// that leaving has opened is closed too. Fades are skipped, so no closing animation has to be
    /// waited for.
    /// </summary>
    private static void Leave()
    {
        if (TileEntryManager.InTileGame) ThreeMatchUtils.BackToMain(hasFail: true);
        foreach (var dialog in GameEntry.UI.GetForms<BaseDialog>()) dialog.Close(ignoreFade: true);
    }
}
