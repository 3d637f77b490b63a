namespace LumoGame;

public sealed partial class PrefabPoolManager
{
    private int HashKeyIndex = int.MinValue;

    public Dictionary<int, PrefabPool> Pools { get; } = [];

    /// <summary>A free object of the pool, or none when there is no such pool.</summary>
    public PoolPrefabBase? Spawn(int assetId) => Pools.TryGetValue(assetId, out var pool) ? pool.New(this) : null;

    public bool IsInPool(int assetId) => Pools.ContainsKey(assetId);

    /// <summary>True when the template's id was taken and it got another one.</summary>
    public bool CreatePool(PoolPrefabBase ppb, int poolSize, bool keepAsPrefabSource)
    {
        var renamed = false;
        for (; Pools.ContainsKey(ppb.AssetId); renamed = true) ppb.AssetId = ++HashKeyIndex;
        var pool = new PrefabPool();
        if (pool.Initialize(ppb, poolSize, Node, this, keepAsPrefabSource)) Pools.Add(ppb.AssetId, pool);
        return renamed;
    }

    public int GetTotalCount() => Pools.Values.Sum(p => p.TotalCount);

    public void Purge()
    {
        foreach (var pool in Pools.Values) pool.Purge();
    }

    public void Clear() => Pools.Clear();
}
