namespace MatchGame.Common;

public enum ExplosionType { Match, Bomb, Color, Replace, Fly }

/// <summary>An explosion that hits several pieces, or cells.</summary>
public sealed class ExplosionData
{
    /// <summary>A piece is hit once by all that bears the same id.</summary>
    public string? id;

    public ExplosionType explosionType;
    public List<Cell>? tilesPos;

    /// <summary>The pieces that are hit; where there are none, the cells count.</summary>
    public List<Tile?>? tiles;

    public string? sound = "CandyMatch";

    /// <summary>A fly piece that it sets off leaves its neighbours alone.</summary>
    public bool explosionSelf;

    public bool floorAffect;

    public Cell tilePos
    {
        set => tilesPos = [value];
    }
}

/// <summary>What an explosion brings to one of its cells.</summary>
/// <param name="checkColorBombExplode">Whether a colour bomb there goes off.</param>
public readonly record struct SingleExplosionData(
    string? id, Cell tilePos, ExplosionType explosionType, bool floorAffect, bool explosionSelf,
    bool checkColorBombExplode);

/// <summary>Pieces that belong together.</summary>
public sealed class Match
{
    public List<Tile> tiles = [];

    public void AddTile(Tile tile) => tiles.Add(tile);
}
