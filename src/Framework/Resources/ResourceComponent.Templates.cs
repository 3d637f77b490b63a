namespace Framework;

public sealed partial class ResourceComponent
{
    private readonly Queue<string> unread = new();

    /// <summary>
    /// Reads object templates while nobody waits for a load, so that none holds up its first use. Their pictures are
    /// left for later.
    /// </summary>
    public void ReadAhead(IEnumerable<string> templates)
    {
        foreach (var name in templates) unread.Enqueue(name);
    }

    /// <summary>A live copy of an object template, under a parent or as a root.</summary>
    public Node Instantiate(Node template, Node? parent) => template.Copy(parent, false);
}
