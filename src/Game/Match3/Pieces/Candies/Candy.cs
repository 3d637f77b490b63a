namespace MatchGame.Common;

/// <summary>What a tap on a candy's group would make.</summary>
public enum CandyLook { Plain, Striped, Wrapped, ColorBomb, Fly }

/// <summary>A candy of one colour; touching ones of the same colour are cleared together.</summary>
public partial class Candy : Tile
{
    public CandyColor color;

    /// <summary>
    /// By <see cref="CandyLook"/>: the plain picture, then the marks that <see cref="mark"/> lays over it.
    /// </summary>
    public Sprite[] candySprites = [];

    public Inlay? mark;

    public int defaultLayer = TileSetting.TileMaxLayer;

    private Glow glow;

    public CandyLook Look { get; private set; }

    public static CandyLook LookOf(int matchCount) => matchCount switch
    {
        >= MatchGameScene.composeColorCandyCount => CandyLook.ColorBomb,
        >= MatchGameScene.composeWrappedCandyCount => CandyLook.Wrapped,
        >= MatchGameScene.composeStripedCandyCount => CandyLook.Striped,
        _ => CandyLook.Plain,
    };

    protected override void OnCreated()
    {
        base.OnCreated();
        glow = new Glow(bombfxTrans);
    }

    public override void Init()
    {
        base.Init();
        ReleaseRider();
        UpdateSpriteByMatch(0);
        if (bombfxTrans.Alive()) bombfxTrans.Active = false;
    }

    /// <summary>Shows what a group of that size would make.</summary>
    public void UpdateSpriteByMatch(int matchCount)
    {
        if (!mark.Alive()) return;
        Look = LookOf(matchCount);
        mark.Picture = Look == CandyLook.Plain ? null : candySprites[(int)Look];
    }

    /// <summary>Whether it can be part of a colour group now.</summary>
    public virtual bool CanHorizontalOrVerticalMatch() => scene.Alive() && !scene.IsTileCoverCurtain(x, y);

    /// <summary>Whether a tap sets it off by itself.</summary>
    public virtual bool CanClickExplode() => false;

    public override void ShowExplosionFx(MatchEffectPool pool, Vector2 at)
    {
        if (showfx) Burst(pool).Play(at);
        showfx = true;
    }

    protected virtual ObjectPool Burst(MatchEffectPool pool) => pool.GetCandyExplosionPool(color);

    public void ShowSpawnParticles(MatchEffectPool pool) => pool.SpecialCandySpawnPool.Play(Node.WorldPosition);

    public override void UpdateGameState(MatchGameState state)
    {
        if (!CanHorizontalOrVerticalMatch()) return;
        OnDestroyCandy();
        state.AddCandy(color);
    }

    public override void UpdateLayerOrder()
    {
        var order = defaultLayer != TileSetting.TileMaxLayer && !this.IsCovered()
            ? GetSortOrder(defaultLayer)
            : GetSortOrder();
        mainSprite!.Order = order;
        glow.PutBehind(order);
        SortAttachments(order);
    }
}

/// <summary>Takes another colour after every move.</summary>
public sealed class ChangeableCandy : Candy;
