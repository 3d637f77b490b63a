/*
 * Queues the rotation's dialogs on arrival at home and when a turn ends there. The first arrival
 * of a run counts as coming from a level.
 */
namespace LumoGame;

public sealed class RotationAtHome : IHomeFeature
{
    private static ActivityLoopManager Loops => ActivityLoopManager.Instance;

    public void Join(HomeHooks home)
    {
        home.Popups.Add(HomeStep.Rotation, static arrival =>
        {
            Loops.OnHandleDialogShow(arrival.FromTileGame || GroupA.onAppStart);
            // Cleared only after the call above has read it.
            GroupA.onAppStart = false;
        });
        home.TellEnd<RotationTurns>(static () => Loops.OnHandleDialogShow(fromTileGame: false));
    }
}
