namespace LumoGame;

/// <summary>
/// A task that fills the screen with a scene of its own. It has no way back, and is paid for with its last choice.
/// </summary>
public abstract class SceneTaskDialog : GuiForm
{
    protected const int DoneSound = 2004;

    private const float AutoCloseDelay = 1.5f;

    public Image HomeBg = null!;

    /// <summary>The bar of choices, if the task has one.</summary>
    public ChoiceBar? BottomeBar;

    protected abstract SceneTaskData TaskData { get; }

    public void CloseView()
    {
        if (!Usable) return;
        Complete();
        Close();
        TaskData.ConfirmBlock?.Invoke();
    }

    /// <summary>From here on the scene only shows what is saved.</summary>
    protected void Complete() => TaskData.Complete?.Invoke();

    protected static string TitleOf(string written, int textId) =>
        SkinTables.IsNamed(written) ? StoryUtils.Localized(textId, written) : "";

    protected void AutoClose() => After(AutoCloseDelay, CloseView);

    /// <summary>
    /// Builds the scene of a row; the end of its animation leads through the task's lines to the close.
    /// </summary>
    protected void SetScene(SpecialSkeletonManager scene, int skeletonId, SpecialTaskCommonDlgData data)
    {
        scene.Init(skeletonId);
        scene.SkeletonAniamtionCompletionAction = () =>
        {
            if (data.task.TaskSound > 0) GameEntry.Sound.StopSound();
            TaskFeedbackData.Tell(data.task, CloseView);
            data.closeAction?.Invoke();
        };
        if (GameEntry.DataTable.Row<DRSpecialTaskSkeleton>(skeletonId) is not { } row) return;
        HomeBg.Sprite = SkinTables.IsNamed(row.HomeBg) ? LookPictures.Find(row.HomeBg) : null;
        HomeBg.Color = row.HomeBgColor is { R: > 0, G: > 0, B: > 0 } tint ? tint : Color.White;
    }

    protected static void PlayTaskSound(DRTasks task)
    {
        if (task.TaskSound > 0) GameEntry.Sound.PlaySound(task.TaskSound);
    }
}
