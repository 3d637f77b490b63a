/*
 * Shows one line with either a picture or a live view of the dressed character, and slides it in
 * from below. OnOpen fills it from a TaskFeedbackData and blocks taps for the length of a double
 * click. A tap then closes the form and runs the line's closeBlock, by which the task goes on
 * after its last line.
 */
namespace LumoGame;

/// <summary>One line that somebody says about a finished task. A tap anywhere goes on.</summary>
public sealed class TaskFeedback : GuiForm
{
    private const float HiddenAt = -100, ShownAt = 28, SlideTime = .2f;

    public Node ContainView = null!, undertakeIcon = null!;
    public Label ContentLab = null!;
    public Image Icon = null!;
    public Sprite defalutSprite = null!;
    public Button TapArea = null!;

    private TaskFeedbackData viewModel = new();

    public void OnClickClose()
    {
        // Read before closing and run after it, so that closing can't replace it and whatever it
        // opens finds this form gone.
        var afterwards = viewModel.closeBlock;
        Close(ignoreFade: true);
        afterwards?.Invoke();
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        // Added here and not in OnOpen, where each opening would add it once more.
        TapArea.Clicked.Add(OnClickClose);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        viewModel = userData as TaskFeedbackData ?? new TaskFeedbackData();
        ContentLab.Text = viewModel.text;
        // An unknown or empty name falls back to the default picture.
        Icon.Sprite = LookPictures.Find(viewModel.SpriteName) ?? defalutSprite;
        // Without a living camera the picture is shown instead, even if the line asks for the live
        // view.
        var live = viewModel.IsUndertake && CameraManager.Instance.Alive();
        undertakeIcon.Active = live;
        Icon.Node.Active = !live;
        if (live) ShowHead(CameraManager.Instance!);
        // The second half of a double tap would take the line away unread.
        Usable = false;
        After((float)Pointer.DoubleClickTime, () => Usable = true);
        ContainView.AnchoredPosition = new Vector2(0, HiddenAt);
        ContainView.MoveYTo(ShownAt, SlideTime, Space.Anchored);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        ContainView.KillTweens();
        if (CameraManager.Instance is { } camera) camera.HideCharacterCamera();
        base.OnClose(isShutdown, userData);
    }

    private void ShowHead(CameraManager camera)
    {
        var (chapter, id) = (DressUpManager.Instance.CurrentConfigModel, DressUpHelper.CurrentCharacterID);
        // True only if the chapter has its own camera places and somebody other than its main
        // character is dressed. The main character then uses the chapter's first place; without
        // such places the character's own is used, or zero if the character isn't found.
        var second = chapter.UseCustomHeadCameraPos && id != chapter.characterID;
        Vector3 place = second ? chapter.secondCharacterHeadCameraPos
            : chapter.UseCustomHeadCameraPos ? chapter.characterHeadCameraPos
            : ProxyManager.userProxy.GetCharacterById(id)?.CharacterHeadCameraPos ?? Vector3.Zero;
        // Mirrored for everyone but the second character.
        undertakeIcon.LocalScale = new Vector2(second ? 1 : -1, 1);
        camera.ShowCharacterCamera(place, undertakeIcon);
    }
}
