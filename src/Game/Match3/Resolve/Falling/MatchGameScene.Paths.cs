namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>A piece that lands again within so many seconds does not bounce again.</summary>
    private const float BounceTime = .633f;

    /// <summary>The columns land on so many different notes.</summary>
    private const int SettleSteps = 6;

    /// <summary>The paths that have begun since the board last rested.</summary>
    private readonly List<TilePath> falls = [];

    /// <summary>The path of every piece that has fallen in this level.</summary>
    public Dictionary<Tile, TilePath> tilePathDic { get; } = [];

    public bool AnyFalling => falls.Exists(static path => !path.isFinish);

    public bool IsFalling(Tile tile) => FallOf(tile) is not null;

    /// <summary>Whatever takes a falling piece away must end its fall.</summary>
    public void FinishPath(Tile tile) => FallOf(tile)?.Finish();

    /// <summary>Lets a piece that takes another's place fall on in its stead.</summary>
    public void HandOverPath(Tile old, Tile heir)
    {
        if (FallOf(old) is not { } path) return;
        tilePathDic.Remove(old);
        tilePathDic[heir] = path;
        path.HandOver(heir);
    }

    public void ResumeFall(Tile tile)
    {
        tile.needStop = false;
        FallOf(tile)?.Resume();
    }

    /// <summary>Lets the pieces fall on that the tap on a combo has halted.</summary>
    public void ResumeStoppedFalls()
    {
        foreach (var path in falls) ResumeFall(path.tile);
    }

    /// <summary>Puts every piece into the middle of its cell, but for those that a combo has taken over.</summary>
    public void ResetTilePos()
    {
        foreach (var tile in tiles)
            if (tile is { isMerge: false, lockGravity: false })
            {
                tile.Node.Active = true;
                tile.Node.WorldPosition = GetPosition(tile.x, tile.y);
            }
    }

    private TilePath? FallOf(Tile tile) => tilePathDic.TryGetValue(tile, out var path) && !path.isFinish ? path : null;

    private TilePath BeginFall(Tile tile, float delay, bool isNewTile)
    {
        if (!tilePathDic.TryGetValue(tile, out var path))
            tilePathDic[tile] = path = new TilePath(tile, falls, OnTileMoveEnd);
        if (!falls.Contains(path)) falls.Add(path);
        if (isNewTile) path.LandedAt = double.NegativeInfinity;
        // A halt was meant for its last fall, which may have ended first; nobody would lift it from this one.
        tile.needStop = false;
        path.Reset(delay, isNewTile);
        return path;
    }

    private void AdvanceFalls(float seconds)
    {
        for (var i = 0; i < falls.Count; i++) falls[i].UpdateTime(seconds);
    }

    private void OnTileMoveEnd(Tile tile)
    {
        UpdateCandySprite(tile);
        var (path, now) = (tilePathDic[tile], Node.App.Clock.Now);
        if (now - path.LandedAt > BounceTime)
        {
            path.LandedAt = now;
            tile.Trigger(TileAnimaName.Landed);
            SoundManager.instance.PlayStep("settle", tile.x % SettleSteps);
        }
        CheckCollectable(tile);
    }

    private void ClearFalls()
    {
        foreach (var path in falls) path.Finish();
        falls.Clear();
        tilePathDic.Clear();
    }
}
