namespace LumoGame;

/// <summary>
/// Special guests look in on levels. What is done for them there wins their hearts, and then they come to the mall to
/// stay.
/// </summary>
public sealed class MallGuests(DodOvavManager mall) : MallTopic(mall)
{
    private readonly record struct Draw(int NpcId, float weight) : IWeighted;

    /// <summary>All whose hearts can be won.</summary>
    public static IEnumerable<DRDodOvavNPC> All => GameEntry.DataTable.Rows<DRDodOvavNPC>().Where(IsGuest);

    public static DRDodOvavNPC? Find(int npcId) =>
        GameEntry.DataTable.Row<DRDodOvavNPC>(npcId) is { } npc && IsGuest(npc) ? npc : null;

    /// <summary>Saves from before this list was kept lack those who were met by then.</summary>
    public override bool Ensure() =>
        Data.NpcProgress.Count(met => met.Affection > 0 && Note(Data.DiscoveredSpecialNpcIds, met.NpcId)) > 0;

    public int Affection(int npcId) => Data.NpcProgress.FindLast(met => met.NpcId == npcId)?.Affection ?? 0;

    public bool Win(int npcId, int amount)
    {
        if (!AddNpcAffectionWithoutSave(npcId, amount)) return false;
        SaveAndTell();
        return true;
    }

    /// <summary>For testers: any value that the guest can have.</summary>
    public bool SetNpcAffectionForDebug(int npcId, int affection)
    {
        if (Find(npcId) is not { } guest || affection < 0 || affection > guest.AffectionRequired) return false;
        if (Change(guest, affection)) SaveAndTell();
        return true;
    }

    /// <summary>
    /// Fills in the two draws for a level, which may be the same guest. They stay the same until the level is won.
    /// </summary>
    public bool Visit(int level, List<int> npcIds)
    {
        npcIds.Clear();
        if (level < 1 || level <= Data.LastSettledLevelNpcLevelId || Sleeper.LevelGuests.Rests()) return false;
        var kept = Data.LevelNpcAssignments.Find(visit =>
            visit.LevelId == level && visit.NpcIds.Count == DodOvavLevelNpcSession.DrawCount);
        if (kept is not null)
        {
            npcIds.AddRange(kept.NpcIds);
            return true;
        }
        if (DrawPair() is not { } pair) return false;
        npcIds.AddRange(pair);
        Data.LevelNpcAssignments.Add(new DodOvavLevelNpcAssignmentData { LevelId = level, NpcIds = pair });
        Mall.Save();
        return true;
    }

    /// <summary>A level was won. It pays once, whether anything was collected in it or not.</summary>
    /// <param name="stamps">"guest:stamps, …".</param>
    public bool Settle(int level, string stamps)
    {
        if (level <= Data.LastSettledLevelNpcLevelId) return false;
        foreach (var pair in stamps.Split(','))
            if (ItemManager.TryGetItem(pair, out var npcId, out var count)) AddNpcAffectionWithoutSave(npcId, count);
        Data.LastSettledLevelNpcLevelId = level;
        Data.LevelNpcAssignments.RemoveAll(visit => visit.LevelId <= level);
        SaveAndTell();
        return true;
    }

    /// <summary>Who had looked in on the levels of another game says nothing about those of this one.</summary>
    public void GoOnAt(int level)
    {
        Data.LastSettledLevelNpcLevelId = level - 1;
        Data.LevelNpcAssignments.Clear();
        Mall.Save();
    }

    public void MarkMet(IEnumerable<int> npcIds)
    {
        if (npcIds.Count(npcId => Note(Data.EncounteredLevelNpcIds, npcId)) > 0) Mall.Save();
    }

    /// <summary>Everybody who is won over and has not yet made an entrance.</summary>
    public IEnumerable<int> WaitingAtTheDoor() => All
        .Where(guest => Topics.People.IsUnlocked(guest) && !Data.SpecialNpcEntryPlayedIds.Contains(guest.Id))
        .Select(static guest => guest.Id);

    public bool MarkEntered(int npcId)
    {
        var wasPending = Data.PendingNewSpecialNpcIds.Remove(npcId);
        var isNew = Note(Data.SpecialNpcEntryPlayedIds, npcId);
        if (wasPending || isNew) Mall.Save();
        return isNew;
    }

    private static bool IsGuest(DRDodOvavNPC npc) =>
        npc is { NpcType: (int)DodOvavNpcType.Special, AffectionRequired: > 0 };

    private bool AddNpcAffectionWithoutSave(int npcId, int amount) =>
        amount > 0 && Find(npcId) is { } guest
            && Change(guest, Affection(npcId) + Math.Min(amount, guest.AffectionRequired - Affection(npcId)));

    private bool Change(DRDodOvavNPC guest, int affection)
    {
        var before = Affection(guest.Id);
        if (affection == before) return false;
        var known = Data.NpcProgress.FindLast(met => met.NpcId == guest.Id);
        if (known is null) Data.NpcProgress.Add(known = new DodOvavNpcProgressData { NpcId = guest.Id });
        known.Affection = affection;
        if (affection > 0) Note(Data.DiscoveredSpecialNpcIds, guest.Id);
        else Data.DiscoveredSpecialNpcIds.Remove(guest.Id);
        if (affection < guest.AffectionRequired) Data.PendingNewSpecialNpcIds.Remove(guest.Id);
        else if (before < guest.AffectionRequired) Note(Data.PendingNewSpecialNpcIds, guest.Id);
        return true;
    }

    /// <summary>The highest open store says who may come, and how likely.</summary>
    private List<int>? DrawPair()
    {
        var store = Data.CompletedFloorIds.Select(FloorRows.Find).MaxBy(static floor => floor?.FloorLevel);
        if (store is null) return null;
        var open = store.MergeNPCIds.Zip(store.NPCSpawnWeights, static (npcId, weight) => new Draw(npcId, weight))
            .Where(draw => draw.weight > 0 && Find(draw.NpcId) is { } guest
                && Affection(draw.NpcId) < guest.AffectionRequired)
            .DistinctBy(static draw => draw.NpcId).ToList();
        if (open.Count == 0) return null;
        var first = Weighted.Draw(open);
        if (open.Count > 1) open.Remove(first);
        return [first.NpcId, Weighted.Draw(open).NpcId];
    }

    private void SaveAndTell()
    {
        Mall.Save();
        Tell(Constant.Event.OnDodOvavCollectionChanged);
    }
}

/// <summary>Books what the guests of a won level have got, also when the game had to be started again for it.</summary>
public sealed class GuestLevels : ILevelEvent
{
    public GainShow? BookWin(WonLevel win)
    {
        if (win.GuestStamps is { } stamps) DodOvavManager.Instance.TryCommitLevelNpcAffection(win.Level, stamps);
        return null;
    }

    public void GoOnAt(int level) => DodOvavManager.Instance.Topics.Guests.GoOnAt(level);
}
