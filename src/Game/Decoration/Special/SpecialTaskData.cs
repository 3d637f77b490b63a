namespace LumoGame;

public sealed class BookDinnerDialogData
{
    /// <summary>Runs when the dialog closes.</summary>
    public Action? ConfirmBlock;

    public DinnerProcessType dinnerProcessType;
}

/// <summary>What the dialog of a task with a scene of its own is told. The task is paid for by then.</summary>
public class SpecialTaskCommonDlgData
{
    /// <summary>Runs when the dialog closes after the feedback.</summary>
    public Action? ConfirmBlock;

    /// <summary>Runs when the scene's animation has ended.</summary>
    public Action? closeAction;

    public required DRTasks task;
}

public sealed class DifferClickTaskCommonDialogData : SpecialTaskCommonDlgData
{
    public int SkeletonId;
    public bool SkeletonNeedShowFinger = true;
}
