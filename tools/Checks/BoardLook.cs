namespace Tools;

/// <summary>Finds boards that a player takes for the same one: those that differ in their colours only.</summary>
internal static class BoardLook
{
    /// <summary>One text for a board, its mirror image, and both in other colours.</summary>
    public static string Of(CandyLevel level)
    {
        var (seen, mirrored) = (Draw(level, x => x), Draw(level, x => level.width - 1 - x));
        return string.CompareOrdinal(seen, mirrored) < 0 ? seen : mirrored;
    }

    private static string Draw(CandyLevel level, Func<int, int> column)
    {
        var colours = new List<CandyColor>();
        return string.Join(' ', from y in Enumerable.Range(0, level.height)
                                from x in Enumerable.Range(0, level.width)
                                select Cell(level.tiles[y * level.width + column(x)]!, colours));
    }

    /// <summary>Colours are numbered as they are met.</summary>
    private static string Cell(CandyLevelTile tile, List<CandyColor> colours)
    {
        var colour = "";
        if (LevelBoard.ColourOf(tile) is { } found)
        {
            if (!colours.Contains(found)) colours.Add(found);
            colour = $"{colours.IndexOf(found)}";
        }
        return $"{Piece(tile)}{colour},{tile.elementType},{tile.coverType},{tile.topCoverType}";
    }

    private static string Piece(CandyLevelTile tile) => tile switch
    {
        SpecialBlockTile block => $"{block.type}",
        MovableBlockTile block => $"{block.type}",
        CollectableTile thing => $"{thing.type}",
        CandyTile { type: >= CandyType.Random } candy => $"{candy.type}",
        _ => tile.GetType().Name,
    };
}
