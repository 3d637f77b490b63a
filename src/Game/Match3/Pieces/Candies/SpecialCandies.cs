namespace MatchGame.Common;

public enum StripeDirection { Horizontal, Vertical }

/// <summary>A piece that a large group leaves behind.</summary>
public interface ISpecialPiece
{
    /// <summary>The tap that made it can't set it off.</summary>
    bool newCandyProtected { get; set; }
}

/// <summary>A candy without a colour, which a tap sets off by itself.</summary>
public abstract class SpecialCandy : Candy, ISpecialPiece
{
    public bool newCandyProtected { get; set; }

    /// <summary>It has fired, and an explosion that reaches its cell does not fire it again.</summary>
    public bool exploded { get; set; }

    public override bool CanHorizontalOrVerticalMatch() => false;

    public override bool CanClickExplode() => true;

    public override void Init()
    {
        base.Init();
        exploded = false;
    }

    public override void OnGravityEnd() => newCandyProtected = exploded = false;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        newCandyProtected = false;
    }
}

/// <summary>Clears its row or its column.</summary>
public sealed class StripedCandy : SpecialCandy
{
    public StripeDirection direction;

    // Its line shows an effect of its own.
    public override void ShowExplosionFx(MatchEffectPool pool, Vector2 at) { }
}

/// <summary>Clears the cells around it.</summary>
public sealed class WrappedCandy : SpecialCandy
{
    private const float OverlapSquared = 2;

    /// <summary>A colour bomb has made it.</summary>
    public bool isColorBomb { get; set; }

    public override void Init()
    {
        base.Init();
        isColorBomb = false;
        showfx = true;
    }

    public override void ShowExplosionFx(MatchEffectPool pool, Vector2 at)
    {
        // An explosion that sets it off reaches it, and so does its own.
        if (!showfx) return;
        showfx = false;
        // A super bomb fires them all at once; those that overlap share one blast.
        var crowded = scene.GetFlag(Flag.ExplodeColorBombWithBomb) && scene.perks.SuperBombs;
        // Those of a colour bomb follow so closely that full blasts would run into one wash.
        var blasts = isColorBomb ? pool.chainedWrappedExplosion : pool.wrappedCandyExplosion;
        if (crowded
            && blasts.FindInRegisterActive(other => Vector2.DistanceSquared(other.WorldPosition, at) <= OverlapSquared))
            return;
        var blast = blasts.Play(at);
        blast.Get<WrappedCandyVFX>()!.HasSuperLightBall(crowded);
        if (crowded) blasts.RegisterActiveObject(blast);
        SoundManager.instance.PlaySound("CandyWrap");
    }
}

/// <summary>Flies to a piece that the goals need.</summary>
public sealed class FlyCandy : SpecialCandy
{
    public override void ShowExplosionFx(MatchEffectPool pool, Vector2 at)
    {
        base.ShowExplosionFx(pool, at);
        SoundManager.instance.PlaySound("CandyWrap");
    }

    protected override ObjectPool Burst(MatchEffectPool pool) => pool.flyCandyExplosion;
}
