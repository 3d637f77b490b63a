/*
 * Fires a line from one cell outwards along its row or column. The public methods only choose
 * direction and options for Fire, which checks the start, marks a striped candy there as exploded
 * and starts Sweep on the scene's attempt. Sweep hits the centre, then one cell on each side per
 * step, and each half keeps its own record of whether it spreads floor.
 */
namespace MatchGame.Common;

/// <summary>The line of a striped candy: it runs from a cell to both ends of its row or column.</summary>
public static class StripedCandyExtension
{
    public const float SecondsPerCell = .03f;

    public static void ExplodeRow(int x, int y, MatchGameScene scene,
        bool explodeMultiTimes = false, bool forceFloorEffect = false, bool collectable = true) =>
        Fire(scene, new Cell(x, y), StripeDirection.Horizontal, explodeMultiTimes, forceFloorEffect, collectable);

    public static void ExplodeColumn(int x, int y, MatchGameScene scene,
        bool explodeMultiTimes = false, bool forceFloorEffect = false, bool collectable = true) =>
        Fire(scene, new Cell(x, y), StripeDirection.Vertical, explodeMultiTimes, forceFloorEffect, collectable);

    /// <summary>Fires its own line, unless it has done so.</summary>
    public static void ExplodeLine(this StripedCandy striped, bool forceFloorEffect = false) =>
        Fire(striped.scene, striped.pos, striped.direction, again: false, forceFloorEffect, collectable: true);

    private static void Fire(MatchGameScene scene, Cell from, StripeDirection direction, bool again, bool forceFloor,
        bool collectable)
    {
        if (!scene.IsOnBoard(from.x, from.y)) return;
        var centre = scene.GetTile(from.x, from.y);
        if (centre is StripedCandy striped)
        {
            if (striped.exploded && !again) return;
            // Marked before the sweep starts, because its first hit lands on this same cell.
            striped.exploded = true;
        }
        if (collectable && centre is { hasCollect: false }) scene.Tell(watcher => watcher.OnLines(centre, 1));
        scene.fxPool.GetStripedCandyExplosionPool(direction).Play(scene.GetPosition(from.x, from.y));
        scene.attempt.Run(Sweep(scene, from, direction, forceFloor));
        SoundManager.instance.PlaySound("LineVerticalHorizontal");
    }

    private static IEnumerable<Wait> Sweep(MatchGameScene scene, Cell from, StripeDirection direction, bool forceFloor)
    {
        var (centre, id) = (scene.GetTile(from.x, from.y), scene.NewExplosionId());
        var (dx, dy) = direction == StripeDirection.Horizontal ? (1, 0) : (0, 1);
        var floorBehind = forceFloor || scene.HasFloor(centre);
        var floorAhead = floorBehind;
        // Stays raised through all the waits and is lowered once at the end, so an early exit
        // added between would leave the count too high.
        scene.AddFlagCount(Flag.StripedBombExplode);
        Hit(centre, forceFloor);
        yield return Wait.Seconds(SecondsPerCell);
        // Runs until both ends are off the board: in a row of cells 0 to 8, a start at 2 gives six
        // steps, though the left half has only two cells.
        for (var i = 1; scene.IsOnBoard(from.x - i * dx, from.y - i * dy)
            || scene.IsOnBoard(from.x + i * dx, from.y + i * dy); i++)
        {
            floorBehind = Cross(scene.GetTile(from.x - i * dx, from.y - i * dy), floorBehind);
            floorAhead = Cross(scene.GetTile(from.x + i * dx, from.y + i * dy), floorAhead);
            yield return Wait.Seconds(SecondsPerCell);
        }
        scene.MinusFlagCount(Flag.StripedBombExplode);
        scene.FinishCombo();

        // Once a half of the line has met floor, it spreads it over the rest of its way.
        bool Cross(Tile? tile, bool floor)
        {
            // A missing tile or one that can't explode is passed over; the line goes on behind it
            // with its floor state unchanged.
            if (!tile.Alive() || !scene.CanExplodeTile(tile)) return floor;
            Hit(tile, floor);
            // The tile was hit with the old state, so floor first met at step 2 is spread from
            // step 3 on.
            return floor || scene.HasFloor(tile) && scene.CouldExtendFloor(tile);
        }

        void Hit(Tile? tile, bool floor) =>
            scene.ExplodeTiles(new ExplosionData
            {
                id = id, tiles = [tile], explosionType = ExplosionType.Bomb, floorAffect = floor
            });
    }
}
