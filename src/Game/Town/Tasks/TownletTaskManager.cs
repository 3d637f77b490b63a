using static LumoGame.TownletTaskType;

namespace LumoGame;

/// <summary>The town's board of three tasks. All is inert until the town is open and has its record.</summary>
public sealed partial class TownletTaskManager : MonoSingleton<TownletTaskManager>
{
    public const string SaveKey = "TownletTaskManagerData_Save";
    public const int TaskCount = 3, Refresh_Time_Limit_Round = 3, OneDate_Time_Limit_Max = 3;
    public const int UnlockLevel = TownletManager.UnlockLevel, UnlockChapter = TownletManager.UnlockChapter;

    private const int CollectSlot = 1, SpareEventTask = 401, SpareCollectTask = 101;
    private const string NoEventTask = "活动任务初始化失败", NoCollectTask = "收集任务初始化失败";

    public ITownFacts Facts { get; set; } = new TownFacts();

    public bool IsEnable => TownletManager.Instance.IsEnable;

    public TownletTaskManagerData? Data { get; private set; }

    /// <summary>The board by slot; empty while the town is closed.</summary>
    public IReadOnlyList<TownletTaskData> Tasks => Open?.TaskList ?? [];

    /// <summary>None while the town is closed.</summary>
    internal TownletTaskManagerData? Open => IsEnable ? Data : null;

    public void Init()
    {
        Data = GameEntry.Setting.GetObject<TownletTaskManagerData>(SaveKey, isSound: static data => data.IsSound());
        Data?.NoteEnds();
        if (!IsEnable) return;
        if (Data is null) FirstInit();
        CheckTaskUsing();
        TryForceRefreshTasks();
        TownletMatchGameLevelHelper.CheckData();
    }

    public void Check()
    {
        if (IsEnable && Data is null) FirstInit();
        TryForceRefreshTasks();
        TownScreens.BoardChanged();
    }

    /// <summary>
    /// Brings the board up to date with the events. Those that only wait for a successor get another chance.
    /// </summary>
    public void TryForceRefreshTasks()
    {
        ReplaceEach(task => task.WaitsForSuccessor ? Successor(task) : null);
        CheckTaskTheme();
        CheckActivityTaskOver();
        CheckTaskCount();
        Save();
    }

    /// <summary>
    /// Measures what nobody has accepted yet by the levels and events of now. A wish that can't be met any more, or for
    /// a single piece of a goal, makes room for another.
    /// </summary>
    public void FitWaitingTasks()
    {
        ReplaceEach(task =>
        {
            if (task.State != TownletTaskState.TaskWaiting || task.GetConfig() is not { } row) return null;
            if (task.TaskType == NomralCollect && Outlook(row).Amount is > 1 and var amount)
            {
                task.TaskCoefficient = amount;
                return null;
            }
            if (CanBeAsked(row)) return null;
            var next = Successor(task) ?? TryDirectedTypeInheritanceTask(task, task.TaskType);
            // Nobody has refused the better prize.
            next?.IsTimeLimit |= task.IsTimeLimit;
            return next;
        });
        Save();
    }

    public void Save()
    {
        if (Data is not null) GameEntry.Setting.KeepObject(SaveKey, Data);
    }

    public void FirstInit()
    {
        Data = new() { Today = TimeUtils.Now, StartTime = TimeUtils.Now };
        Data.BeginWeek();
        LoadFirstTask();
    }

    /// <summary>A new board has two tasks. The first replacement in either slot may be timed already.</summary>
    private void LoadFirstTask()
    {
        if (!TryGetRandomActivityTask([], out var eventTask)) eventTask = Spare(SpareEventTask, NoEventTask);
        if (!TryGetRandomCollectTaskWithout([eventTask], SuperHardWin, out var collectTask))
            collectTask = Spare(SpareCollectTask, NoCollectTask);
        foreach (var id in new[] { eventTask, collectTask })
        {
            var task = Make(Rows.Find(id)!);
            task.PreRefreshCount = Refresh_Time_Limit_Round - 1;
            Put(Data!.TaskList.Count, task);
        }

        static int Spare(int id, string why)
        {
            Log.Warning(why);
            return id;
        }
    }

