/*
 * Keeps the saved record of which rotating event has its turn, and answers from it whether an
 * event runs and for how long. Init loads this record first and then lets each event load its own.
 * Load has to come before whatever reads Data; the questions that go through a null check simply
 * answer no until then. The length of a turn comes from the event's name unless the record holds
 * an explicit end.
 */
using static LumoGame.ActivityName;

namespace LumoGame;

/// <summary>Race, streak storm and baby care in turns: the record and the calendar.</summary>
public sealed partial class GroupA : IActivityLoopGroup
{
    public const int Activity_StartLevel = 37, Activity_StartDay = 3;
    public const int PopularityRace_DurationDays = 1, StreakStorm_DurationDays = 2, BabyCare_DurationDays = 3;
    public const string SaveKey = "ActivityLoopGroupA";

    private static readonly IReadOnlyList<string> _activityLoopNames = [PopularityRace, StreakStorm, BabyCare];
    private static readonly PerGame<bool> justStarted = new(() => true);

    private Saved<GroupAData>? _data;

    /// <summary>The player has not been home yet in this run.</summary>
    public static bool onAppStart { get => justStarted.Value; set => justStarted.Value = value; }

    /// <summary>
    /// Throws before Load has made the record, so callers check Runs or load first.
    /// </summary>
    private GroupAData Data => _data!.Value;

    /// <summary>
    /// A stored end wins over the usual length. A storm started on the 4th at 15:00 without one
    /// ends on the 6th at 15:00, before EndTime applies Midnight.
    /// </summary>
    private DateTime EndDate => Data.NowActivityEndTime != 0
        ? new DateTime(Data.NowActivityEndTime)
        : new DateTime(Data.NowActivityStartTime).AddDays(DaysOf(Data.Now));

    /// <summary>The stamp at which the running event's time is over.</summary>
    public long EndTime => TimeUtils.Midnight(EndDate);

    public void Init()
    {
        // Does nothing if the record is already loaded.
        Load();
        foreach (var found in events.Values) found.Load();
    }

    public void Load()
    {
        if (_data is not null) return;
        _data = new(SaveKey, () =>
            new() { GroupName = ActivityName.GroupA, ActivityLoops = [.. _activityLoopNames] }, IsSound);
        // IsSound lets null strings through here, but GroupAData reads their Length, so they
        // become empty first.
        Data.Now = Data.Now ?? "";
        Data.Pre = Data.Pre ?? "";
        Data.ForceNext = Data.ForceNext ?? "";
        // A version 1 record keeps its running event, gets the full loop, and has baby care next.
        // ForceNext holds until that event starts.
        if (Data.Version == 1)
        {
            Data.Version = GroupAData.CurrentVersion;
            Data.ForceNext = BabyCare;
            Data.ActivityLoops = [.. _activityLoopNames];
        }
        DebugLogUtils.Log($"[ActivityLoopGroup][GroupA]: Pre:{Data.Pre}, Now:{Data.Now} ForNext:{Data.ForceNext} "
            + $"Watting:{Data.Waiting} Version:{Data.Version}");
        Save();
    }

    public void Save() => _data?.Save();

    public bool IsGroup(string groupName) => _data?.Value.GroupName == groupName;

    /// <summary>
    /// Asks the fixed list, not the loop in the record.
    /// </summary>
    public bool Contains(string activityName) => _activityLoopNames.Contains(activityName);

    public bool NowIsActivity(string activityName) => _data?.Value.Now == activityName;

    /// <summary>An event that runs goes on when a journey west makes the third day the second again.</summary>
    public bool IsActivityGroupCanOpen() =>
        PuzzleMatchManager.CurrentLevel >= Activity_StartLevel
            && (_data is { Value.Waiting: false } || ProxyManager.userProxy.UserActiveDay >= Activity_StartDay);

    /// <summary>True also of an event whose turn it is not.</summary>
    public bool SpecifyActivityIsOverTime(string activityName) =>
        !Runs(activityName) || Data.IsOver || GetRemainingTime() <= TimeSpan.Zero;

    /// <summary>Negative once the end has passed; zero for an event whose turn it is not.</summary>
    public TimeSpan GetSpecifyActivityRemainingTime(string activityName) =>
        Runs(activityName) ? GetRemainingTime() : TimeSpan.Zero;

    /// <summary>
    /// Names other than the first two, also the empty one, count as three days.
    /// </summary>
    private static int DaysOf(string activityName) => activityName switch
    {
        PopularityRace => PopularityRace_DurationDays,
        StreakStorm => StreakStorm_DurationDays,
        _ => BabyCare_DurationDays,
    };

    /// <summary>
    /// While waiting there must be no current event; otherwise it must be in the loop and have a
    /// start. The loop may hold fewer than all the names, but not none.
    /// </summary>
    private static bool IsSound(GroupAData data) =>
        data is { GroupName: ActivityName.GroupA, ActivityLoops.Count: > 0 }
        && data.ActivityLoops.TrueForAll(_activityLoopNames.Contains)
        && (string.IsNullOrEmpty(data.ForceNext) || _activityLoopNames.Contains(data.ForceNext))
        && (data.Waiting
            ? string.IsNullOrEmpty(data.Now)
            : data.ActivityLoops.Contains(data.Now) && data.NowActivityStartTime > 0)
        && TimeUtils.IsDate(data.NowActivityStartTime) && TimeUtils.IsDate(data.NowActivityEndTime)
        && TimeUtils.IsDate(data.WaitingStartTime);

    /// <summary>
    /// False before Load, which keeps its callers from touching Data too early.
    /// </summary>
    private bool Runs(string activityName) => NowIsActivity(activityName) && IsActivityGroupCanOpen();

    /// <summary>
    /// Both stamps are in seconds: an end 3600 ahead gives one hour.
    /// </summary>
    private TimeSpan GetRemainingTime() => TimeSpan.FromSeconds(EndTime - TimeUtils.GetTimeStamp_Double());
}
