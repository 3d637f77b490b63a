namespace MatchGame.Common;

/// <summary>The light around a colour bomb while it strikes.</summary>
public sealed class ColorBombExplosion : Component
{
    public Node bg = null!;

    public void Show() => bg.Active = true;

    public void Hide() => bg.Active = false;
}

/// <summary>Two special pieces that whirl into each other.</summary>
public sealed class CombinationAni : Component
{
    public Image left = null!, right = null!;
}

/// <summary>Thins out a blast when the whole board goes off at once.</summary>
public sealed class WrappedCandyVFX : Component
{
    private const int Few = 10, Many = 100;

    public Particles[] particleSystems = [];

    public void HasSuperLightBall(bool hasSuperLightBall)
    {
        foreach (var particles in particleSystems) particles.Most = hasSuperLightBall ? Few : Many;
    }
}
