using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Finds component classes by their names in every assembly that knows the engine.</summary>
internal sealed class ComponentNames
{
    private static readonly ConcurrentDictionary<Assembly, ILookup<string, Type>> Known = new();

    private readonly Dictionary<string, Type[]> asked = [];

    /// <summary>
    /// The classes that a name can mean. It may begin with their namespace or outer class; a bare name means a nested
    /// class only where no other has it.
    /// </summary>
    public Type[] Find(string name) =>
        asked.TryGetValue(name, out var classes) ? classes : asked[name] = Search(name);

    /// <summary>The bare names of all that were looked through.</summary>
    public static IEnumerable<string> All =>
        Known.Values.SelectMany(static classes => classes.Select(static named => named.Key));

    private static Type[] Search(string name)
    {
        var bare = name[(name.LastIndexOf('.') + 1)..];
        var found = AppDomain.CurrentDomain.GetAssemblies()
            .SelectMany(assembly => Known.GetOrAdd(assembly, List)[bare])
            .Where(type => $".{FullName(type)}".EndsWith($".{name}", StringComparison.Ordinal))
            .ToArray();
        return found.All(type => type.IsNested) ? found : [.. found.Where(type => !type.IsNested)];
    }

    public static string FullName(Type type) => type.FullName!.Replace('+', '.');

    private static ILookup<string, Type> List(Assembly assembly)
    {
        var engine = typeof(ComponentNames).Assembly;
        var knowsEngine = assembly == engine
            || assembly.GetReferencedAssemblies().Any(used => used.Name == engine.GetName().Name);
        return (knowsEngine ? assembly.GetTypes() : [])
            .Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.ContainsGenericParameters)
            .ToLookup(type => type.Name);
    }
}
