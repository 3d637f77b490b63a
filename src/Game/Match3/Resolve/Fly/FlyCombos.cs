/*
 * Runs the combos of a fly piece, whether alone, with a second one, or with a striped or wrapped
 * candy. Each GoOff first reads what it needs from the pieces, then has TakeOff remove them and
 * explode the cells around, and last launches its flights through the scene. The flights land
 * later, by callback, so what ends the combo comes from a landing, or at once when no target is
 * found. The carrying combos share one GoOff and differ only in Movement and Drop.
 */
namespace MatchGame.Common;

/// <summary>Fly pieces leave the board, burst where they stood, and explode again where they land.</summary>
public abstract class FlyCombo : Combo
{
    protected override bool PutsOffOffer => false;

    protected static List<Cell> Ring(Cell cell) =>
        [cell with { x = cell.x + 1 }, cell with { x = cell.x - 1 }, cell with { y = cell.y + 1 },
            cell with { y = cell.y - 1 }];

    protected static List<Cell> Plus(Cell cell) => [.. Ring(cell), cell];

    protected void TakeOff(List<Cell> hit, ExplosionType type, params ReadOnlySpan<Tile> pieces)
    {
        // Read before the loop, because the effect plays only once the pieces are gone.
        var at = pieces[0].Node.WorldPosition;
        foreach (var piece in pieces)
        {
            piece.lockExplosion = true;
            scene.RemoveTile(piece);
        }
        // An empty list skips the explosion and its effect; the sound and the jolt still come.
        if (hit.Count > 0)
        {
            Explode(hit, type);
            scene.fxPool.flyExplosionPool.Play(at);
        }
        SoundManager.instance.PlaySound("CandyWrap");
        scene.BuzzRootObject(Tremor.Jolt);
    }
}

/// <summary>One fly piece, tapped or hit by an explosion.</summary>
public sealed class FlyCandyCombo : FlyCombo
{
    protected override void GoOff(Tile selectTile)
    {
        var fly = Piece<FlyCandy>();
        var from = fly.Node.WorldPosition;
        // Those that a colour bomb made leave their neighbours alone.
        var hit = fly.isReplace ? [] : Plus(fly.pos);
        // Cleared only after the choice above has read it; any earlier, and the neighbours would
        // be hit every time.
        fly.isReplace = false;
        TakeOff(hit, ExplosionType.Fly, fly);
        // Gravity follows either way: at the landing, or here when LaunchFly returns false and
        // will not call back.
        if (!scene.LaunchFly(from, floorEffect, scene.ApplyGravity)) scene.ApplyGravity();
    }
}

/// <summary>Two fly pieces make three.</summary>
public sealed class DoubleFlyCandyCombo : FlyCombo
{
    /// <summary>
    /// Flights launched and not yet landed; the landing that brings it to zero finishes the combo.
    /// </summary>
    private int inFlight;

    protected override void GoOff(Tile selectTile)
    {
        var (first, second) = (scene.GetPosition(tileA.x, tileA.y), scene.GetPosition(tileB!.x, tileB.y));
        // A ring leaves out its own centre, but that of a neighbour covers it: (3,4) and (4,4)
        // give eight different cells, their own two included.
        TakeOff([.. Ring(tileA.pos), .. Ring(tileB.pos)], ExplosionType.Bomb, tileA, tileB);
        // Count does the launching as it counts, so only flights that found a target are awaited.
        // Each books its target before the next one searches.
        inFlight =
            new[] { first, second, (first + second) / 2 }.Count(from => scene.LaunchFly(from, floorEffect, Landed));
        if (inFlight == 0) scene.FinishCombo();
    }

    private void Landed()
    {
        if (--inFlight == 0) scene.FinishCombo();
    }
}

/// <summary>A fly piece carries its partner to where it does the most, and sets it off there.</summary>
public abstract class CarryingFlyCombo<TLoad> : FlyCombo where TLoad : Candy
{
    protected abstract FlyMovement.MovementType Movement(TLoad load);

    /// <summary>The explosion must end the combo, as lines and blasts do.</summary>
    protected abstract void Drop(FlyMovement.MovementType movement, Cell cell, Vector2 at, bool spreadsFloor);

    protected sealed override void GoOff(Tile selectTile)
    {
        var load = Piece<TLoad>();
        // Both are read before TakeOff removes the pieces. The flight starts at tileB, while the
        // burst is centred on the load.
        var (movement, from) = (Movement(load), tileB!.Node.WorldPosition);
        TakeOff(Plus(load.pos), ExplosionType.Bomb, tileB, tileA);
        var target = Search();
        // Without a flight Drop never runs, so the combo has to be finished here.
        if (target == Cell.None) scene.FinishCombo();
        else scene.Fly(from, target, Search, movement, (cell, at) =>
        {
            Drop(movement, cell, at, floorEffect || scene.HasFloor(target));
            scene.BuzzRootObject(Tremor.Jolt);
        });

        // Used for the first target, and again in the air if that is cleared before the landing.
        Cell Search() => movement switch
        {
            FlyMovement.MovementType.WithWrapped => scene.FindBestFlyingDstForWrapped(floorEffect),
            FlyMovement.MovementType.WithVerticalStriped => scene.FindBestFlyingDstForVerticalStriped(floorEffect),
            _ => scene.FindBestFlyingDstForHorizontalStriped(floorEffect),
        };
    }
}

public sealed class FlyCandyWithStripedCandyCombo : CarryingFlyCombo<StripedCandy>
{
    /// <summary>
    /// The direction becomes a movement while the candy is at hand; the search, the picture and
    /// Drop go by that alone.
    /// </summary>
    protected override FlyMovement.MovementType Movement(StripedCandy load) =>
        load.direction == StripeDirection.Vertical
            ? FlyMovement.MovementType.WithVerticalStriped
            : FlyMovement.MovementType.WithHorizontalStriped;

    protected override void Drop(FlyMovement.MovementType movement, Cell cell, Vector2 at, bool spreadsFloor)
    {
        // The line matches the search: columns were compared for a vertical load, rows for a
        // horizontal one.
        if (movement == FlyMovement.MovementType.WithVerticalStriped)
            StripedCandyExtension.ExplodeColumn(cell.x, cell.y, scene, explodeMultiTimes: true, spreadsFloor);
        else StripedCandyExtension.ExplodeRow(cell.x, cell.y, scene, explodeMultiTimes: true, spreadsFloor);
        scene.fxPool.NormalCandySpawnBoosterExplosionFxPool.Play(at);
    }
}

public sealed class FlyCandyWithWrappedCandyCombo : CarryingFlyCombo<WrappedCandy>
{
    protected override FlyMovement.MovementType Movement(WrappedCandy load) => FlyMovement.MovementType.WithWrapped;

    /// <summary>
    /// The cell is where the flight ended, which differs from the first target if it turned on the
    /// way.
    /// </summary>
    protected override void Drop(FlyMovement.MovementType movement, Cell cell, Vector2 at, bool spreadsFloor)
    {
        scene.HandleWrappedCandyExplosion(cell, spreadsFloor, explodeMultiTimes: true);
        scene.fxPool.wrappedCandyExplosion.Play(at);
        SoundManager.instance.PlaySound("CandyWrap");
    }
}
