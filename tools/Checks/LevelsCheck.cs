/*
 * Reads the level files by number, reports what is wrong in each, and then checks what can be seen
 * only across them. Level judges one file against the table of rewards, the pictures and its own
 * board. The levels that could be read are collected on the way, and the later steps need that
 * collection complete: whether a new piece occurs where it is introduced, whether boards come back
 * too soon, and whether each lesson fits the level that uses it.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tools;

/// <summary>All level files, drawn or made from recipes, and the lessons that go with them.</summary>
internal sealed class LevelsCheck : CheckSection
{
    private const int Count = 1000, LeastMoves = 27, LeastDistance = 200;

    // The pieces by the numbers under which LevelReward introduces them.
    private static readonly string[] NewPieces =
    [
        "Ice", "Vine", "Snow", "ColorBox", "Gold", "Lawn", "Vase", "Cushion", "Bush", "MovableColorBox", "Camera",
        "Phonograph", "SafeBox", "Lotion", "ShoesBox1", "Juice1", "Cupboard", "Statue", "Soap", "Cloud",
        "Garland", "BoneCans", "PerfumeCloset", "Monster", "PearlBox", "ToteBag", "Curtain", "MagicHat", "Missile",
        "IcePillar", "PlushtoyBox", "JewelBoxClose", "WineCooler", "SnowBlock", "Changeable", "LotionBox", "Pearl",
    ];

    public override IEnumerable<string> Errors()
    {
        // The table of the pieces belongs to a game.
        using var host = new HeadlessHost();
        var files = host.App.Files;
        var texts = new LevelTexts(files);
        // RewardItemID counts from 1, and a piece won in one level is new in the next: item 1 at
        // level 12 makes Ice start at 13. The same piece in two rows would make ToDictionary
        // throw.
        var starts = DesignData.Read.Rows<DRLevelReward>().Where(row => row.RewardType == (int)LevelRewardType.NewTile)
            .ToDictionary(row => NewPieces[row.RewardItemID - 1], row => row.Level + 1);
        // A level that fails to parse is missing here, so whoever looks one up must expect gaps.
        var levels = new SortedDictionary<int, CandyLevel>();
        // What is wrong in the legend is wrong in hundreds of levels.
        HashSet<string> told = [];
        for (var number = 1; number <= Count; number++)
        {
            var name = LevelTexts.NameOf(number);
            string? error = null;
            try
            {
                levels.Add(number, CandyLevel.Parse(texts.Read(name), isStrict: true));
            }
            catch (Exception e) when (e is IOException or JsonException)
            {
                error = e.Message;
                if (!told.Add(error)) continue;
            }
            foreach (var problem in error is null ? Level(number, levels[number], starts) : [error])
                yield return $"{name}: {problem}";
        }
        foreach (var (piece, start) in starts)
            if (levels.TryGetValue(start, out var level) && !PiecesOf(level).Contains(piece))
                yield return $"CandyLevels/Normal/{start}.json: {piece} is new here, but does not occur";
        foreach (var problem in Returning(levels)) yield return problem;
        foreach (var guide in JsonNode.Parse(files.ReadText("CandyLevels/guides.json"))!["guides"]!.AsArray())
            foreach (var problem in Guide(guide!, levels))
                yield return $"CandyLevels/guides.json: lesson {guide!["id"]}: {problem}";
    }

    private static IEnumerable<string> Level(int number, CandyLevel level, Dictionary<string, int> starts)
    {
        if (level.id != number) yield return "id is not the name of the file";
        // The checks further down find neighbours by the width and would read wrong cells, or run
        // out of the list, if the count of tiles did not match. That is why nothing else is
        // checked on such a board.
        if (level.tiles.Count != level.width * level.height || level.width > 9 || level.height > 10)
        {
            yield return $"{level.tiles.Count} cells don't make a board of {level.width} × {level.height}, "
                + "or it is larger than 9 × 10";
            yield break;
        }
        if (level.availableColors.Distinct().Count() is < 3 or > 6) yield return "there are 3 to 6 colours";
        if (level.goals.Count is < 1 or > 4) yield return "there are 1 to 4 goals";
        foreach (var goal in level.goals.Where(goal => !DesignData.Read.Files.Has(PicturesCheck.Of(goal))))
            yield return $"the goal {goal.Subject} has no picture";
        if (level is { limitType: LimitType.Moves, limit: < LeastMoves })
            yield return $"the game raises {level.limit} moves to {LeastMoves}";
        if (level.position != Position(number))
            yield return $"position is {level.position} instead of {Position(number)}";
        foreach (var piece in PiecesOf(level))
            if (starts.TryGetValue(piece, out var start) && number < start)
                yield return $"{piece} is new in level {start} only";
        foreach (var problem in new LevelBoard(level).Problems()) yield return problem;
        // A null from Held means that the start of the board settles no amount, and the goal
        // passes unchecked.
        foreach (var goal in level.goals.OfType<CountedGoal>())
            if (LevelBoard.Held(level, goal) is { } held && held != goal.amount)
                yield return $"the goal {goal} does not match the {held} on the board";
    }

    /// <summary>Goes on past the last level, where earlier ones come round again.</summary>
    private static IEnumerable<string> Returning(SortedDictionary<int, CandyLevel> levels)
    {
        var lastSeen = new Dictionary<string, (int Number, int Level)>();
        for (var number = 1; number <= Count + LeastDistance; number++)
        {
            if (!levels.TryGetValue(LevelConfigManager.GetMapLevel(number), out var level)) continue;
            var look = BoardLook.Of(level);
            // The distance is counted in levels as they are played, not in files. A look met at
            // 950 and again at 1120 is 170 apart and is reported; from 201 on it passes. Each
            // sighting replaces the one before, so the comparison is with the latest.
            if (lastSeen.TryGetValue(look, out var last) && number - last.Number <= LeastDistance)
                yield return $"{LevelTexts.NameOf(level.id)}: the board is that of level {last.Level} in other colours";
            lastSeen[look] = (number, level.id);
        }
    }

    /// <summary>
    /// Hard levels: up to 100 those that open a new piece, by turns hard and super hard after the first three; later
    /// by their last digit.
    /// </summary>
    private static int Position(int number)
    {
        // So 103 gives 1, 108 gives 2 and 104 gives 0.
        if (number > 100) return (number % 10) switch { 3 => 1, 8 => 2, _ => 0 };
        // The level that brings the reward counts here, not the one after it, where the piece
        // starts.
        var hard = DesignData.Read.Rows<DRLevelReward>()
            .Where(row => row.RewardType == (int)LevelRewardType.NewTile && row.Level >= 12)
            .Select(row => row.Level).ToList();
        // Places count from 0 in the order of the table's rows: 0 to 2 give 1, then 3 gives 2, 4
        // gives 1 and 5 gives 2. A level that is not in the list gives 0.
        return hard.IndexOf(number) is var place and >= 0 ? (place < 3 ? 1 : place % 2 + 1) : 0;
    }

    /// <summary>
    /// Base types bring the variants of a piece under one name, which has to be spelled as in
    /// NewPieces to be found. Other tiles add an empty name, which matches no piece there.
    /// </summary>
    private static HashSet<string> PiecesOf(CandyLevel level) =>
    [
        .. level.tiles.OfType<CandyLevelTile>().SelectMany(tile => new[]
        {
            ElementTypeUtils.BaseType(tile.elementType).ToString(),
            CoverTypeUtils.BaseType(tile.coverType).ToString(),
            tile.topCoverType.ToString(),
            tile switch
            {
                SpecialBlockTile block => SpecialBlockTypeUtils.BaseType(block.type).ToString(),
                MovableBlockTile block => MovableBlockTypeUtils.BaseType(block.type).ToString(),
                CollectableTile thing => thing.type.ToString(),
                CandyTile { type: CandyType.Changeable } => nameof(CandyType.Changeable),
                _ => "",
            },
        }),
    ];

    private static IEnumerable<string> Guide(JsonNode guide, SortedDictionary<int, CandyLevel> levels)
    {
        var users = levels.Where(level => level.Value.guideID == (int)guide["id"]!)
            .Select(level => level.Value).ToArray();
        if (users.Length != 1) yield return $"{users.Length} levels have it";
        var first = true;
        foreach (var step in guide["steps"]!.AsArray())
        {
            var key = (string?)step!["guideTipsNum"] ?? "";
            // The words write a line break as a backslash and an n, while the lesson holds a real
            // one, so they are brought into line before the comparison.
            if (DesignData.Read.Words.GetValueOrDefault(key)?.Replace("\\n", "\n") != (string?)step["guideTips"])
                yield return $"the text {key} is another one";
            foreach (var fact in step["facts"]?.AsArray() ?? [])
                if (RuleFacts.Find($"{fact}") is null) yield return $"there is no {fact}";
            // A missing entry and 0 both mean that the step asks for no tap; it then needs the
            // button to go on.
            var tapped = (int)(step["swapTileIndexA"] ?? 0);
            if (tapped == 0 && (bool?)step["showContinueBtn"] != true)
                yield return "a step has neither a tap nor a button";
            // The first tap is the one that meets the board as the file has it, since a tap
            // changes it for those after. The check also needs a single level to look at, and a
            // lesson without showItemGuide.
            if (tapped != 0 && first && users.Length == 1 && guide["showItemGuide"] is null && !new LevelBoard(users[0])
                .CanTap(tapped))
                yield return $"cell {tapped} holds nothing to tap";
            if (tapped != 0) first = false;
        }
    }
}
