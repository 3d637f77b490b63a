namespace LumoGame;

[NotBuilt]
public sealed class DodOvavCloudController : Component
{
    public void Open() { }

    public void Close() { }

    /// <param name="deltaTime">Seconds of real time.</param>
    public void Tick(float deltaTime) { }

    public void SetWorldTopY(float y) { }

    public void SetMinimumWorldY(float y) { }

    public void ClearMinimumWorldY() { }
}
