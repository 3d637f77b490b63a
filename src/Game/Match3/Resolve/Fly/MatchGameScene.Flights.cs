namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private const float PlaneHeight = 8.5f, PlaneBombSpacing = 4;

    /// <summary>Sends a plain fly piece to the best cell, which it hits; false when there is none.</summary>
    public bool LaunchFly(Vector2 from, bool floorEffect, Action landed, ObjectPool? look = null)
    {
        var target = FindBestFlyingDst(floorEffect: false);
        if (target == Cell.None) return false;
        Fly(from, target, () => FindBestFlyingDst(floorEffect: false), FlyMovement.MovementType.SingleFly, (cell, at) =>
        {
            SoundManager.instance.PlaySound("feijizhuang");
            fxPool.flyReachPool.Play(at);
            ExplodeCells([cell], ExplosionType.Fly, floorEffect);
            landed();
        }, look);
        return true;
    }

    /// <summary>Holds the board from the take-off until just before the arrival is told.</summary>
    public void Fly(Vector2 from, Cell target, FindBestPos findBestPos, FlyMovement.MovementType movementType,
        Action<Cell, Vector2> arrived, ObjectPool? look = null)
    {
        var flier = TakeFlier(look.Alive() ? look : fxPool.flyMovementPool, from);
        flier.FlyTo(this, target, Landing(flier) + HitBareCell + arrived, findBestPos, movementType);
    }

    /// <summary>It may have come for what lies in an empty cell, which an explosion passes by.</summary>
    private void HitBareCell(Cell cell, Vector2 at)
    {
        if (GetTile(cell.x, cell.y).Alive()) return;
        DestroyCovers(cell.x, cell.y);
        DestroyElements(cell.x, cell.y);
    }

    /// <summary>Drops one bomb for each target, from a plane that comes from the left or the right.</summary>
    public IEnumerable<Wait> ShowFly(List<Cell> targets, bool left)
    {
        yield return Wait.Seconds(.2f);
        for (var i = 0; i < targets.Count; i++)
        {
            FlyFire(targets[i], left ? 6 - PlaneBombSpacing * i : PlaneBombSpacing * (i - 1));
            yield return Wait.Seconds(.5f);
        }
    }

    public void FlyFire(Cell target, float startX)
    {
        if (!IsOnBoard(target.x, target.y))
        {
            ApplyGravity();
            return;
        }
        var bomb = TakeFlier(fxPool.flyBombPool, new Vector2(startX, PlaneHeight));
        bomb.PlaneToBomb(this, target, Landing(bomb) + ((cell, at) =>
        {
            HandleWrappedCandyExplosion(cell, floorEffect: false, explodeMultiTimes: true, range: 1);
            fxPool.wrappedCandyExplosion.Play(at);
            BuzzRootObject(Tremor.Jolt);
        }));
    }

    private FlyMovement TakeFlier(ObjectPool pool, Vector2 at)
    {
        AddFlagCount(Flag.FlyCandyFlying);
        return pool.Play(at).Get<FlyMovement>()!;
    }

    private Action<Cell, Vector2> Landing(FlyMovement flier) => (_, _) =>
    {
        MinusFlagCount(Flag.FlyCandyFlying);
        PooledObject.Return(flier.Node);
    };
}
