/*
 * Checks a race of won levels whose pot is shared among the players still in it, first for
 * diamonds and then for coins. Text acts or direct calls to the level bookings move a run on, and
 * the manager's record says how far it is and whether a pot is owed. A pot can be paid through its
 * dialog, at the next start or when the run is closed, so many tests note the purse beforehand and
 * compare it after a kill. Others cover unlocking, invitations, the daily limit and changes of the
 * clock.
 */
namespace Game.Tests;

public sealed class CoinRushTests() : HomeGame("level 41, rush-open")
{
    private static CoinRushManager Rush => CoinRushManager.Instance;

    private static (int Diamonds, int Coins) Purse =>
        (ProxyManager.userProxy.Model.DiamondCount, ProxyManager.userProxy.Model.CoinCount);

    /// <summary>
    /// What the purse will hold once the pot is paid: 10000 diamonds or 15000 coins divided by the
    /// remaining players, rounded down, so 4 players get 2500 diamonds each. Call it before the
    /// payment, since it adds to the present purse.
    /// </summary>
    private static (int, int) PurseWithShare() => Rush.RushType == CoinRushType.Gem
        ? (Purse.Diamonds + 10000 / Rush.Record.players, Purse.Coins)
        : (Purse.Diamonds, Purse.Coins + 15000 / Rush.Record.players);

    /// <summary>
    /// A run for diamonds takes seven wins. The level after the first win is eased, the one after
    /// the sixth is the last and set to Hell. A run for coins changes only the background, and
    /// without a run nothing is changed.
    /// </summary>
    [Theory]
    [InlineData("rush 1", "bg_gem", LevelStrategyDifficulty.Normal, 3)]
    [InlineData("rush 2", "bg_gem", null, 0)]
    [InlineData("rush 6", "bg_gem", LevelStrategyDifficulty.Hell, 0)]
    [InlineData("rush 6 Coin", "bg_coin", null, 0)]
    [InlineData("rush-open", null, null, 0)]
    public void A_run_begins_easily_and_ends_hard(string rush, string? background, LevelStrategyDifficulty? difficulty,
        float help)
    {
        Apply(rush);
        var perks = LevelEvents.Instance.AskPerks();
        Assert.Equal((background, difficulty, help), (perks.Background, perks.Difficulty, perks.ColorHelp));
    }

    /// <summary>
    /// Closing the dialog, even from its last page, means to play on, so the level must still be
    /// running.
    /// </summary>
    [Fact]
    public void Closing_the_quit_dialog_after_its_last_page_does_not_show_the_run_as_lost()
    {
        game.Play("rush 2, start, lesson, tap settingBtn, tap leaveBtn, turn-to Strip, wait .6, tap CloseButton");
        game.Play("gone QuitGameDialog, wait 1");
        Assert.True(TileEntryManager.InTileGame);
        Assert.False(IsOpen(UIFormType.CoinRushDialog));
    }

    [Theory]
    [InlineData("win-at-once, tap BtnHome")]
    [InlineData("quit")]
    public void Climb_and_fall_stay_until_their_button_is_tapped(string ending)
    {
        // The wait of five seconds shows that the dialog does not close by itself.
        game.Play($"rush 2, start, {ending}, until GoButton, wait 5");
        Assert.True(IsOpen(UIFormType.CoinRushDialog));
        game.Play("tap GoButton, gone CoinRushDialog");
    }

    /// <summary>
    /// Level 38 needs the second day as well, while at level 101 the first day is enough.
    /// </summary>
    [Theory]
    [InlineData("level 37, day 2", false)]
    [InlineData("level 38, day 1", false)]
    [InlineData("level 38, day 2", true)]
    [InlineData("level 101, day 1", true)]
    public void It_unlocks_by_level_and_day(string player, bool unlocked)
    {
        StartAs(player + ", rush-due");
        Assert.Equal(unlocked, Rush.Enable);
    }

