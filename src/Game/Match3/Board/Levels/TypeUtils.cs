namespace MatchGame.Common;

public static class CoverTypeUtils
{
    public static bool IsVine(CoverType type) => BaseType(type) == CoverType.Vine;

    public static bool NotNone(CoverType type) => type != CoverType.None;

    /// <summary>The kind, whatever its stage.</summary>
    public static CoverType BaseType(CoverType type) => type == CoverType.Vine2 ? CoverType.Vine : type;

    public static bool IsSame(CoverType a, CoverType b) => BaseType(a) == BaseType(b);

    /// <summary>How many hits clear it.</summary>
    public static int GetExplosionTimes(CoverType type) => type == CoverType.Vine2 ? 2 : 1;
}

public static class ElementTypeUtils
{
    /// <summary>The kind, whatever its stage.</summary>
    public static ElementType BaseType(ElementType type) => type switch
    {
        ElementType.Ice2 or ElementType.Ice3 => ElementType.Ice,
        ElementType.Lawn2 => ElementType.Lawn,
        _ => type,
    };

    public static bool IsSame(ElementType a, ElementType b) => BaseType(a) == BaseType(b);

    /// <summary>How many hits clear it.</summary>
    public static int GetExplosionTimes(ElementType type) => type switch
    {
        ElementType.Ice3 => 3,
        ElementType.Ice2 or ElementType.Lawn2 => 2,
        _ => 1,
    };
}

public static class SpecialBlockTypeUtils
{
    /// <summary>The kind, whatever its stage.</summary>
    public static SpecialBlockType BaseType(SpecialBlockType type) => type switch
    {
        SpecialBlockType.Snow2 or SpecialBlockType.Snow3 => SpecialBlockType.Snow,
        SpecialBlockType.ShoesBox2 or SpecialBlockType.ShoesBox3 => SpecialBlockType.ShoesBox1,
        SpecialBlockType.Statue2 or SpecialBlockType.Statue3 => SpecialBlockType.Statue,
        SpecialBlockType.ColorBox2 or SpecialBlockType.ColorBox3 => SpecialBlockType.ColorBox,
        _ => type,
    };

    public static bool IsSame(SpecialBlockType a, SpecialBlockType b) => BaseType(a) == BaseType(b);

    public static bool IsColorBox(SpecialBlockType type) => BaseType(type) == SpecialBlockType.ColorBox;

    /// <summary>Whether explosions never destroy it.</summary>
    public static bool Unbreakable(SpecialBlockType type) => NoSelectableByFly(type) || BaseType(type) is
        SpecialBlockType.ShoesBox1 or SpecialBlockType.Camera or SpecialBlockType.CloudCreater
            or SpecialBlockType.Phonograph;

    /// <summary>Whether fly candies never aim at it.</summary>
    public static bool NoSelectableByFly(SpecialBlockType type) =>
        type is SpecialBlockType.Unbreakable or SpecialBlockType.UnbreakableHole;
}

public static class MovableBlockTypeUtils
{
    /// <summary>The kind, whatever its stage.</summary>
    public static MovableBlockType BaseType(MovableBlockType type) => type switch
    {
        MovableBlockType.Vase2 => MovableBlockType.Vase,
        MovableBlockType.Pearl2 or MovableBlockType.Pearl3 or MovableBlockType.Pearl4 => MovableBlockType.Pearl,
        MovableBlockType.Cushion2 => MovableBlockType.Cushion,
        MovableBlockType.Juice2 => MovableBlockType.Juice1,
        MovableBlockType.Soap1 or MovableBlockType.Soap2 or MovableBlockType.Soap3 => MovableBlockType.Soap,
        MovableBlockType.Snowman2 => MovableBlockType.Snowman,
        MovableBlockType.MovableColorBox2 or MovableBlockType.MovableColorBox3 => MovableBlockType.MovableColorBox,
        MovableBlockType.Missile2 => MovableBlockType.Missile,
        MovableBlockType.MagicHat2 => MovableBlockType.MagicHat,
        _ => type,
    };

    public static bool IsSame(MovableBlockType a, MovableBlockType b) => BaseType(a) == BaseType(b);
}

public static class ObstacleTypeUtils
{
    /// <summary>The fixed block that gives what the goal asks for.</summary>
    public static bool GetSpecialBlockType(ObstacleType obstacle, out SpecialBlockType type)
    {
        type = obstacle switch
        {
            ObstacleType.Photo => SpecialBlockType.Camera,
            ObstacleType.Perfume => SpecialBlockType.PerfumeCloset,
            ObstacleType.Bone => SpecialBlockType.BoneCans,
            ObstacleType.Plate => SpecialBlockType.Cupboard,
            ObstacleType.Dog => SpecialBlockType.ToteBag,
            ObstacleType.Wine => SpecialBlockType.WineCooler,
            _ => SpecialBlockType.Snow,
        };
        return type != SpecialBlockType.Snow;
    }

    /// <summary>The falling block that gives what the goal asks for.</summary>
    public static bool GetMovableBlockType(ObstacleType obstacle, out MovableBlockType type)
    {
        var found = obstacle == ObstacleType.Jewel;
        type = found ? MovableBlockType.JewelBoxOpen : MovableBlockType.Cushion;
        return found;
    }
}
