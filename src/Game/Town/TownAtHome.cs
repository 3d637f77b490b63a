namespace LumoGame;

public sealed class TownAtHome : IHomeFeature
{
    public static void Introduce(Action closed) => GameEntry.UI.OpenUIForm(UIFormType.ActivityIntroduceDialog,
        new ActivityIntroduceDialog.DialogData(ActivityIntroduceDialog.ActivityIntroduceEnum.Townlet, closed));

    public void Join(HomeHooks home) => home.Popups.Add(HomeStep.TownGuide, () =>
    {
        var town = TownletManager.Instance;
        if (TownletEntry.Instance is not { EntryTarget.ActiveInTree: true }) return;
        if (town.TryGetNewPlayerGuide(out var step) && step == TownletManager.FirstGuideStep)
            Introduce(() => town.FinishNewPlayerGuide(step));
    });
}
