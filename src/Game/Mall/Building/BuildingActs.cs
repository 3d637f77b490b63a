/*
 * Drives the mall by named acts: scrolling, zooming, paying for a floor and clicking through the
 * dialogs about fame.
 */
namespace LumoGame;

internal static class BuildingActs
{
    /// <summary>
    /// Single throws unless exactly one mall dialog is open.
    /// </summary>
    private static DodOvavPanel Page => GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel;

    [Act("mall-scroll", "scrolls the mall: 0 is the street, 100 the roof")]
    private static void Scroll(int percent) => Page.Scroll.VerticalPosition = percent / 100f;

    /// <summary>
    /// Blends linearly between the two scales, so 50 gives their midpoint; percent is not clamped
    /// here.
    /// </summary>
    [Act("mall-zoom", "draws the mall as large as it goes at 100, and as small at 0")]
    private static void Zoom(int percent) =>
        Page.Zoom.SetViewScale(float.Lerp(Page.Zoom.GetOverviewViewScale(), Page.Zoom.GetDefaultViewScale(),
            percent / 100f));

    [Act("mall-pay", "pays for the floor that has a gate")]
    private static bool Pay() =>
        DodOvavManager.Instance.TryUnlockFloorWithCoin(DodOvavManager.Instance.CurrentFloorId)
            == DodOvavFloorUnlockResult.Success;

    [Act("mall-fame", "answers all that tells of a new store's fame")]
    private static bool AnswerFame()
    {
        foreach (var fame in GameEntry.UI.GetForms<FameDialog>()) fame.Btn_Continue.Click();
        // Looked up after the clicks above, so a chest they open at once is answered too.
        foreach (var chest in GameEntry.UI.GetForms<ChestRewardDialog>())
        {
            chest.OnClickShow();
            chest.OnClickClose();
        }
        return !Page.PendingDialogs.IsShowingFame;
    }
}
