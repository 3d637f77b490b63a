/*
 * Plays the merge page through the script commands of game.Play and StartAs, then compares what
 * the managers hold and which dialogs are open. A test begins from the state named in the base
 * constructor, or replaces it with StartAs or Apply. Enter leads from the hub into the page, and
 * AssertInBuilding checks the way out. Where the number of dialogs in between is not fixed, TapOn
 * presses whatever listed button answers until a condition holds, and Finish uses it to get past a
 * finished floor. DragOver and direct calls to Host act without the script, so a test can
 * interfere while an animation still runs.
 */
using Merge;
using static Merge.MergeNewPlayerGuideStep;

namespace Game.Tests.Merge;

/// <summary>The merge board's page by taps and drags, left and killed anywhere.</summary>
public sealed class ScreenTests() : HomeGame("mall 102 3, merge-boxes 1, merge-board 102 a3 a3 a1 a1 . . [a1]")
{
    private const string Enter = "tap DodOvavBtn, tap Face, until MergeMainDialog, wait 1.5";

    private static MergeManager Board => MergeManager.Instance;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    /// <summary>
    /// Pairs an act with the lesson step that must hold after it. With kill set, the game restarts
    /// and enters again after that check, so the next act has to work from what was saved. The
    /// third act first drags from 2 1 to 1 1 and then again from 2 1, which needs the first drag to
    /// have left the thing where it was.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_merges_are_taught_wherever_the_game_is_killed(bool kill)
    {
        (string Act, MergeNewPlayerGuideStep Then)[] steps =
        [
            ("wait 0", GiftBoxClick), ("tap Gift/Face", MergePair),
            ("merge-drag 2 1 1 1, merge-drag 2 1 2 2, until DodOvavUnlockFloorItemDialog, wait 1, tap Btn_Continue",
                Association),
            ("tap 180 300", SecondMergePair),
            ("merge-drag 2 3 2 4", Completed),
        ];
        StartAs("mall 101, merge-lesson");
        game.Play(Enter);
        foreach (var (act, then) in steps)
        {
            game.Play($"{act}, wait 4");
            Assert.Equal(then, Board.NewPlayerGuideStep);
            // Guide and keeper take turns: the guide shows before Completed, and the keeper speaks
            // from Completed on.
            Assert.Equal((then != Completed, then == Completed), (NewPlayerGuideUI.IsShowing, KeeperTalks()));
            if (!kill) continue;
            Restart();
            game.Play(Enter);
        }
        Assert.Equal((2, 2), (Board.GiftBoxCount, Mall.CurrentProgress));
        game.Play("tap BackButton");
        AssertInBuilding();
    }

    [Theory]
    [InlineData(375, 812)]
    [InlineData(450, 800)]
    public void The_board_has_most_of_the_width_and_the_shop_is_whole_in_a_window_of_any_shape(int width, int height)
    {
        // The window gets its shape before the page opens; what follows is measured in the page's
        // own coordinates, so the same limits serve both shapes.
        game.App.Screen.Fit(width, height);
        game.Play(Enter);
        var page = GameEntry.UI.GetForms<MergeMainDialog>().Single().Node.Find<MergeScreenFit>()!;
        var board = page.Table.Find<MergeBoardView>()!.Node.BoundsIn(page.Node);
        var aboveHubsBar = page.Table.BoundsIn(page.Node).Y - page.Node.Rect.Y - 82;
        Assert.InRange(board.Width / page.Node.Width, .75f, .9f);
        // The lower limit is -.1 and not 0 to leave room for rounding.
        Assert.InRange(aboveHubsBar, -.1f, 40);
        var shop = GameEntry.UI.GetForms<MergeMainDialog>().Single().Panel.Preview;
        Assert.Equal(page.Node.Rect.Max.Y, shop.Node.BoundsIn(page.Node).Max.Y, .1f);
        Assert.InRange(shop.Floor.TopBarMergeRect.BoundsIn(page.Node).Max.Y, 0, page.Node.Rect.Max.Y + .1f);
    }

    [Fact]
    public void From_home_a_new_player_gets_through_her_first_merges()
    {
        StartAs("level 40, mall-step 0, mall-lessons, merge-lesson");
        game.Play("until NewUserGuideUI, wait 1, tap DodOvavBtn");
        // The order of the names is the order of preference: Face/Gift is pressed only while none
        // of the names before it has a shown button that answers.
        Assert.True(TapOn(static () => IsOpen(UIFormType.MergeMainDialog), 400, "GetButton", "CloseButton", "Btn_Help",
            "Btn_Continue", "Face/Gift"));
        game.Play("wait 2, tap Gift/Face, wait 2, merge-drag 2 1 2 2, tap Btn_Continue, wait 2, tap 180 300, wait 1, "
            + "merge-drag 2 3 2 4, wait 1");
        Assert.Equal((Completed, 2), (Board.NewPlayerGuideStep, Mall.CurrentProgress));
        game.Play("tap BackButton");
        AssertInBuilding();
    }

