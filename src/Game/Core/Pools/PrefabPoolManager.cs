namespace LumoGame;

/// <summary>
/// Holds the large objects of the home and story scenes: one character, a second one, a room; and pools of smaller
/// ones.
/// </summary>
public sealed partial class PrefabPoolManager : Component
{
    private static readonly PerGame<PrefabPoolManager?> instance = new();

    private readonly Dictionary<int, string> characterPathDic = [];
    private readonly Slot main = new(), second = new(), homeBg = new();
    private bool m_IsInitPrefabPool;

    private sealed class Slot
    {
        public int AssetId;
        public Node? Object;

        public void Empty()
        {
            if (Object.Alive()) Object.Destroy();
            Object = null;
        }
    }

    /// <summary>The manager, made on first use.</summary>
    public static PrefabPoolManager Instance
    {
        get
        {
            if (instance.Value is not { IsDestroyed: false })
                new Node(nameof(PrefabPoolManager)).Add<PrefabPoolManager>();
            return instance.Value!;
        }
    }

    protected override void OnCreated() => instance.Value = this;

    public void Init()
    {
        if (m_IsInitPrefabPool) return;
        m_IsInitPrefabPool = true;
        foreach (var row in GameEntry.DataTable.Rows<DRCharacters>())
            characterPathDic.TryAdd(row.PrefabID, row.PrefabPath);
    }

    /// <summary>Shows a template in the main or the second place. The second character leaves at every call.</summary>
    public PoolPrefabBase? SpawnObj(int assetId, bool second)
    {
        this.second.Empty();
        return Show(second ? this.second : main, assetId);
    }

    /// <summary>Shows a template as the room behind the characters.</summary>
    public PoolPrefabBase? SpawnHomeObj(int assetId) => Show(homeBg, assetId);

    public void DestoryHomeBgAssetObj()
    {
        if (!homeBg.Object.Alive()) return;
        homeBg.Empty();
        homeBg.AssetId = -1;
    }

    /// <summary>Hides what stands in a place; it is kept for the next time.</summary>
    public void Despawn(PoolPrefabBase inst, bool homeBg, bool second)
    {
        if (Pools.TryGetValue(inst.AssetId, out var pool)) pool.Delete(inst, this, Node);
        var slot = homeBg ? this.homeBg : second ? this.second : main;
        if (!slot.Object.Alive()) return;
        slot.Object.Active = false;
        slot.Object.Get<PoolPrefabBase>()?.OnDeSpawn(this);
    }

    private PoolPrefabBase? Show(Slot slot, int assetId)
    {
        if (assetId != slot.AssetId || !slot.Object.Alive())
        {
            if (Template(assetId) is not { } template) return null;
            Place(slot, assetId, template);
        }
        slot.Object!.Active = true;
        if (slot.Object.Get<PoolPrefabBase>() is not { } shown) return null;
        shown.OnSpawn(this);
        return shown;
    }

    private void Place(Slot slot, int assetId, Node template)
    {
        slot.Empty();
        slot.Object = GameEntry.Resource.Instantiate(template, Node);
        slot.AssetId = assetId;
    }

    private Node? Template(int assetId)
    {
        var path = characterPathDic.GetValueOrDefault(assetId, "");
        var template = path.Length > 0 ? AssetUtility.LoadGameobjecSync(path) : null;
        if (!template.Alive()) Log.Error($"There is no character template {assetId} at \"{path}\".");
        return template;
    }
}
