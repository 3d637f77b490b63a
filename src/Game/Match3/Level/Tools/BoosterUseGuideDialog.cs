/*
 * Opens a dimmed lesson over the level that shows the given tool through HeldTool, with a text
 * naming it. Tapping targetButton closes the form, and closing runs the caller's closeAction,
 * which is how the lesson continues.
 */
namespace LumoGame;

/// <summary>Begins a tool's lesson: only its button can be tapped.</summary>
public sealed class BoosterUseGuideDialog : BaseDialog
{
    public sealed record Data(BoosterBtn boosterButton, Action closeAction);

    private const string TextTapIt = "20024";
    private const float DimTime = .2f;

    public MultiRect dim = null!;
    public HeldTool tool = null!;
    public Button targetButton = null!;
    public Label boosterDesc = null!;
    public Node speech = null!;

    private Data data = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        targetButton.Clicked.Add(() => Close(true));
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = (Data)userData!;
        boosterDesc.Text =
            TextTapIt.ToLocalizedString(ItemManager.Instance.GetLocalizeName(data.boosterButton.boosterType));
        tool.Show(data.boosterButton);
        dim.DimTo(1, DimTime);
        speech.PopIn();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        // Every close but a shutdown continues the lesson, whatever caused it; at shutdown the
        // action is left out.
        if (!isShutdown) data.closeAction();
    }
}
