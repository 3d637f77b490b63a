/*
 * Shows one photo of the turn in one of three states, which SetData derives from the photo's
 * record and the isCollecting flag. A tap on a finished or collecting photo goes up to the main
 * panel, while a locked one only shakes and shows a toast. BreakLock plays the lock's end and
 * calls SetData again midway to open the slot.
 */
namespace LumoGame;

/// <summary>A photo's place in the album: finished, being mended, or locked.</summary>
public sealed class PhotoPuzzleCollectPreView : Component
{
    private const int LockSound = 3025;
    private const float ShakeStep = .1f, BreakTime = .3f;
    private const string TextLocked = "30978", TextNotYet = "30988";

    private static readonly float[] ShakeTurns = [2, -2, -1, 1];

    public Node _root = null!, _finishRoot = null!, Img_Collecting = null!, Img_Heightlight = null!;
    public Node Locked = null!, Img_Lock = null!, Covers = null!, Anima_Finger = null!, VFX_LockBreak = null!;
    public Image Img_Photo = null!, Cover = null!;
    public Label Txt_Name = null!;
    public CountBar Img_FillBar = null!;
    public Color NameColor, LockedColor;

    private readonly SlotList<Image> covers = new();
    private Sequence? shake;

    public int PhotoId { get; private set; }

    public bool IsCollecting { get; private set; }

    public void SetData(PhotoPuzzleCollectingPhoto photo, bool isCollecting)
    {
        var finished = photo.CompleteUnlock;
        PhotoId = photo.PhotoID;
        // Finished wins over isCollecting, so exactly one of finished, collecting and locked
        // holds.
        IsCollecting = isCollecting && !finished;
        var locked = !finished && !IsCollecting;
        _finishRoot.Active = finished;
        Locked.Active = locked;
        Img_Photo.Node.Active = !locked;
        Img_Collecting.Active = Img_Heightlight.Active = Covers.Active = IsCollecting;
        Anima_Finger.Active = IsCollecting && !photo.HasClickBefore;
        VFX_LockBreak.Active = false;
        // BreakLock leaves the lock enlarged, so it is put back to rest for the next time it
        // shows.
        Img_Lock.Scale = 1;
        Img_Lock.LocalAngle = 0;
        _root.Scale = 1;
        Txt_Name.TextKey = locked ? TextLocked : PhotoPuzzleManager.PhotoRow(PhotoId).Name;
        Txt_Name.Color = locked ? LockedColor : NameColor;
        // A locked slot needs no sprite or covers, so its photo is not loaded yet.
        if (locked) return;
        Img_Photo.Sprite = PhotoPuzzleManager.Instance.GetPhotoSprite(PhotoId);
        Img_Photo.Grey = !finished;
        Img_FillBar.Show(photo.UnlockPiecesCount, photo.UnlockState.Length);
        int[] cells = [.. photo.LockedCells];
        // One cover for each cell still locked; the count is set first, so that Zip finds a cover
        // for every cell.
        covers.SetCount(cells.Length);
        foreach (var (cover, cell) in covers.Zip(cells)) PhotoGrid.Of(photo.UnlockID).Lay(cover, cell);
    }

    public void OnClickThis()
    {
        if (!Locked.Active)
        {
            Node.FindUp<PhotoPuzzleMainPanel>()!.ShowSinglePhoto(PhotoId);
            return;
        }
        ShakeRotate();
        UIManager.ToastLocalized(TextNotYet);
    }

    public void ShakeRotate()
    {
        // A killed shake can stop at any angle, and TurnBy is relative, so the root is set upright
        // before a new one starts.
        shake?.Kill();
        _root.LocalAngle = 0;
        shake = Motion.Sequence().OwnedBy(this);
        // The turns add up to 0, which leaves the slot upright. A collecting photo swings twice as
        // far: 4, -4, -2, 2.
        foreach (var turn in ShakeTurns) shake.Append(_root.TurnBy(IsCollecting ? 2 * turn : turn, ShakeStep));
    }

    public Sequence BreakLock(PhotoPuzzleCollectingPhoto photo) => Motion.Sequence().OwnedBy(this, endWithHiding: true)
        .Append(Img_Lock.ScaleTo(1.4f, BreakTime))
        .Join(Img_Lock.ShakeAngle(BreakTime, 16, vibrato: 20, fadeOut: false))
        .Call(() =>
        {
            // Must come before the effect is switched on, because SetData switches it off.
            SetData(photo, isCollecting: true);
            VFX_LockBreak.Active = true;
            GameEntry.Sound.PlaySound(LockSound);
        })
        .Append(_root.PunchScale(new Vector2(.12f), BreakTime, vibrato: 4));

    protected override void OnCreated()
    {
        covers.Init(Cover, Covers);
        Get<Button>()!.Clicked.Add(OnClickThis);
    }
}