    [Fact]
    public void Every_third_return_from_a_level_invites()
    {
        var invited = Enumerable.Range(0, 6).Select(_ =>
        {
            Rush.CheckShowStartDialog(GameEntry.Config.GetInt(Constant.Config.CandyScene));
            var open = IsOpen(UIFormType.CoinRushStartDialog);
            // The dialog is closed before the next return, so that each call is judged by itself.
            game.Play(open ? "tap CloseButton, gone CoinRushStartDialog" : "wait .1");
            return open;
        });
        Assert.Equal([false, false, true, false, false, true], invited);
    }

    /// <summary>
    /// The seventh win completes the run. The ladder's reward comes in between and must not swallow
    /// the offer.
    /// </summary>
    [Fact]
    public void After_a_pot_of_diamonds_the_run_for_coins_is_offered_at_once_whatever_else_has_come()
    {
        StartAs("level 41, ladder 4, rush 6");
        game.Play("start, win-at-once, tap BtnHome, until CoinRushWinDialog, wait 3, tap CloseButton, "
            + "until GetButton, tap GetButton, wait 3, tap CloseButton, until CoinRushStartDialog");
        Assert.Equal(CoinRushType.Coin, Rush.RushType);
    }

    [Fact]
    public void After_the_pot_its_entry_is_the_next_runs_while_the_gains_of_the_win_still_fly()
    {
        game.Play("rush 6, start, win-at-once, tap BtnHome, until CoinRushWinDialog, wait 3, tap CloseButton");
        // Makes sure that the gains are still flying; otherwise the next check would prove
        // nothing.
        Assert.True(LevelEvents.Instance.GainsOnTheirWay);
        Assert.Equal("0/0", CoinRushCell.Instance!.Get<HomeEntry>()!.Bar.Count!.Text);
    }

    /// <summary>
    /// The first restart comes before the pot was shown, the second while its dialog is open. The
    /// purse must have grown by one share only.
    /// </summary>
    [Fact]
    public void A_pot_that_was_not_seen_is_paid_at_the_next_start_and_only_then()
    {
        game.Play("rush 7, wait .1");
        var wanted = PurseWithShare();
        Restart();
        game.Play("until CoinRushWinDialog");
        Restart();
        game.Play("wait 5");
        Assert.Equal((wanted, CoinRushType.Coin, false), (Purse, Rush.RushType, IsOpen(UIFormType.CoinRushDialog)));
    }

    /// <summary>
    /// A run for coins takes ten wins, so after 8 the level left behind costs the pot, while after
    /// 10 it is already earned. Both end with the next run being for diamonds.
    /// </summary>
    [Theory]
    [InlineData(8, false)]
    [InlineData(10, true)]
    public void A_level_left_by_a_kill_ends_a_run_for_coins_and_pays_only_a_complete_one(int wins, bool pays)
    {
        Apply($"rush {wins} Coin");
        var wanted = pays ? PurseWithShare() : Purse;
        GameLeveChecker.Instance.StartLevel();
        game.Play("wait .1");
        Restart();
        Assert.Equal((wanted, CoinRushType.Gem, false), (Purse, Rush.RushType, Rush.HasStart));
    }

    /// <summary>
    /// The end of the look was set while the clock stood ten years ahead. Back in the present it
    /// must lie no more than ten days off.
    /// </summary>
    [Fact]
    public void A_clock_that_was_years_ahead_does_not_keep_the_look_for_years()
    {
        Restart("later 3650d");
        Restart("later -3650d");
        Assert.InRange(Rush.ThemeEnd - TimeUtils.GetTimeStamp(true), 0, 10 * TimeSpan.SecondsPerDay);
    }

    /// <summary>
    /// It is 20:00 and two of the three pots are used. Midnight is four hours away, so 3h 59m
    /// leaves one and 4h brings all three back. Travelling an hour west at 23:59 makes it 22:59,
    /// and 59 minutes later it is still the same day.
    /// </summary>
    [Theory]
    [InlineData("later 3h 59m", 1)]
    [InlineData("later 4h", 3)]
    [InlineData("later 3h 59m, travel -1, later 59m", 1)]
    public void Each_day_has_its_pots_also_on_the_open_page(string passes, int left)
    {
        StartAs("level 41, rush-open Gem 2, date 2030-03-04 20:00");
        game.Play($"tap CoinRushCell, until CoinRushStartDialog, {passes}, wait .1");
        Assert.Equal($"{left}/3", GameEntry.UI.GetForms<CoinRushStartDialog>().Single().Panel.txtRemainCount.Text);
    }

