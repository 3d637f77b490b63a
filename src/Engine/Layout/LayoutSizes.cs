/*
 * Merges the answers of a node's enabled components into one minimum, preferred and flexible size
 * per axis, and finds the group that places a node. The Asked methods read what the components
 * report at that moment and turn a missing answer into 0 or the minimum. Only PreferredSize has
 * the node measured first, so the others depend on an earlier measuring pass.
 */
namespace Engine;

/// <summary>What the components of a node ask for, taken together.</summary>
public static class LayoutSizes
{
    private enum Part { Min, Preferred, Flexible }

    /// <summary>The size that the node's text, picture, group or layout element would like, as of now.</summary>
    public static float PreferredSize(this Node node, Axis axis)
    {
        // Groups answer from numbers kept since their last measuring, so these are renewed first.
        // Fitters run here too and may resize nodes.
        LayoutQueue.Measure(node, axis);
        return node.AskedPreferred(axis);
    }

    internal static float AskedMin(this Node node, Axis axis) => Math.Max(0, Ask(node, axis, Part.Min));

    /// <summary>
    /// Never less than the minimum, so callers can take preferred minus minimum as zero or more.
    /// </summary>
    internal static float AskedPreferred(this Node node, Axis axis) =>
        Math.Max(node.AskedMin(axis), Ask(node, axis, Part.Preferred));

    internal static float AskedFlexible(this Node node, Axis axis) => Math.Max(0, Ask(node, axis, Part.Flexible));

    internal static LayoutGroup? ActiveGroup(this Node node)
    {
        // The first enabled group in component order counts; further ones on the same node are
        // passed over.
        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is LayoutGroup { ActiveAndEnabled: true } group) return group;
        return null;
    }

    /// <summary>The group that places this node, if one does.</summary>
    internal static LayoutGroup? GroupAbove(this Node node) =>
        node.Parent is { } parent && parent.ActiveGroup() is { } group && !node.LeavesLayout() ? group : null;

    internal static bool LeavesLayout(this Node node)
    {
        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is LayoutElement { Ignored: true, ActiveAndEnabled: true }) return true;
        return false;
    }

    private static float Ask(Node node, Axis axis, Part part)
    {
        var (answer, rank) = (-1f, int.MinValue);
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not { ActiveAndEnabled: true } component
                || component is not ILayoutElement element)
                continue;
            if (element.LayoutRank < rank) continue;
            var size = part switch
            {
                Part.Min => element.MinSize(axis),
                Part.Preferred => element.PreferredSize(axis),
                _ => element.FlexibleSize(axis),
            };
            // Skipped before the rank is raised, so a silent component blocks nobody. If rank 1
            // says 50 and rank 0 says 80, the answer is 50; if rank 1 says -1, it is 80.
            if (size < 0) continue;
            answer = element.LayoutRank > rank ? size : Math.Max(answer, size);
            rank = element.LayoutRank;
        }
        return answer;
    }
}
