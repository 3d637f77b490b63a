namespace LumoGame;

public sealed partial class DodOvavManager
{
    public bool IsNpcUnlocked(DRDodOvavNPC? npc) => false;

    /// <summary>Everybody who may walk about the building.</summary>
    public void FillAmbientNpcConfigs(List<DRDodOvavNPC> results) => results.Clear();

    /// <summary>A regular who came with that store and was not announced yet.</summary>
    public bool TryGetPendingCustomerNpc(int floorId, [NotNullWhen(true)] out DRDodOvavNPC? npc) => (npc = null) is not null;

    public bool MarkCustomerNpcDialogShown(int npcId) => false;
}
