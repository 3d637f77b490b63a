namespace Framework;

/// <summary>A manager that lives as long as the game and is reached through the game's entry object.</summary>
public abstract class FrameworkComponent : Component
{
    private static readonly PerGame<Dictionary<Type, FrameworkComponent>> Known = new(() => []);

    protected override void OnCreated() => Known.Value[GetType()] = this;

    protected override void OnDestroyed()
    {
        if (Known.Value.GetValueOrDefault(GetType()) == this) Known.Value.Remove(GetType());
    }

    /// <summary>The running game's manager of that class, or null before it exists.</summary>
    public static T? Of<T>() where T : FrameworkComponent => Known.Value.GetValueOrDefault(typeof(T)) as T;
}

/// <summary>A misuse of a manager, or something it was given that it can't use.</summary>
public sealed class FrameworkException(string message, Exception? inner = null) : Exception(message, inner);
