/*
 * Checks how levels come from JSON files, short recipes or a cache, and how goals, weighted draws
 * and level numbers behave. Text goes through LevelTexts or LevelRecipes to CandyLevel.Parse, and
 * the tests look at the level that comes out. Tests of the manager start a HeadlessHost before
 * they ask for the instance, and its data folder holds local settings and packs. Cells are
 * numbered row by row, so cell = row * width + column.
 */
namespace Game.Tests.Data;

public class LevelTests
{
    private readonly AssetFiles files = new(AssetFiles.Locate());

    [Fact]
    public void All_thousand_levels_can_be_read()
    {
        var texts = new LevelTexts(files);
        // The upper bound is exclusive, so this runs levels 1 to 1000. The threads share one
        // LevelTexts, so Read has to bear calls side by side.
        Parallel.For(1, 1001, number =>
        {
            var level = CandyLevel.Parse(texts.Read(LevelTexts.NameOf(number)));
            Assert.Equal(number, level.id);
            Assert.Equal(level.width * level.height, level.tiles.Count);
            Assert.NotEmpty(level.goals);
        });
    }

    [Fact]
    public void An_empty_file_that_an_earlier_version_left_does_not_hide_the_recipe()
    {
        using var host = new HeadlessHost();
        var published = new AssetFiles(files.Root, generatedIn: host.App.DataFolder);
        var left = Directory.CreateDirectory(Path.Combine(published.Generated, "CandyLevels/Normal"));
        // The empty file lies where a generated level would be found. Read must pass it over and
        // use the recipe, or Parse would get no text.
        File.WriteAllText(Path.Combine(left.FullName, "101.json"), "");
        Assert.Equal(101, CandyLevel.Parse(new LevelTexts(published).Read(LevelTexts.NameOf(101))).id);
    }

    [Fact]
    public void A_level_keeps_what_its_file_says()
    {
        using var host = new HeadlessHost();
        // A colour may be a number or a name, a $type may carry its namespace or not, and an
        // unknown property is passed over. A tile without $type becomes a CandyLevelTile, and null
        // keeps its place so that later tiles keep their cell numbers. What the text leaves out
        // gets a default: globalGenerateCollectable is true and plateNum is 10.
        var level = CandyLevel.Parse("""
            {"width":3,"height":1,"unknown":1,"availableColors":[4,"Blue"],
            "goals":[{"amount":3,"blockType":"Vase","$type":"MatchGame.Common.CollectMovableBlockGoal"}],
            "bigObjects":[{"tiles":[1]},{"$type":"GarlandData","tiles":[0,1],"Direction":2},{"$type":"MatchGame.Common.CupboardData"}],
            "tiles":[{"topBorder":true},null,
              {"$type":"MatchGame.Common.SpecialBlockTile","type":"ShoesBox2","ShoeBoxCountMax":4,"elementType":"Ice2","isGenerator":true}]}
            """);
        Assert.Equal([CandyColor.Red, CandyColor.Blue], level.availableColors);
        Assert.True(level.globalGenerateCollectable);
        Assert.Equal((typeof(CandyLevelTile), true), (level.tiles[0]!.GetType(), level.tiles[0]!.topBorder));
        Assert.Null(level.tiles[1]);
        Assert.Equal((2, 10), (((GarlandData)level.bigObjects[1]).Direction,
            ((CupboardData)level.bigObjects[2]).plateNum));
        Assert.Equal((1, 0), (level.GetElementNum(ElementType.Ice2), level.GetElementNum(ElementType.Ice)));

        // AddAmount raises the copy's goal from 3 to 7 while the first level's stays at 3, so
        // DeepCopy has to copy the goals themselves and not just their list.
        var copy = level.DeepCopy();
        copy.goals[0].AddAmount(4);
        Assert.Equal(("\"Vase\":3", "\"Vase\":7"), (level.goals[0].ToString(), copy.goals[0].ToString()));

        var box = new SpecialBlockTile(copy.tiles[2]!, SpecialBlockType.Snow);
        Assert.Equal((SpecialBlockType.Snow, 4, ElementType.Ice2, true),
            (box.type, box.ShoeBoxCountMax, box.elementType, box.isGenerator));
        Assert.True(((SpecialBlockTile)copy.tiles[2]!).IsUnbreakable());
    }

