/*
 * Checks objects that cover several cells: how hits wear them down, what they release and what the
 * goals count. Level turns a text board into one with a single such object, Play carries out a
 * short script of taps and explosions, and Counted sums up what the game state has collected. Most
 * tests chain these and then look at the board text and at the object's remaining layers.
 */
namespace Game.Tests.Board;

/// <summary>Objects over several cells. Their cells are the letters O of a board.</summary>
public sealed class ObjectTests(Boards boards) : IClassFixture<Boards>
{
    private const string Square = "OO/OO";

    private readonly BoardHost board = boards.Host;

    private MatchGameScene Scene => board.Scene;

    /// <summary>
    /// Single throws unless the scene holds exactly one object, so this has to be read while the
    /// object is there.
    /// </summary>
    private MultiTile Thing => (MultiTile)Scene.multiTiles.Single();

    /// <summary>
    /// Cupboards hold five plates, coolers red and then blue wine, closets two red bottles, a blue and a green one.
    /// </summary>
    private static CandyLevel Level(string kind, string rows)
    {
        // The letter O is read as a cloud, and all clouds are then exchanged for cells of the
        // wanted kind. A board for this method therefore cannot have clouds of its own. A second
        // word in the kind, as in "Garland FromRight", is the direction.
        var level = BoardText.Parse(rows.Replace('O', 'C'));
        var (type, end) = (Enum.Parse<SpecialBlockType>(kind.Split(' ')[0]), kind.Split(' ').ElementAtOrDefault(1));
        var cells = Enumerable.Range(0, level.tiles.Count)
            .Where(index => level.tiles[index] is SpecialBlockTile { type: SpecialBlockType.Cloud }).ToList();
        // Places are counted in reading order. The first cell becomes the top left corner, and the
        // colours run red, red, blue, green, with red again for all further cells.
        foreach (var (place, index) in cells.Index())
            level.tiles[index] = new SpecialBlockTile(level.tiles[index]!, type)
            {
                generatorPerfumeType = place == 0 ? GeneratorPerfumeType.LeftTop : GeneratorPerfumeType.Normal,
                candyColor = place switch { 2 => CandyColor.Blue, 3 => CandyColor.Green, _ => CandyColor.Red },
            };
        var direction = end is null ? 0 : (int)Enum.Parse<IcePillarDestroyDirectionType>(end);
        // A closet gets no record: its cells alone describe it, by the corner mark and the colours
        // set above.
        MultiTileObject? record = type switch
        {
            SpecialBlockType.Bush => new BushData(),
            SpecialBlockType.SafeBox => new SafeBoxData(),
            SpecialBlockType.PearlBox => new PearlBoxData(),
            SpecialBlockType.PlushtoyBox => new PlushtoyBoxData(),
            SpecialBlockType.Cupboard => new CupboardData { plateNum = 5 },
            SpecialBlockType.WineCooler => new WineCoolerData { colors = [CandyColor.Red, CandyColor.Blue] },
            SpecialBlockType.Garland => new GarlandData { Direction = direction },
            SpecialBlockType.IcePillar => new IcePillarData { Direction = direction },
            _ => null,
        };
        record?.tiles = cells;
        level.bigObjects = record is null ? [] : [record];
        return level;
    }

    /// <summary>
    /// A step is a tap on "x,y", or explosions before one fall: B a blast over all cells, b over the first, f a fly
    /// piece's.
    /// </summary>
    private void Play(string steps)
    {
        // Spaces separate the steps, and the board comes to rest after each. "BB" is thus two
        // blasts before one fall, while "B B" lets the board fall in between, which matters to
        // objects that lose one layer per fall.
        foreach (var step in steps.Split(' '))
        {
            if (step.Split(',') is [var x, var y]) board.Tap(int.Parse(x), int.Parse(y));
            else
            {
                // The cells are looked up again for every letter, so a blast strikes what the one
                // before has left. Nine is enough for the objects used here.
                foreach (var letter in step)
                    Scene.ExplodeCells([.. Scene.tiles.OfType<MultiTilePart>().Take(letter == 'B' ? 9 : 1)
                        .Select(part => part.pos)],
                        letter == 'f' ? ExplosionType.Fly : ExplosionType.Bomb, floorEffect: false);
                Scene.ApplyGravity();
            }
            board.Rest();
        }
    }

