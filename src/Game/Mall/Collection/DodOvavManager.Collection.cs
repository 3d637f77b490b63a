namespace LumoGame;

public sealed partial class DodOvavManager
{
    /// <summary>A thing has lain on that floor's board for the first time.</summary>
    public bool DiscoverCollectionItem(int floorId, int itemId) => false;

    public bool HasCollectionClaimableReward() => false;

    public int GetNpcAffection(int npcId) => 0;

    public bool AddNpcAffection(int npcId, int amount = 1) => false;

    internal bool AddNpcAffectionWithoutSave(int npcId, int amount) => false;
}
