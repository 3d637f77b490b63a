namespace Engine;

/// <summary>Turns what the pointer does into events for the components under it.</summary>
public sealed partial class Pointer(App app)
{
    /// <summary>So far, in canvas units, a press may wander and still be a tap.</summary>
    public const float DragStart = 10;

    public const double DoubleClickTime = .35;

    private readonly PointerEvent now = new();
    private Node? hovered, held, pressed, clicking, dragging, selected, lastClicked;
    private double lastClick = double.NegativeInfinity;
    private Vector2 lastClickPlace;
    private int clickCount;

    /// <summary>What the last press chose; none when it hit nothing that can be chosen.</summary>
    public Node? Selected => selected.OrNone();

    /// <summary>Whether the pointer is over anything of the interface that takes taps.</summary>
    public bool OverInterface => TopAt(app.Input.Pointer).Alive();

    /// <summary>Raised before the listeners of any control that is clicked; for sounds.</summary>
    public event Action<Control>? ControlClicked;

    internal void RaiseClicked(Control control) => ControlClicked?.Invoke(control);

    /// <summary>Runs at the beginning of a frame, when the input of the frame is known.</summary>
    internal void Update()
    {
        var input = app.Input;
        var moved = input.Pointer != now.Position;
        if (!moved && !input.PointerPressed && !input.PointerReleased && input.Wheel == 0) return;
        now.Delta = input.Pointer - now.Position;
        now.Position = input.Pointer;
        now.Wheel = input.Wheel;
        now.Hit = TopAt(now.Position);
        Hover(now.Hit);
        series.Move(now.Position, Reach);
        if (input.PointerPressed) Press();
        else if (moved) Drag();
        if (input.PointerReleased) Release();
        if (input.Wheel != 0) Send<IPointerWheel>(now.Hit, static (handler, e) => handler.OnPointerWheel(e));
    }

    public void Select(Node? node)
    {
        if (node == Selected) return;
        var before = Selected;
        selected = node;
        if (before.Alive()) Tell<IPointerSelect>(before, static (handler, _) => handler.OnDeselected());
        if (selected.Alive()) Tell<IPointerSelect>(selected, static (handler, _) => handler.OnSelected());
    }

    private void Hover(Node? hit)
    {
        if (hit == hovered) return;
        var before = hovered.OrNone();
        hovered = hit;
        for (var node = before; node.Alive() && !(hit.Alive() && hit.IsUnder(node)); node = node.Parent)
            Tell<IPointerHover>(node, static (handler, e) => handler.OnPointerExit(e));
        for (var node = hit; node.Alive() && !(before.Alive() && before.IsUnder(node)); node = node.Parent)
            Tell<IPointerHover>(node, static (handler, e) => handler.OnPointerEnter(e));
    }

    private void Press()
    {
        if (held.Alive()) Release();
        held = now.Hit;
        now.PressPosition = now.Position;
        now.Dragging = false;
        now.ClickCount = 0;
        Select(Taker<IPointerSelect>(held));
        clicking = Taker<IPointerClick>(held);
        pressTime = app.Clock.RealNow;
        series.Press(now.Position, Aim(), pressTime);
        for (var node = Taker<IPointerDrag>(held); node.Alive(); node = Taker<IPointerDrag>(node.Parent))
            Tell<IPointerDrag>(node, static (handler, e) => handler.OnDragTouched(e));
        pressed = Send<IPointerPress>(held, static (handler, e) => handler.OnPointerDown(e));
    }

    private void Drag()
    {
        if (!held.Alive()) return;
        if (!now.Dragging && Vector2.Distance(now.Position, now.PressPosition) >= Reach) BeginDrag();
        if (dragging.Alive()) Tell<IPointerDrag>(dragging, static (handler, e) => handler.OnDragged(e));
    }

    private void BeginDrag()
    {
        dragging = DragTaker();
        if (!dragging.Alive()) return;
        now.Dragging = true;
        clicking = null;
        if (pressed != dragging) EndPress();
        Tell<IPointerDrag>(dragging, static (handler, e) => handler.OnDragBegan(e));
    }

    /// <summary>
    /// The nearest object that wants a drag in this direction, or else the nearest one that hears drags at all.
    /// </summary>
    private Node? DragTaker()
    {
        var nearest = Taker<IPointerDrag>(held);
        for (var node = nearest; node.Alive(); node = Taker<IPointerDrag>(node.Parent))
            if (Wants(node)) return node;
        return nearest;
    }

    private bool Wants(Node node)
    {
        foreach (var component in node.Components)
            if (component is IPointerDrag handler && component.ActiveAndEnabled && !handler.TakesDrag(now))
                return false;
        return true;
    }

    private void Release()
    {
        // What was pressed takes its full shape again before anybody asks what lies under the pointer.
        EndPress();
        now.Hit = TopAt(now.Position);
        if (clicking.Alive() && clicking == Taker<IPointerClick>(now.Hit)) Click(clicking);
        if (dragging.Alive()) Tell<IPointerDrag>(dragging, static (handler, e) => handler.OnDragEnded(e));
        held = clicking = dragging = null;
        now.Dragging = false;
    }

    private void EndPress()
    {
        var node = pressed;
        pressed = null;
        if (node.Alive()) Tell<IPointerPress>(node, static (handler, e) => handler.OnPointerUp(e));
    }

    private void Click(Node node)
    {
        if (Strays(node)) return;
        var again = node == lastClicked && app.Clock.RealNow - lastClick < DoubleClickTime;
        clickCount = again ? clickCount + 1 : 1;
        now.ClickCount = clickCount;
        lastClicked = node;
        lastClick = app.Clock.RealNow;
        lastClickPlace = now.Position;
        Tell<IPointerClick>(node, static (handler, e) => handler.OnPointerClick(e));
    }
}
