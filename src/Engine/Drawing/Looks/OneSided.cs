namespace Engine;

/// <summary>Hides its node and all under it while their back is seen; see <see cref="Node.Yaw"/>.</summary>
public sealed class OneSided : Component;
