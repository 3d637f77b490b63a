namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>Seconds that a board without moves must have rested before more moves are offered.</summary>
    private const float LastRestTime = 1;

    private float updateEndTime;

    public List<IMultiTile> multiTiles { get; } = [];

    /// <summary>Pieces have moved, and their rest has not been handled yet.</summary>
    public bool needCheckFinish { get; private set; }

    /// <summary>No move is left and the board has rested for a while.</summary>
    public bool hasHandleMatches => updateEndTime > LastRestTime;

    /// <summary>
    /// Forgets the last try's falls, flights and spreads. The new level must be loaded, and no piece made yet.
    /// </summary>
    public void ResetResolution()
    {
        ClearFalls();
        ResetRefill();
        multiTiles.Clear();
        extraCoinTileList.Clear();
        flyingDstIndexDict.Clear();
        inhibitionDict.Clear();
        allReplaceingList.Clear();
        pops.Reset();
        gravityAsked = needCheckFinish = needCreateCollectable = CanExpendCloud = CanChangeChangeableCandy = false;
        (updateEndTime, waitToCreateCollectable, TotalSpawnMusicalNoteCnt, BalloonCanFall) = (0, 0, 0, true);
    }

    /// <summary>
    /// Every frame: starts the gravity that was asked for, moves what falls, and notices when all has come to rest.
    /// </summary>
    public void UpdateTileMove()
    {
        if (!attempt.Alive()) return;
        var seconds = Node.App.Clock.Delta;
        if (gravityAsked && !GetFlags(Flag.BlockDropItemFlags)) RunGravityPass();
        AdvanceFalls(seconds);
        if (GetFlag(Flag.FlyPlushToy)) return;

        var moving = AnyFalling;
        updateEndTime = moving || currentLimit > 0 ? 0 : updateEndTime + seconds;
        if (!moving && needCheckFinish) OnRest();
    }

    private void OnRest()
    {
        needCheckFinish = false;
        falls.Clear();
        // A pass that still waits for an explosion belongs to the same action.
        if (gravityAsked) SetFlag(Flag.PendingDropTile, true);
        ReadyForNextHit();
        // What a broken cover has held until now may leave, and then the action goes on.
        CheckCollectables();

        if (GetFlag(Flag.AwardBooster))
        {
            CheckEndGame();
            SetFlag(Flag.OnRoundPlay, false);
        }
        else
        {
            SetFlag(Flag.MatchCandy, false);
            if (!GetFlag(Flag.PendingDropTile)) EndAction();
        }

        SetFlag(Flag.DropTile, false);
        if (GetFlag(Flag.PendingDropTile))
        {
            SetFlag(Flag.PendingDropTile, false);
            ApplyGravity();
        }
        else EndMove();
        ResetTilePos();
        UpdateCandySprite();
    }

    /// <summary>Nothing more follows from the player's action: now the obstacles have their turn.</summary>
    private void EndAction()
    {
        SetFlag(Flag.OnRoundPlay, false);
        SetFlag(Flag.CloudHasExploded, false);
        accSuggestedMatchTime = accCheckRegeneratingTime = 0;
        CheeckAndShowExtra();
        NotifyGravityEnd(terminus: true);
        operaType = OperationType.None;
        ExpandCloud();
    }

    private void EndMove()
    {
        pops.Reset();
        foreach (var tile in tiles)
        {
            if (!tile.Alive()) continue;
            tile.isStopMove = tile.needStop = false;
        }
        CheckEndGame();
        PraiseMove();
        CheckCreateCollectables();
        if (!checkOnMoveEnd) ChangeChangeableCandy();
        checkOnMoveEnd = true;
        ClearSuggestedMatch();
    }

    /// <summary>
    /// Lets all pieces and covers take a new hit: after every fall, and between explosions that each must count.
    /// </summary>
    public void ReadyForNextHit()
    {
        NotifyGravityEnd(terminus: false);
        OnTileDataGravityEnd();
    }

    private void NotifyGravityEnd(bool terminus)
    {
        OnTileGravityEnd(terminus);
        OnMultiTileGravityEnd(terminus);
    }

    private void OnTileGravityEnd(bool terminus)
    {
        for (var index = 0; index < tiles.Count; index++)
            if (tiles[index] is { } tile and not Unbreakable && tile.pos != GetXYByIndex(index)) tiles[index] = null;
        for (var index = 0; index < tiles.Count; index++)
            if (tiles[index] is not { } tile) continue;
            else if (terminus) tile.OnTerminusGravityEnd(operaType);
            else tile.OnGravityEnd();
    }

    private void OnMultiTileGravityEnd(bool terminus)
    {
        // From the end, since an object may leave the list when it hears this.
        for (var i = multiTiles.Count - 1; i >= 0; i--)
            if (terminus) multiTiles[i].OnTerminusGravityEnd(operaType);
            else multiTiles[i].OnGravityEnd();
    }

    /// <summary>Broken covers have shielded their cells until now.</summary>
    private void OnTileDataGravityEnd()
    {
        foreach (var record in level.tiles)
        {
            if (record is not { coverBreaking: true }) continue;
            (record.coverType, record.coverBreaking) = (CoverType.None, false);
            if (GetTile(record.Index) is { } freed) freed.UpdateLayerOrder();
        }
    }
}
