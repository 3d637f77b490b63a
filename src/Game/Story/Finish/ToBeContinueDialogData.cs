namespace LumoGame;

/// <summary>The notice at the end of the story so far. An empty text hides what would show it.</summary>
public sealed class ToBeContinueDialogData
{
    public string Title = "", Content = "", ConfirmBtnText = "";
    public bool IsVip, IsShowUnlockBtn;
    public Action? ClickBottomAction, ClickCloseAction;
}
