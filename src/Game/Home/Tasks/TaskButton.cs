using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

/// <summary>
/// The hub's way to the task list. It shows how far the chapter has come, and how many tasks can be paid for.
/// </summary>
public sealed class TaskButton : Component
{
    private const int CoinsForSecondGuide = 100;
    private const float FillTime = .6f;

    public TaskProgressSmall Progress = null!;
    public Node TaskArrow = null!, Badge = null!, Star = null!;
    public Label Number = null!;

    private static UserModel Player => ProxyManager.userProxy.Model;

    public void OpenList(string source)
    {
        NewPlayerGuideUI.CloseGuide(TastBtnClick, Dimen1, Dimen2);
        if (Player.CoinCount >= CoinsForSecondGuide) NewPlayerGuideUI.CloseGuide(TaskBtnClick2, Dimen1, Dimen2);
        GameEntry.UI.OpenUIForm(UIFormType.TaskDialog, new TaskDlgData { source = source });
        Report("click");
    }

    public void ShowProgress(bool animated)
    {
        Progress.Show(TaskDataHelper.GetProgress(), animated ? FillTime : 0);
        CountAffordable();
        if (!animated) return;
        Star.KillTweens(complete: true);
        Star.PunchScale(new Vector2(.3f), FillTime, vibrato: 5);
    }

    public void OnPanelsShown()
    {
        CheckTaskArrow();
        CountAffordable();
        Report("show");
    }

    /// <summary>It points here in the first chapter, and once more after the second one's story.</summary>
    public void CheckTaskArrow()
    {
        var line = StoryLineManager.Instance;
        TaskArrow.Active = !NewPlayerGuideUI.IsShowing
            && ProxyManager.userProxy.CheckNewUserGuideStatus(Completed, Dimen1, Dimen2)
            && (line.IsFirstChapter() || line.IsAfterSeconeStoryEnd);
    }

    public void CountAffordable()
    {
        var tasks = DressUpManager.Instance;
        var count = tasks.CurrentTaskList.Take(TaskDialog.MaxCellCount)
            .Count(entry => !entry.isToBeContinueTask && tasks.GetRealUnlockCost(entry.task) <= Player.CoinCount);
        // After the last task the chapter's gift waits behind the same button.
        if (tasks.IsChapterDone) count = 1;
        Badge.Active = count > 0;
        Number.Text = $"{count}";
    }

    private void Report(string action) => TLog.todo_entrance(action, TaskArrow.Active ? "guide" : "general");
}
