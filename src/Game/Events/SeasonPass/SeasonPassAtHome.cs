/*
 * Hooks the pass's reminder and season check into the home screen's popups, and repeats the check
 * when a PassSeasons end is told.
 */
namespace LumoGame;

public sealed class SeasonPassAtHome : IHomeFeature
{
    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    public void Join(HomeHooks home)
    {
        home.Popups.Add(HomeStep.PassReminder, () => Pass.CheckShowAlertDialog());
        home.Popups.Add(HomeStep.PassSeason, () => Pass.CheckActivityEndAndStart());
        home.TellEnd<PassSeasons>(static () => Pass.CheckActivityEndAndStart());
    }
}
