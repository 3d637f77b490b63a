/*
 * Checks which pieces come into empty cells: colours drawn by weight, blocks rationed by goals,
 * and changeable candies between moves. Some tests ask CreateTile or ColorPicker directly; others
 * let Fill run gravity on the one-generator level from Column and read the result as text. The
 * text runs from top to bottom while the column fills from below, so the last letter is the piece
 * made first. Weights and goals must be set before Fill starts the level.
 */
namespace Game.Tests.Resolve;

public sealed class RefillTests(Boards boards) : IClassFixture<Boards>
{
    private const int Draws = 3000;

    private readonly BoardHost board = boards.Host;

    private MatchGameScene Scene => board.Scene;

    [Fact]
    public void A_new_candy_completes_no_line_with_those_left_of_it_and_above_it()
    {
        board.Start("gyb/ygb/rr.");
        var colors = Enumerable.Range(0, 60).Select(_ => ((Candy)Scene.CreateTile(2, 2)).color);
        // Red would finish the row and blue the column, which leaves two colours. With 60 draws it
        // is all but certain that both turn up.
        Assert.Equal([CandyColor.Green, CandyColor.Yellow], colors.Distinct().Order());
    }

    // A quarter by its weight; the refill takes it in 31 of 100 draws beforehand, as long as the goal is open.
    [Theory]
    [InlineData(false, 5, .25)]
    [InlineData(true, 5, .31 + .69 / 4)]
    [InlineData(true, 0, .25)]
    public void The_refill_leans_towards_the_colour_of_an_open_goal(bool runtime, int amount, double share)
    {
        var level = new CandyLevel
        {
            availableColors = [CandyColor.Red, CandyColor.Blue],
            availableColorsWeighting = [1, 3],
            goals = [new CollectCandyGoal { candyType = CandyColor.Red, amount = amount }],
        };
        var picker = new ColorPicker(level, new MatchGameState());
        board.App.Rules.Seed(1);
        // With the lean, red is expected in .31 + .1725 = .4825 of the draws. Over 3000 draws the
        // standard deviation is below .01, so a tolerance of .03 leaves ample room. An amount of 0
        // is met from the start and gives no lean.
        Assert.Equal(share, Enumerable.Range(0, Draws)
            .Count(_ => picker.ForNew([], runtime) == CandyColor.Red) / (double)Draws, .03);
    }

    [Theory]
    [InlineData("a marked type comes first until its goal has enough", true, 3, "p/p/O/O/O")]
    [InlineData("an unmarked one comes by its weight, and no more often than it is needed", false, 2, "p/p/p/O/O")]
    public void Goals_ration_their_blocks(string what, bool marked, int amount, string column)
    {
        var level = Column([GeneratorType.MovableSnow, GeneratorType.Purple]);
        // The weights are set against the expected outcome: marked snow comes first in spite of 1
        // to 1000, and unmarked snow stops at 2 in spite of 1000 to 1.
        level.tiles[0]!.availableGeneratorTypesWeighting = marked ? [1, 1000] : [1000, 1];
        level.tiles[0]!.availableGeneratorTypesWeightingSpecial = [marked, false];
        level.goals = [new CollectMovableBlockGoal { blockType = MovableBlockType.MovableSnow, amount = amount }];
        Assert.Equal($"{what}: {column}", $"{what}: {Fill(level)}");
    }

    [Theory]
    [InlineData(GeneratorType.Gold, false)]
    [InlineData(GeneratorType.Gold, true)]
    [InlineData(GeneratorType.MovableSnow, true)]
    public void A_generator_that_may_make_nothing_makes_candies(GeneratorType type, bool marked)
    {
        var level = Column([type]);
        level.tiles[0]!.availableGeneratorTypesWeightingSpecial = [marked];
        level.goals.AddRange(new CollectMovableBlockGoal { blockType = MovableBlockType.MovableSnow },
            new CollectCollectableGoal());
        Assert.Matches("^[bgry](/[bgry]){4}$", Fill(level));
        Assert.None(board.Faults());
    }

    [Fact]
    public void A_type_that_no_generator_can_make_gives_a_candy() =>
        Assert.IsType<Candy>(board.Start("rr.").Scene.CreateTile(2, 0, runtime: true, [GeneratorType.Missile]));

    [Fact]
    public void A_player_who_has_failed_gets_more_of_the_goal_colour_but_not_on_a_bonus_level()
    {
        var level = BoardText.Parse("rr");
        level.goals = [new CollectCandyGoal { candyType = CandyColor.Red, amount = 9 }];
        level = board.Start(level).Scene.level;
        PuzzleMatchManager.CurrentLevelFailTime = 2;
        // The bonus level goes first, while the weights are still even; five times the lowest
        // weight is expected only afterwards.
        foreach (var (type, rate) in new[] { (LevelType.Bonus, 1), (LevelType.Normal, 5) })
        {
            level.levelType = type;
            Scene.CalculatePromoteComboWeight();
            Assert.Equal(rate, level.availableColorsWeighting[level.availableColors.IndexOf(CandyColor.Red)]
                / level.availableColorsWeighting.Min(), .001);
        }
    }

    [Fact]
    public void Changeable_candies_take_another_colour_once_a_move()
    {
        board.Start("pp/cc/cc");
        var before = board.Text;
        board.Play(0, 0);
        var after = board.Text;
        // Positions in "pp/cc/cc", slashes included, of the four changeable candies. The gravity
        // pass that follows belongs to no move and must leave them as they are.
        Assert.All([3, 4, 6, 7], letter => Assert.NotEqual(before[letter], after[letter]));
        Scene.ApplyGravity();
        Assert.Equal(after, board.Rest().Text);
        Assert.None(board.Faults());
    }

    [Fact]
    public void Candies_at_rest_show_what_their_groups_would_make_in_their_new_colours()
    {
        var tapped = board.Start(209).Scene.GetAllMatches()[0].tiles[0].pos;

        board.Play(tapped.x, tapped.y);

        // The list is filled at once, so it keeps the looks from before UpdateCandySprite; a lazy
        // query would compare the later looks with themselves.
        var shown = Looks();
        Scene.UpdateCandySprite();
        Assert.Equal(Looks(), shown);

        List<CandyLook> Looks() => [.. Scene.tiles.OfType<Candy>().Select(candy => candy.Look)];
    }

    private static CandyLevel Column(List<GeneratorType> types)
    {
        var level = BoardText.Parse(".^/./././.");
        level.tiles[0]!.availableGeneratorTypes = types;
        return level;
    }

    private string Fill(CandyLevel level)
    {
        board.Start(level);
        Scene.ApplyGravity();
        return board.Rest().Text;
    }
}
