/*
 * Moves the current floor's progress forward on command, by one step or up to the figure that
 * counts as complete. Both commands, and the test buttons, end in AdvanceTo, which makes up for
 * the merges that were skipped: pass records, progress, collection, and at last the event.
 */
using Merge;

namespace LumoGame;

/// <summary>
/// Steps of the present floor without the merges that they take; an open board shows them as if they had been merged.
/// </summary>
internal static class ScreenCommands
{
    private static DodOvavManager Mall => DodOvavManager.Instance;

    [Command("merge-step", "Next step of the floor", DebugDialog.DodOvavGroup)]
    internal static void Step() => AdvanceTo(Mall.CurrentProgress + 1);

    [Command("merge-steps", "All steps of the floor", DebugDialog.DodOvavGroup)]
    internal static void Complete() => AdvanceTo(Mall.GetCurrentCompleteProgress());

    private static void AdvanceTo(int progress)
    {
        if (Mall.IsCurrentMaxProgress()) return;
        var (floor, before) = (Mall.CurrentFloorId, Mall.CurrentProgress);
        // Takes the levels after the old progress up to the new one: from 3 to 5 these are 4 and
        // 5.
        var made = GameEntry.DataTable.Rows<DRBrioMergeItems>()
            .Where(thing => thing.ItemType == (int)MergeItemType.A && thing.Level > before && thing.Level <= progress)
            .ToList();
        foreach (var thing in made) DodOvavMergePassManager.Instance.RecordSuccessMerge(floor, thing.Id);
        while (Mall.CurrentProgress < progress) Mall.AddProgress();
        foreach (var thing in made) Mall.DiscoverCollectionItem(floor, thing.Id);
        EventManager.Instance.NotifyEvent(Constant.Event.OnDodOvavMergeLevelUp, progress);
    }
}