    /// <summary>
    /// In order: a goal without $type, an unknown type, a big object's type among the tiles, an
    /// unknown colour, and a text that breaks off.
    /// </summary>
    [Theory]
    [InlineData("""{"goals":[{"amount":1}]}""")]
    [InlineData("""{"tiles":[{"$type":"MatchGame.Common.Unknown"}]}""")]
    [InlineData("""{"tiles":[{"$type":"GarlandData"}]}""")]
    [InlineData("""{"availableColors":["Pink"]}""")]
    [InlineData("""{"width":3""")]
    public void A_wrong_level_is_refused(string json) => Assert.ThrowsAny<Exception>(() => CandyLevel.Parse(json));

    [Fact]
    public void Goals_are_met_by_the_last_stage_of_their_piece()
    {
        using var host = new HeadlessHost();
        var state = new MatchGameState();
        var goal = new CollectMovableBlockGoal { blockType = MovableBlockType.Vase, amount = 1 };
        state.AddMovableBlock(MovableBlockType.Vase);
        // After one Vase the string has nothing left to collect, yet the goal is not complete. It
        // is so after Vase2 and another Vase, and the amount left stays at 0 instead of turning
        // negative.
        Assert.Equal((false, "\"Vase\":0"), (goal.IsComplete(state), goal.GetLeftAmountString(state)));
        state.AddMovableBlock(MovableBlockType.Vase2);
        state.AddMovableBlock(MovableBlockType.Vase);
        Assert.Equal((true, "\"Vase\":0"), (goal.IsComplete(state), goal.GetLeftAmountString(state)));

        // Four times 30 is 120, but the string shows 100, where extra diamonds stop. These two
        // goals show what was gathered, not what is left.
        for (var i = 0; i < 4; i++) state.AddExtraDiamondCount(30);
        state.AddExtraCoinCount(7);
        Assert.Equal(("\"coin\":100", "\"coin\":7"),
            (new CollectExtraDiamondGoal().GetLeftAmountString(state), new CollectExtraCoinGoal()
                .GetLeftAmountString(state)));
        Assert.Equal("Pearl", new CollectMovableBlockGoal { blockType = MovableBlockType.Pearl4 }.GetTypeString());
        state.Reset();
        Assert.False(goal.IsComplete(state));
    }

    [Fact]
    public void Draws_follow_the_weights()
    {
        using var host = new HeadlessHost();
        host.App.Rules.Seed(1);
        List<CandyColor> colours = [CandyColor.Red, CandyColor.Blue, CandyColor.Green];
        // Weights 0, 1 and 3 give Red no share and Green three quarters, about 3000 of 4000 draws.
        // The range leaves 150 on either side, and the fixed seed makes the draws repeat from run
        // to run.
        var weighted = WeightedCandyColor.CreateWeightedCandyColors(colours, [0, 1, 3]);
        var drawn = Enumerable.Range(0, 4000).CountBy(_ => WeightedCandyColorUtils.Random(weighted).candyColor)
            .ToDictionary();
        Assert.DoesNotContain(CandyColor.Red, drawn.Keys);
        Assert.InRange(drawn[CandyColor.Green], 2850, 3150);
        // Two weights for three colours do not match, so the numbers are dropped and each colour
        // weighs 1.
        Assert.All(WeightedCandyColor.CreateWeightedCandyColors(colours, [5, 5]),
            entry => Assert.Equal(1, entry.weight));
        // When the weights add up to 0, the first entry is drawn.
        Assert.Equal(CandyColor.Red,
            WeightedCandyColorUtils.Random(WeightedCandyColor.CreateWeightedCandyColors(colours,
                [0, 0, 0])).candyColor);
    }

    /// <summary>
    /// Past the last level the numbers go round through 357 to 1000, which is 644 levels: 1001
    /// gives 357, 1644 gives 357 + 643 = 1000, and 1645 starts again.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(1000, 1000)]
    [InlineData(1001, 357)]
    [InlineData(1644, 1000)]
    [InlineData(1645, 357)]
    [InlineData(0, 1000)]
    public void Levels_go_round(int number, int file)
    {
        using var host = new HeadlessHost();
        Assert.Equal(file, LevelConfigManager.GetMapLevel(number));
        // With 500 as the last level the round has 144 levels, so 644 gives 357 + 143 = 500.
        Assert.Equal((357, 500), (LevelConfigManager.GetMapLevel(501, 500), LevelConfigManager.GetMapLevel(644, 500)));
        // A last level below 357 leaves no round to go, so later numbers stay at 100.
        Assert.Equal((100, 100), (LevelConfigManager.GetMapLevel(101, 100), LevelConfigManager.GetMapLevel(102, 100)));
    }