    /// <summary>
    /// Counts of zero are left out, and the groups keep their order: blocks, then obstacles, then
    /// collectables, as in "PlushtoyBox:2 Plushtoy:4".
    /// </summary>
    private string Counted() => string.Join(' ',
        Scene.gameState.collectedSpecialBlocks.Select(count => ($"{count.Key}", count.Value))
        .Concat(Scene.gameState.collectedObstacle.Select(count => ($"{count.Key}", count.Value)))
        .Concat(Scene.gameState.collectedCollectables.Select(count => ($"{count.Key}", count.Value)))
        .Where(count => count.Value > 0).Select(count => $"{count.Item1}:{count.Value}"));

    /// <summary>
    /// A safe has 5 layers: "BB" leaves 4, as one fall takes one layer, but "ffb" leaves 2, since
    /// every fly piece counts by itself. A cupboard spends its first step on the door, so "b BB"
    /// takes at most four of five plates and leaves 1. Garlands and pillars have one layer less
    /// than cells, because the last two cells go together.
    /// </summary>
    [Theory]
    [InlineData("one layer until the board has fallen", "SafeBox", Square, "BB", Square, 4, "")]
    [InlineData("but one for every fly piece", "SafeBox", Square, "ffb", Square, 2, "")]
    [InlineData("a group along two cells is one hit", "SafeBox", "OOr/OOr", "2,0", "OO./OO.", 4, "")]
    [InlineData("a line passing by is none", "SafeBox", "OO/OO/-b", "0,2", "OO/OO/..", 5, "")]
    [InlineData("the last hit frees all cells", "SafeBox", "bg/OO/OO", "ffff B", "../../bg", 0, "SafeBox:1")]
    [InlineData("monsters take the cells around", "Bush", "OObg/OOXy/rgby/ybrg", "B B B", ".m.mbmg/.m.mXy/rmgmbmy/ybrg",
        0, "Bush:1")]
    [InlineData("pearls replace five candies", "PearlBox", "OO---/OO---/bgbgb", "fff b", "..---/..---/OOOOO", 0,
        "PearlBox:1")]
    [InlineData("toys replace four", "PlushtoyBox", "OObgbg/OO----", "fff b", "..GGGG/..----", 0, "PlushtoyBox:2")]
    [InlineData("toys without a place are won", "PlushtoyBox", "XX/XX/XX/OO/OO", "ffff", "XX/XX/XX/../..", 0,
        "PlushtoyBox:2 Plushtoy:4")]
    [InlineData("the door takes all of a move", "Cupboard", Square, "BBf", Square, 5, "")]
    [InlineData("then each cell gives a plate", "Cupboard", "OOr/OOr", "b 2,0", "OO./OO.", 3, "Plate:2")]
    [InlineData("four at most", "Cupboard", Square, "b BB", Square, 1, "Plate:4")]
    [InlineData("and no more than there are", "Cupboard", "b./OO/OO", "b B B", "../../b.", 0, "Plate:5")]
    [InlineData("another colour leaves the wine", "WineCooler", "OOb/OOb", "2,0", "OO./OO.", 8, "")]
    [InlineData("which changes after a move", "WineCooler", "rOOb/rOOb", "0,0 3,0", ".OO./.OO.", 6, "Wine:2")]
    [InlineData("eight direct hits empty it", "WineCooler", Square, "BB fffffff", "../..", 0, "Wine:8")]
    [InlineData("a group takes a bottle of its colour", "PerfumeCloset", "yOOr/yOOr", "0,0 3,0", ".OO./.OO.", 3,
        "Perfume:1")]
    [InlineData("as long as there is one", "PerfumeCloset", "bOOb/bOOb", "0,0 3,0", ".OO./.OO.", 3, "Perfume:1")]
    [InlineData("every explosion takes one", "PerfumeCloset", Square, "BBB b", "../..", 0, "Perfume:4")]
    [InlineData("a cell outside any closet ignores hits", "PerfumeCloset", "OO.O/OO..", "BBBB b", "...O/....", 0,
        "Perfume:4")]
    [InlineData("every explosion shortens it", "Garland FromRight", "OOOOO", "BB", "OOO..", 2, "")]
    [InlineData("from its loose end", "Garland FromLeft", "OOOO/..bb", "3,1", ".OOO/....", 2, "")]
    [InlineData("the last two cells go together", "Garland FromTop", "b/O/O/O", "b b", "./././b", 0, "Garland:1")]
    [InlineData("a single cell goes at once", "Garland FromTop", "O", "b", ".", 0, "Garland:1")]
    [InlineData("one cell until the board has fallen", "IcePillar FromBottom", "O/O/O/O", "BB", "O/O/O/.", 2, "")]
    [InlineData("but one for every fly piece", "IcePillar FromTop", "O/O/O", "ff", "././.", 0, "IcePillar:1")]
    public void Hits_wear_an_object_down(string what, string kind, string before, string steps, string after,
        int layers, string counted)
    {
        board.Start(Level(kind, before));
        // Kept from before the hits, because its layers and its node are still examined after the
        // last one has used it up.
        var thing = Thing;

        Play(steps);
        board.Host.Run(.2f);

        Assert.Equal((what, after, layers, counted, layers > 0),
            (what, board.Text, thing.currentLayer, Counted(), thing.Node.Active));
        Assert.None(board.Faults());
    }

