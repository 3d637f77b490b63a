namespace LumoGame;

/// <summary>Opens a finished chapter's gift, and leads on to the next story.</summary>
[NotBuilt]
public sealed class ChapterCompleteRewardDialog : GuiForm
{
    public sealed record Data(Vector2 GiftBoxFromPos, Action? CloseAction = null);

    public static void Open(Vector2 position) =>
        GameEntry.UI.OpenUIForm(UIFormType.ChapterFinishRewardDialog, new Data(position));
}
