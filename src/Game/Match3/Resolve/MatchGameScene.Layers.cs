/*
 * Breaks the layers over and under a cell's piece during explosions. The CandyLevelTile record
 * says which layer a cell has, and lists such as vines or ices hold the matching pieces by cell
 * index, so record and list must change together. CoverLayer and ElementLayer map a kind to its
 * list and sound. A broken piece leaves its list, the game state counts it, then effect and sound
 * play at the cell.
 */
namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>Monsters that burst nearer to one another than the root of this share one effect.</summary>
    private const float MonsterFxRoom = 3;

    /// <summary>Hits the cover of a cell. One that breaks stays in the cell's record, and shields it, until the board rests.</summary>
    public void DestroyCovers(int x, int y)
    {
        // A second hit before the board rests finds coverBreaking set and stops here, so one cover
        // is not counted twice.
        if (GetCandyLevelTile(x, y) is not { coverType: not CoverType.None, coverBreaking: false } record) return;
        var (index, kind) = (record.Index, CoverTypeUtils.BaseType(record.coverType));
        var (layer, sound) = CoverLayer(kind);
        SendToGoal(layer[index], gameUi.goalUi.GetGoalUiElement(kind));
        layer[index] = null;
        if (record.coverType == CoverType.Vine2)
        {
            // Vine2 takes two hits: the first puts a plain vine in the emptied slot and leaves
            // coverBreaking unset, so the next can break it.
            record.coverType = CoverType.Vine;
            PlaceLayer(tilePool.GetCoverPool(CoverType.Vine), layer, index);
        }
        else record.coverBreaking = true;

        gameState.AddCover(kind);
        // The slot is already null here, so the redraw skips the lotion that just broke.
        if (kind == CoverType.Lotion) UpdateAllBoardLotion();
        if (kind == CoverType.Monster) ShowMonsterBurst(tilePositions[index]);
        else fxPool.GetCoverExplosion(kind)!.Play(tilePositions[index]);
        SoundManager.instance.PlaySound(sound);
    }

    /// <summary>Takes one layer off what lies under a cell's piece.</summary>
    public void DestroyElements(int x, int y)
    {
        if (GetCandyLevelTile(x, y) is { elementType: not (ElementType.None or ElementType.Floor) } record) BreakElement(record);
        // Told even when no element broke. ClearCell may tell the same cell again once its piece
        // has left the board.
        if (IsOnBoard(x, y)) TellCellHit(new Cell(x, y));
    }

    /// <summary>Draws the edges of all lotion anew.</summary>
    public void UpdateAllBoardLotion()
    {
        foreach (var tile in lotions)
            if (tile is Lotion lotion) lotion.JudgeLotion();
        StringEventManager.Instance.DispatchEvent(EventDefine.CurtainShowEvent, null);
    }

    /// <summary>
    /// Ice3 counts as Ice3, Ice2 and Ice on its first hit, then Ice2 and Ice, then Ice: three hits
    /// add three to Ice in all.
    /// </summary>
    private void BreakElement(CandyLevelTile record)
    {
        var (index, type) = (record.Index, record.elementType);
        var (layer, next, effect, sound) = ElementLayer(type);
        // Cotton goes straight back to its pool without a flight, yet is still counted below.
        if (type != ElementType.Cotton) SendToGoal(layer[index], gameUi.goalUi.GetGoalUiElement(type));
        else if (layer[index].Alive()) ReturnObject(layer[index]);
        else Log.Error("回收海绵异常");
        layer[index] = null;
        record.elementType = next;
        if (next != ElementType.None) PlaceLayer(tilePool.GetElementPool(next), ElementLayer(next).Pieces, index);

        // Every layer of ice counts, also for the thinner kinds; a lawn only when it is gone.
        if (type != ElementType.Lawn2)
            for (var counted = type; counted != ElementType.None; counted = ElementLayer(counted).Next) gameState.AddElement(counted);
        effect!.Play(tilePositions[index]);
        SoundManager.instance.PlaySound(sound);
        gameUi.UpdateGoals(gameState);
    }

    private (List<Tile?> Pieces, string Sound) CoverLayer(CoverType kind) => kind switch
    {
        CoverType.Vine => (vines, "Vine"),
        CoverType.Lotion => (lotions, "Lotion"),
        CoverType.Adobe => (adobes, "Brick"),
        CoverType.Monster => (monsters, "Monster"),
        _ => throw new ArgumentOutOfRangeException(nameof(kind)),
    };

    /// <summary>
    /// Next must lead to None in the end, or the counting loop in BreakElement would not stop.
    /// </summary>
    private (List<Tile?> Pieces, ElementType Next, ObjectPool? Effect, string Sound) ElementLayer(ElementType type) => type switch
    {
        ElementType.Ice3 => (ices3, ElementType.Ice2, fxPool.GetElementExplosion(type), "Ice"),
        ElementType.Ice2 => (ices2, ElementType.Ice, fxPool.GetElementExplosion(type), "Ice"),
        ElementType.Ice => (ices, ElementType.None, fxPool.GetElementExplosion(type), "Ice"),
        ElementType.Lawn2 => (lawn2, ElementType.Lawn, fxPool.lawn2FxPool, "LawnBroken"),
        ElementType.Lawn => (lawn, ElementType.None, fxPool.lawnFxPool, "LawnBroken"),
        ElementType.Cotton => (cotton, ElementType.None, fxPool.cottonExplosion, "Cotton"),
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    private void ShowMonsterBurst(Vector2 at)
    {
        var pool = fxPool.GetCoverExplosion(CoverType.Monster)!;
        // Squared distances are compared: bursts 1.5 apart give 2.25 and share an effect, 2 apart
        // give 4 and play their own.
        if (!pool.FindInRegisterActive(burst => Vector2.DistanceSquared(burst.WorldPosition, at) <= MonsterFxRoom))
            pool.RegisterActiveObject(pool.Play(at));
    }
}