    [Theory]
    [InlineData("Cupboard", ObstacleType.Plate)]
    [InlineData("WineCooler", ObstacleType.Wine)]
    [InlineData("PerfumeCloset", ObstacleType.Perfume)]
    public void The_panel_counts_what_leaves_a_cabinet_at_the_hit(string kind, ObstacleType item)
    {
        var level = Level(kind, Square);
        level.goals.Add(new CollectObstacleGoal { obstacleType = item, amount = 4 });
        board.Start(level);
        // The first step merely opens the door of a cupboard, so without it the hit below would
        // take no plate.
        if (kind == "Cupboard") Play("b");

        Scene.ExplodeCells([new Cell(0, 0)], ExplosionType.Fly, floorEffect: false);

        // No frame runs between the hit and this check, so the panel has to count at once and not
        // when the item arrives. The goal was added last, hence the last element.
        Assert.Equal(1, Scene.gameUi.goalUi.Elements[^1].currentAmount);
    }

    [Fact]
    public void The_planes_bomb_falls_on_the_middle_of_an_object()
    {
        board.Start(Level("SafeBox", Square));
        // The last position starts far off the board, so the test also fails if no bomb is ever
        // seen.
        var (middle, sky, last) = (Thing.Node.WorldPosition, Scene.gameUi.boosterFlyParent, new Vector2(99));
        Scene.SwitchProcedure(GameProcedure.End);
        Scene.gameUi.BomberPlane(null);

        board.Host.RunUntil(() =>
        {
            // Whatever hangs in the sky without a BomberPlane part is taken for a bomb. Its place
            // is overwritten on every frame, so the last one seen before the sky is empty remains;
            // the short frame keeps that close to the point of landing.
            if (sky.Children.LastOrDefault(node => node.Get<BomberPlane>() is null) is { } bomb)
                last = Scene.InterfaceToBoard(bomb.WorldPosition);
            return sky.ChildCount == 0;
        }, frame: .005f);

        // All four cells are equally far from the middle of the square, so a bomb that fell on the
        // centre of any one cell would be twice as far off as allowed.
        var corner = Vector2.Distance(middle, Scene.GetPosition(0, 0));
        Assert.InRange(Vector2.Distance(middle, last), 0, corner / 2);
    }

