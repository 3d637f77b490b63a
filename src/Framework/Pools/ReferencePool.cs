namespace Framework;

/// <summary>A record that is used again and again; it is emptied on its way back.</summary>
public interface IReference
{
    void Clear();
}

/// <summary>Keeps emptied records for their next use.</summary>
public static class ReferencePool
{
    private static readonly PerGame<Dictionary<Type, Stack<IReference>>> Shelves = new(() => []);

    public static T Acquire<T>() where T : class, IReference, new() =>
        Shelves.Value.TryGetValue(typeof(T), out var shelf) && shelf.TryPop(out var used) ? (T)used : new T();

    public static void Release(IReference reference)
    {
        reference.Clear();
        var shelves = Shelves.Value;
        if (!shelves.TryGetValue(reference.GetType(), out var shelf))
            shelves[reference.GetType()] = shelf = new Stack<IReference>();
        if (!shelf.Contains(reference)) shelf.Push(reference);
    }
}
