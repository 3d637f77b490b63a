/*
 * Checks what spreads over the board: clouds after a move, and monsters and cotton sent to a range
 * of cells. Cloud tests play moves and compare the board text, or wait for the level to be won;
 * the others call the scene directly and also watch how the goal's amount grows with what was
 * added. Start hands back the goal from the scene's own level for that purpose. The host is
 * shared, so a test starts its own board first.
 */
namespace Game.Tests.Resolve;

public sealed class SpreadingTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    private MatchGameScene Scene => board.Scene;

    // The letters are those of BoardText; the tap goes to the upper left.
    [Theory]
    [InlineData("a cloud grows to the left first", "rrbCg", "..CCg")]
    [InlineData("then to the right", "rrXCg", "..XCC")]
    [InlineData("but not over covers or gold", "rrXXXX/XXbvCGX/XXXXbX", "..XXXX/XXbvCGX/XXXXbX")]
    [InlineData("one that is shut in leaves it to another", "rrXCXCg", "..XCXCC")]
    [InlineData("none grows after one was hit", "rrCXCg", "...XCg")]
    public void Clouds_grow_after_a_move(string what, string before, string after)
    {
        // In the fourth case the cloud at 3 has X on both sides, so the one at 5 grows over g; in
        // the last, the tapped pair hits the cloud at 2 and the other stays as it is.
        board.Start(before).Tap(0, 0).Settle();
        Assert.Equal($"{what}: {after}", $"{what}: {board.Text}");
        Assert.None(board.Faults());
    }

    [Fact]
    public void A_cloud_maker_grows_one_cloud_where_it_points()
    {
        var level = BoardText.Parse("rrXbX/XXgyb/XXXrX");
        level.tiles[8] = new SpecialBlockTile
        {
            type = SpecialBlockType.CloudCreater, CloudCreaterDirection = (int)CloudCreaterDirectionType.Down
        };
        Assert.Equal("..XbX/XXgOb/XXXCX", board.Start(level).Tap(0, 0).Settle().Text);
    }

    [Fact]
    public void A_cloud_from_a_box_sits_out_one_move()
    {
        board.Start("rrXbbX.g");
        Scene.CreateCloud(6, 0, frombox: true);
        Assert.Equal("..XbbXCg", board.Play(0, 0).Text);
        Assert.Equal("..X..XCC", board.Tap(3, 0).Settle().Text);
    }

    [Fact]
    public void The_last_cloud_wins_a_level_of_clouds()
    {
        var level = BoardText.Parse("rrCXCgg");
        level.goals = [new DestroyAllCloudGoal()];
        board.Start(level).Play(0, 0);
        Assert.False(Scene.goalCompleted);
        board.Tap(5, 0);
        Assert.True(board.Host.RunUntil(() => Scene.goalCompleted, 2));
    }

    [Fact]
    public void A_cloud_does_not_grow_over_gold_that_falls_when_a_vine_has_let_other_gold_go()
    {
        // The tap breaks the vine, the lower gold leaves and the column drops by one, so gold
        // instead of b lies beside the cloud, which has nowhere left to grow.
        Assert.Equal(".XX/GCX/bXX/y..", board.Start("GXX/bCX/yXX/Gv_rr").Play(1, 3).Text);
        Assert.None(board.Faults());
    }

    [Fact]
    public void A_cloud_in_its_box_counts_until_it_is_cleared_too()
    {
        var level = BoardText.Parse("rr?bbg");
        level.goals = [new DestroyAllCloudGoal()];
        level.tiles[2] = new MovableBlockTile { type = MovableBlockType.LotionBox };
        board.Start(level);
        var left = Scene.gameUi.goalUi.Elements[0].amountText;
        Assert.Equal(("..Cbbg", "1"), (board.Play(0, 0).Text, left.Text));
        board.Tap(3, 0);
        Assert.True(board.Host.RunUntil(() => Scene.goalCompleted, 2));
    }

    [Fact]
    public void Monsters_take_their_cells_at_once_and_arrive_by_distance()
    {
        var goal = Start("bgvXrbg", new CollectCoverGoal { coverType = CoverType.Monster, amount = 1 });
        Scene.CreateMonster(new Cell(-1, 0), new Cell(4, 0), Vector2.Zero, .2f);
        // The range is cut at the board's edge, and the vine and X are passed over: cells 0, 3 and
        // 4 get a monster, and the amount rises from 1 to 4.
        Assert.Equal(("bmgvXrmbmg", 4), (board.Text, goal.amount));
        Scene.DestroyCovers(4, 0);
        Scene.PauseGame(true);
        board.Host.Run(1);
        Assert.Equal([0], Scene.monsters.Index().Where(cell => cell.Item.Alive()).Select(cell => cell.Index));
        Assert.False(Scene.CanCheckEnd());
        Assert.Equal([0, 3], board.Settle().Scene.monsters.Index().Where(cell => cell.Item.Alive())
            .Select(cell => cell.Index));
        Assert.True(Scene.CanCheckEnd());
    }

    [Fact]
    public void The_level_does_not_end_before_cotton_has_settled()
    {
        var goal = Start("bg1X.r", new CollectElementGoal { elementType = ElementType.Cotton });
        Scene.CreateCotton(new Cell(0, 0), new Cell(3, 0), Vector2.Zero);
        Scene.CheckEndGame();
        // Cotton takes the b and the empty cell but neither g1 nor X, which makes the amount 2.
        Assert.Equal(("bkg1X.kr", 2, false), (board.Settle().Text, goal.amount, Scene.goalCompleted));
    }

    private CountedGoal Start(string rows, CandyGoal goal)
    {
        var level = BoardText.Parse(rows);
        level.goals = [goal];
        return (CountedGoal)board.Start(level).Scene.level.goals[0];
    }
}
