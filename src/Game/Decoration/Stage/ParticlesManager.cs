namespace LumoGame;

/// <summary>The bursts around whoever is being dressed.</summary>
[NotBuilt]
public sealed partial class ParticlesManager : Component
{
    private static readonly PerGame<ParticlesManager?> instance = new();

    public static ParticlesManager? Instance => instance.Value.OrNone();

    /// <summary>Where the task button is, in the world of the interface.</summary>
    public Vector2 taskBtnPos { get; private set; }

    public void SetTaskBtnPos(Node trans) => taskBtnPos = trans.WorldPosition;

    public static float GetParticleScale(int characterId) => 1;

    /// <summary>The burst of the body part or room part that a task changes: when a look is tried, or when it is kept.</summary>
    public void PlayTaskParticles(MixAndMatchSkinBaseManager character, DRTasks task, bool isEnd) { }

    public void PlayDressUpEndParticle(float scale) { }

    public void PlayDressEndPartParticle(Node? anchor) { }

    /// <summary>The burst of a tap in the list of looks, at a point of the interface's world.</summary>
    public void PlayDressUpClickParticle(Vector2 place) { }
}
