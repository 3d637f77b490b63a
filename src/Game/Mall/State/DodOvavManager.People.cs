namespace LumoGame;

public sealed partial class DodOvavManager
{
    public bool IsNpcUnlocked(DRDodOvavNPC? npc) => Topics.People.IsUnlocked(npc);

    /// <summary>Everybody who may walk about the building.</summary>
    public void FillAmbientNpcConfigs(List<DRDodOvavNPC> results)
    {
        results.Clear();
        results.AddRange(Topics.People.Walkers());
    }

    /// <summary>A regular who came with that store and was not announced yet.</summary>
    public bool TryGetPendingCustomerNpc(int floorId, [NotNullWhen(true)] out DRDodOvavNPC? npc) =>
        (npc = Topics.People.RegularToAnnounce(floorId)) is not null;

    public bool MarkCustomerNpcDialogShown(int npcId) => Topics.People.MarkAnnounced(npcId);
}
