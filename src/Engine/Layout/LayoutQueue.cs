namespace Engine;

/// <summary>Remembers which layouts are out of date, and brings them up to date on demand or before drawing.</summary>
public sealed class LayoutQueue(App app)
{
    // Sizes settle in one or two rounds; a component that changes its mind each time must not stop the frame.
    private const int MostRounds = 8;

    private static readonly Comparison<(int Depth, Node Node)> OuterFirst =
        static (a, b) => a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Node.Id.CompareTo(b.Node.Id);

    private readonly HashSet<Node> changed = [];
    private List<(int Depth, Node Node)>? spare;

    internal void Changed(Node node) => changed.Add(node);

    /// <summary>Makes every size and place around the node and under it final, now.</summary>
    public void Rebuild(Node node)
    {
        if (!node.Alive() || !node.ActiveInTree) return;
        var top = TopOf(node);
        LayTree(top);
        Settle(top);
    }

    /// <summary>Brings all that changed up to date, and touches nothing else.</summary>
    public void RebuildAll()
    {
        if (changed.Count == 0) return;
        Settle(null);
        changed.Clear();
    }

    /// <summary>Learns anew what the node's groups ask for, without placing anything.</summary>
    internal static void Measure(Node node, Axis axis)
    {
        if (node.ActiveGroup() is { } group) group.MeasureItems(axis);
        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is LayoutFitter { ActiveAndEnabled: true } fitter
                && !(node.GroupAbove() is { } above && above.SizesItems(axis)))
                fitter.Fit(axis);
    }

    private void Settle(Node? under)
    {
        var tops = spare ?? [];
        spare = null;
        for (var round = 0; round < MostRounds && Take(under, tops); round++)
        {
            Node? last = null;
            foreach (var (_, top) in tops)
            {
                if (top != last) TryLay(top);
                last = top;
            }
            tops.Clear();
        }
        spare = tops;
    }

    /// <summary>Moves what changed out of the set, as the outermost nodes whose layout it touches.</summary>
    private bool Take(Node? under, List<(int Depth, Node Node)> tops)
    {
        foreach (var node in changed)
        {
            if (under.Alive() && !node.IsUnder(under)) continue;
            changed.Remove(node);
            if (node.IsDestroyed) continue;
            var top = TopOf(node);
            if (top.ActiveInTree && HasLayout(top)) tops.Add((DepthOf(top), top));
        }
        tops.Sort(OuterFirst);
        return tops.Count > 0;
    }

    private void LayTree(Node node)
    {
        if (!node.ActiveInTree) return;
        if (HasLayout(node) && !node.GroupAbove().Alive()) TryLay(node);
        for (var i = 0; i < node.ChildCount; i++) LayTree(node[i]);
    }

    private void TryLay(Node top)
    {
        try
        {
            Lay(top);
        }
        catch (Exception e)
        {
            app.Report(top.Get<LayoutGroup>(), e);
        }
    }

    /// <summary>Widths first, since the height of a text follows from its width.</summary>
    private static void Lay(Node top)
    {
        Measure(top, Axis.Horizontal);
        Arrange(top, Axis.Horizontal);
        Measure(top, Axis.Vertical);
        Arrange(top, Axis.Vertical);
    }

    private static void Arrange(Node node, Axis axis)
    {
        if (node.ActiveGroup() is not { } group) return;
        group.Arrange(axis);
        for (var i = 0; i < group.Items.Count; i++) Arrange(group.Items[i], axis);
    }

    private static Node TopOf(Node node)
    {
        while (node.GroupAbove() is { } group) node = group.Node;
        return node;
    }

    private static bool HasLayout(Node node)
    {
        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is LayoutGroup or LayoutFitter) return true;
        return false;
    }

    private static int DepthOf(Node node)
    {
        var depth = 0;
        for (var above = node.Parent; above.Alive(); above = above.Parent) depth++;
        return depth;
    }
}
