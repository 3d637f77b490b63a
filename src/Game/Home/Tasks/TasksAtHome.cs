namespace LumoGame;

/// <summary>Ties the task button, the dress-up mode and the road of a task to the hub's moments.</summary>
public sealed class TasksAtHome : IHomeFeature
{
    public void Join(HomeHooks home)
    {
        var hub = home.Hub;
        hub.TaskBtn.Get<Button>()!.Clicked.Add(hub.ClickTaskBtn);
        hub.DressEnterBtn.Get<Button>()!.Clicked.Add(hub.ClickDressUpBtn);
        home.Opened.Add(() =>
        {
            hub.Tasks.Reset();
            hub.TaskBtn.ShowProgress(animated: false);
        });
        home.Closed.Add(hub.Tasks.DressUp.RecordTabBarShowTime);
        home.PanelsShown.Add(() =>
        {
            hub.DressEnterBtn.RefreshUI();
            hub.TaskBtn.OnPanelsShown();
        });
        home.Listen(Constant.Event.UpdateHomeTaskProgress, hub.UpdateTaskBtnProgress);
        home.Listen(Constant.Event.UserDataCoinChangeNotify, hub.TaskBtn.CountAffordable);
        home.Listen(Constant.Event.CurrentTaskGroupFinishNotify, TellGroupDone);
    }

    // The lines of a chapter's groups follow its title in the dictionary, from this place on.
    private static void TellGroupDone()
    {
        const int FirstGroupLine = 11;
        var tasks = DressUpManager.Instance;
        if (tasks.tasksFinishToast is not [var written, ..]) return;
        var done = ProxyManager.userProxy.Model.TaskListGroupID - 1;
        var key = int.TryParse(tasks.CurrentConfigModel.taskTitleLocalId, out var title)
            ? $"{title + FirstGroupLine + done}"
            : "";
        UIManager.Toast(GameEntry.Localization.Has(key) ? key.ToLocalizedString() : written);
    }
}
