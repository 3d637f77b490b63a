namespace LumoGame;

/// <summary>Lets code hear clicks and presses on a node.</summary>
[StandsReady]
public sealed class GUIEventListener : Component, IPointerClick, IPointerPress
{
    public Action<Node>? onClick;

    /// <summary>Called when the pointer goes down, not when it comes over the node.</summary>
    public Action<Node>? onEnter;

    public static GUIEventListener Get(Node go) => go.GetOrAdd<GUIEventListener>();

    public void OnPointerClick(PointerEvent e) => onClick?.Invoke(Node);

    public void OnPointerDown(PointerEvent e) => onEnter?.Invoke(Node);
}
