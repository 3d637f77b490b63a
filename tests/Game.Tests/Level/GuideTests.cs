/*
 * Plays the lessons of levels on a shared board and checks that they can be followed, skipped,
 * repeated and announced. The usual path is Start, then TakeTool if the lesson hands out a
 * booster, then NextStep and Obey in turn until NextStep gives null. AssertNothingIsLeft then
 * looks for highlights and tints that stayed behind. The other tests cover single boards whose
 * first taps must keep obstacles whole, and the dark layer that lets taps through its holes.
 */
namespace Game.Tests.Level;

public sealed class GuideTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    private MatchGameScene Scene => board.Scene;

    private MatchGuideManager Guide => Scene.guideManager;

    private void Start(int level)
    {
        // Forgets that the lesson was seen and marks both hard-level tips as shown, so that the
        // lesson opens and no tip stands before it. The store outlives a single board, so this has
        // to be set on each start.
        board.App.Store.SetInt(MatchGuideManager.SAVE_GUIDE_PARAM + level, 0);
        GameEntry.Setting.SetBool("HasShownHardLevelTipPopup", true);
        GameEntry.Setting.SetBool("HasShownSuperHardLevelTipPopup", true);
        board.Start(level, withLesson: true);
    }

    /// <summary>Waits until the player is asked something, or is free to play.</summary>
    private GuideStepData? NextStep()
    {
        // A step is returned for as long as it is current, so a second call without Obey gives the
        // same one. Null means that the lesson is over or never began. Ending neither way within
        // 10 fails the test.
        Assert.True(board.Host.RunUntil(() => Guide.currentStepData is not null || !Scene.GetFlag(Flag.OnCandyGuide),
            10), "The lesson hangs.");
        return Guide.currentStepData;
    }

    private void TapCell(int index) => board.Tap(Scene.GetXYByIndex(index).x, Scene.GetXYByIndex(index).y);

    private void Obey(GuideStepData step)
    {
        // A step that wants a tap is obeyed on its named cell. The others only show text and go on
        // by the continue button, which gets a second to appear before it is tapped.
        if (step.WantsTap)
        {
            TapCell(step.swapTileIndexA);
            return;
        }
        board.Host.Run(1);
        board.Host.Tap(Guide.candyGuideTips!.continueBtnObj.Node);
    }

    /// <summary>
    /// Taps the booster to which the tool dialog points. It has to come before the first NextStep,
    /// because the lesson's steps follow only after the tool is in hand.
    /// </summary>
    private void TakeTool()
    {
        board.Host.Run(1);
        Assert.True(UIManager.TryGetUIForm<BoosterUseGuideDialog>(UIFormType.BoosterUseGuideDialog, out var lesson));
        board.Host.Tap(lesson.targetButton.Node);
    }

    private void AssertNothingIsLeft()
    {
        Assert.None(board.Rest().Faults());
        // Cells are lifted to the highlight layer and tinted while a step points at them. Hidden
        // tints are searched too, but only active ones count as left over.
        Assert.DoesNotContain(Scene.tilePool.Node.Tree(), node => node.Layer == Layers.HighLight);
        Assert.DoesNotContain(Scene.tilePool.Node.FindAll<MaskColorGraphic>(withHidden: true), tint => tint.IsActive);
    }

    [Fact]
    public void Every_lesson_of_a_playable_level_can_be_followed_to_its_end()
    {
        var lessons = Guide.realGuideDatas.ToDictionary(lesson => lesson.id);
        for (var level = 1; level <= lessons.Keys.Max(); level++)
        {
            // A level names its lesson by guideID, so levels without one are passed over, as are
            // those for which MissingIn reports something.
            if (!lessons.TryGetValue(LevelConfigManager.Instance.LoadCandyLevelConfig(level).guideID, out var lesson)
                || board.MissingIn(level).Count > 0)
                continue;
            Start(level);
            if (lesson.Tool is not null) TakeTool();
            foreach (var step in lesson.steps)
            {
                // Compares with the step that is due in the list, so a step that the game skips is
                // noticed by its text.
                Assert.True(step == NextStep(), $"Level {level} leaves out \"{step.guideTips}\"");
                Obey(step);
            }
            Assert.True(NextStep() is null, $"Level {level} goes on.");
            AssertNothingIsLeft();
        }
    }

    [Theory]
    [InlineData(8, BoosterType.MagicWand)]
    [InlineData(10, BoosterType.Lollipop)]
    [InlineData(14, BoosterType.Switch)]
    [InlineData(17, BoosterType.Bomb)]
    [InlineData(21, BoosterType.ColorBomb)]
    public void A_tools_lesson_hands_it_out_and_keeps_it_in_hand_until_it_is_used(int number, BoosterType tool)
    {
        var level = BoardText.Parse(string.Join('/', Enumerable.Repeat("rbgyrbgyr", 9)));
        level.guideID = number;
        // The board is provided under a number of its own, such as 908 for lesson 8, so the level
        // that really has this number stays as it is.
        LevelConfigManager.Instance.Provide(900 + number, level);
        // Adding the negative stock brings it to zero, so the 3 found below can only come from the
        // lesson.
        BoosterHelper.AddAmount(tool, -BoosterHelper.GetStock(tool), "test");
        Start(900 + number);
        var moves = Scene.currentLimit;
        TakeTool();
        var step = NextStep()!;
        // Neither a wrong cell nor a tap beside the board may put the tool away or use it up.
        TapCell(1);
        board.Host.Tap(Scene.gameUi.movesPanel);
        Assert.Equal((tool, 3), (Scene.currentBoosterButton!.boosterType, BoosterHelper.GetStock(tool)));

        Obey(step);
        Assert.Null(NextStep());
        AssertNothingIsLeft();
        // The use costs one of the three tools and no move, and the text has a . on the board
        // afterwards.
        Assert.Equal((2, moves, true), (BoosterHelper.GetStock(tool), Scene.currentLimit, board.Text.Contains('.')));
        Assert.Equal(number, LevelRewardProcessManager.Instance.GetBoosterUnlockLevel(tool));
    }

    [Fact]
    public void A_text_about_a_corner_of_the_board_keeps_its_tail()
    {
        const float RoundCorner = 27;
        Start(8);
        TakeTool();
        NextStep();
        board.Host.Run(1);
        var lesson = Guide.candyGuideTips!;
        // Both are measured in the dialog's own space. The tail must stand right of the rounded
        // corner and not beyond the middle, which proves that it leans towards the corner of the
        // board without leaving the box.
        var (tail, box) = (lesson.tail.BoundsIn(lesson.dialogTrans), lesson.dialogTrans.Rect);
        Assert.True(lesson.tail.Active);
        Assert.InRange(tail.X, box.X + RoundCorner, box.Center.X);
        Guide.EndGuide(true);
    }

    [Theory]
    [InlineData(65, 40)]
    [InlineData(68, 29)]
    public void The_frame_goes_on_below_a_lit_cover_that_joins_the_next_cell(int level, int cell)
    {
        Start(level);
        NextStep();
        board.Host.Run(1);
        // Half a tile below the cell's position lies the border to the next cell, where the frame
        // has to run.
        var below = Scene.tilePositions[cell] - new Vector2(0, MatchGameScene.tileH / 2);
        var at = Scene.mainCamera.WorldToScreen(below);
        using var image = board.Host.Draw();
        using var pixels = SkiaSharp.SKBitmap.FromImage(image);
        // Screen heights count from the bottom and bitmap rows from the top, so the row is turned
        // round.
        var line = pixels.GetPixel((int)at.X, pixels.Height - (int)at.Y);
        Assert.True(line is { Red: > 240, Green: > 210, Blue: < 140 }, $"{line}");
        Guide.EndGuide(true);
    }

    [Fact]
    public void The_tap_that_takes_cotton_away_touches_no_cushion()
    {
        for (var seed = 1; seed <= 10; seed++)
        {
            board.Start(30, seed);
            var cotton = Scene.cotton.Count(static patch => patch.Alive());
            board.Play(4, 6);
            Assert.Equal(5, Scene.tiles.Count(static piece => piece is Cushion { type: MovableBlockType.Cushion }));
            // At least one patch must go, hence the upper bound of one less than before, while the
            // assertion above keeps the five cushions untouched.
            Assert.InRange(Scene.cotton.Count(static patch => patch.Alive()), 0, cotton - 1);
        }
    }

    [Fact]
    public void The_tap_that_shakes_the_cans_empties_none()
    {
        // With the last seeds, pieces at the board's edges match what is tapped.
        foreach (var seed in (int[])[1, 2, 3, 4, 5, 6, 74, 229])
        {
            board.Start(48, seed);
            board.Play(4, 5);
            // Both states count here, so the nine cans must still be there. The next assertion
            // wants at least one in the second state, which proves that the tap reached them.
            Assert.Equal(9, Scene.tiles.Count(static piece =>
                piece is MovableBlock { type: MovableBlockType.Juice1 or MovableBlockType.Juice2 }));
            Assert.Contains(Scene.tiles, static piece => piece is MovableBlock { type: MovableBlockType.Juice2 });
        }
    }

    [Fact]
    public void A_skipped_lesson_puts_its_tool_back()
    {
        Start(8);
        TakeTool();
        NextStep();
        Guide.EndGuide(true);
        Assert.False(Scene.GetFlag(Flag.OnBoosterMode));
    }

    [Fact]
    public void Only_the_named_cell_answers_and_only_once()
    {
        Start(2);
        var moves = Scene.currentLimit;
        // This tap comes before the lesson asks for anything and the next one hits another cell;
        // neither may cost a move.
        TapCell(35);
        NextStep();
        TapCell(27);
        Assert.Equal(moves, Scene.currentLimit);

        // Of thirty quick taps on the named cell only one may count: one move is gone and the
        // lesson stands at step 1.
        for (var tap = 0; tap < 30; tap++) TapCell(35);
        NextStep();
        Assert.Equal((moves - 1, 1), (Scene.currentLimit, Guide.stepIndex));
        // Without the row separators, the position in the text is the same as the cell's index.
        Assert.Equal('-', board.Text.Replace("/", "")[35]);
    }

    [Fact]
    public void A_lesson_comes_again_until_it_has_been_seen_to_its_end()
    {
        Start(3);
        NextStep();
        // Calls the board directly, because the helper Start would wipe the mark that this test is
        // about. The first lesson was broken off and so comes again; once obeyed, it does not.
        board.Start(3, withLesson: true);
        Obey(NextStep()!);
        Assert.Null(NextStep());

        board.Start(3, withLesson: true);
        Assert.Null(NextStep());
        // Asking for a next step after the end must do no harm and light nothing.
        Guide.NextGuide();
        AssertNothingIsLeft();
    }

    [Fact]
    public void Settings_that_were_opened_first_do_not_hold_the_lesson()
    {
        Start(3);
        Scene.topBarUI.OnSettingBtnClick();
        Obey(NextStep()!);
        Assert.Null(NextStep());
    }

    [Fact]
    public void A_tap_that_the_board_would_not_answer_is_not_asked_for()
    {
        var level = BoardText.Parse("rrbgbgb/bgybyry/gbgrbgb/ryrbyry");
        level.guideID = 1;
        LevelConfigManager.Instance.Provide(900, level);
        Start(900);
        NextStep();
        // The first step's tap would find no answer on this board, so the lesson begins with the
        // second step, index 1.
        Assert.Equal(1, Guide.stepIndex);
    }

    [Fact]
    public void The_first_hard_level_is_announced_once_and_before_its_lesson()
    {
        Start(12);
        // The helper has just marked the tip as shown, so the mark is taken back and the level is
        // started again.
        GameEntry.Setting.SetBool("HasShownHardLevelTipPopup", false);
        board.Start(12, withLesson: true).Host.Run(3);
        Assert.False(Guide.inGuide);
        Assert.True(UIManager.TryGetUIForm<FirstHardLevelTipDialog>(UIFormType.FirstHardLevelTipDialog, out var tip));
        Assert.True(FirstTimes.IsOver("HasShownHardLevelTipPopup"));
        board.Host.Tap(tip.tapToContinue.Node);
        Assert.NotNull(NextStep());

        // The tip is now marked as seen, so the lesson comes up without a tap to dismiss anything.
        board.Start(12, withLesson: true);
        Assert.NotNull(NextStep());
    }

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(19.5f, 9.5f, false)]
    [InlineData(21, 5, true)]
    [InlineData(-30, -21, false)]
    [InlineData(-21, -21, true)]
    public void The_darkness_takes_taps_except_in_its_holes(float x, float y, bool taken)
    {
        var canvas = new Node("Dark").Add<Canvas>();
        var dark = canvas.Node.Add<MultiRect>();
        dark.AddRect(new Box(-1, -1, 21, 11));
        dark.SetFirstCircle(new Vector2(21, 5), 10);
        dark.SetFirstCircle(new Vector2(-30), 10);
        List<Graphic> hits = [];
        board.App.DrawList.At(canvas.Node.ToScreen(new Vector2(x, y)), hits);
        Assert.Equal(taken, hits.Contains(dark));
        canvas.Node.Destroy();
    }
}
