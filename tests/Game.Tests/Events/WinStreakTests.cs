/*
 * Checks the win ladder from its streak and gifts up to its dialogs, the retries after a loss and
 * the change of cycle. A cycle lasts five days, so "later 6d" passes its end, and the look then
 * moves on through 0 to 3 and round again. A loss drops the streak at once, and a retry gives it
 * back for diamonds or a film. In the scripts the two numbers of a ladder add up: 12 1 is a streak
 * of 13.
 */
namespace Game.Tests.Events;

public sealed class WinStreakTests() : HomeGame("level 41, ladder")
{
    private static StreakWinManager Streak => StreakWinManager.Instance;

    /// <summary>
    /// WinCount is counted from the bottom of the ladder, so a plain comparison finds the earned
    /// gifts.
    /// </summary>
    private static int CoinsUpTo(int step) => Streak.Rows.Where(row => row.WinCount <= step)
        .SelectMany(row => ItemManager.String2RewardList(row.Rewards))
        .AmountOf(Constant.Item.Coin);

    [Fact]
    public void In_sixty_days_the_ladder_comes_back_and_pays_every_reached_gift_once()
    {
        StartAs("level 41");
        var (random, themes) = (new Random(7), new List<int> { Streak.CurrentTheme });
        var (expected, paid, best) = (0, 0, 0);
        for (var day = 0; day < 60; day += 2)
        {
            for (var plays = random.Next(14); plays > 0; plays--)
            {
                if (random.Next(7) == 0) Streak.ResetStreakWinCount();
                else Streak.AddStreakWinCount(1);
                // A gift stays earned after a fall, so the highest streak of the cycle decides
                // what is owed.
                best = Math.Max(best, Streak.GetCurWinCount());
                if (random.Next(5) == 0) Pay(() => Streak.Claim());
            }
            if (random.Next(2) == 0) game.Play("later 2d, wait .1");
            else Restart("later 2d");
            // The sums are compared only when a cycle has ended. Steps of two days are shorter
            // than a cycle, so none is jumped over.
            if (Streak.CurrentTheme == themes[^1]) continue;
            themes.Add(Streak.CurrentTheme);
            expected += CoinsUpTo(best);
            best = 0;
            // Collects the gifts that were reached but not claimed before the end; with the
            // claimed ones they must make up expected.
            Pay(() => RewardItemGroup.GainRecordReward(StreakWinManager.Source));
            Assert.Equal(expected, paid);
        }
        Assert.InRange(themes.Count, 6, 30);
        Assert.Equal(themes.Select((_, cycle) => cycle % 4), themes);

        // Other events pay coins in these days too.
        void Pay(Action pay)
        {
            var before = Coins;
            pay();
            paid += Coins - before;
        }
    }

    [Fact]
    public void The_time_that_is_left_is_told_also_when_all_is_won()
    {
        StartAs("level 60, ladder 19 1");
        game.Play("tap WinStreakCell, tap GetButton, wait 3");
        Assert.True(Streak.AllClaimed);
        // A cycle starts with 432000 seconds, which is five days, so moments later the text begins
        // with 4d.
        Assert.StartsWith("4d", GameEntry.UI.GetForms<StreakWinDialog>().Single().Panel.countdown.Time!.Text);
    }

    [Fact]
    public void A_gift_that_was_reached_outlasts_a_fall_and_the_end_of_its_cycle()
    {
        Apply("coins 0, ladder 0 4");
        Streak.ResetStreakWinCount();
        // The streak is already 0 here, so the coins can only come from the step reached before
        // the fall. The second restart would reveal a double payment.
        Restart("later 6d");
        Restart();
        Assert.Equal((CoinsUpTo(4), 1), (Coins, Streak.CurrentTheme));
    }

    /// <summary>
    /// The safe steps here are 0, 5 and 10. The length of the fall does not decide the offer alone:
    /// 7 to 5 and 12 to 10 both lose two steps, but only the second is offered.
    /// </summary>
    [Theory]
    [InlineData(4, 0, false)]
    [InlineData(7, 5, false)]
    [InlineData(9, 5, true)]
    [InlineData(10, 10, false)]
    [InlineData(11, 10, false)]
    [InlineData(12, 10, true)]
    public void A_loss_falls_to_the_safe_step_and_a_long_fall_may_be_bought_back(int streak, int left, bool offered)
    {
        Apply($"ladder {streak}");
        LevelEvents.Instance.BeginLevel();
        LevelEvents.Instance.BookLoss();
        Assert.Equal((left, offered), (Streak.GetCurWinCount(), Streak.CheckShowRetryDialog(null)));
        // Asking uses the offer up, so the second answer is no even where the first was yes.
        Assert.False(Streak.CheckShowRetryDialog(null));
    }

