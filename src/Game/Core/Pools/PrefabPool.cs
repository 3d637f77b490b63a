/*
 * Lends out copies of a template and takes them back, so that they can be used again. Initialize
 * makes the first copies, New moves one from Free to Used or makes another when none is free, and
 * Delete moves it back. The hooks OnInit, OnSpawn and OnDeSpawn run on the copy at these steps.
 */
namespace LumoGame;

/// <summary>Copies of one template, free or in use.</summary>
public sealed class PrefabPool
{
    public PoolPrefabBase? PrefabSource;
    public int Count = 10;

    public List<PoolPrefabBase> Free { get; private set; } = [];

    public List<PoolPrefabBase> Used { get; private set; } = [];

    public int FreeCount => Free.Count;

    public int UsedCount => Used.Count;

    public int TotalCount => UsedCount + FreeCount;

    public bool Initialize(Node root, PrefabPoolManager ppm, bool keepAsPrefabSource) =>
        Initialize(PrefabSource, Count, root, ppm, keepAsPrefabSource);

    public bool Initialize(PoolPrefabBase? ppb, int count, Node root, PrefabPoolManager ppm, bool keepAsPrefabSource)
    {
        PrefabSource = ppb;
        // Without a living template nothing is built, and false tells the caller not to register
        // the pool.
        if (!ppb.Alive()) return false;
        Free = [];
        Used = [];
        for (var i = 0; i < count; i++) Free.Add(Copy(ppb, root, ppm));
        if (keepAsPrefabSource) ppb.Node.SetParent(root);
        return true;
    }

    public PoolPrefabBase New(PrefabPoolManager ppm)
    {
        PoolPrefabBase made;
        if (Free.Count > 0)
        {
            // Taken from the end, where removal shifts no other entry; the object that came back
            // last goes out first.
            made = Free[^1];
            Free.RemoveAt(Free.Count - 1);
        }
        else if (PrefabSource.Alive()) made = Copy(PrefabSource, ppm.Node.Parent, ppm);
        else throw new InvalidOperationException("Pool PrefabSource is null");
        Used.Add(made);
        made.OnSpawn(ppm);
        return made;
    }

    /// <summary>Takes an object back; one that is back already stays as it is.</summary>
    public void Delete(PoolPrefabBase inst, PrefabPoolManager ppm, Node root)
    {
        // Remove finds nothing for an object that is already back or belongs elsewhere. Without
        // this exit it could stand in Free twice and be lent to two users at once.
        if (!Used.Remove(inst)) return;
        inst.OnDeSpawn(ppm);
        Free.Add(inst);
        inst.Node.SetParent(root);
    }

    public void Purge()
    {
        // Objects in use are left alone and can still come back through Delete.
        foreach (var free in Free) free.Node.Destroy();
        Free.Clear();
    }

    public override string ToString() =>
        $"{(PrefabSource.Alive() ? PrefabSource.Name : "none")} T{TotalCount}-U{UsedCount}:F{FreeCount}";

    private static PoolPrefabBase Copy(PoolPrefabBase source, Node? parent, PrefabPoolManager ppm)
    {
        var copy = source.Node.Copy(parent).Get<PoolPrefabBase>()!;
        // Runs once for each copy, before it is free or lent; activatable objects hide themselves
        // here.
        copy.OnInit(ppm);
        return copy;
    }
}
