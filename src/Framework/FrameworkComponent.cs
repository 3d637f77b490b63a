namespace Framework;

/// <summary>A manager that lives as long as the game and is reached through the game's entry object.</summary>
public abstract class FrameworkComponent : Component
{
    private static readonly PerGame<Managers> Known = new(() => new Managers(App.Current));

    protected override void OnCreated() => Known.Value.Add(this);

    protected override void OnDestroyed() => Known.Value.Remove(this);

    /// <summary>Once a frame, after the components' own updates.</summary>
    protected internal virtual void Tick(float elapse, float realElapse) { }

    /// <summary>The running game's manager of that class, or null before it exists.</summary>
    public static T? Of<T>() where T : FrameworkComponent => Known.Value.Get<T>();
}

/// <summary>A misuse of a manager, or something it was given that it can't use.</summary>
public sealed class FrameworkException(string message, Exception? inner = null) : Exception(message, inner);
