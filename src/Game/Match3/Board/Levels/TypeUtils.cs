/*
 * Answers questions about a piece type from its row in PieceRow, without state of its own. The
 * BaseType methods reduce a stage to its kind, and the IsSame methods, IsVine and IsColorBox
 * compare kinds, so two stages of one kind count as equal. The check for fly pieces names its
 * types outright instead of reading a row.
 */
namespace MatchGame.Common;

// What is often asked of a type. Each kind stands for all its stages.

public static class CoverTypeUtils
{
    /// <summary>
    /// None is ruled out first, so the row lookup only runs for a real cover.
    /// </summary>
    public static bool IsVine(CoverType type) => NotNone(type) && BaseType(type) == CoverType.Vine;

    public static bool NotNone(CoverType type) => type != CoverType.None;

    public static CoverType BaseType(CoverType type) => PieceRow<CoverType>.KindOf(type);

    public static bool IsSame(CoverType a, CoverType b) => BaseType(a) == BaseType(b);

    /// <summary>
    /// Passes the type on as it is, without reducing it to its kind first.
    /// </summary>
    public static int GetExplosionTimes(CoverType type) => PieceRow<CoverType>.HitsOf(type);
}

public static class ElementTypeUtils
{
    public static ElementType BaseType(ElementType type) => PieceRow<ElementType>.KindOf(type);

    public static bool IsSame(ElementType a, ElementType b) => BaseType(a) == BaseType(b);

    public static int GetExplosionTimes(ElementType type) => PieceRow<ElementType>.HitsOf(type);
}

public static class SpecialBlockTypeUtils
{
    public static SpecialBlockType BaseType(SpecialBlockType type) => PieceRow<SpecialBlockType>.KindOf(type);

    public static bool IsSame(SpecialBlockType a, SpecialBlockType b) => BaseType(a) == BaseType(b);

    public static bool IsColorBox(SpecialBlockType type) => BaseType(type) == SpecialBlockType.ColorBox;

    /// <summary>Whether explosions never destroy it.</summary>
    public static bool Unbreakable(SpecialBlockType type) =>
        PieceRow<SpecialBlockType>.Of(type).Template is Block { unbreakable: true };

    /// <summary>Whether fly pieces never aim at it.</summary>
    public static bool NoSelectableByFly(SpecialBlockType type) =>
        type is SpecialBlockType.Unbreakable or SpecialBlockType.UnbreakableHole;
}

public static class MovableBlockTypeUtils
{
    public static MovableBlockType BaseType(MovableBlockType type) => PieceRow<MovableBlockType>.KindOf(type);

    public static bool IsSame(MovableBlockType a, MovableBlockType b) => BaseType(a) == BaseType(b);
}
