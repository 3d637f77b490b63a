using System.Runtime.CompilerServices;

namespace MatchGame.Common;

/// <summary>
/// One pool for each row of a table of templates. A pool comes into being when it is first asked for.
/// </summary>
public abstract class PoolTable(string table) : Component
{
    private readonly Dictionary<string, ObjectPool?> pools = [];

    public IEnumerable<string> Names => Node.App.Templates.Rows(table);

    public ObjectPool this[string name] =>
        Find(name) ?? throw new KeyNotFoundException($"{table} has no row \"{name}\".");

    /// <summary>The pool of a row, or none when there is no such row.</summary>
    public ObjectPool? Find(string? name)
    {
        if (name is null) return null;
        return pools.TryGetValue(name, out var pool) ? pool : pools[name] = Create(name);
    }

    /// <summary>Takes back everything that is lent.</summary>
    public void Reset()
    {
        foreach (var pool in Node.FindAll<ObjectPool>(withHidden: true)) pool.Reset();
    }

    /// <summary>The pool that is named like the property that asks.</summary>
    protected ObjectPool Pool([CallerMemberName] string name = "") => this[name];

    protected static string[] ByColor(Func<CandyColor, string> name) =>
        Array.ConvertAll(Enum.GetValues<CandyColor>(), name.Invoke);

    private ObjectPool? Create(string name)
    {
        if (!Names.Contains(name)) return null;
        var pool = new ObjectPool { template = $"{table}/{name}" };
        new Node(name, Node).Attach(pool);
        return pool;
    }
}

public static class PoolExtensions
{
    /// <summary>Shows an effect at a place in the world.</summary>
    public static Node Play(this ObjectPool pool, Vector2 at)
    {
        var effect = pool.GetObject();
        effect.WorldPosition = at;
        return effect;
    }

    /// <summary>The same for a kind that may have no effect.</summary>
    public static void TryPlay(this ObjectPool? pool, Vector2 at)
    {
        if (pool.Alive()) pool.Play(at);
    }
}