    /// <summary>It was sent to the last cell, and the hits are on the first.</summary>
    [Theory]
    [InlineData("SafeBox", "bb/OO/OO", 5)]
    [InlineData("Garland FromRight", "bbbb/OOOO", 1)]
    public void A_fly_piece_turns_away_from_a_cell_that_an_object_has_left(string kind, string rows, int hits)
    {
        board.Start(Level(kind, rows));
        var (first, last, other, landed) = (Thing.Tiles[0].pos, Thing.Tiles[^1].pos, new Cell(0, 0), Cell.None);
        Scene.Fly(Vector2.Zero, last, () => other, FlyMovement.MovementType.SingleFly, (cell, _) => landed = cell);

        // The hits come while the piece is in the air. Five use up the safe's 5 layers; one takes
        // the garland's loose right end, which is the very cell the piece was sent to.
        for (var hit = 0; hit < hits; hit++) Scene.ExplodeCells([first], ExplosionType.Fly, floorEffect: false);
        board.Rest();

        Assert.Equal(other, landed);
    }

    [Fact]
    public void A_cooler_without_colours_is_told_and_takes_only_direct_hits()
    {
        var level = Level("WineCooler", "OOb/OOb");
        ((WineCoolerData)level.bigObjects[0]).colors.Clear();
        board.Start(level);

        Play("2,0 b");

        // The blue pair beside it takes no bottle and the direct blast takes one. The fault list
        // must hold exactly one entry, so the missing colours are told once and not at every hit.
        Assert.Equal(("Wine:1", 1), (Counted(), board.Faults().Count));
    }

    [Fact]
    public void Toys_thrown_by_the_last_move_still_win_the_level()
    {
        var level = Level("PlushtoyBox", "OOr----/OOrbgbg");
        level.limit = 1;
        level.goals = [new CollectCollectableGoal { collectableType = CollectableType.Plushtoy, amount = 4 }];
        board.Start(level);

        // Three fly hits cost no move and leave the box one layer. The tap on the red pair beside
        // it is both the fourth hit and the only move, so the toys come out when no move is left.
        Play("fff 2,0");

        Assert.True(Scene.goalCompleted);
    }

    [Fact]
    public void A_goal_shows_what_has_flown_to_it_and_pearls_add_to_theirs()
    {
        var level = Level("PearlBox", "OObgb/OOgbg");
        level.goals =
        [
            new CollectSpecialBlockGoal { specialBlockType = SpecialBlockType.PearlBox, amount = 1 },
            new CollectMovableBlockGoal { blockType = MovableBlockType.MovableSnow2 },
        ];
        board.Start(level);

        Play("ffff");

        // The box goal is done with nothing remaining. The other was given no amount, and the five
        // pearls put on the board make it 5.
        Assert.Equal([(true, 0), (false, 5)],
            Scene.gameUi.goalUi.Elements.Select(goal => (goal.isCompleted, goal.GetRemainAmount())));
        // The level may not finish while the pearls are still wanted, and with the box gone their
        // goal can no longer grow.
        Assert.Equal((false, false), (Scene.IsGameFinish(), Scene.level.goals[1].MayGrow));
    }

    [Fact]
    public void A_lesson_lifts_an_object_and_puts_it_back()
    {
        board.Start(Level("Bush", "OOr/OOr")).Scene.GuideHighlightTile([2]);
        // Read into a variable now, because the next call puts the node back on its usual layer.
        var lifted = Thing.Node.Layer;

        Scene.HideHighlightTile();

        Assert.Equal((Layers.HighLight, Layers.Default), (lifted, Thing.Node.Layer));
    }
}
