/*
 * Registers a hub popup step that pays a recorded grand prize, tries to start a turn, refreshes
 * the hub button, and only then opens the dialog that fits the resulting state.
 */
namespace LumoGame;

public sealed class PhotoPuzzleAtHome : IHomeFeature
{
    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    public void Join(HomeHooks home) => home.Popups.Add(HomeStep.PhotoPuzzle, () =>
    {
        Puzzle.TryGetRecordReward();
        // The last level may have unlocked the first turn.
        Puzzle.CheckActivityStart();
        PhotoPuzzleEntry.UpdateCell();
        TellOfState();
    });

    private static void TellOfState()
    {
        switch (Puzzle.State)
        {
            case ActivityState.Start or ActivityState.OverTime:
                GameEntry.UI.OpenUIForm(UIFormType.PhotoPuzzleStateDialog, PhotoPuzzleStatePanel.PanelData.OfState());
                break;
            case ActivityState.InProgress when !Puzzle.hasPop:
                // Set even if OpenDialog declines for want of pieces, so this step tries once
                // until BeginDay clears the flag.
                Puzzle.hasPop = true;
                Puzzle.OpenDialog();
                break;
        }
    }
}
