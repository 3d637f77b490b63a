using System.Text.Json.Serialization;

namespace LumoGame;

public enum TownletTaskState { None = 0, TaskWaiting = 2, TaskDoing = 4, TaskDone = 8 }

/// <summary>One wish of somebody in the town.</summary>
public sealed class TownletTaskData
{
    public int Version = 1;
    public TownletTaskType TaskType;
    public TownletTaskBigType TaskBigType;
    public int TaskID, PersonID, LocationID, StarCount;

    /// <summary>How much is asked for.</summary>
    public int TaskCoefficient;

    public int RewardId, RewardNumber, TimeLimit, TileTheme, TilePicture, ActivityTheme;
    public int LimitRewardNumber, LimitRewardId, Chapter;

    /// <summary>Accepted; only then does it count anything.</summary>
    public bool IsAccess;

    /// <summary>Paid, and still on the board because nothing could take its place.</summary>
    public bool IsClaim;

    public bool IsTimeLimit;
    public int TaskProcess;

    /// <summary>Replacements in its slot since the last chance of a timed task.</summary>
    public int PreRefreshCount;

    public bool hasReadPreTalk;
    public DateContainer _ReadPreTalkTime = new();
    public bool hasReadPostTalk;
    public DateContainer _ReadPostTalkTime = new();
    public DateContainer _startTimeContainer = new();
    public TownletTaskType PreTaskType;

    /// <summary>The stamp at which a timed task runs out.</summary>
    public long EndTime;

    /// <summary>Its time was up when nobody could follow.</summary>
    [JsonIgnore]
    public bool IsOverdue;

    [JsonIgnore]
    public DateTime StartTime { get => _startTimeContainer.dateTime; set => _startTimeContainer.SetValue(value); }

    [JsonIgnore]
    public bool IsFinished => TaskProcess >= TaskCoefficient;

    [JsonIgnore]
    public TownletTaskState State =>
        IsClaim ? TownletTaskState.None
        : IsFinished ? TownletTaskState.TaskDone
        : IsAccess ? TownletTaskState.TaskDoing
        : TownletTaskState.TaskWaiting;

    /// <summary>It is timed and not finished, so it will be replaced when its time is up.</summary>
    [JsonIgnore]
    public bool RunsOut => IsTimeLimit && !IsFinished;

    /// <summary>It is on the board only because nothing could take its place.</summary>
    [JsonIgnore]
    public bool WaitsForSuccessor => IsClaim || IsOverdue && RunsOut;

    [JsonIgnore]
    public double SecondsLeft => EndTime - TimeUtils.GetTimeStamp_Double();

    [JsonIgnore]
    public TownletMatchGameLevelHelper.MatchGameGoalsType Goal =>
        (TownletMatchGameLevelHelper.MatchGameGoalsType)TilePicture;

    public static TownletTaskData Generate(DRTownTask row) => new TownletTaskData
    {
        TaskType = (TownletTaskType)row.Type,
        TaskBigType = (TownletTaskBigType)row.BigType,
        TaskID = row.Id,
        PersonID = row.Person,
        LocationID = row.Location,
        StarCount = row.Star,
        TaskCoefficient = row.TaskCoefficient,
        RewardId = row.RewardId,
        RewardNumber = row.RewardNumber,
        TimeLimit = row.TimeLimit,
        TileTheme = row.TileTheme,
        TilePicture = row.TilePicture,
        ActivityTheme = row.ActivityTheme,
        LimitRewardNumber = row.LimitRewardNumber,
        LimitRewardId = row.LimitRewardId,
        Chapter = row.Chapter,
    }.Begin();

    public DRTownTask? GetConfig() => GameEntry.DataTable.Row<DRTownTask>(TaskID);

    public RewardItem GetRewardItem() => IsTimeLimit
        ? new() { rewardID = LimitRewardId, rewardNum = LimitRewardNumber }
        : new() { rewardID = RewardId, rewardNum = RewardNumber };

    /// <summary>Its time counts from now on.</summary>
    public TownletTaskData Begin()
    {
        StartTime = TimeUtils.Now;
        EndTime = TimeUtils.GetTimeStamp(true) + TimeLimit;
        IsOverdue = false;
        return this;
    }

    public void SetProcess(long process) => TaskProcess = (int)Math.Clamp(process, 0, TaskCoefficient);

    public TownletTaskData Clone() => ((TownletTaskData)MemberwiseClone()).WithHistoryOf(this);

    /// <summary>Takes over the time, the talks and the place in the slot's cycle.</summary>
    public TownletTaskData WithHistoryOf(TownletTaskData old)
    {
        TimeLimit = old.TimeLimit;
        IsTimeLimit = old.IsTimeLimit;
        IsAccess = old.IsAccess;
        PreRefreshCount = old.PreRefreshCount;
        PreTaskType = old.PreTaskType;
        hasReadPreTalk = old.hasReadPreTalk;
        _ReadPreTalkTime = new(old._ReadPreTalkTime.dateTime);
        hasReadPostTalk = old.hasReadPostTalk;
        _ReadPostTalkTime = new(old._ReadPostTalkTime.dateTime);
        _startTimeContainer = new(old.StartTime);
        EndTime = old.EndTime;
        return this;
    }

    public TownletTaskData WithProgressOf(TownletTaskData old)
    {
        TaskProcess = old.TaskProcess;
        TaskCoefficient = old.TaskCoefficient;
        IsClaim = old.IsClaim;
        RewardId = old.RewardId;
        RewardNumber = old.RewardNumber;
        LimitRewardId = old.LimitRewardId;
        LimitRewardNumber = old.LimitRewardNumber;
        return this;
    }

    public override string ToString() =>
        $"TaskID:{TaskID},TaskType:{TaskType},TaskProcess:{TaskProcess},IsAccess:{IsAccess},IsClaim:{IsClaim},"
        + $"StartTime:{StartTime},PreRefreshCount:{PreRefreshCount},"
        + $"hasReadPreTalk:{hasReadPreTalk},hasReadPostTalk:{hasReadPostTalk}";
}
