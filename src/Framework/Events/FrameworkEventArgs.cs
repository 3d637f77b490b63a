namespace Framework;

/// <summary>What an event tells. Listeners copy what they keep: the record is used again after the dispatch.</summary>
public abstract class FrameworkEventArgs : EventArgs, IReference
{
    private static int lastId;

    public abstract int Id { get; }

    public abstract void Clear();

    private protected static int NextId() => Interlocked.Increment(ref lastId);
}

/// <summary>The base of one event class, which has a number of its own.</summary>
public abstract class FrameworkEventArgs<TSelf> : FrameworkEventArgs where TSelf : FrameworkEventArgs<TSelf>
{
    public static readonly int EventId = NextId();

    public sealed override int Id => EventId;
}
