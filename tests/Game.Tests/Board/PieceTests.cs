/*
 * Checks the pools of a scene and the pieces, covers and edges that a board shows. Tests of pools
 * and effects start a tiny board only to reach the scene that owns them, then work on the pools
 * directly. Others set up a board as text and look at its pieces, some of them after a tap. The
 * test of ground crossings needs no board and calls the edge rules itself.
 */
namespace Game.Tests.Board;

public sealed class PieceTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    [Fact]
    public void Every_pool_holds_the_kind_that_it_is_asked_for()
    {
        var pools = board.Start("rb").Scene.tilePool;
        Each<CandyColor, Candy>(pools.GetCandyPool, candy => candy.color);
        Each<CandyColor, ChangeableCandy>(pools.GetChangeableCandyPool, candy => candy.color);
        Each<StripeDirection, StripedCandy>(pools.GetStripedCandyPool, candy => candy.direction);
        Each<CoverType, Cover>(pools.GetCoverPool, cover => cover.currentCoverType, CoverType.None);
        Each<SpecialBlockType, SpecialBlock>(pools.GetSpecialBlockPool, block => block.type,
            SpecialBlockType.HairDryer);
        Each<MovableBlockType, MovableBlock>(pools.GetMovableBlockPool, block => block.type, MovableBlockType.Pearl4);
        Each<CollectableType, Collectable>(pools.GetCollectablePool, find => find.type);
        Assert.Contains("HairDryer", Assert.Throws<KeyNotFoundException>(() =>
            pools.GetSpecialBlockPool(SpecialBlockType.HairDryer)).Message);

        static void Each<TKind, TPiece>(Func<TKind, ObjectPool> poolOf, Func<TPiece, TKind> kindOf,
            params TKind[] missing) where TKind : struct, Enum where TPiece : Tile
        {
            // Walks the whole enum, so a new kind without a pool fails here unless it is passed as
            // missing.
            foreach (var kind in Enum.GetValues<TKind>().Except(missing))
                Assert.Equal(kind, kindOf(poolOf(kind).Take<TPiece>()));
        }
    }

    [Fact]
    public void An_effect_goes_back_by_itself_once_its_particles_are_gone()
    {
        var pools = board.Start("rb").Scene.fxPool;
        // ToList matters: the query plays the effects as it runs, and a second pass over it would
        // play them again.
        var effects = pools.Names.Select(name => pools[name].Play(Vector2.Zero))
            .Where(effect => effect.Get<AutoKillPooled>().Alive()).ToList();
        foreach (var effect in effects)
        {
            var longest = effect.Get<AutoKillPooled>()!.time + .15f;
            // Particles that outlast the timer by more than .15 would be cut off when the effect
            // goes back; loops have no end and are exempt.
            Assert.True(effect.FindAll<Particles>().All(particles => particles.Loop || particles.Length <= longest),
                effect.Name);
        }
        board.Host.Run(4);
        Assert.DoesNotContain(effects, effect => effect.Active);
        Assert.None(board.Errors);
    }

    [Theory]
    [InlineData(19, 19)]
    [InlineData(30, 30)]
    [InlineData(45, 23)]
    public void Of_many_colour_boxes_only_some_show_their_end(int broken, int shown)
    {
        var pools = board.Start("rb").Scene.fxPool;
        for (var i = 0; i < broken; i++) pools.TryCreateColorBoxFinalExplosion(CandyColor.Red, new Vector2(i));
        board.Host.Step();
        Assert.Equal(shown,
            pools.GetColorBoxFinalExplosionPool(CandyColor.Red).Node.Children.Count(effect => effect.Active));
    }

    [Theory]
    [InlineData("rrrb", CandyLook.Plain)]
    [InlineData("rrrrrb", CandyLook.Striped)]
    [InlineData("rrr/rrr", CandyLook.Wrapped)]
    [InlineData("rrr/rrr/rrr", CandyLook.ColorBomb)]
    public void A_group_shows_what_it_would_make(string rows, CandyLook look)
    {
        var candy = (Candy)board.Start(rows).Scene.GetTile(0, 0)!;
        Assert.Equal(look, candy.Look);
        Assert.Equal(look != CandyLook.Plain, candy.mark!.Picture is not null);
    }

    /// <summary>
    /// In the third row the left half starts at x = 3 and meets the floor under the b at x = 1, so
    /// it lays floor at x = 0 but not at x = 2, which it has already passed. The right half meets
    /// none and lays none.
    /// </summary>
    [Theory]
    [InlineData("it passes gold and walls", "G-Xr/bgbg", 1, "G.X./bgbg")]
    [InlineData("it sets off a line that it crosses", "-r|/bgb", 0, ".../bg.")]
    [InlineData("each half spreads floor from where it meets some", "rb=g-y/bgbgb", 3, ".=.=.../bgbgb")]
    public void A_line_runs_to_both_ends(string why, string before, int x, string after)
    {
        Assert.True(after == board.Start(before).Play(x, 0).Text, $"{why}: {board.Text}");
        Assert.None(board.Faults());
    }

    [Fact]
    public void A_coin_that_is_used_again_is_free_to_fall()
    {
        var pool = board.Start("rb").Scene.tilePool.coinPool;
        var coin = pool.Take<Coin>();
        coin.needStop = coin.lockGravity = true;
        pool.ReturnObject(coin.Node);
        // Being the same object gives the next check its worth: it shows that the flags were
        // cleared on a coin that had them set.
        Assert.Same(coin, pool.Take<Coin>());
        Assert.False(coin.needStop || coin.lockGravity);
    }

    [Fact]
    public void Every_crossing_of_a_ground_is_drawn_once_for_each_patch_that_touches_it()
    {
        // The four cells around one crossing, in every way they can be filled.
        for (var filled = 0; filled < 16; filled++)
        {
            // Asks the four cells for the corner that faces the crossing. An empty cell gives
            // null, which OfType drops below.
            EdgePart?[] drawn = [PartsAt(0, 0)?.LowerRight, PartsAt(1, 0)?.LowerLeft, PartsAt(0, 1)?.UpperRight,
                PartsAt(1, 1)?.UpperLeft];
            // Indexed by filled, with bit x + 2y for cell (x, y). 3 fills the upper two cells,
            // which share one "bottom"; 6 fills two that meet only at a corner, and both draw
            // their own part.
            string[] wanted =
            [
                "", "rightBottom", "leftBottom", "bottom", "rightTop", "right", "leftBottom rightTop",
                "innerRightBottom", "leftTop", "rightBottom leftTop", "left", "innerLeftBottom", "top", "innerRightTop",
                "innerLeftTop", "middle",
            ];
            Assert.Equal(wanted[filled], string.Join(' ', drawn.OfType<EdgePart>()));

            // The range check keeps neighbours outside the four cells empty; without it (2, 0)
            // would read bit 2, which belongs to (0, 1).
            bool Has(int x, int y) => x is 0 or 1 && y is 0 or 1 && (filled >> (x + 2 * y) & 1) != 0;

            (EdgePart? UpperLeft, EdgePart? UpperRight, EdgePart? LowerLeft,
                EdgePart? LowerRight)? PartsAt(int x, int y) =>
                Has(x, y) ? Edges.PartsOf(AroundFloorState.Of((dx, dy) => Has(x + dx, y + dy))) : null;
        }
    }

    [Fact]
    public void A_lawn_closes_its_edge_where_its_neighbour_is_mown()
    {
        var lawn = (Lawn)board.Start("bwrwr").Scene.lawn[0]!;
        Assert.Equal(default(AroundFloorState) with { right = true }, lawn.edges.Around);
        // The tapped pair mows the lawn at x = 1, the only neighbour of the one at x = 0.
        board.Play(1, 0);
        Assert.Equal(default(AroundFloorState), lawn.edges.Around);
    }

    [Fact]
    public void A_curtain_takes_what_it_needs_then_lifts_and_lets_its_pieces_fall()
    {
        var level = BoardText.Parse("bgy/rrr/ppo");
        level.curtainDatas.Add(new CurtainData
        {
            curtainColor = CandyColor.Red, curtainCollectCount = 2, curtainIndex = [0, 1]
        });
        level.tiles[0]!.topCoverType = level.tiles[1]!.topCoverType = TopCoverType.Curtain;
        var curtain = board.Start(level).Scene.curtains.Single();
        Assert.Equal("2", curtain.txtRemain.Text);
        board.Tap(0, 1).Host.Run(.7f);
        // The tap clears three red candies, but the curtain takes only two. At .7 seconds it still
        // hangs and holds up b and g, while the y beside it has fallen.
        Assert.Equal(("0", true, "bg./..y/ppo"), (curtain.txtRemain.Text, curtain.Node.Active, board.Text));
        board.Host.Run(1.5f);
        Assert.Equal((false, ".../bgy/ppo"), (curtain.Node.Active, board.Rest().Text));
        Assert.None(board.Faults());
    }
}
