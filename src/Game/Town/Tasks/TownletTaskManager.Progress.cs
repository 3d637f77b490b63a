namespace LumoGame;

// A task's life on the board: accepted, moved on, claimed.
public sealed partial class TownletTaskManager
{
    public const string Source = "TownletTask";

    public void AccessTask(int taskId)
    {
        if (!TryGetTask(taskId, out var task) || task.IsAccess) return;
        task.IsAccess = true;
        task.hasReadPreTalk = true;
        task._ReadPreTalkTime.SetValue(TimeUtils.Now);
        task.Begin();
        Save();
        TownScreens.TasksChanged();
    }

    public void ReadProcessTask(int taskId)
    {
        if (!TryGetTask(taskId, out var task) || task.hasReadPostTalk) return;
        task.hasReadPostTalk = true;
        task._ReadPostTalkTime.SetValue(TimeUtils.Now);
        Save();
    }

    /// <summary>Moves the accepted tasks of a type on, and shows their toasts at once.</summary>
    public bool TryAddTaskProcess(TownletTaskType taskType, int process)
    {
        if (process <= 0) return false;
        var toasts = Running(taskType).ConvertAll(task => Advance(task, process));
        toasts.ForEach(static show => show());
        return toasts.Count > 0;
    }

    /// <summary>Moves a task on now, and returns its toast for when the caller's own show has ended.</summary>
    public Action? TryAddTaskProcessView(TownletTaskType taskType, int process) =>
        process != 0 && Running(taskType) is [var task, ..] ? Advance(task, process) : null;

    public void DelayTryAddTaskProcess(TownletTaskType taskType, int process, float delay)
    {
        if (TryAddTaskProcessView(taskType, process) is { } toast) After(delay, toast);
    }

    /// <summary>
    /// Pays a finished task, once, and replaces it if it can. The counters are not told, as the reward is going to
    /// fly; a card pack is granted too, and waits in the album to be shown.
    /// </summary>
    public bool TryGetTaskReward(int taskId, [NotNullWhen(true)] out TownletTaskData? oldTask,
        out TownletTaskData? newTask, [NotNullWhen(true)] out List<RewardItem>? rewards)
    {
        oldTask = null;
        newTask = null;
        rewards = null;
        if (!TryGetTask(taskId, out var task) || task.State != TownletTaskState.TaskDone) return false;
        oldTask = task;
        rewards = [task.GetRewardItem()];
        task.IsClaim = true;
        TLog.Townlet_FinishTask(taskId, task.IsTimeLimit);
        ItemManager.Instance.GetRewards(rewards, Source);
        // The next chest begins at 0, so a full one must not wait any longer.
        TryGetWeeklyReward();
        Data!.WeeklyTaskCurrentCount++;
        if (task.IsTimeLimit) Data.TodayLimitCount++;
        TryRepleaceTask(taskId, out newTask);
        Save();
        TownScreens.BoardChanged();
        return true;
    }

    private List<TownletTaskData> Running(TownletTaskType type) =>
        [.. Tasks.Where(task => task.TaskType == type && task.State == TownletTaskState.TaskDoing)];

    private Action Advance(TownletTaskData task, int amount)
    {
        var before = task.Clone();
        task.SetProcess((long)task.TaskProcess + amount);
        Save();
        if (task.IsFinished) TLog.Townlet_task_finish_no_rewards(task.TaskID, task.IsTimeLimit);
        TownScreens.BoardChanged();
        return () => TownScreens.ShowProgress(before, amount);
    }
}
