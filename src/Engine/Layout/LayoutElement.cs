namespace Engine;

/// <summary>
/// Sizes given by hand, which count before what text and pictures ask for. Negative ones say nothing.
/// </summary>
public class LayoutElement : Component, ILayoutElement
{
    private bool ignored;
    private Vector2 min = new(-1), preferred = new(-1), flexible = new(-1);

    /// <summary>The group above neither places the node nor counts it.</summary>
    public bool Ignored
    {
        get => ignored;
        set
        {
            if (ignored == value) return;
            ignored = value;
            Changed();
        }
    }

    public float MinWidth { get => min.X; set => Set(ref min, min with { X = value }); }

    public float MinHeight { get => min.Y; set => Set(ref min, min with { Y = value }); }

    public float PreferredWidth { get => preferred.X; set => Set(ref preferred, preferred with { X = value }); }

    public float PreferredHeight { get => preferred.Y; set => Set(ref preferred, preferred with { Y = value }); }

    public float FlexibleWidth { get => flexible.X; set => Set(ref flexible, flexible with { X = value }); }

    public float FlexibleHeight { get => flexible.Y; set => Set(ref flexible, flexible with { Y = value }); }

    public virtual int LayoutRank => 1;

    public virtual float MinSize(Axis axis) => min.Along(axis);

    public virtual float PreferredSize(Axis axis) => preferred.Along(axis);

    public virtual float FlexibleSize(Axis axis) => flexible.Along(axis);

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Changed();
    }

    /// <summary>The layout around the node is out of date.</summary>
    protected void Changed()
    {
        if (!Node.Alive()) return;
        Node.LayoutChanged();
        if (Node.Parent is { } parent) parent.LayoutChanged();
    }

    protected internal override void OnEnabled() => Changed();

    protected internal override void OnDisabled() => Changed();
}
