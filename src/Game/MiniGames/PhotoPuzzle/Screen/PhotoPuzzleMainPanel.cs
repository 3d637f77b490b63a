/*
 * Drives the puzzle's screen from opening to closing. OnOpen fills the album and the counters,
 * then ShowEnter sets both pages aside and brings in the photo being collected, or else the album.
 * Changes of page go through Slide, which replaces a running animation and records the page in
 * showsAlbum. The number of pieces lives in PhotoPuzzleManager, so whatever changes it has to be
 * followed by RefreshPiecesCount, which copies it to the labels and the tray. That ends in
 * RefreshButtons, which picks the buttons from the photo held by _singlePanel.
 */
namespace LumoGame;

public sealed class PhotoPuzzleMainDialog : PanelDialog<PhotoPuzzleMainPanel>;

/// <summary>The puzzle's screen: the album and the single photo slide in and out above a bar of buttons.</summary>
public sealed partial class PhotoPuzzleMainPanel : DialogPanel
{
    private const float SlideTime = .5f, Aside = 390;
    private const int PageSound = 4032;
    private const string TextAlbum = "1022401", TextComplete = "30135";

    public PhotoPuzzleAllPiecesPanel _allPanel = null!;
    public PhotoPuzzleSinglePiecePanel _singlePanel = null!;
    public CountdownLabel Txt_CutDownTime = null!;
    public Node RTrans_BtnGroup = null!, AlbumPiece = null!, TapHint = null!;
    public Label AlbumCount = null!;
    public PieceTray Tray = null!;
    public Button RTrans_MoreBtn = null!, RTrans_AllBtn = null!, RTrans_AutoCompletedBtn = null!;
    public Button AlbumMoreBtn = null!, TipsBtn = null!;
    public Node Anim_ButtonFinger = null!;

    /// <summary>Keeps taps from all but the close button while a finished photo is celebrated.</summary>
    public Node Mask = null!;

    private Sequence? slide;
    private bool showsAlbum;

    /// <summary>
    /// Null while the UI manager does not return this dialog, so callers have to check it before
    /// use.
    /// </summary>
    public static PhotoPuzzleMainPanel? Instance =>
        GameEntry.UI.GetUIForm(UIFormType.PhotoPuzzleMainDialog) is PhotoPuzzleMainDialog open ? open.Panel : null;

    /// <summary>Where pieces land that were bought or given.</summary>
    public Node PiecesTarget => showsAlbum ? AlbumPiece : Tray.Node;

    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    /// <summary>
    /// Worked out from the bar's own height: a bar 100 high is parked at -120, that is its height
    /// and 20 more below its shown place at 0.
    /// </summary>
    private float BarHidden => -RTrans_BtnGroup.Height - 20;

    /// <summary>Brings the counters of the screen and of the hub up to date.</summary>
    public static void RefreshPieceCounts()
    {
        if (Instance is { } panel) panel.RefreshPiecesCount();
        PhotoPuzzleEntry.UpdateCell();
    }

    public override void OnOpen(object? userData)
    {
        // With the puzzle off there is nothing to show, so the dialog closes before a page is
        // filled.
        if (!Puzzle.IsEnable)
        {
            Dialog.Close(ignoreFade: true);
            return;
        }
        Mask.Active = Anim_ButtonFinger.Active = false;
        _allPanel.RefreshUI();
        _allPanel.ShowProgress(Puzzle.FinishCount);
        _allPanel.Txt_Title.TextKey = Puzzle.Data.ThisTurnIsFullCollect ? TextComplete : TextAlbum;
        Txt_CutDownTime.Follow(static () => Puzzle.GetCutDownSeconds());
        RefreshPiecesCount();
        TLog.Puzzle_main_show();
        ShowEnter();
    }

    public override void OnCloseButton() => Dialog.Close();

    public override void OnClosed()
    {
        EndCelebration();
        _singlePanel.Photo.Release();
        PhotoPuzzleEntry.UpdateCell();
        if (TileThemeDialog.Instance is { } collection) collection.UpdatePhoto();
    }

    /// <summary>
    /// The page is filled first, since RefreshButtons reads the photo that RefreshUI stores. If
    /// RefreshUI refuses the photo, the whole dialog closes rather than sliding in a page that is
    /// half filled.
    /// </summary>
    public void ShowSinglePhoto(int photoID)
    {
        if (!_singlePanel.RefreshUI(photoID))
        {
            Dialog.Close(ignoreFade: true);
            return;
        }
        RefreshButtons();
        Slide(toAlbum: false);
    }

