/*
 * Ties level wins to the puzzle: while a turn is in progress and the pieces held do not cover its
 * remaining cost, a win books pieces and the hub button shows them.
 */
namespace LumoGame;

/// <summary>A win brings a piece.</summary>
public sealed class PhotoPuzzleLevels : ILevelEvent
{
    public static bool WantsPieces => Running && Puzzle.NeedMorePieces();

    public EventTurn Turn => EventTurn.Photo;

    public Sprite? DoubledGain => WantsPieces ? App.Current.Sprites.Get("art/offers/photo/piece") : null;

    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    private static bool Running => Puzzle.State == ActivityState.InProgress;

    public GainShow? BookWin(WonLevel win)
    {
        if (!WantsPieces) return null;
        // Booked before the show, which subtracts win.Factor from the record to find its first
        // number.
        Puzzle.AddPhotoPiecesCount(win.Factor);
        return PhotoPuzzleEntry.Show((entry, done) => entry.ShowGainItem(win.Factor, done, win.Doubled));
    }

    public void OpenDialogs()
    {
        if (Running) Puzzle.OpenDialog();
    }
}
