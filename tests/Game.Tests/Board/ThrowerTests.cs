/*
 * Plays small boards in a headless match scene to check blocks that throw things (shoe boxes,
 * phonographs, plush toys) and a shell that loses layers. Boards are written as short texts. Start
 * swaps the block under test into tile 0, then a test acts through Hit, a tap or a direct spawn
 * call, and reads back the board text, block counts and goals. The fixture's board host is shared,
 * so each test must start its own level before it looks at Scene.
 */
namespace Game.Tests.Board;

public sealed class ThrowerTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    private MatchGameScene Scene => board.Scene;

    /// <summary>The block takes the first cell.</summary>
    private T Start<T>(string rows, CandyLevelTile block, MovableBlockType? goal = null, int amount = 0,
        int moves = 25) where T : Tile
    {
        // The first letter of rows only holds the place: its parsed tile is replaced before the
        // level starts, so an X reads as O in the board text later.
        var level = BoardText.Parse(rows);
        level.tiles[0] = block;
        level.limit = moves;
        // The goal goes to the end of the list, which lets the shell test read it as goals[^1];
        // without a goal, amount is ignored.
        if (goal is { } type) level.goals.Add(new CollectMovableBlockGoal { blockType = type, amount = amount });
        return (T)board.Start(level).Scene.tiles[0]!;
    }

    /// <summary>
    /// Lets the board come to rest after each blow, so the next one meets a finished state. The
    /// position is read anew in each pass, because gravity may have moved the tile.
    /// </summary>
    private void Hit(Tile tile, int times = 1)
    {
        for (; times > 0; times--)
        {
            Scene.ExplodeCells([tile.pos], ExplosionType.Bomb, floorEffect: false);
            Scene.ApplyGravity();
            board.Host.Run(.8f);
            Assert.None(board.Rest().Faults());
        }
    }

    private int Count(MovableBlockType type) =>
        Scene.tiles.Count(tile => tile is MovableBlock block && block.type == type);

    private static SpecialBlockTile ShoeBox(SpecialBlockType stage, int shoes) =>
        new() { type = stage, ShoeBoxCountMin = shoes, ShoeBoxCountMax = shoes + 1 };

    [Fact]
    public void A_shoe_box_opens_in_two_hits_throws_at_the_third_and_closes()
    {
        var box = Start<SpawnShoeBox>("Xpbgvy@r", ShoeBox(SpecialBlockType.ShoesBox1, 5));

        // Two hits only open the box and leave the candies alone. The third changes b, y and r to
        // p, while g, v and @ stay.
        Hit(box, 2);
        Assert.Equal((SpecialBlockType.ShoesBox3, "Opbgvy@r"), (box.type, board.Text));
        Hit(box);

        Assert.Equal((SpecialBlockType.ShoesBox1, "Oppgvp@p"), (box.type, board.Text));
    }

    /// <summary>Whoever has a tool in hand then keeps it.</summary>
    [Theory]
    [InlineData(SpecialBlockType.ShoesBox1)]
    [InlineData(SpecialBlockType.ShoesBox3)]
    public void A_shoe_box_that_opens_or_throws_is_not_worth_another_hit_until_it_is_done(SpecialBlockType stage)
    {
        var box = Start<SpawnShoeBox>("Xpbgvy@r", ShoeBox(stage, 5));
        // Hit is not used here, because it waits until the board rests and the busy state would be
        // over before the check.
        Scene.ExplodeCells([box.pos], ExplosionType.Bomb, floorEffect: false);
        Assert.False(box.IsWorthHitting);
        board.Host.Run(2);
        Assert.True(box.IsWorthHitting);
    }

    [Fact]
    public void A_single_shoe_on_the_last_move_lets_the_level_end_once_it_has_landed()
    {
        Start<SpawnShoeBox>("Xrrb", ShoeBox(SpecialBlockType.ShoesBox3, 1), moves: 1);

        // The tap takes both r and the only move, which leaves b as the one candy for the shoe:
        // O..p. The answer of RunUntil is dropped, so the assert on gameProcedure has to catch a
        // timeout.
        board.Tap(1, 0).Host.RunUntil(Scene.IsGameFinish, 3);

        Assert.Equal(("O..p", GameProcedure.End), (board.Text, Scene.gameProcedure));
    }

    [Fact]
    public void A_board_whose_last_move_a_note_takes_is_dealt_anew_at_once()
    {
        var phonograph =
            Start<Phonograph>("Xbb", new SpecialBlockTile { type = SpecialBlockType.Phonograph, MusicalNoteNum = 1 },
                MovableBlockType.MusicalNote, 4);
        // Sets the layer to zero without hits, so the throw comes from ApplyGravity. The note
        // takes one b and the other has no partner left, which forces the new deal.
        phonograph.ChangeCurrenyLayer(0);

        Scene.ApplyGravity();
        board.Host.Run(2.5f);

        Assert.Contains('@', board.Text);
    }

    [Fact]
    public void Pearls_and_shoes_in_the_air_together_each_free_the_board()
    {
        var box = Start<SpawnShoeBox>("Xbgbg/....b/XX-XX", ShoeBox(SpecialBlockType.ShoesBox3, 2),
            MovableBlockType.MovableSnow2, 1);
        Scene.SpawnMultiShoesAsync(box);
        // Waits for the flag, so that the pearls start while the shoes are still flying and the
        // two throws overlap.
        board.Host.RunUntil(() => Scene.GetFlag(Flag.FlyShoe), 1);

        Scene.SpawnMultiPearlAsync(box.Node.WorldPosition);

        Assert.None(board.Rest().Faults());
        // The goal began at 1 and grows by the five pearls to 6; the two p are the two shoes.
        Assert.Equal((5, 2, 6),
            (Count(MovableBlockType.MovableSnow2), board.Text.Count('p'),
                Scene.level.GetMovableBlockGoal(MovableBlockType.MovableSnow2)!.amount));
    }

    [Fact]
    public void A_plush_toy_without_a_place_does_not_free_the_board_under_those_that_fly()
    {
        var wall = board.Start("X/X/X/b/-").Scene.tiles[0]!;

        // The tuple is evaluated from left to right: the first toy claims b, the only candy, and
        // the second finds nothing.
        Assert.Equal((true, false), (Scene.SpawnPlushToy(wall, 2), Scene.SpawnPlushToy(wall, 3)));

        // The refused toy must not clear the flag, since the first one is still in the air.
        Assert.True(Scene.GetFlag(Flag.FlyPlushToy));
        Assert.None(board.Rest().Faults());
        Assert.Equal("X/X/X/G/-", board.Text);
    }

    [Fact]
    public void A_phonograph_throws_what_its_goal_lacks_and_is_then_spent()
    {
        var phonograph = Start<Phonograph>("Xbgbgbgb",
            new SpecialBlockTile { type = SpecialBlockType.Phonograph, MusicalNoteNum = 3 },
            MovableBlockType.MusicalNote, 4);

        Hit(phonograph, 3);
        Assert.Equal((3, 3), (Count(MovableBlockType.MusicalNote), phonograph.currentLayer));
        // Three hits make one throw. With a goal of 4 and three notes lying, the next throw brings
        // only one, and the hits after it bring none.
        Hit(phonograph, 6);
        Assert.Equal((4, true, false),
            (Count(MovableBlockType.MusicalNote), phonograph.IsSpent, phonograph.IsWorthHitting));

        Hit(Scene.tiles.OfType<MusicalNote>().First(), 2);
        Assert.Equal((3, 1), (Count(MovableBlockType.MusicalNote),
            Scene.gameState.collectedMovableBlocks[MovableBlockType.MusicalNote]));
    }

    [Theory]
    [InlineData("Xbg", 1, 0)]
    [InlineData("Xb", 0, 1)]
    public void A_note_whose_candy_turns_special_under_it_lands_elsewhere_or_counts(string rows, int lying, int counted)
    {
        var tile = new SpecialBlockTile { type = SpecialBlockType.Phonograph, MusicalNoteNum = 1 };
        var phonograph = Start<Phonograph>(rows + "-", tile, MovableBlockType.MusicalNote, 1);
        Scene.SpawnMusicalNotes(phonograph, 1, static _ => { });
        // The note's target is found by its absence: a normal candy that is no longer offered for
        // replacement and can't be clicked. Single also proves that there is just one.
        var aim = Scene.GetNormalCandyList().Except(Scene.GetCanReplaceCandy(0))
            .Single(static it => !it.CanClickExplode());
        var (x, y) = aim.pos;

        // The swap must come before time runs on, while the note is still flying. In "Xbg" another
        // candy is left to land on; in "Xb" there is none, so the note counts as collected.
        Scene.RemoveTile(aim);
        Scene.OnCreateTile(Scene.tilePool.horizontalStripedCandyPool.Take<Tile>(), x, y);
        board.Host.Run(1.5f);

        Assert.None(board.Rest().Faults());
        Assert.Equal(lying, Count(MovableBlockType.MusicalNote));
        Assert.Equal(counted, Scene.gameState.collectedMovableBlocks[MovableBlockType.MusicalNote]);
    }

    [Fact]
    public void A_phonograph_without_a_goal_says_so_and_lets_the_level_go_on()
    {
        var phonograph =
            Start<Phonograph>("Xbb", new SpecialBlockTile { type = SpecialBlockType.Phonograph, MusicalNoteNum = 3 });
        phonograph.ChangeCurrenyLayer(0);

        Scene.ApplyGravity();

        // Single demands exactly one fault and hands back its text. The candies stay, and the
        // layer is back at 3.
        Assert.Contains("no goal", Assert.Single(board.Rest().Faults()));
        Assert.Equal(("Obb", 3), (board.Text, phonograph.currentLayer));
    }

    [Fact]
    public void A_shell_loses_one_layer_to_a_group_that_touches_it_twice_and_counts_at_its_last()
    {
        Start<MovableBlock>("Xr/rr/XX", new MovableBlockTile { type = MovableBlockType.Pearl },
            MovableBlockType.Pearl4, 1);

        // The group of three r touches the shell from the right and from below, yet it only goes
        // from Pearl to Pearl2. It then falls to (0, 1), where the two hits finish it.
        board.Play(1, 1);
        Assert.Equal(1, Count(MovableBlockType.Pearl2));
        Hit(Scene.GetTile(0, 1)!, 2);

        Assert.Equal(("../../XX", true), (board.Text, Scene.level.goals[^1].IsComplete(Scene.gameState)));
    }
}
