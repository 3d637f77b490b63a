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
        if (GetCandyLevelTile(x, y) is not { coverType: not CoverType.None, coverBreaking: false } record) return;
        var (index, kind) = (record.Index, CoverTypeUtils.BaseType(record.coverType));
        var layer = ListOf(kind);
        SendToGoal(layer[index], gameUi.goalUi.GetGoalUiElement(kind));
        layer[index] = null;
        if (record.coverType == CoverType.Vine2) Lay(CoverType.Vine, index);
        else record.coverBreaking = true;

        if (record.coverBreaking) levelNpcSession?.RecordEffectiveClear();
        gameState.AddCover(kind);
        if (kind == CoverType.Lotion) UpdateAllBoardLotion();
        if (kind == CoverType.Adobe) UpdateAdobe();
        if (kind == CoverType.Monster) ShowMonsterBurst(tilePositions[index]);
        else fxPool.GetCoverExplosion(kind)!.Play(tilePositions[index]);
        SoundManager.instance.PlaySound(kind == CoverType.Adobe ? "Brick" : kind.ToString());
    }

    /// <summary>Takes one layer off what lies under a cell's piece.</summary>
    public void DestroyElements(int x, int y)
    {
        if (GetCandyLevelTile(x, y) is { elementType: not (ElementType.None or ElementType.Floor) } record)
            BreakElement(record);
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
        var (index, type) = (record.Index, record.elementType);
        var layer = ListOf(type);
        var (next, effect, sound) = BreakOf(type);
        if (type != ElementType.Cotton) SendToGoal(layer[index], gameUi.goalUi.GetGoalUiElement(type));
        else if (layer[index].Alive()) ReturnObject(layer[index]);
        else Log.Error("回收海绵异常");
        layer[index] = null;
        record.elementType = ElementType.None;
        if (next != ElementType.None) Lay(next, index);

        // Every layer of ice counts, also for the thinner kinds; a lawn only when it is gone.
        if (type != ElementType.Lawn2)
            for (var counted = type; counted != ElementType.None; counted = BreakOf(counted).Next)
                gameState.AddElement(counted);
        effect!.Play(tilePositions[index]);
        SoundManager.instance.PlaySound(sound);
        gameUi.UpdateGoals(gameState);
    }

    private (ElementType Next, ObjectPool? Effect, string Sound) BreakOf(ElementType type) => type switch
    {
        ElementType.Ice3 => (ElementType.Ice2, fxPool.GetElementExplosion(type), "Ice"),
        ElementType.Ice2 => (ElementType.Ice, fxPool.GetElementExplosion(type), "Ice"),
        ElementType.Ice => (ElementType.None, fxPool.GetElementExplosion(type), "Ice"),
        ElementType.Lawn2 => (ElementType.Lawn, fxPool.lawn2FxPool, "LawnBroken"),
        ElementType.Lawn => (ElementType.None, fxPool.lawnFxPool, "LawnBroken"),
        ElementType.Cotton => (ElementType.None, fxPool.cottonExplosion, "Cotton"),
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    /// <summary>Puts a cover on a cell: into its record, and on the screen.</summary>
    private void Lay(CoverType type, int index)
    {
        RecordAt(index).coverType = type;
        ListOf(type)[index] = Place<Tile>(tilePool.GetCoverPool(type), index);
    }

    /// <summary>The same for what lies under its piece.</summary>
    private Tile Lay(ElementType type, int index)
    {
        RecordAt(index).elementType = type;
        return ListOf(type)[index] = Place<Tile>(tilePool.GetElementPool(type), index);
    }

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
        var pool = fxPool.GetCoverExplosion(CoverType.Monster)!;
        if (!pool.FindInRegisterActive(burst => Vector2.DistanceSquared(burst.WorldPosition, at) <= MonsterFxRoom))
            pool.RegisterActiveObject(pool.Play(at));
    }
}
