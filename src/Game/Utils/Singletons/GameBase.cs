using System.Reflection;

namespace GameBase;

/// <summary>The older component singleton: takes one that stands in a scene before it makes its own.</summary>
[StandsReady]
public abstract class MonoSingleton<T> : Component where T : Component, new()
{
    private static readonly PerGame<T?> instance = new();

    public static T Instance => instance.Value ??=
        App.Current.Roots.Select(static root => root.Find<T>()).FirstOrDefault(static found => found.Alive())
        ?? new Node(typeof(T).FullName!).Add<T>();

    protected override void OnAppQuit() => instance.Value = null;
}

/// <summary>The older locked singleton: it locks only while there is no instance.</summary>
[StandsReady]
public abstract class TSingleton<T> where T : class
{
    private static readonly PerGame<T?> _instance = new();
    private static readonly Lock syslock = new();

    public static T Instance
    {
        get
        {
            if (_instance.Value is { } known) return known;
            lock (syslock) return _instance.Value ??= Create();
        }
    }

    private static T Create()
    {
        var constructor = typeof(T).GetConstructor(BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)
            ?? throw new InvalidOperationException("class must contain a private constructor");
        return (T)constructor.Invoke(null);
    }
}
