namespace Engine;

// An event goes to the object under the pointer or, when none of its components handles that kind, to the nearest
// object above it that does. There every enabled component with the interface hears it.

/// <summary>Hears the pointer come over its node, or over anything under it, and leave.</summary>
public interface IPointerHover
{
    void OnPointerEnter(PointerEvent e);

    void OnPointerExit(PointerEvent e) { }
}

/// <summary>
/// Hears the pointer go down, and up again wherever that happens, or when a drag takes the press away.
/// </summary>
public interface IPointerPress
{
    void OnPointerDown(PointerEvent e);

    void OnPointerUp(PointerEvent e) { }
}

/// <summary>Hears the pointer go down and up on it without a drag between.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

/// <summary>Follows the pointer while it is held and moves.</summary>
public interface IPointerDrag
{
    /// <summary>A press that may become a drag.</summary>
    void OnDragTouched(PointerEvent e) { }

    /// <summary>Leaves a drag, for instance across its own direction, to the next object above.</summary>
    bool TakesDrag(PointerEvent e) => true;

    void OnDragBegan(PointerEvent e) { }

    void OnDragged(PointerEvent e) { }

    void OnDragEnded(PointerEvent e) { }
}

public interface IPointerWheel
{
    void OnPointerWheel(PointerEvent e);
}

/// <summary>Can be chosen by a press; the choice lasts until something else is pressed.</summary>
public interface IPointerSelect
{
    void OnSelected() { }

    void OnDeselected() { }
}

/// <summary>A component beside a graphic that lets taps through in places: holes, clear pixels.</summary>
public interface ITapFilter
{
    /// <summary>Whether a tap at this point of the node's space counts.</summary>
    bool TakesTap(Vector2 point);
}
