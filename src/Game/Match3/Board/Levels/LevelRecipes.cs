/*
 * Turns the recipes into the JSON text of level files. The constructor reads the legend, the goals
 * and the recipes; Make then draws one recipe on two Letterboards, top and ground, and joins the
 * legend's pieces of JSON to a text without parsing them, so a mistake in such a piece ends up in
 * the level. Make only reads what the constructor stored, which lets LevelBuild call it for many
 * levels at once.
 */
using System.Text;
using System.Text.Json;

namespace MatchGame.Common;

/// <summary>Makes level files from recipes: one line a level, drawn with letters that a legend explains.</summary>
public sealed class LevelRecipes
{
    /// <summary>
    /// Letterboard has a width of its own, and the two must stay equal, as cell numbers are x + y *
    /// 9 in both.
    /// </summary>
    private const int Width = 9;
    /// <summary>
    /// Letters that the code treats in a special way. Those on the top board need their entry in
    /// the legend all the same, since Explained throws without one.
    /// </summary>
    private const char Hole = '#', Gold = '$', Cupboard = 'Q', WineCooler = 'k', PerfumeCloset = 'l',
        Entrance = '>', Exit = '<';

    /// <summary>
    /// Members of a tile by letter, and for objects the type name; an empty name marks cells that
    /// belong together but get no entry under bigObjects.
    /// </summary>
    private readonly Dictionary<char, string> top, under, objects;
    private readonly Dictionary<string, string> goals;

    public LevelRecipes(string json)
    {
        // The document is gone after the constructor, so what is kept are strings and records, no
        // JsonElement.
        using var file = JsonDocument.Parse(json);
        var legend = file.RootElement.GetProperty("legend");
        top = Letters(legend.GetProperty("top"), Inside);
        under = Letters(legend.GetProperty("under"), Inside);
        objects = Letters(legend.GetProperty("objects"), value => value.GetString()!);
        goals = file.RootElement.GetProperty("goals").EnumerateObject()
            .ToDictionary(entry => entry.Name, entry => Inside(entry.Value));
        // What a line leaves out becomes 0 or null, which Make takes as not wanted.
        Levels = file.RootElement.GetProperty("levels").Deserialize<LevelRecipe[]>(JsonSerializerOptions.Web)!;
    }

    public IReadOnlyList<LevelRecipe> Levels { get; }

