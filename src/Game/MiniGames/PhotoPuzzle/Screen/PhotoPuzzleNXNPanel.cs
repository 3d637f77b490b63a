/*
 * Builds one cover for each locked cell and reports taps on them through the callback given to
 * RefreshUI. A countdown of three seconds, begun anew by StartTiming after each unlocking, ends in
 * SetFinger, which decides whether a hint is due and places it.
 */
namespace LumoGame;

/// <summary>The covers over a photo, and the finger that points at the cheapest of them.</summary>
public sealed class PhotoPuzzleNXNPanel : Component
{
    private const float HintAfter = 3;

    private static readonly Vector2 FingerOffset = new(3, -6);

    public Node Covers = null!, Anmi_Finger = null!;

    /// <summary>
    /// Keyed by cell. An entry stays after its cell is unlocked, until the next RefreshUI, so a
    /// cover can still be reached while it is animated away.
    /// </summary>
    private readonly Dictionary<int, PhotoPuzzleCollectPieces> pieces = [];
    private PhotoPuzzleCollectingPhoto photo = new();

    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    public PhotoPuzzleCollectPieces this[int cell] => pieces[cell];

    /// <summary>The covers are made anew, so that none is left half-way through its fall.</summary>
    public void RefreshUI(PhotoPuzzleCollectingPhoto shown, Action<int> tapped)
    {
        photo = shown;
        Covers.DestroyChildren();
        pieces.Clear();
        foreach (var cell in photo.LockedCells)
        {
            var cover = Node.App.Templates.Make("photo/Cover", Covers);
            // Cells count from 0 and names from 1, so cell 0 gets Cover1.
            cover.Name = $"Cover{cell + 1}";
            cover.Get<Button>()!.Clicked.Add(() => tapped(cell));
            pieces[cell] = cover.Get<PhotoPuzzleCollectPieces>()!;
            pieces[cell].RefreshUI(PhotoGrid.Of(photo.UnlockID), cell, photo.UnlockCost[cell]);
        }
        StartTiming();
        // On the first photo with nothing uncovered yet, the finger shows at once. This has to
        // follow StartTiming, which hides it.
        if (photo.UnlockPiecesCount == 0 && Puzzle.Data.NowCollectIndex == 0) SetFinger();
    }

    public void StartTiming()
    {
        // Stopping the old countdown first makes the three seconds count from the latest call.
        StopTimers();
        Anmi_Finger.Active = false;
        After(HintAfter, SetFinger);
    }

    protected override void OnDisabled() => StopTimers();

    private void SetFinger()
    {
        if (photo != Puzzle.CurrentPhoto || !Puzzle.CanUnlockPieces()) return;
        // When the pieces suffice for all the remaining cells, the main panel offers its
        // auto-complete button, and no single cell is pointed out.
        if (Puzzle.IsPiecesCountCanUnlockCurrentPhoto()) return;
        var cheapest = photo.LockedCells.MinBy(cell => photo.UnlockCost[cell]);
        Anmi_Finger.AnchoredPosition = this[cheapest].Node.AnchoredPosition + FingerOffset;
        Anmi_Finger.Active = true;
    }
}
