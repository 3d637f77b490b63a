/*
 * Checks the flight looks, which are named rows of a template table that say how something moves
 * from one place to another. Two tests sample the path function of a row directly, one lets real
 * nodes fly, and the last compares the names used in the code with the rows of the table.
 */
using System.Text.RegularExpressions;
using Game.Tests.Rules;

namespace Game.Tests;

public sealed partial class FlightLookTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("reward", 100, 0, 50, 0)]
    [InlineData("gain", 100, 0, 50, 30)]
    [InlineData("gained", 0, 10, 0, 5)]
    [InlineData("gained", -10, 0, -5, -1)]
    [InlineData("spark", 100, 100, 75, 25)]
    [InlineData("product", 100, 0, 50, -40)]
    [InlineData("product", 400, 0, 200, -50)]
    [InlineData("product", 2000, 0, 1000, -90)]
    [InlineData("crown", 0, 10, 1, 5)]
    public void A_row_bends_the_way_from_one_place_to_another(string row, float x, float y, float halfX, float halfY)
    {
        // The start is not the origin, so a way that forgot to add its starting point would show.
        // It is sampled at 0, one half and 1.
        var (from, to) = (Vector2.One, Vector2.One + new Vector2(x, y));
        var way = FlightLook.Named(row).Way(from, to);
        Vector2[] expected = [from, from + new Vector2(halfX, halfY), to];
        Assert.All(expected.Index(), at => Assert.Equal(0, Vector2.Distance(at.Item, way(at.Index / 2f)), .01f));
    }

    [Theory]
    [InlineData("spark", true)]
    [InlineData("gain", false)]
    public void Sparks_keep_their_pace_and_what_is_thrown_is_slow_at_its_height(string row, bool even)
    {
        var way = FlightLook.Named(row).Way(Vector2.Zero, new Vector2(40, 40));
        // The first tenth of the flight is compared with the middle tenth; equal lengths within
        // five percent mean an even pace.
        var (first, middle) = (Vector2.Distance(way(0), way(.1f)), Vector2.Distance(way(.45f), way(.55f)));
        Assert.Equal(even, MathF.Abs(first - middle) < .05f * first);
    }

    [Fact]
    public void A_flight_ends_at_its_place_and_size_and_with_its_node()
    {
        var (flyer, lost, ended) = (new Node("flyer"), new Node("lost"), 0);
        flyer.FlyTo("plus-one", new Vector2(80, 20), Space.Local).Call(() => ended++);
        lost.FlyTo("plus-one", new Vector2(80, 20), Space.Local).Call(() => ended++);
        host.Run(.1f);
        // Destroyed in mid-flight, this node must never reach its callback, which keeps ended at
        // 1.
        lost.Destroy();
        host.Run(.3f);
        Assert.Equal((new Vector2(80, 20), new Vector2(.8f), 1), (flyer.LocalPosition, flyer.LocalScale, ended));
    }

    [Fact]
    public void Code_names_only_rows_that_there_are()
    {
        var code = string.Concat(Code.Files.Select(File.ReadAllText));
        var named = NamedRows().Matches(code).Select(static match => match.Groups[1].Value).Distinct().ToList();
        // Without this check a pattern that matched nothing would let the test pass.
        Assert.NotEmpty(named);
        Assert.Empty(named.Except(host.App.Templates.Rows("flights")));
    }

    [GeneratedRegex("""(?:\bFlyTo|FlightLook\.Named)\("([^"]+)""")]
    private static partial Regex NamedRows();
}
