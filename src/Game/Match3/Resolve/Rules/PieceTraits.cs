namespace MatchGame.Common;

/// <summary>How the board treats each type of obstacle.</summary>
public static class PieceTraits
{
    /// <summary>Takes only one hit of each explosion.</summary>
    public static bool CountsExplosions(SpecialBlockType type) => SpecialBlockTypeUtils.BaseType(type) is
        SpecialBlockType.Snow or SpecialBlockType.Cloud or SpecialBlockType.PerfumeCloset or SpecialBlockType.Statue
        or SpecialBlockType.Cupboard or SpecialBlockType.ColorBox or SpecialBlockType.Garland
        or SpecialBlockType.SnowBlock;

    /// <summary>Takes only one hit of each explosion.</summary>
    public static bool CountsExplosions(MovableBlockType type) => MovableBlockTypeUtils.BaseType(type) is
        MovableBlockType.Vase or MovableBlockType.Pearl or MovableBlockType.Snowman
        or MovableBlockType.Missile or MovableBlockType.MagicHat or MovableBlockType.LotionBox;

    /// <summary>A cloud, or something that will become one.</summary>
    public static bool IsCloudy(Tile? tile) =>
        tile is SpecialBlock { type: SpecialBlockType.Cloud } or MovableBlock { type: MovableBlockType.LotionBox };

    public static bool IsCloudy(CandyLevelTile? cell) =>
        cell is SpecialBlockTile { type: SpecialBlockType.Cloud }
            or MovableBlockTile { type: MovableBlockType.LotionBox };

    /// <summary>Whether its picture flies to its goal; otherwise the goal only bounces.</summary>
    public static bool FliesToGoal(Tile tile) => tile switch
    {
        MovableBlock block => MovableBlockTypeUtils.BaseType(block.type) is not
            (MovableBlockType.MovableSnow or MovableBlockType.Soap or MovableBlockType.MusicalNote
                or MovableBlockType.Vase),
        SpecialBlock { type: SpecialBlockType.Statue } => true,
        SpecialBlock block => SpecialBlockTypeUtils.BaseType(block.type) is not
            (SpecialBlockType.Snow or SpecialBlockType.Cloud or SpecialBlockType.Statue),
        Cover cover => cover.currentCoverType == CoverType.Vine,
        _ => tile is not (Element or Lawn),
    };

    /// <summary>Counts the few pieces that do not count when they are hit, but when they reach their goal.</summary>
    public static void CountArrival(Tile? tile, MatchGameState state)
    {
        if (tile is Collectable collectable) state.AddCollectable(collectable.type);
        if (tile is MovableBlock { type: MovableBlockType.MovableSnow2 })
            state.AddMovableBlock(MovableBlockType.MovableSnow2);
        if (tile is JewelBoxOpenBlock) state.AddObstacle(ObstacleType.Jewel);
        if (tile is Dispenser dispenser) state.AddObstacle(dispenser.Prize);
    }

    /// <summary>Nothing spreads under or over what never breaks.</summary>
    public static bool BlocksSpread(Tile? tile) =>
        tile is SpecialBlock block && SpecialBlockTypeUtils.Unbreakable(block.type);

    public static bool BlocksMonsters(Tile? tile) =>
        BlocksSpread(tile) || tile is SpecialBlock { type: SpecialBlockType.Bush or SpecialBlockType.PerfumeCloset };
}
