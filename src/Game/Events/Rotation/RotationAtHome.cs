namespace LumoGame;

public sealed class RotationAtHome : IHomeFeature
{
    private static ActivityLoopManager Loops => ActivityLoopManager.Instance;

    public void Join(HomeHooks home)
    {
        home.Popups.Add(HomeStep.Rotation, static arrival =>
        {
            Loops.OnHandleDialogShow(arrival.FromTileGame || GroupA.onAppStart);
            GroupA.onAppStart = false;
        });
        // Its time may run out while the player is at home. In a level, or while popups run, its turn among them comes.
        home.Listen(Constant.Event.PeriodEnded, news => home.Hub.After(0, () =>
        {
            if (news is [RotationTurns] && !TileEntryManager.InTileGame && !home.Popups.IsHeld)
                GameEntry.UI.OpenInTurn(static () => Loops.OnHandleDialogShow(fromTileGame: false));
        }));
    }
}
