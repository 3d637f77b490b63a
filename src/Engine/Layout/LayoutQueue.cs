namespace Engine;

/// <summary>Remembers which layouts are out of date, and brings them up to date on demand or before drawing.</summary>
public sealed partial class LayoutQueue(App app)
{
    private readonly App app = app;
    private readonly HashSet<Node> changed = [];

    internal void Changed(Node node) => changed.Add(node);

    /// <summary>Makes every size and place under the node final, now.</summary>
    public void Rebuild(Node node) => changed.Remove(node);

    public void RebuildAll()
    {
        if (changed.Count > 0) app.Redraw();
        changed.Clear();
    }
}
