using Merge;

namespace LumoGame;

/// <summary>A thing of a group in the book. The reception's souvenirs are no things of the merge board.</summary>
public readonly record struct DodOvavCollectionItemEntry(int Id, DRBrioMergeItems? Definition);

/// <summary>The kinds of customers in the book: shoppers, those of the stores, special guests.</summary>
public enum DodOvavNpcCollectionGroupType { Normal = 1, StoreRole = 2, Special = 3 }

/// <summary>The book's groups, and what was made or met of them. Each floor has things of its own; gems and tools are common to all.</summary>
public sealed class MallBook(DodOvavManager mall) : MallTopic(mall)
{
    private const int LeastLevel = 3, Souvenirs = 6, Everywhere = 0;

    private static DataTable<DRBrioMergeItems> Things => GameEntry.DataTable.Rows<DRBrioMergeItems>();

    public static DRDodOvavCollection? Find(int groupId) => GameEntry.DataTable.Row<DRDodOvavCollection>(groupId);

    /// <summary>Enters what the open stores have made and what lies on the merge board, once for saves that are older than the book.</summary>
    public override bool Ensure()
    {
        var known = Data.ClaimedCollectionItemRewardKeys.Count + Data.DiscoveredCollectionItems.Count;
        foreach (var group in Data.ClaimedCollectionRewardIds.Select(Find).OfType<DRDodOvavCollection>())
            foreach (var entry in Entries(group)) Note(Data.ClaimedCollectionItemRewardKeys, KeyOf(group, entry.Id));
        if (!Data.CollectionInitialized)
            foreach (var floorId in Data.CompletedFloorIds.Where(static id => id != DodOvavManager.ReceptionFloorId))
                foreach (var thing in Things.Where(static thing => !IsCommon(thing))) Enter(floorId, thing.Id);
        if (Data.MergeResultCollectionBackfilled || Things.Count == 0 || MergeManager.Instance.Data is not { } merge)
            return known != Data.ClaimedCollectionItemRewardKeys.Count + Data.DiscoveredCollectionItems.Count;
        if (merge.currentBoardData is { } board)
            foreach (var thingId in InSight(board).Concat(board.reserveItemIds)) Enter(board.shopId, thingId);
        return Data.CollectionInitialized = Data.MergeResultCollectionBackfilled = true;
    }

    /// <summary>Those of one tab that the player can fill by now.</summary>
    public List<DRDodOvavCollection> Groups(DodOvavCollectionType tab) =>
    [
        .. GameEntry.DataTable.Rows<DRDodOvavCollection>().Where(group => group.CollectionType == (int)tab && IsVisible(group))
            .OrderBy(static group => group.Sort).ThenBy(static group => group.Id),
    ];

    public static IReadOnlyList<DodOvavCollectionItemEntry> Entries(DRDodOvavCollection group)
    {
        if (IsReception(group)) return [.. Enumerable.Range(1, Souvenirs).Select(static id => new DodOvavCollectionItemEntry(id, null))];
        var type = TabOf(group) switch
        {
            DodOvavCollectionType.Mall => MergeItemType.A,
            DodOvavCollectionType.Material => (MergeItemType)group.SubType,
            _ => MergeItemType.Invalid,
        };
        return
        [
            .. Things.Where(thing => thing.ItemType == (int)type && IsCollected(thing)).OrderBy(static thing => thing.Level).ThenBy(static thing => thing.Id)
                .Select(static thing => new DodOvavCollectionItemEntry(thing.Id, thing)),
        ];
    }

    public static IReadOnlyList<DRDodOvavNPC> Customers(DRDodOvavCollection group) => TabOf(group) != DodOvavCollectionType.Customer ? [] :
    [
        .. GameEntry.DataTable.Rows<DRDodOvavNPC>().Where(npc => KindOf(npc) == (DodOvavNpcCollectionGroupType)group.SubType)
            .OrderBy(static npc => npc.CollectionSort).ThenBy(static npc => npc.Id),
    ];

