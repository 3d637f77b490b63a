namespace MatchGame.Common;

/// <summary>A colour bomb alone, or with a plain candy: all that was struck bursts at once.</summary>
public class ColorBombWithCandyCombo : ColorBombCombo
{
    protected override IEnumerable<Wait> DelayExplode(CandyColorBomb bomb)
    {
        List<Tile?> struck = [.. Targets(), .. otherMatchTilePos.Select(cell => scene.GetTile(cell.x, cell.y))];
        scene.ExplodeTiles(new ExplosionData
        {
            tiles = struck, explosionType = ExplosionType.Color, floorAffect = floorEffect
        });
        yield break;
    }
}

/// <summary>Each strike turns a candy into a piece like the bomb's partner.</summary>
public abstract class ConvertingColorBombCombo<TPartner> : ColorBombCombo where TPartner : Candy
{
    protected sealed override void AddExplodeTiles(Tile tile)
    {
        var (x, y) = tile.pos;
        if (tile is not TPartner)
        {
            Consume(tile);
            tile = FillTile(x, y);
        }
        OnConverted((TPartner)tile);
        explodeTiles.Add(tile.pos);
        JumpShakeTile(tile);
    }

    protected abstract void OnConverted(TPartner piece);

    /// <summary>The board trembles for as long as the pieces go off.</summary>
    protected void Rumble(float randomness) => scene.BuzzRootObject(Tremor.Rumble(explodeTiles.Count, randomness));
}

public sealed class ColorBombWithStripedCandyCombo : ConvertingColorBombCombo<StripedCandy>
{
    /// <summary>Striped pieces, the partner included.</summary>
    private int count = 1;

    protected override Tile FillTile(int x, int y) => App.Current.Rules.Range(0, 2) == 1
        ? scene.CreateVerticalStripedTile(x, y)
        : scene.CreateHorizontalStripedTile(x, y);

    protected override void OnConverted(StripedCandy piece)
    {
        // Its line is told with those of all the others.
        piece.hasCollect = true;
        count++;
    }

    protected override IEnumerable<Wait> DelayExplode(CandyColorBomb bomb)
    {
        Rumble(randomness: 10);
        foreach (var cell in explodeTiles)
        {
            // An earlier line may have set it off.
            if (!scene.GetTile(cell.x, cell.y).Alive()) continue;
            Explode([cell], ExplosionType.Bomb);
            if (scene.ShowsChains) yield return Wait.Seconds(ChainPause);
        }
        scene.Tell(watcher => watcher.OnLines(bomb, count));
    }
}

public sealed class ColorBombWithWrappedCandyCombo : ConvertingColorBombCombo<WrappedCandy>
{
    private const float SecondPassDelay = .7f;

    protected override Tile FillTile(int x, int y) => scene.CreateWrappedTile(x, y);

    protected override void OnConverted(WrappedCandy piece) => piece.isColorBomb = true;

    protected override IEnumerable<Wait> DelayExplode(CandyColorBomb bomb)
    {
        if (IsSuper) explodeTiles.Sort(static (a, b) => (a.x, a.y).CompareTo((b.x, b.y)));
        // Each waits for its turn, whatever blasts reach it before.
        explodeTiles.ForEach(cell => Lock(cell, locked: scene.ShowsChains));
        Rumble(randomness: 30);
        var id = scene.NewExplosionId();
        foreach (var cell in explodeTiles)
        {
            Lock(cell, locked: false);
            Explode([cell], ExplosionType.Bomb, id);
            if (!IsSuper && scene.ShowsChains) yield return Wait.Seconds(ChainPause);
        }
        if (!IsSuper) yield break;

        var tempTile = explodeTiles.ConvertAll(ShowStandIn);
        yield return Wait.Seconds(SecondPassDelay);
        tempTile.ForEach(PooledObject.Return);
        ExplodeAgain();
    }

    private void Lock(Cell cell, bool locked)
    {
        if (scene.GetTile(cell.x, cell.y) is WrappedCandy wrapped) wrapped.lockExplosion = locked;
    }

    /// <summary>Shows where the second pass will go off.</summary>
    private Node ShowStandIn(Cell cell) => scene.tilePool.wrappedCandyPool.Play(scene.GetPosition(cell.x, cell.y));

    private void ExplodeAgain()
    {
        scene.ReadyForNextHit();
        var id = scene.NewExplosionId();
        foreach (var cell in explodeTiles)
        {
            // One that a vine has held is still there.
            if (!scene.GetTile(cell.x, cell.y).Alive()) OnConverted((WrappedCandy)FillTile(cell.x, cell.y));
            Explode([cell], ExplosionType.Bomb, id);
        }
    }
}

/// <summary>
/// The candies of the bomb's own colour turn into fly pieces after the lightning, and take off one by one.
/// </summary>
public sealed class ColorBombWithFlyCandyCombo : ColorBombCombo
{
    private const float TakeOffDelay = .4f;

    protected override CandyColor ChooseColor(CandyColorBomb bomb) => bomb.color;

    protected override IEnumerable<Wait> DelayExplode(CandyColorBomb bomb)
    {
        var struck = Targets().ConvertAll(static candy => candy.pos);
        explodeTiles.AddRange(struck);
        foreach (var (x, y) in struck)
        {
            if (scene.IsCoveredTile(x, y) || scene.GetCandy(x, y) is not { } candy) continue;
            Consume(candy);
            JumpShakeTile(scene.CreateFlyTile(x, y));
            scene.fxPool.SpecialCandySpawnPool.Play(scene.GetPosition(x, y));
            yield return Wait.Seconds(ChainPause);
        }
        yield return Wait.Seconds(TakeOffDelay);
        foreach (var cell in explodeTiles)
        {
            scene.ExplodeTiles(new ExplosionData
            {
                id = scene.NewExplosionId(), tilePos = cell, explosionType = ExplosionType.Replace,
                explosionSelf = true, floorAffect = floorEffect,
            });
            yield return Wait.Seconds(ChainPause);
        }
    }
}
