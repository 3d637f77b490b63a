/*
 * Checks the hub's bottom tabs, its side columns and the queue of popups that runs on each arrival
 * at home. Most tests drive the whole game through Play scripts, while those of PopupQueue build a
 * bare queue and feed it arrivals by hand. Popups run in the order of HomeStep, a tab follows the
 * page it opens, and the Escape key undoes the topmost thing first. TabPageTests starts its own
 * game instead of using HomeGame, because it has to damage the assets before the game reads them.
 */
using Tab = LumoGame.MainPageUI.BottomIconIndex;

namespace Game.Tests;

public sealed class HubTests : HomeGame
{
    /// <summary>
    /// The first is the smallest font size allowed after scaling; the second is how far a picture's
    /// edge may reach over a neighbour's words.
    /// </summary>
    private const float LeastLegible = 9.5f, EdgeOfPicture = 4;

    /// <summary>
    /// Single also checks that exactly one main page exists, for instance after a level.
    /// </summary>
    private static MainPageUI Hub => GameEntry.UI.GetForms<MainPageUI>().Single();

    /// <summary>
    /// Compares in order, so a new HomeStep value without a handler fails here, and so does a
    /// handler listed out of turn.
    /// </summary>
    [Fact]
    public void Every_step_of_coming_home_has_a_feature_that_takes_it() =>
        Assert.Equal(Enum.GetValues<HomeStep>(), Hub.Popups.Steps);

    [Fact]
    public void Whatever_is_due_comes_in_one_visit_in_its_fixed_order()
    {
        UIFormType[] expected =
        [
            UIFormType.PiggyBankDialog, UIFormType.NewPlayerGiftDialog, UIFormType.EndlessTreasureDialog,
            UIFormType.SuperLightBallDialog, UIFormType.PopularityRaceStartDialog,
            UIFormType.AmorelSeasonOpenOverDialog, UIFormType.NewUserGuideUI,
        ];
        List<UIFormType> met = [];
        StartAs("level 61, day 5, everything, affection 401:30");
        // This dialog is open before the listener is added, so it is checked by itself and is
        // absent from the expected list.
        Assert.True(IsOpen(UIFormType.DodOvavGetNewNPCDialog));
        EventManager.Instance.AddEventListener(Constant.Event.GUIFormOpen,
            args => met.Add((UIFormType)(int)args![0]!));
        game.Play("answer-all");
        // Distinct keeps the first opening of each form and the filter drops forms that are not
        // listed, so others may come in between but the listed ones must keep their order.
        Assert.Equal(expected, met.Distinct().Where(expected.Contains));
    }

    [Theory]
    [InlineData(true, "held, late after a win, held")]
    [InlineData(false, "held, held")]
    public void A_held_pass_absorbs_others_and_goes_on_with_its_own_arrival(bool resumed, string expected)
    {
        var (queue, seen) = (new PopupQueue(), new List<string>());
        // Added first but due second: the queue goes by step, not by the order of adding, so
        // "held" comes before "late".
        queue.Add(HomeStep.AlbumHint, arrival => seen.Add(arrival.IsWin ? "late after a win" : "late"));
        queue.Add(HomeStep.DailyLogin, arrival =>
        {
            seen.Add("held");
            queue.Hold(arrival);
        });
        queue.Run(new HomeArrival(true, true));
        // Absorbed, because the first pass is still held: it adds nothing to the list.
        queue.Run(new HomeArrival(false, false));
        // Resuming runs the album step with the first arrival, the win, and not with the absorbed
        // one. Dropping gives up the rest of the pass. Either way the next run starts afresh and
        // is held again, which adds the final "held".
        if (resumed) queue.Resume();
        else queue.Drop();
        queue.Run(new HomeArrival(false, false));
        Assert.Equal(expected, string.Join(", ", seen));
    }

    [Fact]
    public void A_step_that_fails_keeps_no_later_one_from_running()
    {
        var (queue, ran) = (new PopupQueue(), false);
        // The queue catches the exception and logs it once, so one error is announced.
        ExpectedErrors = 1;
        queue.Add(HomeStep.DailyLogin, () => throw new InvalidOperationException("Announced."));
        queue.Add(HomeStep.AlbumHint, () => ran = true);
        queue.Run(new HomeArrival(false, false));
        Assert.True(ran);
    }

    [Fact]
    public void The_hub_knows_that_a_level_was_left()
    {
        Assert.False(UIManager.FromCandyGameScene());
        game.Play("start, quit, wait 2");
        // The answer separates a fresh start from a return out of a level, so it is asked once
        // before and once after.
        Assert.True(UIManager.FromCandyGameScene());
    }

    [Theory]
    [InlineData(Tab.Story)]
    [InlineData(Tab.Rank)]
    [InlineData(Tab.DodOvav)]
    [InlineData(Tab.TileTheme)]
    public void The_back_key_leads_home_from_every_page(Tab tab)
    {
        StartAs("level 60, mall, weekly");
        Hub.Tabs.Click(tab);
        Host.Run(1);
        Assert.Equal(tab, Hub.Tabs.Current);
        game.Play("key Escape, wait 1, key Escape, wait 1");
        // After the second press home must be the current tab and nothing else may be open above
        // it.
        Assert.Equal((Tab.Home, true), (Hub.Tabs.Current, UIManager.OnlyHasMainDialog()));
    }

