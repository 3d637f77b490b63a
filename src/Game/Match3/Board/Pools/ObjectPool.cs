namespace MatchGame.Core;

/// <summary>Lends copies of one template and takes them back. They stay its children and are never destroyed.</summary>
public sealed partial class ObjectPool : Component
{
    private readonly Stack<PooledObject> instances = new();
    private readonly HashSet<Node> regisetered = [];

    /// <summary>The template's name; it is first loaded when a copy is needed.</summary>
    public string template = "";

    /// <summary>Half as many are made in advance.</summary>
    public int initialSize;

    private int Stock => initialSize / 2;

    /// <summary>More copies lie idle than are made in advance.</summary>
    public bool IsPoolFull() => instances.Count > Stock;

    protected override void OnStarted()
    {
        while (Node.ChildCount < Stock) ReturnObject(CreateInstance().Node);
    }

    public Node GetObject()
    {
        Node.Active = true;
        var pooled = instances.TryPop(out var idle) ? idle : CreateInstance();
        pooled.Lend();
        return pooled.Node;
    }

    public T Take<T>() where T : class =>
        GetObject().Get<T>() ?? throw new InvalidOperationException($"{template} is no {typeof(T).Name}.");

    /// <summary>Only hides it, since its last user may still read it. A second return does nothing.</summary>
    public void ReturnObject(Node node)
    {
        if (node.Get<PooledObject>() is { isInpool: false } pooled)
        {
            pooled.isInpool = true;
            instances.Push(pooled);
        }
        regisetered.Remove(node);
        node.Active = false;
    }

    /// <summary>Takes back all that is lent.</summary>
    public void Reset()
    {
        for (var i = Node.ChildCount - 1; i >= 0; i--) ReturnObject(Node[i]);
    }

    public void RegisterActiveObject(Node node) => regisetered.Add(node);

    public bool FindInRegisterActive(Func<Node, bool> predicate) => regisetered.Any(predicate);

    private PooledObject CreateInstance()
    {
        var pooled = App.Current.Templates.Make(template, Node).Add<PooledObject>();
        pooled.pool = this;
        return pooled;
    }
}
