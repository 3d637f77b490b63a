namespace Engine;

/// <summary>Lets code hear drags on any node that takes taps.</summary>
[StandsReady]
public sealed class DragListener : Component, IPointerDrag
{
    public Listeners<PointerEvent> Began { get; } = new();

    public Listeners<PointerEvent> Dragged { get; } = new();

    public Listeners<PointerEvent> Ended { get; } = new();

    public void OnDragBegan(PointerEvent e) => Began.Tell(e);

    public void OnDragged(PointerEvent e) => Dragged.Tell(e);

    public void OnDragEnded(PointerEvent e) => Ended.Tell(e);
}
