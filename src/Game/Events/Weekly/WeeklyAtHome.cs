/*
 * Ties the weekly ranking to its tab and to the home screen, where it times the hint about a new
 * place and opens the page at first sight.
 */
namespace LumoGame;

public sealed class WeeklyAtHome()
    : HubTab(MainPageUI.BottomIconIndex.Rank, UIFormType.WeeklyCompetitionDialog), IHomeFeature
{
    public override bool HasRedHint => Weekly.IsOver;

    private static WeeklyCompetitionManager Weekly => WeeklyCompetitionManager.Instance;

    private static bool IsUnseen => Weekly.IsFirstOpen && Weekly.CanOpenActivity();

    public override void Open() => Weekly.OpenDialog();

    public void Join(HomeHooks home)
    {
        // A new place is told only after its point has arrived.
        home.RewardsBegin.Add(() =>
        {
            // Removing the hint leaves the saved last rank as it was, so the later WeeklyHint step
            // can still tell the change.
            if (LevelEvents.Instance.GainsOnTheirWay) Weekly.RemoveRedHint();
            else Weekly.TrySetRedHint(autoHide: false);
        });
        home.Popups.Add(HomeStep.WeeklyHint, () =>
        {
            Weekly.TrySetRedHint(autoHide: true);
            // After a win only a downward arrow goes at once; an upward one is left to its timer.
            if (home.Hub.WinFromCandyScene) Weekly.TryRemoveRedHint();
        });
        home.Popups.Add(HomeStep.WeeklyFirstSight, arrival =>
        {
            if (arrival.IsWin && IsUnseen) Weekly.OpenDialog();
        });
    }
}
