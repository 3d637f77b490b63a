namespace LumoGame;

/// <summary>
/// Who comes to the mall: shoppers always, keepers and regulars with their store, guests once they are won over.
/// </summary>
public sealed class MallPeople(DodOvavManager mall) : MallTopic(mall)
{
    private static DataTable<DRDodOvavNPC> Rows => GameEntry.DataTable.Rows<DRDodOvavNPC>();

    public bool IsUnlocked(DRDodOvavNPC? npc) => (DodOvavNpcType?)npc?.NpcType switch
    {
        DodOvavNpcType.Normal => true,
        DodOvavNpcType.Shopkeeper or DodOvavNpcType.Regular => Data.CompletedFloorIds.Contains(npc.FloorID),
        DodOvavNpcType.Special =>
            Mall.GetNpcAffection(npc.Id) is > 0 and var affection && affection >= npc.AffectionRequired,
        _ => false,
    };

    /// <summary>Keepers stay in their stores, and a new guest first makes an entrance.</summary>
    public IEnumerable<DRDodOvavNPC> Walkers() =>
        Rows.Where(npc => npc is { SkeletonPath.Length: > 0, SpawnWeight: > 0 } && IsUnlocked(npc)
        && (DodOvavNpcType)npc.NpcType switch
        {
            DodOvavNpcType.Shopkeeper => false,
            DodOvavNpcType.Special => Data.SpecialNpcEntryPlayedIds.Contains(npc.Id),
            _ => true,
        });

    public DRDodOvavNPC? RegularToAnnounce(int floorId) =>
        floorId < 1 ? null : Rows.FirstOrDefault(npc => npc.FloorID == floorId
        && npc.NpcType == (int)DodOvavNpcType.Regular && !Data.CustomerNpcDialogShownNpcIds.Contains(npc.Id)
        && IsUnlocked(npc));

    public bool MarkAnnounced(int npcId)
    {
        if (!Note(Data.CustomerNpcDialogShownNpcIds, npcId)) return false;
        Mall.Save();
        return true;
    }
}
