/*
 * Lays the turn's photos into the album's slots and builds the sequences that the celebration
 * plays on them. Photos and slots pair by index, so Slots must keep the order of CollectingPhotos.
 * RefreshUI leaves the bar alone; ShowProgress sets it to the caller's number, and
 * GetRewardSequence runs it up to FinishCount.
 */
namespace LumoGame;

/// <summary>The album's page: the six photos of the turn, and how far it is to the grand prize.</summary>
public sealed class PhotoPuzzleAllPiecesPanel : Component
{
    private const int CountedSound = 3020, RattleSound = 3013;
    private const float StepTime = .3f, RattleTime = .9f;

    public PhotoPuzzleCollectPreView[] Slots = [];
    public Label Txt_Title = null!;
    public CountBar Img_FillBar = null!;
    public LiveReward RTrans_RewardLayout = null!;
    public Node Img_PiecesTarget = null!, VFX_FullPhotoPuzzle = null!;

    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    private static List<PhotoPuzzleCollectingPhoto> Photos => Puzzle.Data.CollectingPhotos;

    /// <param name="keepNextLocked">Until <see cref="UnlockNextPhoto"/> breaks its lock.</param>
    public void RefreshUI(bool keepNextLocked = false)
    {
        // Puts the prize back to rest, as a celebration can leave it glowing, enlarged or tilted.
        VFX_FullPhotoPuzzle.Active = false;
        Img_PiecesTarget.Scale = 1;
        Img_PiecesTarget.LocalAngle = 0;
        RTrans_RewardLayout.RefreshUI(PhotoPuzzleManager.GrandPrize);
        // Zip ends with the shorter list, so a slot without a photo keeps what it showed.
        foreach (var (slot, photo) in Slots.Zip(Photos))
            slot.SetData(photo, isCollecting: photo == Puzzle.CurrentPhoto && !keepNextLocked);
    }

    public void ShowProgress(int photos) => Img_FillBar.Show(photos, PhotoPuzzleManager.PHOTO_MAX);

    public void Shake()
    {
        foreach (var slot in Slots) slot.ShakeRotate();
    }

    /// <summary>
    /// NowCollectIndex already points past the finished photo. After the last one there is no
    /// current photo, and an empty sequence lets the caller go on.
    /// </summary>
    public Sequence UnlockNextPhoto() => Puzzle.CurrentPhoto is { } next
        ? Slots[Puzzle.Data.NowCollectIndex].BreakLock(next)
        : Motion.Sequence();

    /// <summary>A spark flies from a finished photo to the prize, and the bar grows.</summary>
    public Sequence GetRewardSequence(int photoID)
    {
        // The photo must belong to this turn: FindIndex gives -1 for another, and the slot lookup
        // then throws.
        var (trails, slot) = (TrailPlayUI.Instance, Slots[Photos.FindIndex(photo => photo.PhotoID == photoID)]);
        return Motion.Sequence().OwnedBy(this, endWithHiding: true)
            .Call(() => trails.ShowTaskItemFinish(
                trails.PlaceOf(slot.Node), trails.PlaceOf(Img_PiecesTarget), StepTime))
            .Wait(StepTime)
            .Append(Img_FillBar.RunTo(Puzzle.FinishCount, PhotoPuzzleManager.PHOTO_MAX))
            .Join(Img_PiecesTarget.PunchScale(new Vector2(.25f), StepTime, vibrato: 4))
            .Call(static () => GameEntry.Sound.PlaySound(CountedSound));
    }

    /// <summary>
    /// The prize swells to 1.5 while it shakes for .9 seconds, then returns to its size in .1.
    /// </summary>
    public Sequence RattleGift() => Motion.Sequence().OwnedBy(this, endWithHiding: true)
        .Call(static () => GameEntry.Sound.PlaySound(RattleSound))
        .Append(Img_PiecesTarget.ScaleTo(1.5f, RattleTime).Ease(Ease.InQuad))
        .Join(Img_PiecesTarget.ShakeAngle(RattleTime, 14, vibrato: 18, fadeOut: false))
        .Append(Img_PiecesTarget.ScaleTo(1, .1f));
}
