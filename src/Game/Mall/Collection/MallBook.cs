using Merge;

namespace LumoGame;

/// <summary>A thing of a group in the book. The reception's souvenirs are no things of the merge board.</summary>
public readonly record struct DodOvavCollectionItemEntry(int Id, DRBrioMergeItems? Definition);

/// <summary>The kinds of customers in the book: shoppers, those of the stores, special guests.</summary>
public enum DodOvavNpcCollectionGroupType { Normal = 1, StoreRole = 2, Special = 3 }

/// <summary>
/// The book's groups, and what was made or met of them. Each floor has things of its own; gems and tools are common to
/// all.
/// </summary>
public sealed class MallBook(DodOvavManager mall) : MallTopic(mall)
{
    private const int LeastLevel = 3, Souvenirs = 6, Everywhere = 0;

    private static DataTable<DRBrioMergeItems> Things => GameEntry.DataTable.Rows<DRBrioMergeItems>();

    public static DRDodOvavCollection? Find(int groupId) => GameEntry.DataTable.Row<DRDodOvavCollection>(groupId);

    /// <summary>
    /// Enters what the open stores have made and what lies on the merge board, once for saves that lack it.
    /// </summary>
    public override bool Ensure()
    {
        var known = Data.ClaimedCollectionItemRewardKeys.Count + Data.DiscoveredCollectionItems.Count;
        foreach (var group in Data.ClaimedCollectionRewardIds.Select(Find).OfType<DRDodOvavCollection>())
            foreach (var entry in GetCollectionItemEntries(group))
                Note(Data.ClaimedCollectionItemRewardKeys, KeyOf(group, entry.Id));
        if (!Data.HasEnteredOpenStores)
            foreach (var floorId in Data.CompletedFloorIds.Append(Data.PendingStoreOpeningFloorId)
                .Where(static id => id != DodOvavManager.ReceptionFloorId))
                EnterStore(floorId);
        Data.HasEnteredOpenStores = Things.Count > 0;
        if (Data.MergeResultCollectionBackfilled || Things.Count == 0 || MergeManager.Instance.Data is not { } merge)
            return known != Data.ClaimedCollectionItemRewardKeys.Count + Data.DiscoveredCollectionItems.Count;
        if (merge.currentBoardData is { } board)
            foreach (var thingId in InSight(board).Concat(board.reserveItemIds)) Enter(board.shopId, thingId);
        return Data.CollectionInitialized = Data.MergeResultCollectionBackfilled = true;
    }

    /// <summary>Those of one tab that the player can fill by now.</summary>
    public List<DRDodOvavCollection> GetCollectionGroups(DodOvavCollectionType tab) =>
    [
        .. GameEntry.DataTable.Rows<DRDodOvavCollection>()
        .Where(group => group.CollectionType == (int)tab && IsCollectionGroupVisible(group))
            .OrderBy(static group => group.Sort).ThenBy(static group => group.Id),
    ];

    public static IReadOnlyList<DodOvavCollectionItemEntry> GetCollectionItemEntries(DRDodOvavCollection group)
    {
        if (IsReceptionCollectionGroup(group))
            return [.. Enumerable.Range(1, Souvenirs).Select(static id => new DodOvavCollectionItemEntry(id, null))];
        var type = TabOf(group) switch
        {
            DodOvavCollectionType.Mall => MergeItemType.A,
            DodOvavCollectionType.Material => (MergeItemType)group.SubType,
            _ => MergeItemType.Invalid,
        };
        return
        [
            .. Things.Where(thing => thing.ItemType == (int)type && IsCollected(thing))
                .OrderBy(static thing => thing.Level).ThenBy(static thing => thing.Id)
                .Select(static thing => new DodOvavCollectionItemEntry(thing.Id, thing)),
        ];
    }