    /// <summary>
    /// Step 20 is the top of the ladder, so the last row has no gift beyond it and shows 20 twice.
    /// </summary>
    [Theory]
    [InlineData("13", 13, 15)]
    [InlineData("14", 14, 15)]
    [InlineData("12 1", 13, 15)]
    [InlineData("17 3", 20, 20)]
    public void A_retry_shows_the_step_that_it_gives_back_and_the_next_gift_beyond(string ladder, int step, int gift)
    {
        Apply($"ladder {ladder}, diamonds 450");
        game.Play("start, quit, until StreakWinRetryDialog");
        var scene = GameEntry.UI.GetForms<StreakWinRetryDialog>().Single().Panel.scene;
        Assert.Equal(($"{step}", $"{gift}"), (scene.txtWinStreakNearNextBox.Text, scene.txtWinStreakNextBox.Text));
        game.Play("tap RetryButton, lesson");
        Assert.Equal(step, Streak.GetCurWinCount());
    }

    [Fact]
    public void A_retry_restores_the_streak_for_a_rising_price_but_not_for_diamonds_that_went_into_lives()
    {
        Apply("ladder 14, diamonds 1400, lives 2");
        game.Play("start, quit, tap RetryButton, lesson");
        Assert.Equal((14, 950, 900), (Streak.GetCurWinCount(), Diamonds, Streak.RetryDiamondCost));

        game.Play("quit, tap RetryButton, tap refillButton, wait 2");
        var left = Diamonds;
        // The 950 diamonds would have covered the price of 900, but the lives were paid from them.
        // The range makes sure that too little is left, which is why the next tap ends in the
        // shop.
        Assert.InRange(left, 1, 899);
        game.Play("tap playButton, until ShopDialog");
        Assert.Equal((10, left, false), (Streak.GetCurWinCount(), Diamonds, TileEntryManager.InTileGame));
        Assert.True(IsOpen(UIFormType.StreakWinRetryDialog));
    }

    [Fact]
    public void A_retry_brings_along_what_is_free_for_a_time()
    {
        Apply("ladder 14, diamonds 1400, lives 2");
        // The items arrive after the loss and before the retry, so the new level has to pick them
        // up: five more steps and one striped candy.
        game.Play("start, quit, items 102:3600 106:3600, tap RetryButton, lesson, wait 4");
        var scene = MatchGameScene.Instance;
        Assert.Equal((LevelStrategyManager.Instance.GetRealSteps(0, 0, 41) + 5, 1),
            (scene.currentLimit, scene.tiles.Count(tile => tile is StripedCandy)));
    }

    [Fact]
    public void The_film_for_a_retry_waits_for_a_life()
    {
        StartAs("level 41, ladder 14, lives 1, ad-player");
        // The life arrives while the refill dialog is open, and playButton only leads back to the
        // offer. No film has been seen yet, so the streak stays at 10 until AdButton is pressed
        // again.
        game.Play("start, quit, tap AdButton, until RefillLiveDialog, wait 1, lives 1, tap playButton, wait 1");
        Assert.Equal((10, false), (Streak.GetCurWinCount(), TileEntryManager.InTileGame));
        game.Play("tap AdButton, watch-ad, lesson");
        Assert.Equal(14, Streak.GetCurWinCount());
    }

    [Fact]
    public void A_cycle_that_gave_way_says_goodbye_though_the_game_was_closed_before_home()
    {
        Apply("ladder 6, ladder-theme 2");
        game = game.Restart("later 6d");
        // Stops the start once the app is initialized, so that the next kill comes before home can
        // say goodbye.
        Assert.True(Host.RunUntil(static () => AppUtility.IsAppInitialized, 20));
        Restart();
        game.Play("until StreakWinOverDialog");
        Assert.Equal("6", GameEntry.UI.GetForms<StreakWinOverDialog>().Single().Panel.txtMaxLevel.Text);
        Assert.Equal((2, 3), (Streak.LastEndTheme, Streak.CurrentTheme));
        game.Play("tap OkButton, until StreakWinDialog");
    }

