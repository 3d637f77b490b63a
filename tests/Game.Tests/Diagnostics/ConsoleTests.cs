/*
 * Exercises the test console by three ways: command lines run directly, cheats played as phrases,
 * and taps on its own buttons and switches. Most tests start in test mode at level 27 with 40
 * coins, 7 diamonds and 3 lives, and those numbers reappear wherever a command must change
 * nothing. Effects are read from the player's model, the match scene or the log, usually after
 * some frames or a wait, since many commands act over time.
 */
namespace Game.Tests.Diagnostics;

public sealed class ConsoleTests() : HomeGame("test-mode, level 27, coins 40, diamonds 7, lives 3")
{
    private static UserModel Player => ProxyManager.userProxy.Model;

    /// <summary>
    /// Single throws unless exactly one console is open, so open it before reading this.
    /// </summary>
    private static DebugDialog Console => GameEntry.UI.GetForms<DebugDialog>().Single();

    private static MatchGameScene Scene => MatchGameScene.Instance;

    [Fact]
    public void Only_the_access_code_opens_the_way_to_it()
    {
        StartAs("");
        Assert.Null(GameEntry.UI.OpenUIForm(UIFormType.DebugDialog));
        game.Play("tap SettingBtn, wait 1");
        for (var tap = 0; tap < 5; tap++) Host.Tap("versionText");
        game.Play("wait 1, key Enter");
        Assert.False(TestConfig.EnableTestMode);

        ServiceSettings.Current.TestAccessCode = "135790";
        // One digit too many is refused; End and Backspace then remove it, and the same field is
        // accepted.
        game.Play("tap inputField, type 1357901, tap confirmButton");
        Assert.False(TestConfig.EnableTestMode);
        game.Play("tap inputField, key End, key Backspace, tap confirmButton, tap TestButton, until DebugDialog, "
            + "key Escape");
        Assert.True(DebugLogUtils.LogEnalbe);

        // Entering the code while the test mode is on switches it off again, together with the
        // log, and the button disappears.
        game.Play("open OpenTestConfigDialog, wait 1, type 135790, key Enter, gone TestButton");
        Assert.False(TestConfig.EnableTestMode || DebugLogUtils.LogEnalbe);
    }

    /// <summary>
    /// Each row gives a line, whether it runs, and the facts that hold afterwards. A line is
    /// refused as a whole: "coins 5, nonsense" leaves 40 coins, not 5. 999999 coins are accepted
    /// and one more is refused, "addcoin:500" makes 40 into 540, and "level" without a number goes
    /// on by one. After "later 1d" the 3 lives have grown to 5.
    /// </summary>
    [Theory]
    [InlineData("coins 999999", true, "coins 999999")]
    [InlineData("coins 1000000", false, "coins 40")]
    [InlineData("addcoin:500", true, "coins 540")]
    [InlineData("addcoin:many", false, "coins 40")]
    [InlineData("lives -3", true, "lives 0")]
    [InlineData("level", true, "level 28")]
    [InlineData("level 0", false, "level 27")]
    [InlineData("level 84, later 1d, diamonds 90", true, "level 84, diamonds 90, lives 5")]
    [InlineData("coins 5, nonsense", false, "coins 40")]
    [InlineData("clearall", true, "coins 0, diamonds 0, lives 3")]
    [InlineData("livetime 600, empty", true, "coins 0, diamonds 0, lives 0")]
    [InlineData("winnow", false, "level 27")]
    [InlineData("chapter 77", false, "level 27")]
    [InlineData("bought 4711", false, "coins 40")]
    [InlineData("country U1", false, "level 27")]
    [InlineData("firstversion 1.2.3.4", false, "level 27")]
    [InlineData("CommonReward 3|x", false, "coins 40")]
    [InlineData(":", false, "coins 40")]
    public void A_line_runs_or_is_refused(string line, bool runs, string afterwards)
    {
        Assert.Equal(runs, CommandLine.Run(line));
        Host.Step(3);
        foreach (var fact in Phrase.Split(afterwards)) game.Play($"expect {fact}");
        // The newest record ends with the line in brackets only if the line ran; a refused one
        // must not be recorded in that form.
        Assert.Equal(runs, DebugLogHelper.GetLogCommond()[^1].EndsWith($"[{line}]"));
    }

