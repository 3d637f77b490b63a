namespace MatchGame.Common;

/// <summary>Where the walls, covers and teleports of a level let a piece fall, whatever pieces stand around.</summary>
public static class FallRules
{
    public const int Nowhere = -1;

    public static bool IsEntrance(this CandyLevelTile? cell) =>
        cell?.teleportType is TeleportType.PassFrom or TeleportType.TeleportFrom or TeleportType.TeleportFromAndTo;

    public static bool IsExit(this CandyLevelTile? cell) =>
        cell?.teleportType is TeleportType.PassTo or TeleportType.TeleportTo or TeleportType.TeleportFromAndTo;

    /// <summary>Where an entrance sends its pieces.</summary>
    public static int ExitIndex(this CandyLevelTile cell) =>
        cell.teleportType == TeleportType.TeleportFromAndTo ? cell.teleport2Index : cell.teleportIndex;

    /// <summary>An unbroken vine or a curtain keeps the piece in its cell.</summary>
    public static bool HoldsPiece(this CandyLevelTile? cell) =>
        cell is not null && (IsCurtained(cell) || CoverTypeUtils.IsVine(cell.coverType) && !cell.coverBreaking);

    /// <summary>The cell that comes after this one on the way down.</summary>
    public static int NextCell(CandyLevel level, int index)
    {
        var cell = level.tiles[index];
        if (cell.HoldsPiece()) return Nowhere;
        if (cell.IsEntrance())
        {
            var exit = cell!.ExitIndex();
            return level.tiles.IsErrorIndex(exit) || IsCurtained(level.tiles[exit]) ? Nowhere : exit;
        }
        var below = index + level.width;
        if (cell is { bottomBorder: true } || below >= level.tiles.Count) return Nowhere;
        var target = level.tiles[below];
        return IsCurtained(target) || target is { topBorder: true } || target.IsExit() ? Nowhere : below;
    }

    /// <summary>Whether an empty generator makes a piece now; it waits when one will come from above.</summary>
    public static bool GeneratorMakes(CandyLevel level, int index, Tile? above)
    {
        if (index < level.width || level.tiles[index] is { topBorder: true }) return true;
        var upper = level.tiles[index - level.width];
        if (upper is { bottomBorder: true }) return true;
        return above.Alive() ? above is SpecialBlock || upper.HoldsPiece() : upper is not { isGenerator: true };
    }

    private static bool IsCurtained(CandyLevelTile? cell) => cell is { topCoverType: TopCoverType.Curtain };
}
