namespace LumoGame;

/// <summary>
/// The ladder of wins in a row: cycles of five days, gifts on some steps, and safe steps to fall back on.
/// </summary>
public sealed partial class StreakWinManager : MonoSingleton<StreakWinManager>
{
    public const int Enable_Level = 36, Preview_Level = 23, Act_Day = 5, Themes = 4;
    public const string Source = "win_streak";

    private const int CycleSeconds = Act_Day * 24 * 3600, Current = -1;

    private static readonly IReadOnlyList<int> Retry_Diamon_Cost = [450, 900, 1500, 1900, 1900];

    private readonly Saved<StreakWinData> record = new("StreakWinData", isSound: data => data.IsSound());

    public IReadOnlyList<DRStreakWinReward> Rows { get; private set; } = [];

    /// <summary>The level from which on wins count.</summary>
    public static int FirstLevel => Enable_Level + 1;

    public bool Enable => PuzzleMatchManager.CurrentLevel >= FirstLevel;

    public bool ShowInMatchGame => Enable && !AllClaimed;

    public bool ShowEntrance =>
        ShowInMatchGame || PuzzleMatchManager.CurrentLevel is > Preview_Level and <= Enable_Level;

    public bool AllClaimed => Data.hasGotRewardLevel >= GetStreakWinMaxCount();

    public int CurrentTheme => Data.theme;

    public long EndTime => Data.endTime;

    /// <summary>Where a retry leads back to.</summary>
    public int RetryStep => Math.Min(Data.streakWinCountBeforeFail, Data.maxState);

    public int RetryDiamondCost => Retry_Diamon_Cost[Math.Min(Data.retryCount, Retry_Diamon_Cost.Count - 1)];

    private static long Now => TimeUtils.GetTimeStamp(true);

    private StreakWinData Data => record.Value;

    // A gift is earned by reaching its step; a fall before the ladder is opened does not take it back.
    private IEnumerable<DRStreakWinReward> Unclaimed =>
        Rows.Where(row => row.WinCount > Data.hasGotRewardLevel && row.WinCount <= Data.maxState);

    public void Init()
    {
        Rows = [.. GameEntry.DataTable.Rows<DRStreakWinReward>().OrderBy(row => row.WinCount)];
        Data.streakWinCountBeforeFail = Data.streakWinCount;
        // Earlier versions counted the cycles here.
        Data.theme %= Themes;
    }

    public long GetLeftTime() => Math.Max(0, EndTime - Now);

    public int GetStreakWinMaxCount() => Rows is [.., var top] ? top.WinCount : 0;

    public int GetCurWinCount() => Data.streakWinCount;

    public int GetLastShowStreakWinCount() => Data.lastShowStreakWinCount;

    public int GetHasGotRewardLevel() => Data.hasGotRewardLevel;

    public int GetNextLevel() => Math.Min(Data.streakWinCount + 1, GetStreakWinMaxCount());

    public int GetNextBoxLevel(int curWinCount = Current)
    {
        var passed = Math.Max(curWinCount == Current ? Data.streakWinCount : curWinCount, Data.hasGotRewardLevel);
        return Rows.FirstOrDefault(row => row.WinCount > passed)?.WinCount ?? GetStreakWinMaxCount();
    }

    public int GetCurrentSafeZoneLevel(int level = Current) =>
        Rows.SafeLevel(level == Current ? Data.streakWinCount : level);

    /// <summary>A streak that the player saw on the ladder is lost.</summary>
    public bool IsAfterFail() => ShowInMatchGame && Data.streakWinCount < Data.lastShowStreakWinCount;

    public bool CheckHasRewardCanGet() => Unclaimed.Any();

    public List<RewardItem> CanGetRewardsList(out int countNum)
    {
        countNum = Unclaimed.Count();
        return RewardsOf(Unclaimed);
    }

    public List<RewardItem> GetAllRewards() => RewardsOf(Rows);

    /// <summary>How many gifts are still to be had.</summary>
    public int GetNoGainReward() => Rows.Count(row => row.WinCount > Data.hasGotRewardLevel);

    public bool CheckRoundIndex(int activityTheme) => activityTheme == CurrentTheme;

    public void AddStreakWinCount(int count)
    {
        if (!Enable) return;
        Data.streakWinCount = Math.Clamp(Data.streakWinCount + count, 0, GetStreakWinMaxCount());
        Data.streakWinCountBeforeFail = Data.streakWinCount;
        Data.maxState = Math.Max(Data.maxState, Data.streakWinCount);
        record.Save();
    }

    public void ResetStreakWinCount()
    {
        if (!Enable) return;
        Data.streakWinCountBeforeFail = Data.streakWinCount;
        Data.streakWinCount = GetCurrentSafeZoneLevel();
        record.Save();
    }

    public void DORety()
    {
        if (!Enable) return;
        Data.streakWinCount = RetryStep;
        Data.retryCount++;
        record.Save();
    }

    public void UpdateLastShowStreakWinCount() =>
        record.Change(data => data.lastShowStreakWinCount = data.streakWinCount);

    /// <summary>Grants and marks the gifts that are reached, and returns them to be shown.</summary>
    public List<RewardItem> Claim()
    {
        var rewards = TakeUnclaimed(out var boxes);
        if (boxes == 0) return rewards;
        ItemManager.Instance.GetRewards(rewards, Source, notify: true);
        EventNews.AchievedUnseen(Achievement.StreakGift, boxes);
        return rewards;
    }

    /// <summary>The win that has led to its level counts already.</summary>
    public void StartFirstCycle() => record.Change(static data => data.endTime = Now + CycleSeconds);

    /// <summary>Stores the gifts that were reached and not claimed as owed.</summary>
    public void StartNewCycle()
    {
        if (TakeUnclaimed(out _) is { Count: > 0 } owed) RewardItemGroup.RecordReward(Source, owed);
        record.Value = new StreakWinData
        {
            endTime = Now + CycleSeconds,
            theme = (CurrentTheme + 1) % Themes,
            lastCycleMaxLevel = Math.Max(Data.lastCycleMaxLevel, Data.maxState),
        };
        record.Save();
        PageGuideShown = false;
    }

    /// <summary>For the console and for situations.</summary>
    internal void Change(Action<StreakWinData> change) => record.Change(change);

    private static List<RewardItem> RewardsOf(IEnumerable<DRStreakWinReward> rows) =>
        rows.SelectMany(row => ItemManager.String2RewardList(row.Rewards)).Summed();

    private List<RewardItem> TakeUnclaimed(out int boxes)
    {
        var rewards = CanGetRewardsList(out boxes);
        if (boxes > 0) record.Change(data => data.hasGotRewardLevel = data.maxState);
        ItemManager.FilterRewards(rewards);
        return rewards;
    }
}
