namespace Engine;

/// <summary>
/// An ordered list that may change while it is walked: what leaves is skipped, what enters waits for the next walk.
/// </summary>
internal sealed class WalkList<T> where T : class
{
    private readonly List<T?> items = [];
    private readonly Dictionary<T, int> places = new(ReferenceEqualityComparer.Instance);
    private int walking, holes;

    public int Count => places.Count;

    public void Add(T item)
    {
        if (!places.TryAdd(item, items.Count)) return;
        items.Add(item);
    }

    public void Remove(T item)
    {
        if (!places.Remove(item, out var place)) return;
        items[place] = null;
        holes++;
        if (walking == 0 && holes > 32 && holes > items.Count / 2) Close();
    }

    public bool Any<TArgument>(TArgument argument, Func<T, TArgument, bool> fits)
    {
        foreach (var item in items)
            if (item is not null && fits(item, argument)) return true;
        return false;
    }

    /// <summary>Calls with every item; one that answers false leaves the list.</summary>
    public void Walk(Func<T, bool> call)
    {
        walking++;
        for (int i = 0, count = items.Count; i < count; i++)
            if (items[i] is { } item && !call(item)) Remove(item);
        if (--walking == 0 && holes > 0) Close();
    }

    /// <summary>Takes every item out and calls with it, those that enter meanwhile included.</summary>
    public void Drain(Action<T> call)
    {
        if (places.Count == 0) return;
        walking++;
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i] is not { } item) continue;
            Remove(item);
            call(item);
        }
        if (--walking == 0) Close();
    }

    private void Close()
    {
        var next = 0;
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i] is not { } item) continue;
            places[item] = next;
            items[next++] = item;
        }
        items.RemoveRange(next, items.Count - next);
        holes = 0;
    }
}