    [Fact]
    public void A_played_level_can_be_made_new()
    {
        using var host = new HeadlessHost();
        var manager = LevelConfigManager.Instance;
        var level = manager.LoadCandyLevelConfig(12);
        Assert.Equal((1, 0), (manager.GetPosition(12), manager.GetPosition(13)));
        Assert.Same(level, manager.LoadCandyLevelConfig(12));
        var goal = level.goals[0].ToString();
        level.goals[0].AddAmount(5);
        // AddAmount has changed the cached level itself, so this call has to bring back the goal
        // as it was loaded.
        manager.CatchReloadClone();
        Assert.Equal(goal, manager.LoadCandyLevelConfig(12).goals[0].ToString());
        Assert.Equal(357, manager.LoadCandyLevelConfig(1001).id);
        level = manager.LoadCandyLevelConfig(12);
        manager.ClearCatchedCandyLevel();
        Assert.NotSame(level, manager.LoadCandyLevelConfig(12));
        Assert.Equal(("CandyLevels/Normal/5", "group:0 Normal"),
            (manager.GetRuntimeCandyLevelPath(5, out var source), source));
    }

    /// <summary>
    /// With 500 as the end, level 644 gives file 500. Damaged settings leave the usual end and
    /// version 3, so level 501 is file 501 and not 357.
    /// </summary>
    [Theory]
    [InlineData("""{"period_level_id":500,"config_version":4}""", 500, 4)]
    [InlineData("damaged", 501, 3)]
    public void A_local_file_can_end_the_levels_earlier(string settings, int file, int version)
    {
        using var host = new HeadlessHost();
        File.WriteAllText(Path.Combine(host.App.DataFolder, "grade_config.json"), settings);
        var manager = LevelConfigManager.Instance;
        host.Step();
        Assert.Equal((file, version),
            (manager.LoadCandyLevelConfig(file == 500 ? 644 : 501).id, LevelConfigManager.LevelVersion));
    }

    [Fact]
    public void Levels_can_be_packed_and_unpacked_and_a_damaged_setting_removes_nothing_else()
    {
        using var host = new HeadlessHost();
        var (manager, folder) = (LevelConfigManager.Instance, host.App.DataFolder);
        Assert.True(manager.ZipLevelConfig() && manager.UnzipLevelConfig());
        Assert.Equal(manager.GetCandyLevelConfigText(5),
            File.ReadAllText(Path.Combine(folder, manager.localConfig.md5, "Normal/5.json")));
        Assert.Contains(manager.localConfig.md5, File.ReadAllText(Path.Combine(folder, "grade_config.json")));

        manager.DeletePreviousLevelConfig();
        Assert.None(Directory.GetDirectories(folder, manager.localConfig.md5));
        // Joined to the data folder, ".." names its parent and "../packs" a folder beside it.
        // Deleting must pass over names that are no pack's own folder; the zip file shows that the
        // data folder is still there.
        foreach (var wrong in new[] { "", "/", "..", "../packs" })
        {
            manager.localConfig.md5 = wrong;
            manager.DeletePreviousLevelConfig();
        }
        Assert.True(File.Exists(Path.Combine(folder, "CandyLevels.zip")));
    }

