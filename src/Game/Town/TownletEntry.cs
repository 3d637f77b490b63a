namespace LumoGame;

/// <summary>The town's button on the home hub.</summary>
[NotBuilt]
public sealed class TownletEntry : Component
{
    public static TownletEntry? Instance => null;

    public Node? EntryTarget => null;

    public void Refresh() { }
}
