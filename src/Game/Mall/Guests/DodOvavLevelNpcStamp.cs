namespace LumoGame;

/// <summary>A customer of the mall, shown on a candy.</summary>
[NotBuilt]
public sealed class DodOvavLevelNpcStamp : Component
{
    public void Release() { }

    public void RefreshSorting() { }

    /// <summary>Its candy has been cleared.</summary>
    public void Collect() { }
}