    [Fact]
    public void A_recipe_names_seconds_the_layers_of_boxes_and_teleports()
    {
        var recipes = new LevelRecipes(File.ReadAllText(Path.Combine(files.Root, "CandyLevels/recipes.json")));
        // A row of five characters is mirrored about its fifth into nine cells. So '#' in row 1
        // gives cells 9 and 17, and '<' in row 2 gives 18 and 26; these four are no generators.
        var level = CandyLevel.Parse(recipes.Make(new LevelRecipe(
            N: 7, Moves: 0, Colours: "RYB", Goals: "box:2", Position: 0, Plates: 0, Guide: 0, Curtain: null,
            Seconds: 60, Top: "RY2?./#..../.....", Under: ">+*../...../<....")));
        Assert.Equal((LimitType.Time, 60), (level.limitType, level.limit));
        Assert.Equal((TeleportType.TeleportFrom, 18, TeleportType.TeleportTo),
            (level.tiles[0]!.teleportType, level.tiles[0]!.teleportIndex, level.tiles[18]!.teleportType));
        Assert.Equal([9, 17, 18, 26], Enumerable.Range(0, level.tiles.Count)
            .Where(cell => !level.tiles[cell]!.isGenerator));
        // Cell 0 has no layer mark and is a plain ColorBox, while '+' under cell 1 and '*' under
        // cell 2 lead to stages 2 and 3. The cast to Enum gives the arms a common type, since the
        // tiles use three enums.
        Assert.Equal(
            [SpecialBlockType.ColorBox, SpecialBlockType.ColorBox2, MovableBlockType.MovableColorBox3,
                CandyType.Changeable, CandyType.Random],
            level.tiles.Take(5).Select(tile => tile switch
            {
                SpecialBlockTile block => (Enum)block.type,
                MovableBlockTile block => block.type,
                CandyTile candy => candy.type,
                _ => null,
            }));
    }

    [Fact]
    public void A_recipe_becomes_a_board()
    {
        var recipes = new LevelRecipes(File.ReadAllText(Path.Combine(files.Root, "CandyLevels/recipes.json")));
        var level = CandyLevel.Parse(recipes.Make(new LevelRecipe(
            N: 7, Moves: 30, Colours: "RYB", Goals: "gold:3 cloud", Position: 1, Plates: 12, Guide: 0,
            Curtain: new CurtainRecipe(3, 0, 4, 1, "Y", 5),
            Top: "$..hh/..I.$/QQI.#kkll/QQ...kkll",
            Under: "1..../....v/...../.....")));
        Assert.Equal((7, 30, 1, 9, 4), (level.id, level.limit, level.position, level.width, level.height));
        Assert.Equal(["\"Gold\":3", "\"cloud\":1"], level.goals.Select(goal => goal.ToString()));
        // The curtain spans columns 3 to 4 and rows 0 to 1, which at width 9 are these cells.
        Assert.Equal([3, 4, 12, 13], level.curtainDatas.Single().curtainIndex);
        // Cell 13 lies right above the '#' at 22, and 27 and 35 end columns 0 and 8. These are the
        // three columns where Top has '$'.
        Assert.Equal([13, 27, 35], Cells(tile => tile.isCollector));
        Assert.Equal([22], Cells(tile => !tile.isGenerator));
        Assert.Equal([0, 8, 13],
            Cells(tile => tile.elementType == ElementType.Ice || tile.coverType == CoverType.Vine));
        // Neighbouring marks join into one thing: 'h' at 3 and 4 with its mirror at 5 is one
        // garland, and 'I' at 11 and 20 one pillar. The mirror at 15 stands alone, because row 2
        // is written out in nine characters and has 'k' below it.
        Assert.Equal(
            ["GarlandData 3,4,5 2 5", "IcePillarData 11,20 1 11", "IcePillarData 15 1 15",
                "CupboardData 18,19,27,28 12", "WineCoolerData 23,24,32,33 Yellow"],
            level.bigObjects.Select(thing => $"{thing.GetType().Name} {string.Join(',', thing.tiles!)} " + thing switch
            {
                LineData line => $"{line.Direction} {line.IconIndex}",
                CupboardData cupboard => $"{cupboard.plateNum}",
                WineCoolerData cooler => string.Join(',', cooler.colors),
                _ => "",
            }));
        Assert.Equal(
            [(GeneratorPerfumeType.LeftTop, CandyColor.Blue), (GeneratorPerfumeType.Normal, CandyColor.Red),
                (GeneratorPerfumeType.Normal, CandyColor.Yellow), (GeneratorPerfumeType.Normal, CandyColor.Blue)],
            level.tiles.OfType<SpecialBlockTile>().Where(tile => tile.type == SpecialBlockType.PerfumeCloset)
                .Select(tile => (tile.generatorPerfumeType, tile.candyColor)));

        IEnumerable<int> Cells(Func<CandyLevelTile, bool> condition) =>
            Enumerable.Range(0, level.tiles.Count).Where(i => condition(level.tiles[i]!));
    }
}