    /// <summary>The text of the level's file.</summary>
    public string Make(LevelRecipe recipe)
    {
        var board = new Letterboard(recipe.Top);
        var ground = recipe.Under is null ? board.Blank : new Letterboard(recipe.Under);
        var bigObjects = new List<string>();
        // From each cell of an object to its first, the upper left one. Perfume needs it, so the
        // closet's letter must be among the objects, or the lookup below throws.
        var corners = new Dictionary<int, int>();
        foreach (var cells in board.Objects(objects.ContainsKey))
        {
            var letter = board[cells[0]];
            foreach (var cell in cells) corners[cell] = cells[0];
            if (objects[letter].Length > 0) bigObjects.Add(BigObject(letter, cells, recipe));
        }
        // With a toy goal each column collects at its lowest cells, otherwise only the pieces of
        // column that hold gold.
        var collectors = board.Bottoms(allColumns: recipe.Goals.Contains("toy:"), Gold, Hole).ToHashSet();
        var curtain = recipe.Curtain?.Cells(Width) ?? [];

        var text = new StringBuilder($"{{\"id\":{recipe.N},\n\"width\":{Width},\n\"height\":{board.Height},\n");
        if (recipe.Guide > 0) text.Append($"\"guideID\":{recipe.Guide},\n");
        if (recipe.Position > 0) text.Append($"\"position\":{recipe.Position},\n");
        if (recipe.Seconds > 0) text.Append($"\"limitType\":\"{LimitType.Time}\",\n");
        // One of the two is 0, so the sum is the other: 0 moves and 60 seconds give 60.
        text.Append($"\"limit\":{recipe.Moves + recipe.Seconds},\n")
            .Append($"\"availableColors\":[{string.Join(',', recipe.Colours.Select(Quoted))}],\n");
        // Exactly one space separates goals; a second one would make an empty word that Explained
        // refuses.
        text.Append($"\"goals\":[\n{string.Join(",\n", recipe.Goals.Split(' ').Select(Goal))}\n],\n");
        if (recipe.Curtain is { } c)
            text.Append($"\"curtainDatas\":[{{\"curtainColor\":{Quoted(c.Colour[0])},")
                .Append($"\"curtainCollectCount\":{c.Count},")
                .Append($"\"curtainLevel\":1,\"curtainIndex\":[{string.Join(',', curtain)}]}}],\n");
        if (bigObjects.Count > 0) text.Append($"\"bigObjects\":[\n{string.Join(",\n", bigObjects)}\n],\n");
        text.Append("\"tiles\":[\n");
        // A tile has no number in the file: its place in this list is the cell that objects,
        // curtains and teleports refer to.
        for (var cell = 0; cell < Width * board.Height; cell++)
        {
            // Later parts bring their own comma in front, so a top letter must explain at least
            // one member where something follows.
            text.Append('{').Append(Lidded(Explained(top, board[cell]), ground[cell]));
            if (under.TryGetValue(ground[cell], out var more)) text.Append(',').Append(more);
            if (ground[cell] == Entrance) text.Append(Teleport(ground, cell));
            if (board[cell] == PerfumeCloset) text.Append(Perfume(cell, corners[cell], recipe));
            // The exit's own cell counts as below it; a hole further down ends this, and the cells
            // under the hole generate again.
            if (board[cell] != Hole && !IsBelowExit(board, ground, cell)) text.Append(",\"isGenerator\":true");
            if (collectors.Contains(cell)) text.Append(",\"isCollector\":true");
            if (curtain.Contains(cell)) text.Append(",\"topCoverType\":\"Curtain\"");
            text.Append(cell == Width * board.Height - 1 ? "}\n" : "},\n");
        }
        return text.Append("]}\n").ToString();
    }

    /// <summary>Boxes and balloons have a second or third layer where these stand under them.</summary>
    private static string Lidded(string piece, char below) => below switch
    {
        '+' => piece.Replace("ColorBox", "ColorBox2"),
        '*' => piece.Replace("ColorBox", "ColorBox3"),
        _ => piece,
    };

    private static string Teleport(Letterboard ground, int cell)
    {
        // The nearest exit in the same column: from 13 the search goes over 22 and 31 to 40. An
        // entrance with no exit below it throws.
        var exit = ground.Down(cell).First(below => ground[below] == Exit);
        return $",\"teleportType\":\"{TeleportType.TeleportFrom}\",\"teleportIndex\":{exit}";
    }

    /// <summary>There only the teleport brings candies.</summary>
    private static bool IsBelowExit(Letterboard board, Letterboard ground, int cell) =>
        board.Up(cell).TakeWhile(above => board[above] != Hole).Any(above => ground[above] == Exit);

    /// <summary>
    /// "toy:3" becomes the legend's text for toy with the amount 3, which is copied as it stands
    /// and must be a number; a wish without a colon is looked up whole.
    /// </summary>
    private string Goal(string wish) => wish.Split(':') is [var word, var amount]
        ? $"{{{Explained(goals, word)},\"amount\":{amount}}}"
        : $"{{{Explained(goals, wish)}}}";

    private static string Explained<TWord>(Dictionary<TWord, string> legend, TWord word) where TWord : notnull
    {
        // A throw here also keeps LevelBuild from writing its mark, so the levels stay stale.
        if (legend.TryGetValue(word, out var meaning)) return meaning;
        var guess = Spelling.Guess($"{word}", legend.Keys.Select(static known => $"{known}"));
        throw new JsonException($"The legend does not explain \"{word}\"{guess}");
    }