    /// <summary>A task follows its event into the next theme, and from one kind of rush into the other.</summary>
    public void CheckTaskTheme() => ReplaceEach(task =>
    {
        if (Facts.ThemeOf(task.TaskType) is { } theme)
            return theme != task.ActivityTheme ? TryNewThemeTask(task, theme) : null;
        var other = task.TaskType switch { CoinRush => GemRush, GemRush => CoinRush, _ => None };
        return other != None && !task.IsFinished && Facts.ThemeOf(other) is not null
            ? TryDirectedTypeInheritanceTask(task, other)
            : null;
    });

    public bool TodayCanGetTimeLimitTask() => Open is { TodayLimitCount: < OneDate_Time_Limit_Max };

    public void BeginDay()
    {
        Data!.Today = TimeUtils.Now;
        Data.TodayLimitCount = 0;
        Save();
    }

    /// <summary>Replaces timed tasks that have run out, accepted or not. One that nobody can follow stays.</summary>
    public void CheckTimeLimitTask()
    {
        foreach (var task in Tasks.Where(static task => task is { RunsOut: true, SecondsLeft: <= 0 }).ToList())
        {
            if (TryRepleaceTask(task.TaskID, out var next)) TownScreens.TaskReplaced(task, next);
            else
            {
                Log.Warning($"自然刷新 任务替换失败{task}");
                task.IsOverdue = true;
            }
        }
        Save();
    }

    /// <summary>A race takes its task along even when that is finished; the puzzle leaves a finished one.</summary>
    public void CheckActivityTaskOver() => ReplaceEach(task =>
        Facts.IsOver(task.TaskType) && (task.TaskType == PopularityRace || !task.IsFinished) ? Successor(task) : null);

    /// <summary>Replaces tasks whose row an update has taken away or retired.</summary>
    public void CheckTaskUsing() => ReplaceEach(task =>
    {
        if (task.GetConfig() is { IsUsing: not 0 } || task.TaskBigType == TownletTaskBigType.Stroy) return null;
        return (Facts.ThemeOf(task.TaskType) is { } theme ? TryNewThemeTask(task, theme) : null) ?? Successor(task);
    });

    /// <summary>The third task comes on the second day, and is timed.</summary>
    public void CheckTaskCount()
    {
        if (Open is not { TaskList.Count: < TaskCount } data || !TimeUtils.PassNatureDay(data.StartTime, 1)) return;
        if (!TryGetRandomActivityTask([.. Tasks.Select(static task => task.TaskID)], out var id))
        {
            Log.Warning(NoEventTask);
            return;
        }
        var task = Make(Rows.Find(id)!);
        task.IsTimeLimit = true;
        Put(Tasks.Count, task);
    }

    /// <summary>Every new task comes onto the board through here.</summary>
    internal void Put(int slot, TownletTaskData task)
    {
        if (slot < Data!.TaskList.Count) Data.TaskList[slot] = task;
        else Data.TaskList.Add(task);
        TLog.Townlet_NewTask(task.TaskID, task.IsTimeLimit);
        Save();
    }

    protected override void OnCreated() =>
        EventManager.Instance.AddEventListener(Constant.Event.PeriodEnded, _ => FollowEvents());

    /// <summary>An event that ends takes its task along, and one that begins may end a wait.</summary>
    private void FollowEvents()
    {
        var before = Tasks.ToList();
        TryForceRefreshTasks();
        if (!Tasks.SequenceEqual(before)) TownScreens.TasksChanged();
    }

    private void ReplaceEach(Func<TownletTaskData, TownletTaskData?> replacement)
    {
        for (var slot = 0; slot < Tasks.Count; slot++)
        {
            if (replacement(Tasks[slot]) is { } next) Put(slot, next);
        }
    }
}
