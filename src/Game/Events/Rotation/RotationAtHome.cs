namespace LumoGame;

public sealed class RotationAtHome : IHomeFeature
{
    public void Join(HomeHooks home)
    {
        home.PanelsSettled.Add(() => ActivityLoopManager.Instance.OnShowMainUI());
        home.Popups.Add(HomeStep.Rotation, arrival =>
        {
            if (!arrival.FromTileGame && !GroupA.onAppStart) return;
            GroupA.onAppStart = false;
            ActivityLoopManager.Instance.OnHandleDialogShow(arrival.FromTileGame);
            if (arrival is { FromTileGame: true, IsWin: true }) GiftPackManager.Instance.CheckStartAndShowGiftPack();
        });
    }
}
