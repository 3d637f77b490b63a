/*
 * Plays the game through a polling loop: a routine wakes after a short wait, NextStep reads the
 * current procedure and the open forms, and Take presses what belongs to the step it gets. The
 * step is kept in mLastStep, which sets the length of the next wait and tells picking a look from
 * confirming it. The loop ends once bStoryFinished is set, by a to-be-continued task or by the
 * email form, or when StopTest stops the routine.
 */
namespace LumoGame;

/// <summary>
/// Plays stories and tasks by itself, up to the last chapter. Each step is chosen by what stands on the screen, so a
/// run can begin anywhere, and rests while the console or a level is open.
/// </summary>
public sealed class AutoTestStory : MonoSingleton<AutoTestStory>
{
    public enum EStoryStep { None, MainBtn, TaskDlg, SelectSkin, EnSureSkin, TaskFeedback, ChapterFinish, StoryScene }

    private const int LowPurse = 9999, TopUp = 100000;
    private const float Glance = .5f, ListTime = 1.5f;

    private Routine? mCorout;
    /// <summary>
    /// Grows with each call of PressInTurn and is not reset by a new run, so repeated tries on one
    /// form hand ButtonInTurn a different number.
    /// </summary>
    private int presses;

    public bool isTesting => mCorout is { Running: true };

    /// <summary>The last run has come to the end of all that is written.</summary>
    public bool bStoryFinished { get; private set; }

    public EStoryStep mLastStep { get; private set; }

    private static UserProxy Player => ProxyManager.userProxy;

    private static MainPageUI? Hub => UIManager.TryGetMainPageUI(out var hub) ? hub : null;

    private static bool Rests => IsOpen(UIFormType.DebugDialog) || TileEntryManager.InTileGame;

    public void SwitchTest()
    {
        if (isTesting) StopTest();
        else BeginTest();
    }

    public void BeginTest()
    {
        // A run that is still going is stopped first, or two routines would press buttons side by
        // side.
        StopTest();
        // Left at true from the last run, this would end Play at its first check, with nothing but
        // the toast.
        bStoryFinished = false;
        mLastStep = EStoryStep.None;
        mCorout = Run(Play());
    }

    public void StopTest() => mCorout?.Stop();

    private IEnumerable<Wait> Play()
    {
        while (!bStoryFinished)
        {
            yield return Wait.Seconds(mLastStep == EStoryStep.TaskDlg ? ListTime : Glance);
            // While the run rests, mLastStep keeps its value, so a look picked before the console
            // opened is still confirmed afterwards.
            if (!Rests) Take(mLastStep = NextStep());
        }
        UIManager.Toast("The auto run has reached the end");
    }

    /// <summary>
    /// The arms are tried from the top, so a story wins over open forms, and forms win over the
    /// looks and the task button. While the looks stay open the step alternates: SelectSkin,
    /// EnSureSkin, then SelectSkin again.
    /// </summary>
    private EStoryStep NextStep() => GameEntry.Procedure.CurrentProcedure switch
    {
        ProcedureStory => EStoryStep.StoryScene,
        ProcedureChapterFinishScene => EStoryStep.ChapterFinish,
        _ when IsOpen(UIFormType.TaskFeedBack) => EStoryStep.TaskFeedback,
        _ when IsOpen(UIFormType.TaskDialog) => EStoryStep.TaskDlg,
        _ when Hub is { Tasks.SkinView.IsOpen: true } =>
            mLastStep == EStoryStep.SelectSkin ? EStoryStep.EnSureSkin : EStoryStep.SelectSkin,
        _ when Hub is { Tasks.IsBusy: false } hub && IsWithinReach(hub.TaskBtn.Node) => EStoryStep.MainBtn,
        _ => EStoryStep.None,
    };

    /// <summary>
    /// Runs right after NextStep in the same pass, which is why Hub is taken to be there. A case
    /// whose condition fails falls to the default, as None and ChapterFinish do, and so to
    /// PassDialog.
    /// </summary>
    private void Take(EStoryStep step)
    {
        switch (step)
        {
            case EStoryStep.MainBtn:
                Hub!.ClickTaskBtn();
                break;
            case EStoryStep.TaskDlg when UIManager.TryGetUIForm(UIFormType.TaskDialog, out TaskDialog? list):
                StartTask(list);
                break;
            case EStoryStep.SelectSkin:
                if (Hub!.Tasks.SkinView.Cells.FirstOrDefault(IsFree) is { } look) look.Get<Button>()!.Click();
                break;
            case EStoryStep.EnSureSkin:
                Hub!.ConfirmChangeSkinView("");
                break;
            case EStoryStep.TaskFeedback when UIManager.TryGetUIForm(UIFormType.TaskFeedBack, out TaskFeedback? line):
                line.OnClickClose();
                break;
            case EStoryStep.StoryScene when StoryManager.Instance is { CurrentTalk: not null, storyPartUI: var story }:
                // The talk's own buttons come first; the story gets a plain click only when
                // PressInTurn found none.
                if (!PressInTurn(story.sceneUI.talkUI.Node)) story.HandleClickEvent();
                break;
            default:
                PassDialog();
                break;
        }
    }

    private void StartTask(TaskDialog list)
    {
        // A count of 9999 is topped up by 100000, while 10000 is left alone.
        if (Player.Model.CoinCount <= LowPurse) Player.AddCoin(TopUp);
        if (Player.Model.DiamondCount <= LowPurse) Player.AddDiamond(TopUp);
        // With no cell, or one without a task, nothing is pressed and the loop looks again after
        // ListTime.
        if (list.TaskCellList.FirstOrDefault() is not { model: { } task } cell) return;
        if (task.isToBeContinueTask) bStoryFinished = true;
        else list.ClickCell(task, cell);
    }

    /// <summary>What stands in the way is closed; what can't be closed is played by its buttons.</summary>
    private void PassDialog()
    {
        if (IsOpen(UIFormType.EmailGatherUI)) bStoryFinished = true;
        else if (GameEntry.UI.GetForms<GuiForm>().Where(IsInTheWay).MaxBy(static form => form.Depth) is { } form)
        {
            // Only the form with the greatest Depth is handled in a pass. The back key is pressed
            // only if one inside this form answers.
            if (form is StoryDirSystemUI) form.Close(ignoreFade: true);
            else if (form.Node.FindAll<BackKey>().Exists(static key => Script.Answers(key.Node))) BackKey.Press();
            else PressInTurn(form.Node);
        }
    }

    private bool PressInTurn(Node root)
    {
        if (StoryActs.ButtonInTurn(root, presses++) is not { } button) return false;
        button.Click();
        return true;
    }

    /// <summary>
    /// The main page is left out, or its own buttons would be pressed whenever no dialog stood
    /// above it.
    /// </summary>
    private static bool IsInTheWay(GuiForm form) =>
        form is not MainPageUI && form.Node.FindAll<Button>().Exists(static button => Script.Answers(button.Node));

    private static bool IsWithinReach(Node node) => node.ActiveInTree && Script.Answers(node);

    private static bool IsFree(HomeTaskSkinCell cell) => !IAPLockTaskHelper.IsLockItem(cell.cellData.Id);

    private static bool IsOpen(UIFormType form) => UIManager.CheckHasUIForm(form);
}
