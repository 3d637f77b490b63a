namespace MatchGame.Core;

/// <summary>Tells which pool an object belongs to.</summary>
public sealed class PooledObject : Component
{
    public ObjectPool pool { get; internal set; } = null!;

    public bool isInpool { get; internal set; }

    /// <summary>
    /// Grows each time it is lent, so that a late call can tell that it was meant for an earlier use.
    /// </summary>
    public int Use { get; private set; }

    /// <summary>Gives an object back to its own pool.</summary>
    public static void Return(Node node)
    {
        if (node.Get<PooledObject>() is { } pooled) pooled.pool.ReturnObject(node);
    }

    internal void Lend()
    {
        Use++;
        isInpool = false;
        Node.Active = true;
    }
}

/// <summary>Goes back to its pool after it has been shown for a while.</summary>
public sealed class AutoKillPooled : AutoKill
{
    protected override void End() => PooledObject.Return(Node);
}
