namespace MatchGame.Common;

/// <summary>
/// A colour bomb charges, strikes every candy of one colour with lightning, and then all that it struck goes off.
/// Subclasses say what the struck candies become, and how they go off.
/// </summary>
public abstract partial class ColorBombCombo : Combo
{
    /// <summary>Between two pieces that go off one after the other.</summary>
    protected const float ChainPause = .05f;

    private const float fire_delay = .2f, fire_interval = .08f, fire_delay_count_min = 1.6f;

    /// <summary>One turn of the bomb; it bursts only after whole turns.</summary>
    private const float Beat = .4f;

    private bool holdsBoard;

    protected CandyColor color { get; private set; }

    /// <summary>The second colour of a super bomb; of another, the first again.</summary>
    protected CandyColor supercolor { get; private set; }

    protected Vector2 colorBombPos { get; set; }

    /// <summary>The cells that go off after the lightning.</summary>
    protected List<Cell> explodeTiles { get; } = [];

    public bool IsSuper { get; init; } = MatchGameScene.Instance.perks.SuperBombs;

    /// <summary>Each bomb counts for itself, so that the board waits for the last of several.</summary>
    public sealed override void SetFlag(MatchGameScene scene)
    {
        if (!holdsBoard) scene.AddFlagCount(Flag.ExplodeColorBombWithBomb);
        holdsBoard = true;
    }

    protected sealed override void GoOff(Tile selectTile)
    {
        SetFlag(scene);
        scene.attempt.Run(ResolveInternal());
    }

    protected virtual IEnumerable<Wait> ResolveInternal()
    {
        var bomb = Piece<CandyColorBomb>();
        TakeOver(bomb);
        colorBombPos = scene.IsFalling(bomb) ? scene.GetPosition(bomb.x, bomb.y) : bomb.Node.WorldPosition;
        color = ChooseColor(bomb);
        supercolor = IsSuper ? scene.GetWithOutColor(color) : color;
        // A tap has taken the partner off the board; a tool leaves it there, to go off with the rest.
        Cell[] partner = (tileA == bomb ? tileB : tileA) is SpecialCandy special && IsOnBoard(special)
            ? [special.pos]
            : [];
        var charge = StartCharge(bomb);
        yield return Wait.Seconds(fire_delay);

        DelayLighting();
        yield return Wait.Seconds(CalcDelayTime());
        if (strikesUnderWay > 0) yield return Wait.Until(() => strikesUnderWay == 0);

        SoundManager.instance.PlaySound("rainbowzhuan");
        explodeTiles.AddRange(partner);
        scene.attempt.Run(ExplodeAndRelease(bomb));
        PooledObject.Return(charge);
        EndLightning();
        scene.fxPool.colorBombFinalExplosion.Play(colorBombPos);
        if (this is ColorBombWithCandyCombo) SoundManager.instance.PlaySound("rainbowzha");
        scene.Tell(static watcher => watcher.FinishColorBombing());
        scene.RemoveTile(bomb);
    }

    protected virtual CandyColor ChooseColor(CandyColorBomb bomb) => scene.GetMaxNumColor(out _);

    /// <summary>Makes the piece that lightning leaves in a cell of the merged group.</summary>
    protected virtual Tile FillTile(int x, int y) => scene.CreateBaseColorTile(x, y, color);

    /// <summary>Lightning has reached a piece.</summary>
    protected virtual void AddExplodeTiles(Tile tile) => JumpShakeTile(tile);

    /// <summary>Sets off what was struck.</summary>
    protected abstract IEnumerable<Wait> DelayExplode(CandyColorBomb bomb);

    protected static void JumpShakeTile(Tile tile) => tile.Trigger(TileAnimaName.StartWait);

    protected static void TakeOver(CandyColorBomb bomb) =>
        bomb.isExploded = bomb.lockExplosion = bomb.lockGravity = bomb.isMerge = true;

    protected void ReleaseBoard()
    {
        if (holdsBoard) scene.MinusFlagCount(Flag.ExplodeColorBombWithBomb);
        holdsBoard = false;
        scene.FinishCombo();
    }

    /// <summary>The candies of either colour that lightning can reach, in board order.</summary>
    protected List<Candy> Targets() =>
    [
        .. scene.tiles.OfType<Candy>().Where(candy =>
            (candy.color == color || candy.color == supercolor) && candy.CanHorizontalOrVerticalMatch()
                && !scene.IsColorbombileCover(candy.x, candy.y)),
    ];

    /// <summary>Counts a candy for the goals and empties its cell for the piece it turns into.</summary>
    protected void Consume(Tile candy)
    {
        scene.TargetActionWithoutAnim(candy);
        scene.ExplodeTileNonRecursive(new ExplosionData
        {
            tiles = [candy], explosionType = ExplosionType.Replace, floorAffect = floorEffect
        });
        if (!IsOnBoard(candy)) return;
        // A vine keeps the explosion from it.
        scene.Tell(watcher => watcher.OnBurst((Candy)candy));
        scene.RemoveTile(candy);
    }

    private bool IsOnBoard(Tile tile) => scene.GetTile(tile.x, tile.y) == tile;

    private Node StartCharge(CandyColorBomb bomb)
    {
        SoundManager.instance.PlaySound("ColorBomb");
        scene.BuzzRootObject(Tremor.Jolt);
        scene.Tell(watcher => watcher.StartColorBombing(bomb, 1));
        bomb.Charge();
        var charge = scene.fxPool.colorBombExplosion.Play(colorBombPos);
        charge.Get<ColorBombExplosion>()!.Show();
        // It lasts as long as the lightning, however many candies there are.
        charge.Get<AutoKillPooled>()!.time = float.PositiveInfinity;
        return charge;
    }

    private float CalcDelayTime()
    {
        var strikes = fire_delay + fire_interval * (Targets().Count + otherMatchTilePos.Count);
        return MathF.Ceiling(MathF.Max(strikes, fire_delay_count_min) / Beat) * Beat;
    }

    private IEnumerable<Wait> ExplodeAndRelease(CandyColorBomb bomb)
    {
        foreach (var wait in DelayExplode(bomb)) yield return wait;
        ReleaseBoard();
    }
}
