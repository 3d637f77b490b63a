namespace LumoGame;

/// <summary>Tells who adds and removes through its own operations.</summary>
[StandsReady]
public sealed class ObservableList<T> : List<T>
{
    public ObservableList() { }

    public ObservableList(int capacity) : base(capacity) { }

    /// <summary>Called before the item is in the list.</summary>
    public Action<T>? OnAdd { get; set; }

    /// <summary>Called after the item has left.</summary>
    public Action<T>? OnRemove { get; set; }

    public new void Add(T item)
    {
        OnAdd?.Invoke(item);
        base.Add(item);
    }

    public new bool Remove(T item)
    {
        var removed = base.Remove(item);
        if (removed) OnRemove?.Invoke(item);
        return removed;
    }

    public void AddWithoutAction(T item) => base.Add(item);

    public bool RemoveWithoutAction(T item) => base.Remove(item);
}
