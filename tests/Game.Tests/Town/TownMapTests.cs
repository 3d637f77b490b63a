/*
 * Drives the town map and the dialogs around it as a player would, then checks that the screen
 * agrees with the task board. A test usually prepares the save with Apply or StartAs, opens
 * TownletDialog, and acts by script, with waits long enough for talks, tokens and people to finish
 * moving. Many tests close with AssertMapShowsBoard, which compares the people on the map with the
 * tasks and checks that input is free. Panel and List look up the open dialog afresh, so they work
 * only while exactly one such dialog is open.
 */
using static LumoGame.TownletTaskState;

namespace Game.Tests;

public sealed class TownMapTests() : HomeGame("town, collect, town-task 1 110")
{
    /// <summary>
    /// The task that the constructor's script puts into slot 1.
    /// </summary>
    private const int Basils = 110;

    private static TownletPanel Panel => GameEntry.UI.GetForms<TownletDialog>().Single().Panel;

    private static TownletTaskManager Board => TownletTaskManager.Instance;

    private static TownletTaskPanel List => GameEntry.UI.GetForms<TownletTaskDialog>().Single().Panel;

    private static string Advice => List.Advice.Text;

    [Fact]
    public void A_house_sheet_leaves_however_often_the_player_taps_beside_it()
    {
        StartAs("town");
        game.Play("open TownletDialog, wait 3, town-house 4, wait 1");
        // The first tap sends the sheet away, and the next ones land while it may be leaving,
        // which must neither stop it nor bring it back.
        for (var tap = 0; tap < 3; tap++) game.Play("tap 10 700");
        Assert.False(game.App.Shown("Beside").Alive());
    }

    [Fact]
    public void A_wish_is_heard_done_and_paid_once_and_its_token_opens_the_chest()
    {
        Apply("town-week 4");
        game.Play("open TownletDialog, wait 2, town-talk 1, wait 6, tap closeBtn, wait .5");
        Assert.Equal(TaskDoing, Panel.Map.Avatars.Single(avatar => avatar.TaskID == Basils).State);

        // Without an amount, town-progress finishes the task in the slot, so the next talk offers
        // the claim button.
        Apply("town-progress 1");
        var before = Diamonds;
        game.Play("town-talk 1, wait 6, tap claimBtn");
        // A second click on the same button, outside the script, must not pay again.
        Panel.talkPanel.claimBtn.Click();
        Host.Run(10);

        // The wish and the chest bring 90 together. Either one paid twice would go past that.
        Assert.Equal(before + 60 + 30, Diamonds);
        // The count stood at 4 of 5. The token makes it 5, the chest opens, and the bar starts on
        // the next chest, which takes 8.
        Assert.Equal("0/8", Panel.WeeklyTask.Bar.Count!.Text);
        AssertMapShowsBoard();
    }

    [Fact]
    public void A_talk_begins_with_its_hour_and_fits_a_short_screen()
    {
        // Set before the dialog opens, so the talk is laid out for the short screen from the
        // start.
        game.App.Screen.Fit(450, 800);
        game.Play("open TownletDialog, wait 2, town-talk 1, wait 6");
        var talk = Panel.talkPanel.m_talkScrollRect;
        Assert.Equal("PM 12:00", talk.Content!.Children[0].Find<Label>()!.Text);
        // A height of at least 1 rules out an empty talk, and one within the viewport means that
        // nothing has to be scrolled.
        Assert.InRange(talk.Content.Height, 1, talk.Viewport!.Height);
    }

    [Fact]
    public void A_chest_is_not_emptied_behind_the_back_of_who_leaves_before_its_token_arrives()
    {
        StartAs("town, town-task 1 110, town-progress 1, town-week 4");
        game.Play("open TownletDialog, wait 2, town-talk 1, wait 6, tap claimBtn");
        // Leaves once the button is gone but before the token lands. The wish is counted by then,
        // while the chest is full and unpaid.
        game.Play("gone claimBtn, tap CloseButton, wait 3");
        Assert.True(Board.HasWeeklyTaskDone());

        game.Play("open TownletDialog, wait 4");
        // Reopening the map pays the waiting chest, and the bar moves on to the next one.
        Assert.Equal((false, "0/8"), (Board.HasWeeklyTaskDone(), Panel.WeeklyTask.Bar.Count!.Text));
    }

