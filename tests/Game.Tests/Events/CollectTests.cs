/*
 * Checks an event in which pieces cleared in levels climb a ladder of rewards, in rounds that each
 * gather another kind. Wins are booked directly through Win, played by text acts, or counted on a
 * small board that is set up from text. The manager's data holds the round as phase and its
 * progress, and a restart or a later act moves the time on to the next round. Most tests look at
 * the border between two rounds: what is paid, what is carried over and which goodbye is shown.
 */
namespace Game.Tests.Events;

public sealed class CollectTests() : HomeGame("level 21, collect, coins 0")
{
    private static TileCollectManager Collect => TileCollectManager.Instance;

    private static void Win(int pieces, bool doubled = false) =>
        new CollectLevels().BookWin(new WonLevel(22, 0, pieces, doubled));

    private static int CoinsOf(IEnumerable<LadderStep> steps) => steps.SelectMany(step => step.Rewards)
        .AmountOf(Constant.Item.Coin);

    /// <summary>
    /// Each pass covers four days and ends with a restart, so rewards not yet collected must be
    /// paid by then.
    /// </summary>
    [Fact]
    public void In_sixty_days_the_kinds_take_turns_and_every_step_pays_once()
    {
        var chance = new Random(4);
        var earned = 0;
        var paid = 0;
        var completed = 0;
        List<TileCollectType> kinds = [Collect.Kind.Type];
        for (var day = 0; day < 60; day += 4)
        {
            // The steps done before today's wins are noted, so that only newly reached ones are
            // added to earned.
            var (phase, done) = (Collect.Data.phase, Collect.StepsDone);
            for (var wins = chance.Next(1, 9); wins > 0; wins--)
            {
                // Gathers one to nine eighths of what the last step needs. For a need of 80 that
                // is 10 to 90, so a single win can also overshoot the ladder.
                Win(Collect.Ladder.Steps[^1].Need * chance.Next(1, 10) / 8, doubled: chance.Next(3) == 0);
                // After the last win nothing is collected on purpose, which leaves a reward open
                // for the restart.
                if (wins > 1 && chance.Next(3) == 0) Collect.TryGetRecordReward();
            }
            earned += CoinsOf(Collect.Ladder.Steps.Take(Collect.StepsDone).Skip(done));
            completed += Collect.HasCollectAll ? 1 : 0;
            // Banks the coins of this session before the restart, since the check below adds those
            // of the new session to it.
            paid += CoinsFrom("CollectProgress");
            Restart("later 4d");
            Assert.Equal(earned, paid + CoinsFrom("CollectProgress"));
            if (Collect.Data.phase > phase) kinds.Add(Collect.Kind.Type);
        }
        // Some rounds must be completed and some must run out unfinished, so that both endings are
        // covered.
        Assert.InRange(completed, 1, kinds.Count - 2);
        Assert.Equal(kinds.Select((_, round) => CollectKind.RoundsArray[round % 3].Type), kinds);
    }

    /// <summary>
    /// 35 doubled make 70 pieces. The first steps take 60 of them and 10 are left at step 2. Nine
    /// days pass before the first opening, yet the full five days are still to come.
    /// </summary>
    [Fact]
    public void The_first_opening_starts_the_time_and_keeps_what_was_gathered()
    {
        StartAs("level 21, collect-guide");
        Win(35, doubled: true);
        Apply("later 9d");
        Collect.OpenDialog(isEnQueue: false);
        Assert.Equal((2, 10, 5 * TimeSpan.SecondsPerDay),
            (Collect.Data.step, Collect.Data.stepNum, Collect.HasLeftTime()));
    }

    /// <summary>
    /// The lesson may count as given only when it was really shown. After the first restart it must
    /// come, and after the tap and the second restart it must not come again.
    /// </summary>
    [Fact]
    public void A_kill_while_its_lesson_waits_behind_a_dialog_does_not_lose_it()
    {
        StartAs("level 21, collect-guide");
        GameEntry.UI.OpenUIForm(UIFormType.StreakWinPreview);
        Collect.TileCollectNewGuide = false;
        Assert.True(UIManager.TryGetMainPageUI(out var hub));
        hub.HandleDialogShow(fromTileGame: false, isWin: false);
        Host.Run(1);
        Assert.False(NewPlayerGuideUI.IsShowing);
        Restart();
        game.Play("until NewUserGuideUI, tap CollectEntry, until LuckyGatheringDialog");
        Restart();
        Host.Run(1);
        Assert.False(NewPlayerGuideUI.IsShowing);
    }

    [Fact]
    public void A_round_that_ends_in_a_running_game_gives_way_to_the_next_and_says_goodbye_once()
    {
        Win(50);
        game.Play("later 5d, wait .1");
        Win(30);
        // The 30 belong to the new round alone; the 50 of the ended one are not added.
        Assert.Equal((TileCollectType.StripedCandy, 30), (Collect.Kind.Type, Collect.Data.collectNum));
        // It waits for another dialog as the game is killed.
        GameEntry.UI.OpenUIForm(UIFormType.StreakWinPreview);
        Assert.True(UIManager.TryGetMainPageUI(out var hub));
        hub.HandleDialogShow(fromTileGame: true, isWin: true);
        Restart();
        game.Play("until LuckyGatheringOverDialog, tap OkButton, until LuckyGatheringDialog");
        Restart();
        Assert.False(IsOpen(UIFormType.LuckyGatheringOverDialog));
    }

    /// <summary>
    /// The level begins in the first round and is won in the second, so its 30 pieces count for
    /// neither the new round nor its steps.
    /// </summary>
    [Fact]
    public void What_a_level_has_gathered_for_the_last_round_is_not_the_next_ones()
    {
        game.Play("start, gathered 30, later 5d, wait .1, win-at-once");
        Assert.Equal((2, 0), (Collect.Data.phase, Collect.Data.collectNum));
    }

