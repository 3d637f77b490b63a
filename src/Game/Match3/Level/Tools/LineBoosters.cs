namespace MatchGame.Common;

/// <summary>A tool that crosses the board at an even pace, and clears each cell of its line as it passes.</summary>
public abstract class LineBooster(string sound) : ExplodingBooster
{
    // The way, in world units, is longer than any board; the tool's sound lasts as long as the run.
    private const float Way = 17, RunTime = 1.3f;

    protected abstract Vector2 Heading { get; }

    /// <summary>The tool itself, and what it leaves on a cell.</summary>
    protected abstract (ObjectPool Tool, ObjectPool Mark) Effects(MatchEffectPool pools);

    protected sealed override IEnumerable<Wait> Work(MatchGameScene scene, Cell target)
    {
        var cells = Cells(scene.level, target);
        var (toolPool, markPool) = Effects(scene.fxPool);
        var start = (PlaceOf(cells[0]) + PlaceOf(cells[^1]) - Heading * Way) / 2;
        var tool = toolPool.Play(start);
        var run = tool.MoveTo(start + Heading * Way, RunTime).Ease(Ease.Linear).OwnedBy(scene.attempt);
        SoundManager.instance.PlaySound(sound);

        var (id, floor, sounded) = (scene.NewExplosionId(), false, false);
        foreach (var cell in cells.Where(cell => !scene.IsEmpty(cell.x, cell.y)))
        {
            while (run.Alive && Vector2.Dot(tool.WorldPosition - PlaceOf(cell), Heading) < 0) yield return Wait.Frame;
            if (!sounded) SoundManager.instance.PlaySound("LineVerticalHorizontal");
            sounded = true;
            markPool.Play(PlaceOf(cell));
            HitSilently(scene, cell, id, floor);
            floor |= scene.HasFloor(cell) && scene.CouldExtendFloor(cell);
        }
        yield return Wait.Seconds(RunTime * MatchGameScene.tileW / Way);

        Vector2 PlaceOf(Cell cell) => scene.GetPosition(cell.x, cell.y);
    }
}

/// <summary>The comb: a row, from the left.</summary>
public sealed class HorizontalBombBooster() : LineBooster("chuifengji")
{
    protected override Vector2 Heading => Vector2.UnitX;

    protected override List<Cell> Cells(CandyLevel level, Cell target) => [.. Cell.Block(0, target.y, level.width, 1)];

    protected override (ObjectPool, ObjectPool) Effects(MatchEffectPool pools) =>
        (pools.bottomBarHorizontalBombExplosion, pools.combWave);
}

/// <summary>The lipstick: a column, from the bottom.</summary>
public sealed class VerticalBombBooster() : LineBooster("lifaqi")
{
    protected override Vector2 Heading => Vector2.UnitY;

    protected override List<Cell> Cells(CandyLevel level, Cell target) =>
        [.. Cell.Block(target.x, 0, 1, level.height).Reverse()];

    protected override (ObjectPool, ObjectPool) Effects(MatchEffectPool pools) =>
        (pools.bottomBarVerticalBombExplosion, pools.lipstickGloss);
}
