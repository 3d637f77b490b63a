/*
 * Sets off striped and wrapped pieces, alone or with each other. Combo.Resolve works out
 * floorEffect and then calls GoOff. The first two combos explode within that call; the mixed pair
 * shows a merge first and leaves its lines to a routine that scene.attempt runs.
 */
namespace MatchGame.Common;

/// <summary>Two striped pieces clear a cross; one alone its own line.</summary>
public sealed class StripedCandyCombo : Combo
{
    protected override void GoOff(Tile selectTile)
    {
        var striped = Piece<StripedCandy>();
        var (x, y) = striped.pos;
        if (tileA is not StripedCandy || tileB is not StripedCandy)
        {
            striped.ExplodeLine();
            return;
        }
        scene.BuzzRootObject(Tremor.Rumble(pieces: 1));
        scene.Tell(watcher => watcher.OnLines(striped, 2));
        // The cross centres on tileA, as both are striped here. The floor is looked up again for
        // the row, after the column has exploded.
        StripedCandyExtension.ExplodeColumn(x, y, scene, explodeMultiTimes: true, scene.HasFloor(x, y));
        StripedCandyExtension.ExplodeRow(x, y, scene, explodeMultiTimes: true, scene.HasFloor(x, y));
    }
}

/// <summary>Two wrapped pieces make one large blast; one alone its usual blast.</summary>
public sealed class WrappedCandyCombo : Combo
{
    protected override void GoOff(Tile selectTile) => BombBoosterExtension.Explode(
        tileA.x, tileA.y, scene, scene.HasFloor(tileA), isTwoExplode: tileA is WrappedCandy
            && tileB is WrappedCandy, wtile: tileB);
}

/// <summary>Clears three rows and three columns around the tapped cell.</summary>
public sealed class WrappedWithStripedCandyCombo : Combo
{
    private const float MergeTime = .8f;
    /// <summary>
    /// Three rows and three columns, told to the watchers together before the first of them
    /// explodes.
    /// </summary>
    private const int Lines = 6;

    protected override void GoOff(Tile selectTile)
    {
        var (striped, wrapped) = (Piece<StripedCandy>(), Piece<WrappedCandy>());
        ShowMerge(tileA, tileB!, scene.GetPosition(selectTile.x, selectTile.y));
        scene.Tell(watcher => watcher.OnLines(wrapped, Lines));
        MatchGameScene.HideMerged(wrapped);
        MatchGameScene.HideMerged(striped);
        // The cell is read now, because the pieces may be back in their pools when the lines
        // explode .8 seconds later.
        scene.attempt.Run(Explode(selectTile.pos));
    }

    private void ShowMerge(Tile first, Tile second, Vector2 at)
    {
        var merge = (first.y == second.y ? scene.fxPool.animPool : scene.fxPool.animUpdownPool).Play(at)
            .Get<CombinationAni>()!;
        merge.left.Sprite = first.mainSprite!.Sprite;
        merge.right.Sprite = second.mainSprite!.Sprite;
    }

    private IEnumerable<Wait> Explode(Cell centre)
    {
        // The count is up only while the merge shows, and is lowered before the first line
        // explodes.
        scene.AddFlagCount(Flag.StripedBombExplode);
        yield return Wait.Seconds(MergeTime);
        scene.MinusFlagCount(Flag.StripedBombExplode);
        // Around (4, 4) this clears rows 3 to 5, then columns 3 to 5, so the nine cells in the
        // middle lie on both.
        for (var y = centre.y - 1; y <= centre.y + 1; y++)
            StripedCandyExtension.ExplodeRow(centre.x, y, scene, explodeMultiTimes: true, floorEffect,
                collectable: false);
        for (var x = centre.x - 1; x <= centre.x + 1; x++)
            StripedCandyExtension.ExplodeColumn(x, centre.y, scene, explodeMultiTimes: true, floorEffect,
                collectable: false);
        scene.BuzzRootObject(Tremor.Combo);
    }
}
