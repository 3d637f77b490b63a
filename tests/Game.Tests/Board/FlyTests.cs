/*
 * Checks where flying pieces and the bomber plane go. The scene scores the cells by the level's
 * goals, picks a target and books it, so that several fliers in the air do not all make for one
 * cell; the flight then lands there or turns to another. Some tests ask for targets directly and
 * raise the FlyCandyFlying count by hand to make bookings last, others let a real flight run to
 * its end.
 */
namespace Game.Tests.Board;

public sealed class FlyTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    /// <summary>
    /// The goal decides which cells are worth flying to. Any word without a case of its own, such
    /// as "red", gives a goal for red candies; the amount of 99 is more than these small boards
    /// hold.
    /// </summary>
    private MatchGameScene Start(string rows, string goal = "ice")
    {
        var level = BoardText.Parse(rows);
        level.goals.Add(goal switch
        {
            "ice" => new CollectElementGoal { elementType = ElementType.Ice, amount = 99 },
            "floor" => new CollectElementGoal { elementType = ElementType.Floor, amount = 99 },
            "gold" => new CollectCollectableGoal { amount = 1 },
            "monster" => new CollectCoverGoal { coverType = CoverType.Monster, amount = 99 },
            "cloud" => new DestroyAllCloudGoal(),
            _ => new CollectCandyGoal { candyType = CandyColor.Red, amount = 99 },
        });
        return board.Start(level).Scene;
    }

    // The scores are hexadecimal, one a cell.
    [Theory]
    [InlineData("r-b.X#", "red", "A55300")]
    [InlineData("r1b3.2gw", "ice", "FFF5")]
    [InlineData("Gb/rg/y_b", "gold", "05F5F5")]
    [InlineData("rm.mb", "monster", "F55")]
    [InlineData("Cr", "cloud", "F5")]
    [InlineData("r=b.", "floor", "555")]
    [InlineData("r=b.", "floor", "F53", FlyMovement.MovementType.WithWrapped)]
    [InlineData("r=bX", "floor", "5F0", FlyMovement.MovementType.WithWrapped, true)]
    public void Cells_are_scored_by_what_the_level_needs(
        string rows, string goal, string scores, FlyMovement.MovementType movement = FlyMovement.MovementType.SingleFly,
        bool floorEffect = false) =>
        Assert.Equal(scores, string.Concat(Start(rows, goal).GetBoardPriorityList(movement, floorEffect)
            .Select(score => $"{(int)score:X}")));

    [Fact]
    public void A_cell_is_booked_as_often_as_it_needs_hits_while_pieces_fly()
    {
        var scene = Start("r3bX");
        // Nothing is flying, so asking does not use a cell up: five calls give the same one.
        Assert.All(Enumerable.Range(0, 5), _ => Assert.Equal(0, scene.FindBestFlyingDst(false).x));

        scene.AddFlagCount(Flag.FlyCandyFlying);

        // With a flier in the air the cell with 3 layers is given twice more, then its neighbour,
        // and then -1, as nothing is left to book.
        Assert.Equal([0, 0, 1, -1], Enumerable.Range(0, 4).Select(_ => scene.FindBestFlyingDst(false).x));
    }

    /// <summary>
    /// A bare object over several cells, just enough for the scene to group them and to know their
    /// middle; it ignores the end of gravity.
    /// </summary>
    private sealed record Wide(IReadOnlyList<Tile> Tiles, Vector2? CenterPointPos) : IMultiTile
    {
        public bool Contains(Tile tile) => Tiles.Contains(tile);

        public void OnGravityEnd() { }

        public void OnTerminusGravityEnd(OperationType operationType) { }
    }

    [Fact]
    public void An_object_over_several_cells_counts_once_shares_its_bookings_and_is_hit_in_its_middle()
    {
        var scene = Start("b1y1b1/y1b1y");
        // Row 0 has three cells with a layer and row 1 two. As the object joins the first three
        // into one, row 1 wins by two to one.
        scene.multiTiles.Add(new Wide([.. scene.tiles[..3].OfType<Tile>()], Vector2.One));
        Assert.Equal(1, scene.FindBestFlyingDstForHorizontalStriped(false).y);

        Vector2? landed = null;
        scene.Fly(Vector2.Zero, new Cell(0, 0), () => Cell.None, FlyMovement.MovementType.SingleFly,
            (_, at) => landed = at);
        // Asked while the flight is still in the air, because bookings last just that long. The
        // three cells of the object share theirs, so one of three calls may still lead to row 0.
        Assert.Single(Enumerable.Range(0, 3).Select(_ => scene.FindBestFlyingDst(false)), cell => cell.y == 0);

        board.Rest();
        Assert.Equal(Vector2.One, landed);
    }

    [Fact]
    public void A_load_is_carried_to_where_it_hits_most()
    {
        var scene = Start("b1y b y b y/y b y b y b/b y b y1b y1/y b y b y b/b y b y1b y/y b y b y b");

        // Layers lie at 0,0, at 3,2 and 5,2, and at 3,4. From 3,2 three of them are within two
        // cells. Row 2 and column 3 hold two each, so a striped piece may be sent to either cell
        // of its line.
        Assert.Equal(new Cell(3, 2), scene.FindBestFlyingDstForWrapped(false));
        Assert.Contains(scene.FindBestFlyingDstForHorizontalStriped(false), new Cell[] { new(3, 2), new(5, 2) });
        Assert.Contains(scene.FindBestFlyingDstForVerticalStriped(false), new Cell[] { new(3, 2), new(3, 4) });
    }

    [Theory]
    [InlineData("byb1y1byby1b", true, "7 3 2")]
    [InlineData("byb1ybyb1y1b", false, "2 6 7")]
    [InlineData("bXXXXyXy1X", false, "5 7 7")]
    public void The_plane_passes_its_targets_from_the_far_side(string row, bool left, string columns)
    {
        // In the first row the layers are in columns 2, 3 and 7, and a plane from the left gets
        // them as 7, 3, 2. The last row has too few cells for three targets, so column 7 is given
        // twice.
        var fromLeft = Start(row).BomberPlane(out var targets);

        Assert.Equal((left, columns), (fromLeft, string.Join(' ', targets.Select(target => target.x))));
    }

    [Theory]
    [InlineData(4, 0, 2, 2)]
    [InlineData(0, 4, 2, 2)]
    [InlineData(0, -4, 2, -2)]
    public void A_flight_swings_out_beside_its_way(float x, float y, float apexX, float apexY)
    {
        // The apex lies halfway along and half the distance to the side: a way of 4 to the right
        // passes close to 2, 2. The curve is sampled at 200 points, so the test does not depend on
        // when it gets there.
        var path = FlyMovement.PathBetween(Vector2.Zero, new Vector2(x, y));

        Assert.InRange(Enumerable.Range(0, 200)
            .Min(i => Vector2.Distance(path.At(i / 200f), new Vector2(apexX, apexY))), 0, .05f);
    }

    [Theory]
    [InlineData("fXb1Xy", "X.X.")]
    [InlineData("fXb2Xy", "X.Xy")]
    public void A_flier_turns_away_only_from_a_cell_with_nothing_left(string row, string after)
    {
        var scene = Start(row);
        board.Tap(0, 0).Host.Run(.5f);

        // The blast strikes the target while the piece is on its way. One layer is then used up
        // and the flier goes on to the last cell; of two layers one is left, so it keeps its
        // course and the last candy stays.
        scene.ExplodeCells([new Cell(2, 0)], ExplosionType.Bomb, floorEffect: false);

        Assert.None(board.Rest().Faults());
        Assert.Equal("." + after, board.Text);
    }

    /// <summary>
    /// With an empty cell left over there would be a target, so those of the pair are booked in advance.
    /// </summary>
    [Theory]
    [InlineData("f-")]
    [InlineData("f@")]
    [InlineData("ff")]
    public void A_combo_without_any_target_lets_the_board_go_on(string pair)
    {
        var scene = board.Start(pair).Scene;
        scene.AddFlagCount(Flag.FlyCandyFlying);
        // Books targets until there are none. The loop ends only because the count was raised
        // before it; without that the same cell would come back for ever.
        while (scene.FindBestFlyingDst(false) != Cell.None) { }
        scene.HandleInputClick(scene.tiles[0]!);
        board.Host.Run(.5f);
        // The one that is left is the test's own, so the fliers of the pair have already taken
        // theirs back.
        Assert.Equal(1, scene.GetFlagCount(Flag.FlyCandyFlying));

        scene.MinusFlagCount(Flag.FlyCandyFlying);

        Assert.None(board.Rest().Faults());
    }

    [Fact]
    public void The_bombs_of_a_plane_each_take_a_layer()
    {
        var scene = Start("b3y3b3y3b3y3");

        // The list may hold Cell.None, which drops nothing. The other two bombs each strike their
        // target and the cell beside it, so 3 layers become 2 at both ends while the middle pair
        // stays whole.
        scene.attempt.Run(scene.ShowFly([new Cell(0, 0), Cell.None, new Cell(5, 0)], left: true));
        board.Host.Run(1.5f);

        Assert.None(board.Rest().Faults());
        Assert.Equal(".2.2b3y3.2.2", board.Text);
    }
}
