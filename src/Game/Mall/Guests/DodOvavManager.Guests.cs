namespace LumoGame;

/// <summary>The special guests who visit levels, and come to the mall once they are won over.</summary>
public sealed partial class DodOvavManager
{
    private MallGuests Guests => Topics.Guests;

    public bool TryGetOrSelectLevelNpcAssignment(int level, List<int> npcIds)
    {
        npcIds.Clear();
        return IsDodOvavUnlocked() && Guests.Visit(level, npcIds);
    }

    public bool HasEncounteredLevelNpc(int npcId) => Topics.Record.EncounteredLevelNpcIds.Contains(npcId);

    public void MarkLevelNpcsEncountered(IReadOnlyList<int> npcIds) => Guests.MarkMet(npcIds);

    /// <param name="stamps">"guest:stamps, …".</param>
    public bool TryCommitLevelNpcAffection(int level, string stamps) => Guests.Settle(level, stamps);

    public int GetNpcAffection(int npcId) => Guests.Affection(npcId);

    public bool AddNpcAffection(int npcId, int amount = 1) => Guests.Win(npcId, amount);

    /// <summary>Somebody has been seen for the first time. False if they were known before.</summary>
    public bool DiscoverSpecialNpc(int npcId) => GetNpcAffection(npcId) < 1 && AddNpcAffection(npcId);

    /// <summary>Something was found that belongs to a guest; so many of it.</summary>
    public bool CollectSpecialNpcItem(int npcId, int count) => AddNpcAffection(npcId, count);

    /// <summary>Won over, and not yet announced.</summary>
    public void FillPendingNewSpecialNpcIds(List<int> npcIds, int maxCount)
    {
        npcIds.Clear();
        if (!IsDodOvavUnlocked()) return;
        npcIds.AddRange(Topics.Record.PendingNewSpecialNpcIds.Where(static id => MallGuests.Find(id) is not null)
            .Distinct().Take(maxCount));
    }

    /// <summary>Won over, and not yet shown at the mall's door.</summary>
    public void FillPendingSpecialNpcEntryIds(List<int> npcIds)
    {
        npcIds.Clear();
        npcIds.AddRange(Guests.WaitingAtTheDoor());
    }

    public bool HasSpecialNpcEntryPlayed(int npcId) => Topics.Record.SpecialNpcEntryPlayedIds.Contains(npcId);

    public bool MarkSpecialNpcEntryPlayed(int npcId) => Guests.MarkEntered(npcId);

    public Sprite? GetNpcCard(int npcId) =>
        GameEntry.DataTable.Row<DRDodOvavNPC>(npcId) is { } npc ? MallArt.Portrait(npc.Image) : null;
}