    [Fact]
    public void The_list_of_tasks_follows_a_chest_that_opens_behind_it()
    {
        StartAs("town, town-task 1 110, town-progress 1, town-week 4");
        game.Play("open TownletDialog, wait 2, town-talk 1, wait 6, tap claimBtn, tap TaskButton");
        // The fifth wish is counted at the claim, so nothing is left to do, yet the chest opens
        // only when the token arrives. The open list must then change to 8 without being reopened.
        Assert.Equal("Tasks to go: 0", Advice);
        game.Play("wait 4");
        Assert.Equal("Tasks to go: 8", Advice);
    }

    /// <summary>
    /// In the first row the count goes from 4 to 5 and opens the chest, and the second wish makes 1
    /// of 8, leaving 7. In the second row the count goes from 11 to 12 in the third and last chest,
    /// so the bar stays at 12/12 and the second wish has no chest to count for.
    /// </summary>
    [Theory]
    [InlineData("town-week 4", "1/8", "Tasks to go: 7")]
    [InlineData("album 4, town-task 0 451, town-timed 0, town-progress 0, town-week 11 3", "12/12",
        "All chests collected!")]
    public void Who_claims_again_before_the_bar_has_moved_gets_the_chest_and_sees_the_next_one(
        string state, string bar, string advice)
    {
        Apply($"town-progress 0, town-progress 1, {state}");
        game.Play("open TownletDialog, wait 2, town-talk 1, wait 6, tap claimBtn");
        GameEntry.UI.CloseUIForm(UIFormType.TownletNpcTalkDialog);
        game.Play("wait 4, town-talk 0, wait 6, tap claimBtn, wait 2, open-packs, wait 10");

        Assert.Equal(bar, Panel.WeeklyTask.Bar.Count!.Text);
        Assert.False(Panel.talkPanel.Node.Active);
        AssertMapShowsBoard();
        game.Play("tap TaskButton, wait 1");
        Assert.Equal((bar, advice), (List.Count.Text, Advice));
    }

    [Fact]
    public void A_token_that_arrives_in_a_new_week_counts_for_the_old_one()
    {
        Apply("town-progress 1");
        game.Play("open TownletDialog, wait 2, town-talk 1, wait 6");
        Board.TryGetWeeklyTaskCutDownTime(out var left);
        // The cast drops the fraction, so between one and two seconds of the week remain at the
        // claim. The wait of 10 then carries the token over the week's end.
        game.Play($"later {(int)left.TotalSeconds - 1}s, tap claimBtn, wait 10");

        // The new week starts at 0 of 5. A token booked on arrival would have left 1 here.
        Assert.Equal((2, 0, "0/5"),
            (Board.Data!.Turn, Board.Data.WeeklyTaskCurrentCount, Panel.WeeklyTask.Bar.Count!.Text));
    }

    [Fact]
    public void A_week_that_ends_under_its_dialog_ends_on_the_map_too()
    {
        // Three wishes towards the second chest, which is why the bar says 3/8 and only the first
        // step is collected.
        Apply("town-week 3 2");
        game.Play("open TownletDialog, wait 2, tap weekTaskButton, wait 1");
        var dialog = GameEntry.UI.GetForms<TownletWeeklyRewardDialog>().Single().Panel;
        Assert.Equal(("3/8", "3/8"), (Panel.WeeklyTask.Bar.Count!.Text, dialog.Bar.Count!.Text));
        Assert.Equal([true, false, false], dialog.Steps.Select(static step => step.Node.Child("Collected")!.Active));

        game.Play("later 7d, wait 1");

        // A new week goes back to the first chest, which takes 5, on the map and in the dialog
        // that was open over it.
        Assert.Equal(("0/5", "0/5"), (Panel.WeeklyTask.Bar.Count!.Text, dialog.Bar.Count!.Text));
    }

    /// <summary>
    /// The second row moves the slot's progress .4 after the task is given up, in the middle of the
    /// change. The third lets the time limit do the work.
    /// </summary>
    [Theory]
    [InlineData("tap giveUpBtn")]
    [InlineData("tap giveUpBtn, wait .4, town-progress 0 0")]
    [InlineData("later 5h")]
    public void A_task_that_is_given_up_or_runs_out_ends_its_talk_and_somebody_else_comes(string acts)
    {
        Apply("town-timed 1");
        game.Play($"open TownletDialog, wait 2, town-talk 1, wait 6, {acts}, wait 4");

        Assert.False(Panel.talkPanel.Node.Active);
        Assert.NotEqual(Basils, Board.Tasks[1].TaskID);
        AssertMapShowsBoard();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(9)]
    public void A_house_stays_under_its_sheet_when_a_task_runs_out(int house)
    {
        // Stops a minute short of the five hours after which the test above finds the task gone,
        // so it runs out while the sheet is open and not before.
        Apply("town-timed 1, later 299m");
        game.Play($"open TownletDialog, wait 3, town-house {house}, wait 1");
        // The place is noted with the sheet already up. The change of people would otherwise be
        // free to move the map, and with it the house, from under the sheet.
        var place = Panel.Map.Buildings[house].Node.WorldPosition;
        Host.Run(70);
        Assert.NotEqual(Basils, Board.Tasks[1].TaskID);
        Assert.Equal(place, Panel.Map.Buildings[house].Node.WorldPosition);
        // The map is compared with the board only after the sheet is closed, which gives the new
        // person time to appear.
        game.Play("tap 10 700, wait 1");
        AssertMapShowsBoard();
    }

