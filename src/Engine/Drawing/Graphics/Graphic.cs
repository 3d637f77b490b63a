namespace Engine;

/// <summary>
/// Anything that is drawn: images, labels, particles, lines, figures. It paints quads in its node's space.
/// </summary>
public abstract partial class Graphic : Component
{
    private Color color = Color.White;
    private int? order;

    public Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            Changed();
        }
    }

    public float Alpha
    {
        get => color.A;
        set => Color = color.Fade(value);
    }

    /// <summary>Whether taps on its rectangle are caught by it.</summary>
    public bool TakesTaps { get; set; } = true;

    /// <summary>Its own place in the drawing order; without one it follows the canvas above it.</summary>
    public int? Order
    {
        get => order;
        set
        {
            if (order == value) return;
            order = value;
            OrderChanged();
        }
    }

    /// <summary>Counts together with <see cref="Order"/>.</summary>
    public SortingLayer SortingLayer
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OrderChanged();
        }
    }

    /// <summary>Draws it without colour.</summary>
    public bool Grey
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Changed();
            if (this is CameraImage) OrderChanged();
        }
    }

    /// <summary>The picture has to be built again before the next drawing.</summary>
    public void Changed()
    {
        Version++;
        LookChanged();
    }

    /// <summary>It lies wholly outside a mask above it.</summary>
    public bool IsClipped
    {
        get
        {
            Box? reach = null;
            for (var node = Node.Parent; node is not null; node = node.Parent)
                if (node.Get<Mask>() is { Enabled: true }
                    && !node.WorldBounds.Overlaps(reach ??= Reach.Through(Node.ToWorldMatrix))) return true;
            return false;
        }
    }

    /// <summary>Grows whenever its quads have to be written again.</summary>
    internal int Version { get; set; }

    /// <summary>All that it may cover for now, in the node's space.</summary>
    protected virtual Box Reach => Node.Rect;

    /// <summary>Writing its quads costs more than asking <see cref="IsClipped"/>, so that is asked first.</summary>
    protected internal virtual bool RestsWhenClipped => false;

    /// <summary>Takes over what the original shows beyond its settings, when it has become its picture.</summary>
    protected internal virtual void Imitate(Graphic original) { }

    internal DrawnGraphic Drawn => field ??= new DrawnGraphic(this);

    /// <summary>Its corners lie on whole pixels while it stands still, so that it is sharp.</summary>
    protected internal virtual bool OnPixels => false;

    /// <summary>Its quads cover each other, so that it has to be faded as one picture.</summary>
    protected internal virtual bool FadesAsOne => false;

    /// <summary>
    /// How large a sprite is painted, of its natural size, where the quads change too often to tell; 0 lets them tell.
    /// </summary>
    protected internal virtual float PaintedShare(Sprite sprite) => 0;

    /// <summary>
    /// The most pixels that a side of its paintings gets. A huge light needs few, and many would stop the frame that
    /// first shows it.
    /// </summary>
    public virtual float LargestPainting { get; set; } = float.PositiveInfinity;

    protected internal override void OnRectChanged() => Changed();

    /// <summary>Whether a point of the node's space belongs to it, for taps.</summary>
    protected internal virtual bool Covers(Vector2 point) => Node.Rect.Contains(point);

    /// <summary>Writes the picture's quads, in the node's own space.</summary>
    protected internal abstract void Paint(QuadList quads);

    /// <summary>Writes a quad for every picture that it may come to show, so that those can be prepared.</summary>
    protected internal virtual void PaintAhead(QuadList quads) => Paint(quads);
}

/// <summary>
/// A component beside a graphic that edits its quads before they are drawn: outline, gradient, underline.
/// </summary>
public interface IQuadEffect
{
    void Edit(QuadList quads);
}
