/*
 * Puts blocks on small text boards and checks what explosions, taps and falls make of them. Level
 * builds the board and its goal; a test starts it on the shared host, hits the block through
 * Explode or a played tap, and reads the outcome from Stages, Collected and the board's text.
 * Explode leaves the board unsettled, so a test settles it or plays on before it judges what has
 * fallen. Scene, Blocks and Stages are evaluated at each access and so follow the board as it
 * changes.
 */
namespace Game.Tests.Board;

/// <summary>The blocks that take one cell. In the boards below, the block stands in place of every gold bar.</summary>
public sealed class ObstacleTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    private MatchGameScene Scene => board.Scene;

    private IEnumerable<Block> Blocks => Scene.tiles.OfType<Block>().Where(block => block is not Unbreakable);

    /// <summary>
    /// An empty string means that no block is left. A block that is not movable must be a
    /// SpecialBlock, or the cast throws.
    /// </summary>
    private string Stages =>
        string.Join(' ', Blocks.Select(block => block is MovableBlock loose
            ? $"{loose.runtimeType}"
            : $"{((SpecialBlock)block).type}"));

    /// <summary>What the panel shows for the goal that the test has added.</summary>
    private int Collected => Scene.gameUi.goalUi.Elements[^1].currentAmount;

    internal static CandyLevel Level(string kind, string rows, string? goal = null, int amount = 9)
    {
        var level = BoardText.Parse(rows);
        // The name is tried as a SpecialBlockType first; one that is in neither enum makes
        // Enum.Parse throw. The colour is red, so a red group matches a colour box and a blue one
        // does not.
        level.tiles = level.tiles.ConvertAll(cell => cell is not CollectableTile ? cell
            : Enum.TryParse<SpecialBlockType>(kind, out var type)
            ? new SpecialBlockTile(cell, type) { candyColor = CandyColor.Red }
            : new MovableBlockTile(cell, Enum.Parse<MovableBlockType>(kind)) { candyColor = CandyColor.Red });
        if (goal is null) return level;
        // The first enum that knows the name decides the kind of goal: obstacle, special block,
        // then movable block. The goal goes to the end of the list, as Collected reads the last
        // element of the panel. The default amount of 9 is more than the tests that rely on it
        // collect.
        level.goals.Add(Enum.TryParse<ObstacleType>(goal, out var prize)
            ? new CollectObstacleGoal { obstacleType = prize, amount = amount }
            : Enum.TryParse<SpecialBlockType>(goal, out var stays)
                ? new CollectSpecialBlockGoal { specialBlockType = stays, amount = amount }
            : new CollectMovableBlockGoal { blockType = Enum.Parse<MovableBlockType>(goal), amount = amount });
        return level;
    }

    private void Explode(int x, int y, ExplosionType type = ExplosionType.Bomb) =>
        Scene.ExplodeCells([new Cell(x, y)], type, floorEffect: false);

    /// <summary>
    /// Explode does not apply gravity, so it is applied here, and the faults are read only after
    /// the board has come to rest.
    /// </summary>
    private void Settle()
    {
        Scene.ApplyGravity();
        Assert.None(board.Rest().Faults());
    }

    /// <summary>
    /// The block must show the next name in stages before each hit, so there are as many hits as
    /// names. Snow counts at every stage, as Snow3, Snow2 and Snow give 3, while Statue3, Statue2
    /// and Statue give 1.
    /// </summary>
    [Theory]
    [InlineData("Snow3 Snow2 Snow", "Snow", 3, "...")]
    [InlineData("Statue3 Statue2 Statue", "Statue", 1, "...")]
    [InlineData("SnowBlock Snowman2 Snowman", "Snowman", 1, "...")]
    [InlineData("ColorBox3 ColorBox2 ColorBox", "ColorBox", 1, "...")]
    [InlineData("MovableColorBox3 MovableColorBox2 MovableColorBox", "MovableColorBox", 1, "...")]
    [InlineData("Vase Vase2", "Vase", 1, "...")]
    [InlineData("Juice1 Juice2", "Juice2", 1, "...")]
    [InlineData("Cushion Cushion2", "Cushion2", 1, ".k.k.")]
    [InlineData("Soap Soap1 Soap2 Soap3", "Soap", 1, ".m.m.")]
    [InlineData("LotionBox Cloud", "LotionBox", 1, "...")]
    [InlineData("JewelBoxOpen", "Jewel", 1, "...")]
    [InlineData("Missile Missile2", "Missile", 1, "...")]
    public void Each_hit_takes_a_stage_and_the_panel_counts_them(string stages, string goal, int collected, string left)
    {
        board.Start(Level(stages.Split(' ')[0], "G..", goal));
        foreach (var stage in stages.Split(' '))
        {
            Assert.Equal(stage, Stages);
            Explode(0, 0);
            Settle();
        }
        board.Host.Run(.1f);
        Assert.Equal((left, collected), (board.Text, Collected));
    }

    [Theory]
    [InlineData("Statue")]
    [InlineData("Snowman")]
    public void The_icon_of_the_goal_flies_to_the_panel_and_leaves_the_chance_of_the_level_alone(string kind)
    {
        board.Start(Level(kind, "G..", kind));
        board.App.Rules.Seed(1);
        var chance = board.App.Rules.Value;
        // Seeding again puts the generator back before its first value. If the explosion drew a
        // number, the value read below would no longer be the first.
        board.App.Rules.Seed(1);

        Explode(0, 0);

        Assert.Equal((Scene.gameUi.goalUi.Elements[^1].image.Sprite, chance),
            (Scene.gameUi.Node.Descendant(nameof(GoalFlights))!.Find<Image>()!.Sprite, board.App.Rules.Value));
    }

    [Theory]
    [InlineData("SnowBlock", 3, "", 2)]
    [InlineData("Soap", 4, "Cushion2", 0)]
    public void Snowmen_melt_in_silence_and_soap_is_heard_only_at_its_end(string kind, int hits, string sounds,
        int bursts)
    {
        List<string> heard = [];
        board.Start(Level(kind, "G.."));
        board.App.Sounds.Started += Hear;
        // The block is looked up anew because a hit can put the next stage in its place. Single
        // throws once it is gone, so hits must not exceed the stages: three for SnowBlock, four
        // for Soap.
        for (var hit = 0; hit < hits; hit++) Blocks.Single().DestroyBlock(ExplosionType.Bomb, false, null);
        board.App.Sounds.Started -= Hear;

        Assert.Equal((sounds, bursts), (string.Join(' ', heard),
            Scene.fxPool["SnowmanExplosion"].Node.Children.Count(static burst => burst.Active)));

        void Hear(Cue cue) => heard.Add(Path.GetFileName(cue.Name));
    }

    [Fact]
    public void Juice_keeps_its_picture_at_the_first_hit()
    {
        board.Start(Level("Juice1", "G.."));
        var before = Blocks.Single().Node.Find<Image>()!.Sprite;
        Explode(0, 0);
        Settle();
        Assert.Equal(("Juice2", before), (Stages, Blocks.Single().Node.Find<Image>()!.Sprite));
    }

    /// <summary>
    /// The tap falls on (1, 0). In "Gr/rr" the three candies touch the block from the right and
    /// from below: Snow3 loses one stage, Soap loses two and becomes Soap2. In "GrrXG" the open box
    /// beside the pair breaks and the one behind the X turns, which leaves a single JewelBoxClose.
    /// </summary>
    [Theory]
    // A group that touches a block twice takes one stage of most, and two of a few.
    [InlineData("Snow3", "Gr/rr", "Snow2")]
    [InlineData("SnowBlock", "Gr/rr", "Snowman2")]
    [InlineData("Vase", "Gr/rr", "Vase2")]
    [InlineData("LotionBox", "rr/Gr", "Cloud")]
    [InlineData("Soap", "Gr/rr", "Soap2")]
    // Boxes and balloons are red, and stay so.
    [InlineData("ColorBox3", "Gr/rr", "ColorBox2")]
    [InlineData("ColorBox", "Gb/bb", "ColorBox")]
    [InlineData("ColorBox", "G-/bb", "")]
    [InlineData("MovableColorBox3", "Gr/rr", "MovableColorBox")]
    [InlineData("MovableColorBox", "Gb/bb", "MovableColorBox")]
    // A jewel box is hit first and turns afterwards, once a move.
    [InlineData("JewelBoxOpen", "GrrXG", "JewelBoxClose")]
    [InlineData("JewelBoxClose", "Grr", "JewelBoxOpen")]
    [InlineData("JewelBoxClose", "G-b", "JewelBoxOpen")]
    // A colour bomb's candies harm what is beside them, but no hat and no lotion box.
    [InlineData("Vase", "X*XrG", "Vase2")]
    [InlineData("MagicHat", "X*XrG", "MagicHat")]
    [InlineData("LotionBox", "X*XrG", "LotionBox")]
    public void A_tap_on_the_second_cell_leaves(string kind, string rows, string stages)
    {
        Assert.None(board.Start(Level(kind, rows)).Play(1, 0).Faults());
        Assert.Equal(stages, Stages);
        Assert.All(Blocks.OfType<IColorBox>(), box => Assert.Equal(CandyColor.Red, box.candyColor));
    }

    /// <summary>The second tap comes while the pieces of the first still fall.</summary>
    [Theory]
    [InlineData("yy")]
    [InlineData("-y")]
    public void Every_move_turns_a_lid_once(string second)
    {
        board.Start(Level("JewelBoxClose", $"GXX/bXX/rXX/rXX/X{second}")).Tap(0, 2).Host
            .RunUntil(() => Scene.AnyFalling, 5);
        Assert.Equal("JewelBoxOpen", Stages);
        Assert.None(board.Play(1, 4).Faults());
        Assert.Equal("JewelBoxClose", Stages);
    }

    /// <summary>The second tap comes while the box falls, after a move or after an explosion that was none.</summary>
    [Theory]
    [InlineData("G/b/g/-", true, 1, "JewelBoxOpen")]
    [InlineData("G/b/gv/r", false, 2, "JewelBoxClose")]
    public void A_tap_in_vain_neither_turns_a_lid_nor_keeps_it_from_turning(string rows, bool move, int vainly,
        string stage)
    {
        board.Start(Level("JewelBoxClose", rows));
        // The tap on the striped piece is a move and opens the lid; the explosion is no move, so
        // the lid stays closed. The vain tap that follows must change neither result.
        if (move) board.Tap(0, 3);
        else Explode(0, 1);
        Scene.ApplyGravity();
        board.Host.RunUntil(() => Scene.AnyFalling, 5);

        Assert.None(board.Play(0, vainly).Faults());

        Assert.Equal(stage, Stages);
    }

    [Fact]
    public void A_tool_used_while_a_move_still_falls_does_not_keep_a_lid_from_turning()
    {
        board.Start(Level("JewelBoxClose", "G/b/g/-")).Tap(0, 3).Host.RunUntil(() => Scene.AnyFalling, 5);
        Scene.EnableBoosterMode(new FakeBuyBoosterButton(BoosterType.MagicWand));
        board.Host.Step();

        Assert.None(board.Play(0, 3).Faults());

        // The striped piece empties row 3 and the column drops. The wand then takes the g, so the
        // b ends at the bottom with the box above it. A turn for the wand too would show
        // JewelBoxClose.
        Assert.Equal(("././O/b", "JewelBoxOpen"), (board.Text, Stages));
    }

    /// <summary>
    /// The block falls one row in both boards. In "G/.l" it ends under lotion and its effect is
    /// off; in "Gl/." it leaves the lotion and the effect is on.
    /// </summary>
    [Theory]
    [InlineData("G/.l", false)]
    [InlineData("Gl/.", true)]
    public void A_loose_pearl_shines_wherever_it_falls_but_under_lotion(string rows, bool shines)
    {
        board.Start(Level("MovableSnow2", rows));
        Settle();
        Assert.Equal(shines, Blocks.OfType<MovableBlock>().Single().effect!.Active);
    }

    [Theory]
    [InlineData("Camera", "Photo", 2, "O-OO")]
    [InlineData("BoneCans", "Bone", 2, "....")]
    [InlineData("ToteBag", "Dog", 2, "....")]
    [InlineData("BoneCans", "Bone", 4, "O-OO")]
    [InlineData("JewelBoxOpen", "Jewel", 3, "....")]
    public void The_last_move_wins_by_the_prizes_that_it_sends(string kind, string goal, int amount, string left)
    {
        var level = Level(kind, "G-GG", goal, amount);
        level.goals.RemoveAt(0);
        level.limit = 1;

        Assert.None(board.Start(level).Play(1, 0).Faults());

        // The striped piece hits three blocks at once. With amount 2 the panel stops at 2 and the
        // level is won; with 4 it shows 3 and the level is not won.
        Assert.Equal((left.Replace('-', '.'), Math.Min(3, amount), amount <= 3),
            (board.Text, Collected, Scene.goalCompleted));
    }

    [Theory]
    [InlineData(ExplosionType.Bomb, "Photo", 1)]
    [InlineData(ExplosionType.Fly, "Photo", 2)]
    [InlineData(ExplosionType.Fly, "Bone", 0)]
    public void Until_the_board_has_fallen_a_camera_answers_only_fly_pieces_again(ExplosionType type,
        string goal, int photos)
    {
        // No gravity is applied between the two explosions, so the second meets the camera before
        // the board has fallen. The photos are read from the game state because the panel shows
        // another goal in the Bone row, where none may count.
        board.Start(Level("Camera", "Gb", goal));
        Explode(0, 0, type);
        Explode(0, 0, type);
        Settle();
        Assert.Equal(photos, Scene.gameState.collectedObstacle[ObstacleType.Photo]);
    }

    [Fact]
    public void A_box_that_began_closed_gives_its_jewel_too()
    {
        // The order matters: the b pair does not touch the box and only opens its lid, and the r
        // pair then hits an open box. The other way round, the r pair would find it closed and
        // leave it standing.
        board.Start(Level("JewelBoxClose", "Grr/XXX/Xbb", "Jewel")).Play(1, 2).Play(1, 0);
        Assert.Equal(("", 1), (Stages, Collected));
    }

    [Fact]
    public void A_hat_leaves_the_piece_that_it_showed_and_the_blast_that_broke_it_spares_that()
    {
        HashSet<char> prizes = [];
        for (var seed = 1; seed <= 6; seed++)
        {
            board.Start(Level("MagicHat", "G@", "MagicHat"), seed);
            Explode(0, 0);
            // A sprite name that ends in 1 stands for the wrapped piece, any other for a striped
            // one in either direction.
            var shown = Blocks.Single().mainSprite!.Sprite!.Name.EndsWith('1') ? "@" : "-|";
            Assert.None(board.Play(1, 0).Faults());
            Assert.Contains(board.Text[0], shown);
            Assert.Equal(1, Collected);
            prizes.Add(shown[0]);
        }
        Assert.Equal(2, prizes.Count);
    }

    [Fact]
    public void Fireworks_clear_three_cells()
    {
        board.Start(Level("Missile2", "Gbgybg"));
        Explode(0, 0);
        Settle();
        Assert.Equal(4, board.Text.Count('.'));
    }

    [Fact]
    public void Fireworks_that_meet_their_own_goal_serve_the_others()
    {
        var level = Level("Missile2", "GGGGGb1b1b1", "Missile", amount: 1);
        level.goals.Add(new CollectElementGoal { elementType = ElementType.Ice, amount = 3 });
        board.Start(level);
        Explode(0, 0);
        Settle();
        // The exploded block meets the goal of one Missile by itself, so its three shots go to the
        // iced candies and the other four blocks stay.
        Assert.Equal(".OOOO...", board.Text);
    }

    [Theory]
    [InlineData("Snow3", "Snow", 3)]
    [InlineData("Juice1", "Juice2", 2)]
    [InlineData("SnowBlock", "Snowman", 3)]
    [InlineData("MusicalNote", "MusicalNote", 2)]
    public void Fly_pieces_come_for_every_stage_of_a_block(string kind, string goal, int hits)
    {
        board.Start(Level(kind, "Gb", goal)).Scene.AddFlagCount(Flag.FlyCandyFlying);
        // A call sets one hit aside although nothing lands. Snow3 gives 0, 0, 0 for its three
        // stages, then 1 for the candy beside it, and -1 once no target is left.
        Assert.Equal([.. Enumerable.Repeat(0, hits), 1, -1],
            Enumerable.Range(0, hits + 2).Select(_ => Scene.FindBestFlyingDst(false).x));
    }

    [Fact]
    public void A_tower_that_loses_its_middle_leaves_two_whole_ones()
    {
        board.Start("ba/ra/ya");
        Explode(0, 1);
        Assert.Equal(["art/pieces/Adobe", "art/pieces/Adobe"],
            Scene.adobes.OfType<Cover>().Select(adobe => adobe.mainSprite!.Sprite!.Name));
    }

    [Theory]
    [InlineData("Vase")]
    [InlineData("MagicHat2")]
    public void What_a_falling_block_turns_into_falls_on_in_its_stead(string kind)
    {
        board.Start(Level(kind, "G/b/r/r/r")).Tap(0, 2).Host.Run(.12f);
        // The scene already lists the falling block at row 3, its landing cell, while it is still
        // drawn higher up. Its successor has to take over that height and fall on instead of
        // jumping to the cell.
        var height = Scene.GetTile(0, 3)!.Node.WorldPosition.Y;
        Explode(0, 3);

        Assert.True(Scene.IsFalling(Scene.GetTile(0, 3)!));
        Assert.Equal(height, Scene.GetTile(0, 3)!.Node.WorldPosition.Y, .01f);
        Settle();
    }
}
