namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private const int WrappedRange = 2;

    /// <summary>
    /// The cells of the explosions that are being resolved; one that another sets off stacks its own on top.
    /// </summary>
    private readonly List<Cell> hitCells = [];

    private int lastExplosionId;

    /// <summary>An obstacle takes one hit of all that bear the same id.</summary>
    public string NewExplosionId() => $"{++lastExplosionId}";

    /// <summary>Resolves all cells of an explosion at once. Starting gravity is left to the caller.</summary>
    public void ExplodeTiles(ExplosionData data)
    {
        var first = hitCells.Count;
        ListHitCells(data, first);
        var count = hitCells.Count - first;
        try
        {
            for (var i = first; i < first + count; i++)
            {
                var (cell, floorAffect) = (hitCells[i], data.floorAffect && CouldExtendFloor(hitCells[i]));
                ExplodeSingleTile(new(data.id, cell, data.explosionType, floorAffect, data.explosionSelf,
                    checkColorBombExplode: true));
            }
        }
        finally
        {
            hitCells.RemoveRange(first, count);
        }
        // Not all that breaks tells the goals itself.
        CheckGoalCompletedTemp();
        if (data.sound is { } sound) SoundManager.instance.PlaySound(sound);
    }

    /// <summary>One explosion over cells, with an id of its own unless it is a wave of a larger one.</summary>
    public void ExplodeCells(List<Cell> cells, ExplosionType type, bool floorEffect, string? id = null) =>
        ExplodeTiles(new ExplosionData
        {
            id = id ?? NewExplosionId(), tilesPos = cells, explosionType = type, floorAffect = floorEffect
        });

    /// <summary>Explodes the pieces that a combo has listed, in silence, up to the first that is protected.</summary>
    public void ExplodeTileNonRecursive(ExplosionData data)
    {
        foreach (var tile in data.tiles ?? [])
        {
            if (tile is not { destructable: true } or Collectable) continue;
            if (!CanExplodeTile(tile)) return;
            ExplodeSingleTile(new(id: null, tile.pos, data.explosionType, data.floorAffect, data.explosionSelf,
                checkColorBombExplode: false));
        }
    }

    /// <summary>Whether a line or a blast hits the piece or passes it by.</summary>
    public bool CanExplodeTile(Tile? tile) => tile switch
    {
        Collectable => IsCoveredTile(tile.x, tile.y),
        null or { destructable: false } or ISpecialPiece { newCandyProtected: true } => false,
        _ => true,
    };

    /// <summary>Sets the piece off, if it is a colour bomb that has not gone off yet.</summary>
    public bool ExplodeColorBomb(Tile? tile)
    {
        if (tile is not CandyColorBomb { isExploded: false }) return false;
        new ColorBombWithCandyCombo { tileA = tile }.Resolve(this, tile);
        return true;
    }

    public void HandleWrappedCandyExplosion(Cell cell, bool floorEffect, bool explodeMultiTimes = false,
        string? id = null, int range = WrappedRange) =>
        BombBoosterExtension.Explode(cell.x, cell.y, this, floorEffect, explodeMultiTimes, guid: id, range: range);

    private void ListHitCells(ExplosionData data, int first)
    {
        if (data.tiles is not null)
            foreach (var tile in data.tiles)
                List(tile.Alive() && (tiles.Contains(tile) || cachedTiles.Contains(tile)) ? tile : null);
        else if (data.tilesPos is not null)
            foreach (var (x, y) in data.tilesPos) List(GetTile(x, y));

        void List(Tile? tile)
        {
            if (tile.Alive() && hitCells.IndexOf(tile.pos, first) < 0) hitCells.Add(tile.pos);
        }
    }

    /// <summary>
    /// One cell, from the top down: its cover or else its piece, then what lies under and around that.
    /// </summary>
    private void ExplodeSingleTile(SingleExplosionData hit)
    {
        var (x, y) = hit.tilePos;
        var tile = GetTile(x, y);
        if (!IsOnBoard(x, y) || tile is { lockExplosion: true }) return;
        if (tile.Alive()) tile.Trigger(TileAnimaName.EndWait);
        var covered = IsCoveredTile(x, y);
        if (IsTileCoverCurtain(x, y) || TakesHitItself(tile, covered, hit) || SparesEmptyCells && !tile.Alive()) return;

        if (covered && hit.explosionType != ExplosionType.Replace) DestroyCovers(x, y);
        if (!covered) ClearCell(hit.tilePos, tile, hit);
        if (!covered && hit.floorAffect) ExtendFloor(IndexOf(x, y));
        ChangeSprite(x, y);
        if (!covered && hit.explosionType != ExplosionType.Match && tile is Candy candy) TellBurst(candy);
    }

    /// <summary>Obstacles answer a hit by their own rules, and collectables not at all.</summary>
    private bool TakesHitItself(Tile? tile, bool covered, SingleExplosionData hit)
    {
        switch (tile)
        {
            case Collectable:
                if (covered) DestroyCovers(tile.x, tile.y);
                return true;
            case SpecialBlock when !covered:
                DestroySpecialBlocksInternal(hit.id, tile, hit.explosionType);
                CheckCloudGoal();
                return true;
            case MovableBlock when !covered:
                DestroyMovableBlocksInternal(hit.id, tile, hit.explosionType);
                return true;
            case DroppableBlock when !covered:
                DestroyDroppableBlocksInternal(tile);
                return true;
            default:
                return false;
        }
    }

    private void ClearCell(Cell cell, Tile? tile, SingleExplosionData hit)
    {
        // A merged piece has gone off with its combo.
        var goesOff = tile is { isMerge: false };
        if (goesOff && hit.checkColorBombExplode) ExplodeColorBomb(tile);
        var replaced = hit.explosionType == ExplosionType.Replace;
        var goal = replaced ? null : CountBurst(tile);
        if (!replaced) Burst(cell, tile, hit);
        if (goesOff) SetOff(tile, hit);

        // A special piece that went off may have been locked by its combo, or have cleared its cell already.
        if (tile is not { lockExplosion: true } && GetTile(cell.x, cell.y) == tile)
        {
            if (!replaced && tile.Alive()) TellCleared(tile);
            TargetAction(tile, onlyDestroySelf: replaced);
            tiles[IndexOf(cell.x, cell.y)] = null;
            TellCellHit(cell);
        }
        if (goal.Alive())
        {
            goal.Receive();
            UpdateGoals();
        }
        if (GetFlag(Flag.AwardBooster) && !IsBonusLevel()) AwardExtraDiamonds(cell, tile);
    }

    /// <summary>
    /// Counts a piece, and lets its goal wait: the piece sets out last, after all that breaks around it.
    /// </summary>
    private GoalUiElement? CountBurst(Tile? tile)
    {
        if (!tile.Alive()) return null;
        tile.UpdateGameState(gameState);
        burstCount++;
        var goal = gameUi.goalUi.GetGoalUiElement(tile);
        if (goal.Alive()) goal.Await(gameState);
        return goal;
    }

    private void Burst(Cell cell, Tile? tile, SingleExplosionData hit)
    {
        if (tile.Alive()) tile.ShowExplosionFx(fxPool);
        DestroyCovers(cell.x, cell.y);
        DestroyElements(cell.x, cell.y);
        if (!tile.Alive()) return;
        DestroyNeighbourMovableBlocks(hit.id, tile, hit.explosionType);
        DestroyNeighbourSpecialBlocks(hit.id, tile, hit.explosionType);
        DestroyNeighbourDroppableBlocks(tile);
        DestroyNeighbourVineBlocks(tile, hit.explosionType);
    }

    private void SetOff(Tile? tile, SingleExplosionData hit)
    {
        switch (tile)
        {
            case StripedCandy striped:
                striped.ExplodeLine(hit.floorAffect);
                break;
            case FlyCandy:
                tile.isReplace = hit.explosionSelf;
                new FlyCandyCombo { tileA = tile }.Resolve(this, tile);
                break;
            case WrappedCandy wrapped:
                HandleWrappedCandyExplosion(tile.pos, hit.floorAffect, id: wrapped.isColorBomb ? hit.id : null);
                break;
        }
    }

    /// <summary>Fly pieces in the air listen, and aim anew when their target is gone.</summary>
    public void TellCellHit(Cell cell)
    {
        var events = EventManager.Instance;
        if (HasPlayer && events.HasListeners(Constant.Event.ExplosionSingleTile))
            events.NotifyEvent(Constant.Event.ExplosionSingleTile, cell);
    }
}
