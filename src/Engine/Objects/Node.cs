namespace Engine;

/// <summary>One object of a scene: a place in the tree, a rectangle, and its components.</summary>
public sealed partial class Node : EngineObject
{
    private readonly List<Node> children = [];
    private Node? parent;
    private bool active = true;
    private int layer;

    public Node(string name = "", Node? parent = null, bool active = true)
    {
        Name = name;
        this.active = active;
        App = App.Current;
        if (parent is null)
        {
            App.Roots.Add(this);
            RefreshActive();
        }
        else SetParent(parent, keepWorld: false);
    }

    /// <summary>The running game that this node belongs to.</summary>
    public App App { get; }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>
    /// Which cameras see the node; see <see cref="Layers"/>. On the default layer it goes with its parent.
    /// </summary>
    public int Layer
    {
        get => layer;
        set
        {
            if (layer == value) return;
            layer = value;
            App.TreeChanged();
        }
    }

    /// <summary>The layer that counts: its own, or the nearest one above.</summary>
    public int ActualLayer => layer == Layers.Default && parent is not null ? parent.ActualLayer : layer;

    public void SetLayerDeep(int value)
    {
        Layer = value;
        foreach (var child in children) child.SetLayerDeep(value);
    }

    public Node? Parent => parent;

    public Node Root => parent is null ? this : parent.Root;

    public IReadOnlyList<Node> Children => children;

    public int ChildCount => children.Count;

    public Node this[int index] => children[index];

    /// <summary>Names from the root down, for messages.</summary>
    public string Path => parent is null ? Name : parent.Path + "/" + Name;

    /// <summary>Moves the node under another one, at the end of its children; none makes it a root.</summary>
    public void SetParent(Node? newParent, bool keepWorld = true)
    {
        if (newParent == parent && parent is not null) return;
        if (newParent is not null && (newParent.IsDestroyed || newParent.IsUnder(this)))
            throw new InvalidOperationException($"{Path} can't move under {newParent.Path}.");
        var (position, angle, scale) = keepWorld ? (WorldPosition, WorldAngle, WorldScale) : default;
        Leave();
        parent = newParent;
        (parent?.children ?? App.Roots).Add(this);
        PlaceChanged();
        if (keepWorld)
        {
            WorldScale = scale;
            WorldAngle = angle;
            WorldPosition = position;
        }
        RefreshActive();
        ParentRectChanged();
        TreeChanged();
    }

    private void Leave()
    {
        if (parent is null)
        {
            App.Roots.Remove(this);
            return;
        }
        parent.children.Remove(this);
        parent.TreeChanged();
        parent = null;
    }

    public bool IsUnder(Node other)
    {
        for (var node = this; node is not null; node = node.parent)
            if (node == other) return true;
        return false;
    }

    public int SiblingIndex
    {
        get => parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (parent is null) return;
            var siblings = parent.children;
            var index = Math.Clamp(value, 0, siblings.Count - 1);
            if (siblings[index] == this) return;
            siblings.Remove(this);
            siblings.Insert(index, this);
            parent.TreeChanged();
        }
    }

    public void SetFirst() => SiblingIndex = 0;

    public void SetLast() => SiblingIndex = int.MaxValue;

    /// <summary>The first descendant on a path such as "ValueArea/Coin", hidden ones included.</summary>
    public Node? Child(string path)
    {
        var node = this;
        foreach (var part in path.Split('/'))
        {
            node = node.children.Find(c => c.Name == part);
            if (node is null) return null;
        }
        return node;
    }

    /// <summary>The first descendant of that name at any depth: a child, else branch by branch.</summary>
    public Node? Descendant(string name)
    {
        foreach (var child in children)
            if (child.Name == name) return child;
        foreach (var child in children)
            if (child.Descendant(name) is { } found) return found;
        return null;
    }

    /// <summary>The node and everything under it.</summary>
    public IEnumerable<Node> Tree(bool withHidden = true)
    {
        if (!withHidden && !ActiveInTree) yield break;
        yield return this;
        for (var i = 0; i < children.Count; i++)
            foreach (var node in children[i].Tree(withHidden))
                yield return node;
    }

    /// <summary>The node's own switch.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed) return;
            active = value;
            RefreshActive();
            TreeChanged();
        }
    }

    public bool ActiveInTree { get; private set; }

    /// <summary>Destroys the node with all under it. It counts as none when the call returns.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        Leave();
        active = false;
        RefreshActive();
        MarkDestroyed();
        TreeChanged();
    }

    public void DestroyChildren()
    {
        while (children.Count > 0 && !IsDestroyed) children[^1].Destroy();
    }

    private void MarkDestroyed()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        for (var i = children.Count - 1; i >= 0; i--) children[i].MarkDestroyed();
        for (var i = components.Count - 1; i >= 0; i--) End(components[i]);
    }

    private void TreeChanged()
    {
        LayoutChanged();
        App.TreeChanged();
    }

    public override string ToString() => Path;
}
