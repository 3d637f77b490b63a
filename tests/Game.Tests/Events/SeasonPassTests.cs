/*
 * Tests the season pass from its opening at level 27 to the end of a season: crowns raise the
 * grade, grades give free and paid rewards, and purchases add the pass, the deluxe pass and coins.
 * A season lasts twenty days, and when it ends the next one begins at once, while forgotten
 * rewards wait for the goodbye dialog at home. Most tests set crowns and purse by a situation, let
 * the season end or the game be killed at an awkward moment, and then compare coins and cycle
 * count. An exact sum shows both that nothing was lost and that nothing was paid twice.
 */
using static LumoGame.NewPlayerGuideStep;

namespace Game.Tests;

public sealed class SeasonPassTests() : HomeGame("level 40, coins 0")
{
    private const string Ticket = "tap AmorelSeasonEntry, tap PurchaseButton";
    /// <summary>
    /// Takes the end rewards and closes the welcome to the new season. It taps GetButton, so it
    /// suits only a season that left something to take.
    /// </summary>
    private const string Goodbye =
        "until AmorelSeasonOpenOverDialog, tap PlayButton, tap GetButton, until Welcome, tap CloseButton, wait 2";

    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    [Theory]
    [InlineData("level 26", false, false)]
    [InlineData("level 27", true, false)]
    [InlineData("level 28", true, true)]
    [InlineData("level 40, pass 300", true, false)]
    [InlineData("level 40, no-shop", false, false)]
    public void ItOpensWithLevel27AndCountsUntilTheLadderIsFull(string situation, bool shown, bool counts)
    {
        StartAs(situation);
        var level = PuzzleMatchManager.CurrentLevel;
        // Asks for the crowns of the level just won. At level 27 that is level 26, won before the
        // pass opened, so the entry is shown but nothing counts yet.
        Assert.Equal((shown, counts), (Pass.ShowEntrance, Pass.GetCrownByLevel(level - 1) > 0));
    }

    /// <summary>
    /// Plays three seasons of twenty days and works out from the reward table what they have to
    /// pay. The pass is bought in the second season alone, on day 25.
    /// </summary>
    [Fact]
    public void SixtyDaysPayEveryReachedRewardOnce()
    {
        var (due, levels) = (0, new SeasonPassLevels());
        for (var day = 0; day < 60; day++)
        {
            for (var win = 0; win < 12; win++) levels.BookWin(new WonLevel(30 + win, 0, 0, Doubled: win == 0));
            if (day == 25) game.Play("buy 27, settle AmorelSeasonEntry");
            // Every third grade is left for the season's end.
            foreach (var grade in Enumerable.Range(0, 62).Select(i => i / 2).Where(grade => grade % 3 > 0))
            {
                Pass.ClaimFreeReward(grade);
                Pass.ClaimPassReward(grade);
            }
            Pass.ClaimCoinBank();
            // Must be added before the clock moves on, because the new season resets grade and
            // purchase.
            if (day % 20 == 19) due += CoinsOfSeason();
            // Days 0, 13, 26, 39 and 52 pass with the game closed. Day 39 is also the last of the
            // second season.
            if (day % 13 == 0) Restart("later 1d");
            else game.Play("later 1d, wait .1");
            Pass.CheckActivityEndAndStart();
            // The cycle changes with the night after day 19: 1 + 20 / 20 = 2.
            Assert.Equal(1 + (day + 1) / 20, Pass.CurrentCycleCount);
        }
        Assert.True(due > 10_000);
        Assert.Equal((due, 0, false), (Coins, Pass.CurrentLevel, Pass.IsPassPurchased));

        // Grades count from 0, so a player at grade 4 has reached five rows. The paid column
        // counts if the pass was bought, and 3,000 coins are added for the top grade with the
        // pass.
        static int CoinsOfSeason() => (Pass is { IsMaxGrade: true, IsPassPurchased: true } ? 3000 : 0)
            + GameEntry.DataTable.Rows<DRPassReward>().Take(Pass.CurrentLevel + 1)
                .SelectMany(row => ItemManager.String2RewardList(
                    Pass.IsPassPurchased ? $"{row.FreeReward},{row.PassReward}" : row.FreeReward))
                .AmountOf(Constant.Item.Coin);
    }

