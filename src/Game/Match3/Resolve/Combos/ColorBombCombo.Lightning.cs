namespace MatchGame.Common;

public abstract partial class ColorBombCombo
{
    private const float SecondColorDelay = .2f;

    private readonly List<(PooledObject Bolt, int Use)> bolts = [];
    private int strikesSent, strikesUnderWay;

    /// <summary>
    /// Sends the strikes in board order, one after the other; the second colour comes after all of the first.
    /// </summary>
    private void DelayLighting()
    {
        var targets = Targets().FindAll(static candy => !candy.isStopMove);
        for (var index = 0; index < scene.tiles.Count; index++)
        {
            if (scene.tiles[index] is Candy candy && candy.color == color && targets.Contains(candy))
                StrikeCandy(candy, 0);
            if (scene.GetXYByIndex(index) is var cell && otherMatchTilePos.Contains(cell)) StrikeCell(cell);
        }
        if (!IsSuper) return;
        scene.attempt.After(fire_interval * strikesSent, static () => SoundManager.instance.PlaySound("ColorBomb"));
        foreach (var candy in targets.Where(candy => candy.color == supercolor)) StrikeCandy(candy, SecondColorDelay);
    }

    /// <summary>Another explosion may take the candy first; then the strike is not sent, or finds nothing.</summary>
    private void StrikeCandy(Candy candy, float delay) => Schedule(() =>
    {
        if (IsOnBoard(candy)) Fire(candy.pos, candy.color, delay, () => IsOnBoard(candy) ? candy : null);
        else strikesUnderWay--;
    });

    private void StrikeCell(Cell cell) => Schedule(() => Fire(cell, null, 0, () => Fill(cell)));

    /// <summary>The bomb hands over its cell; anything else that came there meanwhile stays.</summary>
    private Tile? Fill(Cell cell) => scene.GetTile(cell.x, cell.y) is { } other && other != Piece<CandyColorBomb>()
        ? null
        : FillTile(cell.x, cell.y);

    private void Schedule(Action strike)
    {
        strikesUnderWay++;
        scene.attempt.After(fire_interval * ++strikesSent, strike);
    }

    /// <summary>No bolt outlasts its bomb; one that has ended may serve another bomb by now.</summary>
    private void EndLightning()
    {
        foreach (var (bolt, use) in bolts)
            if (bolt.Use == use) PooledObject.Return(bolt.Node);
    }

    private static int MaterialOf(CandyColor? tint) =>
        tint switch
        {
            CandyColor.Blue => 1,
            CandyColor.Green => 2,
            CandyColor.Red => 3,
            CandyColor.Yellow => 4,
            _ => 0
        };

    private void Fire(Cell cell, CandyColor? tint, float delay, Func<Tile?> reach)
    {
        var to = scene.GetPosition(cell.x, cell.y);
        var flash = scene.fxPool.colorBombLightingExplosion.Play(colorBombPos).Get<FireFlash>()!;
        flash.startPos = colorBombPos;
        flash.endPos = to;
        flash.delay = delay;
        if (flash.Get<PooledObject>() is { } bolt) bolts.Add((bolt, bolt.Use));
        flash.SetMaterial(MaterialOf(tint));
        flash.Show(() =>
        {
            strikesUnderWay--;
            scene.fxPool.colorBombLightingAperture.Play(to);
            if (reach() is not { } struck) return;
            if (struck is Candy candy and not StripedCandy) candy.ShowSpawnParticles(scene.fxPool);
            scene.Tell(watcher => watcher.OnStruck(struck));
            AddExplodeTiles(struck);
        }, null);
    }
}
