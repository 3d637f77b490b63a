/*
 * Shows a notice whose texts, picture and actions come from the caller's data; its bottom button
 * also opens the store, while closing it only runs the close action.
 */
namespace LumoGame;

/// <summary>The story so far is over: more is coming, or waits in a newer version of the game.</summary>
public sealed class NextStoryTipsDialog : BaseDialog
{
    public Label TitleTxt = null!, Content = null!, BtnText = null!;
    public Button ConfirmBtn = null!;
    public Node VipIcon = null!;
    public Image ImgContent = null!;
    public Sprite[] contentSprites = [];

    private ToBeContinueDialogData Data = new();

    public void OnConfirmBtnCLick()
    {
        NativeSample.JumpToGPStore();
        // The dialog closes before the caller's action runs, so the action may open something else
        // in its place.
        Close(ignoreFade: true);
        Data.ClickBottomAction?.Invoke();
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        ConfirmBtn.Clicked.Add(OnConfirmBtnCLick);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        // Without data the defaults apply: the texts are empty, and both the content and the
        // button are hidden.
        Data = userData as ToBeContinueDialogData ?? new ToBeContinueDialogData();
        VipIcon.Active = Data.IsVip;
        TitleTxt.Text = Data.Title;
        Content.Node.Active = Data.Content.Length > 0;
        Content.Text = Data.Content;
        ConfirmBtn.Node.Active = Data.ConfirmBtnText.Length > 0;
        BtnText.Text = Data.ConfirmBtnText;
        // Needs at least two sprites: the first goes with the unlock button, the second is for
        // every other case.
        ImgContent.Sprite = contentSprites[Data.IsShowUnlockBtn ? 0 : 1];
    }

    protected override void OnCloseButton()
    {
        Close(ignoreFade: true);
        Data.ClickCloseAction?.Invoke();
    }
}
