namespace LumoGame;

/// <summary>Tells that a new story has come. Both of its buttons lead to the task list.</summary>
public sealed class NewStoryUnlockDialog : BaseDialog
{
    public Button UnlockBtn = null!;

    public void OnUnlockBtnClick()
    {
        Close(ignoreFade: true);
        GameEntry.UI.OpenUIForm(UIFormType.TaskDialog,
            new TaskDlgData { source = "subscribe_new_story", AutoUnLockNewStory = true });
        TLog.notification_popup("click");
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        UnlockBtn.Clicked.Add(OnUnlockBtnClick);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        TLog.notification_popup("show");
    }

    protected override void OnCloseButton() => OnUnlockBtnClick();
}