    [Fact]
    public void A_kill_before_the_goodbye_neither_mixes_up_the_rounds_nor_costs_the_next_one_its_own()
    {
        // Restarts and runs only until the game is initialized, then kills it again, so that the
        // goodbye has had no chance to be read.
        game = game.Restart("later 5d");
        Assert.True(Host.RunUntil(static () => AppUtility.IsAppInitialized, 20));
        Restart();
        ReadGoodbye(CollectKind.RoundsArray[0]);
        game.Play("until LuckyGatheringDialog");
        Restart("later 5d");
        ReadGoodbye(CollectKind.RoundsArray[1]);

        void ReadGoodbye(CollectKind kind)
        {
            game.Play("until LuckyGatheringOverDialog");
            var dialog = GameEntry.UI.GetForms<LuckyGatheringOverDialog>().Single();
            // The goodbye must name the round that has ended, not the one that runs now.
            Assert.Contains(kind.Name, dialog.overText.Text);
            // Nothing was gathered, so nothing is sold out.
            Assert.Equal("1018103", dialog.Headline.TextKey);
            game.Play("tap OkButton");
        }
    }

    /// <summary>
    /// With 1790 gathered, 30 more reach the last step. The reward dialog stays open for twelve
    /// seconds and the processing has to wait for it.
    /// </summary>
    [Fact]
    public void The_way_home_waits_for_as_long_as_the_player_looks_at_the_last_reward()
    {
        game.Play("collect 1790, start, gathered 30, win-at-once, tap BtnHome, "
            + "until PurchaseSuccessDialogExp, wait 12");
        Assert.True(TileGameRewardsHelper.isProcessing);
        var coins = Coins;
        GameEntry.UI.CloseUIForm(UIFormType.PurchaseSuccessDialogExp);
        game.Play("until LuckyGatheringOverDialog");
        // The coins were paid before the dialog closed, so closing it adds none, and the entry is
        // hidden now that the round is complete.
        Assert.Equal((coins, false), (Coins, CollectEntry.Instance!.Node.Active));
        Assert.Equal("1018101", GameEntry.UI.GetForms<LuckyGatheringOverDialog>().Single().Headline.TextKey);
    }

    /// <summary>
    /// Only the first round wants blue, and level 149 has none. The hint needs both, so it is
    /// missing in the second round, at level 148 and without the event.
    /// </summary>
    [Theory]
    [InlineData("level 149, collect", true)]
    [InlineData("level 149, collect 0 2", false)]
    [InlineData("level 148, collect", false)]
    [InlineData("level 149", false)]
    public void The_start_dialog_tells_that_a_level_has_no_blue_while_blue_is_wanted(string situation, bool told)
    {
        StartAs(situation);
        game.Play("tap 3MatchBtn");
        var hint = GameEntry.UI.GetForms<LevelGoalDialogV2>().Single().Node.Get<CollectHint>()!;
        Assert.Equal(told, hint.NoBlue.Node.ActiveInTree);
    }

    /// <summary>
    /// Slashes separate the rows, and the tap is at column 0, row 1. In the first case it clears
    /// three blue pieces and the first round counts 3; the second round counts none of them.
    /// </summary>
    [Theory]
    [InlineData(1, "rg/bb/by", 3)]
    [InlineData(1, "bg/rr/ry", 0)]
    [InlineData(2, "rg/bb/by", 0)]
    [InlineData(2, "rgy/-b|/ygr", 2)]
    [InlineData(3, "rgr/*rb/ryo", 5)]
    public void What_a_tap_clears_counts_once_and_only_in_its_round(int round, string pieces, int count)
    {
        using var board = new BoardHost();
        // The round is set before the board starts, so that the level counts the right kind.
        new Situation($"level 21, collect 0 {round}").ApplyNow();
        board.Start(BoardText.Parse(pieces), number: 21).Play(0, 1);
        Assert.Equal(count, MatchGameScene.Instance.collectNum);
    }

    /// <summary>
    /// The line started by the first tap leaves the blue candy beside it on the board and counts
    /// nothing. The second tap bursts it with the two below, which makes 3.
    /// </summary>
    [Fact]
    public void A_candy_that_a_line_has_freed_counts_when_it_bursts()
    {
        using var board = new BoardHost();
        new Situation("level 21, collect 0 1").ApplyNow();
        board.Start(BoardText.Parse("-bvg/ybb"), number: 21).Play(0, 0);
        Assert.Equal(0, MatchGameScene.Instance.collectNum);
        board.Play(1, 0);
        Assert.Equal(3, MatchGameScene.Instance.collectNum);
    }

    [Fact]
    public void A_steps_reward_waits_until_the_new_tool_has_been_introduced()
    {
        StartAs("level 20, collect");
        // Fifteen seconds are long enough to show that the reward waits for the tap on the
        // introduction and not just for some time.
        game.Play("start, gathered 70, win-at-once, tap BtnHome, until IntroduceDialog, wait 15");
        Assert.False(IsOpen(UIFormType.PurchaseSuccessDialogExp));
        game.Play("tap TapToContinueBtn, until PurchaseSuccessDialogExp, wait 1");
        GameEntry.UI.CloseUIForm(UIFormType.PurchaseSuccessDialogExp);
        Host.Run(6);
        // Closed once, the reward must not come up a second time.
        Assert.False(IsOpen(UIFormType.PurchaseSuccessDialogExp));
        Assert.False(CollectEntry.Instance!.Frame.Active);
    }
}