    [Fact]
    public void Escape_takes_a_question_away_that_covers_the_middle_of_the_screen()
    {
        // Rows are written from the top down but counted from the bottom: a5* is in the second of
        // four rows, so the tap goes to row 2, column 1.
        game.Play("merge-board 102 [a1] / . a5* / . / .");
        game.Play($"{Enter}, merge-tap 2 1, until MergeBubbleDialog, wait 1, key Escape, wait .5");
        // Escape must close just the question; the merge page under it stays open.
        Assert.Equal((false, true), (IsOpen(UIFormType.MergeBubbleDialog), IsOpen(UIFormType.MergeMainDialog)));
    }

    [Fact]
    public void A_board_that_the_lesson_does_not_know_ends_it_for_good()
    {
        // The two a1 lie in row 0 instead of where the lesson expects its pair. Merging them still
        // completes the lesson and brings the progress to 2, and the one box is left untouched.
        StartAs("mall 101, merge-lesson, merge-board 101 a1 a1 . . . . [a1], merge-boxes 1");
        game.Play($"{Enter}, merge-drag 0 0 0 1, wait 3");
        Assert.Equal((Completed, 2, 1), (Board.NewPlayerGuideStep, Mall.CurrentProgress, Board.GiftBoxCount));
    }

    /// <summary>
    /// What a finished floor pays comes once, wherever the game is killed between the last merge and the building.
    /// </summary>
    [Fact]
    public void A_finished_floor_pays_once_and_opens_its_store()
    {
        const string Floor = "mall 101 7, merge-boxes 2, merge-board 101 a7 a7 c3 b4 d2 . [a1]";
        List<(int, int, int, int)> results = [];
        // Kills the game one tap later in each round: after 0 taps, after 1, and so on, until the
        // taps suffice to reach the building. That last round is recorded too, then the loop ends.
        for (var taps = 0; ; taps++)
        {
            StartAs(Floor);
            game.Play($"{Enter}, merge-drag 0 0 0 1, wait .1");
            var done = Finish(taps);
            Restart();
            if (!done)
            {
                game.Play(Enter);
                // After an early kill, entering the page again must be enough to carry on to the
                // building, here within 20 taps.
                Assert.True(Finish(20));
            }
            results.Add((Coins, Diamonds, Board.GiftBoxCount, Mall.Data!.PendingStoreOpeningFloorId));
            if (done) break;
        }
        // Guards the test itself: with too few rounds there would hardly have been a moment
        // between merge and building to be killed in.
        Assert.True(results.Count > 3);
        Assert.True(Coins > 300);
        // Coins, diamonds, boxes and the pending store must be equal in every round, so a reward
        // lost or paid twice at any kill point gives a second distinct entry.
        Assert.Single(results.Distinct());
        Assert.Equal(101, Mall.Data.PendingStoreOpeningFloorId);
    }

    [Theory]
    [InlineData(3, "+400 +60 x1")]
    [InlineData(8, "")]
    public void The_floors_reward_is_seen_beside_its_steps_until_the_last_is_done(int step, string amounts)
    {
        StartAs($"mall 102 {step}");
        game.Play(Enter);
        // Prizes that are not active in the tree are left out, so at step 8 the joined text is
        // empty.
        var prizes = GameEntry.UI.GetForms<MergeMainDialog>().Single().Panel.Steps.Prizes
            .Where(static prize => prize.Node.ActiveInTree);
        Assert.Equal(amounts, string.Join(' ', prizes.Select(static prize => prize.text1.Text)));
    }

    [Fact]
    public void Without_boxes_the_gift_leads_to_the_next_level()
    {
        Apply("merge-boxes 0");
        game.Play($"{Enter}, tap Gift/Face, until MergeGiftBoxGetDialog, tap Play, until LevelGoalDialog");
        Assert.False(IsOpen(UIFormType.MergeMainDialog) || IsOpen(UIFormType.DodOvavDialog));
    }

