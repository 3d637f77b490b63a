namespace Engine;

/// <summary>Places the children of its node. Subclasses measure and arrange one axis at a time.</summary>
public abstract class LayoutGroup : Component, ILayoutElement
{
    private readonly List<Node> items = [];
    private Padding padding;
    private TextAlign align;
    private bool reversed;
    private Vector2 min, preferred, flexible;

    public Padding Padding { get => padding; set => Set(ref padding, value); }

    /// <summary>Where the children stand when there is more room than they need.</summary>
    public TextAlign Align { get => align; set => Set(ref align, value); }

    /// <summary>The last child comes first.</summary>
    public bool Reversed { get => reversed; set => Set(ref reversed, value); }

    /// <summary>The children that are shown and have not opted out, in the order of their places.</summary>
    protected internal IReadOnlyList<Node> Items => items;

    public virtual int LayoutRank => 0;

    public virtual float MinSize(Axis axis) => min.Along(axis);

    public virtual float PreferredSize(Axis axis) => preferred.Along(axis);

    public virtual float FlexibleSize(Axis axis) => flexible.Along(axis);

    /// <summary>Whether the group decides how large its children are on that axis.</summary>
    protected internal virtual bool SizesItems(Axis axis) => false;

    /// <summary>Works out what the whole group asks for, and tells it by <see cref="Ask"/>.</summary>
    protected abstract void Measure(Axis axis);

    /// <summary>Puts every item into its place by <see cref="Place"/>.</summary>
    protected internal abstract void Arrange(Axis axis);

    internal void MeasureItems(Axis axis)
    {
        items.Clear();
        for (var i = 0; i < Node.ChildCount; i++)
            if (Node[i] is { ActiveInTree: true } child && !child.LeavesLayout()) items.Add(child);
        if (reversed) items.Reverse();
        for (var i = 0; i < items.Count; i++) LayoutQueue.Measure(items[i], axis);
        Measure(axis);
    }

    protected void Ask(Axis axis, float least, float wanted, float share = -1)
    {
        min = min.With(axis, least);
        preferred = preferred.With(axis, wanted);
        flexible = flexible.With(axis, share);
    }

    /// <summary>Puts an item at a distance from the left or top edge, with a size or its own.</summary>
    protected static void Place(Node item, Axis axis, float start, float? size = null)
    {
        var length = size ?? item.Size.Along(axis);
        var edge = axis == Axis.Horizontal ? 0 : 1;
        item.SetAnchors(item.AnchorMin.With(axis, edge), item.AnchorMax.With(axis, edge));
        item.SetSize(axis, length);
        var pivot = item.Pivot.Along(axis);
        item.AnchoredPosition = item.AnchoredPosition.With(axis,
            axis == Axis.Horizontal ? start + length * pivot : -start - length * (1 - pivot));
    }

    /// <summary>
    /// The share of spare room that stays before the items: 0 at the left or top, 1 at the other end.
    /// </summary>
    protected float SpareBefore(Axis axis) => .5f * (axis == Axis.Horizontal ? (int)align % 3 : (int)align / 3);

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Changed();
    }

    /// <summary>The group has to be laid out again.</summary>
    protected void Changed()
    {
        if (Node.Alive()) Node.LayoutChanged();
    }

    protected internal override void OnEnabled() => Changed();

    protected internal override void OnDisabled() => Changed();
}
