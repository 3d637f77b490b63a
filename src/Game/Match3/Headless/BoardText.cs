namespace MatchGame.Headless;

/// <summary>
/// A board drawn in letters, "/" between its rows; blanks count for nothing. A cell is a piece, then what else it has.
/// Pieces: b g o p r y candies, ? any, c changeable, - | striped, @ wrapped, * colour bomb, f fly, G gold, $ coin, C
/// cloud, X wall, # hole, . none. Over it: v V vine, m monster, l lotion, a adobe. Under it: 1 2 3 ice, w W lawn, k
/// cotton, = floor. Never read back: ^ makes purple candies, _ collects.
/// </summary>
public static class BoardText
{
    // By the values of their kinds; a blank is a value without a letter.
    private const string Candies = "bgopry?c", Covers = " vVmla", Elements = " 123wWk=";

    /// <summary>A level of 25 moves whose goal is out of reach; the caller may change it before it starts.</summary>
    public static CandyLevel Parse(string rows)
    {
        var level = new CandyLevel
        {
            limit = 25,
            height = rows.Count('/') + 1,
            availableColors = [CandyColor.Blue, CandyColor.Green, CandyColor.Red, CandyColor.Yellow],
            goals = [new CollectCandyGoal { candyType = CandyColor.Orange, amount = 999 }],
        };
        foreach (var letter in rows.Where(static letter => letter != '/' && !char.IsWhiteSpace(letter)))
            if (PieceOf(letter) is { } cell) level.tiles.Add(cell);
            else if (level.tiles is [.., { } last]) Add(last, letter);
            else throw new FormatException($"The board begins with \"{letter}\", which is no piece.");
        level.width = level.tiles.Count / level.height;
        return level;
    }

    private static CandyLevelTile? PieceOf(char letter) => letter switch
    {
        '-' => new SpecialCandyTile { type = SpecialCandyType.RandomHorizontalStriped },
        '|' => new SpecialCandyTile { type = SpecialCandyType.RandomVerticalStriped },
        '@' => new SpecialCandyTile { type = SpecialCandyType.RandomWrapped },
        '*' => new SpecialCandyTile { type = SpecialCandyType.ColorBomb },
        'f' => new SpecialCandyTile { type = SpecialCandyType.Fly },
        'G' => new CollectableTile(),
        '$' => new DroppableBlockTile(),
        'C' => new SpecialBlockTile { type = SpecialBlockType.Cloud },
        'X' => new SpecialBlockTile { type = SpecialBlockType.Unbreakable },
        '#' => new SpecialBlockTile { type = SpecialBlockType.UnbreakableHole },
        '.' => new EmptyTile(),
        _ => Candies.IndexOf(letter) is >= 0 and var type ? new CandyTile { type = (CandyType)type } : null,
    };

    private static void Add(CandyLevelTile cell, char letter)
    {
        if (letter == '^')
        {
            cell.isGenerator = true;
            cell.availableGeneratorTypes = [GeneratorType.Purple];
        }
        else if (letter == '_') cell.isCollector = true;
        else if (Covers.Contains(letter)) cell.coverType = (CoverType)Covers.IndexOf(letter);
        else if (Elements.Contains(letter)) cell.elementType = (ElementType)Elements.IndexOf(letter);
        else throw new FormatException($"\"{letter}\" stands for nothing on a board.");
    }

    /// <summary>The board as it is now, without blanks. Obstacles that have no letter are O.</summary>
    public static string Of(MatchGameScene scene) =>
        string.Join('/', Rows(scene).Select(static row => string.Concat(row)));

    /// <summary>The same for the eye: a line for each row, its cells in columns.</summary>
    public static string Grid(MatchGameScene scene) =>
        string.Join('\n', Rows(scene)
            .Select(static row => string.Concat(row.Select(static cell => $"{cell,-3}")).TrimEnd()));

    private static IEnumerable<string[]> Rows(MatchGameScene scene) =>
        scene.tiles.Select((piece, index) => LetterOf(piece) + LayersOf(scene.level.tiles[index]))
            .Chunk(scene.level.width);

    private static string LayersOf(CandyLevelTile? cell) =>
        cell is null ? "" : $"{Covers[(int)cell.coverType]}{Elements[(int)cell.elementType]}".Trim();

    private static char LetterOf(Tile? piece) => piece switch
    {
        null => '.',
        StripedCandy striped => striped.direction == StripeDirection.Horizontal ? '-' : '|',
        WrappedCandy => '@',
        CandyColorBomb => '*',
        FlyCandy => 'f',
        Candy candy => Candies[(int)candy.color],
        Collectable => 'G',
        DroppableBlock => '$',
        Cloud => 'C',
        Unbreakable wall => wall.type == SpecialBlockType.UnbreakableHole ? '#' : 'X',
        _ => 'O',
    };
}