    /// <summary>
    /// The expected values show what the gift button takes first. With b1 in reserve the boxes stay
    /// at 2 and the reserve falls to 0; without it a box goes, 2 to 1; with neither, the dialog
    /// asks.
    /// </summary>
    [Theory]
    [InlineData("merge-boxes 2", 1, 0, false)]
    [InlineData("merge-boxes 2, merge-reserve b1", 2, 0, false)]
    [InlineData("merge-boxes 0", 0, 0, true)]
    public void The_gift_button_does_nothing_until_a_merge_has_come_to_rest(string waiting, int boxes, int aside,
        bool asks)
    {
        Apply($"merge-board 102 a6 a6 . . [a1], {waiting}");
        game.Play(Enter);
        var before = State();
        // The tap must come while the merge still moves, so the drag is made without waiting. The
        // state has to equal the one before it, and the same tap works a second later.
        DragOver(0, 1);
        game.Play("tap Gift/Face, wait .1");
        Assert.Equal(before, State());
        game.Play("wait 1, tap Gift/Face, wait .1");
        Assert.Equal((boxes, aside, asks), State());

        static (int Boxes, int Aside, bool Asks) State() => (Board.GiftBoxCount, Board.CurrentBoard!.ReserveItemCount,
            IsOpen(UIFormType.MergeGiftBoxGetDialog));
    }

    [Fact]
    public void The_pass_opens_over_nothing_that_a_quick_hand_has_opened()
    {
        // The merge of the two a2 makes the pass due, but the orders are tapped at once. The pass
        // must stay away while they are open and come after the next merge, that of the two b1.
        StartAs("mall 104 4, mall-pass-due, merge-board 104 a2 a2 b1 b1 . . [a1]");
        game.Play(Enter);
        DragOver(0, 1);
        Host.Tap(game.App.Shown("Orders/Face")!);
        Host.Run(2);
        Assert.Equal((true, false),
            (IsOpen(UIFormType.DodOvavOrderDialog), IsOpen(UIFormType.DodOvavMergePassDialog)));
        game.Play("key Escape, wait 1, merge-drag 0 2 0 3, until DodOvavMergePassDialog");
    }

    /// <summary>
    /// With leaves set to false the acts end with the page still open, so the back button must lead
    /// out.
    /// </summary>
    [Theory]
    [InlineData("tap DodOvavBtn, tap Face, key Escape")]
    [InlineData("tap DodOvavBtn, tap Face, wait .2, tap Face", false)]
    [InlineData(Enter + ", merge-drag 0 0 0 1, wait .2, key Escape, wait 3, key Escape, wait 3, key Escape")]
    public void The_player_is_never_held(string acts, bool leaves = true)
    {
        game.Play(acts);
        Host.Run(3);
        if (!leaves) game.Play("tap BackButton");
        AssertInBuilding();
    }

    private static bool KeeperTalks() => GameEntry.UI.GetForms<MergeMainDialog>().Single().Node.FindAll<FloorKeeper>()
        .Any(static keeper => keeper.Speech.ActiveInTree);

    /// <summary>Within the lowest row, by a hand that does not wait for what follows.</summary>
    private void DragOver(int from, int to)
    {
        var viewport = GameEntry.UI.GetForms<MergeMainDialog>().Single().Node.Find<MergeMainPanel>()!.Viewport;
        Host.Drag(PixelOf(from), PixelOf(to));

        // Aims at the middle of a cell in a grid of 7 by 6: column 3 gives 3.5 / 7, half the
        // width, and .5 / 6 is half a row above the lower edge.
        Vector2 PixelOf(int column) =>
            viewport.ToScreen(viewport.Rect.Lerp(new Vector2((column + .5f) / 7, .5f / 6)));
    }

    /// <summary>
    /// Goes home and back at the end, so the hub's buttons are also used and not just found
    /// enabled.
    /// </summary>
    private void AssertInBuilding()
    {
        Host.Run(1);
        Assert.False(IsOpen(UIFormType.MergeMainDialog));
        Assert.True(IsOpen(UIFormType.DodOvavDialog));
        Assert.True(UIManager.TryGetMainPageUI(out var hub) && hub.BottomInteractionEnabled);
        game.Play("tap HomeBtn, tap DodOvavBtn, wait .5");
    }

    /// <summary>Goes on by so many taps; true once the building shows the new store.</summary>
    private bool Finish(int taps) =>
        TapOn(static () => IsOpen(UIFormType.DodOvavDialog) && !IsOpen(UIFormType.MergeMainDialog), taps,
        "GetButton", "Open", "Btn_Continue", "Btn_Confirm");

    /// <summary>
    /// Presses at most the given number of buttons and gives up after 400 tries of .1 seconds. With
    /// taps at 2 it presses two, and when a third button answers it stops without pressing, as taps
    /// falls below 0. With 0 it therefore still waits for the first button, which puts a kill right
    /// before that tap.
    /// </summary>
    private bool TapOn(Func<bool> done, int taps, params string[] buttons)
    {
        for (var tries = 0; taps >= 0 && tries < 400; tries++)
        {
            // Time passes before the condition is checked, so a dialog that the last tap opened or
            // closed can settle first.
            Host.Run(.1f);
            if (done()) return true;
            if (buttons.SelectMany(game.App.AllShown).FirstOrDefault(Script.Answers) is not { } button) continue;
            if (taps-- > 0) Host.Tap(button);
        }
        return false;
    }
}
