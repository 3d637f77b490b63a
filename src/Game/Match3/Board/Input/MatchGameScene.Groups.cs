namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>Up, down, left, right: the order in which a group grows.</summary>
    private static readonly Cell[] GroupSteps = [new(0, -1), new(0, 1), new(-1, 0), new(1, 0)];

    public static bool IsSpecialCandy([NotNullWhen(true)] Tile? tile) =>
        tile is StripedCandy or WrappedCandy or FlyCandy or CandyColorBomb;

    public bool CanMatchTile(int x, int y) =>
        GetCandyLevelTile(x, y) is not { coverType: CoverType.Lotion or CoverType.Adobe };

    /// <summary>Adds the candies of one colour that hang together with this one. A lone candy adds nothing.</summary>
    public void GetMatches(Tile start, Match match)
    {
        if (GetCandy(start.x, start.y) is { } candy && candy == start) Grow(match, candy, candy.color);
    }

    /// <summary>Adds the special pieces that hang together with this one. A lone one adds nothing.</summary>
    public void GetBoosterMatches(Tile start, Match match) => Grow(match, start, color: null);

    /// <summary>Without a colour, special pieces are sought.</summary>
    private void Grow(Match match, Tile tile, CandyColor? color)
    {
        foreach (var step in GroupSteps)
        {
            var (x, y) = (tile.x + step.x, tile.y + step.y);
            var next = color is { } wanted
                ? GetSameColorCandy(x, y, wanted)
                : IsSpecialCandy(GetTile(x, y)) ? GetTile(x, y) : null;
            if (!next.Alive()) continue;
            if (!match.tiles.Contains(tile)) match.AddTile(tile);
            if (!match.tiles.Contains(next)) Grow(match, next, color);
        }
    }

    /// <summary>The two strongest of a group of special pieces, which decide its combo.</summary>
    public static List<Tile> GetBoosterMatchesCenter(Match match) =>
        [.. match.tiles.OrderBy(WeaknessOf).Take(2)];

    private static int WeaknessOf(Tile tile) =>
        tile switch { CandyColorBomb => 0, WrappedCandy => 1, StripedCandy => 2, _ => 3 };

    /// <summary>Every group of candies on the board, by its first cell.</summary>
    public List<Match> GetAllMatches()
    {
        List<Match> groups = [];
        var group = new Match();
        for (var index = 0; index < tiles.Count; index++)
        {
            var cell = GetXYByIndex(index);
            if (GetCandy(cell.x, cell.y) is not { } candy || GroupOf(candy, groups) is not null) continue;
            Grow(group, candy, candy.color);
            if (group.tiles.Count == 0) continue;
            groups.Add(group);
            group = new Match();
        }
        return groups;
    }

    private static Match? GroupOf(Tile tile, List<Match> groups)
    {
        foreach (var group in groups)
            if (group.tiles.Contains(tile)) return group;
        return null;
    }

    /// <summary>The colour that a colour bomb would take most of; of equals the first.</summary>
    public CandyColor GetMaxNumColor(out int count)
    {
        var most = Enum.GetValues<CandyColor>().MaxBy(CountOf);
        count = CountOf(most);
        return most;

        int CountOf(CandyColor color) => ReachableCandies.Count(candy => candy.color == color);
    }

    /// <summary>The first other colour on the board, or the same when there is none.</summary>
    public CandyColor GetWithOutColor(CandyColor color) =>
        ReachableCandies.Select(static candy => candy.color).FirstOrDefault(other => other != color, color);

    private IEnumerable<Candy> ReachableCandies =>
        tiles.OfType<Candy>()
            .Where(candy => candy.CanHorizontalOrVerticalMatch() && !IsColorbombileCover(candy.x, candy.y));

    /// <summary>The free cells that a thrown piece can land in, above a row or, with −1, everywhere.</summary>
    public List<Cell> GetNormalExpandTileList(int limitLine, bool outMonster) =>
    [
        .. from index in AllCells
        let cell = GetXYByIndex(index)
        where !tiles[index].Alive() && (limitLine == -1 || cell.y < limitLine)
        where !vines[index].Alive() && !lotions[index].Alive() && tileCurtainTag[index] == 0
            && (outMonster || !monsters[index].Alive())
        select cell,
    ];
}