    [Fact]
    public void It_tells_who_the_player_is()
    {
        // Only the first colon of "a:b:c" parts key from value, so "b:c" is stored under "a"; the
        // country comes back in capitals.
        Assert.True(CommandLine.Run("firstday 2030-02-23, country pl, firstversion 1.2.3, store a:b:c, tools 4"));
        Assert.Equal((10, "PL"), (ProxyManager.userProxy.UserActiveDay, UserStateHelper.GetCountry()));
        Assert.Equal((new Version(1, 2, 3), "b:c"), (UserStateHelper.GetAppStartVersion(), PrefsUtils.GetString("a")));
        Assert.All(BoosterHelper.boosterTypeForGameBottom,
            static tool => Assert.Equal(4, BoosterHelper.GetStock(tool)));
    }

    [Fact]
    public void A_button_takes_its_value_from_the_field_or_asks_for_it()
    {
        game.Play("tap TestButton, tap Chip-Stores, tap orderInputField, type 700, tap ButtonItem-Set coins");
        // The field's 700 was used up by the button before, so this one asks for its own value and
        // gets 90.
        game.Play("tap ButtonItem-Set diamonds, type 90, key Enter");
        Assert.Equal((700, 90), (Player.CoinCount, Player.DiamondCount));
        // The coins are set to 0 first, so that 700 afterwards can only come from the chip that
        // repeats the earlier command.
        Apply("coins 0");
        game.Play("tap Chip-coins 700, expect coins 700");
    }

    [Fact]
    public void No_button_fails_at_home_or_in_a_level()
    {
        // The first round stays at home, the second enters a level; StartAs gives each a fresh
        // game.
        foreach (var acts in new[] { "wait 0", "start, lesson" })
        {
            StartAs("test-mode, level 27");
            game.Play(acts);
            DebugDialog.Show();
            // ToList fixes the selection before a cheat runs, so the loop does not depend on what
            // the cheats do to the groups.
            var cheats = DebugDialog.Groups.Where(static group => group.Name != DebugDialog.StoryGroup)
                .SelectMany(static group => group.Cheats)
                .Where(static cheat => cheat.Caption is not ("Wipe all data" or "Start now")).ToList();
            // Without this check an empty list would let the loop pass with nothing tried.
            Assert.True(cheats.Count > 40);
            foreach (var cheat in cheats)
            {
                // A cheat may close the console or leave the page, so it is shown again before
                // each one.
                DebugDialog.Show();
                cheat.Action("3");
                Host.Step(5);
            }
        }
    }

    [Fact]
    public void Captions_lose_their_group_and_are_kept_once_in_each()
    {
        var ran = "";
        DebugDialog.RegisterGroup("Pass", 11);
        // "PassAlert" loses the name of its group and becomes "Alert". The next line adds that
        // caption to the same group and so replaces it, while the "Alert" in "Late" stays
        // separate.
        DebugDialog.AddDebug("PassAlert", _ => ran += "old", "Pass");
        DebugDialog.AddDebug("Alert", text => ran += text, "Pass");
        DebugDialog.AddDebug("Alert", _ => ran += "other", "Late");
        Assert.Equal(["Late", "Pass"], DebugDialog.Groups.Select(static group => group.Name));
        // The cheat that is left appends its argument, so "new" proves that neither "old" nor
        // "other" ran.
        Assert.Single(DebugDialog.Groups[1].Cheats).Action("new");
        Assert.Equal("new", ran);
    }

