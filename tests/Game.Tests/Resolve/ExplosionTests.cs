/*
 * Checks what explosions do to pieces, covers and grounds on small boards written as text. A test
 * starts a board, taps it or explodes chosen cells, and compares the text of what is left; a slash
 * separates rows and a dot is an empty cell. The fixture shares one board host among all tests of
 * the class, so each has to call Start first.
 */
namespace Game.Tests.Resolve;

public sealed class ExplosionTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    private MatchGameScene Scene => board.Scene;

    // The letters are those of BoardText.
    [Theory]
    [InlineData("a match breaks vine and lotion beside it, but no adobe or monster", "bvrrgl/XgabmX", 1, "b..g/XgabmX")]
    [InlineData("a double vine loses one layer to a neighbour", "bVrr", 1, "bv..")]
    [InlineData("and both when it belongs to the group too", "rVrr", 1, "r..")]
    [InlineData("a line hits only the covers that it crosses", "ga-blbm/XbvXX", 1, "g.b./XbvXX")]
    [InlineData("a covered candy hits nothing beside it", "$rvrr", 2, "$r..")]
    [InlineData("and keeps the ice under it", "rv1r3r", 2, "r1.2.")]
    [InlineData("a monster goes with its candy", "rmrb", 0, "..b")]
    [InlineData("lawn and cotton wear away", "rWrwrk", 0, ".w..")]
    [InlineData("coins are taken beside any burst", "-b/X$", 0, "../X.")]
    [InlineData("a cloud feels a match beside it", "rr/CX", 0, "../.X")]
    [InlineData("a line passes gold by, but frees it", "-GGv/XbX/XXb", 0, ".GG/XbX/XXb")]
    [InlineData("floor spreads over a group that touches it", "r=rrvb", 0, ".=.=rb")]
    [InlineData("and from where a line meets it", "-bg=yXr", 0, "...=.=X.=")]
    [InlineData("but not over ice or lawn that the hit has left", "r=r2rWb", 0, ".=.1.wb")]
    public void A_tap_in_the_top_row_hits_every_layer_by_its_rule(string what, string before, int x, string after)
    {
        // Signs after a piece belong to its cell, so x counts cells and not letters. In rVrr the
        // tap at 1 hits the middle cell; the first one loses one layer as a member of the group
        // and one as a neighbour, and keeps its candy.
        board.Start(before).Play(x, 0);
        // The description stands on both sides only to name the case when it fails.
        Assert.Equal($"{what}: {after}", $"{what}: {board.Text}");
        Assert.None(board.Faults());
    }

    [Fact]
    public void A_broken_cover_counts_once_and_shields_its_piece_until_the_board_rests()
    {
        board.Start("bvg");
        Explode(ExplosionType.Bomb, 0);
        // The first bomb breaks the vine. The second has an id of its own and still must not reach
        // the candy, which is open to hits only after Rest.
        Explode(ExplosionType.Bomb, 0);
        Scene.ApplyGravity();
        Assert.Equal("bg", board.Rest().Text);
        Assert.Equal(1, Scene.gameState.collectedCovers[CoverType.Vine]);
        Explode(ExplosionType.Bomb, 0);
        Assert.Equal(".g", board.Text);
    }

    [Fact]
    public void Every_layer_of_ice_counts_and_a_lawn_only_when_it_is_gone()
    {
        board.Start("r3rWrw").Play(0, 0);
        var counts = Scene.gameState.collectedElements.Where(count => count.Value > 0)
            .Select(count => $"{count.Key} {count.Value}");
        // W merely wears down to w and does not count; the single w disappears and gives the one
        // Lawn. The ice of one cell gives an entry for each of its three layers.
        Assert.Equal(["Ice 1", "Ice2 1", "Ice3 1", "Lawn 1"], counts);
    }

    [Fact]
    public void Replacing_a_candy_touches_nothing_else()
    {
        board.Start("$r1bv");
        Explode(ExplosionType.Replace, 1, 2);
        // Both cells 1 and 2 are listed, yet the vine keeps its candy. The ice under the red one
        // and the coin beside it stay as well, and the red candy does not count as collected.
        Assert.Equal("$.1bv", board.Text);
        Assert.Equal(0, Scene.gameState.collectedCandies[CandyColor.Red]);
    }

    [Fact]
    public void A_listed_explosion_ends_at_the_first_protected_piece()
    {
        board.Start("Xr-g");
        ((StripedCandy)Scene.tiles[2]!).newCandyProtected = true;
        // The order of the list matters: the null is skipped, the red candy goes, and the
        // protected striped one ends the run before the green one is reached.
        Scene.ExplodeTileNonRecursive(new ExplosionData
        {
            tiles = [null, .. Scene.tiles], explosionType = ExplosionType.Color
        });
        Assert.Equal("X.-g", board.Text);
    }

    /// <summary>
    /// Each call takes a new id, so two calls count as separate explosions. The columns all lie in
    /// the top row.
    /// </summary>
    private void Explode(ExplosionType type, params int[] columns) =>
        Scene.ExplodeTiles(new ExplosionData
        {
            id = Scene.NewExplosionId(), explosionType = type, tilesPos = [.. columns.Select(x => new Cell(x, 0))]
        });
}
