/*
 * Checks what surrounds the board: goal counters, the mascot's mood, booster buttons, the settings
 * and the effects that fly over it. Most goal tests begin with StartWith, write totals straight
 * into the scene's gameState and then ask for an update, so no real moves are needed. The host is
 * shared through the fixture, so tests set stocks to exact values and wait until a toast has gone.
 * The last two tests look at a restart in the middle of effects and at a flight path.
 */
namespace Game.Tests.Level;

public sealed class HudTests(Boards boards) : IClassFixture<Boards>
{
    private const int LastNewPiece = 200;

    private readonly BoardHost board = boards.Host;

    private MatchGameScene Scene => board.Scene;

    private GameUi Hud => Scene.gameUi;

    /// <summary>
    /// Puts the one goal in place of the level's own and returns its counter. Each call starts a
    /// new board, so a counter from an earlier call no longer belongs to the running one.
    /// </summary>
    private GoalUiElement StartWith(CandyGoal goal, string rows = "rrb/gyb")
    {
        var level = BoardText.Parse(rows);
        level.goals = [goal];
        board.Start(level);
        return Hud.goalUi.Elements.Single();
    }

    [Fact]
    public void Every_kind_of_goal_has_a_picture_and_a_place()
    {
        var goals = Enumerable.Range(1, LastNewPiece)
            .Select(number => LevelConfigManager.Instance.LoadCandyLevelConfig(number).goals).ToList();
        // A level may not ask for more goals than there are wells to show them in.
        Assert.InRange(goals.Max(list => list.Count), 1, Hud.goalUi.wells.Length);
        Assert.DoesNotContain(goals.SelectMany(list => list).Select(goal => goal.Subject).Distinct(),
            kind => GoalUiElement.GetResourcesSprite(kind) is null);
    }

    [Fact]
    public void A_goal_counts_down_to_its_tick_and_opens_again_when_more_appears()
    {
        var goal = StartWith(new CollectCoverGoal { coverType = CoverType.Monster, amount = 3 });
        (string, bool, bool) After(int collected)
        {
            // Sets the total collected so far and does not add to it. A hidden number is returned
            // as empty text, so that a stale amount behind the tick is not taken for a shown one.
            Scene.gameState.collectedCovers[CoverType.Monster] = collected;
            Scene.UpdateGoals();
            return (goal.amountText.Node.Active ? goal.amountText.Text : "", goal.tickImage.Node.Active,
                Scene.GetFlag(Flag.CompletedGoals));
        }

        Assert.Equal(("2", false, false), After(1));
        Assert.Equal(("", true, true), After(3));
        // Two more monsters raise the goal from 3 to 5, so 3 collected leave 2, and both the tick
        // and the flag are taken back. At 9 the goal is met again, and the amount kept is capped
        // at 5.
        Scene.UpdateCoverGoal(CoverType.Monster, 2);
        Assert.Equal(("2", false, false), After(3));
        Assert.Equal(("", true, true), After(9));
        Assert.Equal(5, goal.currentAmount);
    }

    [Fact]
    public void What_goals_still_ask_for_adds_up_and_too_much_counts_for_none()
    {
        var level = BoardText.Parse("rrb/gyb");
        level.goals = [new CollectCandyGoal { candyType = CandyColor.Red, amount = 5 },
            new CollectCandyGoal { candyType = CandyColor.Blue, amount = 4 }, new CollectExtraDiamondGoal()];
        board.Start(level);
        // 5 red and 4 blue make 9; the diamond goal has no fixed amount and adds nothing to the
        // sum.
        Assert.Equal((9, true, false),
            (Hud.goalUi.GetAllSurplusAmount(), Hud.goalUi.HasExtraDiamondGoal(), Hud.goalUi.HasExtraCoinGoal()));

        Scene.gameState.collectedCandies[CandyColor.Red] = 7;
        Scene.gameState.collectedCandies[CandyColor.Blue] = 1;
        Scene.gameState.AddExtraDiamondCount(2);
        Hud.UpdateGoals(Scene.gameState);
        // Red has 7 of 5 and counts as 0, not as -2, so only the 3 missing blue ones remain.
        Assert.Equal(3, Hud.goalUi.GetAllSurplusAmount());
    }

    [Fact]
    public void Goals_begin_with_what_the_board_shows()
    {
        var floor = StartWith(new CollectElementGoal { elementType = ElementType.Floor, amount = 6 }, "r=r=b/gyb");
        // The counter shows what lies on the board and not the 6 of the goal. The update that
        // follows must not change it.
        Assert.Equal("4", floor.amountText.Text);
        Hud.UpdateGoals(Scene.gameState);
        Assert.Equal("4", floor.amountText.Text);
        Assert.Equal("2", StartWith(new DestroyAllCloudGoal(), "rrb/CCb").amountText.Text);
        Assert.Equal("0", StartWith(new CollectCoinGoal()).amountText.Text);
    }

    [Fact]
    public void A_met_goal_gets_its_tick_as_soon_as_no_more_of_its_kind_can_come()
    {
        var level = BoardText.Parse("rrb/gyb");
        // The cushion can still bring cotton, so the goal of 1 stays without a tick although 1 is
        // collected. Only when the piece is removed can no more come.
        level.tiles[0] = new MovableBlockTile { type = MovableBlockType.Cushion };
        level.goals = [new CollectElementGoal { elementType = ElementType.Cotton, amount = 1 }];
        board.Start(level).Scene.gameState.collectedElements[ElementType.Cotton] = 1;
        Scene.UpdateGoals();
        Assert.False(Hud.goalUi.Elements[0].tickImage.Node.Active);

        Scene.RemoveTile(Scene.tiles[0]!);
        Scene.UpdateGoals();
        Assert.True(Hud.goalUi.Elements[0].tickImage.Node.Active);
    }

