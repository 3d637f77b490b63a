namespace LumoGame;

/// <summary>Calls something in every frame, through all scenes, while a fault is being hunted.</summary>
[StandsReady]
public sealed class DeBugGameObject : Component
{
    public Action? UpdateAction { get; set; }

    protected override void OnCreated() => Node.SetParent(null);

    protected override void OnUpdate() => UpdateAction?.Invoke();
}
