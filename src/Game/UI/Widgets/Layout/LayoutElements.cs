namespace LumoGame;

/// <summary>A layout element that lets text and pictures grow only so far.</summary>
[StandsReady]
public class LayoutElementPro : LayoutElement
{
    /// <summary>No limit unless above 0.</summary>
    public float maxWidth = -1, maxHeight = -1;

    public override float PreferredSize(Axis axis)
    {
        var limit = Limit(axis);
        return limit > 0 && this.WantedBeside(axis) > limit ? limit : base.PreferredSize(axis);
    }

    protected float Limit(Axis axis) => axis == Axis.Horizontal ? maxWidth : maxHeight;
}

/// <summary>An image that makes room for the text or picture beside it, but only so much.</summary>
[StandsReady]
public sealed class LayoutImage : Image
{
    /// <summary>No limit unless above 0.</summary>
    public float maxWidth = -1, maxHeight = -1;

    public override int LayoutRank => 1;

    public override float PreferredSize(Axis axis)
    {
        var (limit, wanted) = (axis == Axis.Horizontal ? maxWidth : maxHeight,
            MathF.Max(base.PreferredSize(axis), this.WantedBeside(axis)));
        return limit > 0 ? MathF.Min(limit, wanted) : wanted;
    }
}

/// <summary>
/// Stops its node at a largest size once it has grown there. When it is hidden it shrinks, to grow anew.
/// </summary>
[StandsReady]
public sealed class MaxLayoutElement : LayoutElementPro
{
    private const float Rest = .5f;

    public override float PreferredSize(Axis axis) =>
        Limit(axis) is > 0 and var limit && Node.Size.Along(axis) >= limit
            ? limit
            : new Vector2(PreferredWidth, PreferredHeight).Along(axis);

    protected override void OnDisabled()
    {
        if (maxWidth > 0) Node.Width = maxWidth * Rest;
        if (maxHeight > 0) Node.Height = maxHeight * Rest;
        base.OnDisabled();
    }
}

[StandsReady]
internal static class LayoutWishes
{
    /// <summary>The largest size that the other components of its node ask for.</summary>
    public static float WantedBeside(this Component asker, Axis axis)
    {
        var wanted = 0f;
        foreach (var component in asker.Node.Components)
            if (component != asker && component is ILayoutElement element && component.ActiveAndEnabled)
                wanted = MathF.Max(wanted, element.PreferredSize(axis));
        return wanted;
    }
}

/// <summary>As large as another element wants to be.</summary>
[StandsReady]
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
[StandsReady]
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
[StandsReady]
public sealed class RebuildLayoutOnEnable : Component
{
    protected override void OnEnabled() => Node.RebuildLayout();
}
