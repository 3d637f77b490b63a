/*
 * Passes pointer calls on its node to lists that other code can listen to. Since it handles
 * presses and clicks itself, a node carrying it takes them, and they don't go on to a handler
 * above.
 */
namespace Engine;

/// <summary>Lets code hear presses and clicks on any node that takes taps.</summary>
public sealed class PointerListener : Component, IPointerPress, IPointerClick, IPointerHover
{
    public Listeners<PointerEvent> Pressed { get; } = new();

    public Listeners<PointerEvent> Released { get; } = new();

    public Listeners<PointerEvent> Clicked { get; } = new();

    public Listeners<PointerEvent> Entered { get; } = new();

    public Listeners<PointerEvent> Left { get; } = new();

    public void OnPointerDown(PointerEvent e) => Pressed.Tell(e);

    public void OnPointerUp(PointerEvent e) => Released.Tell(e);

    public void OnPointerClick(PointerEvent e) => Clicked.Tell(e);

    public void OnPointerEnter(PointerEvent e) => Entered.Tell(e);

    public void OnPointerExit(PointerEvent e) => Left.Tell(e);
}
