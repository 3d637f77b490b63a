namespace MatchGame.Common;

/// <summary>The square explosion of a wrapped piece, and the larger one of two.</summary>
public static class BombBoosterExtension
{
    private const float TwoWrappedCharge = .95f, WavePause = .01f;

    // Two wrapped pieces clear a square of 9 × 9 with its corners cut.
    private const int TwoWrappedReach = 4, TwoWrappedSteps = 6;

    /// <param name="explodeMultiTimes">Also when the wrapped piece on the cell has gone off already.</param>
    /// <param name="wtile">The second of two wrapped pieces.</param>
    public static void Explode(int x, int y, MatchGameScene scene, bool floorEffect, bool explodeMultiTimes = false,
        bool isTwoExplode = false,
        Tile? wtile = null, string? guid = null, int range = 2)
    {
        if (!scene.IsOnBoard(x, y)) return;
        if (scene.GetTile(x, y) is WrappedCandy wrapped)
        {
            if (wrapped.exploded && !explodeMultiTimes) return;
            wrapped.exploded = true;
        }
        scene.attempt.Run(Waves(string.IsNullOrEmpty(guid) ? scene.NewExplosionId() : guid));

        IEnumerable<Wait> Waves(string id)
        {
            scene.AddFlagCount(Flag.StripedBombExplode);
            if (isTwoExplode) yield return scene.attempt.Run(ChargeTwo(scene, x, y, wtile));
            var square = Square(new Cell(x, y), range);
            scene.ExplodeCells(square, ExplosionType.Bomb, floorEffect, id);
            yield return Wait.Seconds(WavePause);
            if (isTwoExplode)
            {
                yield return Wait.Seconds(WavePause);
                var rim = Square(new Cell(x, y), TwoWrappedReach)
                    .Where(cell => cell.StepsTo(new Cell(x, y)) <= TwoWrappedSteps).Except(square);
                scene.ExplodeCells([.. rim], ExplosionType.Bomb, floorEffect, id);
                SoundManager.instance.PlaySound("shuangzhadan");
            }
            scene.MinusFlagCount(Flag.StripedBombExplode);
            scene.FinishCombo();
            if (range != 1) yield break;
            // The bombs of a plane come one after the other with no fall between them; each must count.
            yield return Wait.Seconds(WavePause);
            scene.ReadyForNextHit();
        }
    }

    public static void ShowBombExplosionEffect(MatchGameScene scene, int x, int y, bool isTwoExplode)
    {
        if (isTwoExplode && scene.IsOnBoard(x, y))
            scene.fxPool.twowrappedCandyExplosionEffect.Play(scene.GetPosition(x, y));
    }

    private static IEnumerable<Wait> ChargeTwo(MatchGameScene scene, int x, int y, Tile? second)
    {
        scene.fxPool.twowrappedCandyExplosionNew.Play(scene.GetPosition(x, y));
        SoundManager.instance.PlaySound("tworainbow");
        // The effect shows both; they keep their cells, so that the blast hits what lies under them.
        if (second.Alive()) MatchGameScene.HideMerged(second);
        if (scene.GetTile(x, y) is WrappedCandy first) first.Node.Active = false;
        yield return Wait.Seconds(TwoWrappedCharge);
        ShowBombExplosionEffect(scene, x, y, isTwoExplode: true);
        scene.BuzzRootObject(Tremor.Combo);
    }

    private static List<Cell> Square(Cell centre, int reach) =>
        [.. Cell.Block(centre.x - reach, centre.y - reach, 2 * reach + 1, 2 * reach + 1)];
}
