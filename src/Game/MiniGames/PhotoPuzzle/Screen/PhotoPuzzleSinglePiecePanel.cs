/*
 * Fills the page for one photo and turns taps on its covers into unlocked cells. The manager takes
 * the payment and unlocks first; the animation then catches up, with pieces flying from the main
 * panel's tray, the cover falling and the count rising. A single tap and the auto-complete button
 * both use Uncover for the show and AfterClickPieces for what follows. The latter restarts the
 * hint, refreshes the counters and starts the celebration when the photo is whole.
 */
namespace LumoGame;

/// <summary>The page with one photo: under its covers while it is mended, moving when it is whole.</summary>
public sealed class PhotoPuzzleSinglePiecePanel : Component
{
    private const int FinishedSound = 3027;
    private const float SwellTime = .3f, Swell = 1.1f, FirstLook = 1.2f, AutoInterval = .15f;
    private const string TextUnknown = "30974";

    public PhotoView Photo = null!;
    public PhotoPuzzleNXNPanel targetPanel = null!;
    public Node RTrans_ViewRoot = null!, Progress = null!, VFX_Finished = null!;
    public LiveReward RTrans_RewardLayout = null!;
    public Label Txt_Tile = null!, Txt_Desc = null!, Txt_Cells = null!;

    /// <summary>
    /// The count on the label, which lags behind the photo's own count while pieces are still in
    /// the air.
    /// </summary>
    private int uncovered;

    public PhotoPuzzleCollectingPhoto? Shown { get; private set; }

    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    private PhotoPuzzleMainPanel Main => Node.FindUp<PhotoPuzzleMainPanel>()!;

    /// <summary>False for a photo that is not of this turn, or has no film.</summary>
    public bool RefreshUI(int photoID)
    {
        Shown = Puzzle.Data.CollectingPhotos.Find(photo => photo.PhotoID == photoID);
        // Shown is already replaced when this returns false, and may be null then; the caller
        // closes the dialog.
        if (Shown is null || Puzzle.GetVideoAsset(photoID) is null) return false;
        RTrans_ViewRoot.Scale = 1;
        VFX_Finished.Active = false;
        targetPanel.RefreshUI(Shown, OnClickPiece);
        if (Shown.CompleteUnlock) Photo.ShowMoving(photoID);
        else Photo.ShowDim(photoID);
        ShowWords(Shown.CompleteUnlock);
        ShowUncovered(Shown.UnlockPiecesCount);
        RTrans_RewardLayout.RefreshUI(Shown.RewardItems);
        // Marked and saved only for a photo that could be shown, as the refusal above returns
        // earlier.
        Shown.HasClickBefore = true;
        Puzzle.Save();
        return true;
    }

    public void AutoClickPieces()
    {
        // Read before UnlockAll spends the pieces, since the tray counts down from the old number.
        // With 10 held and costs of 2, 3 and 5, it shows 8, 5 and 0, at 0, .15 and .3 seconds.
        var held = Puzzle.Pieces;
        // The list pattern fails on null and on an empty list alike, so nothing is animated when
        // no cell was unlocked.
        if (Shown is not { CompleteUnlock: false } photo || Puzzle.UnlockAll() is not [.., var last] cells) return;
        var (all, tray) = (Motion.Sequence().OwnedBy(this, endWithHiding: true), Main.Tray);
        foreach (var (index, cell) in cells.Index())
        {
            all.Insert(index * AutoInterval, Uncover(cell, tosses: 1, isLast: cell == last))
                .CallAt(index * AutoInterval, () => tray.Show(held -= photo.UnlockCost[cell]));
        }
        // Sets the tray to the number left after payment, by way of RefreshPiecesCount, so the old
        // number has to be put back after this call and not before.
        AfterClickPieces(photo, all);
        // All is paid already, but the tray empties only as the pieces leave it.
        tray.Show(held);
    }

    /// <summary>A flash, the photo gets its colours, and begins to move.</summary>
    public Sequence Develop() => Motion.Sequence().OwnedBy(this, endWithHiding: true)
        .Call(() =>
        {
            GameEntry.Sound.PlaySound(FinishedSound);
            VFX_Finished.Active = true;
        })
        .Append(RTrans_ViewRoot.ScaleTo(Swell, SwellTime))
        .Append(RTrans_ViewRoot.ScaleTo(1, SwellTime).Ease(Ease.OutBack))
        .Insert(0, Photo.Brighten(2 * SwellTime))
        .CallAt(2 * SwellTime, () =>
        {
            Photo.Play();
            ShowWords(finished: true);
        })
        .Wait(FirstLook);

    private void OnClickPiece(int cell)
    {
        // Ignores taps on a photo that is not the current one, and on a cell already unlocked
        // whose cover is still on its way out.
        if (Shown is not { } photo || photo != Puzzle.CurrentPhoto || !photo.IsLocked(cell)) return;
        if (Puzzle.Unlock(cell))
        {
            // CompleteUnlock is read after Unlock, so it is true for the tap that opened the last
            // cell. A cell that costs 3 gets three thrown pieces, where auto-complete throws one
            // for each cell.
            var show = Uncover(cell, photo.UnlockCost[cell], photo.CompleteUnlock);
            AfterClickPieces(photo, show.OwnedBy(this, endWithHiding: true));
            return;
        }
        targetPanel[cell].Refuse();
        Main.OnClickMoreBtn();
    }

    private void AfterClickPieces(PhotoPuzzleCollectingPhoto photo, Sequence uncovering)
    {
        targetPanel.StartTiming();
        Main.RefreshPiecesCount();
        if (photo.CompleteUnlock) Main.Celebrate(photo, uncovering);
    }

    private Sequence Uncover(int cell, int tosses, bool isLast = false)
    {
        // The photo is remembered because the page may show another by the time the pieces land.
        var (cover, photo) = (targetPanel[cell], Shown);
        cover.Clickable = false;
        return Main.Tray.Toss(tosses, cover.Node, cover.Flinch)
            .Append(isLast ? cover.Tremble() : null)
            .Call(() =>
            {
                // The cap matters if the page was refilled meanwhile: with 4 cells unlocked and
                // the label already at 4, a late landing leaves it at 4 instead of 5.
                if (Shown == photo) ShowUncovered(Math.Min(uncovered + 1, photo!.UnlockPiecesCount));
            })
            .Append(cover.ShowUnlock());
    }

    private void ShowUncovered(int cells) => Txt_Cells.Text = $"{uncovered = cells}/{Shown!.UnlockState.Length}";

    private void ShowWords(bool finished)
    {
        var row = PhotoPuzzleManager.PhotoRow(Shown!.PhotoID);
        Progress.Active = !finished;
        Txt_Desc.Node.Active = finished;
        Txt_Tile.TextKey = finished ? row.Name : TextUnknown;
        Txt_Desc.TextKey = row.Describe;
    }
}
