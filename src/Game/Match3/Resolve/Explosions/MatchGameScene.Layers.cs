/*
 * Breaks the covers over pieces and the elements under them, one layer a hit. DestroyCovers and
 * BreakElement read the type from the cell's record, empty the slot that ListOf finds for it, and
 * call Lay if the type's PieceRow names a next layer. Record and list must change together, since
 * the record decides what a hit does and the list holds the tile on screen. A last cover stays in
 * its record with coverBreaking set until OnTileDataGravityEnd clears it.
 */
namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>Monsters that burst nearer to one another than the root of this share one effect.</summary>
    private const float MonsterFxRoom = 3;

    /// <summary>
    /// Hits the cover of a cell. One that breaks stays in the cell's record, and shields it, until the board rests.
    /// </summary>
    public void DestroyCovers(int x, int y)
    {
        // A cover already breaking takes no second hit, so two explosions before the next
        // ReadyForNextHit count it once.
        if (GetCandyLevelTile(x, y) is not { coverType: not CoverType.None, coverBreaking: false } record) return;
        // Read before Lay overwrites coverType, so the count, effect and sound below belong to the
        // layer that broke, not to the one uncovered.
        var (index, row) = (record.Index, PieceRow<CoverType>.Of(record.coverType));
        var layer = ListOf(record.coverType);
        SendToGoal(layer[index],
            gameUi.goalUi.Find(goal => goal is CollectCoverGoal wanted && row.CountsFor(wanted.coverType)));
        layer[index] = null;
        // A cover with another layer below is not marked as breaking, so the new layer can be hit
        // at once.
        if (row.Next is { } below) Lay(below.Type, index);
        else
        {
            record.coverBreaking = true;
            TellCleared(null);
        }

        row.Count(gameState.AddCover);
        if (row.Type == CoverType.Lotion) UpdateAllBoardLotion();
        if (row.Type == CoverType.Adobe) UpdateAdobe();
        if (row.Type == CoverType.Monster) ShowMonsterBurst(tilePositions[index]);
        else fxPool.GetCoverExplosion(row.Type).Play(tilePositions[index]);
        SoundManager.instance.PlaySound(row.Template.hitSound!);
    }

    /// <summary>Takes one layer off what lies under a cell's piece.</summary>
    public void DestroyElements(int x, int y)
    {
        if (GetCandyLevelTile(x, y) is { elementType: not (ElementType.None or ElementType.Floor) } record)
            BreakElement(record);
        // The cell is told even when it held no element to break.
        if (IsOnBoard(x, y)) TellCellHit(new Cell(x, y));
    }

    /// <summary>Draws the edges of all lotion anew.</summary>
    public void UpdateAllBoardLotion()
    {
        UpdateLotion();
        StringEventManager.Instance.DispatchEvent(EventDefine.CurtainShowEvent, null);
    }

    private void BreakElement(CandyLevelTile record)
    {
        var (index, row) = (record.Index, PieceRow<ElementType>.Of(record.elementType));
        var layer = ListOf(row.Type);
        // Cotton goes back to its pool instead of to a goal; if its tile is missing, that is
        // logged and the record is still cleared.
        if (row.Type != ElementType.Cotton)
            SendToGoal(layer[index],
                gameUi.goalUi.Find(goal => goal is CollectElementGoal wanted && row.CountsFor(wanted.elementType)));
        else if (layer[index].Alive()) ReturnObject(layer[index]);
        else Log.Error("回收海绵异常");
        layer[index] = null;
        // Has to precede Lay, which writes the next type; unlike a cover, a broken element does
        // not linger in the record.
        record.elementType = ElementType.None;
        if (row.Next is { } below) Lay(below.Type, index);

        // Counted before UpdateGoals, so that the goals are refreshed after the new count.
        if (row.Template.credit != Tile.Credit.None) row.Count(gameState.AddElement);
        fxPool.GetElementExplosion(row.Type).Play(tilePositions[index]);
        SoundManager.instance.PlaySound(row.Template.hitSound!);
        UpdateGoals();
    }

    /// <summary>Puts a cover on a cell: into its record, and on the screen.</summary>
    private void Lay(CoverType type, int index)
    {
        // Overwrites the slot without returning its old tile, so a caller must have dealt with
        // that tile first.
        RecordAt(index).coverType = type;
        ListOf(type)[index] = Place<Tile>(tilePool.GetCoverPool(type), index);
    }

    /// <summary>The same for what lies under its piece.</summary>
    private Tile Lay(ElementType type, int index)
    {
        RecordAt(index).elementType = type;
        return ListOf(type)[index] = Place<Tile>(tilePool.GetElementPool(type), index);
    }

    /// <summary>
    /// Both vine types share one list, so a change between them keeps to the same slot; None has no
    /// list and throws.
    /// </summary>
    private List<Tile?> ListOf(CoverType type) => type switch
    {
        CoverType.Vine or CoverType.Vine2 => vines,
        CoverType.Monster => monsters,
        CoverType.Lotion => lotions,
        CoverType.Adobe => adobes,
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    private List<Tile?> ListOf(ElementType type) => type switch
    {
        ElementType.Ice => ices,
        ElementType.Ice2 => ices2,
        ElementType.Ice3 => ices3,
        ElementType.Lawn => lawn,
        ElementType.Lawn2 => lawn2,
        ElementType.Cotton => cotton,
        ElementType.Floor => floor,
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    private void ShowMonsterBurst(Vector2 at)
    {
        var pool = fxPool.GetCoverExplosion(CoverType.Monster);
        // Compares squared distances: bursts offset by (1, 1) give 2 and share an effect, while
        // two units apart gives 4 and plays a new one.
        if (!pool.FindInRegisterActive(burst => Vector2.DistanceSquared(burst.WorldPosition, at) <= MonsterFxRoom))
            pool.RegisterActiveObject(pool.Play(at));
    }
}
