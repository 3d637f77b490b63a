/*
 * Checks the packing of items into a square bag so that one of them covers a target cell, both
 * through the complete Pack and through the heuristic alone.
 */
namespace Game.Tests;

public sealed class BagSimulationTests
{
    /// <summary>
    /// Bars separate the outcomes allowed, and none stands for null. A 2x2 aimed at 3,3 in a bag of
    /// side 4 must start at 2,2, or it would stick out.
    /// </summary>
    [Theory]
    [InlineData(4, "2x2", 3, 3, "2,2")]
    [InlineData(4, "2x2", 0, 0, "0,0")]
    [InlineData(4, "2x2", 2, 1, "1,0")]
    [InlineData(2, "1x1 1x1", 1, 1, "0,0 1,1")]
    [InlineData(4, "2x2 2x2 4x2", 0, 0, "0,2 2,2 0,0|2,2 0,2 0,0")]
    [InlineData(2, "2x2 1x1", 0, 0, "none")]
    [InlineData(3, "2x2 2x2", 0, 0, "none")]
    [InlineData(4, "5x1", 0, 0, "none")]
    [InlineData(4, "1x1", 4, 0, "none")]
    [InlineData(8, "2x2 2x2 2x2 2x2 2x2 2x2 2x2 5x5 3x3", 0, 0, "none")]
    public void It_packs_on_the_target_and_swaps_or_gives_up(int side, string sizes, int x, int y, string outcomes)
    {
        var bag = BagOf(side, sizes);
        var places = BagSimulation.Pack(bag, new(x, y), new RandomSource(1));
        Assert.Contains(places is null ? "none" : Write(bag, places), outcomes.Split('|'));
    }

    [Fact]
    public void The_heuristic_fills_a_bag_to_the_last_cell()
    {
        // The areas 4, 4, 3, 2 and 3 add up to all 16 cells, so no gap is allowed.
        var (bag, solver) = (BagOf(4, "2x2 4x1 1x3 1x2 3x1"), new BagSimulation(new RandomSource(1)));
        solver.Init(bag, new(0, 0));
        Assert.True(solver.TrySimulateHeuristic() & solver.TryGetResult(out var places));
        var cells = places.SelectMany(at => Cell.Block(at.Value.x, at.Value.y, at.Key.width, at.Key.height));
        Assert.Equal(Cell.Block(0, 0, 4, 4).ToHashSet(), cells.ToHashSet());
        Assert.Equal(default, places[bag.bagItems[0]]);
    }

    /// <summary>
    /// Reads one digit on each side of the x, so sides above 9 cannot be written.
    /// </summary>
    private static Bag BagOf(int side, string sizes) =>
        new(new(side, side), [.. sizes.Split(' ').Select((size, id) => new BagItem(id, size[0] - '0', size[2] - '0'))]);

    private static string Write(Bag bag, Dictionary<BagItem, Cell> places) =>
        string.Join(' ', bag.bagItems.Select(item => $"{places[item].x},{places[item].y}"));
}