    [Fact]
    public void A_map_that_is_closed_in_the_middle_of_a_change_opens_free()
    {
        // Closes the map .4 after giving up, while the change is running. If the click mask or a
        // half-sized person survived the closing, the check at the end would find it.
        game.Play("open TownletDialog, wait 2, town-talk 1, wait 6, tap giveUpBtn, wait .4");
        GameEntry.UI.CloseUIForm(UIFormType.TownletDialog);
        game.Play("wait .2, open TownletDialog, wait 2.5");

        AssertMapShowsBoard();
    }

    [Fact]
    public void The_introduction_ends_at_the_towns_button_which_opens_the_map()
    {
        StartAs("town, town-guide 1");
        game.Play("until ActivityIntroduceDialog, tap tapToContinueBtn, gone ActivityIntroduceDialog, wait 3");
        // The home screen is free again and the map hasn't opened by itself: the player has to tap
        // the button.
        Assert.Equal((true, false), (HomeGate.IsOpen, IsOpen(UIFormType.TownletDialog)));
        game.Play("tap TownletEntry, until TownletDialog, until NewUserGuideUI");
        Assert.True(TownletManager.Instance.TryGetNewPlayerGuide(out var step) && step > 2);
    }

    [Fact]
    public void Only_who_has_a_task_stands_in_the_town()
    {
        game.Play("open TownletDialog, wait 3");
        // Searches the whole tree of the map rather than its list of avatars, so a person left
        // visible without a task is found too.
        var people = Panel.Map.Node.FindAll<TownLetAvatar>().Where(static person => person.Node.ActiveInTree);
        Assert.Equal(Board.Tasks.Select(static task => task.PersonID).Order(),
            people.Select(static person => person.NPCID).Order());
    }

    /// <summary>
    /// One row taps the spot the guide points out, the other a place elsewhere on the screen. Both
    /// have to start the talk.
    /// </summary>
    [Theory]
    [InlineData("tap MapGuideArea")]
    [InlineData("tap 187 60")]
    public void The_guide_ends_with_the_first_talk_wherever_the_player_taps(string goOn)
    {
        Apply("town-guide 2");
        game.Play($"open TownletDialog, wait 1, {goOn}, wait 1");
        // A bare press and release in the corner while the talk is running must not break it off,
        // since closeBtn is needed afterwards.
        game.App.Input.Press(new(20, 20));
        game.App.Input.Release(new(20, 20));
        game.Play("wait 6, tap closeBtn, wait .5");

        // The wish is accepted by the talk, but the talk that follows its fulfilment is still to
        // come.
        Assert.True(Board.Tasks[1] is { IsAccess: true, hasReadPostTalk: false });
        Assert.False(TownletManager.Instance.TryGetNewPlayerGuide(out _));
        AssertMapShowsBoard();
    }

    [Theory]
    [InlineData("")]
    [InlineData("tap MapGuideArea, wait 1")]
    public void Who_skips_the_guide_sees_everybody_and_has_done_with_it(string before)
    {
        Apply("town-guide 2");
        // With an empty text two commas follow each other, and the script skips the blank step.
        // The rows skip the guide before and after its first tap.
        game.Play($"open TownletDialog, wait 1, {before}, until SkipBtn, tap SkipBtn, wait 1");

        Assert.False(TownletManager.Instance.TryGetNewPlayerGuide(out _));
        Assert.False(Panel.mapGuideObj.Node.Active || Panel.talkPanel.Node.Active);
        AssertMapShowsBoard();
    }

