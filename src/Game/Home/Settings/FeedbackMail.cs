/*
 * Opens a feedback mail filled in with level, chapter, version and device, then shows the address
 * in a dialog, from which it can be copied.
 */
namespace LumoGame;

/// <summary>A letter to the makers, begun with what they need to know about the player's game.</summary>
public static class FeedbackMail
{
    private const string Subject = "Ready by Friday User Feedback", Address = Constant.Config.FeedBack_Email;
    private const string TextWriteTo = "707001", TextCopy = "707002", TextClose = "707003";

    public static void Write()
    {
        // Without a user proxy, the chapter is given as 1.
        var (level, chapter) = (PuzzleMatchManager.CurrentLevel, ProxyManager.userProxy?.Model.ChapterID ?? 1);
        var device = System.Runtime.InteropServices.RuntimeInformation.OSDescription;
        var first = PrefsUtils.GetString(UserStateHelper.FirstVersionKey);
        // With no first version saved this stays empty, and the bracketed line simply ends in
        // ";]".
        var installed = string.IsNullOrEmpty(first) ? "" : "ActiveVersion:" + first;
        AndroidUtils.Instance.SendEmail(Address, Subject,
            $"[Level:{level};Chapter:{chapter};Version:{App.Current.Version};Device:{device};{installed}]");
        ShowAddress();
    }

    // A desktop never tells whether it has found a mail program.
    private static void ShowAddress()
    {
        // One key stands for the whole dictionary. When it is missing, the dialog shows the bare
        // address and a button text from LaunchTexts, since the other keys could not be translated
        // either.
        var wordsLoaded = GameEntry.Localization.Has(TextClose);
        UICommonDialog.Ask(wordsLoaded
            ? CommonDialogData.Create(TextWriteTo.ToLocalizedString(Address), TextCopy.ToLocalizedString(), CopyAddress,
                TextClose.ToLocalizedString(), () => { })
            : CommonDialogData.Create(Address, LaunchTexts.Get("later"), null));
    }

    private static void CopyAddress() => App.Current.Input.Clipboard.Text = Address;
}
