namespace LumoGame;

/// <summary>
/// Two days in which wins in a row bring ever more gloves. Until it has read its record there is no storm.
/// </summary>
public sealed partial class StreakStormManager : MonoSingleton<StreakStormManager>
{
    public const string KeyStreakStormData = "StreakStormData";
    public const int BaseScore = 1, MaxRateIndex = 4;

    private const string FirstPopKey = "CanStreakStormAutoFirstPop", TipsKey = "CanShowStreakStormTips";
    private const string EndKey = "CanShowStreakStormEnd", RateChangeKey = "CanShowStreakStormRateChange";
    private const string FirstStartKey = "StreakStorm_IsFirstStart";
    private const int FirstNewStateScore = 40, NextNewStateScoreMin = 45, NextNewStateScoreMax = 65, NewStateUnit = 100;

    public static readonly IReadOnlyList<int> RateArray = [1, 5, 10, 20, 100];

    /// <summary>False from a loss to the next win, which does not raise the rate.</summary>
    [RuntimeOnly]
    public bool isFirstWin = true;

    /// <summary>The console's score for the next win.</summary>
    [RuntimeOnly]
    public int debugGloveScore;

    private readonly StreakStormData none = new();
    private Saved<StreakStormData>? record;

    /// <summary>The invitation has not yet opened by itself.</summary>
    public bool CanStreakStormAutoFirstPop
    {
        get => Flag(FirstPopKey, true);
        set => Setting.SetBool(FirstPopKey, value);
    }

    /// <summary>The rules have been shown already.</summary>
    public bool CanShowStreakStormTips { get => Flag(TipsKey); set => Setting.SetBool(TipsKey, value); }

    /// <summary>The player has joined, and not yet claimed her result.</summary>
    public bool CanShowStreakStormEnd { get => Flag(EndKey); private set => Setting.SetBool(EndKey, value); }

    public bool CanShowStreakStormEntryRateChange
    {
        get => Flag(RateChangeKey);
        set => Setting.SetBool(RateChangeKey, value);
    }

    public bool IsEnable => Data.startTime > 0;

    public bool IsMatching => Data.isMatching;

    public bool ActivityIsOverTime => !IsEnable || Rotation.SpecifyActivityIsOverTime(ActivityName.StreakStorm);

    /// <summary>Wins bring gloves now.</summary>
    public bool IsScoring => IsMatching && !ActivityIsOverTime;

    public bool IsResultDue => IsMatching && ActivityIsOverTime && CanShowStreakStormEnd;

    public static int FirstRate => RateArray[0];

    public static int TopRate => RateArray[MaxRateIndex];

    private static SettingComponent Setting => GameEntry.Setting;

    private static GroupA Rotation => ActivityLoopManager.Instance.Rotation;

    private bool IsFirstStart { get => Flag(FirstStartKey, true); set => Setting.SetBool(FirstStartKey, value); }

    private StreakStormData Data => record?.Value ?? none;

    public TimeSpan GetLeftTime() => Rotation.GetSpecifyActivityRemainingTime(ActivityName.StreakStorm);

    public int GetCurrentScore() => Data.currentScore;

    public int GetCurrentRank() => Data.currentRank;

    public int GetCurrentRateIndex() => Data.currentRateIndex;

    public int GetCurrentRate() => IsEnable ? RateArray[Data.currentRateIndex] : 0;

    public void Init()
    {
        if (record is not null) return;
        record = new(KeyStreakStormData, isSound: static data => data.IsSound());
        rivals.Resume(LastMove);
    }

    public void StartStreakStorm()
    {
        var target = IsFirstStart
            ? FirstNewStateScore
            : Node.App.Rules.Range(NextNewStateScoreMin, NextNewStateScoreMax + 1);
        Begin(new StreakStormData { startTime = TimeUtils.Now.Ticks, NewStateScore = target * NewStateUnit });
    }

    public void EndStreakStorm() => Begin(new StreakStormData());

    /// <summary>Joins, if that can be done now, and grants the reward for it. Returns that reward.</summary>
    public List<RewardItem>? BeginMatch()
    {
        if (IsMatching || ActivityIsOverTime) return null;
        Data.isMatching = CanShowStreakStormEnd = true;
        InitRobots();
        rivals.Rest();
        UpdateRank();
        UpdateOldData();
        TellEntry();
        return Grant([new(Constant.Item.Live_Limit, (int)WelcomeLives.TotalSeconds)]);
    }

    public void UpdateRateIndex()
    {
        CanShowStreakStormEntryRateChange = Data.currentRateIndex < MaxRateIndex;
        record?.Change(static data => data.currentRateIndex = Math.Min(data.currentRateIndex + 1, MaxRateIndex));
    }

    public void ResetRateIndex() => record?.Change(static data => data.currentRateIndex = data.oldRateIndex = 0);

    /// <summary>Adds the gloves of a win, and brings level, robots and rank up to date.</summary>
    public void UpdateScore(int gloves)
    {
        if (!IsScoring) return;
        Data.currentScore += gloves;
        Data.currentLevel = Math.Max(Data.currentLevel, GetLadder().Locate(Data.currentScore).Reached + 1);
        rivals.Postpone();
        RobotsOnlineRefresh();
    }

    private static bool Flag(string key, bool usual = false) => Setting.GetBool(key, usual);

    private static void TellEntry() => EventManager.Instance.NotifyEvent(Constant.Event.UpdateStreakStormEntry);

    private void Begin(StreakStormData data)
    {
        Init();
        CanShowStreakStormEnd = false;
        CanStreakStormAutoFirstPop = true;
        CanShowStreakStormTips = false;
        IsFirstStart = false;
        isFirstWin = true;
        record!.Value = data;
        record.Save();
        TellEntry();
    }

    private void UpdateOldData() => record?.Change(static data =>
    {
        data.oldRateIndex = data.currentRateIndex;
        data.oldScore = data.currentScore;
        data.oldLevel = data.currentLevel;
        data.oldRank = data.currentRank;
    });
}
