/*
 * Builds a random level on which a chosen pair of things meets; the same pair and seed give the
 * same draws. Make looks up the pair, sometimes adds gold or another thing, and has Place throw
 * them one by one onto two letter grids, one for the top and one for what lies under it. Goals
 * count only what found room. Grids and goals then become a recipe, whose text is parsed into the
 * level.
 */
namespace Tools;

/// <summary>Random boards on which any two kinds of obstacles meet, in the letters of the level recipes.</summary>
internal static class MixedBoard
{
    private const int Side = 9, Moves = 30, Tries = 40, MostGoals = 4;
    private const string Recipes = "CandyLevels/recipes.json", Colours = "BGRY", AnyCandy = "red:40";
    private const char Free = '.', Hole = '#';

    /// <summary>Something that boards hold, by its letter.</summary>
    /// <param name="Goal">The word of the goal that asks for it.</param>
    /// <param name="Worth">What each of them counts for that goal, at least.</param>
    /// <param name="Stays">Nothing could clear what lies under it, or bring down what stands on it.</param>
    private readonly record struct Thing(char Letter, int Count, string? Goal = null, int Worth = 1, int Wide = 1,
        int High = 1, bool Stays = false, bool IsUnder = false);

    private static readonly Thing Gold = new('$', 3, "gold");

    /// <summary>
    /// The order numbers the pairs, so a thing put in the middle shifts those after it. A letter
    /// may stand for two things, as 'L' does for cloud and lawn, because they lie on separate
    /// grids.
    /// </summary>
    private static readonly Thing[] Things =
    [
        Gold, new('B', 5, "box"), new('1', 5, "balloon"), new('S', 6, "snow", 2), new('A', 4, "statue"),
        new('C', 4, "cloud"), new('n', 4, "snowman"), new('L', 4, "cloud"), new('z', 6, "pearl"), new('v', 6, "vase"),
        new('w', 5, "cushion"), new('j', 6, "juice"), new('q', 3, "soap"), new('m', 8, "msnow"), new('H', 5, "hat"),
        new('E', 4, "missile"), new('J', 6, "jewel"), new('?', 10),

        new('K', 2, "photo", 6, Stays: true), new('N', 2, "purple", 7, Stays: true),
        new('F', 2, "notes", 3, Stays: true), new('D', 2, "bone", 6, Stays: true), new('d', 2, "dog", 6, Stays: true),
        new('M', 1, Stays: true),

        new('Z', 2, "safe", Wide: 2, High: 2), new('U', 2, "bush", Wide: 2, High: 2),
        new('V', 2, "pearlbox", Wide: 2, High: 2), new('W', 2, "toy", 4, Wide: 2, High: 2),
        new('Q', 2, "plate", 6, Wide: 2, High: 2), new('k', 2, "wine", 4, Wide: 2, High: 2),
        new('l', 2, "perfume", 4, Wide: 2, High: 2), new('h', 2, "garland", Wide: 3), new('i', 2, "garland", High: 4),
        new('e', 2, "pillar", Wide: 4), new('I', 2, "pillar", High: 3),

        new('2', 14, "ice", 2, IsUnder: true), new('3', 8, "ice", 2, IsUnder: true),
        new('L', 12, "lawn", IsUnder: true), new('c', 12, "cotton", IsUnder: true),
        new('f', 9, "floor", 5, IsUnder: true), new('v', 8, "vine", IsUnder: true),
        new('V', 6, "vine", IsUnder: true), new('m', 10, "monster", IsUnder: true),
        new('o', 10, "lotion", IsUnder: true), new('a', 8, "adobe", IsUnder: true),
    ];

    /// <summary>
    /// Each pair once, none with itself: 45 things give 45 × 44 / 2 = 990. Number 0 is gold with
    /// box, 1 gold with balloon, 2 box with balloon. Must stay below Things, since static fields
    /// are filled in written order.
    /// </summary>
    private static readonly (Thing First, Thing Second)[] Pairs =
    [
        .. from second in Enumerable.Range(1, Things.Length - 1)
           from first in Enumerable.Range(0, second)
           select (Things[first], Things[second]),
    ];

