namespace MatchGame.Common;

public static class TileExtensions
{
    /// <summary>Whether something holds the piece in its cell. Pieces may be shown before there is a level.</summary>
    public static bool IsCovered(this Tile tile) =>
        tile.scene is { level: not null } scene && scene.IsCoveredTile(tile.x, tile.y);
}