    public static IReadOnlyList<DRDodOvavNPC> GetCollectionNpcs(DRDodOvavCollection group) =>
        TabOf(group) != DodOvavCollectionType.Customer ? [] :
    [
        .. GameEntry.DataTable.Rows<DRDodOvavNPC>()
        .Where(npc => IsNpcInCollectionGroup(npc, (DodOvavNpcCollectionGroupType)group.SubType))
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

    /// <summary>
    /// All things of a store whose board goes, also those that were never made: nobody can make them any more.
    /// </summary>
    public void EnterStore(int floorId)
    {
        foreach (var thing in Things.Where(static thing => !IsCommonCollectionItem(thing))) Enter(floorId, thing.Id);
    }

    public bool IsCollectionItemDiscovered(DRDodOvavCollection group, int entryId) =>
        IsReceptionCollectionGroup(group)
            ? entryId is > 0 and <= Souvenirs
            : Data.DiscoveredCollectionItems.Contains(KeyOf(group, entryId));

    /// <summary>For what belongs to one floor.</summary>
    public bool IsFloorCollectionItemDiscovered(int floorId, int thingId) =>
        Data.DiscoveredCollectionItems.Contains(Key(floorId, thingId));

    public int GetCollectionDiscoveredCount(DRDodOvavCollection group) =>
        GetCollectionItemEntries(group).Count(entry => IsCollectionItemDiscovered(group, entry.Id));

    /// <summary>Every thing of it was made, or everybody in it lives here.</summary>
    public bool IsCollectionGroupCompleted(DRDodOvavCollection group) => TabOf(group) == DodOvavCollectionType.Customer
        ? GetCollectionNpcs(group) is { Count: > 0 } people && people.All(Topics.People.IsUnlocked)
        : GetCollectionItemEntries(group) is { Count: > 0 } entries
        && GetCollectionDiscoveredCount(group) == entries.Count;

    public int GetOpenedCollectionFloorCount() =>
        FloorRows.Count(floor => Topics.Floors.StateOf(floor) == DodOvavFloorState.Completed);

    public static string KeyOf(DRDodOvavCollection group, int entryId)
    {
        var isCommon = TabOf(group) == DodOvavCollectionType.Material
            && (MergeItemType)group.SubType is MergeItemType.C or MergeItemType.D;
        return Key(isCommon ? Everywhere : group.FloorID, entryId);
    }

    /// <summary>
    /// Other shoppers have no secrets; a special guest is unknown until somebody has done something for them.
    /// </summary>
    public bool IsNpcPortraitDiscovered(DRDodOvavNPC npc) => (DodOvavNpcType)npc.NpcType switch
    {
        DodOvavNpcType.Special => Topics.Guests.Affection(npc.Id) > 0,
        DodOvavNpcType.Normal => true,
        _ => Topics.People.IsUnlocked(npc),
    };

    /// <summary>
    /// Between two batches of what a store makes. False for one that makes nothing, and for all that is no store.
    /// </summary>
    public static bool TryGetCollectionProductionCycleHours(DRDodOvavCollection group, out int hours)
    {
        hours = TabOf(group) == DodOvavCollectionType.Mall && FloorRows.Find(group.FloorID) is { ProductId: > 0 } floor
            ? floor.ProductionCycle
            : 0;
        return hours > 0;
    }

    public static DodOvavCollectionType TabOf(DRDodOvavCollection group) => (DodOvavCollectionType)group.CollectionType;

    private bool IsCollectionGroupVisible(DRDodOvavCollection group) =>
        group.FloorID < 1 || Topics.Floors.StateOf(FloorRows.Find(group.FloorID))
            is DodOvavFloorState.Completed or DodOvavFloorState.Collecting;

    private static bool IsReceptionCollectionGroup(DRDodOvavCollection group) =>
        TabOf(group) == DodOvavCollectionType.Mall && group.FloorID == DodOvavManager.ReceptionFloorId;

    private static bool IsNpcInCollectionGroup(DRDodOvavNPC npc, DodOvavNpcCollectionGroupType kind) =>
        kind == (DodOvavNpcType)npc.NpcType switch
        {
            DodOvavNpcType.Normal => DodOvavNpcCollectionGroupType.Normal,
            DodOvavNpcType.Special => DodOvavNpcCollectionGroupType.Special,
            _ => DodOvavNpcCollectionGroupType.StoreRole,
        };

    private static bool IsCommonCollectionItem(DRBrioMergeItems thing) =>
        (MergeItemType)thing.ItemType is MergeItemType.C or MergeItemType.D;

    /// <summary>The first two of a store's things are too small to be sold.</summary>
    private static bool IsCollected(DRBrioMergeItems thing) =>
        (MergeItemType)thing.ItemType is > MergeItemType.Invalid and <= MergeItemType.D
        && (thing.ItemType != (int)MergeItemType.A || thing.Level >= LeastLevel);

    private static string Key(int floorId, int entryId) => $"{floorId}:{entryId}";

    private static IEnumerable<int> InSight(MergeBoardSaveData board) => board.allCells
        .Where(cell => cell.obstacleType == (int)MergeObstacleType.Normal
            && cell.rowIndex >= board.visibleStartRow
            && cell.rowIndex < board.visibleStartRow + MergeBoardRuntimeData.VisibleRowCount)
        .Select(static cell => cell.itemId);

    private bool Enter(int floorId, int thingId) =>
        Things.Find(thingId) is { } thing && IsCollected(thing) && (IsCommonCollectionItem(thing) || floorId > 0)
        && Note(Data.DiscoveredCollectionItems, Key(IsCommonCollectionItem(thing) ? Everywhere : floorId, thingId));

    private static bool Note(List<string> keys, string key)
    {
        if (keys.Contains(key)) return false;
        keys.Add(key);
        return true;
    }
}
