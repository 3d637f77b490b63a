namespace LumoGame;

public sealed class WeeklyAtHome()
    : HubTab(MainPageUI.BottomIconIndex.Rank, UIFormType.WeeklyCompetitionDialog), IHomeFeature
{
    private static WeeklyCompetitionManager Weekly => WeeklyCompetitionManager.Instance;

    public override void Open() => Weekly.OpenDialog();

    public void Join(HomeHooks home)
    {
        home.RewardsBegin.Add(() => Weekly.TrySetRedHint(autoHide: false));
        home.Popups.Add(HomeStep.WeeklyHint, () =>
        {
            if (Weekly.IsOver)
            {
                home.Hub.SetBottomRedHint(Index, true);
                Weekly.RemoveRedHint();
                return;
            }
            if (Weekly.IsActive) Weekly.TrySetRedHint(autoHide: true);
            if (home.Hub.WinFromCandyScene) Weekly.TryRemoveRedHint();
        });
    }
}
