namespace LumoGame;

public sealed class TownAtHome : IHomeFeature
{
    private const int Introduction = 1;

    public void Join(HomeHooks home) => home.Popups.Add(HomeStep.TownGuide, () =>
    {
        var town = TownletManager.Instance;
        if (TownletEntry.Instance is not { EntryTarget.ActiveInTree: true }) return;
        if (!town.TryGetNewPlayerGuide(out var step) || step != Introduction) return;
        GameEntry.UI.OpenUIForm(UIFormType.ActivityIntroduceDialog, new ActivityIntroduceDialog.DialogData(
            ActivityIntroduceDialog.ActivityIntroduceEnum.Townlet, () => town.FinishNewPlayerGuide(step)));
    });
}