    [Theory]
    [InlineData("rr1", ElementType.Ice, 1)]
    [InlineData("rr3", ElementType.Ice, 1)]
    [InlineData("rrW", ElementType.Lawn, 0)]
    [InlineData("rrw", ElementType.Lawn, 1)]
    public void Every_layer_of_ice_counts_and_lawn_only_when_it_is_gone(string rows, ElementType kind, int counted)
    {
        var goal = StartWith(new CollectElementGoal { elementType = kind, amount = 9 }, rows);
        board.Tap(0, 0);
        Assert.Equal((counted, counted > 0), (goal.currentAmount, goal.particle.IsPlaying));
    }

    [Fact]
    public void A_mood_lasts_its_time_unless_another_replaces_it()
    {
        board.Start("rrb");
        Hud.PlayDog(DogState.gaoxing);
        board.Host.Run(1);
        // Asking for the same mood again does not start its time anew: it still shows after 2
        // seconds and is over at 2.3, counted from the first call.
        Hud.PlayDog(DogState.gaoxing);
        board.Host.Run(1);
        Assert.Equal(DogState.gaoxing, Hud.mascot.curDogstate);
        board.Host.Run(.3f);
        Assert.Equal(DogState.Idle, Hud.mascot.curDogstate);
    }

    [Theory]
    [InlineData(7, 2, "Lv.8")]
    [InlineData(8, 2, "2")]
    [InlineData(8, 0, "+")]
    public void A_tool_shows_its_lock_or_its_stock_and_answers_a_tap(int level, int stock, string shown)
    {
        board.Start(BoardText.Parse("rrb"), number: level);
        // Adds the difference to the present stock, so the case has exactly its own number
        // whatever earlier tests have left.
        BoosterHelper.AddAmount(BoosterType.MagicWand, stock - BoosterHelper.GetStock(BoosterType.MagicWand), "test");
        EventManager.Instance.NotifyEvent(Constant.Event.CandyBoosterNumUpdate);
        var tool = Hud.BottomBtns.Single(button => button.boosterType == BoosterType.MagicWand);
        // Joins the button's labels and writes + for the sign that offers more, so one text covers
        // the lock, the stock and the empty stock.
        Assert.Equal(shown, string.Concat(tool.Node.FindAll<Label>().Select(label => label.Text))
            + (tool.moreGroup.Active ? "+" : ""));

        board.Host.Tap(tool.Node);
        // The toast has to appear exactly when the tool is locked; an open tool must not bring it.
        Assert.Equal(tool.IsLocked, UIManager.TryGetUIForm<GlobalToast>(UIFormType.GlobalToast, out var toast)
            && toast.txt.Text == "Opens at level 8.");
        // Waits for the toast to go, or the next case on the shared host would find it.
        board.Host.RunUntil(() => !UIManager.CheckHasUIForm(UIFormType.GlobalToast));
    }

    [Fact]
    public void The_settings_hold_the_board_keep_their_switches_and_lead_out()
    {
        var top = board.Start("rrb").Scene.topBarUI;
        void Press(Button button)
        {
            board.Host.Tap(button.Node);
            board.Host.Run(.5f);
        }

        Press(top.settingBtn);
        Press(top.musicBtn);
        // With the page open, a tap on the board only shuts the page. The pair rr would have
        // matched, so the unchanged text proves that the tap was held back.
        board.Play(0, 0);
        Assert.Equal(("rrb", false), (board.Text, top.settingPage.Active));

        Press(top.settingBtn);
        // The music switch that was pressed has kept its state through closing and opening, and
        // sound was not touched.
        Assert.Equal((false, true), (top.soundClose.Active, top.musicClose.Active));
        Assert.True(GameEntry.Setting.GetBool(Constant.Setting.MusicMuted));
        Press(top.leaveBtn);
        Assert.True(UIManager.CheckHasUIForm(UIFormType.QuitGameDialog));
    }

    [Fact]
    public void Nothing_of_one_try_is_seen_in_the_next()
    {
        board.Start("rrb");
        Hud.DoOutOfMovesAnima();
        Scene.topBarUI.StartDark(1);
        // These callbacks belong to a board that is replaced before they are due, so a call to
        // either one fails the test.
        Hud.BomberPlane(() => Assert.Fail("The plane belongs to the last try."));
        Scene.PlayAddStepsAndBoosterAnimation([BoosterType.BoardColorBomb], 5,
            () => Assert.Fail("The moves belong to the last try."));
        board.Host.Run(.1f);

        // Three seconds give the old effects time to strike, if any had survived the new start.
        board.Start("ggb").Host.Run(3);
        Assert.Equal((false, false, 0),
            (Hud.Untouch, Scene.topBarUI.colorBombMask.Node.Active, Hud.boosterFlyParent.ChildCount));
        Assert.Equal("ggb", board.Text);
        Assert.None(board.Faults());
    }

    [Fact]
    public void An_icon_that_flies_straight_up_does_not_bend() =>
        Assert.Equal(50, FlightLook.Named("level-gift").Way(new(50, 10), new(50, 300))(.5f).X);
}
