namespace LumoGame;

public sealed class PhotoPuzzleAtHome : IHomeFeature
{
    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    public void Join(HomeHooks home) => home.Popups.Add(HomeStep.PhotoPuzzle, () =>
    {
        var before = Puzzle.State;
        Puzzle.CheckActivityOverTime();
        if (before == ActivityState.Sleep && Puzzle.State == before) Puzzle.CheckActivityStart();
        TellOfState();
    });

    private static void TellOfState()
    {
        switch (Puzzle.State)
        {
            case ActivityState.Start when Puzzle.IsEnable:
                Show(new(Puzzle.FirstCollectingPhotoID, IsStart: true, GiftNum: PhotoPuzzleManager.ACTIVITY_START_GIFT_FRAGMENT));
                break;
            case ActivityState.OverTime:
                Show(new(Puzzle.PreTurnFirstPhotoID, IsEnd: true));
                break;
            case ActivityState.InProgress when !Puzzle.hasPop:
                Puzzle.hasPop = true;
                Puzzle.OpenDialog();
                break;
        }
    }

    private static void Show(PhotoPuzzleStatePanel.PanelData data) =>
        GameEntry.UI.OpenUIForm(UIFormType.PhotoPuzzleStateDialog, data);
}
