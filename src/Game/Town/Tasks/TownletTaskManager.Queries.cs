/*
 * Looks up people, places, rewards and goals on the board for the screens, and changes no task.
 * The board is read afresh through Tasks, which is empty while the town is closed, so a lookup by
 * task or person then fails. Where several tasks fit, slot order or the person priority decides.
 */
using static LumoGame.TownletTaskState;
using Goals = LumoGame.TownletMatchGameLevelHelper;

namespace LumoGame;

// What the screens ask about the board.
public sealed partial class TownletTaskManager
{
    /// <summary>
    /// Counts a finished goal task too, until it is replaced, unlike GoalTask.
    /// </summary>
    public bool HaveCollectTask => Tasks.Any(static task => task.TaskType == TownletTaskType.NomralCollect);

    /// <summary>The task that asks for a board goal, while it is not finished.</summary>
    public TownletTaskData? GoalTask =>
        Tasks.FirstOrDefault(static task => task is { TaskType: TownletTaskType.NomralCollect, IsFinished: false });

    /// <summary>
    /// The state sets the hundreds and the last digit only breaks ties: a finished event task (301)
    /// beats an accepted goal task (202), which beats an accepted event task (201).
    /// </summary>
    public static int GetTaskPersonPriority(TownletTaskData task) =>
        (task.IsFinished ? 300 : task.IsAccess ? 200 : 100) + (task.TaskType == TownletTaskType.NomralCollect ? 2 : 1);

    /// <summary>
    /// An unknown id has a null chapter, and no comparison with null is true, so the result is then
    /// null.
    /// </summary>
    public static DRTownTask? GetNextStroyTask(int taskId) => Rows
        .Where(row => row.BigType == (int)TownletTaskBigType.Stroy && row.Chapter > Rows.Find(taskId)?.Chapter)
        .MinBy(static row => row.Chapter);

    public bool TryGetTask(int taskId, [NotNullWhen(true)] out TownletTaskData? task) =>
        (task = Tasks.FirstOrDefault(each => each.TaskID == taskId)) is not null;

    public bool CheckHasTask(int taskId) => TryGetTask(taskId, out _);

    public bool TryGetTaskCutDownTime(int taskId, out TimeSpan left)
    {
        // All three must hold, so a task that nobody has accepted yet reports no countdown.
        var runs = TryGetTask(taskId, out var task) && task is { RunsOut: true, IsAccess: true, SecondsLeft: > 0 };
        left = TimeSpan.FromSeconds(runs ? task!.SecondsLeft : 0);
        return runs;
    }

    public bool TryGetNPCLocation(int personId, out int locationId, out TownletTaskState state, out int taskId,
        out bool isTimeLimit)
    {
        // MaxBy gives null for a person without a task, which becomes -1, None and false below.
        var task = Tasks.Where(each => each.PersonID == personId).MaxBy(GetTaskPersonPriority);
        locationId = task?.LocationID ?? -1;
        state = task?.State ?? None;
        taskId = task?.TaskID ?? -1;
        isTimeLimit = task is { IsTimeLimit: true };
        return state != None;
    }

    public bool TryGetWaitingTaskLocation(out int locationId) => TryLocate(TaskWaiting, out locationId);

    public bool TryGetDoneTaskLocation(out int locationId) => TryLocate(TaskDone, out locationId);

    public bool HasBaseTaskWaiting() => In(TaskWaiting).Any();

    public bool HasBaseTaskDone() => In(TaskDone).Any();

    public bool TryGetWaitingNPC(List<int> people)
    {
        people.Clear();
        people.AddRange(In(TaskWaiting).Select(static task => task.PersonID));
        return people.Count > 0;
    }

    public bool TryGetTaskDoneRewardId(out int itemId) =>
        (itemId = In(TaskDone).Aggregate(-1, static (best, task) =>
            task.IsTimeLimit ? task.LimitRewardId : Math.Max(best, task.RewardId))) != -1;

    /// <summary>
    /// The count is what is still missing: 12 asked for and 5 done give 7.
    /// </summary>
    public bool TryGetCollectID(out int tileTheme, out int tileId, out int count)
    {
        (tileTheme, tileId, count) = GoalTask is { } task
            ? (task.TileTheme, task.TilePicture, task.TaskCoefficient - task.TaskProcess)
            : (-1, -1, 0);
        return count > 0;
    }

    /// <summary>The goal that a lost level would cost the town, and how much of it the coming levels hold.</summary>
    public bool HasTownletTaskRetrain(out Goals.MatchGameGoalsType goal, out int amount)
    {
        goal = GoalTask?.Goal ?? Goals.MatchGameGoalsType.None;
        amount = 0;
        if (GoalTask is null) return false;
        Goals.CheckData();
        return Goals.TryGetGoalTypeInfo(goal, out amount, out _, out _, out _);
    }

    public bool TryGetGuideNpc(out int personId) => (personId =
        Tasks.FirstOrDefault(static task => task.TaskBigType == TownletTaskBigType.Collect)?.PersonID ?? -1) >= 0;

    private IEnumerable<TownletTaskData> In(TownletTaskState state) => Tasks.Where(task => task.State == state);

    /// <summary>
    /// Takes the first match in slot order; 0 passes as a location, since only a negative id means
    /// none.
    /// </summary>
    private bool TryLocate(TownletTaskState state, out int locationId) =>
        (locationId = In(state).FirstOrDefault()?.LocationID ?? -1) >= 0;
}
