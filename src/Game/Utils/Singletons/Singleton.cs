namespace LumoGame;

/// <summary>A plain manager, one per game, made on first use.</summary>
public abstract class Singleton<T> where T : class, new()
{
    private static readonly PerGame<T?> s_instance = new();

    public static T Instance => s_instance.Value ?? CreateInstance();

    public static T CreateInstance() => s_instance.Value ??= new T();

    public static void DestroyInstance() => s_instance.Value = null;

    public static bool HasInstance() => s_instance.Value is not null;
}