    [Fact]
    public void In_a_level_it_puts_pieces_for_free_and_wins()
    {
        game.Play("start, lesson, cheat boosters 2, cheat moves 3, cheat put-colour, wait .2");
        // The position is kept, not the tile, because the tap puts another tile in this cell.
        var cell = Scene.tiles.OfType<Candy>().First().pos;
        Host.Tap(Scene.mainCamera.WorldToScreen(Scene.GetPosition(cell.x, cell.y)));
        game.Play("wait 1");
        Assert.IsType<CandyColorBomb>(Scene.GetTile(cell.x, cell.y));
        // Both numbers are the ones set above, so the piece cost neither a move nor a booster.
        Assert.Equal((3, 2), (Scene.currentLimit, BoosterHelper.GetStock(BoosterType.BoardColorBomb)));

        game.Play("tap topBar/TestButton, tap orderInputField, type level 30, key Enter, gone DebugDialog, "
            + "wait 1, lesson");
        Assert.Equal(30, Scene.currentSelectLevel);
        // The same command is refused at home, as the rows above show; in a level it wins, and
        // level 30 leads to 31.
        game.Play("cheat winnow, until BtnHome, expect level 31");
    }

    [Fact]
    public void Blasting_stops_at_its_level()
    {
        game.Play("start, lesson, cheat boom 28");
        Assert.True(Host.RunUntil(static () => !Scene.Test_Loop, 200));
        // The run starts at 27 and ends with 28 on the board, so the named level is where it
        // stops.
        Assert.Equal(28, Scene.currentSelectLevel);
    }

    [Fact]
    public void An_unattended_run_enters_the_level_from_home_and_blasts_through()
    {
        game.Play("cheat airtestautolevel 28, wait 6");
        // The three flags are checked while the run is still going; the loop's own flag falls when
        // it is done.
        Assert.True(Scene.Test_Loop && DebugDialog.UITesting && DebugDialog.BlocksGuides);
        Assert.True(Host.RunUntil(static () => !Scene.Test_Loop, 200));
        Assert.Equal(28, Scene.currentSelectLevel);
    }

    [Fact]
    public void Chapters_are_reached_forwards_and_backwards()
    {
        // The order covers a jump ahead, a jump back, the same chapter again and a single step on.
        foreach (var chapter in new[] { 5, 2, 2, 3 })
        {
            game.Play($"cheat chapter {chapter}, wait 2, until TaskBtn");
            // The history must have as many entries as the chapter's number, so going from 5 to 2
            // also shortens it.
            Assert.Equal((chapter, chapter), (Player.ChapterID, Player.StroyLineHistroy!.Count));
            Assert.NotEmpty(DressUpManager.Instance.CurrentTaskList);
            // The round before finished two tasks, and the jump must have cleared them.
            Assert.Empty(Player.FinishTaskIDs);
            game.Play("cheat tasks 2, wait 2");
        }
        Restart();
        // Chapter 3 and its two tasks survive the restart, and the 40 coins show that finishing
        // tasks by cheat costs nothing.
        Assert.Equal((3, 2, 40), (Player.ChapterID, Player.FinishTaskIDs.Count, Player.CoinCount));
    }

    [Fact]
    public void Chapters_and_stories_are_cut_short()
    {
        game.Play("cheat wholechapter, claim-gift, until StoryManager, wait 1");
        game.Play("cheat skipstory, until TaskBtn, wait 1");
        Assert.Equal(2, Player.ChapterID);
        game.Play("cheat taskgroup 1, wait 2");
        Assert.Equal(1, Player.TaskListGroupID);
        game.Play("cheat endchapter, wait 3");
        Assert.True(GameEntry.Procedure.IsCurrent<ProcedureChapterFinishScene>());

        StartAs("test-mode, chapter 4");
        // The id is taken from the current list, so the test does not depend on fixed task
        // numbers.
        var task = DressUpManager.Instance.CurrentTaskList[0].task.Id;
        game.Play($"coins 9000, cheat task {task}, wait 8");
        // After the wait the task may be finished or still under way; either shows that the cheat
        // started it.
        Assert.True(Player.FinishTaskIDs.Contains(task) || GameEntry.UI.GetForms<MainPageUI>().Single().Tasks.IsBusy);
    }

    [Fact]
    public void Levels_play_themselves_up_to_the_one_that_is_named()
    {
        game.Play("start, lesson, cheat autolevel 28");
        Assert.True(Host.RunUntil(static () => !Scene.AutoMatchState, 200));
        // Level 28 itself is played and won, hence 29, and the clock must be back at normal speed.
        Assert.Equal((29, 1f), (PuzzleMatchManager.CurrentLevel, game.App.Clock.Scale));
    }

