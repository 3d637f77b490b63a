namespace MatchGame.Common;

/// <summary>An object over several cells, as the board sees it. Hits reach it through the pieces in its cells.</summary>
public interface IMultiTile
{
    bool Contains(Tile tile);

    /// <summary>Each time a fall of the board has settled.</summary>
    void OnGravityEnd();

    /// <summary>Once, when the board rests at the end of the player's action.</summary>
    void OnTerminusGravityEnd(OperationType operationType);
}
