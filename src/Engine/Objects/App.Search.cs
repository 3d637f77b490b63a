namespace Engine;

public sealed partial class App
{
    /// <summary>Every shown node with that tag.</summary>
    public IEnumerable<Node> Tagged(string tag) => AllShown().Where(node => node.Tag == tag);

    /// <summary>The first shown node of that name or path, in drawing order, or none.</summary>
    public Node? Shown(string path) => AllShown(path).FirstOrDefault();

    /// <summary>Every shown node of that name or path, in drawing order.</summary>
    public IEnumerable<Node> AllShown(string path)
    {
        var (first, rest) = path.IndexOf('/') is var cut and >= 0 ? (path[..cut], path[(cut + 1)..]) : (path, null);
        foreach (var node in AllShown())
            if (node.Name == first && (rest is null ? node : node.Child(rest)) is { ActiveInTree: true } found)
                yield return found;
    }

    private IEnumerable<Node> AllShown() => Roots.SelectMany(static root => root.Tree(withHidden: false));
}
