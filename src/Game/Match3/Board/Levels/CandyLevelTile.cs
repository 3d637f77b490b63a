using System.Text.Json.Serialization;

namespace MatchGame.Common;

/// <summary>One cell of a level; its subclass says which piece stands there at first.</summary>
[JsonDerivedType(typeof(CandyTile), "MatchGame.Common.CandyTile")]
[JsonDerivedType(typeof(SpecialCandyTile), "MatchGame.Common.SpecialCandyTile")]
[JsonDerivedType(typeof(SpecialBlockTile), "MatchGame.Common.SpecialBlockTile")]
[JsonDerivedType(typeof(MovableBlockTile), "MatchGame.Common.MovableBlockTile")]
[JsonDerivedType(typeof(CollectableTile), "MatchGame.Common.CollectableTile")]
[JsonDerivedType(typeof(DroppableBlockTile), "MatchGame.Common.DroppableBlockTile")]
[JsonDerivedType(typeof(EmptyTile), "MatchGame.Common.EmptyTile")]
public class CandyLevelTile
{
    /// <summary>The cell's place on the board, set whenever the board hands it out.</summary>
    public int Index;

    public TopCoverType topCoverType;
    public CoverType coverType;
    public ElementType elementType;
    public TeleportType teleportType;

    /// <summary>Where a sending cell sends to; one that also receives uses the second.</summary>
    public int teleportIndex, teleport2Index;

    public bool topBorder, bottomBorder, leftBorder, rightBorder;
    public List<GeneratorType> availableGeneratorTypes = [];
    public List<float> availableGeneratorTypesWeighting = [];

    /// <summary>Marks the types that come first while a goal of their name lacks pieces.</summary>
    public List<bool> availableGeneratorTypesWeightingSpecial = [];

    public bool isGenerator, isCollector;

    /// <summary>A cover is breaking here just now.</summary>
    [JsonIgnore]
    public bool coverBreaking;

    /// <summary>What its row says of the block that stands here at first.</summary>
    [JsonIgnore]
    public virtual Tile? Template => null;

    public CandyLevelTile() { }

    /// <summary>Another kind of cell in the same place: all but the piece is kept.</summary>
    public CandyLevelTile(CandyLevelTile source)
    {
        topCoverType = source.topCoverType;
        coverType = source.coverType;
        elementType = source.elementType;
        teleportType = source.teleportType;
        teleportIndex = source.teleportIndex;
        teleport2Index = source.teleport2Index;
        topBorder = source.topBorder;
        bottomBorder = source.bottomBorder;
        leftBorder = source.leftBorder;
        rightBorder = source.rightBorder;
        isCollector = source.isCollector;
        isGenerator = source.isGenerator;
        availableGeneratorTypes = [.. source.availableGeneratorTypes];
        availableGeneratorTypesWeighting = [.. source.availableGeneratorTypesWeighting];
    }
}

public sealed class CandyTile : CandyLevelTile
{
    public CandyType type;

    public CandyTile() { }

    public CandyTile(CandyLevelTile source, CandyType type = default) : base(source) => this.type = type;
}

public sealed class SpecialCandyTile : CandyLevelTile
{
    public SpecialCandyType type;

    public SpecialCandyTile() { }

    public SpecialCandyTile(CandyLevelTile source, SpecialCandyType type = default) : base(source) => this.type = type;
}

public sealed class SpecialBlockTile : CandyLevelTile
{
    public SpecialBlockType type;

    /// <summary>Of a box or a perfume.</summary>
    public CandyColor candyColor;

    /// <summary>Where a cloud maker may spread: 1 up, 2 down, 4 left, 8 right; 0 means everywhere.</summary>
    public int CloudCreaterDirection;

    /// <summary>How many notes a gramophone has.</summary>
    public int MusicalNoteNum;

    /// <summary>How many boxes a shoe box throws; the upper end is left out.</summary>
    public int ShoeBoxCountMin, ShoeBoxCountMax;

    public GeneratorPerfumeType generatorPerfumeType;

    public SpecialBlockTile() { }

    public SpecialBlockTile(CandyLevelTile source, SpecialBlockType type = default) : base(source)
    {
        this.type = type;
        if (source is SpecialBlockTile block)
            (ShoeBoxCountMin, ShoeBoxCountMax) = (block.ShoeBoxCountMin, block.ShoeBoxCountMax);
    }

    [JsonIgnore]
    public override Tile? Template => PieceRow<SpecialBlockType>.Find(type)?.Template;

    public bool IsUnbreakable() => SpecialBlockTypeUtils.Unbreakable(type);
}

public sealed class MovableBlockTile : CandyLevelTile
{
    public MovableBlockType type;

    /// <summary>Of a balloon.</summary>
    public CandyColor candyColor;

    [JsonIgnore]
    public override Tile? Template => PieceRow<MovableBlockType>.Find(type)?.Template;

    public MovableBlockTile() { }

    public MovableBlockTile(CandyLevelTile source, MovableBlockType type = default) : base(source) => this.type = type;
}

public sealed class CollectableTile : CandyLevelTile
{
    public CollectableType type;

    public CollectableTile() { }

    public CollectableTile(CandyLevelTile source, CollectableType type = default) : base(source) => this.type = type;
}

public sealed class DroppableBlockTile : CandyLevelTile
{
    public DroppableBlockType type;

    public DroppableBlockTile() { }

    public DroppableBlockTile(CandyLevelTile source, DroppableBlockType type = default) : base(source) =>
        this.type = type;
}

/// <summary>A cell without a piece.</summary>
public sealed class EmptyTile : CandyLevelTile
{
    public VineType vineType;
    public MonsterType monsterType;

    public EmptyTile() { }

    public EmptyTile(CandyLevelTile source) : base(source) { }
}
