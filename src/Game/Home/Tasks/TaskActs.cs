/*
 * Drives the chapter's tasks from a script, through the buttons that a player would tap. Acts that
 * return strings are put together from further commands: "task" plays the start, the looks, the
 * scene and the feedback in that order. Acts that return a bool try one thing and tell whether it
 * has come about. The state of a task is read from the main page's task road, which is null while
 * there is no main page.
 */
namespace LumoGame;

/// <summary>What a script can do with the chapter's tasks.</summary>
internal static class TaskActs
{
    private static TaskRoad? Road => UIManager.TryGetMainPageUI(out var hub) ? hub.Tasks : null;

    [Act("task", "does the first open task with that look, to the end of its feedback")]
    private static IEnumerable<string> Do(int look = 1)
    {
        yield return "start-task";
        // Tested only when the command after start-task is asked for; a task without an open bar
        // of looks goes straight to its scene.
        if (Road is { SkinView.IsOpen: true })
        {
            yield return $"look {look}";
            yield return "keep-look";
        }
        yield return $"play-scene {look}";
        yield return "feedback";
    }

    [Act("start-task", "from home through the task list to the first open task")]
    private static IEnumerable<string> Start(Script script)
    {
        if (!UIManager.CheckHasUIForm(UIFormType.TaskDialog)) yield return "tap TaskBtn";
        // Goes round again while the form is missing, its first row shows no button (as a stamped
        // row does), or the tap is refused.
        while (!UIManager.TryGetUIForm(UIFormType.TaskDialog, out TaskDialog? list)
               || list.TaskCellList.FirstOrDefault() is not { ConfirmBtn.Node: { ActiveInTree: true } button }
               || !script.TryTap(button))
            yield return "";
        yield return "gone TaskDialog";
    }

    [Act("look", "tries a look of the open bar on, counted from 1")]
    private static bool Try(Script script, int number) =>
        Road is { SkinView: { IsOpen: true } bar } && script.TryTap(bar.Cells.ElementAt(number - 1).Node);

    /// <summary>
    /// Needs a look that is tried on, for its id decides between buying and plain confirming.
    /// </summary>
    [Act("keep-look", "confirms the look that is tried on, and buys it if it is locked")]
    private static IEnumerable<string> Keep() => IAPLockTaskHelper.IsLockItem(Road!.SkinView.Chosen!.Id)
        ? ["tap IapAdDiamondConfirmBtn", "tap DiamondBtn", "gone IAPTaskUnlockDialogExp3"]
        : ["tap IapNormalConfirmBtn"];

    [Act("feedback", "waits for the end of the task that is under way, and taps its lines away")]
    private static bool HearFeedback(Script script)
    {
        if (UIManager.TryGetUIForm(UIFormType.TaskFeedBack, out TaskFeedback? line)) script.TryTap(line.TapArea.Node);
        // True without a main page as well, so the wait ends there.
        return Road is not { IsBusy: true };
    }

    [Act("again", "in the dress-up mode: taps the bubble of a finished task, counted from 1")]
    private static bool ChooseAgain(Script script, int number = 1) =>
        Road!.DressUp.Bubbles.ElementAtOrDefault(number - 1) is { Node: { ActiveInTree: true } bubble }
        && script.TryTap(bubble);

    [Act("task-kind", "makes the first open task one of a kind that no chapter has: TaskTypeRoomFinish")]
    private static void TurnInto(TaskType kind)
    {
        var entry = DressUpManager.Instance.CurrentTaskList[0];
        entry.task = entry.task.OfKind((int)kind);
    }
}
