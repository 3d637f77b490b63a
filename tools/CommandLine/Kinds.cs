namespace Tools;

internal static class Kinds
{
    /// <summary>One object of every class of this program that derives from T, by class name.</summary>
    public static IReadOnlyList<T> Of<T>() =>
        [.. typeof(T).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(T)) && !type.IsAbstract)
            .OrderBy(type => type.Name, StringComparer.Ordinal).Select(type => (T)Activator.CreateInstance(type)!)];
}