    [Fact]
    public void A_goodbye_that_still_waits_for_another_dialog_outlasts_a_kill()
    {
        game.Play("ladder 6, later 6d, wait .1");
        GameEntry.UI.OpenUIForm(UIFormType.StreakWinPreview);
        // The open preview makes this call put the goodbye off. The restarts then show that the
        // wait is stored, and that a confirmed goodbye does not return.
        Streak.CheckEndAndStart();
        Assert.False(IsOpen(UIFormType.StreakWinOverDialog));
        Restart();
        game.Play("until StreakWinOverDialog, tap OkButton, until StreakWinDialog");
        Restart();
        Assert.False(IsOpen(UIFormType.StreakWinOverDialog));
    }

    [Theory]
    [InlineData("wait 3", "wait 1")]
    [InlineData("tap AdButton, wait 3", "watch-ad, wait 1")]
    public void A_retry_goes_with_its_cycle(string acts, string then)
    {
        Apply("ladder 14, diamonds 1400, lives 2");
        game.Play("start, quit, until StreakWinRetryDialog");
        // Leaves two seconds, so the cycle ends within the "wait 3" of either row, once with the
        // offer untouched and once during the film. Seeing that film to its end must not bring the
        // streak back.
        Apply($"later {Streak.GetLeftTime() - 2}s");
        game.Play($"{acts}, gone StreakWinRetryDialog, {then}");
        Assert.Equal((1400, 0, 450), (Diamonds, Streak.GetCurWinCount(), Streak.RetryDiamondCost));
    }

    [Fact]
    public void The_films_for_retries_are_counted_by_the_cycles_look()
    {
        StartAs("level 41, ladder 14, ladder-theme 3, ad-player");
        game.Play("start, quit, tap AdButton, watch-ad, quit, tap AdButton, watch-ad, quit, until LeaveButton");
        // Two films have used up the offer for look 3. Look 0 has a count of its own, and when the
        // script sets look 3 again, its old count still holds.
        Assert.False(IsOffered());
        game.Play("tap LeaveButton, later 6d, answer-all, ladder 14, start, quit, until LeaveButton");
        Assert.Equal((0, true), (Streak.CurrentTheme, IsOffered()));
        game.Play("tap LeaveButton, answer-all, ladder-theme 3, ladder 14, start, quit, until LeaveButton");
        Assert.False(IsOffered());

        static bool IsOffered() =>
            GameEntry.UI.GetForms<StreakWinRetryDialog>().Single().Panel.adButton.Node.Active;
    }

    [Fact]
    public void A_retry_that_waits_for_a_life_until_its_cycle_is_over_costs_nothing_either()
    {
        Apply("ladder 14, diamonds 1400, lives 1");
        game.Play("start, quit, tap RetryButton, until RefillLiveDialog, later 6d, tap playButton, wait 1");
        // The level starts all the same, but with its cycle gone the retry takes no diamonds.
        Assert.Equal((1400, true), (Diamonds, TileEntryManager.InTileGame));
    }

    [Fact]
    public void A_clock_set_back_or_a_spoilt_record_leaves_the_cycle_running()
    {
        Apply("ladder 6");
        Restart("later -300d");
        Assert.Equal(6, Streak.GetCurWinCount());
        // The end time now lies 300 days too far ahead, so the time left has to be cut to one full
        // cycle.
        Assert.InRange(Streak.GetLeftTime(), 431_900, 432_000);

        // Look 9 is outside 0 to 3 and the end time is not set. The start falls back to look 0 and
        // keeps the 6 wins, not the 2 of this record.
        GameEntry.Setting.SetObject("StreakWinData", new StreakWinData { theme = 9, streakWinCount = 2 });
        Restart();
        Assert.Equal((6, 0, true), (Streak.GetCurWinCount(), Streak.CurrentTheme, Streak.ShowEntrance));
    }

    [Fact]
    public void A_record_that_still_counts_the_cycles_goes_on_with_the_look_that_it_had()
    {
        GameEntry.Setting.SetObject("StreakWinData", new StreakWinData { theme = 7, endTime = Streak.EndTime });
        Restart();
        // The count is reduced to a look, 7 % 4 = 3, and the next cycle is stored as 0, not as 8.
        Assert.Equal(3, Streak.CurrentTheme);
        Restart("later 6d");
        Assert.Equal(0, GameEntry.Setting.GetObject<StreakWinData>("StreakWinData")!.theme);
    }

