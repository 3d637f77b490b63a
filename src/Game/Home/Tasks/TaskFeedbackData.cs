namespace LumoGame;

/// <summary>A line about a finished task, and who is seen beside it.</summary>
public sealed class TaskFeedbackData
{
    /// <summary>In the player's language.</summary>
    public string text = "";

    public Action? closeBlock;

    /// <summary>Somebody in a mood: "oda/happy". Empty for the mascot.</summary>
    public string SpriteName = "";

    /// <summary>Whoever was dressed is seen live, in place of the picture.</summary>
    public bool IsUndertake;

    public static IEnumerable<TaskFeedbackData> LinesOf(DRTasks task) =>
        from place in Enumerable.Range(0, task.TaskFeedBackCount)
        let written = task.GetTaskFeedBackAt(place)
        where SkinTables.IsNamed(written)
        let id = task.GetTaskFeedBackLocalIDAt(place)
        select new TaskFeedbackData
        {
            text = id == -1 ? written : $"{id}".ToLocalizedString(),
            SpriteName = SkinTables.IsNamed(task.FeedBackIcon) ? task.FeedBackIcon : "",
            IsUndertake = task.FeedBackUnderTake,
        };

    public static bool HasFeedback(DRTasks task) => LinesOf(task).Any();

    /// <summary>Shows a task's lines one after the other; without any, what follows them comes at once.</summary>
    public static void Tell(DRTasks task, Action afterwards)
    {
        TaskFeedbackData[] lines = DebugDialog.UITesting ? [] : [.. LinesOf(task)];
        if (lines is [.., var last]) last.closeBlock = afterwards;
        else afterwards();
        foreach (var line in lines) GameEntry.UI.OpenUIForm(UIFormType.TaskFeedBack, line);
    }
}
