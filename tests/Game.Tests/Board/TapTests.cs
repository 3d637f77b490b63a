/*
 * Taps cells of small text boards and compares the board's text and often usePerform, the count of
 * moves that went through. Play brings the board to rest after the tap, whereas Tap does not wait,
 * which lets a test tap again, or run some frames first, while pieces still fall. The timing tests
 * repeat this over a range of delays or seeds.
 */
namespace Game.Tests.Board;

public sealed class TapTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    // The letters are those of BoardText. A striped piece that a tap makes always lies here.
    [Theory]
    [InlineData("a pair goes", "rrb", 0, 0, "..b", 1)]
    [InlineData("a lone candy stays", "rb/br", 0, 0, "rb/br", 0)]
    [InlineData("corners join nothing", "rrb/bbr", 0, 0, "..b/bbr", 1)]
    [InlineData("three leave nothing", "rrr", 1, 0, "...", 1)]
    [InlineData("four leave a striped piece", "rrrr", 1, 0, ".-..", 1)]
    [InlineData("five as well, which then falls", "rb/rg/rr/gr", 0, 0, "../../-b/gg", 1)]
    [InlineData("six leave a wrapped piece", "rrr/rrr", 2, 1, ".../..@", 1)]
    [InlineData("eight as well", "rrrr/rrrr", 0, 1, "..../@...", 1)]
    [InlineData("nine leave a colour bomb", "rrr/rrr/rrr", 1, 2, ".../.../.*.", 1)]
    [InlineData("pieces fall straight down", "bg/yb/rr", 0, 2, "../bg/yb", 1)]
    [InlineData("nothing falls through a wall", "bg/Xy/rr", 0, 2, "b./Xg/.y", 1)]
    [InlineData("nor through a hole", "bg/#y/rr", 0, 2, "b./#g/.y", 1)]
    [InlineData("generators fill their columns", "b^g/rr/ry", 0, 1, "p./pg/by", 1)]
    [InlineData("a vine refuses the tap", "rvrb", 0, 0, "rvrb", 0)]
    [InlineData("a group takes the vine and leaves its candy", "rvrb", 1, 0, "r.b", 1)]
    [InlineData("a vine holds its candy up", "bvg/yb/rr", 0, 2, "bv./.g/yb", 1)]
    [InlineData("lotion is no bridge", "rrlr", 0, 0, "rrlr", 0)]
    [InlineData("ice loses one layer", "r1r2b3", 0, 0, "..1b3", 1)]
    [InlineData("gold leaves by a collector", "Gb/r_r", 0, 1, "../.b", 1)]
    [InlineData("a striped piece clears its row", "bgy/r-b/gyr", 1, 1, ".../bgy/gyr", 1)]
    [InlineData("or its column", "bgy/r|b/gyr", 1, 1, "b.y/r.b/g.r", 1)]
    [InlineData("and sets off what it meets", "bgy/-b|/gyr", 0, 1, ".../bg./gy.", 1)]
    [InlineData("a wrapped piece reaches two cells", "bgy@rbg", 3, 0, "b.....g", 1)]
    [InlineData("a colour bomb takes the commonest colour", "gbg*ygb", 3, 0, ".b..y.b", 1)]
    [InlineData("two striped pieces clear a cross", "bgy/r--/gyr", 1, 1, ".../b.y/g.r", 1)]
    [InlineData("striped and wrapped clear three of each", "bgyrb/grbgy/yb@-g/rgybr/byrgy", 2, 2,
        "...../...../...../b...b/b...y", 1)]
    [InlineData("two colour bombs clear all", "bgyr/r**b/gyrg", 1, 1, "..../..../....", 1)]
    public void A_tap_changes_the_board(string what, string before, int x, int y, string after, int moves)
    {
        board.Start(before).Scene.guideCompose = true;

        // The text is that of the settled board. In "rb/rg/rr/gr" the five r leave a striped piece
        // at (0, 0), which drops to row 2, where the g below holds it; the b and g on the right
        // fall by two, which gives "../../-b/gg".
        board.Play(x, y);

        // The value of what stands on both sides only so that a failure names its case.
        Assert.Equal((what, after, moves), (what, board.Text, board.Scene.usePerform));
        Assert.None(board.Faults());
    }

    [Theory]
    [InlineData("rvrb")]
    [InlineData("-lrb")]
    public void A_covered_piece_only_vibrates_at_a_tap(string row)
    {
        var motions = board.Start(row).Scene.Node.FindAll<Animator>();
        var before = Moving();
        var buzzes = 0;
        board.App.Vibrate = (_, _) => buzzes++;

        board.Tap(0, 0);

        // As many animators play as before, so the tap set nothing in motion.
        Assert.Equal((1, before), (buzzes, Moving()));

        int Moving() => motions.Count(static motion => motion.IsPlaying);
    }

    [Fact]
    public void Groups_show_what_they_would_make()
    {
        var candies = board.Start("rrrrbbbyyyyyy").Scene.tiles.Cast<Candy>();

        // DistinctBy keeps the first r, b and y in the order of the tiles, from groups of 4, 3 and
        // 6.
        Assert.Equal([CandyLook.Striped, CandyLook.Plain, CandyLook.Wrapped], candies.DistinctBy(candy => candy.color)
            .Select(candy => candy.Look));
    }

    [Fact]
    public void A_double_tap_does_not_fire_the_piece_that_the_first_tap_is_making()
    {
        board.Start("rrr/rrr/bgy").Tap(1, 1).Play(1, 1);

        Assert.Equal((".../.@./bgy", 1), (board.Text, board.Scene.usePerform));
    }

    [Fact]
    public void No_tap_counts_without_a_move_or_under_a_dialog()
    {
        board.Start("rrbb").Scene.currentLimit = 0;
        Assert.Equal("rrbb", board.Tap(0, 0).Text);

        // A fresh board has its moves back, so the dialog alone can refuse this tap.
        board.Start("rrbb");
        UICommonDialog.Ask(CommonDialogData.Create("Shall we?", "Yes", null, "No", () => { }));
        Assert.Equal("rrbb", board.Tap(0, 0).Text);
    }

    /// <summary>The second tap comes ever later in the fall of the upper striped piece towards the lower one.</summary>
    [Fact]
    public void A_special_piece_tapped_while_its_partner_falls_always_goes_off()
    {
        for (var frames = 0; frames < 30; frames += 3)
        {
            // The tap clears the three r, and the | falls from row 1 to row 4, onto the - at row
            // 5. Both columns have a generator.
            board.Start("b^y^/|g/ry/rg/ry/-b").Tap(0, 3).Host.Run(frames * HeadlessHost.FrameTime);

            board.Play(0, 5);

            // A '-' left over would mean that the tap was lost, a '.' that a column had not been
            // filled again.
            Assert.DoesNotContain('-', board.Text);
            Assert.DoesNotContain('.', board.Text);
            Assert.None(board.Faults());
        }
    }

    /// <summary>Later pieces come out of the generator right behind the one that is tapped.</summary>
    [Fact]
    public void A_tap_on_the_middle_of_a_falling_piece_means_that_piece()
    {
        for (var frames = 0; frames < 24; frames++)
        {
            var striped = board.Start("|^r/bb/gy/by/gb").Scene.GetTile(0, 0)!;
            board.Tap(0, 1).Host.Run(frames * HeadlessHost.FrameTime);
            var eye = board.Scene.mainCamera;
            // Aims at where the piece is drawn, not at a cell, since the two differ during the
            // fall. Two counted moves show that the tap hit the striped piece and not a candy
            // behind it.
            board.Host.Tap(eye.WorldToScreen(striped.mainTrans!.WorldPosition));
            Assert.Equal((frames, 2), (frames, board.Scene.usePerform));
        }
    }

    [Fact]
    public void A_halt_that_came_too_late_for_one_fall_does_not_stop_the_next()
    {
        // The flag is set while the b is at rest, before the pair below it goes, and must not keep
        // the b from falling its two rows.
        board.Start("b/r/r").Scene.GetTile(0, 0)!.needStop = true;

        Assert.None(board.Play(0, 2).Faults());
    }

    [Fact]
    public void The_board_comes_to_rest_however_hastily_it_is_tapped()
    {
        for (var seed = 0; seed < 30; seed++)
        {
            var chance = new Random(seed);
            // Five columns and six rows, the range of the taps below. The seed drives both the
            // board and the taps, so a failing one can be replayed.
            board.Start("?^?^-^?^?^/f?@v?|/??*??/-?f??m/?|??@/?l?-?1*", seed);
            for (var taps = 0; taps < 25; taps++)
                board.Tap(chance.Next(5), chance.Next(6)).Host.Run(chance.Next(20) * HeadlessHost.FrameTime);

            Assert.None(board.Rest().Faults().Select(fault => $"Seed {seed}: {fault}"));
        }
    }
}
