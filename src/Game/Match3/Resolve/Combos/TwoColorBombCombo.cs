/*
 * Replaces the lightning of the base class with a charge, then one pass over the board, or two for
 * super bombs. The inherited GoOff runs ResolveInternal, which takes over both bombs, waits out
 * the charge and starts DelayExplode for each pass. A pass explodes ring after ring around
 * colorBombPosInt and ends by releasing the board.
 */
namespace MatchGame.Common;

/// <summary>
/// Two colour bombs charge in the dark, and clear the whole board in growing squares; super bombs do so twice.
/// </summary>
public sealed class TwoColorBombCombo : ColorBombCombo
{
    private const float Color_Bomb_Delay = 2.4f, Super_Color_Bomb_Delay = 2.2f, Super_Color_Bomb_Delay2 = .6f;
    private const float ExplodeInterval = .01f, LightTime = .7f;
    private const int LargestSquare = 11;

    private Cell colorBombPosInt;

    protected override IEnumerable<Wait> ResolveInternal()
    {
        CandyColorBomb[] bombs = [(CandyColorBomb)tileA, (CandyColorBomb)tileB!];
        scene.SetFlag(Flag.SuperTwoColorBombExplodeSingleLife, IsSuper);
        colorBombPos = (bombs[0].Node.WorldPosition + bombs[1].Node.WorldPosition) / 2;
        // The midpoint above only places the effects; the squares of both passes grow from tileA's
        // cell.
        colorBombPosInt = tileA.pos;
        foreach (var bomb in bombs)
        {
            bomb.Node.Active = false;
            // The lock keeps other explosions off the bombs while they charge. isExploded and
            // isMerge stay set after it is lifted, so the bombs are cleared without going off
            // again.
            TakeOver(bomb);
        }
        var duration = IsSuper ? Super_Color_Bomb_Delay : Color_Bomb_Delay;
        Charge(duration);
        yield return Wait.Seconds(duration);

        scene.Tell(static watcher => watcher.FinishColorBombing());
        scene.BuzzRootObject(Tremor.Combo);
        // The explosion reaches their cells as all others.
        foreach (var bomb in bombs) bomb.lockExplosion = false;
        scene.attempt.Run(DelayExplode(bombs[0]));
        if (!IsSuper) yield break;

        yield return Wait.Seconds(Super_Color_Bomb_Delay2);
        scene.ReadyForNextHit();
        scene.attempt.Run(DelayExplode(bombs[0]));
        scene.SetFlag(Flag.SuperTwoColorBombExplodeSingleLife, false);
    }

    private void Charge(float duration)
    {
        scene.BuzzRootObject(Tremor.Rumble(pieces: 2, randomness: 10));
        var pool = IsSuper ? scene.fxPool.twocolorBombAnimExplosionNew3 : scene.fxPool.twocolorBombAnimExplosionNew2;
        scene.HighlightObject(pool.Play(colorBombPos));
        SoundManager.instance.PlaySound("shuangqiuxuli");
        scene.Tell(watcher => watcher.OnWholeBoard(tileA, IsSuper ? 2 : 1, duration));
        scene.topBarUI.StartDark(duration);
    }

    private void Lighten()
    {
        scene.HighlightObject(scene.fxPool.twocolorBombLightingExplosionNew.Play(colorBombPos));
        scene.topBarUI.StartLight(LightTime, scene.EndHighlightAllObject);
        scene.gameUi.EffectMaskPlay();
    }

    /// <summary>Each square reaches one cell further to the left and up than to the right and down.</summary>
    protected override IEnumerable<Wait> DelayExplode(CandyColorBomb bomb)
    {
        Lighten();
        // All rings of a pass share one id, so an obstacle takes one hit from them; the second
        // pass has its own id and can hit it again.
        var id = scene.NewExplosionId();
        HashSet<Cell> taken = [];
        for (var reach = 1; reach <= LargestSquare; reach++)
        {
            var square = Cell.Block(colorBombPosInt.x - reach, colorBombPosInt.y - reach, 2 * reach, 2 * reach);
            // Only cells that no smaller square has taken are left: away from the edges, reach 1
            // gives 4 cells and reach 2 gives 16 - 4 = 12.
            var ring = square.Where(cell => scene.IsOnBoard(cell.x, cell.y) && taken.Add(cell)).ToList();
            if (ring.Count == 0) break;
            Explode(ring, ExplosionType.Color, id);
            // Super bombs skip the pause, so their rings all explode in one step.
            if (!IsSuper) yield return Wait.Seconds(ExplodeInterval);
        }
        scene.MinusFlagCount(Flag.TwoColorBombExplodeSingleLife);
        // The second pass of super bombs comes here too; holdsBoard is false by then, so the
        // bomb's flag count drops only once, while FinishCombo runs again.
        ReleaseBoard();
    }
}