    [Fact]
    public void A_hint_leads_to_who_is_out_of_sight()
    {
        Apply("town-progress 1");
        // Scrolls far enough to take the person with the finished wish off the screen, below its
        // lower edge as the Down sprite shows.
        game.Play("open TownletDialog, wait 2, town-scroll 100, wait .1");
        var pin = Panel.YellowHint.Pin;
        Assert.True(pin.Node.Active);
        Assert.Equal(Panel.YellowHint.Down, pin.Sprite);

        // The click scrolls to that person, and with them in sight the hint has nothing to point
        // at.
        pin.Get<Button>()!.Click();
        game.Play("wait 1");

        Assert.False(pin.Node.Active);
    }

    [Fact]
    public void A_look_is_only_tried_on_until_it_is_used_and_a_locked_one_leads_to_the_album()
    {
        Apply("album 40");
        // Look 1 is unlocked and look 2 stays locked, which the two later taps on Btn_Select
        // depend on.
        TownletManager.Instance.UnlockTheme(1);
        game.Play("open TownletDialog, wait 2, tap themeSelectButton, wait 1, tap Look1, wait 1");
        Assert.Same(TownLetBuildingTheme.Of(1), Panel.Map.Theme);
        game.Play("tap Back, wait 1");
        // Back without Btn_Select restores the look in use.
        Assert.Same(TownLetBuildingTheme.Of(0), Panel.Map.Theme);

        game.Play("tap themeSelectButton, wait 1, tap Look1, wait 1, tap Btn_Select");
        // Selecting a locked look closes the town and opens the album's dialog in its place.
        game.Play("tap Look2, wait 1, tap Btn_Select, wait 2");
        Assert.False(IsOpen(UIFormType.TownletDialog));
        Assert.True(IsOpen(UIFormType.TileThemeDialog));

        Restart();
        game.Play("open TownletDialog");
        // Look 1 was saved when it was selected, and trying on the locked look 2 afterwards didn't
        // replace it.
        Assert.Same(TownLetBuildingTheme.Of(1), Panel.Map.Theme);
    }

    [Fact]
    public void A_full_album_has_brought_every_look()
    {
        Apply("album 162");
        game.Play("open TownletDialog");
        Assert.Empty(TownletManager.Instance.Data!.LockSkins);
    }

    [Fact]
    public void A_dragged_row_of_looks_comes_to_rest_on_the_nearest_card()
    {
        // A drag of 100 to the left is enough to make the second card the nearest. It must then
        // settle in the middle of the panel, to within 1 unit, and be tried on.
        game.Play("album 40, open TownletDialog, wait 2, tap themeSelectButton, wait 1, drag Carousel -100 0, wait 1");

        Assert.Same(TownLetBuildingTheme.Of(1), Panel.Map.Theme);
        Assert.Equal(HeadlessHost.MiddleOf(Panel.Node).X, HeadlessHost.MiddleOf(Host.App.Shown("Look1")!).X, 1f);
    }

    [Fact]
    public void The_map_opens_on_somebody_even_when_its_people_stand_far_apart()
    {
        game.Play("town-task 0 421, town-task 1 101, town-progress 1, open TownletDialog, wait 2");

        // Of the two people the finished one counts, and must stand wholly inside the clickable
        // area, not just touch it.
        Assert.True(Panel.canClickArea.ContainsFull(Panel.Map.Avatars.Single(avatar => avatar.State == TaskDone).Node));
    }

    [Fact]
    public void The_traffic_keeps_its_size_and_never_jams()
    {
        game.Play("open TownletDialog");
        var cars = Panel.Map.trafficView.Riders.ToList();
        Assert.InRange(cars.Count, TrafficView.StartMin, TrafficView.StartMax);

        // Twelve rounds of 10 each: a car that stands at the same place at both ends of a round
        // counts as jammed.
        for (var round = 0; round < 12; round++)
        {
            var places = cars.ConvertAll(static car => car.Place);
            Host.Run(10);
            Assert.All(cars.Zip(places), pair => Assert.NotEqual(pair.Second, pair.First.Place));
        }
        Assert.Equal(cars.Count, Panel.Map.trafficView.Riders.Count());
    }

    /// <summary>
    /// Needs the town dialog to be open and at rest. People who are growing or shrinking have a
    /// scale other than 1 and are left out, so a check made too early fails even if the board is
    /// right.
    /// </summary>
    private static void AssertMapShowsBoard()
    {
        Assert.False(Panel.unClickMask.Active);
        Assert.Equal(Board.Tasks.Select(static task => task.TaskID).Order(),
            Panel.Map.Avatars.Where(static avatar => avatar.Node.ActiveInTree && avatar.avatarRoot.Scale == 1)
                .Select(static avatar => avatar.TaskID).Order());
    }
}
