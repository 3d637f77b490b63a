namespace Engine;

public enum ScrollLimit
{
    /// <summary>Gives way a little beyond its ends and springs back.</summary>
    Elastic,

    /// <summary>Stops at its ends.</summary>
    Stop,

    /// <summary>Has no ends.</summary>
    None,
}

/// <summary>Shows a part of a larger content, which is dragged, thrown or rolled.</summary>
public partial class ScrollView : Component, IPointerDrag, IPointerWheel
{
    private Vector2 lastPosition = new(float.NaN);

    /// <summary>What moves. Unless it is given, the child "Viewport/Content".</summary>
    public Node? Content { get; set; }

    /// <summary>The window onto it. Unless it is given, the child "Viewport", or the view's own node.</summary>
    public Node? Viewport { get; set; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    public ScrollLimit Limit { get; set; }

    /// <summary>Goes on after it was let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>The share of its speed that is left after a second.</summary>
    public float Slowing { get; set; } = .135f;

    /// <summary>How far one step of the wheel goes, in units of the viewport.</summary>
    public float WheelStep { get; set; } = 90;

    /// <summary>Told with the position once a frame while it changes, whoever changes it.</summary>
    public Listeners<Vector2> Moved { get; } = new();

    public Listeners<PointerEvent> DragBegan { get; } = new();

    public Listeners<PointerEvent> DragEnded { get; } = new();

    /// <summary>Units of the viewport in a second.</summary>
    [RuntimeOnly]
    public Vector2 Velocity { get; set; }

    /// <summary>Which part is seen: 0 is the left and the lower end, 1 the right and the upper one.</summary>
    [RuntimeOnly]
    public Vector2 Position
    {
        get => new(PositionOn(Axis.Horizontal), PositionOn(Axis.Vertical));
        set
        {
            SetPosition(Axis.Horizontal, value.X);
            SetPosition(Axis.Vertical, value.Y);
        }
    }

    [RuntimeOnly]
    public float HorizontalPosition
    {
        get => PositionOn(Axis.Horizontal);
        set => SetPosition(Axis.Horizontal, value);
    }

    /// <summary>1 is the top.</summary>
    [RuntimeOnly]
    public float VerticalPosition
    {
        get => PositionOn(Axis.Vertical);
        set => SetPosition(Axis.Vertical, value);
    }

    public void StopMotion() => Velocity = wheelWay = Vector2.Zero;

    protected internal override void OnCreated()
    {
        if (!Viewport.Alive()) Viewport = Node.Child("Viewport") ?? Node;
        if (!Content.Alive()) Content = Viewport.Child("Content");
    }

    protected internal override void OnDisabled()
    {
        dragged = false;
        StopMotion();
    }

    private bool Ready([NotNullWhen(true)] out Node? content, [NotNullWhen(true)] out Node? viewport)
    {
        content = Content;
        viewport = Viewport;
        return content.Alive() && viewport.Alive();
    }

    /// <summary>How much of the content can't be seen at once, in units of the viewport.</summary>
    internal float HiddenOn(Axis axis) =>
        Ready(out var content, out var viewport)
            ? content.BoundsIn(viewport).Size.Along(axis) - viewport.Size.Along(axis)
            : 0;

    private float PositionOn(Axis axis)
    {
        if (!Ready(out var content, out var viewport)) return 0;
        var (whole, seen) = (content.BoundsIn(viewport), viewport.Rect);
        var hidden = whole.Size.Along(axis) - seen.Size.Along(axis);
        return hidden <= Least ? (int)axis : (seen.Min - whole.Min).Along(axis) / hidden;
    }

    private void SetPosition(Axis axis, float value)
    {
        if (!Ready(out var content, out var viewport) || !float.IsFinite(value)) return;
        var (whole, seen) = (content.BoundsIn(viewport), viewport.Rect);
        var hidden = whole.Size.Along(axis) - seen.Size.Along(axis);
        if (hidden > Least) Shift(Vector2.Zero.With(axis, (seen.Min - whole.Min).Along(axis) - value * hidden));
    }

    /// <summary>Moves the content by a way in the viewport's space.</summary>
    private void Shift(Vector2 way)
    {
        if (way == Vector2.Zero || !Ready(out var content, out var viewport)) return;
        var space = content.Parent;
        content.AnchoredPosition += !space.Alive() || space == viewport
            ? way
            : space.VectorToLocal(viewport.VectorToWorld(way));
    }
}