    private string BigObject(char letter, int[] cells, LevelRecipe recipe)
    {
        var text = $"{{\"$type\":\"{objects[letter]}\",\"tiles\":[{string.Join(',', cells)}]";
        if (letter == Cupboard) text += $",\"plateNum\":{recipe.Plates}";
        // With the colours BGOPR, corner 20 (x 2, y 2) has an even sum and gets B and O, corner 21
        // gets G and P.
        if (letter == WineCooler) text += $",\"colors\":[{string.Join(',', Wines(cells[0], recipe).Select(Quoted))}]";
        if (Letterboard.RunsDown(letter)) text += $",\"Direction\":1,\"IconIndex\":{cells[0]}";
        // The line's ends tell its side: columns 0 to 2 add up to 2, below 8, so the icon is on
        // the first cell; columns 6 to 8 add up to 14 and have it on the last, as does a centred
        // line.
        if (Letterboard.RunsRight(letter))
            text += cells[0] % Width + cells[^1] % Width < Width - 1
                ? $",\"Direction\":3,\"IconIndex\":{cells[0]}"
                : $",\"Direction\":2,\"IconIndex\":{cells[^1]}";
        return text + "}";
    }

    // Every other colour of the level; which ones changes from cell to cell like the squares of a chessboard.
    private static IEnumerable<char> Wines(int corner, LevelRecipe recipe) =>
        recipe.Colours.Where((_, i) => i % 2 == (corner % Width + corner / Width) % 2).Take(2);

    // The corner makes the closet, the other cells join it; each holds a bottle of its own colour.
    private static string Perfume(int cell, int corner, LevelRecipe recipe)
    {
        var role = cell == corner ? GeneratorPerfumeType.LeftTop : GeneratorPerfumeType.Normal;
        // A step right adds 1 and a step down 2, so the four cells get four colours in a row if
        // the level has that many; with fewer, some repeat.
        var color = recipe.Colours[(cell % Width + cell / Width * 2) % recipe.Colours.Length];
        return $",\"generatorPerfumeType\":\"{role}\",\"candyColor\":{Quoted(color)}";
    }

    /// <summary>
    /// Capitals only; a letter that starts no colour throws.
    /// </summary>
    private static string Quoted(char colour) =>
        $"\"{Enum.GetValues<CandyColor>().First(color => color.ToString()[0] == colour)}\"";

    private static Dictionary<char, string> Letters(JsonElement legend, Func<JsonElement, string> read)
    {
        Dictionary<char, string> letters = [];
        foreach (var entry in legend.EnumerateObject())
        {
            // Only the first character of a name counts, so "a" and "ab" collide.
            if (letters.TryAdd(entry.Name[0], read(entry.Value))) continue;
            // Taken from the whole legend, as the letters after the double one are not in the
            // dictionary yet.
            var taken = legend.EnumerateObject().Select(static other => other.Name[0]);
            var free = Enumerable.Range('!', '~' - '!').Select(static code => (char)code).Except(taken);
            throw new JsonException(
                $"The legend explains \"{entry.Name}\" twice. Still free are {string.Join(' ', free)}");
        }
        return letters;
    }

    /// <summary>An object's text without its braces, so that more can follow.</summary>
    private static string Inside(JsonElement value) => value.GetRawText()[1..^1];
}

/// <summary>One line of the recipes; it names either moves or seconds.</summary>
public sealed record LevelRecipe(
    int N, int Moves, string Colours, string Top, string? Under, string Goals, int Position, int Plates, int Guide,
    CurtainRecipe? Curtain, int Seconds = 0);

/// <summary>
/// Both ends are covered: from column 2, row 1 to column 4, row 2 are the cells 11, 12, 13, 20, 21
/// and 22. Of the colour only the first letter is read.
/// </summary>
public sealed record CurtainRecipe(int Left, int Top, int Right, int Bottom, string Colour, int Count)
{
    /// <summary>The covered cells from the upper left to the lower right.</summary>
    public int[] Cells(int width) =>
    [
        .. from y in Enumerable.Range(Top, Bottom - Top + 1)
           from x in Enumerable.Range(Left, Right - Left + 1)
           select x + y * width,
    ];
}
