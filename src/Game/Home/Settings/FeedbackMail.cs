namespace LumoGame;

/// <summary>A letter to the makers, begun with what they need to know about the player's game.</summary>
public static class FeedbackMail
{
    private const string Subject = "Glimmora User Feedback";

    public static void Write()
    {
        var (chapter, device) = (ProxyManager.userProxy?.Model.ChapterID ?? 1, System.Runtime.InteropServices.RuntimeInformation.OSDescription);
        var installed = PrefsUtils.GetString(UserStateHelper.FirstVersionKey) is { Length: > 0 } first ? "ActiveVersion:" + first : "";
        AndroidUtils.Instance.SendEmail(Constant.Config.FeedBack_Email, Subject,
            $"[Level:{PuzzleMatchManager.CurrentLevel};Chapter:{chapter};Version:{App.Current.Version};Device:{device};{installed}]");
    }
}
