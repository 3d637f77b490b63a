/*
 * Gives the town's two managers and its hub button an empty form, where Init and Refresh do
 * nothing and the button's Instance is null.
 */
namespace LumoGame;

[NotBuilt]
public sealed class TownletManager : MonoSingleton<TownletManager>
{
    public void Init() { }
}

[NotBuilt]
public sealed class TownletTaskManager : MonoSingleton<TownletTaskManager>
{
    public void Init() { }
}

/// <summary>The town's button on the home hub.</summary>
[NotBuilt]
public sealed class TownletEntry : Component
{
    public static TownletEntry? Instance => null;

    public Node? EntryTarget => null;

    public void Refresh() { }
}
