using System.Text.Json.Serialization;

namespace LumoGame;

/// <summary>The board of tasks and the week's chests.</summary>
public sealed class TownletTaskManagerData
{
    public const int WeekDays = 7;

    public int Version = 1;

    /// <summary>By slot: an event's task, the collect task, and from the second day on another event's.</summary>
    public List<TownletTaskData> TaskList = [];

    public List<TownletWeeklyTaskData> WeeklyTaskList = [];
    public int WeeklyTaskCurrentID = 1;

    /// <summary>Tasks claimed for the current chest; every chest counts from 0.</summary>
    public int WeeklyTaskCurrentCount;

    public DateContainer _weekstartTimeContainer = new();

    /// <summary>Timed tasks claimed on the day of <see cref="Today"/>.</summary>
    public int TodayLimitCount;

    public DateContainer _todayContainer = new();
    public DateContainer _startTimeContainer = new();

    /// <summary>Weeks begun.</summary>
    public int Turn;

    [JsonIgnore]
    public DateTime WeekStartTime
    {
        get => _weekstartTimeContainer.dateTime;
        set => _weekstartTimeContainer.SetValue(value);
    }

    [JsonIgnore]
    public DateTime Today { get => _todayContainer.dateTime; set => _todayContainer.SetValue(value); }

    [JsonIgnore]
    public DateTime StartTime { get => _startTimeContainer.dateTime; set => _startTimeContainer.SetValue(value); }

    [JsonIgnore]
    public int WeeklyTaskCurrentIndex => WeeklyTaskList.FindIndex(chest => chest.ID == WeeklyTaskCurrentID);

    [JsonIgnore]
    public TownletWeeklyTaskData Chest => WeeklyTaskList[WeeklyTaskCurrentIndex];

    [JsonIgnore]
    public long WeekEnds => TimeUtils.Midnight(WeekStartTime.AddDays(WeekDays));

    [JsonIgnore]
    public TimeSpan WeekLeft => TimeSpan.FromSeconds(WeekEnds - TimeUtils.GetTimeStamp_Double());

    private IEnumerable<DateContainer> Dates =>
    [
        _weekstartTimeContainer, _todayContainer, _startTimeContainer,
        .. TaskList.SelectMany(static task =>
            new[] { task._startTimeContainer, task._ReadPreTalkTime, task._ReadPostTalkTime }),
    ];

    public bool IsSound() =>
        this is { TaskList.Count: >= 2 and <= TownletTaskManager.TaskCount, WeeklyTaskList: not null }
        && TaskList.TrueForAll(static task => task is { TaskCoefficient: > 0 })
        && WeeklyTaskList.TrueForAll(static chest => chest is { TaskNumber: > 0, Reward: not null })
        && WeeklyTaskCurrentIndex >= 0
        && Dates.All(static date => date is not null);

    /// <summary>Older records have only the moment at which a task began.</summary>
    public void NoteEnds()
    {
        foreach (var task in TaskList.Where(static task => task.EndTime == 0))
            task.EndTime = TimeUtils.ConvertDateTimeLong(task.StartTime) + task.TimeLimit;
    }

    public void BeginWeek()
    {
        WeekStartTime = TimeUtils.Now;
        WeeklyTaskCurrentID = 1;
        WeeklyTaskCurrentCount = 0;
        WeeklyTaskList = [.. GameEntry.DataTable.Rows<DRTownTaskWeekly>().Select(TownletWeeklyTaskData.Of)];
        Turn++;
    }

    /// <summary>Whether the last chest would be full with so many tasks.</summary>
    public bool EndsLadder(int count) => count >= Chest.TaskNumber && WeeklyTaskCurrentID >= WeeklyTaskList.Count;
}

/// <summary>One chest of the week.</summary>
public sealed class TownletWeeklyTaskData
{
    public int Version = 1;
    public int ID;
    public string Reward = "";
    public int TaskNumber, TreasureChest;
    public bool IsClaim;

    public static TownletWeeklyTaskData Of(DRTownTaskWeekly row) =>
        new() { ID = row.Id, Reward = row.Reward, TaskNumber = row.TaskNumber, TreasureChest = row.TreasureChest };

    public List<RewardItem> GetRewards()
    {
        var rewards = ItemManager.String2RewardList(Reward);
        ItemManager.FilterRewards(rewards);
        return rewards;
    }
}
