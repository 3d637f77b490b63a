/*
 * Commands that open the mall's dialogs directly with a chosen floor or step, leaving out the
 * callbacks, so that nothing follows when they close.
 */
namespace LumoGame;

internal static class MallDialogActs
{
    /// <summary>
    /// An unknown id yields null despite the sign that denies it. The two floor offers then close
    /// at once, while the finished store falls back to the present floor.
    /// </summary>
    private static DRDodOvavFloor Floor(int id) => GameEntry.DataTable.Row<DRDodOvavFloor>(id)!;

    [Act("mall-buy", "offers that floor of the mall for coins")]
    private static void Buy(int floor) => GameEntry.UI.OpenUIForm(UIFormType.DodOvavCoinUnlockFloorDialog,
        new DodOvavCoinUnlockFloorDialog.DialogData(Floor(floor), OnUnlocked: null));

    [Act("mall-next", "announces that floor of the mall as a new one")]
    private static void Announce(int floor) => GameEntry.UI.OpenUIForm(UIFormType.DodOvavNewStorePreviewDialog,
        new DodOvavNewStorePreviewDialog.DialogData(Floor(floor), OnGo: null));

    [Act("mall-shop-open", "shows that store of the mall as finished")]
    private static void Finish(int floor) => GameEntry.UI.OpenUIForm(UIFormType.DodOvavShopCompletedDialog,
        new DodOvavShopCompletedDialog.Data(Floor(floor), OnClosed: null));

    /// <summary>
    /// Takes a step, not a floor: 2 shows the cleaning, and the floor is the manager's present one.
    /// </summary>
    [Act("mall-thing", "shows what that step gives the present floor of the mall")]
    private static void ShowThing(int step) => GameEntry.UI.OpenUIForm(UIFormType.DodOvavUnlockFloorItemDialog,
        new DodOvavUnlockFloorItemDialog.DialogData(step, OnContinue: null));
}
