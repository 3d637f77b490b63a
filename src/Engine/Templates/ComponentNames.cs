using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Finds component classes by their bare names in every assembly that knows the engine.</summary>
internal static class ComponentNames
{
    private static readonly ConcurrentDictionary<Assembly, ILookup<string, Type>> Known = new();

    /// <summary>The class, or none when there is no such name or several.</summary>
    public static Type? Find(string name)
    {
        var found = AppDomain.CurrentDomain.GetAssemblies().SelectMany(assembly => Known.GetOrAdd(assembly, List)[name]).Take(2).ToArray();
        return found is [var one] ? one : null;
    }

    private static ILookup<string, Type> List(Assembly assembly)
    {
        var engine = typeof(ComponentNames).Assembly;
        var knowsEngine = assembly == engine || assembly.GetReferencedAssemblies().Any(used => used.Name == engine.GetName().Name);
        return (knowsEngine ? assembly.GetTypes() : [])
            .Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.ContainsGenericParameters)
            .ToLookup(type => type.Name);
    }
}
