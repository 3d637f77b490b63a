/*
 * Searches the assemblies loaded at the moment of the call, anew each time, for types assignable
 * to a given interface or base class; abstract types count, the given type itself doesn't.
 */
namespace LumoGame;

[StandsReady]
public static class AssemblyUtils
{
    /// <summary>Every type of the program that implements an interface.</summary>
    public static Type[] GetTypesImplementInterface(Type interfaceType) =>
        [.. AppDomain.CurrentDomain.GetAssemblies().SelectMany(static assembly => assembly.GetTypes())
            .Where(type => type != interfaceType && interfaceType.IsAssignableFrom(type))];
}

[StandsReady]
public static class ReflectionUtils
{
    public static Type[] GetAllDerivedTypes(Type baseType) => AssemblyUtils.GetTypesImplementInterface(baseType);
}
