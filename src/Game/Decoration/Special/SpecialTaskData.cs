namespace LumoGame;

/// <summary>What the dialog of a task with a scene of its own is told.</summary>
public abstract class SceneTaskData
{
    /// <summary>Pays for the task, in the frame in which the last choice is saved.</summary>
    public Action? Complete;

    /// <summary>Runs when the dialog has closed.</summary>
    public Action? ConfirmBlock;
}

public sealed class BookDinnerDialogData : SceneTaskData
{
    public DinnerProcessType dinnerProcessType;
}

public class SpecialTaskCommonDlgData : SceneTaskData
{
    /// <summary>Runs when the scene's animation has ended.</summary>
    public Action? closeAction;

    public required DRTasks task;
}

public sealed class DifferClickTaskCommonDialogData : SpecialTaskCommonDlgData
{
    public int SkeletonId;
    public bool SkeletonNeedShowFinger = true;
}
