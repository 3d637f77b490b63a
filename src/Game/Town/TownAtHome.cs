/*
 * Ties the town to the home screen. Join hooks up two things: loading the map ahead, a moment
 * after home has opened, and the town's introduction as one of home's popups. Closing the
 * introduction moves the guide on by a step.
 */
namespace LumoGame;

public sealed class TownAtHome : IHomeFeature
{
    private const float RestTime = 1.5f;

    private static TownletManager Town => TownletManager.Instance;

    public static void Introduce(Action closed) => GameEntry.UI.OpenUIForm(UIFormType.ActivityIntroduceDialog,
        new ActivityIntroduceDialog.DialogData(ActivityIntroduceDialog.ActivityIntroduceEnum.Townlet, closed));

    public void Join(HomeHooks home)
    {
        home.Opened.Add(() => home.Hub.After(RestTime, () => LoadMap(home.Hub)));
        home.Popups.Add(HomeStep.TownGuide, Teach);
    }

    private static void LoadMap(MainPageUI hub)
    {
        if (App.Current.Sprites.PaintsAhead && Town.IsEnable) hub.Run(TownletDialog.LoadAhead());
    }

    private static void Teach()
    {
        // The button must be visible before the guide is asked, since that question may found the
        // town and store its first step.
        if (TownletEntry.Instance is not { EntryTarget.ActiveInTree: true }) return;
        if (Town.TryGetNewPlayerGuide(out var step) && step == TownletManager.FirstGuideStep)
            Introduce(() => Town.FinishNewPlayerGuide(step));
    }
}
