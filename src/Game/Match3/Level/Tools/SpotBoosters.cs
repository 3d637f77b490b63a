/*
 * Clears the tapped cell, the cells around it, or the candies of its colour, one way for each of
 * three tools. HandleBoosterInput in the scene asks Reaches and CanExplodeTile first, and only
 * then does UseTool call Resolve. The two exploding tools name their cells in Cells and time their
 * effects and hits in Work. The colour tool overrides Resolve instead and hands the work to a
 * colour bomb combo.
 */
namespace MatchGame.Common;

/// <summary>The scissors: one cell.</summary>
public sealed class LollipopBooster : ExplodingBooster
{
    private const float SnipAt = .76f;

    public override bool Reaches(MatchGameScene scene, Cell cell) => !scene.IsTileCoverCurtain(cell.x, cell.y);

    protected override List<Cell> Cells(CandyLevel level, Cell target) => [target];

    protected override IEnumerable<Wait> Work(MatchGameScene scene, Cell target)
    {
        scene.fxPool.magicWandExplosion.Play(scene.GetPosition(target.x, target.y));
        SoundManager.instance.PlaySound("item-fly");
        yield return Wait.Seconds(SnipAt);
        SoundManager.instance.PlaySound("mofabang");
        scene.BuzzRootObject(Tremor.Jolt with { Duration = .7f });
        HitSilently(scene, target, scene.NewExplosionId(), scene.IsCurrentLevelHasFloorGoal());
    }
}

/// <summary>The perfume: a square of five cells a side, without its corners.</summary>
public sealed class BombBooster : ExplodingBooster
{
    private const float SprayAt = .45f, BurstAt = .8f;
    private const int Reach = 2;

    /// <summary>
    /// Of the 25 cells the four corners drop out: at 2 + 2 = 4 steps they fail the test, while a
    /// cell 2 across and 1 up, at 3 steps, stays. That leaves 21.
    /// </summary>
    protected override List<Cell> Cells(CandyLevel level, Cell target) =>
    [
        .. Cell.Block(target.x - Reach, target.y - Reach, 2 * Reach + 1, 2 * Reach + 1)
            .Where(cell => cell.StepsTo(target) < 2 * Reach),
    ];

    protected override IEnumerable<Wait> Work(MatchGameScene scene, Cell target)
    {
        var place = scene.GetPosition(target.x, target.y);
        scene.fxPool.BottomBombBoosterExplosion.Play(place);
        SoundManager.instance.PlaySound("item-fly");
        yield return Wait.Seconds(SprayAt);
        SoundManager.instance.PlaySound("Perfume");
        // Both times count from the start of the work, so only the remaining .35 s is waited here.
        yield return Wait.Seconds(BurstAt - SprayAt);

        SoundManager.instance.PlaySound("CandyWrap");
        scene.ExplodeCells(Cells(scene.level, target), ExplosionType.Bomb,
            scene.HasFloor(target) && scene.CouldExtendFloor(target));
        scene.fxPool.wrappedCandyExplosion.Play(place);
        scene.BuzzRootObject(Tremor.Blast);
    }
}

/// <summary>The palette: every candy of the tapped colour.</summary>
public sealed class ColorBombBooster : CandyBooster
{
    /// <summary>
    /// Resolve casts the tile to Candy, which relies on this test having passed.
    /// </summary>
    public override bool CanExplodeTile([NotNullWhen(true)] Tile? tile) =>
        tile is Candy candy && candy.CanHorizontalOrVerticalMatch();

    public override bool Reaches(MatchGameScene scene, Cell cell) => !scene.IsCoveredTile(cell.x, cell.y);

    public override void Resolve(MatchGameScene scene, Tile tile)
    {
        // The lightning needs a bomb to come from; the palette is shown in its place.
        var bomb = scene.tilePool.bottomBarColorBombCandyPool.Take<CandyColorBomb>();
        bomb.pos = tile.pos;
        bomb.Node.WorldPosition = scene.GetPosition(tile.x, tile.y);
        // Hidden, but it must be placed all the same: the combo plays the palette at this node's
        // position.
        bomb.Node.Active = false;
        new PaletteCombo(((Candy)tile).color) { tileA = tile, tileB = bomb }.Resolve(scene, tile);
    }

    private sealed class PaletteCombo(CandyColor chosen) : ColorBombWithCandyCombo
    {
        /// <summary>
        /// The tapped candy fixed the colour when the combo was made, so the bomb passed in has no
        /// say.
        /// </summary>
        protected override CandyColor ChooseColor(CandyColorBomb bomb) => chosen;

        protected override IEnumerable<Wait> ResolveInternal()
        {
            var palette = scene.fxPool.paletteMix.Play(tileB!.Node.WorldPosition);
            // The palette stays up through the whole base sequence, and goes back only when that
            // has run out.
            foreach (var wait in base.ResolveInternal()) yield return wait;
            PooledObject.Return(palette);
        }

        protected override void AddExplodeTiles(Tile tile)
        {
            base.AddExplodeTiles(tile);
            if (tile is Candy candy) scene.fxPool.GetSplashPool(candy.color).Play(scene.GetPosition(candy.x, candy.y));
        }
    }
}