    /// <summary>
    /// The kill comes while the rewards are on the screen but not yet taken. Afterwards the goodbye
    /// must come again, and the sum must be there once.
    /// </summary>
    [Fact]
    public void AGameKilledOverTheEndRewardsKeepsThemAndBeginsTheNextSeason()
    {
        Apply("pass 4");
        Restart("later 21d");
        game.Play("until AmorelSeasonOpenOverDialog, tap PlayButton, until GetButton");
        Restart();
        game.Play("until AmorelSeasonOpenOverDialog, tap PlayButton, until AmorelSeasonUI");
        Assert.Equal((150, 2, 1), (Coins, Pass.CurrentCycleCount, Pass.CurrentCrown));
    }

    /// <summary>
    /// Claims up to grade 30 leave nothing over, claims up to 29 leave the 1,500 coins of the last
    /// grade. What the ladder's bank, a bonus or a new day might add must not appear.
    /// </summary>
    [Theory]
    [InlineData("pass-claimed 30", 0)]
    [InlineData("pass-claimed 29", 1500)]
    [InlineData("pass-claimed 29, later 1d, wait 1, later 1d, wait 1", 1500)]
    public void TheEndBringsForgottenPrizesButNoBankNoBonusAndNoDayAlsoAfterAKill(string claimed, int due)
    {
        game.Play($"pass 300, pass-bought, buy 145, settle AmorelSeasonEntry, {claimed}, later 21d");
        Restart();
        game.Play("until AmorelSeasonOpenOverDialog");
        // Read while the goodbye is open but unanswered, so the difference holds what the player
        // takes from it and anything that a restart might wrongly add.
        var before = Coins;
        Restart();
        // With nothing due there is no reward screen, and the script would wait in vain for its
        // button.
        var taken = due > 0 ? "tap GetButton, " : "";
        game.Play($"until AmorelSeasonOpenOverDialog, tap PlayButton, {taken}until Welcome");
        Restart("later 1d");
        Assert.Equal(due, Coins - before);
    }

    /// <summary>
    /// In both rows the player reaches the end without having seen the season. At level 21 no
    /// dialog comes at all, and at level 27 just the welcome to the next season does.
    /// </summary>
    [Theory]
    [InlineData("level 21", "later 21d", false)]
    [InlineData("level 26, pass-guide", "level 27, later 21d", true)]
    public void ASeasonThatThePlayerNeverMetEndsUnseenAndPaysNothing(string situation, string then, bool welcomed)
    {
        StartAs($"{situation}, coins 0");
        Restart(then);
        Host.Run(2);
        var dialog = GameEntry.UI.GetForms<AmorelSeasonOpenOverDialog>().SingleOrDefault();
        // The comparison with true also covers the case without a dialog, where the value is null.
        Assert.Equal((0, 2, welcomed), (Coins, Pass.CurrentCycleCount, dialog?.Welcome.Active == true));
    }

    [Fact]
    public void PacksOfASeasonsEndAreKeptForTheAlbumsLevel()
    {
        Apply("pass 60, pass-bought");
        Restart("later 21d");
        game.Play("until AmorelSeasonOpenOverDialog, tap PlayButton, tap GetButton, until Welcome");
        // The packs are not opened at this level, so they must lie in the album's record in the
        // order in which they were won.
        Assert.Equal([CardPackType.Normal, CardPackType.Silver], DecorationManager.Instance.Data.unopenedPacks);
    }

    /// <summary>
    /// The first text brings the player somewhere before the season ends, the second leads her home
    /// from there.
    /// </summary>
    [Theory]
    [InlineData("wait 1", "wait 0")]
    [InlineData("tap SettingBtn, until SettingUI", "key Escape")]
    [InlineData($"{Ticket}, until AmorelSeasonPurchaseUpdateDialog",
        "gone AmorelSeasonPurchaseUpdateDialog, gone AmorelSeasonUI")]
    [InlineData("cheat pass-alert, until AmorelSeasonAlertDialog", "gone AmorelSeasonAlertDialog")]
    [InlineData("start", "quit")]
    [InlineData("start", "pass 3, win-at-once, tap BtnHome, tap GetButton, coins 0")]
    [InlineData("enter-story", "read")]
    public void WhereverItsEndFindsThePlayerShePocketsItAsSoonAsSheIsAtHome(string there, string home)
    {
        game.Play($"pass 4, {there}, later 21d, wait .01");
        // The new season has begun already, but the prizes of the old one are not paid before she
        // is at home and answers.
        Assert.Equal((0, 2), (Coins, Pass.CurrentCycleCount));
        game.Play($"{home}, {Goodbye}");
        Assert.Equal((150, 2, false), (Coins, Pass.CurrentCycleCount, UIManager.HasDialog()));
    }

