namespace Engine;

/// <summary>Anything that can be destroyed while others still hold it: nodes and components.</summary>
public abstract class EngineObject
{
    private static int lastId;

    /// <summary>Unique in this process, never reused.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);

    public bool IsDestroyed { get; internal set; }
}

/// <summary>The one test for "is there, and not destroyed".</summary>
public static class Life
{
    public static bool Alive([NotNullWhen(true)] this EngineObject? thing) => thing is { IsDestroyed: false };

    /// <summary>The object itself, or null once it is destroyed.</summary>
    public static T? OrNone<T>(this T? thing) where T : EngineObject => thing.Alive() ? thing : null;
}
