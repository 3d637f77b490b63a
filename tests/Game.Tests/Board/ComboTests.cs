/*
 * Plays pairs of special pieces and checks which combo they make, what it clears and when. Boards
 * are written as text, one row between slashes, and read back the same way after the tap has been
 * played out. Most tests go through a tap; others ask the combo detector, explode a colour bomb
 * directly or build a combo by hand and resolve it. The host is shared between the tests, so
 * several of them also prove that nothing of an earlier level reaches the next.
 */
namespace Game.Tests.Board;

public sealed class ComboTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    /// <summary>A pair, the combo it makes, and the seconds after the tap at which that is in full swing.</summary>
    public static TheoryData<string, Type, float> Pairs => new()
    {
        { "-|", typeof(StripedCandyCombo), .4f },
        { "@@", typeof(WrappedCandyCombo), .8f },
        { "|@", typeof(WrappedWithStripedCandyCombo), .8f },
        { "ff", typeof(DoubleFlyCandyCombo), .8f },
        { "f-", typeof(FlyCandyWithStripedCandyCombo), .8f },
        { "|f", typeof(FlyCandyWithStripedCandyCombo), .8f },
        { "f@", typeof(FlyCandyWithWrappedCandyCombo), .8f },
        { "*-", typeof(ColorBombWithStripedCandyCombo), .9f },
        { "@*", typeof(ColorBombWithWrappedCandyCombo), .9f },
        { "f*", typeof(ColorBombWithFlyCandyCombo), 2.9f },
        { "**", typeof(TwoColorBombCombo), 1.5f },
    };

    [Theory]
    [MemberData(nameof(Pairs))]
    public void A_pair_goes_off_at_rest_among_falling_pieces_and_alone_and_ends_with_its_level(string pair, Type combo,
        float midway)
    {
        // The orange candy is a goal, and gives a fly piece something to aim at.
        var rows = $"b^y^b^y^b^/ybyby/bybyb/ybyby/b{pair}yb/ybyby/brggb/yrbyo";
        // The pair stands at x 1 and 2 in row 4, which is where the detector is asked and the tap
        // falls.
        board.Start(rows);
        Assert.IsType(combo, board.Scene.comboDetector.GetCombo(board.Scene.GetTile(1, 4), board.Scene.GetTile(2, 4),
            out var priority));
        Assert.Equal(SwitchPriority.DoubleBoosterSwap, priority);
        AssertSpentAndRefilled(board.Play(1, 4));

        // The red pair lets the tapped column fall, the green one its neighbours.
        board.Start($"b^y^b^y^b^/ybyby/bybyb/yrggy/brbyb/y{pair}by/bybyo").Tap(1, 3).Tap(3, 3).Tap(1, 5);
        // Checked before the board rests: if nothing were falling, or the swap not under way, this
        // part would not cover a pair that goes off among falling pieces.
        Assert.True(board.Scene.AnyFalling && board.Scene.GetFlag(Flag.SwapTile));
        AssertSpentAndRefilled(board.Rest());

        // No cell here refills and there is nothing else to strike, so the pair has to spend
        // itself and leave two empty cells.
        board.Start($"X{pair}X").Play(1, 0);
        Assert.None(board.Faults());
        Assert.Equal("X..X", board.Text);

        // The same level is started again while the combo is still running. The text right after
        // that start must still stand 2.5 seconds later with nothing collected, which shows that
        // the old combo no longer strikes.
        board.Start(rows).Tap(1, 4).Host.Run(midway);
        Assert.False(board.IsAtRest);
        var fresh = board.Start(rows).Text;
        board.Host.Run(2.5f);
        Assert.None(board.Faults());
        Assert.Equal((fresh, 0), (board.Text, board.Scene.gameState.collectedCandies.Values.Sum()));
    }

    /// <summary>
    /// The pattern admits plain candy letters and row breaks alone, so a special piece left over
    /// fails it, and so does a dot for a cell that was not refilled.
    /// </summary>
    private static void AssertSpentAndRefilled(BoardHost board)
    {
        Assert.None(board.Faults());
        Assert.Matches("^[bgopry/]+$", board.Text);
    }

    [Theory]
    [InlineData(0, 3, typeof(ColorBombWithCandyCombo))]
    [InlineData(3, 1, typeof(WrappedCandyCombo))]
    [InlineData(2, 4, typeof(FlyCandyCombo))]
    [InlineData(4, 0, null)]
    [InlineData(3, 3, null)]
    public void A_partner_that_is_not_special_makes_a_lesser_combo_or_none(int a, int b, Type? expected)
    {
        // In a single row the index is the column: 0 is the colour bomb, 1 the wrapped piece, 2
        // the fly piece, 3 a candy and 4 the empty cell. A special piece is found in either place,
        // as 0,3 and 3,1 show, but an empty first cell gives no combo even beside the colour bomb.
        var scene = board.Start("*@fr.").Scene;

        var combo = scene.comboDetector.GetCombo(scene.tiles[a], scene.tiles[b], out var priority);

        Assert.Equal((expected, expected is null ? SwitchPriority.NormalSwap : SwitchPriority.SingleBoosterSwap),
            (combo?.GetType(), priority));
    }

    /// <summary>
    /// In the first case the blast starts at the top left. Rows 0 to 2 lose columns 0 to 4, row 3
    /// loses 0 to 3 and row 4 loses 0 to 2, so that the three cells at the far corner stay. A cell
    /// can take several characters: "*1*kb1X" is four cells, as its result "...X" shows.
    /// </summary>
    [Theory]
    [InlineData("two wrapped pieces reach four cells, without the corners", "@@bybg/bybybg/ybybyg/bybybg/ybybyg", 0,
        ".....g/.....g/.....g/....bg/...byg")]
    [InlineData("a partner that the cross misses is spent as well", "-fb/b-y/yby", 0, ".../..y/.by")]
    [InlineData("a vine keeps a merged partner, which goes back to its cell", "-|vb/byb", 0, ".|./.yb")]
    [InlineData("struck candies turn into wrapped pieces", "*@ybrgbrgbyb", 0, "............")]
    [InlineData("lightning passes lotion by", "*gbglggy", 0, "..bg..y")]
    [InlineData("a candy under a vine is turned too, and leaves nothing behind", "*@Xyrbgvg", 0, "..X.r.@.")]
    [InlineData("a wrapped piece is flown to the candies when no goal is in sight", "f@XXbgy", 0, "..XX...")]
    [InlineData("a line sets a colour bomb off, which waits for its colour", "-b*/gyg/ygr", 0, ".../.../yyr")]
    [InlineData("two colour bombs clear what lies under them too", "*1*kb1X", 0, "...X")]
    [InlineData("so do two wrapped pieces", "@1@kb1X", 0, "...X")]
    [InlineData("and a wrapped with a striped one", "@1-kb1X", 1, "...X")]
    [InlineData("and those that merely touch the pair", "*1*kf1-kX", 0, "....X")]
    public void A_combo_changes_the_board(string what, string before, int x, string after)
    {
        board.Start(before).Play(x, 0);

        Assert.None(board.Faults());
        // The description takes part in the comparison just so that a failure names its case.
        Assert.Equal((what, after), (what, board.Text));
    }

    [Fact]
    public void Two_lines_go_off_with_a_short_small_shake_and_sound_like_any_line()
    {
        var eye = board.Start("--").Scene.mainCamera.Node;
        var (shaken, sounds) = (new List<float>(), new List<string>());
        board.App.Sounds.Started += Note;

        // The condition never holds, so this runs the full second and serves as a sampler that
        // notes the camera's offset on every frame.
        board.Tap(0, 0).Host.RunUntil(() =>
        {
            if (eye.LocalPosition != Vector2.Zero) shaken.Add(eye.LocalPosition.Length());
            return false;
        }, 1);

        // The sounds belong to the shared app, so a handler left behind would go on listening
        // during later tests.
        board.App.Sounds.Started -= Note;
        // Frames with an offset times the length of a frame give the shake in seconds. This comes
        // before Max, which would throw on an empty list.
        Assert.InRange(shaken.Count * board.App.Clock.Delta, .05f, .12f);
        Assert.InRange(shaken.Max(), .02f, .15f);
        // The whole list is compared in order, so the sound of the line may start once, not once
        // for each of the two pieces.
        Assert.Equal(["daojuzuhe", "bage_gaoxing", "LineVerticalHorizontal"], sounds);

        void Note(Cue cue) => sounds.Add(Path.GetFileName(cue.Name));
    }

    [Theory]
    [InlineData(17, 1.8f)]
    [InlineData(18, 2.2f)]
    public void A_colour_bomb_bursts_after_whole_turns_and_counts_what_it_took(int candies, float seconds)
    {
        // A slash before every seventh candy makes three rows of seven, the bomb included. The
        // first 17 or 18 candies are red and the rest blue.
        board.Start("*" + string.Concat(Enumerable.Range(1, 20)
            .Select(i => (i % 7 == 0 ? "/" : "") + (i <= candies ? "r" : "b")))).Tap(0, 0);

        // The two runs close in on the moment from both sides: with 17 reds nothing is counted at
        // 1.7 seconds and all are at 1.9, while one more red moves that to between 2.1 and 2.3.
        board.Host.Run(seconds - .1f);
        Assert.Equal(0, board.Scene.gameState.collectedCandies[CandyColor.Red]);
        board.Host.Run(.2f);
        Assert.Equal(candies, board.Scene.gameState.collectedCandies[CandyColor.Red]);
    }

    [Fact]
    public void A_colour_bomb_shows_the_colour_of_its_group_and_strikes_that_together_with_a_fly_piece()
    {
        // The tap takes the nine greens and leaves a colour bomb at 2, 2, right beside the fly
        // piece, so the next tap there sets off the pair.
        var scene = board.Start("gggX/gggX/gggf/bbbb/XgXg").Play(2, 2).Scene;
        Assert.Equal(CandyArt.Of(CandyColor.Green), ((CandyColorBomb)scene.GetTile(2, 2)!).window.Picture);

        // The board is watched frame by frame for the moment at which one green of the last row
        // has become a fly piece and the other is still green. Waiting for rest would miss it.
        board.Tap(2, 2).Host.RunUntil(() => board.Text.EndsWith("XfXg"), 5);

        Assert.EndsWith("bbbb/XfXg", board.Text);
        Assert.None(board.Rest().Faults());
    }

    [Fact]
    public void A_colour_bomb_that_was_left_while_it_charged_goes_off_in_the_next_try()
    {
        // Half a second is too short for the bomb to burst, so the next start interrupts it. The
        // same row must then clear completely, with no charge left over from the first try.
        board.Start("*rr").Tap(0, 0).Host.Run(.5f);

        Assert.Equal("...", board.Start("*rr").Play(0, 0).Text);
    }

    [Fact]
    public void The_board_waits_for_the_last_of_two_colour_bombs_that_went_off_apart()
    {
        var scene = board.Start("*gb*gb").Scene;
        scene.ExplodeColorBomb(scene.tiles[0]);
        board.Host.Run(1);
        scene.ExplodeColorBomb(scene.tiles[3]);

        // By now 2.2 seconds have passed for the first bomb and 1.2 for the second. The first has
        // taken the blues and is gone, but input must stay blocked until the second is done too.
        board.Host.Run(1.2f);

        Assert.Equal((".g.*g.", true), (board.Text, scene.GetFlags(Flag.BlockUserInputFlags)));
        Assert.None(board.Rest().Faults());
    }

    [Theory]
    [InlineData("*rbgbgr", "...g.g.")]
    [InlineData("*fbg3", "....")]
    [InlineData("*@b3X", "...X")]
    [InlineData("**b^3X", "..p1X")]
    public void A_super_light_ball_takes_two_colours_or_strikes_twice(string row, string after)
    {
        // The bomb is set to green, yet in the first row red and blue go and the greens stay. In
        // the last row a cell with 3 layers keeps 1, which are the two strikes.
        var scene = board.Start(row).Scene;
        var (tileA, tileB) = (scene.tiles[0]!, scene.tiles[1]);
        ((CandyColorBomb)tileA).SetColor(CandyColor.Green);
        // The first cell is a single character, so row[1] is the letter of the partner in
        // tiles[1]. The combo is built by hand because IsSuper has to be set before it is
        // resolved.
        ColorBombCombo combo = row[1] switch
        {
            '*' => new TwoColorBombCombo { tileA = tileA, tileB = tileB, IsSuper = true },
            '@' => new ColorBombWithWrappedCandyCombo { tileA = tileA, tileB = tileB, IsSuper = true },
            'f' => new ColorBombWithFlyCandyCombo { tileA = tileA, tileB = tileB, IsSuper = true },
            _ => new ColorBombWithCandyCombo { tileA = tileA, tileB = tileB, IsSuper = true },
        };

        combo.Resolve(scene, tileA);

        Assert.None(board.Rest().Faults());
        Assert.Equal(after, board.Text);
    }
}
