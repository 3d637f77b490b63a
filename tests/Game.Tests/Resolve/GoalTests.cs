/*
 * Checks how goals are counted, and how curtains, gold and the end of a level depend on that. A
 * test writes a small board as text, Start or Level turns it into a level with the given goals,
 * and a tap sets off pieces whose arrival may raise the number in the panel. Flag.UpdateGoals
 * counts the flights still pending, so tests read it to tell pieces under way from those that have
 * arrived. The host is shared through the class fixture, so a test has to start its own board
 * before it looks at the scene.
 */
using Game.Tests.Board;

namespace Game.Tests.Resolve;

public sealed class GoalTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    private MatchGameScene Scene => board.Scene;

    private GoalUiElement Shown => Scene.gameUi.goalUi.Elements[0];

    private static CollectCandyGoal Red(int amount) => new() { candyType = CandyColor.Red, amount = amount };

    private static CollectCollectableGoal Gold(int amount) => new() { amount = amount };

    [Theory]
    [InlineData("rrr", 3)]
    [InlineData("r1r1r1", 1)]
    public void The_level_is_won_when_the_last_piece_has_reached_the_panel(string rows, int amount)
    {
        Start(rows, Red(amount)).Tap(0, 0);
        // Something else may be counted meanwhile.
        Scene.UpdateGoals();
        // Three flights are pending and the panel still shows 0, though UpdateGoals was called. Of
        // the three pieces in the second case only one is asked for, and the number below ends at
        // 1, not 3.
        Assert.Equal((3, 0), (Scene.GetFlagCount(Flag.UpdateGoals), Shown.currentAmount));
        board.Host.RunUntil(() => Scene.goalCompleted || !Scene.GetFlag(Flag.UpdateGoals), 3);
        Assert.Equal((true, false, amount),
            (Scene.goalCompleted, Scene.GetFlag(Flag.UpdateGoals), Shown.currentAmount));
    }

    [Fact]
    public void Ice_counts_without_a_flight()
    {
        Start("r1r2", new CollectElementGoal { elementType = ElementType.Ice, amount = 9 }).Tap(0, 0);
        Assert.Equal((false, 2), (Scene.GetFlag(Flag.UpdateGoals), Shown.currentAmount));
    }

    [Theory]
    [InlineData("rrv", CoverType.Vine)]
    [InlineData("rrbl", CoverType.Lotion)]
    [InlineData("rmr", CoverType.Monster)]
    [InlineData("rrG", SpecialBlockType.Snow)]
    [InlineData("rrG", SpecialBlockType.Statue)]
    [InlineData("rrC", SpecialBlockType.Cloud)]
    [InlineData("rr=b", ElementType.Floor)]
    public void Play_ends_with_the_tap_that_meets_the_last_goal(string rows, Enum kind)
    {
        var level = ObstacleTests.Level($"{kind}", rows);
        level.goals =
        [
            kind switch
            {
                CoverType cover => new CollectCoverGoal { coverType = cover, amount = 1 },
                ElementType element => new CollectElementGoal { elementType = element, amount = 2 },
                SpecialBlockType.Cloud => new DestroyAllCloudGoal(),
                _ => new CollectSpecialBlockGoal { specialBlockType = (SpecialBlockType)kind, amount = 1 },
            },
        ];
        board.Start(level).Tap(0, 0);
        Assert.True(Scene.GetFlag(Flag.CompletedGoals));
        board.Host.RunUntil(() => Scene.goalCompleted, 3);
        Assert.True(Scene.goalCompleted);
    }

    [Theory]
    [InlineData("on a collector above other pieces", "Gb/r_r/gy", 1, "../.b/gy", 1)]
    [InlineData("lowest in its column, walls aside", "Gb/rr/Xy", 1, "../.b/Xy", 1)]
    [InlineData("one after the other", "Gb/Gg/r_r", 2, "../.b/.g", 2)]
    public void Gold_leaves_the_board(string what, string before, int row, string after, int collected)
    {
        // Nine is more than the board holds, which keeps the level open while the gold leaves. In
        // the first case the gold drops into the cleared collector cell at row 1 and goes from
        // there, though g still lies below.
        Start(before, Gold(9)).Tap(0, row).Settle();
        Assert.Equal($"{what}: {after}", $"{what}: {board.Text}");
        Assert.Equal(collected, Shown.currentAmount);
        Assert.None(board.Faults());
    }

    [Fact]
    public void Gold_over_a_cell_that_was_just_cleared_falls_before_it_leaves()
    {
        // The cell below is empty, yet the gold is not at its lowest place until gravity has run,
        // so this check must leave it alone.
        Start("G/.", Gold(1)).Scene.CheckCollectables();
        Assert.Equal("G/.", board.Text);

        Scene.ApplyGravity();
        Assert.Equal("./.", board.Rest().Text);
        Assert.None(board.Faults());
    }

    [Theory]
    [InlineData("Gb/r_r")]
    [InlineData("Gb/rr")]
    public void Gold_that_no_goal_wants_does_not_hold_up_the_end_of_the_level(string rows)
    {
        Start(rows).Tap(0, 1).Settle();
        Assert.Equal("../.b", board.Text);
        Assert.None(board.Faults());
    }

    [Fact]
    public void Missing_gold_comes_with_the_move_after_it_was_missed()
    {
        var level = Level("r^r^b^b^/XXgy", Gold(1));
        level.collectableChance = -1;
        board.Start(level).Play(0, 0);
        // The first move brings only candies into the two cleared cells; the gold comes with the
        // second, into one of the cells just cleared, and uses up remainCollectables.
        Assert.Equal("ppbb/XXgy", board.Text);
        Assert.Equal("ppGp/XXgy", board.Play(2, 0).Text);
        Assert.Empty(Scene.remainCollectables);
    }

    [Fact]
    public void The_highest_curtain_takes_what_it_needs_and_opens()
    {
        var level = Level("rrr/bgy/...", Red(9));
        Hang(level, 3, count: 5, height: 1);
        Hang(level, 4, count: 2, height: 2);
        board.Start(level).Tap(0, 0);
        // The curtain of height 2 is served first: it takes two of the three reds, 2 to 0, and the
        // other goes from 5 to 4. The counts are read right after the tap, before the board has
        // settled.
        Assert.Equal([4, 0], Scene.curtains.Select(curtain => curtain.fakeRemainCount));
        Assert.False(Scene.GetFlag(Flag.UpdateGoals));
        Assert.Equal((".../b../.gy", 3), (board.Settle(2).Text, Shown.currentAmount));
        Assert.None(board.Faults());
    }

    [Theory]
    [InlineData("the curtain that lifts frees the gold", "Grr/._XX", 1, 0)]
    [InlineData("the line that a fly piece drops breaks the ice", "f-rXXXXb1b1b1", 0, null)]
    public void What_the_last_move_has_begun_still_wins_the_level(string what, string rows, int x, int? curtain)
    {
        var level = curtain is null
            ? Level(rows, Red(1), new CollectElementGoal { elementType = ElementType.Ice, amount = 3 })
            : Level(rows, Gold(1));
        level.limit = 1;
        if (curtain is { } index) Hang(level, index, count: 2, height: 1);

        board.Start(level).Tap(x, 0).Host.RunUntil(() => Scene.goalCompleted || Scene.CurrentPopUpCount() > 0, 8);

        Assert.Equal((what, true), (what, Scene.goalCompleted));
    }

    [Fact]
    public void A_board_whose_curtain_is_about_to_lift_is_not_dealt_anew()
    {
        var level = Level("rrXb/XXX./XXgb", Red(9));
        Hang(level, 3, count: 2, height: 1);

        // The lifted curtain lets the blue piece of column 3 fall onto the other one, which makes
        // the only pair. Until then no two neighbours match, and a reshuffle would show as moved
        // letters.
        board.Start(level).Tap(0, 0).Host.Run(4);

        Assert.Equal("..X./XXXb/XXgb", board.Text);
    }

    [Fact]
    public void A_candy_that_a_curtain_counts_at_once_is_not_sent_for_again()
    {
        var level = Level("rrr/bXX", Red(9));
        Hang(level, 3, count: 2, height: 1);
        board.Start(level);
        Assert.True(Scene.TargetCurtainActionWithoutAnim(Scene.tiles[0]));
        board.Tap(0, 0);
        Assert.Equal(2, Scene.GetFlagCount(Flag.UpdateGoals));
    }

    [Theory]
    [InlineData("*-rrrrrrX")]
    [InlineData("*rrrrrrX")]
    public void What_a_colour_bomb_feeds_to_a_curtain_counts_for_its_goal_as_well(string row)
    {
        var level = Level(row, Red(99));
        // A letter is a cell in these rows, so Length - 1 is the last one. The curtain there needs
        // 4 of the 6 reds, and the goal still counts 6.
        Hang(level, row.Length - 1, count: 4, height: 1);
        Assert.None(board.Start(level).Play(0, 0).Faults());
        Assert.Equal((6, 0), (Scene.gameState.collectedCandies[CandyColor.Red], Scene.curtains[0].remainCount));
    }

    [Fact]
    public void In_the_bonus_phase_each_cell_pays_for_its_first_special_piece()
    {
        board.Start("-@XXXrr");
        Scene.SetFlag(Flag.AwardBooster, true);
        Scene.ExplodeTiles(new ExplosionData { tilePos = new Cell(0, 0) });
        board.Host.Run(1);
        Scene.ExplodeTiles(new ExplosionData { tiles = [Scene.CreateWrappedTile(0, 0)] });
        board.Host.Run(3);
        // Two payments only: the wrapped piece put into cell 0 later adds none, as a special piece
        // has already paid there.
        Assert.Equal(5 + 6, Scene.gameState.collectedDroppableBlocks[DroppableBlockType.Diamond]);
    }

    [Fact]
    public void Nothing_stirs_under_a_curtain()
    {
        var level = Level("b$gv-/bbbX");
        Hang(level, 1, count: 9, height: 1);
        Hang(level, 2, count: 9, height: 1);
        board.Start(level).Scene.guideCompose = true;
        // Both curtains want red and the board has none, so they stay shut. The blue group and the
        // '-' in the top row go, while $ and the g under its vine keep their cells.
        Assert.Equal(".$gv./.-.X", board.Play(1, 1).Play(3, 0).Text);
    }

    [Fact]
    public void Nothing_that_is_on_its_way_reaches_the_next_try()
    {
        var level = Level("Gbg/r_rr/yXX", Red(3), Gold(1));
        Hang(level, 6, count: 1, height: 1);
        board.Start(level).Tap(1, 1);
        Scene.CreateMonster(new Cell(0, 0), new Cell(2, 2), Vector2.One, 1);
        board.Host.Run(.15f);
        // Makes sure that three are still pending, or the restart would have nothing to drop.
        Assert.Equal(3, Scene.GetFlagCount(Flag.UpdateGoals));

        LevelConfigManager.Instance.Provide(1, Level("Gbg/ryy/yXX", Red(3), Gold(1)));
        Scene.DelayStartGame();
        board.Host.Run(2);
        Assert.Equal("Gbg/ryy/yXX", board.Text);
        Assert.All(Scene.gameUi.goalUi.Elements, element => Assert.Equal(0, element.currentAmount));
        Assert.False(Scene.gameUi.Node.Descendant(nameof(GoalFlights)).Alive());
        Assert.None(board.Faults());
    }

    private static CandyLevel Level(string rows, params List<CandyGoal> goals)
    {
        var level = BoardText.Parse(rows);
        if (goals.Count > 0) level.goals = goals;
        return level;
    }

    private BoardHost Start(string rows, params List<CandyGoal> goals) => board.Start(Level(rows, goals));

    /// <summary>
    /// Covers one cell with a curtain that takes red pieces. The index runs row by row, the cell
    /// must exist, and the call has to come before the level is started.
    /// </summary>
    internal static void Hang(CandyLevel level, int index, int count, int height)
    {
        level.tiles[index]!.topCoverType = TopCoverType.Curtain;
        level.curtainDatas.Add(new CurtainData
        {
            curtainColor = CandyColor.Red, curtainCollectCount = count, curtainLevel = height, curtainIndex = [index]
        });
    }
}
