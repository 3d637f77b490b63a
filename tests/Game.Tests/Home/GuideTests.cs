/*
 * Drives the newcomer's guide on a headless home screen, both its built-in steps and the custom
 * lessons that a request describes. Each test starts from the saved state "guide 2" with the step
 * on show withdrawn, so the one guide slot is free before the test fills it. From there a test
 * shows or queues guides, taps or presses keys, lets game time pass with Host.Run, and then reads
 * the slot, the saved step and the forms that have opened. The time matters: fades, queued guides
 * and vanished targets take effect only as the game runs.
 */
using static LumoGame.NewPlayerGuideStep;

namespace Game.Tests;

/// <summary>
/// The constructor withdraws the pending step after the base has started the game; otherwise that
/// step would hold the slot and the first request of a test could be refused.
/// </summary>
public sealed class GuideTests : HomeGame
{
    // The home screen has asked for the step that is due.
    public GuideTests() : base("guide 2") => NewPlayerGuideUI.Withdraw();

    // The last digit; the others belong to the guides of events.
    private static int Status => ProxyManager.userProxy.Model.newUserGuideStatus % 10;

    /// <summary>
    /// Looked up anew on each read and usable only while the guide form is open, so a test has to
    /// show a guide first.
    /// </summary>
    private static GuideView View => GameEntry.UI.GetUIForm(UIFormType.NewUserGuideUI)!.Get<GuideView>()!;

    /// <summary>
    /// The key doubles as the tip text, so the label on screen tells which request is showing. The
    /// target is the settings button because a tap that gets through to it leaves a visible trace:
    /// SettingUI opens.
    /// </summary>
    private NewPlayerGuideRequest Request(string key, bool queued = false) => new()
    {
        GuideKey = key, HighlightTarget = Host.Named("SettingBtn"), Tips = key, IsEnQueue = queued,
        HighlightScale = 2, UseTargetRectOnly = true, ElevateTarget = false,
    };

    /// <summary>
    /// The wait lets a tap take effect before the next line checks it; a wait of 0 puts the next
    /// tap directly behind this one.
    /// </summary>
    private void Tap(string name, float wait = .6f)
    {
        Host.Tap(name);
        Host.Run(wait);
    }

    [Fact]
    public void Only_the_lifted_button_answers_and_each_tap_leads_on_into_the_level()
    {
        NewPlayerGuideUI.ShowThreeMatchGuide1();
        Host.Run(.5f);
        // The guide has lifted only 3MatchBtn, so a tap on any other button must be swallowed.
        Tap("SettingBtn");
        Assert.False(IsOpen(UIFormType.SettingUI));

        Tap("3MatchBtn", wait: 1);
        Assert.Equal((MatchGameEntry2, true), (Status, NewPlayerGuideUI.IsShowing));
        // The canvas is what lifts the button above the darkness; if it stayed behind, the button
        // would go on lying over later dialogs.
        Assert.False(Host.Named("3MatchBtn").Get<Canvas>().Alive());

        // Two taps without a pause must count as one: the step moves on once, to TaskBtnClick2,
        // and one level starts.
        Tap("PlayButton", wait: 0);
        Tap("PlayButton", wait: 1.5f);
        Assert.Equal((TaskBtnClick2, false, true), (Status, NewPlayerGuideUI.IsShowing, TileEntryManager.InTileGame));
    }

