/*
 * Fills one place of the collection with a photo or a locked look, and decides what a tap on it
 * does. SetData stores the id, and OnClickThis later chooses by its sign.
 */
namespace LumoGame;

/// <summary>A photo in the collection tab; a negative id is an empty place.</summary>
public sealed class PhotoPuzzleCollectPanelItem : Component
{
    private const string TextLocked = "30978", TextNotYet = "30989";

    public Image Img_Photo = null!;
    public Node _photoObj = null!;
    public Label Txt_Name = null!;
    public Color NameColor, LockedColor;

    public int PhotoID { get; private set; }

    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    public void SetData(int photoID)
    {
        var empty = photoID < 0;
        PhotoID = photoID;
        _photoObj.Active = !empty;
        Txt_Name.Color = empty ? LockedColor : NameColor;
        // The table is asked only for ids from 0 up; an empty place has no row.
        Txt_Name.TextKey = empty ? TextLocked : PhotoPuzzleManager.PhotoRow(photoID).Name;
        if (!empty) Img_Photo.Sprite = Puzzle.GetPhotoSprite(photoID);
    }

    public void OnClickThis()
    {
        var photo = new PhotoPuzzleAppraisalPanel.PanelData(PhotoID);
        // A photo opens its close view. An empty place leads to the puzzle if a photo is being
        // worked on, and otherwise only says that it is not yet time.
        if (PhotoID >= 0) GameEntry.UI.OpenUIForm(UIFormType.PhotoPuzzleAppraisalDialog, photo);
        else if (Puzzle.CurrentPhoto is null) UIManager.ToastLocalized(TextNotYet);
        else
        {
            GameEntry.UI.OpenUIForm(UIFormType.PhotoPuzzleMainDialog);
            if (UIManager.TryGetMainPageUI(out var hub)) hub.ClickHomeBtn();
        }
    }

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(OnClickThis);
}
