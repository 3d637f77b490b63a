namespace LumoGame;

/// <summary>The shoppers who walk about the street and the stores.</summary>
[NotBuilt]
public sealed class DodOvavAmbientController : Component
{
    public bool HasActiveSession => false;

    public void Open(Node actorLayer, IReadOnlyList<DodOvavFloor> floors) { }

    /// <param name="deltaTime">Seconds of real time.</param>
    public void Tick(float deltaTime) { }

    /// <summary>The view was scrolled or zoomed.</summary>
    public void RefreshVisibility() { }

    public void SetPresentationSuspended(bool suspended) { }

    public void RefreshNpcConfigs() { }

    public void ReleaseAll(bool preserveForTemporaryReturn) { }
}
