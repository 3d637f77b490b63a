namespace LumoGame;

public sealed class RotationAtHome : IHomeFeature
{
    public void Join(HomeHooks home) => home.Popups.Add(HomeStep.Rotation, static arrival =>
    {
        ActivityLoopManager.Instance.OnHandleDialogShow(arrival.FromTileGame || GroupA.onAppStart);
        GroupA.onAppStart = false;
    });
}