    [Fact]
    public void The_ladder_that_a_win_has_opened_stays_until_it_is_closed()
    {
        game.Play("ladder 4, start, win-at-once, tap BtnHome, tap GetButton, wait 9");
        Assert.True(IsOpen(UIFormType.StreakWinDialog));
        game.Play("tap CloseButton, gone StreakWinDialog");
    }

    [Fact]
    public void Both_entries_show_one_less_until_the_win_has_landed()
    {
        StartAs("level 131, day 3, ladder 2, bulbs 4");
        game.Play("start, win-at-once, tap BtnHome, until WinStreakCell");
        Assert.Equal(("2", "4/10"), Shown());
        // Both entries must have moved on in the same frame to end this wait.
        Assert.True(Host.RunUntil(() => Shown() == ("3", "5/10"), 20));

        static (string, string) Shown() => (WinStreakEntry.Instance!.Get<HomeEntry>()!.Number.Text,
            SuperLightBallEntry.Instance!.Get<HomeEntry>()!.Bar.Count!.Text);
    }

    [Fact]
    public void Whoever_skips_the_introduction_is_not_shown_it_again()
    {
        StartAs("level 41, ladder-guide");
        game.Play("until SkipBtn, tap SkipBtn, gone NewUserGuideUI");
        Restart();
        Host.Run(2);
        Assert.False(NewPlayerGuideUI.IsGuideSlotOccupied);
    }

    [Fact]
    public void The_ladders_level_button_starts_the_level_before_whatever_waits_at_home()
    {
        GameEntry.UI.OpenUIForm(UIFormType.StreakWinDialog);
        GameEntry.UI.OpenUIForm(UIFormType.StreakWinPreview);
        // The preview is waiting behind the ladder. PlayButton must bring LevelGoalDialog first,
        // and closing that lets the preview come.
        game.Play("wait 1, tap PlayButton, until LevelGoalDialog");
        Assert.False(IsOpen(UIFormType.StreakWinPreview));
        game.Play("tap CloseButton, until StreakWinPreview");
    }

    [Fact]
    public void It_does_so_too_when_the_last_gift_has_just_ended_the_cycle()
    {
        Apply("ladder 19 1");
        // The streak stands on the last step, 20, and taking its gift leaves nothing to win, so
        // the goodbye is what waits behind LevelGoalDialog.
        game.Play("tap WinStreakCell, tap GetButton, wait 3, tap PlayButton, until LevelGoalDialog");
        game.Play("tap CloseButton, until StreakWinOverDialog");
    }

    /// <summary>
    /// CloseButton in the quit dialog goes back to the level and keeps the streak and the light
    /// ball. The other two rows leave the level and lose both.
    /// </summary>
    [Theory]
    [InlineData("tap settingBtn, tap leaveBtn", "ConfirmButton", "until MainPageUI", false)]
    [InlineData("tap settingBtn, tap leaveBtn", "CloseButton", "gone QuitGameDialog", true)]
    [InlineData("lose", "CloseButton", "until LevelGoalDialog", false)]
    public void Each_press_of_a_leaving_button_shows_one_page_of_what_is_lost_and_only_the_next_one_goes_through(
        string leave, string button, string left, bool keeps)
    {
        StartAs("level 131, day 3, ladder 3, bulbs 10");
        game.Play($"cheat giftbox 2, start, lesson, {leave}");
        foreach (var page in (string[])["Cells", "WinsBar", "Strip", "Scene"])
        {
            game.Play("wait .5");
            // A double tap turns no page that nobody has seen.
            Host.Tap(button, 2);
            Host.Run(5);
            Assert.True(GameEntry.UI.GetForms<BaseDialog>().Single().Node.Descendant(page).Alive(), page);
            // Turning pages costs nothing yet; only the press after the last page may take the
            // streak.
            Assert.Equal(3, Streak.GetCurWinCount());
        }
        game.Play($"tap {button}, {left}");
        Assert.Equal((keeps ? 3 : 0, keeps),
            (Streak.GetCurWinCount(), SuperLightBallManager.Instance.HasSuperLightBall()));
    }
}
