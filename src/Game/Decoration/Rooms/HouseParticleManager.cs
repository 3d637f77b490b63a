namespace LumoGame;

/// <summary>The bursts of a room.</summary>
[NotBuilt]
public sealed partial class HouseParticleManager : Component
{
    public void PlayParticle(int sectionType, int skinType, bool isEnd) { }

    /// <summary>The middle of a part, in the world of the stage.</summary>
    public Vector2 GetPos(int roomType) => default;
}
