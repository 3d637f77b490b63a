namespace Framework;

// Managers that the entry object offers and that nothing of the game asks for more than is here.

public sealed class DataNodeComponent : FrameworkComponent;

public sealed class DebuggerComponent : FrameworkComponent;

public sealed class FsmComponent : FrameworkComponent;

public sealed class NetworkComponent : FrameworkComponent;

public sealed class ObjectPoolComponent : FrameworkComponent;

/// <summary>Objects of the world that come and go with a scene; the game keeps its own in pools.</summary>
public sealed class EntityComponent : FrameworkComponent
{
    public void HideAllLoadingEntities() { }

    public void HideAllLoadedEntities() { }
}