    [Fact]
    public void Quick_changes_of_tab_end_with_one_wide_tab_that_has_its_name_and_the_marker()
    {
        Assert.True(Hub.SelectBottomIcon(Tab.Story, 150));
        Host.Run(.1f);
        Assert.True(Hub.SelectBottomIcon(Tab.TileTheme, 150));
        // Choosing the tab that is already chosen, or on its way to be, reports false and starts
        // no new movement.
        Assert.False(Hub.SelectBottomIcon(Tab.TileTheme, 150));
        Host.Run(.4f);
        var (bar, chosen) = (Hub.Tabs, Hub.Tabs[Tab.TileTheme].Node);
        // Chosen runs from 0 to 1. After the quick change the story tab must be back at 0, not
        // stuck partway.
        Assert.Equal([0, 0, 0, 0, 1], bar.BottomBtns.Select(button => button.Chosen));
        // Only the chosen tab carries text, so exactly one label in the whole bar may be filled.
        Assert.Equal([bar[Tab.TileTheme].Text], bar.BottomBtns
            .SelectMany(static button => button.Node.FindAll<Label>()).Where(static label => label.Text.Length > 0));
        // The last tab must end flush with the bar: if the others did not give up the width that
        // it gains, it would stick out.
        Assert.Equal(bar.Node.Rect.Max.X, chosen.BoundsIn(bar.Node).Max.X, .01f);
        Assert.Equal(chosen.AnchoredPosition.X, bar.BottomSelectionBackground.AnchoredPosition.X);
        // The 150 passed above is added to the hub's own depth to give the bar's drawing order.
        Assert.Equal(Hub.Depth + 150, bar.Get<Canvas>()!.ActualOrder);
    }

    [Theory]
    [InlineData("town", "open TownletDialog, wait 3, tap rewardImg", "tipsMask")]
    [InlineData("level 40, pass 5", "tap AmorelSeasonEntry, wait 1, tap 284 200", "TipsMask")]
    [InlineData("level 40, day 3, storm 3", "open StreakStormMainDialog, wait 3, tap Mark3", "Obj_RewardTipsMask")]
    [InlineData("level 17, fortune 20", "tap FortuneBoostEntry, tap Btn_Token", "Btn_Mask")]
    public void The_back_key_closes_a_bubble_before_the_page_below(string situation, string acts, string mask)
    {
        StartAs(situation);
        game.Play($"{acts}, until {mask}, wait .5, key Escape, wait .5");
        // Both halves must be false: the bubble has gone, and the page under it is still open.
        Assert.False(game.App.Shown(mask).Alive() || UIManager.OnlyHasMainDialog());

        game.Play("key Escape, wait 1");
        Assert.True(UIManager.OnlyHasMainDialog());
    }

    [Fact]
    public void The_bar_answers_again_when_nobody_needs_it_off_whoever_came_first()
    {
        game.Play("settle 3MatchBtn, tap 3MatchBtn, until LevelGoalDialog, wait .5, tap PlayButton, "
            + "open DodOvavFloorTipsDialog, wait 1");
        Assert.False(Hub.BottomInteractionEnabled);
        // The dialog was opened after the play button and closes before the level is left, so the
        // bar may answer only when both are over.
        GameEntry.UI.CloseUIForm(UIFormType.DodOvavFloorTipsDialog);
        game.Play("quit, wait 2, tap StoryBtn, until StoryCharacterDirSystemUI");
    }

    [Fact]
    public void A_page_that_the_back_key_has_closed_gives_its_tab_back()
    {
        game.Play("tap TileThemeBtn, until TileThemeDialog, wait .5, key Escape, gone TileThemeDialog");
        Assert.True(Hub.IsHomeBottomPageActive);
        // A tab that still counted as chosen would ignore this tap, and the page would not open
        // again.
        game.Play("tap TileThemeBtn, until TileThemeDialog");
    }

    [Fact]
    public void A_waiting_guide_is_dropped_when_its_entry_has_gone()
    {
        game.Play("tap 3MatchBtn, until LevelGoalDialog");
        // The start dialog is open, so the guide has to wait; its entry is hidden before its turn
        // comes.
        NewPlayerGuideUI.ShowWinStreakStartGuide();
        Hub.GetEntry("WinStreakCell")!.Active = false;
        game.Play("tap CloseButton, gone LevelGoalDialog, wait .5");
        Assert.Equal((false, true), (NewPlayerGuideUI.IsShowing, UIManager.HasNoCacheUIForm()));
    }

