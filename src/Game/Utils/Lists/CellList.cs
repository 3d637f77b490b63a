namespace LumoGame;

/// <summary>
/// Interface cells that are copied from one template under one parent. The first <see cref="Count"/> of them are in
/// use.
/// </summary>
public abstract class CellList<T> : IEnumerable<T> where T : Component
{
    public T? prefab;
    public Node? parent;

    /// <summary>Every cell, those in use first; none before the list is bound.</summary>
    protected List<T>? slots;

    public int Count { get; protected set; }

    /// <summary>Binds the list to its template and parent; the cells that it had are forgotten.</summary>
    public virtual void Init(T prefab, Node parent, bool hidePrefab = true)
    {
        this.prefab = prefab;
        this.parent = parent;
        slots = [];
        if (hidePrefab) prefab.Node.Active = false;
    }

    /// <summary>Shows exactly so many cells. Spare ones are hidden and kept.</summary>
    public virtual void SetCount(int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        slots!.RemoveAll(static slot => !slot.Alive());
        while (slots.Count < count) slots.Add(Create());
        for (var i = 0; i < slots.Count; i++) slots[i].Node.Active = i < count;
        Count = count;
    }

    protected T Create()
    {
        if (!prefab.Alive()) throw new InvalidOperationException($"{GetType().Name} has no template to copy.");
        var node = prefab.Node.Copy(parent);
        (node.WorldPosition, node.WorldAngle) = (Vector2.Zero, 0);
        return node.Get<T>()!;
    }

    protected T? At(int index) => index >= 0 && index < slots?.Count ? slots[index] : null;

    public IEnumerator<T> GetEnumerator()
    {
        for (var i = 0; i < Count; i++) yield return slots![i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
