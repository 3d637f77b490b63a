/*
 * Checks what surrounds the play of a level: the size of its cells, its clock, its goals at the
 * start, its seed, a level that cannot be built, and the bot that plays whole levels. Tests shape
 * a level from text and change its goals or limits before Start, which builds the scene from it.
 * Boards follow each other on one host, so two tests also check that a broken or abandoned one
 * leaves nothing behind.
 */
namespace Game.Tests.Board;

public sealed class SetupTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    /// <summary>
    /// Empty columns on both sides are trimmed, as in "#rrbgyrb#", which shows 7 cells; on one side
    /// only they count, as in "##rrbgyrb" with 9. A board of three columns still gets the room of
    /// 7.
    /// </summary>
    [Theory]
    [InlineData("rrbgyrb/gybrgyb", 7)]
    [InlineData("rrbgyrbgy/gybrgybrg", 9)]
    [InlineData("#rrbgyrb#/#gybrgyb#", 7)]
    [InlineData("##rrbgyrb/##gybrgyb", 9)]
    [InlineData("rrb/gyb", 7)]
    public void Cells_grow_until_the_board_fills_the_width(string rows, int cellsAcross)
    {
        var scene = board.Start(rows).Scene;
        float ScreenX(int column) => scene.mainCamera.WorldToScreen(scene.GetPosition(column, 0)).X;

        Assert.Equal(cellsAcross, (int)(board.App.Screen.Width / (ScreenX(1) - ScreenX(0))));
    }

    [Fact]
    public void The_bot_plays_every_tenth_level_to_its_end()
    {
        // Plays levels 3, 13, 23 and so on. The query is lazy, so the games run one after another
        // while Assert.None reads it, as the single board requires.
        var faults = Enumerable.Sequence(3, LevelConfigManager.LevelCircleIndex, 10)
            .SelectMany(level => new Bot(board.Start(level, seed: level), level)
                .PlayToEnd().Faults.Select(fault => $"Level {level}: {fault}"));

        Assert.None(faults);
    }

    /// <summary>
    /// In the third board the pair of g at x = 0 is the right choice: once gone, it lets the b
    /// above drop to the bottom, next to the iced b.
    /// </summary>
    [Theory]
    [InlineData("a colour bomb takes the commonest colour", "*oboo/ogogo/yoyog", 0, 0)]
    [InlineData("the last ice comes before a larger group", "rrbg/rryb1/gygb", 3, 2)]
    [InlineData("a partner is dropped beside the last ice", "bryy/grbg/gb1gr", 0, 2)]
    [InlineData("a striped piece that hits nothing is kept", "-bgy/rrbg/bygb1", 0, 1)]
    [InlineData("a striped piece is made in line with the last ice", "rrrrr/bgbgb/gbg1bg", 2, 0)]
    public void The_bot_plays_with_sense(string why, string rows, int x, int y)
    {
        var level = BoardText.Parse(rows);
        if (rows.Contains('1')) level.goals = [new CollectElementGoal { elementType = ElementType.Ice, amount = 1 }];

        var tap = new Bot(board.Start(level), seed: 1) { ErrorRate = 0 }.Choose();

        Assert.True(tap == new Cell(x, y), $"It taps {tap}, but {why}.");
    }

    [Fact]
    public void A_bot_that_overlooks_moves_finds_the_best_one_less_often()
    {
        board.Start("rrrrr/bbygg/ygbyb");
        int BestOf100(double sight)
        {
            var bot = new Bot(board, seed: 1) { ErrorRate = 0, Sight = sight };
            // Choosing does not play the move, so the same board can be asked 100 times. The best
            // group, five r, fills row 0.
            return Enumerable.Range(0, 100).Count(_ => bot.Choose() is { y: 0 });
        }

        Assert.Equal(100, BestOf100(sight: 1));
        Assert.InRange(BestOf100(sight: .4), 40, 80);
    }

    [Fact]
    public void A_seed_repeats_a_level_even_after_another_was_left_in_mid_explosion()
    {
        string Play() => $"{new Bot(board.Start(5, seed: 7), 7).PlayToEnd().Taps} {board.Text}";
        var first = Play();
        // A run without a tap would make the comparison below pass for nothing.
        Assert.False(first.StartsWith("0 "));

        board.Start("bgyr/r**b/gyrg").Tap(1, 1).Host.Run(.6f);

        Assert.Equal(first, Play());
        Assert.None(board.Faults());
    }

    [Theory]
    [InlineData("there is no HairDryer yet", 2)]
    [InlineData("3 cells make no 2 × 1 board", 3)]
    public void A_level_that_cannot_be_built_leads_home_and_costs_nothing(string why, int cells)
    {
        var level = BoardText.Parse("rr");
        // Three cells bring the complaint about the size, though they are hair dryers too.
        level.tiles = [.. Enumerable.Repeat(new SpecialBlockTile { type = SpecialBlockType.HairDryer }, cells)];
        ProxyManager.userProxy.SetReadyToMinusLive(false);

        Assert.Contains(why, Assert.Throws<InvalidOperationException>(() => board.Start(level)).Message);

        Assert.False(TileEntryManager.InTileGame);
        Assert.False(ProxyManager.userProxy.Model.ReadyToMinusLive);
        Assert.Equal(0, board.App.Store.GetInt("GameLeveChecker_IsInLevel"));
        Assert.Equal("..", board.Start("rr").Play(0, 0).Text);
    }

    [Fact]
    public void The_clock_of_a_time_level_runs_from_the_start_and_stands_in_a_pause_and_in_dialogs()
    {
        var level = BoardText.Parse("rr");
        level.limitType = LimitType.Time;
        level.levelType = LevelType.Bonus;
        level.limit = 62;
        var scene = board.Start(level).Scene;
        // Of the 62 seconds one is gone by the time Start returns.
        Assert.Equal("01:01", scene.gameUi.movesAmountText.Text);

        scene.PauseGame(true);
        board.Host.Run(5);
        Assert.Equal(61, scene.currentLimit);

        scene.PauseGame(false);
        scene.OpenQuitGameDialog();
        board.Host.Run(5);
        Assert.Equal(61, scene.currentLimit);

        GameEntry.UI.CloseUIForm(GameEntry.UI.GetForms<ExitGameDialog>().Single());
        // Sixty seconds leave one of the 61, so the game must still run here and end within the
        // next 3.
        board.Host.Run(60, frame: .25f);
        Assert.False(scene.IsGameFinish());
        Assert.True(board.Host.RunUntil(scene.IsGameFinish, 3));
    }

    [Fact]
    public void Gold_on_the_board_counts_towards_its_goal()
    {
        var level = BoardText.Parse("GG/rr");
        level.goals = [new CollectCollectableGoal { amount = 5 }];

        Assert.Equal(3, board.Start(level).Scene.remainCollectables.Count);
    }

    [Fact]
    public void The_largest_boards_fit_between_the_bars_of_every_window()
    {
        foreach (var rows in (int[])[8, 9, 10])
            foreach (var height in (int[])[1600, 1799, 1801, 1949, 2000])
            {
                var scene = board.Start(string.Join('/', Enumerable.Repeat("?????????", rows))).Scene;
                board.App.Screen.Fit(900, height);
                board.Host.Step();

                // Reaches from the centre of a corner cell to the outside of the frame. Two
                // opposite corners suffice, lower left and upper right, as the board and the room
                // are rectangles.
                var reach = new Vector2(MatchGameScene.tileW / 2 + BoardGround.FrameWidth);
                var room = scene.gameUi.boardArea;
                foreach (var corner in (Vector2[])[scene.GetPosition(0, rows - 1) - reach,
                    scene.GetPosition(8, 0) + reach])
                    Assert.True(room.Rect.Contains(scene.BoardToInterface(corner, room)),
                        $"{rows} rows at 900 × {height}");
            }
    }
}