    [Fact]
    public void AGoodbyeThatNobodyAnswersForWeeksStillBringsItsPrizesOnce()
    {
        game.Play("pass 4, later 21d, until AmorelSeasonOpenOverDialog, later 45d, wait 1");
        game.Play("until AmorelSeasonOpenOverDialog, tap PlayButton, tap GetButton, until Welcome");
        game.Play("later 21d, wait 1, until Welcome, tap CloseButton, wait 2");
        // The clock leaps three times and the cycle goes from 1 to 4. The 45 days would hold more
        // than two seasons, yet they count as one step.
        Assert.Equal((150, 4, false), (Coins, Pass.CurrentCycleCount, UIManager.HasDialog()));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ATapOnTheIconThatWakesTheGameAfterTheEndLeadsToItsPrizes(int taps)
    {
        game.Play("pass 4, wait 1, later 21d");
        // The taps are queued before the frame that notices the end of the season, so both meet in
        // the same step. The goodbye must win over the page that the icon normally opens.
        for (var tap = 0; tap < taps; tap++) Host.PushTap(HeadlessHost.MiddleOf(Host.Named("AmorelSeasonEntry")));
        Host.Step();
        Assert.Equal((true, false), (IsOpen(UIFormType.AmorelSeasonOpenOverDialog), IsOpen(UIFormType.AmorelSeasonUI)));
        game.Play("tap PlayButton, tap GetButton, until Welcome, tap PlayButton, until AmorelSeasonUI, wait 1");
        Assert.Equal((150, false), (Coins, IsOpen(UIFormType.AmorelSeasonOpenOverDialog)));
    }

    [Fact]
    public void WhoeverAsksForThePassFromAnEmptyPurseFirstHearsOfTheEndOfItsSeason()
    {
        game.Play("pass 4, tap TaskBtn, tap TaskCell/Button, until NotEnoughCoinDialog, later 21d, wait 1");
        game.Play($"tap objPassBtn, {Goodbye}, expect coins 150");
    }

    /// <summary>
    /// First an advert for a bonus and then a purchase is begun before the end and completed after
    /// it.
    /// </summary>
    [Fact]
    public void WhatIsPaidForInTheLastSecondIsOfTheSeasonThatSoldIt()
    {
        game.Play("pass 14, pass-claimed 2, coins 0, pass-ends 1m, tap AmorelSeasonEntry, tap m_Claim");
        game.Play("tap BonusButton, later 5m, wait 1.1, watch-ad");
        Assert.Equal((100, 2), (Coins, Pass.CurrentCycleCount));
        game.Play($"{Goodbye}, expect coins 200");

        game.Play($"pass 4, pass-ends 1m, {Ticket}, tap Btn_PassPurchase, wait 2, later 5m, wait 1.1");
        // Five minutes past its end the second season still runs, because the store has not
        // answered yet. The third begins once the purchase is paid and the page is gone.
        Assert.Equal(2, Pass.CurrentCycleCount);
        game.Play("pay, tap GetButton, gone AmorelSeasonUI, expect coins 1200");
        Assert.Equal(3, Pass.CurrentCycleCount);
        // Its second step's gifts, and the free ones of both.
        game.Play($"{Goodbye}, expect coins 1550");
    }

    [Fact]
    public void ALastCallThatIsPaidForBringsWhatItListedAlsoWhenTheGameIsKilledOverTheEnd()
    {
        Restart("pass 60, coins 0, pass-ends 170s");
        game.Play("until AmorelSeasonAlertDialog, tap BuyButton, until StoreSheet");
        // Read while the offer stands, since the goods depend on the grades of the season that is
        // about to end.
        var listed = ShopManager.Instance.GoodsOf(Pass.PassShopItem!).AmountOf(Constant.Item.Coin);
        game.Play("tap ConfirmPurchase");
        // The purchase is confirmed but not yet delivered, which is the gap in which the game is
        // killed.
        Assert.Equal(0, Coins);
        Restart("later 5m");
        game.Play("wait 2");
        // The goods belong to the old season, so the coins arrive while the new season starts
        // without a pass.
        Assert.Equal((listed, 2, false), (Coins, Pass.CurrentCycleCount, Pass.IsPassPurchased));
    }

    [Fact]
    public void ASeasonWaitsForAPaidPassOnlyWhileTheStoreMaySoonAnswer()
    {
        Restart("pass 60, pass-ends 170s");
        game.Play("until AmorelSeasonAlertDialog, tap BuyButton, until StoreSheet, tap ConfirmPurchase");
        // The silent store leaves the purchase open over the end of the season.
        Restart("service Store Silent, later 5m");
        game.Play("wait 2");
        Assert.Equal(1, Pass.CurrentCycleCount);
        // Two seconds after the start the season still waits. Half a minute later it has given up
        // and the next one runs without a pass.
        game.Play("wait 30");
        Assert.Equal((2, false), (Pass.CurrentCycleCount, Pass.IsPassPurchased));
        Restart("service Store Working");
        game.Play("wait 2");
        // A late answer is not lost: the pass then counts for the season that is running.
        Assert.True(Pass.IsPassPurchased);
    }

    /// <summary>
    /// One text is cut off, one holds a negative login time and one a negative grade, so unreadable
    /// and impossible records are both covered.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("""{"grade":3,"end_time":1900000000,"today_login_time":-1}""")]
    [InlineData("""{"grade":-1,"end_time":1900000000}""")]
    public void ASpoiltRecordGivesWayToAFreshSeason(string text)
    {
        Host.Step();
        // The spare copy has to go, or the good record could be loaded from it.
        game.App.Store.Delete(AmorelSeasonManager.RecordKey + ".spare");
        game.App.Store.SetString(AmorelSeasonManager.RecordKey, text);
        Restart();
        game.Play("tap AmorelSeasonEntry, tap m_Claim, expect coins 50");
        // A fresh season lasts twenty days, so with a little time gone between 19 and 20 remain.
        Assert.InRange(Pass.GetRemainTime(), 19 * 86400, 20 * 86400);
    }

    /// <summary>
    /// One crown stays within the grade and moves just the bar. Five reach a new grade and open the
    /// ladder.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(5, true)]
    public void TheBarOfAWinScreenRunsOnAndLeadsToTheLadderAtANewGrade(int crowns, bool climbs)
    {
        var (cell, done) = (Show<AmorelSeasonLevelSuccessCell>("pass/LevelSuccessCell"), 0);
        // The cell is drawn before the crowns are added, so that it has an old state to run on
        // from.
        cell.RefreshUI(afterAnim: false);
        Pass.AddCrownIfDataOutOfDate(crowns);
        cell.AddCrownOnTargetLevel(crowns, () => done++);
        Host.Run(6);
        Assert.Equal((Pass.Progress, climbs), (cell.Progress.Shown, IsOpen(UIFormType.AmorelSeasonUI)));
        // The ladder has to be closed before the final check that the callback came exactly once.
        if (climbs) game.Play("key Escape, gone AmorelSeasonUI");
        Assert.Equal(1, done);
    }

    /// <summary>
    /// The deluxe pass brings 50 crowns and 1,000 coins. Crowns beyond the top become ten coins
    /// each: with 30 missing, 30 are added and the other 20 give 200, and with the top already
    /// passed all 50 give 500.
    /// </summary>
    [Theory]
    [InlineData(60, 50, 0)]
    [InlineData(30, 30, 200)]
    [InlineData(-30, 0, 500)]
    public void DeluxeCrownsComeWithThePurchaseAndTurnIntoCoinsAtTheTop(int missing, int crowns, int coins)
    {
        var before = Pass.MaxCrown - missing;
        game.Play($"pass {before}, {Ticket}, tap Btn_DeluxePassPurchase, pay");
        Restart();
        Assert.Equal((before + crowns, 1000 + coins, true), (Pass.CurrentCrown, Coins, Pass.IsDeluxePassPurchased));
    }

    [Theory]
    [InlineData(200)]
    [InlineData(50)]
    public void TheLadderGlidesToWhereDeluxeCrownsLead(int missing)
    {
        game.Play($"pass {Pass.MaxCrown - missing}, {Ticket}, tap Btn_DeluxePassPurchase, pay, tap GetButton");
        var ladder = AmorelSeasonUI.Instance!.Ladder;
        var places = new List<float>();
        for (var frame = 0; frame < 420; frame++)
        {
            places.Add(ladder.Content.AnchoredPosition.Y);
            Host.Step();
        }
        // The largest step between two frames must be at least 1, so the ladder did move, and at
        // most 60, so it did not jump.
        Assert.InRange(places.Zip(places.Skip(1), static (last, now) => Math.Abs(now - last)).Max(), 1, 60);
        // Going straight to the current grade must change nothing, which shows that the glide
        // ended in the right place.
        ladder.LocateTo(Pass.CurrentLevel);
        Assert.Equal(ladder.Content.AnchoredPosition.Y, places[^1]);
    }

    [Theory]
    [InlineData("wait 6")]
    [InlineData("wait .5, tap CloseButton, gone AmorelSeasonUI, wait 1")]
    public void CoinsForCrownsBeyondTheTopAreGrantedAtOnceAndShownByThemselves(string then)
    {
        game.Play($"pass {Pass.MaxCrown - 30}, {Ticket}");
        var before = Belongings.Now();
        game.Play("tap Btn_DeluxePassPurchase, pay, wait 1");
        // 1,000 come with the pass, and 200 for twenty crowns.
        Assert.Equal(("3:1200", "3:1000"), (Belongings.Gained(before), Belongings.Shown()));
        game.Play($"tap GetButton, {then}");
        // Closing the ladder early must not swallow the second page.
        Assert.Equal("3:200", Belongings.Shown());
        game.Play("tap GetButton, wait 3");
        Assert.Equal(("3:1200", ""), (Belongings.Gained(before), Belongings.Shown()));
    }

    [Fact]
    public void AfterAKillTheCoinsForCrownsFollowTheGoodsOfTheLatePurchase()
    {
        // The ladder is already full, so all 50 crowns turn into 500 coins, and the delivery falls
        // into the next start.
        game.Play($"pass {Pass.MaxCrown}, {Ticket}, tap Btn_DeluxePassPurchase, until StoreSheet, tap ConfirmPurchase");
        Restart();
        game.Play("until GetButton");
        Assert.Equal("3:1000", Belongings.Shown());
        game.Play("tap GetButton, wait 3");
        Assert.Equal("3:500", Belongings.Shown());
    }

    [Fact]
    public void TheLastCallComesOnceAndBringsEveryReachedGrade()
    {
        Restart("pass 4, pass-ends 170s");
        game.Play("until AmorelSeasonAlertDialog, tap BuyButton, pay, tap GetButton, gone AmorelSeasonAlertDialog");
        Assert.Equal(1200, Coins);
        // The purchase has already brought the paid reward of this grade, so claiming it by hand
        // must fail.
        Assert.False(Pass.ClaimPassReward(1));
    }

    [Fact]
    public void TheDailyRewardComesOnceADayAlsoOnThePageThatStandsOpen()
    {
        game.Play($"pass-bought, {Ticket}, tap Btn_DeluxePassPurchase, pay, tap GetButton, wait 8, coins 0");
        // The second tap on the button comes on the same day and must leave the sum at 100.
        game.Play("tap PurchaseButton, tap GetButton, wait 3, tap PurchaseButton, expect coins 100");
        // A clock set back must not open a new day, nor may its return to the present do so. The
        // next reward comes when a later day begins, here on the open page.
        Restart("later -5d");
        Assert.Null(Pass.ClaimDeluxeDailyReward());
        Restart("later 5d");
        game.Play("tap AmorelSeasonEntry, wait 1, tap PurchaseButton, expect coins 100");
        game.Play("later 12h, wait 1, tap PurchaseButton, expect coins 200");
    }

    [Theory]
    [InlineData("tap BonusButton, watch-ad", 200)]
    [InlineData("tap BonusButton, skip-ad", 0)]
    [InlineData("tap Panel/ClaimButton", 100)]
    [InlineData("tap Panel/ClaimButton, tap m_BonusBtn, watch-ad", 200)]
    public void ABonusNeedsTheWholeAdvert(string acts, int coins)
    {
        // Opens the reward of the next unclaimed grade with its choice: take it plainly, or double
        // it for an advert.
        game.Play("pass 14, pass-claimed 2, coins 0, tap AmorelSeasonEntry, tap m_Claim, until BonusButton, wait .5");
        game.Play(acts);
        // The restart drops what was merely shown, so the coins read afterwards are those that
        // were saved.
        Restart();
        Assert.Equal(coins, Coins);
    }

    [Fact]
    public void ANewPlayerIsLedThroughTheLadder()
    {
        StartAs("level 27, pass-guide");
        game.Play("until NewUserGuideUI, tap PlayButton, wait 7, tap 30 30, wait 1, tap 30 30, wait 1, tap 30 30");
        game.Play("gone NewUserGuideUI, coins 0, tap m_Claim, expect coins 50");
        Assert.True(ProxyManager.userProxy.CheckNewUserGuideStatus(AmorelSeasonCompleted, Dimen4, Dimen5));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void TheLitClaimOfTheFirstPrizePaysOnceAndTheNextLessonsStayToBeRead(int taps)
    {
        StartAs("level 27, pass-guide, coins 0");
        game.Play("until NewUserGuideUI, tap PlayButton, wait 7");
        // The place is measured once, because the taps that follow must hit the same spot even
        // when the button has gone.
        var claim = HeadlessHost.MiddleOf(Host.Named("m_Claim"));
        for (var tap = 0; tap < taps; tap++)
        {
            Host.Tap(claim);
            // A short pause lets each tap be handled alone, as with a hand that taps several times
            // in a row.
            Host.Run(.12f);
        }
        game.Play("expect coins 50, wait 1");
        // Further taps must neither pay again nor skip the lesson that the first one opened.
        Assert.Equal(AmorelSeasonBeatLevel, Lesson());
        game.Play("tap 30 30, wait 1");
        Assert.Equal(AmorelSeasonClickVip, Lesson());
        game.Play("tap VipCell, gone NewUserGuideUI, until Tips, expect coins 50");

        static int Lesson() => GameEntry.UI.GetForms<NewPlayerGuideUI>().Single().Status;
    }

    /// <summary>
    /// The free reward is already claimed, so the lit cell has nothing to pay, but the tour must
    /// still move to the next lesson.
    /// </summary>
    [Fact]
    public void ATapOnAFirstPrizeThatWasTakenBeforeItsLessonLeadsOnToo()
    {
        StartAs("level 27, pass-guide, pass-claimed 0");
        game.Play("until NewUserGuideUI, tap PlayButton, wait 7, tap FreeCell");
        Assert.True(ProxyManager.userProxy.CheckNewUserGuideStatus(AmorelSeasonBeatLevel, Dimen4, Dimen5));
    }

    /// <summary>
    /// The win has set the ladder climbing when the tour starts. The climb must stop at the top of
    /// the page with its grade fully shown, so that the lit cells stay in place.
    /// </summary>
    [Fact]
    public void TheTourEndsAClimbThatWouldCarryAwayWhatItLights()
    {
        StartAs("level 29, pass-guide, pass 7");
        game.Play("until NewUserGuideUI, tap PlayButton, wait 1, tap CloseButton, wait 1, start, win-at-once");
        game.Play("tap BtnHome, until AmorelSeasonUI, tap m_Claim, wait .3, tap 30 30, wait 5");
        Assert.True(ProxyManager.userProxy.CheckNewUserGuideStatus(AmorelSeasonClickVip, Dimen4, Dimen5));
        var screen = AmorelSeasonUI.Instance!;
        Assert.Equal((0, 2), (screen.Ladder.Content.AnchoredPosition.Y, screen.Process.Shown.Grade));
    }

    /// <summary>
    /// The win completes grade 10 or 30, and the offer has to come within the seconds given.
    /// </summary>
    [Theory]
    [InlineData(53, 10, 10)]
    [InlineData(252, 30, 2.3f)]
    public void EveryTenthGradeEndsItsClimbWithTheOffer(int crowns, int grade, float seconds)
    {
        StartAs($"level 29, pass {crowns}");
        game.Play("start, win-at-once, tap BtnHome, until AmorelSeasonUI");
        // An impatient hand, which finds nothing to claim before the offer has come.
        Assert.True(Host.RunUntil(static () => IsOpen(UIFormType.AmorelSeasonPurchaseUpdateDialog)
            || App.Current.AllShown("m_Claim").Any(Script.IsWithinReach), seconds));
        Assert.True(IsOpen(UIFormType.AmorelSeasonPurchaseUpdateDialog));
        Assert.Equal(grade, AmorelSeasonUI.Instance!.Process.Shown.Grade);
    }

    /// <summary>
    /// The season is begun a year ahead, so its end would lie more than a year away once the clock
    /// is right. The time left has to shrink to one season, and the crowns stay.
    /// </summary>
    [Fact]
    public void ASeasonBegunOnAWrongClockDoesNotLastForYears()
    {
        Restart("later 365d");
        Pass.DirectSetCrownNum(9);
        Restart("later -365d");
        Host.Run(2);
        Assert.InRange(Pass.GetRemainTime(), 19 * 86400, 20 * 86400);
        Assert.Equal(9, Pass.CurrentCrown);
    }
}
