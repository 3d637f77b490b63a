/*
 * Shows the puzzle on the hub in every state but Sleep, and leads a tap to the state dialog or the
 * main screen. Fill repaints time, dot and count from the manager. After a win, ShowGainItem holds
 * the count back until the flying pieces have landed.
 */
namespace LumoGame;

/// <summary>The puzzle's button on the hub: the time left, and the pieces that the player holds.</summary>
public sealed class PhotoPuzzleEntry : EventEntry<PhotoPuzzleEntry>
{
    public Label Txt_PiceceNum = null!;
    public Image Img_Piece = null!;

    protected override bool IsShown => Puzzle.State != ActivityState.Sleep;

    protected override int[] RefreshedBy => [Constant.Event.UIMainButtonRefresh];

    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    /// <summary>Refreshes the entry, if there is one.</summary>
    public static void UpdateCell()
    {
        if (Instance is { } entry) entry.Refresh();
    }

    public void OnClickEntry()
    {
        if (Puzzle.State is ActivityState.Start or ActivityState.OverTime)
            GameEntry.UI.OpenUIForm(UIFormType.PhotoPuzzleStateDialog, PhotoPuzzleStatePanel.PanelData.OfState());
        else GameEntry.UI.OpenUIForm(UIFormType.PhotoPuzzleMainDialog);
    }

    /// <summary>Lets pieces fly in that the record holds already.</summary>
    public void ShowGainItem(int num, Action action, bool doubled = false)
    {
        Refresh();
        // With 7 held after a gain of 2, the label shows 5 during the flight.
        ShowCount(Puzzle.Pieces - num);
        View.ShowGain(Img_Piece.Sprite, doubled ? num / 2 : num, doubled, () =>
        {
            // The button may be gone when the flight ends; action still runs, so the caller can go
            // on.
            if (Node.Alive()) ShowCount(Puzzle.Pieces);
            action();
        });
    }

    protected override void Fill()
    {
        View.ShowTime(static () => Puzzle.GetCutDownSeconds());
        View.Show(new EntryState(Dot: Puzzle.CanUnlockPieces()));
        // Gains on their way keep the old number, or the total would show too early; an empty
        // label is filled regardless.
        if (!LevelEvents.Instance.GainsOnTheirWay || Txt_PiceceNum.Text.Length == 0) ShowCount(Puzzle.Pieces);
    }

    protected override void OnClick() => OnClickEntry();

    private void ShowCount(int count) => Txt_PiceceNum.Text = $"{Math.Max(0, count)}";
}
