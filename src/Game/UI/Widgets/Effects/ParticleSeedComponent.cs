namespace LumoGame;

/// <summary>Particles that play from one seed, and so fly alike.</summary>
[StandsReady]
public sealed class ParticleSeedGroup : ISettingGroup
{
    public List<Particles> particleSystems = [];

    /// <summary>Counts unless a seed is drawn by chance.</summary>
    public int Seed;

    public bool autoRandom = true, randomOnEnable = true;
    public int minSeed, maxSeed = int.MaxValue;

    public void Play(RandomSource chance)
    {
        var seed = autoRandom ? chance.Range(minSeed, maxSeed) : Seed;
        foreach (var particles in particleSystems)
        {
            particles.Stop(clear: true);
            particles.Seed = seed;
            particles.Play();
        }
    }
}

/// <summary>Gives each of its groups a seed of its own whenever its node is shown.</summary>
[StandsReady]
public sealed class ParticleSeedComponent : Component
{
    public ParticleSeedGroup[] particleSeedGroups = [];

    protected override void OnEnabled()
    {
        foreach (var group in particleSeedGroups)
            if (group.randomOnEnable) group.Play(Node.App.Looks);
    }
}
