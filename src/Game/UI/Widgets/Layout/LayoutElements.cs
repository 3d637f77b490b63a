namespace LumoGame;

/// <summary>A layout element that lets text and pictures grow only so far.</summary>
public class LayoutElementPro : LayoutElement
{
    /// <summary>No limit unless above 0.</summary>
    public float maxWidth = -1, maxHeight = -1;

    public override float PreferredSize(Axis axis)
    {
        var (limit, wanted) = (Limit(axis), 0f);
        foreach (var component in Node.Components)
            if (component != this && component is ILayoutElement element && component.ActiveAndEnabled) wanted = MathF.Max(wanted, element.PreferredSize(axis));
        return limit > 0 && wanted > limit ? limit : base.PreferredSize(axis);
    }

    protected float Limit(Axis axis) => axis == Axis.Horizontal ? maxWidth : maxHeight;
}

/// <summary>As large as another element wants to be.</summary>
public sealed class LinkLayoutElement : LayoutElementPro
{
    public Node? m_linkTarget;

    public override float PreferredSize(Axis axis)
    {
        if (!m_linkTarget.Alive()) return base.PreferredSize(axis);
        var (limit, wanted) = (Limit(axis), m_linkTarget.PreferredSize(axis));
        return limit > 0 ? MathF.Min(limit, wanted) : wanted;
    }
}

/// <summary>Children in a row that rises to its middle and sinks again.</summary>
public sealed class ArithmeticLayoutGroup : LayoutGroup
{
    public float offset = 10, spacing = 10, childWidth = 60, childHeight = 60;

    protected override void Measure(Axis axis)
    {
        var length = axis == Axis.Vertical ? childHeight : Items.Count * (childWidth + spacing) - spacing;
        Ask(axis, MathF.Max(0, length), MathF.Max(0, length), 0);
    }

    protected override void Arrange(Axis axis)
    {
        var drop = 0f;
        for (var i = 0; i < Items.Count; i++)
        {
            if (axis == Axis.Horizontal) Place(Items[i], axis, i * (childWidth + spacing), childWidth);
            else Place(Items[i], axis, drop, childHeight);
            drop += i < Items.Count / 2 ? -offset : offset;
        }
    }
}

/// <summary>Makes the sizes under it final as soon as it is shown.</summary>
public sealed class RebuildLayoutOnEnable : Component
{
    protected override void OnEnabled() => Node.RebuildLayout();
}