    [Theory]
    [InlineData("rush 0", "7", "10000", "3")]
    [InlineData("rush 0 Coin", "10", "15000 coins", "1")]
    public void The_rules_tell_the_numbers_of_the_kind_that_is_on(string rush, string steps, string pot, string pots)
    {
        game.Play($"{rush}, tap CoinRushCell, tap HelpButton, until CoinRushTipDialog");
        var rules = GameEntry.UI.GetForms<CoinRushTipsDialog>().Single().Panel;
        Assert.Contains(steps, rules.steps.Text);
        Assert.Contains(pot, rules.pot.Text);
        Assert.Contains(pots, rules.potsADay.Text);
    }

    [Theory]
    [InlineData("rush-open Coin")]
    [InlineData("rush 3 Coin")]
    public void Closing_the_game_in_a_level_turns_a_run_for_coins_back_also_one_that_is_only_on_offer(string rush)
    {
        // The first case has a run for coins only on offer, the second has one with three wins;
        // both must be gone after the kill.
        StartAs($"level 41, {rush}");
        game.Play("start, lesson");
        Restart();
        Assert.Equal((CoinRushType.Gem, false), (Rush.RushType, Rush.HasStart));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_record_of_an_earlier_version_keeps_the_pots_of_its_day(int daysAgo, bool canStart)
    {
        Rush.Record.lastGetRewardTime = TimeUtils.GetTimeStamp(true) - daysAgo * TimeSpan.SecondsPerDay;
        Rush.Record.rewardGetCount = 3;
        GameEntry.Setting.SetObject(CoinRushManager.SaveKey, Rush.Record);
        // Without this key only the older fields tell how many pots were won and when. Three won
        // today block a start, three won yesterday do not.
        game.App.Store.Delete(CoinRushManager.DayKey);
        Restart();
        Assert.Equal(canStart, Rush.CanStart);
    }

    [Fact]
    public void In_sixty_days_every_pot_is_paid_once_and_no_day_has_more_than_its_own()
    {
        var (dice, levels, fullDays) = (new Random(3), new CoinRushLevels(), 0);
        for (var day = 0; day < 60; day++)
        {
            var pots = "";
            for (var run = 0; run < 6 && Rush.CanStart; run++)
            {
                Rush.StartCoinRush();
                // One run in four stops after 0 to 6 wins, too few for either pot. The others book
                // 12, more than the 7 or 10 needed, and the surplus must not pay again.
                var wins = dice.Next(4) == 0 ? dice.Next(7) : 12;
                for (var won = 0; won < wins; won++) levels.BookWin(new WonLevel(41, 0, 0, false));
                if (dice.Next(50) == 0) Restart();
                // Noted before the dialog or the loss can pay, as both change the purse.
                var wanted = Rush.IsPotOwed ? PurseWithShare() : Purse;
                if (Rush.IsPotOwed) pots += Rush.RushType == CoinRushType.Gem ? "g" : "c";
                else Rush.AfterEnterFailDialog();
                if (dice.Next(2) == 0 && Rush.CheckShowWinDialog(null))
                    GameEntry.UI.CloseUIForm(UIFormType.CoinRushWinDialog);
                // Closes the run even if the dialog was not shown, so an owed pot has to be paid
                // by now, once.
                levels.BookLoss();
                Assert.Equal((wanted, false), (Purse, Rush.HasStart));
            }
            // Allows at most three pots of diamonds and one of coins a day, the latter at any
            // place in the order.
            Assert.Matches("^(g{0,3}|g{1,3}c|g{1,2}cg|gcgg|cg{0,3})$", pots);
            fullDays += pots.Length == 4 ? 1 : 0;
            // On day 30 the clock falls back by 400 days; the next day must still open with a
            // fresh set of pots.
            Apply(day == 30 ? "later -400d, later 1d" : "later 1d");
            Assert.True(Rush.CanStart);
        }
        Assert.InRange(fullDays, 20, 60);
    }
}