    /// <summary>The board of a pair, with gold or another thing now and then.</summary>
    public static CandyLevel Make(int pair, int seed)
    {
        // Seed 1 and pair 5 start from 995. Pair 990 with seed 0 wraps round to the draws and
        // things of pair 0 with seed 1.
        var chance = new Random(seed * Pairs.Length + pair);
        var (first, second) = Pairs[pair % Pairs.Length];
        List<Thing> things = [first, second];
        if (chance.Next(3) == 0) things.Add(Gold);
        if (chance.Next(3) == 0) things.Add(Things[chance.Next(Things.Length)]);
        // This can take one of the pair itself: gold with 'K' leaves 'K' alone.
        if (things.Exists(static thing => thing.Stays)) things.RemoveAll(static thing => thing.Goal is "gold" or "toy");

        var (top, under) = (Rows(), Rows());
        for (var x = 0; x < Side; x++)
            if (chance.Next(8) == 0) top[0][x] = Hole;
        Dictionary<string, int> goals = [];
        // Things compare by value, so an extra that repeats one already chosen is not placed
        // twice.
        foreach (var thing in things.Distinct())
        {
            var placed = Enumerable.Range(0, thing.Count).Count(_ => Place(thing, top, under, chance));
            // Two 'K' placed ask for photo:12. When '2' and '3' share the goal ice, the first
            // keeps its number, so no more is asked than lies there.
            if (placed > 0 && thing.Goal is { } goal && goals.Count < MostGoals)
                goals.TryAdd(goal, placed * thing.Worth);
        }
        var words = goals.Select(static goal => goal.Key == "cloud" ? goal.Key : $"{goal.Key}:{goal.Value}");
        var curtain = chance.Next(4) == 0 ? new CurtainRecipe(2, 6, 6, 7, "R", 10) : null;
        var recipe = new LevelRecipe(1, Moves, Colours, Text(top), Text(under),
            string.Join(' ', goals.Count < MostGoals ? words.Append(AnyCandy) : words), 0, 6, 0, curtain);
        return CandyLevel.Parse(new LevelRecipes(App.Current.Files.ReadText(Recipes)).Make(recipe));
    }

    /// <summary>
    /// Tries random spots until one fits, and writes the letter only then; false means a crowded
    /// board, and the thing is left out of the count.
    /// </summary>
    private static bool Place(Thing thing, char[][] top, char[][] under, Random chance)
    {
        var rows = thing.IsUnder ? under : top;
        for (var tries = 0; tries < Tries; tries++)
        {
            // The upper bound keeps wide things inside: with a width of 4, x is 0 to 5.
            var place = new Cell(chance.Next(Side - thing.Wide + 1), chance.Next(Side - thing.High + 1));
            var cells = Cell.Block(place.x, place.y, thing.Wide, thing.High).ToList();
            if (!cells.TrueForAll(cell => rows[cell.y][cell.x] == Free && Bears(cell))) continue;
            if (cells.Count > 1 && cells.SelectMany(static cell => cell.Neighbours()).Any(IsSame)) continue;
            foreach (var cell in cells) rows[cell.y][cell.x] = thing.Letter;
            return true;
        }
        return false;

        // Checked from both sides, because an extra that stays may be placed after something that
        // lies under.
        bool Bears(Cell cell) => thing.IsUnder
            ? top[cell.y][cell.x] != Hole && !Array.Exists(Things, other =>
                other.Stays && other.Letter == top[cell.y][cell.x])
            : !thing.Stays || under[cell.y][cell.x] == Free;

        // Two that touch would be read as one.
        bool IsSame(Cell cell) =>
            cell is { x: >= 0 and < Side, y: >= 0 and < Side } && rows[cell.y][cell.x] == thing.Letter;
    }

    /// <summary>
    /// Each row needs its own array, or one letter would show in all nine.
    /// </summary>
    private static char[][] Rows() =>
        [.. Enumerable.Range(0, Side).Select(static _ => new string(Free, Side).ToCharArray())];

    private static string Text(char[][] rows) => string.Join('/', rows.Select(static row => new string(row)));
}
