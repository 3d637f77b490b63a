namespace LumoGame;

/// <summary>Paths and searches in the tree of nodes.</summary>
[StandsReady]
public static class TransformExtension
{
    /// <summary>The names from the root down to the node.</summary>
    public static bool TryGetPath(this Node? transform, [NotNullWhen(true)] out string? path) =>
        (path = transform.OrNone()?.Path) is not null;

    /// <summary>The names below one node down to another; on request with the upper one's in front.</summary>
    public static bool TryGetPathUntil(this Node? transform, Node? until, [NotNullWhen(true)] out string? path,
        bool includeUntil = false)
    {
        path = null;
        if (!transform.Alive() || !until.Alive() || !transform.IsUnder(until)) return false;
        var names = new List<string>();
        for (var node = transform; node != until; node = node.Parent!) names.Insert(0, node.Name);
        if (includeUntil || names.Count == 0) names.Insert(0, until.Name);
        path = string.Join('/', names);
        return true;
    }

    public static bool TryFind(this Node transform, string path, [NotNullWhen(true)] out Node? result) =>
        (result = transform.Child(path)) is not null;

    /// <summary>The first node of that name under this one, each subtree searched to its end before the next.</summary>
    public static Node? FindFirstInDeep(this Node transform, string name) =>
        transform.Tree().Skip(1).FirstOrDefault(node => node.Name == name);
}

[StandsReady]
public static class GameObjectExtension
{
    /// <summary>Adds the node and all under it, parents first.</summary>
    public static void GetAllChilds(this Node? gameObject, List<Node> childs)
    {
        if (gameObject.Alive()) childs.AddRange(gameObject.Tree());
    }

    public static bool TryGetComponentInChilds<T>(this Node gameObject, [NotNullWhen(true)] out T? component)
        where T : class =>
        gameObject.TryGetFirstChildComponent(out component);
}
