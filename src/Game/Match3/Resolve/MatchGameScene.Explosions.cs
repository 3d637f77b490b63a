namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private const string PopSound = "CandyMatch";
    private const int WrappedRange = 2;

    /// <summary>What an explosion brings to each of its cells.</summary>
    private readonly record struct Hit(
        string? Id, ExplosionType Type, bool FloorAffect, bool ExplosionSelf, bool SetsOffColorBomb, bool ShowParticle = true);

    /// <summary>The cells of the explosions that are being resolved; one that another sets off stacks its own on top.</summary>
    private readonly List<Cell> hitCells = [];

    private readonly PopScale pops = new();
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
            PlayExplosionSound(data, count);
            for (var i = first; i < first + count; i++)
                ExplodeCell(hitCells[i],
                    new Hit(data.id, data.explosionType, data.floorAffect && CouldExtendFloor(hitCells[i]), data.explosionSelf, SetsOffColorBomb: true));
        }
        finally
        {
            hitCells.RemoveRange(first, count);
        }
    }

    /// <summary>Explodes the pieces that a combo has listed, in silence, up to the first that is protected.</summary>
    public void ExplodeTileNonRecursive(ExplosionData data)
    {
        foreach (var tile in data.tiles ?? [])
        {
            if (tile is not { destructable: true } or Collectable) continue;
            if (!CanExplodeTile(tile)) return;
            ExplodeCell(tile.pos, new Hit(null, data.explosionType, data.floorAffect, data.explosionSelf, SetsOffColorBomb: false));
        }
    }

    public void ExplodeSingleTile(SingleExplosionData? data)
    {
        if (data is null) Log.Error("ExplodeSingleTile, data = null");
        else ExplodeCell(data.tile.Alive() ? data.tile.pos : data.tilePos,
            new Hit(data.id, data.explosionType, data.floorAffect, data.explosionSelf, data.checkColorBombExplode, data.showParticle));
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

    public void HandleWrappedCandyExplosion(Cell cell, bool floorEffect, bool explodeMultiTimes, string? id, int range) =>
        BombBoosterExtension.Explode(cell.x, cell.y, this, floorEffect, explodeMultiTimes, guid: id, range: range);

    private void ListHitCells(ExplosionData data, int first)
    {
        if (data.tiles is not null)
            foreach (var tile in data.tiles) List(tile.Alive() && (tiles.Contains(tile) || cachedTiles.Contains(tile)) ? tile : null);
        else if (data.tilesPos is not null)
            foreach (var (x, y) in data.tilesPos) List(GetTile(x, y));

        void List(Tile? tile)
        {
            if (!tile.Alive() || hitCells.IndexOf(tile.pos, first) >= 0) return;
            tile.isExplod = false;
            hitCells.Add(tile.pos);
        }
    }

    private void PlayExplosionSound(ExplosionData data, int pieces)
    {
        if (data.sound == PopSound && pops.Next(data.id, pieces) is { } step) SoundManager.instance.PlayStep(PopSound, step);
        else if (data.sound is { } sound) SoundManager.instance.PlaySound(sound);
    }

    /// <summary>One cell, from the top down: its cover or else its piece, then what lies under and around that.</summary>
    private void ExplodeCell(Cell cell, Hit hit)
    {
        var (x, y) = cell;
        var tile = GetTile(x, y);
        if (!IsOnBoard(x, y) || tile is { lockExplosion: true }) return;
        if (tile.Alive()) tile.Trigger(TileAnimaName.EndWait);
        var covered = IsCoveredTile(x, y);
        if (IsTileCoverCurtain(x, y) || TakesHitItself(tile, covered, hit) || TestMode && !tile.Alive()) return;

        if (covered && hit.Type != ExplosionType.Replace) DestroyCovers(x, y);
        if (!covered) ClearCell(cell, tile, hit);
        if (!covered && hit.FloorAffect) ExtendFloor(IndexOf(x, y));
        ChangeSprite(x, y);
        if (hit.Type != ExplosionType.Match && tile is Candy candy) ShowCollectIcon(candy);
    }

    /// <summary>Obstacles answer a hit by their own rules, and collectables not at all.</summary>
    private bool TakesHitItself(Tile? tile, bool covered, Hit hit)
    {
        switch (tile)
        {
            case Collectable:
                if (covered) DestroyCovers(tile.x, tile.y);
                return true;
            case SpecialBlock when !covered:
                DestroySpecialBlocksInternal(hit.Id, tile, hit.Type);
                CheckCloudGoal();
                return true;
            case MovableBlock when !covered:
                DestroyMovableBlocksInternal(hit.Id, tile, hit.Type);
                return true;
            case DroppableBlock when !covered:
                DestroyDroppableBlocksInternal(tile);
                return true;
            default:
                return false;
        }
    }

    private void ClearCell(Cell cell, Tile? tile, Hit hit)
    {
        if (hit.SetsOffColorBomb) ExplodeColorBomb(tile);
        var replaced = hit.Type == ExplosionType.Replace;
        if (!replaced) Burst(cell, tile, hit);
        SetOff(tile, hit);

        // A special piece that went off may have been locked by its combo, or have cleared its cell already.
        if (tile is not { lockExplosion: true } && GetTile(cell.x, cell.y) == tile)
        {
            if (!replaced) CollectLevelNpcStamp(tile);
            TargetAction(tile, onlyDestroySelf: replaced);
            tiles[IndexOf(cell.x, cell.y)] = null;
            TellCellHit(cell);
        }
        if (GetFlag(Flag.AwardBooster) && !IsBonusLevel()) AwardExtraDiamonds(cell, tile);
    }

    private void Burst(Cell cell, Tile? tile, Hit hit)
    {
        if (tile.Alive())
        {
            if (hit.ShowParticle) tile.ShowExplosionFx(fxPool);
            tile.UpdateGameState(gameState);
            burstCount++;
        }
        DestroyCovers(cell.x, cell.y);
        DestroyElements(cell.x, cell.y);
        if (tile.Alive()) HitNeighbours(hit.Id, tile, hit.Type);
    }

    private void SetOff(Tile? tile, Hit hit)
    {
        switch (tile)
        {
            case StripedCandy { direction: StripeDirection.Vertical }:
                StripedCandyExtension.ExplodeColumn(tile.x, tile.y, this, false, hit.FloorAffect, true);
                break;
            case StripedCandy:
                StripedCandyExtension.ExplodeRow(tile.x, tile.y, this, false, hit.FloorAffect, true);
                break;
            case FlyCandy:
                tile.isReplace = hit.ExplosionSelf;
                new FlyCandyCombo { tileA = tile }.Resolve(this, tile);
                break;
            case WrappedCandy wrapped:
                HandleWrappedCandyExplosion(tile.pos, hit.FloorAffect, explodeMultiTimes: false, wrapped.isColorBomb ? hit.Id : null, WrappedRange);
                break;
        }
    }

    /// <summary>Fly pieces in the air listen, and aim anew when their target is gone.</summary>
    private void TellCellHit(Cell cell)
    {
        var events = EventManager.Instance;
        if (!TestMode && events.HasListeners(Constant.Event.ExplosionSingleTile)) events.NotifyEvent(Constant.Event.ExplosionSingleTile, cell);
    }
}
