/*
 * Checks how much help a struggling player gets and how it is spread over the colours of a level.
 * AssistRates.For turns a player's history into a rate, and ColorTilt applies such a factor to the
 * weights of the level or of its generators. Expected weights are worked out by hand from a factor
 * of 3. xUnit creates the class anew for each case, so each has its own host.
 */
using static MatchGame.Common.CandyColor;

namespace Game.Tests.Resolve;

public sealed class AssistTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(0, 10, 0, false, 1)]
    [InlineData(0, 10, 1, false, 2)]
    [InlineData(0, 15, 9, false, 10)]
    [InlineData(0, 16, 1, false, 1)]
    [InlineData(1, 750, 1, false, 1)]
    [InlineData(1, 750, 6, false, 8)]
    [InlineData(2, 268, 4, false, 4)]
    [InlineData(2, 30, 2, true, 1.8f)]
    [InlineData(1, 200, 2, true, 1)]
    public void Help_grows_with_the_failed_attempts(int position, int level, int fails, bool inStrategyGroup,
        float rate) =>
        Assert.Equal(rate,
            AssistRates.For(new PlayerHistory(level, fails) { InStrategyGroup = inStrategyGroup }, position));

    [Fact]
    public void Recent_events_come_before_wealth_and_wealth_before_failures()
    {
        var failing = new PlayerHistory(Level: 10, Fails: 5) { Diamonds = 2799 };
        var rich = failing with { Diamonds = 2800 };
        PlayerHistory[] players =
        [
            failing, rich, rich with { ColorHelp = 3 }, rich with { ColorHelp = 3, LastPurchaseLevel = 9 },
            rich with { LastPurchaseLevel = 8 }, rich with { LastPurchaseLevel = 10, ColorHelp = 5 },
        ];
        // Five failures at level 10 give 10, but 2800 diamonds bring that down to 1. Help with
        // colours or a purchase one level back still counts for the rich, one two levels back does
        // not. Where both apply, the larger value results: 4 over 3, then 5.
        Assert.Equal([10, 1, 3, 4, 1, 5], players.Select(player => AssistRates.For(player, 0)));
    }

    [Fact]
    public void Goal_and_curtain_colours_are_favoured_and_the_sum_stays()
    {
        var level = new CandyLevel
        {
            availableColors = [Yellow, Orange, Blue, Green, Red],
            goals = [new CollectCandyGoal { candyType = Red }],
            curtainDatas = [new() { curtainColor = Blue }, new() { curtainColor = Green }],
        };
        new ColorTilt(level, 3).Apply();
        // Four of the five colours weigh three times the fifth, which makes 4 * 3 + 1 = 13 shares.
        // The sum stays 5, so the weights are 15/13 and 5/13, and whole numbers can be compared.
        var thirteenths = level.availableColorsWeighting.ConvertAll(weight => (int)MathF.Round(weight * 13));
        Assert.Equal([15, 15, 15], thirteenths[2..]);
        // One of the two colours that nothing asks for is favoured as well. Which one is left
        // open, hence the sorting.
        Assert.Equal([5, 15], thirteenths[..2].Order());
    }

    [Fact]
    public void The_first_generator_that_is_tilted_decides_for_all()
    {
        var level = new CandyLevel
        {
            availableColors = [Red, Green, Blue],
            availableColorsWeighting = [1, 4, 1],
            goals = [new CollectCandyGoal { candyType = Blue }, new CollectCandyGoal { candyType = Green }],
            tiles =
            [
                Generator([], GeneratorType.Red, GeneratorType.Blue),
                Generator([1, 9, 1], GeneratorType.Red, GeneratorType.Green, GeneratorType.Blue),
                Generator([2, 3, 2, 2], GeneratorType.Red, GeneratorType.Green, GeneratorType.Coin, GeneratorType.Blue),
                Generator([50, 50, 50], GeneratorType.Blue, GeneratorType.Yellow, GeneratorType.Red),
            ],
        };
        new ColorTilt(level, 3).Apply();
        Assert.Equal([1, 4, 1], level.availableColorsWeighting);
        // The third generator sets Red to 1 and Green and Blue to 3, while Coin keeps its 2. The
        // fourth takes over Blue and Red and keeps 50 for Yellow, which the third lacks. The first
        // only has its missing weights filled with 1, and the second stays as it is.
        Assert.Equal([[1, 1], [1, 9, 1], [1, 3, 2, 3], [3, 50, 1]],
            level.tiles.Select(cell => cell!.availableGeneratorTypesWeighting));
    }

    private static CandyLevelTile Generator(List<float> weights, params List<GeneratorType> types) =>
        new() { isGenerator = true, availableGeneratorTypes = types, availableGeneratorTypesWeighting = weights };
}