    /// <summary>
    /// Reads the number afresh from the manager, so it can be called at any time and repeatedly. It
    /// runs on opening, after cells are unlocked and when the shop reports a change.
    /// </summary>
    public void RefreshPiecesCount()
    {
        AlbumCount.Text = $"{Puzzle.Pieces}";
        // Once this turn's photos are all collected, more pieces have no use here, so the album's
        // button for them goes dead.
        AlbumMoreBtn.Interactable = !Puzzle.Data.ThisTurnIsFullCollect;
        Tray.Show(Puzzle.Pieces);
        RefreshButtons();
    }

    public void OnClickMoreBtn() => GameEntry.UI.OpenUIForm(UIFormType.PhotoPuzzleMorePiecesDialog);

    protected override void OnCreated()
    {
        RTrans_MoreBtn.Clicked.Add(OnClickMoreBtn);
        AlbumMoreBtn.Clicked.Add(OnClickMoreBtn);
        RTrans_AllBtn.Clicked.Add(OnClickAllBtn);
        RTrans_AutoCompletedBtn.Clicked.Add(_singlePanel.AutoClickPieces);
        TipsBtn.Clicked.Add(static () => GameEntry.UI.OpenUIForm(UIFormType.PhotoPuzzleTipsDialog));
    }

    /// <summary>
    /// Paired with OnDisabled: both name the same method, so that the listener is taken off again
    /// and a hidden panel is not refreshed.
    /// </summary>
    protected override void OnEnabled() =>
        EventManager.Instance.AddEventListener(Constant.Event.UpdateShopInfo, OnShopChanged);

    protected override void OnDisabled() =>
        EventManager.Instance.RemoveEventListener(Constant.Event.UpdateShopInfo, OnShopChanged);

    private void OnShopChanged(object?[]? args) => RefreshPiecesCount();

    private void ShowEnter()
    {
        // Start places for the first slide: album 390 to the left, photo 390 to the right, bar
        // below. Without them the pages would start from wherever they were last left.
        _allPanel.Node.AnchoredPosition = _allPanel.Node.AnchoredPosition with { X = -Aside };
        _singlePanel.Node.AnchoredPosition = _singlePanel.Node.AnchoredPosition with { X = Aside };
        RTrans_BtnGroup.AnchoredPosition = RTrans_BtnGroup.AnchoredPosition with { Y = BarHidden };
        if (Puzzle.IsCollectingAPhoto(out var photoID)) ShowSinglePhoto(photoID);
        else ShowAlbum();
    }

    private void OnClickAllBtn()
    {
        // A back action that is set takes the place of the plain return to the album.
        if (OnBackAnimAction is { } back) back();
        else ShowAlbum();
    }

    private void ShowAlbum()
    {
        _allPanel.RefreshUI();
        _allPanel.ShowProgress(Puzzle.FinishCount);
        Slide(toAlbum: true).Call(_allPanel.Shake);
    }

    private void RefreshButtons()
    {
        // A missing photo counts as not unfinished, just like a whole one; then only the All
        // button shows. An unfinished photo shows All and More while pieces are short, and the
        // auto-complete button alone once they suffice for the rest.
        var unfinished = _singlePanel.Shown is { CompleteUnlock: false };
        var canFinish = unfinished && Puzzle.IsPiecesCountCanUnlockCurrentPhoto();
        RTrans_AutoCompletedBtn.Node.Active = canFinish;
        RTrans_AllBtn.Node.Active = !canFinish;
        RTrans_MoreBtn.Node.Active = unfinished && !canFinish;
        TapHint.Active = unfinished;
    }

    /// <summary>
    /// Moves both pages and the bar together in half a second, as the two Joins run alongside the
    /// Append. The sequence is returned so that a caller can add a step after it, as ShowAlbum does
    /// with the shake.
    /// </summary>
    private Sequence Slide(bool toAlbum)
    {
        // Two sequences must not pull the same nodes in different directions, so the earlier one
        // ends before the new one is built.
        slide?.Kill();
        // Set at the start of the slide, so PiecesTarget already names the place on the page that
        // is coming in.
        showsAlbum = toAlbum;
        GameEntry.Sound.PlaySound(PageSound);
        var bar = toAlbum ? BarHidden : 0;
        return slide = Motion.Sequence().OwnedBy(this, endWithHiding: true)
            .Append(_allPanel.Node.MoveXTo(toAlbum ? 0 : -Aside, SlideTime, Space.Anchored).Ease(Ease.OutCubic))
            .Join(_singlePanel.Node.MoveXTo(toAlbum ? Aside : 0, SlideTime, Space.Anchored).Ease(Ease.OutCubic))
            .Join(RTrans_BtnGroup.MoveYTo(bar, SlideTime, Space.Anchored).Ease(Ease.OutCubic));
    }
}
