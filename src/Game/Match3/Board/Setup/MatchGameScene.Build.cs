/*
 * Turns a level's records into the board. BuildBoard first gives the lists one entry a cell, then
 * enters pieces, then the layers on them, and last works out what depends on the finished whole:
 * adobes, lotions, floor edges, curtains and pieces larger than a cell. CreateTileFromLevel picks
 * the pool for a record and enters the piece it takes from there. The Update methods can be called
 * again later, as they read the lists as they stand.
 */
namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>
    /// These are the lists themselves, not copies, so BuildBoard empties them through this array. A
    /// new list with a piece for each cell belongs here, or it keeps the last level's pieces and
    /// length.
    /// </summary>
    private List<Tile?>[] PiecesByCell =>
        [tiles, cachedTiles, ices, ices2, ices3, lawn, lawn2, cotton, floor, vines, monsters, lotions, adobes];

    /// <summary>
    /// The cells stand before any piece enters, so that a piece can ask about its neighbours while it is set up.
    /// </summary>
    private void BuildBoard(float centerY)
    {
        var cells = Enumerable.Range(0, level.width * level.height).ToArray();
        // The centre of the upper left cell, not its corner. Seven columns give x = -6 * 1.26 / 2
        // = -3.78, so the last column lands on 3.78 and the board is centred on 0.
        var upperLeft = new Vector2(-(level.width - 1) * tileW / 2, centerY + (level.height - 1) * tileH / 2);
        foreach (var pieces in PiecesByCell) Replace(pieces, cells.Select(static _ => (Tile?)null));
        // Rows count downwards while world y grows upwards, hence the minus.
        Replace(tilePositions, cells.Select(GetXYByIndex)
            .Select(cell => upperLeft + new Vector2(cell.x * tileW, -cell.y * tileH)));
        Replace(tileCurtainTag,
            level.tiles.Select(static cell => cell is { topCoverType: TopCoverType.Curtain } ? 1 : 0));
        Replace(blanks, cells.Select(index => Place<Blank>(tilePool.blankPool, index)));
        // One entry for each gold piece the goals ask for. It has to be filled before the pieces
        // enter, because AddPiece strikes out those the board shows from the start: a goal of 3
        // with 1 on the board leaves 2.
        Replace(remainCollectables, level.goals.OfType<CollectCollectableGoal>()
            .Where(static goal => goal.collectableType == CollectableType.Gold)
            .SelectMany(static goal => Enumerable.Repeat(CollectableType.Gold, goal.amount)));
        ground.Show(this);
        foreach (var index in cells) AddPiece(index);
        foreach (var index in cells) AddLayers(index);
        // These wait until all layers lie: a floor's edges depend on its neighbours, and cells
        // later in the order would still look bare.
        UpdateAdobe();
        UpdateLotion();
        UpdateAllBoardFloors();
        Replace(curtains, level.curtainDatas.Select(HangCurtain));
        Replace(multiTiles, MultiTileFactory.CreateAll(this));
        StringEventManager.Instance.DispatchEvent(EventDefine.CurtainShowEvent);
    }

    /// <summary>
    /// The list is cleared before the entries are drawn, and most callers pass lazy queries, so
    /// entries must not be read from the list that is being replaced.
    /// </summary>
    private static void Replace<T>(List<T> list, IEnumerable<T> entries)
    {
        list.Clear();
        list.AddRange(entries);
    }

    private void AddPiece(int index)
    {
        var (record, (x, y)) = (level.tiles[index], GetXYByIndex(index));
        CreateTileFromLevel(record, x, y);
        // Removes one entry at most, and does nothing if the kind isn't listed.
        if (record is CollectableTile gold) remainCollectables.Remove(gold.type);
    }

    /// <summary>Makes the piece that a cell's record names, and enters it.</summary>
    public Tile? CreateTileFromLevel(CandyLevelTile? record, int x, int y)
    {
        // Random and changeable candies have no pool of their own colour, so they must leave
        // before PoolOf casts the candy type to a colour.
        if (record is CandyTile { type: CandyType.Random }) return CreateTile(x, y);
        if (record is CandyTile { type: CandyType.Changeable })
            return CreateTile(x, y, types: [GeneratorType.Changeable]);
        // An empty record, or one of a kind without a pool, leaves the cell as null.
        if (PoolOf(record) is not { } pool) return null;
        var piece = pool.Take<Tile>();
        // The colour is set before the piece enters the board. A box from any record other than a
        // movable or special block would fail at the cast.
        if (piece is IColorBox box)
            box.SetBoxColor(record is MovableBlockTile balloon
                ? balloon.candyColor
                : ((SpecialBlockTile)record!).candyColor);
        OnCreateTile(piece, x, y);
        return piece;
    }

    /// <summary>
    /// The arms of the striped candies rely on the order of the enum: the second range catches only
    /// what lies above YellowHorizontalStriped, so the arms can't be swapped. Special candies not
    /// named here fall to the wrapped pool.
    /// </summary>
    private ObjectPool? PoolOf(CandyLevelTile? record) => record switch
    {
        CandyTile candy => tilePool.GetCandyPool((CandyColor)candy.type),
        SpecialCandyTile special => special.type switch
        {
            <= SpecialCandyType.YellowHorizontalStriped or SpecialCandyType.RandomHorizontalStriped =>
                tilePool.horizontalStripedCandyPool,
            <= SpecialCandyType.YellowVerticalStriped or SpecialCandyType.RandomVerticalStriped =>
                tilePool.verticalStripedCandyPool,
            SpecialCandyType.ColorBomb => ColorBombPool,
            SpecialCandyType.Fly => tilePool.flyCandyPool,
            _ => tilePool.wrappedCandyPool,
        },
        SpecialBlockTile block => tilePool.GetSpecialBlockPool(block.type),
        MovableBlockTile movable => tilePool.GetMovableBlockPool(movable.type),
        CollectableTile collectable => tilePool.GetCollectablePool(collectable.type),
        DroppableBlockTile droppable => tilePool.GetDroppableBlockPool(droppable.type),
        _ => null,
    };

    private void AddLayers(int index)
    {
        if (level.tiles[index] is not { } record) return;
        if (record.elementType != ElementType.None) Lay(record.elementType, index);
        if (record.coverType != CoverType.None) Lay(record.coverType, index);
    }

    /// <summary>
    /// The first and last index are taken as the upper left and lower right corners, both included:
    /// (2, 1) and (4, 2) make 3 × 2 cells. The size is written into the level's data before SetData
    /// receives it, and the midpoint of both corner cells is the curtain's centre.
    /// </summary>
    private Curtain HangCurtain(CurtainData data)
    {
        var (first, last) = (GetXYByIndex(data.curtainIndex[0]), GetXYByIndex(data.curtainIndex[^1]));
        (data.width, data.height) = (last.x - first.x + 1, last.y - first.y + 1);
        var curtain = tilePool.curtainPool.Take<Curtain>();
        curtain.Node.WorldPosition = (GetPosition(first.x, first.y) + GetPosition(last.x, last.y)) / 2;
        curtain.SetData(data);
        return curtain;
    }

    public void UpdateAdobe()
    {
        foreach (var adobe in adobes.OfType<Cover>()) adobe.JudgeAdobe();
    }

    public void UpdateLotion()
    {
        foreach (var lotion in lotions.OfType<Cover>()) lotion.JudgeLotion();
    }

    public void UpdateAllBoardFloors()
    {
        foreach (var piece in floor.OfType<Floor>())
        {
            piece.SetStatus(Floor.Status.Extended);
            piece.SetAroundFloorState(AroundFloorState.Of((dx, dy) => HasFloor(piece.x + dx, piece.y + dy)));
        }
    }
}
