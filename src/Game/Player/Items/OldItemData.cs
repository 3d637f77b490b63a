namespace LumoGame;

/// <summary>An item as the server's configurations name it.</summary>
public sealed class OldItemData
{
    /// <summary>Stands for one of <see cref="random_ids"/>.</summary>
    public const int RandomId = 999;

    public int id, num;
    public List<int>? random_ids;

    private int? _cachedId;

    public OldItemData() { }

    public OldItemData(OldItemData other)
    {
        id = other.id;
        num = other.num;
    }

    /// <summary>The item that is meant. A random one is drawn once; without candidates it is -1.</summary>
    public int RealId
    {
        get
        {
            if (id != RandomId) return id;
            return random_ids is { Count: > 0 } ? _cachedId ??= random_ids.RandomOne() : -1;
        }
    }

    public DRItem? DRItem => ItemManager.Instance.GetItem(RealId);

    public string StyleNum => DRItem is { } row ? ItemUtils.GetStyleNum(row, num) : "";

    public string BannerStyleNum => DRItem is { } row ? ItemUtils.GetBannerStyleNum(row, num) : "";

    /// <summary>By group, then by priority.</summary>
    public static int Sort(OldItemData a, OldItemData b) => DRExcelExtend.SortServerItemData(a.DRItem, b.DRItem);

    public void ClearCachedId() => _cachedId = null;

    public RewardItem ToRewardItem() => new(RealId, num);
}

/// <summary>A bundle of gifts as the server names it; its number is a duration in seconds.</summary>
[StandsReady]
public sealed class ServerItemCollectionData
{
    public int gift_id, num;
    public List<OldItemData> prizes = [];

    public DRItemCollection? DRItemCollection => GameEntry.DataTable.Row<DRItemCollection>(gift_id);

    public string GetDuration() => ItemUtils.GetDurationTxt(num);
}
