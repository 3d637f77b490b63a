namespace LumoGame;

/// <summary>
/// Finds the classes by which features plug into something, so that no central list has to name them.
/// </summary>
public static class PlugIns
{
    /// <summary>One new object of every class of the game that is a T, in the order of their names.</summary>
    public static IReadOnlyList<T> Make<T>() =>
    [
        .. typeof(PlugIns).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
            .OrderBy(type => type.Name, StringComparer.Ordinal)
            .Select(type => (T)Activator.CreateInstance(type)!),
    ];
}
