namespace LumoGame;

public sealed class SeasonPassAtHome : IHomeFeature
{
    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    public void Join(HomeHooks home)
    {
        home.Popups.Add(HomeStep.PassReminder, () => Pass.CheckShowAlertDialog());
        home.Popups.Add(HomeStep.PassSeason, () => Pass.CheckActivityEndAndStart());
        // The season may end while the player is at home. In a level, or while popups run, its turn among them comes.
        home.Listen(Constant.Event.PeriodEnded, () => home.Hub.After(0, () =>
        {
            if (!TileEntryManager.InTileGame && !home.Popups.IsHeld) Pass.CheckActivityEndAndStart();
        }));
    }
}
