/*
 * Words, commands and acts that bring the guests into a wanted state for trying things out. Some
 * write the mall's record directly or set hearts through debug calls, others use the same manager
 * methods as the game, and the acts work on the board that is being played. Ids given by hand go
 * through GuestOf, which throws for an unknown guest.
 */
namespace LumoGame;

internal static class GuestWords
{
    private static DodOvavManager Mall => DodOvavManager.Instance;

    [SituationWord("guests",
        "these guests look in on the player's next level (40 at least), and were met before; "
            + "without ids whoever comes by chance")]
    private static void Invite(int[]? ids = null)
    {
        // Has to come first: it empties the list of met guests, which the next line fills with all
        // of them.
        InviteStrangers(ids);
        Mall.MarkLevelNpcsEncountered([.. MallGuests.All.Select(static guest => guest.Id)]);
    }

    [SituationWord("strangers", "the same for guests who have not introduced themselves")]
    [Command("strangers", "Guests in the next level", DebugDialog.DodOvavGroup)]
    private static void InviteStrangers(int[]? ids = null)
    {
        Sleeper.LevelGuests.Wake();
        // Must happen before the level is read below, since applying a situation can change it.
        if (!Mall.IsEnable) new Situation($"level {DodOvavManager.UnlockLevel}").ApplyNow();
        var (data, level) = (Mall.Topics.Record, PuzzleMatchManager.CurrentLevel);
        // Makes the level count as not yet settled. With level 41 as the next one, a stored 41
        // becomes 40, while 38 stays.
        data.LastSettledLevelNpcLevelId = Math.Min(data.LastSettledLevelNpcLevelId, level - 1);
        data.EncounteredLevelNpcIds.Clear();
        // Null and an empty array both end here, and the choice of guests is left to the game.
        if (ids is not [var first, ..]) return;
        data.LevelNpcAssignments.RemoveAll(visit => visit.LevelId == level);
        // Only the first and last id count: 401 402 403 invites 401 and 403. The level's old entry
        // was removed above, so there is just this one.
        data.LevelNpcAssignments.Add(new DodOvavLevelNpcAssignmentData
        {
            LevelId = level, NpcIds = [GuestOf(first).Id, GuestOf(ids[^1]).Id]
        });
        Mall.Save();
    }

    [SituationWord("affection",
        "how far these guests are won, by guest and hearts: 401:29 402:48; who is won over will be announced")]
    [Command("affection", "Set guests' hearts", DebugDialog.DodOvavGroup)]
    private static string SetDodOvavNpcAffection(string[] hearts) => string.Join(", ", hearts.Select(static pair =>
    {
        // Splits a pair such as 401:29 into guest 401 and 29 hearts. Pairs are handled one after
        // another, so those before a bad one have already been set.
        if (!ItemManager.TryGetItem(pair, out var id, out var count))
            throw new FormatException($"\"{pair}\" should be guest:hearts");
        var guest = GuestOf(id);
        if (!Mall.Topics.Guests.SetNpcAffectionForDebug(id, count))
            throw new FormatException($"Guest {id} has 0 to {guest.AffectionRequired} hearts");
        return Told(guest);
    }));

    [SituationWord("residents", "these guests are won over, were announced and live in the mall")]
    private static void MoveIn(int[] ids)
    {
        foreach (var guest in ids.Select(GuestOf))
        {
            Mall.Topics.Guests.SetNpcAffectionForDebug(guest.Id, guest.AffectionRequired);
            // Without this the guest would still count as waiting at the door and would drive up.
            Mall.MarkSpecialNpcEntryPlayed(guest.Id);
        }
    }

    [Command("heart", "Add hearts to a guest", DebugDialog.DodOvavGroup)]
    private static string AddDodOvavNpcAffection(int id, int count = 1)
    {
        var guest = GuestOf(id);
        return Mall.AddNpcAffection(id, count) ? Told(guest) : throw new FormatException($"No more for {Told(guest)}");
    }

    [Command("hearts-full", "Win one guest, or all", DebugDialog.DodOvavGroup)]
    private static string SetDodOvavNpcAffectionMax(int[]? ids = null)
    {
        // ToList looks up every id before the first heart is added, so an unknown one throws while
        // nothing has changed. Null means all guests, an empty array none.
        var guests = (ids?.Select(GuestOf) ?? MallGuests.All).ToList();
        // The result is ignored, so a guest who can take no more doesn't keep the others from
        // theirs.
        foreach (var guest in guests) Mall.AddNpcAffection(guest.Id, guest.AffectionRequired);
        return string.Join(", ", guests.Select(Told));
    }

    /// <summary>
    /// Needs a running visit. The count is an upper limit, as placing ends when no token is pending
    /// or no candy can take one.
    /// </summary>
    [Act("stamps", "puts so many of the guests' stamps on the board")]
    private static void PlaceStamps(int count) =>
        MatchGameScene.Instance.gameUi.levelNpcView.Visit!
            .PlaceLevelNpcStamps(count, playSpawnAnimation: true, spawnChancePercent: 100);

    [Act("collect-stamp", "taps a group that has a stamp")]
    private static bool Collect(Script script)
    {
        var scene = MatchGameScene.Instance;
        // A candy keeps its stamp object after the token is gone, so only an active node shows
        // that it is stamped now.
        var stamped = scene.tiles.OfType<Candy>().FirstOrDefault(static candy =>
            candy is { LevelNpcStamp.Node.Active: true });
        if (!stamped.Alive()) return false;
        script.Tap(scene.mainCamera.WorldToScreen(stamped.Node.WorldPosition));
        return true;
    }

    /// <summary>
    /// First throws if the store has no regular. The null means that nothing follows when the
    /// dialog closes.
    /// </summary>
    [Act("new-regular", "announces the regular of a store")]
    private static void Announce(int floorId = DodOvavManager.DefaultCollectingFloorId) =>
        GameEntry.UI.OpenUIForm(UIFormType.DodOvavUnlockCustomerNPCDialog,
        new DodOvavUnlockCustomerNPCDialog.DialogData(GameEntry.DataTable.Rows<DRDodOvavNPC>()
            .First(npc => npc.FloorID == floorId && npc.NpcType == (int)DodOvavNpcType.Regular), null));

    private static DRDodOvavNPC GuestOf(int id) =>
        MallGuests.Find(id) ?? throw new FormatException($"{id} is no special guest");

    private static string Told(DRDodOvavNPC guest) =>
        $"{guest.Id}: {Mall.GetNpcAffection(guest.Id)}/{guest.AffectionRequired}";
}
