namespace LumoGame;

/// <summary>
/// A part of the building's page with a state of its own. The page tells it when the player comes and goes.
/// </summary>
public abstract class MallPart : Component
{
    public DodOvavPanel Panel => field.Alive() ? field : field = Node.FindUp<DodOvavPanel>()!;

    protected static DodOvavManager Mall => DodOvavManager.Instance;

    /// <summary>
    /// The page closes or is covered for good: ends everything that runs, and leaves nothing half shown.
    /// </summary>
    public virtual void Stop() { }
}
