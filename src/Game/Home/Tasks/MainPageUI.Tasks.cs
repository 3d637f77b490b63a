/*
 * Takes the hub's task requests and forwards them to the task button, the task road and the road's
 * dress-up mode and skin view. The mode isn't stored here: CurrentStatus and TabBarSelectIndex
 * read it from Tasks.DressUp at each call.
 */
namespace LumoGame;

// What others ask of the hub about tasks is passed on to the parts that do it.
public partial class MainPageUI
{
    public TaskButton TaskBtn = null!;
    public HomeDressEnterBtn DressEnterBtn = null!;
    public TaskRoad Tasks = null!;

    public MixAndMatchSkinBaseManager? CurrentMixSkinManager { get => Tasks.Character; set => Tasks.Character = value; }

    public MainFormStatus CurrentStatus => Tasks.DressUp.IsOn ? MainFormStatus.DressUp : MainFormStatus.Home;

    public int TabBarSelectIndex => Tasks.DressUp.TabBarSelectIndex;

    /// <summary>
    /// The tab counts only in dress-up mode: tab 0 gives clothing_page, any other makeup_page.
    /// </summary>
    public string GetSourceType() =>
        CurrentStatus == MainFormStatus.Home ? "home_page" : TabBarSelectIndex == 0 ? "clothing_page" : "makeup_page";

    public void ClickTaskBtn()
    {
        if (TileEntryManager.InTileGame) return;
        // The flag is read before it is cleared below, so the arrow is hidden by the first tap
        // after it was set.
        if (StoryLineManager.Instance.IsAfterSeconeStoryEnd) HideTaskArrow();
        StoryLineManager.Instance.IsAfterSeconeStoryEnd = false;
        ShowTaskDialog();
    }

    public void ShowTaskDialog() => TaskBtn.OpenList(GetSourceType());

    public int GetCurTaskListCount() =>
        Math.Min(TaskDialog.MaxCellCount, DressUpManager.Instance.CurrentTaskList.Count);

    public void HideTaskArrow() => TaskBtn.TaskArrow.Active = false;

    public void UpdateTaskBtnProgress()
    {
        // The check runs first, so the button draws its progress from the state that this leaves
        // behind.
        DressUpManager.Instance.CheckNeedSwitchTaskList(autoShowChangeFinishScene: false, autoEnterStory: true);
        TaskBtn.ShowProgress(animated: true);
    }

    public void RouteToSkinView(DressUpSectionModel model) => Tasks.Begin(model);

    public void ConfirmChangeSkinView(string unlock_tape) => Tasks.SkinView.Confirm(unlock_tape);

    public void CloseSkinView() => Tasks.SkinView.Cancel();

    public void ResetViewPort() => Tasks.ResetViewPort();

    public void ClickDressUpBtn() => Tasks.DressUp.Enter();

    public void ClickBackToHomeBtn() => Tasks.DressUp.Leave();

    /// <summary>Shows or hides the panels of the mode that the hub is in, at once.</summary>
    public void ShowCurrentUI(bool show)
    {
        // Hiding the dress-up panels doesn't leave the mode, so a later call with true brings the
        // same panels back.
        if (Tasks.DressUp.IsOn) Tasks.DressUp.ShowDressUpUI(show);
        else ShowMainUI(show, false);
    }
}
