namespace Engine;

/// <summary>A value that is dragged along a line.</summary>
public class Slider : Control, IPointerDrag
{
    private float value;

    public float Least { get; set; }

    public float Most { get; set; } = 1;

    /// <summary>Only whole numbers.</summary>
    public bool Whole { get; set; }

    public Axis Axis { get; set; }

    /// <summary>Reaches from the beginning to the value; a child of the track.</summary>
    public Node? Fill { get; set; }

    /// <summary>Stands at the value; a child of the track.</summary>
    public Node? Knob { get; set; }

    public Listeners<float> Changed { get; } = new();

    public float Value
    {
        get => value;
        set
        {
            if (SetSilently(value)) Changed.Tell(this.value);
        }
    }

    /// <summary>How far along it is, from 0 to 1.</summary>
    public float Share => Most <= Least ? 0 : Math.Clamp((value - Least) / (Most - Least), 0, 1);

    public bool SetSilently(float next)
    {
        next = Math.Clamp(Whole ? MathF.Round(next) : next, Least, Math.Max(Least, Most));
        if (next == value) return false;
        value = next;
        Show();
        return true;
    }

    public override void OnPointerDown(PointerEvent e) => Follow(e);

    public void OnDragged(PointerEvent e) => Follow(e);

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    private void Follow(PointerEvent e)
    {
        if (!Reacts) return;
        var track = Knob.Alive() && Knob.Parent is { } parent ? parent : Node;
        var (rect, at) = (track.Rect, e.In(track));
        var length = rect.Size.Along(Axis);
        if (length > 0) Value = Least + (Most - Least) * Math.Clamp((at - rect.Min).Along(Axis) / length, 0, 1);
    }

    private void Show()
    {
        if (Fill.Alive()) Fill.AnchorMax = Fill.AnchorMax.With(Axis, Share);
        if (Knob.Alive()) Knob.SetAnchors(Knob.AnchorMin.With(Axis, Share), Knob.AnchorMax.With(Axis, Share));
    }
}
