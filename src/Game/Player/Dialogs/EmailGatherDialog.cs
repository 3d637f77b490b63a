/*
 * Checks the form of a typed address and, if it passes, closes and shows a gift of unlimited
 * lives. The gift hangs on m_SuccessGather: SubmitSuccess sets it before closing, and OnClose
 * reads it. A dialog closed without success shows no gift and doesn't call OnCloseAction.
 */
using System.Text.RegularExpressions;

namespace LumoGame;

/// <summary>Asks for an e-mail address and thanks with unlimited lives. The address is neither kept nor sent.</summary>
public sealed partial class EmailGatherDialog : BaseDialog
{
    private const string TextWrongAddress = "30161";
    private const int GiftSeconds = 1800;

    public sealed class Data
    {
        /// <summary>Called after the gift has been shown, and only then.</summary>
        public Action? OnCloseAction;
    }

    public TextInput m_eamilInput = null!;
    public Label m_minText = null!;
    public Button submitButton = null!;

    private bool m_SuccessGather;
    private Action? m_OnCloseAction;

    /// <summary>
    /// Built anew at each use, so the text in OnOpen and the gift in OnClose have the same 1800
    /// seconds, half an hour.
    /// </summary>
    private static RewardItem Gift => new(Constant.Item.Live_Limit, GiftSeconds);

    /// <summary>
    /// Blanks around the address are allowed. After the @ come one or more parts ending in a dot,
    /// then a last part of two to five characters.
    /// </summary>
    [GeneratedRegex(@"^\s*([A-Za-z0-9_-]+(\.\w+)*@(\w+\.)+\w{2,5})\s*$")]
    private static partial Regex EmailRegex();

    public void OnClickSubmit()
    {
        if (EmailRegex().IsMatch(m_eamilInput.Text)) SubmitSuccess();
        else UIManager.ToastLocalized(TextWrongAddress);
    }

    public void SubmitSuccess()
    {
        m_SuccessGather = true;
        Close(ignoreFade: true);
        UIManager.CloseLoading();
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        submitButton.Clicked.Add(OnClickSubmit);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        // Cleared so that an earlier success can't bring the gift again.
        m_SuccessGather = false;
        m_OnCloseAction = (userData as Data)?.OnCloseAction;
        m_eamilInput.Text = "";
        m_minText.Text = Gift.RewardString;
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        if (m_SuccessGather) UIManager.PopRewards("", "email", [Gift], m_OnCloseAction);
    }
}
