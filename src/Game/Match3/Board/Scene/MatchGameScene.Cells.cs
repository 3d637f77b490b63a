namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    public bool CheckBoardX(int x) => x >= 0 && x < level.width;

    public bool CheckBoardY(int y) => y >= 0 && y < level.height;

    public bool IsOnBoard(int x, int y) => CheckBoardX(x) && CheckBoardY(y);

    /// <summary>−1 outside the board, and for cells that are not built yet.</summary>
    public int GetTileIndex(int x, int y) => IndexOf(x, y) is var index && index < tiles.Count ? index : -1;

    public Cell GetXYByIndex(int index) => new(index % level.width, index / level.width);

    /// <summary>The middle of a cell in the world.</summary>
    public Vector2 GetPosition(int x, int y) => tilePositions[IndexOf(x, y)];

    public Tile? GetTile(int x, int y) => GetTile(IndexOf(x, y));

    public Tile? GetTile(int index) => At(tiles, index);

    public CandyLevelTile? GetCandyLevelTile(int x, int y)
    {
        var index = IndexOf(x, y);
        var record = At(level.tiles, index);
        record?.Index = index;
        return record;
    }

    /// <summary>No board here: a hole, or outside.</summary>
    public bool IsEmpty(int x, int y) => !IsOnBoard(x, y) || IsEmptyBlock(GetCandyLevelTile(x, y));

    public static bool IsEmptyBlock(CandyLevelTile? cell) =>
        cell is SpecialBlockTile { type: SpecialBlockType.UnbreakableHole };

    /// <summary>Whether something holds the piece in its cell: any cover but a monster, or a curtain.</summary>
    public bool IsCoveredTile(int index) =>
        At(level.tiles, index) is { coverType: not CoverType.Monster }
            and not { coverType: CoverType.None, topCoverType: TopCoverType.None };

    public bool IsCoveredTile(int x, int y) => IsCoveredTile(IndexOf(x, y));

    /// <summary>Whether a cover piece stands here, a monster too; curtains don't count.</summary>
    public bool IsTileCover(int x, int y) =>
        Holds(vines, x, y) || Holds(monsters, x, y) || IsLotionAndAdobeTileCover(x, y);

    public bool IsLotionAndAdobeTileCover(int x, int y) => Holds(lotions, x, y) || Holds(adobes, x, y);

    /// <summary>Whether a colour bomb can't reach the candy of a cell.</summary>
    public bool IsColorbombileCover(int x, int y) => IsLotionAndAdobeTileCover(x, y) || IsTileCoverCurtain(x, y);

    public bool IsTileCoverCurtain(int x, int y) => At(tileCurtainTag, IndexOf(x, y)) == 1;

    public bool IsTileAllCover(int x, int y) => IsTileCover(x, y) || IsTileCoverCurtain(x, y);

    public bool HasFloor(int index) => At(level.tiles, index) is { elementType: ElementType.Floor };

    public bool HasFloor(int x, int y) => HasFloor(GetTileIndex(x, y));

    public bool HasFloor(Cell cell) => HasFloor(cell.x, cell.y);

    public bool HasFloor(Tile? tile) => tile.Alive() && HasFloor(tile.pos);

    public void ForEachTile<T>(Action<int, T> action) where T : Tile
    {
        for (var index = 0; index < tiles.Count; index++)
            if (tiles[index] is T tile) action(index, tile);
    }

    /// <summary>The candy of a cell, if it can join a group.</summary>
    public Candy? GetCandy(int x, int y) =>
        GetTile(x, y) is Candy candy && CanMatchTile(x, y) && candy.CanHorizontalOrVerticalMatch() ? candy : null;

    public Candy? GetSameColorCandy(int x, int y, CandyColor color) =>
        GetCandy(x, y) is { } candy && candy.color == color ? candy : null;

    /// <summary>The plain candies that nothing covers, above a row or, with −1, everywhere.</summary>
    public List<Candy> GetNormalCandyList(int limitLine = -1) =>
    [
        .. tiles.OfType<Candy>()
            .Where(candy => (limitLine == -1 || candy.y < limitLine) && candy.CanHorizontalOrVerticalMatch()
                && !IsTileAllCover(candy.x, candy.y)),
    ];

    private IEnumerable<int> AllCells => Enumerable.Range(0, tiles.Count);

    private bool Holds(List<Tile?> layer, int x, int y) => At(layer, IndexOf(x, y)).Alive();

    private int IndexOf(int x, int y) => IsOnBoard(x, y) ? x + y * level.width : -1;

    private static T? At<T>(List<T> cells, int index) => (uint)index < cells.Count ? cells[index] : default;
}
