namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    // A collectable sinks into its collector: so far, to this size, between two short pauses.
    private const float SinkDepth = .9f, SunkScale = .4f, SinkTime = .3f, SinkPause = .1f;
    private const int SinkOrderLift = 10;

    /// <summary>The board shows no collectable although the goals need more.</summary>
    public bool needCreateCollectable { get; private set; }

    /// <summary>Moves since then; after the first, the refill brings one for certain.</summary>
    public int waitToCreateCollectable { get; set; }

    public bool IsCollector(int x, int y) => IsCollector(IndexOf(x, y));

    public bool IsCollector(int index) => At(level.tiles, index) is { isCollector: true };

    public void CheckCollectables()
    {
        for (var x = 0; x < level.width; x++)
            for (var y = level.height - 1; y >= 0; y--) CheckCollectable(GetTile(x, y));
    }

    /// <summary>Takes a collectable off the board that stands on a collector, or lowest in its column.</summary>
    public void CheckCollectable(Tile? tile)
    {
        if (tile is not Collectable collectable || IsCoveredTile(tile.x, tile.y) || GetTile(tile.x, tile.y) != tile)
            return;
        var sinks = IsCollector(tile.x, tile.y);
        if (!sinks && (IsTeleportFrom(tile.x, tile.y) || !IsLowest(tile))) return;

        gameState.AddCollectableTemp(collectable.type);
        CheckGoalCompletedTemp();
        RemoveFromTiles(tile);
        if (sinks) Sink(tile);
        else Collect(tile);
        ApplyGravity();
    }

    private bool IsLowest(Tile tile)
    {
        // The cells below may have been cleared just now: then it has still to fall.
        if (GetMoveDownIndex(tile.x, tile.y, checkTileEmpty: true) != FallRules.Nowhere) return false;
        for (var y = tile.y + 1; y < level.height; y++)
            if (GetTile(tile.x, y) is not (null or Unbreakable)) return false;
        return true;
    }

    private void Sink(Tile tile)
    {
        // Counted apart from the flight that follows: there is none when the goal is met already.
        AddFlagCount(Flag.UpdateGoals);
        tile.mainSprite!.Order += SinkOrderLift;
        attempt.Sequence().Wait(SinkPause)
            .Append(tile.Node.MoveYTo(tile.Node.WorldPosition.Y - SinkDepth, SinkTime))
            .Join(tile.Node.ScaleTo(SunkScale, SinkTime))
            .Wait(SinkPause)
            .Call(() =>
            {
                Collect(tile);
                EndGoalFlight();
            });
    }

    private void Collect(Tile tile)
    {
        fxPool.collectableExplosion.Play(tile.Node.WorldPosition);
        SoundManager.instance.PlaySound("Collectable");
        TargetAction(tile);
    }

    private void CheckCreateCollectables()
    {
        if (remainCollectables.Count > 0 && !needCreateCollectable && !tiles.Exists(static tile => tile is Collectable))
        {
            needCreateCollectable = true;
            waitToCreateCollectable = 0;
        }
    }

    private bool IsCollectableDue(List<GeneratorType>? types) =>
        remainCollectables.Count > 0 && (level.globalGenerateCollectable || types?.Contains(GeneratorType.Gold) == true)
        && (needCreateCollectable && waitToCreateCollectable > 0
            || App.Current.Rules.Range(0, 100) <= level.collectableChance);

    private CollectableType DrawCollectable()
    {
        needCreateCollectable = false;
        waitToCreateCollectable = 0;
        return remainCollectables.BreakOrderRemoveAt(App.Current.Rules.Range(0, remainCollectables.Count));
    }
}