    [Fact]
    public void A_popup_that_waits_behind_the_start_dialog_comes_after_the_level()
    {
        StartAs("level 30, daily");
        game.Play("settle 3MatchBtn, tap 3MatchBtn, until LevelGoalDialog");
        // -1 means that the form was put in the queue and not opened.
        Assert.Equal(-1, GameEntry.UI.OpenUIForm(UIFormType.DailyLoginActivityDialog));
        game.Play("tap PlayButton, wait 3");
        // Closing the start dialog by starting a level must not count as a calm home.
        Assert.False(GameEntry.UI.HasUIForm(UIFormType.DailyLoginActivityDialog));
        game.Play("quit, until DailyLoginActivityDialog");
        Assert.True(UIManager.HasNoCacheUIForm());
    }

    [Fact]
    public void The_finger_stays_until_a_tab_is_tapped_and_calls_back_once()
    {
        var calls = 0;
        Hub.ShowBottomFingerGuide(Tab.Home, () => calls++);
        // The tab is tapped twice, yet the callback may run only once.
        game.Play("until BottomBar/Finger, tap HomeBtn, tap HomeBtn, gone BottomBar/Finger");
        Assert.Equal(1, calls);
    }

    [Theory]
    [InlineData(750, 1624)]
    [InlineData(450, 800)]
    public void With_all_events_running_the_columns_end_above_the_buttons(int width, int height)
    {
        game.Play("crowd-entries, wait .1");
        // The screen changes after the columns are filled, so they must fit themselves anew and
        // not only on opening.
        game.App.Screen.Fit(width, height);
        Host.Run(.2f);
        var buttons = Hub.BottomMainPanel.BoundsIn(Hub.Node).Max.Y;
        // The lower end of the longer column must lie 0 to 10 units above the buttons: below them
        // it would cover them, higher up it would waste space.
        Assert.InRange(Math.Min(Hub.IAPArea.BoundsIn(Hub.Node).Y, Hub.RightArea.BoundsIn(Hub.Node).Y), buttons,
            buttons + 10);
        Assert.Equal(Hub.IAPArea.Scale, Hub.RightArea.Scale);
        // What counts is the size on screen: a font of 20 in a column scaled to .5 appears as 10,
        // just above the limit.
        Assert.All(Hub.RightArea.FindAll<CountdownLabel>(), timer =>
            Assert.InRange(timer.Time!.FontSize * Hub.RightArea.Scale, LeastLegible, 15));
    }

    [Theory]
    [InlineData("fortune 60, race 3, rush 2")]
    [InlineData("piggy 20, storm 3")]
    [InlineData("fortune 60, baby 5")]
    public void No_entry_covers_the_words_under_its_neighbour(string events)
    {
        Apply($"level 151, day 4, pass 14, collect 20, bulbs 9, ladder 11, photos 1, photo-pieces 14, {events}");
        game.Play("wait 1");
        var entries = Hub.Node.FindAll<HomeEntry>();
        // Compares the visible timer and bar of each entry with the pictures of all the other
        // entries. Each picture is shrunk by 4 units on every side first, so a slight touch at the
        // edge passes.
        Assert.None(
            from entry in entries
            from words in new[] { entry.Timer.Node, entry.Bar.Node }
            where words.ActiveInTree
            from other in entries
            where other != entry
            from image in other.Node.FindAll<Image>()
            where Place(image.Node).Grow(-EdgeOfPicture).Overlaps(Place(words))
            select $"{image.Node} lies over {words}");

        // Everything is measured in the hub's own space, since boxes from differently scaled
        // columns could not be compared otherwise.
        static Box Place(Node node) => node.BoundsIn(Hub.Node);
    }
}

/// <summary>
/// A game in which the directory's page exists, the ranking's exists but never opens, and the album's is missing.
/// </summary>
public sealed class TabPageTests
{
    [Fact]
    public void A_tab_follows_its_page_and_falls_back_home_without_one()
    {
        // Works on a copy, so the damage does not reach other tests. The game is declared later
        // and therefore disposed first, before its files go.
        using var assets = new AssetCopy();
        assets.Spoil($"assets/layouts/forms/{UIFormType.TileThemeDialog}.layout");
        // The table must be rebuilt before the game starts, so that it no longer offers the spoilt
        // page.
        AssetTableBuild.Refresh(assets.Files, force: true);
        using var game = new GameHost(files: assets.Files).GoHome();
        var bar = GameEntry.UI.GetForms<MainPageUI>().Single().Tabs;
        Assert.True(bar[Tab.Story].RedHint.Active);

        game.Play("tap StoryBtn, until StoryCharacterDirSystemUI, wait .5");
        // Opening the page also puts out the red hint on its tab.
        Assert.Equal((Tab.Story, false), (bar.Current, bar[Tab.Story].RedHint.Active));
        game.Play("tap TileThemeBtn, until GlobalToast");
        // The missing page ends in a toast, and the tab stays with the page that is really open.
        Assert.Equal(Tab.Story, bar.Current);
        game.Play("tap HomeBtn, gone StoryCharacterDirSystemUI, tap StoryBtn, "
            + "until StoryCharacterDirSystemUI, wait .5");

        // The callback opens nothing, so the ranking's page never appears and the bar has to
        // return to home by itself, without logging an error.
        bar.Click(Tab.Rank, open: _ => { });
        Assert.Equal((Tab.Home, true, 0), (bar.Current, bar.IsHomeActive, game.App.Log.Errors));
    }
}
