namespace MatchGame.Common;

/// <summary>
/// An object over several cells, as the board sees it. Hits reach it through the pieces in its cells.
/// </summary>
public interface IMultiTile
{
    /// <summary>The pieces in its cells.</summary>
    IReadOnlyList<Tile> Tiles { get; }

    /// <summary>Where a plain fly piece lands on it; none when that is the cell it aimed at.</summary>
    Vector2? CenterPointPos { get; }

    bool Contains(Tile tile);

    /// <summary>Each time a fall of the board has settled.</summary>
    void OnGravityEnd();

    /// <summary>Once, when the board rests at the end of the player's action.</summary>
    void OnTerminusGravityEnd(OperationType operationType);
}
