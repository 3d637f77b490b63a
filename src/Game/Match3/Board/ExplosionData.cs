namespace MatchGame.Common;

public enum ExplosionType { Match, Bomb, Color, Replace, Fly }

/// <summary>Which special candy a rainbow ball went off with.</summary>
public enum ColorBoomExplosionType { No, Fly, Striped, Wrapped, ColorBoom }

public enum MatchType { Horizontal, Vertical, OShaped, TShaped, LShaped }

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
    public Tile? source;
    public bool showParticle = true;
    public bool explosionSelf;
    public ColorBoomExplosionType colorBoomType;
    public bool floorAffect;

    public Cell tilePos
    {
        set => tilesPos = [value];
    }

    /// <summary>The same explosion for other pieces; both share one list of cells.</summary>
    public static ExplosionData DeepCopy(ExplosionData origin) => new()
    {
        id = origin.id,
        tilesPos = origin.tilesPos,
        explosionType = origin.explosionType,
        source = origin.source,
        sound = origin.sound,
        floorAffect = origin.floorAffect,
        showParticle = origin.showParticle,
        explosionSelf = origin.explosionSelf,
    };
}

/// <summary>An explosion at one piece.</summary>
public sealed class SingleExplosionData
{
    public string? id;
    public Tile? tile;
    public Cell tilePos;
    public ExplosionType explosionType;
    public bool checkColorBombExplode;
    public bool floorAffect;
    public bool showParticle = true;
    public bool explosionSelf;
}

/// <summary>Pieces that belong together.</summary>
public sealed class Match
{
    public MatchType type;
    public List<Tile> tiles = [];
    public bool willCreateBomb;

    public void AddTile(Tile tile) => tiles.Add(tile);
}
