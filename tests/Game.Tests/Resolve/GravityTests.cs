/*
 * Checks how pieces fall, refill and pass teleports. Start parses a board, applies walls and
 * teleports, starts the level and calls ApplyGravity, so a test that uses it begins with pieces
 * already in motion and either rests the board or steps it frame by frame. Scene.tiles holds a
 * falling piece at the cell it will reach, not where it is seen, and some tests rely on that to
 * find it. The host is shared by the class fixture, so a test starts its own board.
 */
namespace Game.Tests.Resolve;

public sealed class GravityTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    private MatchGameScene Scene => board.Scene;

    // The letters are those of BoardText. Then: 0>3 is a teleport between two cells, 2T and 2B are walls at the top
    // and bottom of one.
    [Theory]
    [InlineData("a wall at the top of a cell holds", "b/./.", "2T", "./b/.")]
    [InlineData("so does one at the bottom", "b/./.", "0B", "b/./.")]
    [InlineData("nothing slides sideways", "b./g.", "", "b./g.")]
    [InlineData("an empty vine catches a piece", "b/.v/.", "", "./bv/.")]
    [InlineData("a teleport takes one piece after the other, through a wall too", "b./g.", "2>1 2B", ".b/.g")]
    [InlineData("its exit is entered in no other way", "gb/X.", "0>3", ".b/Xg")]
    [InlineData("a full exit holds the entrance", "gb/.X", "0>1", "gb/.X")]
    [InlineData("teleports can be chained", "b..", "0>1 1>2", "..b")]
    [InlineData("a generator waits for what falls into it", "b/.^/.", "", "./p/b")]
    [InlineData("but works under a wall, a block or a held piece", "bXgv/.^.^.^", "0B", "bXgv/ppp")]
    public void Pieces_fall_where_the_level_lets_them(string what, string before, string ways, string after)
    {
        Start(before, ways);
        Assert.Equal($"{what}: {after}", $"{what}: {board.Rest().Text}");
        Assert.None(board.Faults());
    }

    [Fact]
    public void A_ring_of_teleports_does_not_hang_the_game()
    {
        Start("b/.", "1>0");
        Assert.True(board.Rest().IsAtRest);
        Assert.Single(Scene.tiles, tile => tile.Alive());
    }

    [Fact]
    public void A_column_falls_as_one_and_new_pieces_follow_a_step_apart()
    {
        Start("b^/g/././.", "");
        // Holds, by row of arrival, the first frame after which a piece no longer falls. The two
        // old pieces and the first new one fall three cells, .247 s or 15 frames; the second new
        // one takes .105 + .184 = .289 s, 18 frames, and the third .21 + .105 = .315 s, 19.
        var frames = new int[5];
        board.Host.Step();
        for (var frame = 1; Scene.AnyFalling; frame++, board.Host.Step())
            foreach (var (row, tile) in Scene.tiles.Index())
                if (Scene.IsFalling(tile!)) frames[row] = frame + 1;
        // Legs take .105, .079 and .063 s; the new pieces start after 0, .105 and .21 s.
        Assert.Equal([19, 18, 15, 15, 15], frames);
    }

    [Fact]
    public void A_tap_during_a_fall_keeps_the_order_of_the_column_and_ends_the_turn_once()
    {
        var level = BoardText.Parse("g^b/.y/.b/.y/.b/.y/.b/rr");
        var watcher = new Watcher();
        board.Start(level);
        Scene.multiTiles.Add(watcher);
        Scene.ApplyGravity();
        board.Host.Run(.15f);
        board.Tap(1, 7);
        while (!board.IsAtRest)
        {
            // Only pieces with a scale above 0 count, as those not yet shown have no place in the
            // order. Read from the top row down, the heights must descend.
            var shown = Enumerable.Range(0, 8).Select(y => Scene.GetTile(0, y)).OfType<Tile>()
                .Where(tile => tile.Node.Scale > 0);
            var heights = shown.Select(tile => tile.mainTrans!.WorldPosition.Y).ToList();
            Assert.Equal(heights.OrderDescending(), heights);
            board.Host.Step();
        }
        Assert.Equal("p./pb/py/pb/py/pb/py/gb", board.Text);
        // The tap clears the bottom pair while the first fall is still running, yet both callbacks
        // come once.
        Assert.Equal((1, 1), (watcher.Rests, watcher.Turns));
    }

    /// <summary>The pair under the green candy is tapped ever later in the blue one's fall.</summary>
    [Fact]
    public void A_fast_piece_slows_down_behind_one_that_has_only_begun_to_fall()
    {
        for (var frames = 10; frames < 22; frames++)
        {
            Start("b/././././././g/r/r/r", "");
            var (upper, lower) = (Scene.tiles[0]!, Scene.tiles[7]!);
            board.Host.Run(frames * HeadlessHost.FrameTime);
            // Measured in cells: .9 leaves a tenth for overlap, while 10 is the whole height of
            // the column.
            for (board.Tap(0, 9); !board.IsAtRest; board.Host.Step())
                Assert.InRange((upper.Node.WorldPosition.Y - lower.Node.WorldPosition.Y)
                    / MatchGameScene.tileH, .9f, 10);
        }
    }

    [Fact]
    public void Clearing_and_refilling_a_whole_board_allocates_little()
    {
        const int Side = 9, BytesAPiece = 600;
        board.Start(string.Join('/', Enumerable.Range(0, Side)
            .Select(y => string.Concat(Enumerable.Repeat(y == 0 ? "p^" : "p", Side)))));
        // Built before the measured part, so that only clearing, falling and refilling count
        // against 81 * 600 = 48600 bytes.
        var all = new ExplosionData { tilesPos = Scene.tiles.ConvertAll(tile => tile!.pos) };
        Assert.Allocates(Side * Side * BytesAPiece, () =>
        {
            Scene.ExplodeTiles(all);
            Scene.ApplyGravity();
            board.Rest();
        });
    }

    [Fact]
    public void A_halted_piece_falls_on_with_the_next_pass()
    {
        Start("b/././.", "");
        var piece = Scene.tiles[0]!;
        board.Host.Step();
        // Set in the first leg, so the piece stops at row 1 instead of row 3 and its path is kept;
        // the next ApplyGravity takes it up again.
        piece.needStop = true;
        board.Host.Run(1);
        Assert.Equal((Scene.GetPosition(0, 1), 2), (piece.Node.WorldPosition, Scene.tilePathDic[piece].GetNowIndex()));
        Scene.ApplyGravity();
        Assert.None(board.Rest().Faults());
    }

    [Fact]
    public void A_piece_that_is_replaced_hands_its_fall_on()
    {
        Start("b/././.", "");
        board.Host.Run(.1f);
        // Index 3 is the cell the piece is bound for, though after .1 s it is still within its
        // first leg of .105 s.
        var height = Scene.tiles[3]!.Node.WorldPosition;
        var heir = Scene.ReplaceTile(Scene.tiles[3]!, [GeneratorType.RandomWrapped]);
        Assert.Equal((height, true), (heir.Node.WorldPosition, Scene.IsFalling(heir)));
        Assert.Equal("./././@", board.Rest().Text);
        Assert.None(board.Faults());
    }

    [Fact]
    public void A_piece_that_bursts_inside_a_teleport_leaves_nothing_behind()
    {
        Start("b./..", "0>1");
        board.Host.Run(.04f);
        Scene.ExplodeTiles(new ExplosionData { tilePos = new Cell(1, 1) });
        Assert.None(board.Rest().Faults());
    }

    private void Start(string rows, string ways)
    {
        var level = BoardText.Parse(rows);
        foreach (var way in ways.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // An index is one digit, so only cells 0 to 9 can be named: "2>1" links cell 2 to cell
            // 1 and "2B" puts a wall at the bottom of cell 2.
            var cell = level.tiles[way[0] - '0']!;
            if (way[1] == 'T') cell.topBorder = true;
            else if (way[1] == 'B') cell.bottomBorder = true;
            else Link(level, way[0] - '0', way[2] - '0');
        }
        board.Start(level);
        Scene.ApplyGravity();
    }

    private static void Link(CandyLevel level, int from, int to)
    {
        var (entrance, exit) = (level.tiles[from]!, level.tiles[to]!);
        // For "0>1 1>2" cell 1 is already an exit when the second link comes, so its target goes
        // into teleport2Index and teleportIndex keeps its source 0. Links of a chain must be given
        // in that order, since the exit's type is overwritten below.
        if (entrance.IsExit())
        {
            entrance.teleportType = TeleportType.TeleportFromAndTo;
            entrance.teleport2Index = to;
        }
        else
        {
            entrance.teleportType = TeleportType.TeleportFrom;
            entrance.teleportIndex = to;
        }
        exit.teleportType = TeleportType.TeleportTo;
        exit.teleportIndex = from;
    }

    private sealed class Watcher : IMultiTile
    {
        public int Rests, Turns;

        public IReadOnlyList<Tile> Tiles => [];

        public Vector2? CenterPointPos => null;

        public bool Contains(Tile tile) => false;

        public void OnGravityEnd() => Rests++;

        public void OnTerminusGravityEnd(OperationType operationType) => Turns++;
    }
}
