namespace Engine;

/// <summary>The keys that the game asks for.</summary>
public enum Key
{
    Escape,
    Enter,
    Space,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Tab,
    F1,
    F2,
    F3,
    F5,
    F12,
    Shift,
    Control,
    A,
    C,
    V,
    X
}

/// <summary>A finger on the screen. The first one is the pointer as well.</summary>
public readonly record struct Touch(long Id, Vector2 Position);

/// <summary>
/// The pointer (mouse or first finger), wheel, keys and typed text of this frame. Hosts and tests feed it.
/// </summary>
public sealed class Input
{
    private readonly HashSet<Key> held = [], pressed = [], repeated = [], released = [];
    private readonly Queue<Action> waiting = new();
    private readonly List<Touch> touches = [];

    /// <summary>Window pixels, from the lower left corner.</summary>
    public Vector2 Pointer { get; private set; }

    public bool PointerPressed { get; private set; }

    public bool PointerHeld { get; private set; }

    public bool PointerReleased { get; private set; }

    /// <summary>All fingers that are down, in the order in which they came. A mouse has none.</summary>
    public IReadOnlyList<Touch> Touches => touches;

    public float Wheel { get; private set; }

    public string Typed { get; private set; } = "";

    /// <summary>Down in this frame, if only for a moment.</summary>
    public bool Held(Key key) => held.Contains(key) || pressed.Contains(key) || released.Contains(key);

    public bool Pressed(Key key) => pressed.Contains(key);

    public bool Released(Key key) => released.Contains(key);

    /// <summary>Pressed, or repeated by the keyboard while it is held.</summary>
    public bool Struck(Key key) => pressed.Contains(key) || repeated.Contains(key);

    /// <summary>Text that was copied; the window host connects it with the system's.</summary>
    public Clipboard Clipboard { get; set; } = new();

    /// <summary>Press and release of one tap come in different frames, however fast they were.</summary>
    public void Press(Vector2 at) => waiting.Enqueue(() =>
    {
        Pointer = at;
        PointerPressed = true;
        PointerHeld = true;
    });

    public void Release(Vector2 at) =>
        waiting.Enqueue(() =>
        {
            Pointer = at;
            PointerReleased = true;
            PointerHeld = false;
        });

    public void Move(Vector2 to)
    {
        if (waiting.Count == 0) Pointer = to;
        else MoveLater(to);
    }

    // Apart, so that the usual way makes no closure.
    private void MoveLater(Vector2 to) => waiting.Enqueue(() => Pointer = to);

    /// <summary>A finger has come down or moved.</summary>
    public void Touch(long id, Vector2 at)
    {
        var known = touches.FindIndex(touch => touch.Id == id);
        if (known < 0) touches.Add(new Touch(id, at));
        else touches[known] = new Touch(id, at);
    }

    public void Lift(long id) => touches.RemoveAll(touch => touch.Id == id);

    public void Roll(float steps) => Wheel += steps;

    public void Type(string text) => Typed += text;

    public void KeyDown(Key key)
    {
        (held.Add(key) ? pressed : repeated).Add(key);
    }

    public void KeyUp(Key key)
    {
        if (held.Remove(key)) released.Add(key);
    }

    /// <summary>Whether anything came in since the last frame.</summary>
    public bool Any => waiting.Count > 0 || PointerHeld || touches.Count > 0
        || pressed.Count + repeated.Count + released.Count > 0 || Wheel != 0 || Typed.Length > 0;

    internal void BeginFrame()
    {
        PointerPressed = PointerReleased = false;
        while (waiting.TryDequeue(out var next))
        {
            next();
            if (PointerPressed || PointerReleased) break;
        }
    }

    internal void EndFrame()
    {
        pressed.Clear();
        repeated.Clear();
        released.Clear();
        Wheel = 0;
        Typed = "";
    }
}