    /// <summary>A thing has lain on a floor's board. True if it is new.</summary>
    public bool Discover(int floorId, int thingId)
    {
        if (!Enter(floorId, thingId)) return false;
        Mall.Save();
        Tell(Constant.Event.OnDodOvavCollectionChanged);
        return true;
    }

    public bool Has(DRDodOvavCollection group, int entryId) =>
        IsReception(group) ? entryId is > 0 and <= Souvenirs : Data.DiscoveredCollectionItems.Contains(KeyOf(group, entryId));

    /// <summary>For what belongs to one floor.</summary>
    public bool Has(int floorId, int thingId) => Data.DiscoveredCollectionItems.Contains(Key(floorId, thingId));

    public int Count(DRDodOvavCollection group) => Entries(group).Count(entry => Has(group, entry.Id));

    public static string KeyOf(DRDodOvavCollection group, int entryId) =>
        Key(TabOf(group) == DodOvavCollectionType.Material && (MergeItemType)group.SubType is MergeItemType.C or MergeItemType.D ? Everywhere : group.FloorID, entryId);

    /// <summary>Other shoppers have no secrets; a special guest is unknown until somebody has done something for them.</summary>
    public bool IsPortraitKnown(DRDodOvavNPC npc) => (DodOvavNpcType)npc.NpcType switch
    {
        DodOvavNpcType.Special => Topics.Guests.Affection(npc.Id) > 0,
        DodOvavNpcType.Normal => true,
        _ => Topics.People.IsUnlocked(npc),
    };

    /// <summary>Between two batches of what a store makes; 0 for a store that makes nothing, and for all else.</summary>
    public static int HoursOf(DRDodOvavCollection group) =>
        TabOf(group) == DodOvavCollectionType.Mall && FloorRows.Find(group.FloorID) is { ProductId: > 0 } floor ? Math.Max(0, floor.ProductionCycle) : 0;

    public static DodOvavCollectionType TabOf(DRDodOvavCollection group) => (DodOvavCollectionType)group.CollectionType;

    private bool IsVisible(DRDodOvavCollection group) => group.FloorID < 1
        || Topics.Floors.StateOf(FloorRows.Find(group.FloorID)) is DodOvavFloorState.Completed or DodOvavFloorState.Collecting;

    private static bool IsReception(DRDodOvavCollection group) =>
        TabOf(group) == DodOvavCollectionType.Mall && group.FloorID == DodOvavManager.ReceptionFloorId;

    private static DodOvavNpcCollectionGroupType KindOf(DRDodOvavNPC npc) => (DodOvavNpcType)npc.NpcType switch
    {
        DodOvavNpcType.Normal => DodOvavNpcCollectionGroupType.Normal,
        DodOvavNpcType.Special => DodOvavNpcCollectionGroupType.Special,
        _ => DodOvavNpcCollectionGroupType.StoreRole,
    };

    private static bool IsCommon(DRBrioMergeItems thing) => (MergeItemType)thing.ItemType is MergeItemType.C or MergeItemType.D;

    /// <summary>The first two of a store's things are too small to be sold.</summary>
    private static bool IsCollected(DRBrioMergeItems thing) =>
        (MergeItemType)thing.ItemType is > MergeItemType.Invalid and <= MergeItemType.D && (thing.ItemType != (int)MergeItemType.A || thing.Level >= LeastLevel);

    private static string Key(int floorId, int entryId) => $"{floorId}:{entryId}";

    private static IEnumerable<int> InSight(MergeBoardSaveData board) => board.allCells
        .Where(cell => cell.obstacleType == (int)MergeObstacleType.Normal
            && cell.rowIndex >= board.visibleStartRow && cell.rowIndex < board.visibleStartRow + MergeBoardRuntimeData.VisibleRowCount)
        .Select(static cell => cell.itemId);

    private bool Enter(int floorId, int thingId) => Things.Find(thingId) is { } thing && IsCollected(thing) && (IsCommon(thing) || floorId > 0)
        && Note(Data.DiscoveredCollectionItems, Key(IsCommon(thing) ? Everywhere : floorId, thingId));

    private static bool Note(List<string> keys, string key)
    {
        if (keys.Contains(key)) return false;
        keys.Add(key);
        return true;
    }
}
