/*
 * Switches the collection between two tabs, decorations and photos, each of which shows either its
 * content or a locked view. Opening subscribes to the decoration events and selects the
 * decorations; each switch toggles the content nodes and then refills the chosen one. The preview
 * panels lie over the dialog, and the cells reach them through Instance.
 */
namespace LumoGame;

/// <summary>The hub's collection tab: the card album and the finished photos.</summary>
public sealed class TileThemeDialog : BaseDialog, IHubPage
{
    /// <summary>Whatever it asks for, the dialog opens on the album.</summary>
    public sealed record Data(int tab, int pos = 0);

    private const int PhotoPlaces = PhotoPuzzleManager.PHOTO_MAX, NoPhoto = -1;

    public Button DecorationTab = null!, PhotoTab = null!;
    public Node DecorationContent = null!, DecorationLocked = null!;
    public Node PhotoContent = null!, PhotoGroup = null!;
    public PhotoPuzzleComingSoon PhotoLocked = null!;
    public DecorationPanel decorationPanel = null!;
    public PhotoPuzzleCollectPanelItem PhotoItem = null!;
    public TileThemePreviewPanel previewPanel = null!;
    public TileBgPreviewPanel bgPreviewPanel = null!;

    private readonly SlotList<PhotoPuzzleCollectPanelItem> photoItemList = new();

    public static TileThemeDialog? Instance => GameEntry.UI.GetForms<TileThemeDialog>().FirstOrDefault();

    public MainPageUI.BottomIconIndex Tab => MainPageUI.BottomIconIndex.TileTheme;

    public void SelectDecorationTab()
    {
        ShowTab(photos: false);
        TLog.Pack_main_show();
        UpdateDecoration();
    }

    public void SelectPhotoTab()
    {
        ShowTab(photos: true);
        UpdatePhoto();
    }

    /// <summary>
    /// There are at least PhotoPlaces cells and at least one more than the finished photos, so an
    /// empty place is left even when the usual ones are filled. With three photos, cells 0 to 2 get
    /// their ids and the others NoPhoto.
    /// </summary>
    public void UpdatePhoto()
    {
        var isOpen = PhotoPuzzleComingSoon.AreMet;
        PhotoLocked.Node.Active = !isOpen;
        PhotoGroup.Active = isOpen;
        PhotoLocked.Refresh();
        if (!isOpen) return;
        var photos = PhotoPuzzleManager.Instance.FinishedPhotoIDs;
        photoItemList.SetCount(Math.Max(PhotoPlaces, photos.Count + 1));
        foreach (var (index, cell) in photoItemList.Index())
            cell.SetData(index < photos.Count ? photos[index] : NoPhoto);
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        // The list must know its sample cell before UpdatePhoto sets a count.
        photoItemList.Init(PhotoItem, PhotoItem.Node.Parent!);
        DecorationTab.Clicked.Add(SelectDecorationTab);
        PhotoTab.Clicked.Add(SelectPhotoTab);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        UIManager.CheckMainMenu(this);
        AddEventListener(Constant.Event.UpdateDecorationTheme, _ => decorationPanel.RefreshVolume());
        AddEventListener(Constant.Event.UpdateDecorationVolume, _ => OnPacksOpened());
        SelectDecorationTab();
    }

    protected override void OnCloseButton() => Close(ignoreFade: true);

    protected override void OnClose(bool isShutdown, object? userData)
    {
        if (!isShutdown)
        {
            // Hiding an open panel also takes back the diamond display from the top of the main
            // UI; on shutdown this is skipped.
            previewPanel.Hide();
            bgPreviewPanel.Hide();
        }
        base.OnClose(isShutdown, userData);
    }

    private void ShowTab(bool photos)
    {
        PhotoContent.Active = photos;
        DecorationContent.Active = !photos;
        PhotoTab.Node.Child("Selected")!.Active = photos;
        DecorationTab.Node.Child("Selected")!.Active = !photos;
    }

    private void OnPacksOpened()
    {
        // While the locked view is up, the opened packs may have unlocked the collection, so the
        // whole tab is checked again; otherwise only the volume is redrawn.
        if (DecorationLocked.Active) UpdateDecoration();
        else decorationPanel.RefreshVolume();
        if (DecorationContent.Active) DecorationManager.Instance.RemoveNewCardRedDot();
    }

    private void UpdateDecoration()
    {
        var isOpen = DecorationManager.Instance.IsDecorationUnLock();
        decorationPanel.Node.Active = isOpen;
        DecorationLocked.Active = !isOpen;
        if (!isOpen) return;
        DecorationManager.Instance.RemoveNewCardRedDot();
        decorationPanel.RefreshSelf();
    }
}
