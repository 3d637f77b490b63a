namespace MatchGame.Common;

/// <summary>Tells before a board is built whether it can be: a level must never end half-way.</summary>
public static class LevelNeeds
{
    /// <summary>Why the level can't be played, or none.</summary>
    public static string? Fault(CandyLevel level)
    {
        if (level.width < 1 || level.height < 1 || level.tiles.Count != level.width * level.height)
            return $"{level.tiles.Count} cells make no {level.width} × {level.height} board";
        return Missing(level) is { Count: > 0 } missing ? $"there is no {string.Join(", ", missing)} yet" : null;
    }

    /// <summary>The kinds of pieces that stand on its board, or come out of its generators, and have no row.</summary>
    public static List<Enum> Missing(CandyLevel level) =>
        [.. level.tiles.OfType<CandyLevelTile>().SelectMany(Kinds).Distinct().Where(static kind => !IsBuilt(kind))];

    private static IEnumerable<Enum> Kinds(CandyLevelTile cell)
    {
        if (cell is SpecialBlockTile block) yield return block.type;
        if (cell is MovableBlockTile movable) yield return movable.type;
        if (cell is CollectableTile collectable) yield return collectable.type;
        if (cell is DroppableBlockTile droppable) yield return droppable.type;
        foreach (var made in cell.availableGeneratorTypes)
            if (Enum.TryParse<MovableBlockType>(made.ToString(), out var falling)) yield return falling;
    }

    private static bool IsBuilt(Enum kind) => kind switch
    {
        SpecialBlockType type => PieceRow<SpecialBlockType>.Find(type) is not null,
        MovableBlockType type => PieceRow<MovableBlockType>.Find(type) is not null,
        CollectableType type => PieceRow<CollectableType>.Find(type) is not null,
        _ => PieceRow<DroppableBlockType>.Find((DroppableBlockType)kind) is not null,
    };
}
