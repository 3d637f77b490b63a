namespace LumoGame;

/// <summary>The special guests who visit levels, and come to the mall once they are won over.</summary>
public sealed partial class DodOvavManager
{
    public bool TryGetOrSelectLevelNpcAssignment(int level, List<int> npcIds) => false;

    public bool HasEncounteredLevelNpc(int npcId) => false;

    public void MarkLevelNpcsEncountered(IReadOnlyList<int> npcIds) { }

    public bool TryCommitLevelNpcAffection(DodOvavLevelNpcSession? session) => false;

    public void FillPendingNewSpecialNpcIds(List<int> npcIds, int maxCount) => npcIds.Clear();

    public void FillPendingSpecialNpcEntryIds(List<int> npcIds) => npcIds.Clear();

    public bool HasSpecialNpcEntryPlayed(int npcId) => false;

    public bool MarkSpecialNpcEntryPlayed(int npcId) => false;

    public Sprite? GetNpcCard(int npcId) => null;
}
