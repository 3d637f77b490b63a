namespace Engine;

/// <summary>
/// Points the settings of components at objects: by the paths that a layout gives, or by equal names.
/// </summary>
internal sealed class LayoutBinder(Templates templates)
{
    /// <summary>Nested templates have bound themselves; a search by name stops at them.</summary>
    public HashSet<Node> Nested { get; } = [];

    /// <summary>
    /// The object or list behind "Panel/Title", "Star*", ".", "../Tabs", "@Template" or several of them with commas.
    /// </summary>
    public object Follow(Node from, Setting setting, string paths)
    {
        var found = new List<EngineObject>();
        foreach (var path in paths.Split(',', StringSplitOptions.TrimEntries))
        {
            var nodes = Nodes(from, path).ToArray();
            if (nodes.Length == 0) throw new FormatException($"there is no object \"{path}\"");
            found.AddRange(nodes.Select(node => As(node, setting.ItemType)
                ?? throw new FormatException($"\"{path}\" has no {setting.ItemType.Name}")));
        }
        return setting.IsMany ? setting.Pack(found) : found[0];
    }

    /// <summary>What is named like the setting, or none.</summary>
    public object? ByName(Node from, Setting setting)
    {
        var named = Below(from, stopAtNested: true)
            .Where(node => node.Name.Equals(setting.Name, StringComparison.OrdinalIgnoreCase)).ToArray();
        if (!setting.IsMany)
            return named.Select(node => As(node, setting.ItemType)).FirstOrDefault(thing => thing is not null);
        if (named is [{ ChildCount: > 0 } group]
            && (setting.ItemType == typeof(Node) || As(group, setting.ItemType) is null))
            named = [.. group.Children];
        var found = named.Select(node => As(node, setting.ItemType)).OfType<EngineObject>().ToList();
        return found.Count > 0 ? setting.Pack(found) : null;
    }

    public IEnumerable<Node> Nodes(Node from, string path)
    {
        if (path[0] == '@') return templates.Get(path[1..]) is { } template ? [template] : [];
        var steps = path.Split('/');
        IEnumerable<Node> nodes = [from];
        for (var i = 0; i < steps.Length; i++)
        {
            var (step, first) = (steps[i], i == 0 || steps[i - 1] == "..");
            nodes = step switch
            {
                "." => nodes,
                ".." => nodes.Select(node => node.Parent).OfType<Node>(),
                _ when step.EndsWith('*') => nodes.SelectMany(node => first ? Below(node) : node.Children)
                    .Where(node => node.Name.StartsWith(step[..^1], StringComparison.Ordinal)),
                _ => nodes.SelectMany(node => first ? Below(node) : node.Children)
                    .Where(node => node.Name == step).Take(1),
            };
        }
        return nodes;
    }

    /// <summary>Everything under a node, nearest levels first.</summary>
    private IEnumerable<Node> Below(Node from, bool stopAtNested = false)
    {
        var waiting = new Queue<Node>(from.Children);
        while (waiting.TryDequeue(out var node))
        {
            yield return node;
            if (stopAtNested && Nested.Contains(node)) continue;
            foreach (var child in node.Children) waiting.Enqueue(child);
        }
    }

    private static EngineObject? As(Node node, Type type)
    {
        if (type == typeof(Node)) return node;
        foreach (var component in node.Components)
            if (type.IsInstanceOfType(component)) return component;
        return null;
    }
}
