namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>
    /// Nothing moves, will fall next or holds pieces up, and the obstacles have answered the player's last action. Only
    /// then may a level end.
    /// </summary>
    public bool IsTurnOver => !GetFlag(Flag.OnRoundPlay) && IsStill;

    /// <summary>Pieces have moved, and have not been told that they rest.</summary>
    public bool needCheckFinish { get; private set; }

    public List<IMultiTile> multiTiles { get; } = [];

    private bool IsStill => !gravityAsked && !needCheckFinish && !GetFlags(Flag.HoldTurnFlags);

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
        gravityAsked = needCheckFinish = needCreateCollectable = CanExpendCloud = CanChangeChangeableCandy = false;
        waitToCreateCollectable = 0;
        TotalSpawnMusicalNoteCnt = 0;
        BalloonCanFall = true;
    }

    /// <summary>
    /// Every frame: starts the gravity that was asked for, moves what falls, and notices when all has come to rest and
    /// when the turn is over.
    /// </summary>
    public void UpdateTileMove()
    {
        if (!attempt.Alive()) return;
        if (gravityAsked && !GetFlags(Flag.BlockDropItemFlags)) RunGravityPass();
        AdvanceFalls(Node.App.Clock.Delta);
        if (needCheckFinish && !AnyFalling) OnRest();
        if (!IsStill) SetFlag(Flag.OnRoundPlay, true);
        else if (GetFlag(Flag.OnRoundPlay)) EndTurn();
    }

    private void OnRest()
    {
        needCheckFinish = false;
        foreach (var path in falls) path.tile.isStopMove = path.tile.needStop = false;
        falls.Clear();
        ReadyForNextHit();
        // What a broken cover has held until now may leave, and then the turn goes on.
        CheckCollectables();
        ResetTilePos();
        UpdateCandySprite();
    }

    /// <summary>Nothing more follows from the player's action: the obstacles act, and then the level may end.</summary>
    private void EndTurn()
    {
        NotifyGravityEnd(terminus: true);
        operaType = OperationType.None;
        ExpandCloud();
        // What they have begun belongs to the turn, which ends once more after it.
        if (!IsStill) return;
        SetFlag(Flag.OnRoundPlay, false);
        CheeckAndShowExtra();
        CheckEndGame();
        PraiseMove();
        CheckCreateCollectables();
        ChangeChangeableCandy();
        ClearSuggestedMatch();
        // New colours make new groups.
        UpdateCandySprite();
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
            record.coverType = CoverType.None;
            record.coverBreaking = false;
            if (GetTile(record.Index) is { } freed) freed.UpdateLayerOrder();
        }
    }
}