    [Fact]
    public void It_forces_experiments_and_bad_days()
    {
        const string Key = ABExperimentManager.ExperimentKeyLevelStrategy;
        // The player's own group is read before one is forced, to check that Clear brings it back.
        var own = ABExperimentManager.Instance.GetGroup(Key);
        game.Play($"tap TestButton, tap Chip-Tests, tap {Key}/choices/Chip-Group 2, tap Server/choices/Chip-Failing");
        Assert.Equal(("v3", ServiceState.Failing),
            (ABExperimentManager.Instance.GetGroup(Key), StandIns.StateOf(Service.Server)));
        game.Play($"tap {Key}/choices/Chip-Clear");
        Assert.Equal(own, ABExperimentManager.Instance.GetGroup(Key));
    }

    [Fact]
    public void The_log_shows_the_newest_first_and_what_a_page_is_told()
    {
        for (var record = 1; record <= 220; record++) DebugLogHelper.LogCommond($"{record}");
        Assert.Equal(DebugLogHelper.MostRecords, DebugLogHelper.GetLogCommond().Count);
        game.Play("tap TestButton, tap Chip-Log");
        // Of the records kept, the page shows 50: from 220 down to 171. The last five characters
        // of a label are the number in its brackets.
        Assert.Equal((50, "[220]", "[171]"), (Shown().Count, Shown()[0][^5..], Shown()[^1][^5..]));
        game.Play("tap clear, until nothing, cheat page, cheat says getABTest, tap Chip-Page");
        Assert.Equal(["getABTestCb(0);"], Shown());

        static List<string> Shown() =>
            Console.debugLogITF.Get<ConsoleLogView>()!.scroll.Content!.FindAll<Label>()
                .ConvertAll(static label => label.Text);
    }

    [Fact]
    public void Its_switches_change_what_they_show()
    {
        game.Play("tap TestButton, tap BlockGuideToggle, tap IAPToggle, tap aDCacheToggle, tap AdUserToggle, "
            + "key Escape");
        game.Play("tap TestButton, tap IAPRetainToggle");
        Assert.True(NewPlayerGuideUI.FirstLineBlocked && !IAPManager.IAPEnable);
        Assert.True(GameEntry.Setting.GetBool(nameof(IAPManager.ForceIAPRetain)));
        Assert.True(AdManager.BlockAdCache && ProxyManager.userProxy.IsAdUser);
        // The console is still open from its second visit, and a second tap turns the switch back.
        game.Play("tap AdUserToggle");
        Assert.False(ProxyManager.userProxy.IsAdUser);
    }

    [Fact]
    public void Wiping_makes_a_new_player()
    {
        // The wipe ends the running game, so Enter has to go through the launch page again before
        // the new player is read.
        game.Play("cheat wipe, wait 1");
        game.Enter();
        Assert.Equal((1, false), (PuzzleMatchManager.CurrentLevel, TestConfig.EnableTestMode));
    }

    /// <summary>
    /// The first row opens the console; each other row changes one condition: a tap too few, a gap
    /// of .55 between taps, or no test mode.
    /// </summary>
    [Theory]
    [InlineData("test-mode", 8, .2f, true)]
    [InlineData("test-mode", 7, .2f, false)]
    [InlineData("test-mode", 8, .55f, false)]
    [InlineData("online", 8, .2f, false)]
    public void Eight_quick_taps_on_the_launch_page_open_it_in_test_mode(string mode, int taps, float gap, bool opens)
    {
        // The wipe also ends the test mode, so the mode of the row is set once the launch page is
        // there.
        game.Play($"cheat wipe, wait .1, until playButton, wait 1, {mode}");
        for (var tap = 0; tap < taps; tap++)
        {
            Host.Tap("Corner");
            Host.Run(gap);
        }
        Assert.Equal(opens, IsOpen(UIFormType.DebugDialog));
    }

    /// <summary>
    /// The check answers with a text, and only one that begins with "All " counts as success.
    /// </summary>
    [Fact]
    public void The_assets_are_whole() => Assert.StartsWith("All ", AssetCheck.Run());
}
