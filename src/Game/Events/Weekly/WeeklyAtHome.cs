namespace LumoGame;

public sealed class WeeklyAtHome()
    : HubTab(MainPageUI.BottomIconIndex.Rank, UIFormType.WeeklyCompetitionDialog), IHomeFeature
{
    private const float Lull = .3f;

    public override bool HasRedHint => Weekly.IsOver;

    private static WeeklyCompetitionManager Weekly => WeeklyCompetitionManager.Instance;

    private static bool IsBusy => GameEntry.UI.IsFloorTaken() || GameEntry.UI.IsPlayerAway();

    private static bool IsUnseen => Weekly.IsFirstOpen && Weekly.CanOpenActivity();

    public override void Open() => Weekly.OpenDialog();

    public void Join(HomeHooks home)
    {
        // A new place is told only after its point has arrived.
        home.RewardsBegin.Add(() =>
        {
            if (LevelEvents.Instance.GainsOnTheirWay) Weekly.RemoveRedHint();
            else Weekly.TrySetRedHint(autoHide: false);
        });
        home.Popups.Add(HomeStep.WeeklyHint, () =>
        {
            Weekly.TrySetRedHint(autoHide: true);
            if (home.Hub.WinFromCandyScene) Weekly.TryRemoveRedHint();
        });
        home.Popups.Add(HomeStep.WeeklyFirstSight, arrival =>
        {
            if (arrival.IsWin && IsUnseen) home.Hub.Run(OpenAfterPopups(home.Hub));
        });
    }

    // A page can't wait in the queue of dialogs, and would lie under all of them and over what a guide points at.
    // A guide may lead to another page first; a level ends the wait.
    private static IEnumerator<Wait> OpenAfterPopups(MainPageUI hub)
    {
        do
        {
            yield return Wait.Until(() => !IsBusy && (hub.Tabs.IsHomeActive || TileEntryManager.InTileGame));
            yield return Wait.Seconds(Lull);
        }
        while (IsBusy);
        if (IsUnseen && hub.Tabs.IsHomeActive) Weekly.OpenDialog();
    }
}
