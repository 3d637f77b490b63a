/*
 * Two small components that empty particles or trails when their node is disabled, so that nothing
 * old is left when it is shown again. Each fills its list on creation if the layout gave none, and
 * Clean can also be called directly.
 */
namespace LumoGame;

/// <summary>Ends particles when its node is hidden.</summary>
[StandsReady]
public sealed class ParticleCleaner : Component
{
    public Particles[]? particleSystems;

    public void Clean()
    {
        // Entries may have been destroyed since the list was filled, so each is checked first.
        foreach (var particles in particleSystems ?? [])
            if (particles.Alive()) particles.Stop(clear: true);
    }

    protected override void OnCreated()
    {
        if (particleSystems is null or []) particleSystems = [.. Node.FindAll<Particles>()];
    }

    protected override void OnDisabled() => Clean();
}

/// <summary>Clears trails when its node is hidden.</summary>
[StandsReady]
public sealed class TrailCleaner : Component
{
    public Trail[]? trailRenderers;

    public void Clean()
    {
        foreach (var trail in trailRenderers ?? [])
            if (trail.Alive()) trail.Clear();
    }

    protected override void OnCreated()
    {
        if (trailRenderers is null or []) trailRenderers = [.. Node.FindAll<Trail>()];
    }

    protected override void OnDisabled() => Clean();
}