    [Fact]
    public void The_glow_around_a_lifted_button_comes_with_the_darkness()
    {
        // The target is lifted out of the darkness instead of being seen through a hole, and it is
        // the lifted target that has the glow.
        var request = Request("glow");
        (request.ShowHighlightHole, request.ElevateTarget, request.TargetClickable) = (false, true, true);
        NewPlayerGuideUI.ShowCustomGuide(request);
        var glow = View.Glow.Get<Image>()!;
        // Read before any time has passed, so both must still be at 0; a glow that was visible at
        // once would shine on a screen not yet dark.
        Assert.Equal((0, 0), (View.multiRect.Alpha, glow.Alpha));
        Host.Run(.5f);
        Assert.InRange(glow.Alpha, .75f, 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_player_is_led_through_two_tasks_and_a_level_and_then_left_alone(bool killedBetween)
    {
        // Replaces the game that the constructor has prepared with one whose guide has not begun.
        StartAs("guide 0");
        string[] steps =
        [
            "until NewUserGuideUI, task",
            "start, win, tap BtnHome, until NewUserGuideUI",
            "until NewUserGuideUI, tap TaskBtn, until TaskDialog, until NewUserGuideUI",
            "task, wait 2",
        ];
        // Select is lazy, so nothing is played here. ToList below runs the four parts in order,
        // and each Status is read right after its own part.
        var reached = steps.Select(acts =>
        {
            // Restarting before each part, the first included, shows that the saved step alone is
            // enough to go on from.
            if (killedBetween) Restart();
            game.Play(acts);
            return Status;
        });
        Assert.Equal([MatchGameEntry1, TaskBtnClick2, TaskItemClick2, Completed], reached.ToList());
        Assert.False(NewPlayerGuideUI.IsGuideSlotOccupied);
    }

    [Fact]
    public void Skipping_passes_the_whole_first_line_for_good()
    {
        NewPlayerGuideUI.ShowThreeMatchGuide1();
        game.Play("tap SkipBtn, gone NewUserGuideUI");
        Restart();
        // This tap is where the second step would otherwise come up, as it does in the first test.
        game.Play("tap 3MatchBtn, wait 1");
        Assert.InRange(Status, Completed, Completed + 1);
        Assert.False(NewPlayerGuideUI.IsShowing);
    }

    [Fact]
    public void A_step_that_was_done_while_it_waited_is_not_shown()
    {
        // Keeps the guide from opening, so that it lands in the queue.
        UIManager.BlockUserAndDialog(1, null, null);
        NewPlayerGuideUI.ShowThreeMatchGuide1();
        Assert.True(NewPlayerGuideUI.HasQueuedNewPlayerGuide());
        // Closing a different step must report false and leave the waiting one alone; closing the
        // waiting step itself reports true although it was never on screen.
        Assert.False(NewPlayerGuideUI.CloseGuide(TastBtnClick, Dimen1, Dimen2));
        Assert.True(NewPlayerGuideUI.CloseGuide(MatchGameEntry1, Dimen1, Dimen2));
        // Gives a step that was wrongly left in the queue the time to come up.
        Host.Run(2);
        Assert.False(NewPlayerGuideUI.IsGuideSlotOccupied);
    }

    /// <summary>
    /// The first case names a form that is not open, the second an open form in which the path
    /// leads to nothing.
    /// </summary>
    [Theory]
    [InlineData(UIFormType.TownletDialog, "SettingBtn")]
    [InlineData(UIFormType.MainPageUI, "BottomMainArea/Nothing")]
    public void A_step_without_its_target_is_logged_and_blocks_no_later_guide(UIFormType form, string path)
    {
        // The missing target is logged as one error, which has to be announced beforehand.
        ExpectedErrors = 1;
        NewPlayerGuideUI.ShowGuide(new ClassicGuide(MatchGameEntry1, Dimen1, Dimen2, form, path));
        Assert.Equal((false, MatchGameEntry1), (NewPlayerGuideUI.IsShowing, Status));
        // This request does not queue, so it is accepted only if the failed step has left the slot
        // free.
        Assert.True(NewPlayerGuideUI.ShowCustomGuide(Request("next")));
    }

    [Fact]
    public void A_guide_leaves_when_its_target_does()
    {
        NewPlayerGuideUI.ShowThreeMatchGuide1();
        Host.Run(.5f);
        Host.Named("3MatchBtn").Active = false;
        Host.Run(.1f);
        // The guide closes without its step counting as done, so the step can be shown again
        // later.
        Assert.Equal((false, MatchGameEntry1), (NewPlayerGuideUI.IsShowing, Status));
    }

    [Fact]
    public void Requests_wait_their_turn_once_each_and_stale_ones_are_dropped()
    {
        var stale = Request("stale", queued: true);
        // Validity is judged when the turn comes, not on asking: the request is still accepted
        // below and disappears only when the queue reaches it.
        stale.IsValid = () => false;
        NewPlayerGuideRequest[] requests =
            [Request("first"), Request("impatient"), stale, Request("gone", true), Request("last", true),
                Request("last", true)];
        // "first" takes the free slot, and "impatient" is refused because it may not queue. The
        // rest are accepted, and the second "last" also reports true although it adds no second
        // turn.
        Assert.Equal([true, false, true, true, true, true], requests.Select(NewPlayerGuideUI.ShowCustomGuide).ToList());

        // Closing by key also removes a request that is still waiting. Once "first" closes, the
        // queue passes over "stale" and arrives at "last".
        NewPlayerGuideUI.CloseCustomGuide("gone");
        NewPlayerGuideUI.CloseCustomGuide("first");
        Host.Run(.5f);
        Assert.True(NewPlayerGuideUI.IsCustomGuideShowing("last"));
        Assert.Equal("last", Host.Named("guideTipsContent").Get<Label>()!.Text);
        NewPlayerGuideUI.CloseCustomGuide();
        // A free slot here proves that the repeated "last" was not queued twice.
        Assert.False(NewPlayerGuideUI.IsGuideSlotOccupied);
    }

    [Fact]
    public void A_lesson_of_the_hub_waits_until_the_player_has_left_a_page_and_keeps_no_lesson_of_the_page_away()
    {
        UIManager.TryGetMainPageUI(out var hub);
        // Leaves home for a page, so the hub's button that both lessons point to is out of reach
        // for now.
        hub!.ClickTileThemeBtn();
        foreach (var key in new[] { "hub", "hub too" })
        {
            var lesson = Request(key, queued: true);
            lesson.HighlightTarget = hub.ThreeMatchBtn.Node;
            Assert.True(NewPlayerGuideUI.ShowCustomGuide(lesson));
        }
        Assert.False(NewPlayerGuideUI.IsShowing);
        // The waiting lessons do not occupy the slot, so a lesson for the page gets in although it
        // does not queue.
        Assert.True(NewPlayerGuideUI.ShowCustomGuide(Request("page")));
        NewPlayerGuideUI.CloseCustomGuide();
        // Closing the page's lesson must not bring up the hub's lessons while the page is still
        // open.
        Assert.False(NewPlayerGuideUI.IsShowing);

        hub.ClickHomeBtn();
        // One frame is enough for the next lesson in the queue, here and after each close.
        Host.Step();
        Assert.True(NewPlayerGuideUI.IsCustomGuideShowing("hub"));
        NewPlayerGuideUI.CloseCustomGuide();
        Host.Step();
        Assert.True(NewPlayerGuideUI.IsCustomGuideShowing("hub too"));
    }

    /// <summary>
    /// The tap lands at .9 of the target's width. A hole of scale 2 spans -.5 to 1.5 of that width
    /// and contains it; one of scale .5 spans .25 to .75 and misses it. In the third case the hole
    /// is large enough but lets no tap through.
    /// </summary>
    [Theory]
    [InlineData(2f, true, true)]
    [InlineData(.5f, true, false)]
    [InlineData(2f, false, false)]
    public void A_tap_near_the_targets_edge_passes_through_a_hole_that_reaches_it(float scale, bool passThrough,
        bool reaches)
    {
        var (request, completed) = (Request("hole"), 0);
        request.HighlightScale = scale;
        request.PassThroughHighlight = passThrough;
        request.CloseOnMaskClick = true;
        request.OnCompleted = () => completed++;
        NewPlayerGuideUI.ShowCustomGuide(request);
        Host.Run(.5f);
        var target = request.HighlightTarget!;
        Host.Tap(target.ToScreen(target.Rect.Lerp(new(.9f, .5f))));
        Host.Run(.5f);
        // The tap does exactly one of two things: it opens the settings and leaves the lesson
        // uncompleted, or it hits the mask and completes the lesson once.
        Assert.Equal((reaches, reaches ? 0 : 1), (IsOpen(UIFormType.SettingUI), completed));
    }

    /// <summary>
    /// CloseOnMaskClick decides for the key as well: with it Escape closes the lesson and completes
    /// it once, without it the lesson stays.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void The_back_key_closes_just_the_lessons_that_any_tap_closes(bool byAnyTap, int closed)
    {
        var (request, completed) = (Request("key"), 0);
        request.CloseOnMaskClick = byAnyTap;
        request.OnCompleted = () => completed++;
        NewPlayerGuideUI.ShowCustomGuide(request);
        game.Play("wait .5, key Escape, wait .5");
        Assert.Equal((!byAnyTap, closed), (NewPlayerGuideUI.IsShowing, completed));
    }

    [Fact]
    public void A_lesson_in_pixels_keeps_its_words_on_the_screen_and_drags_again_and_again()
    {
        var request = new NewPlayerGuideRequest
        {
            UseScreenHighlightRect = true, ScreenHighlightRect = new Box(100, 100, 0, 100), ShowArrow = false,
            Tips = "Drag", UseTipsScreenPosition = true, ClampTipsToGuideBounds = true,
            FingerMode = NewPlayerGuideFingerMode.Drag, FingerStartScreenPosition = new(100),
            FingerEndScreenPosition = new(300),
        };
        // A highlight without any width is refused, and the same request is accepted once the box
        // has a real size.
        Assert.False(NewPlayerGuideUI.ShowCustomGuide(request));
        request.ScreenHighlightRect = new Box(100, 100, 100, 100);
        Assert.True(NewPlayerGuideUI.ShowCustomGuide(request));
        // Clamping holds the tip 8 units inside the edge of the view.
        Assert.Equal(View.Node.Rect.Y + 8, View.guideTips.Node.BoundsIn(View.Node).Y, .01f);

        // The waits add up: at 1.25 s the finger is at the end of its path, at 1.55 s back at the
        // start, and at 2.65 s at the end again, so the drag repeats.
        foreach (var (seconds, x) in new[] { (1.25f, 300f), (.3f, 100f), (1.1f, 300f) })
        {
            Host.Run(seconds);
            Assert.Equal(x, HeadlessHost.MiddleOf(View.finger.Node).X, 1f);
        }
    }
}
