/*
 * Finds the pool that a piece is taken from, by property name, by colour or by a type of its
 * family. Types go through PieceRow, which reads the same table and turns a type into a row name;
 * the indexer of PoolTable then finds or creates the pool.
 */
namespace MatchGame.Common;

/// <summary>
/// The pools of all pieces. A kind that has no row in the table has no pool, and can't stand on a board.
/// </summary>
public sealed partial class MatchTilePool() : PoolTable(Table)
{
    /// <summary>
    /// Serves both as the list of rows and as the first part of each template's path, here and in
    /// PieceRow.
    /// </summary>
    public const string Table = "match3/pieces";

    private static readonly string[] candies = ByColor(static color => color.Tone() + "CandyPool");
    private static readonly string[] changeableCandies = ByColor(static color => color.Tone() + "ChangeableCandyPool");

    public ObjectPool horizontalStripedCandyPool => Pool();
    public ObjectPool verticalStripedCandyPool => Pool();
    public ObjectPool wrappedCandyPool => Pool();
    public ObjectPool flyCandyPool => Pool();
    public ObjectPool colorBombCandyPool => Pool();
    public ObjectPool superColorBombCandyPool => Pool();
    public ObjectPool bottomBarColorBombCandyPool => Pool();
    public ObjectPool cloudPool => Pool();
    public ObjectPool movableSnow2Pool => Pool();
    public ObjectPool musicalNotePool => Pool();
    public ObjectPool coinPool => Pool();
    public ObjectPool goldPool => Pool();
    public ObjectPool plushtoyPool => Pool();
    public ObjectPool curtainPool => Pool();
    public ObjectPool blankPool => Pool();

    /// <summary>What a row says of its pieces. It is no copy, so nobody may change it.</summary>
    public static Tile TemplateOf(string row) => App.Current.Templates.Get($"{Table}/{row}")!.Get<Tile>()!;

    public ObjectPool GetCandyPool(CandyColor color) => this[candies[(int)color]];

    public ObjectPool GetChangeableCandyPool(CandyColor color) => this[changeableCandies[(int)color]];

    public ObjectPool GetStripedCandyPool(StripeDirection direction) =>
        direction == StripeDirection.Horizontal ? horizontalStripedCandyPool : verticalStripedCandyPool;

    public ObjectPool GetElementPool(ElementType type) => PoolOf(type);

    public ObjectPool GetCoverPool(CoverType type) => PoolOf(type);

    public ObjectPool GetSpecialBlockPool(SpecialBlockType type) => PoolOf(type);

    public ObjectPool GetMovableBlockPool(MovableBlockType type) => PoolOf(type);

    public ObjectPool GetCollectablePool(CollectableType type) => PoolOf(type);

    public ObjectPool GetDroppableBlockPool(DroppableBlockType type) => PoolOf(type);

    /// <summary>
    /// Types that share a row share its pool: a type named only by another row's countsAs gets that
    /// row's pool, while one with its own row keeps its own. A type with neither throws.
    /// </summary>
    private ObjectPool PoolOf<T>(T type) where T : struct, Enum => this[PieceRow<T>.Of(type).Name];

    public void HideOnSuccess() => verticalStripedCandyPool.Node.Active = false;

    /// <summary>
    /// Undoes HideOnSuccess, which switches off the same node.
    /// </summary>
    public void showAfterSuccess() => verticalStripedCandyPool.Node.Active = true;
}
