namespace MatchGame.Common;

/// <summary>
/// The pools of all pieces. A kind that has no row in the table has no pool, and can't stand on a board.
/// </summary>
public sealed partial class MatchTilePool() : PoolTable(Table)
{
    public const string Table = "match3/pieces";

    private static readonly string[] candies = ByColor(static color => color.Tone() + "CandyPool");
    private static readonly string[] changeableCandies = ByColor(static color => color.Tone() + "ChangeableCandyPool");
    private static readonly string?[] collectables = ["goldPool"], droppableBlocks = ["coinPool"];
    private static readonly string?[] elements =
        [null, "icePool", "ice2Pool", "ice3Pool", "lawnPool", "lawn2Pool", "cottonPool", "floorPool"];
    private static readonly string?[] covers =
        [null, "vinePool", "vine2Pool", "monsterPool", "lotionPool", "adrobePool"];

    private static readonly string?[] specialBlocks =
    [
        "snowPool", "snow2Pool", "snow3Pool", "cloudPool", "unbreakablePool", "unbreakableHolePool", "SpawnShoeBoxPool",
        "SpawnShoeBoxPool", "SpawnShoeBoxPool", "cloudCreaterPool", "cameraPool", "perfumePool", "statuePool",
        "statue2Pool", "statue3Pool", "boneCansPool", "cupboardTilePool", "icePillarSmallPool", "colorBoxPool",
        "colorBox2Pool", "colorBox3Pool", "bushTilePool", "phonographPool", "safeBoxTilePool", "garlandSmallPool",
        "toteBagPool", "wineCoolerTilePool", null, "plushtoyBoxTilePool", "pearlBoxTilePool", "snowBlockPool",
    ];

    private static readonly string?[] movableBlocks =
    [
        "movableSnowPool", "vasePool", "vase2Pool", "pearlPool", "pearl2Pool", "pearl3Pool", null, "jewelBoxClose",
        "jewelBoxOpen", "musicalNotePool", "cushionPool", "cushion2Pool", "juice1Pool", "juice2Pool", "soapPool",
        "soap1Pool", "soap2Pool", "soap3Pool", "snowmanPool", "snowman2Pool", "movableColorBoxPool",
        "movableColorBox2Pool", "movableColorBox3Pool", "missilePool", "missile2Pool", "magicHatPool", "magicHat2Pool",
        "lotionBoxPool", "movableSnow2Pool",
    ];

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

    public ObjectPool GetCandyPool(CandyColor color) => this[candies[(int)color]];

    public ObjectPool GetChangeableCandyPool(CandyColor color) => this[changeableCandies[(int)color]];

    public ObjectPool GetStripedCandyPool(StripeDirection direction) =>
        direction == StripeDirection.Horizontal ? horizontalStripedCandyPool : verticalStripedCandyPool;

    public ObjectPool GetElementPool(ElementType type) =>
        Listed(elements, (int)type) ?? throw new ArgumentOutOfRangeException(nameof(type));

    public ObjectPool GetCoverPool(CoverType type) =>
        Listed(covers, (int)type) ?? throw new ArgumentOutOfRangeException(nameof(type));

    public ObjectPool? GetSpecialBlockPool(SpecialBlockType type) => Listed(specialBlocks, (int)type);

    public ObjectPool? GetMovableBlockPool(MovableBlockType type) => Listed(movableBlocks, (int)type);

    public ObjectPool? GetCollectablePool(CollectableType type) => Listed(collectables, (int)type);

    public ObjectPool? GetDroppableBlockPool(DroppableBlockType type) => Listed(droppableBlocks, (int)type);

    public void HideOnSuccess() => verticalStripedCandyPool.Node.Active = false;

    public void showAfterSuccess() => verticalStripedCandyPool.Node.Active = true;
}
