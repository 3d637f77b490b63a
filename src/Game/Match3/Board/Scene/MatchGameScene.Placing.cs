namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private readonly Dictionary<Cell, string> cellNames = [];

    /// <summary>Enters a new piece into a cell.</summary>
    public void OnCreateTile(Tile? tile, int x, int y)
    {
        if (!tile.Alive() || !IsOnBoard(x, y)) return;
        var index = IndexOf(x, y);
        FinishPath(tile);
        SetCell(tile, new Cell(x, y));
        tile.Init();
        tiles[index] = tile;
        tile.Node.WorldPosition = tilePositions[index];
        if (tile is StripedCandy striped) striped.ShowSpawnParticles(fxPool);
        tile.UpdateLayerOrder();
        if (IsSpecialCandy(tile) && !GetFlag(Flag.ExplodeColorBombWithBomb)) DoSpecialMatch(tile);
    }

    /// <summary>Puts a piece of one of the types in another's place, also in the middle of its fall.</summary>
    public Tile ReplaceTile(Tile old, List<GeneratorType> types)
    {
        var tile = CreateTile(old.x, old.y, runtime: false, types);
        HandOverPath(old, tile);
        ReturnObject(old);
        return tile;
    }

    public Tile CreateBaseColorTile(int x, int y, CandyColor color)
    {
        var tile = tilePool.GetCandyPool(color).Take<Tile>();
        OnCreateTile(tile, x, y);
        return tile;
    }

    /// <summary>Takes a piece off the board without an explosion.</summary>
    public void RemoveTile(Tile tile)
    {
        RemoveFromTiles(tile);
        ReturnObject(tile);
    }

    /// <summary>Empties the piece's cell, wherever that is.</summary>
    public void RemoveFromTiles(Tile? tile)
    {
        if (tile.Alive() && tiles.IndexOf(tile) is >= 0 and var index) tiles[index] = null;
    }

    /// <summary>Gives a piece back to its pool; its cell is left to the caller. A second return does nothing.</summary>
    public void ReturnObject(Tile? tile)
    {
        if (!tile.Alive() || tile.Get<PooledObject>() is { isInpool: true }) return;
        FinishPath(tile);
        if (tile is Candy candy) candy.UpdateSpriteByMatch(0);
        tile.OnDeSpawn();
        PooledObject.Return(tile.Node);
        tile.Node.KillTweens();
    }

    private void SetCell(Tile tile, Cell cell)
    {
        if (!cellNames.TryGetValue(cell, out var name)) cellNames[cell] = name = $"{cell.x}_{cell.y}";
        tile.pos = cell;
        tile.Node.Name = name;
    }

    /// <summary>Shows something in a cell that is not its piece.</summary>
    private T Place<T>(ObjectPool pool, int index) where T : Tile
    {
        var tile = pool.Take<T>();
        SetCell(tile, GetXYByIndex(index));
        tile.Node.WorldPosition = tilePositions[index];
        tile.UpdateLayerOrder();
        return tile;
    }

    /// <summary>The record of a cell that is about to change; an empty cell gets one.</summary>
    private CandyLevelTile RecordAt(int index) => level.tiles[index] ??= new EmptyTile();
}
