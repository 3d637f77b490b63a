using System.Reflection;

namespace LumoGame;

/// <summary>
/// A manager that nobody else can construct: one per game, made under a lock through its hidden constructor.
/// </summary>
public abstract class TSingleton<T> where T : class
{
    private static readonly PerGame<T?> _instance = new();
    private static readonly Lock initLock = new();

    public static T Instance
    {
        get
        {
            lock (initLock) return _instance.Value ??= Create();
        }
    }

    private static T Create()
    {
        if (typeof(T).GetConstructors(BindingFlags.Instance | BindingFlags.Public).Length > 0)
            throw new InvalidOperationException(
                $"{typeof(T).Name} has at least one accesible ctor "
                + "making it impossible to enforce singleton behaviour");
        return (T)Activator.CreateInstance(typeof(T), nonPublic: true)!;
    }
}
