namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    public bool IsCurrentLevelHasFloorGoal() =>
        level.goals.Exists(static goal => goal is CollectElementGoal { elementType: ElementType.Floor });

    /// <summary>Floor spreads neither under obstacles and collectables nor under covers.</summary>
    public bool CouldExtendFloor(Tile? tile) =>
        !tile.Alive() || tile is not (Block or Collectable) && !IsCoveredTile(tile.x, tile.y);

    public bool CouldExtendFloor(Cell cell) => CouldExtendFloor(GetTile(cell.x, cell.y));

    /// <summary>Ice and lawn must be gone to the last layer, or nothing could clear what is left of them.</summary>
    public void ExtendFloor(int index)
    {
        if (floor.IsErrorIndex(index) || level.tiles[index] is { elementType: not ElementType.None }) return;
        LayFloor(index);
        CountFloor();
        UpdateGoals();
    }

    /// <summary>The floor that the level began with counts too.</summary>
    private void CountFloor() =>
        gameState.collectedElements[ElementType.Floor] = level.GetElementNum(ElementType.Floor);

    /// <summary>Of two special pieces that combine, one on floor brings it to the other.</summary>
    public void ExtendFloorWhenSwappingTile(Tile tileA, Tile tileB)
    {
        if (!HasFloor(tileA) && !HasFloor(tileB)) return;
        foreach (var tile in (ReadOnlySpan<Tile>)[tileA, tileB])
            if (tile is Candy or CandyColorBomb) ExtendFloor(IndexOf(tile.x, tile.y));
    }

    private void LayFloor(int index)
    {
        var (x, y) = GetXYByIndex(index);
        var piece = (Floor)Lay(ElementType.Floor, index);
        piece.Node.Name = $"floor_{x}_{y}";
        piece.PlayExtendAnim(!HasFloor(x - 1, y) && !HasFloor(x + 1, y), () => UpdateAroundBoardFloors(x, y));
    }

    private void UpdateAroundBoardFloors(int centerX, int centerY)
    {
        foreach (var index in CellsBetween(new Cell(centerX - 1, centerY - 1), new Cell(centerX + 1, centerY + 1)))
            if (floor[index] is Floor piece)
                piece.SetAroundFloorState(AroundFloorState.Of((dx, dy) =>
                    HasExtendedFloor(piece.x + dx, piece.y + dy)));
    }

    private bool HasExtendedFloor(int x, int y) => At(floor, IndexOf(x, y)) is Floor { IsExtended: true };
}
