/*
 * Brings the present floor's pass into a wanted state by command, through the manager's own
 * methods, so that its checks, saves and events run as in play. The pass must run before its
 * premium row can be bought.
 */
namespace LumoGame;

internal static class MergePassWords
{
    private static DodOvavMergePassManager Pass => DodOvavMergePassManager.Instance;

    private static int Floor => DodOvavManager.Instance.CurrentFloorId;

    [SituationWord("mall-pass",
        "the present floor's pass runs, its first tasks are done, so many of them seen to be; after mall")]
    [Command("mall-pass", "Do tasks of the pass", DebugDialog.DodOvavGroup)]
    private static void Run(int done = 0, int seen = 0)
    {
        if (!Pass.TryGetPassFloorConfig(Floor, out var floor)) throw new FormatException("This floor has no pass");
        // Starts the pass if none runs; the tasks come after, since they count only in a running
        // pass.
        Pass.RecordSuccessMerge(Floor, floor.Trigger_Item);
        var tasks = Pass.GetPassRewardConfigs(Floor);
        // One merge does all open tasks that ask for the same thing, so more than the given number
        // can end up done.
        foreach (var task in tasks.Take(done)) Pass.RecordSuccessMerge(Floor, task.Unlock_Item_ID);
        foreach (var task in tasks.Take(seen)) Pass.MarkTaskCompletionPlayed(Floor, task.Id);
    }

    [SituationWord("mall-pass-bought", "its premium row is bought; after mall-pass")]
    [Command("mall-pass-bought", "Open its premium row", DebugDialog.DodOvavGroup)]
    private static void OpenPremium()
    {
        if (!Pass.TryGetPurchaseShop(Floor, out var shop) || !Pass.RecordPurchaseSuccess(shop.Id))
            throw new FormatException("No premium row is for sale");
    }

    [Act("mall-pass-popup", "the pass opens by itself over the mall's page")]
    private static void Popup()
    {
        // Single throws unless exactly one mall dialog is open.
        var entry = GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel.Header.PassEntry;
        GameEntry.UI.OpenUIForm(UIFormType.DodOvavMergePassDialog,
            new DodOvavMergePassDialog.Data(Floor, IsAutoPopup: true, entry));
    }

    [SituationWord("mall-pass-due", "the mall's pass opens by itself, first and daily")]
    private static void WakePopups() => Sleeper.MallPass.Wake();
}
