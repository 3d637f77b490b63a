/*
 * Judges the player by comparing a day's wins with that day's thresholds, and uses the result to
 * choose a task's price. A won level is counted first and, on the first active day, judged at
 * once; later judgements come through RefreshLayer. Both it and the one-time judgement of older
 * players end in Judge, which stores the layer with what it was based on. All of them change the
 * one Data object in place, so a change has to be followed by Save.
 */
namespace LumoGame;

/// <summary>Sorts the player into a layer by the levels won a day, and prices tasks by it.</summary>
public sealed partial class UserLayerManager : Singleton<UserLayerManager>
{
    private const string SaveKey = "USER_LAYER_DATA", LogTag = "[UserLayer]";
    private const int Median = (int)UserLayerType.Median, LastEvenlyPricedChapter = 7, DiscountGroup = 2,
        Discount = 100;

    public UserLayerData Data => field ??= GameEntry.Setting.GetObject<UserLayerData>(SaveKey) ?? new UserLayerData();

    public UserLayerType CurrentLayer => (UserLayerType)CurrentLayerValue;

    /// <summary>
    /// A stored number that is no defined layer reads as Median, so callers get 1, 2 or 3.
    /// </summary>
    public int CurrentLayerValue => IsValidLayer(Data.CurrentLayer) ? Data.CurrentLayer : Median;

    private static int ActiveDay => ProxyManager.userProxy.UserActiveDay;

    private static int TaskCostGroup => ABExperimentManager.Instance.GetTaskCostGroup();

    public static bool IsValidLayer(int layer) => Enum.IsDefined((UserLayerType)layer);

    public static string GetLayerName(int layer) =>
        (UserLayerType)layer switch { UserLayerType.Hardcore => "肝帝", UserLayerType.Tycoon => "巨佬", _ => "中位数" };

    public void Init()
    {
        EnsurePassCountDate(TimeUtils.Now);
        TryRefreshLegacyLayerIfNeeded(TimeUtils.Now);
    }

    /// <summary>
    /// Counts a won level. On the first day every win may change the layer, later only the day before does.
    /// </summary>
    public void OnLevelSuccess(DateTime successTime)
    {
        CountWin(successTime);
        if (ActiveDay == 1) RefreshLayer(successTime);
    }

    public void RefreshLayer(DateTime now)
    {
        // Day 5 is judged by day 4, and day 2 by day 1; day 1 has none before it and is judged by
        // its own wins so far.
        var day = Math.Max(1, ActiveDay - 1);
        var count = GetPassCountByActiveDay(day, now);
        Judge(EvaluateLayer(count, GetLayerConfig(day)), now, day, count);
    }

    public void ReportLayer()
    {
        if (TaskCostGroup != 0) TLog.level_group(CurrentLayerValue);
    }

    /// <summary>The thresholds of a day: its own row, else the last one before it, else the first.</summary>
    public DRUserLayer? GetLayerConfig(int activeDay) => GameEntry.DataTable.Rows<DRUserLayer>().ForDay(activeDay);

    public int EvaluateLayer(int passCount, DRUserLayer? config) =>
        config is null ? Median : EvaluateLayer(passCount, config.HardcorePassCount, config.TycoonPassCount);

    /// <summary>
    /// Reaching a threshold is enough, and the higher one is tried first. With 10 and 20, 9 wins
    /// give Median, 10 Hardcore and 20 Tycoon.
    /// </summary>
    public int EvaluateLayer(int passCount, int hardcorePassCount, int tycoonPassCount) =>
        (int)(passCount >= tycoonPassCount
            ? UserLayerType.Tycoon
            : passCount >= hardcorePassCount ? UserLayerType.Hardcore : UserLayerType.Median);

    public int GetTaskBaseUnlockCost(DRTasks? task) => GetTaskBaseUnlockCost(task, task?.UnlockCost ?? 0);

    /// <summary>The task's price for this player; outside the experiment that is the fallback.</summary>
    public int GetTaskBaseUnlockCost(DRTasks? task, int fallbackCost)
    {
        if (task is null) return fallbackCost;
        // Comes before the group is read, and only once there is a task to price.
        ABExperimentManager.Instance.TryEnterTaskCost();
        if (TaskCostGroup == 0) return fallbackCost;
        var early =
            StoryLineManager.IndexOfStoryConfig(ProxyManager.userProxy.Model.ChapterID) <= LastEvenlyPricedChapter;
        // Up to and including chapter index 7 everybody pays the Median price, whatever their
        // layer.
        var price = task.GetUnlockCost(early ? Median : CurrentLayerValue);
        // Only a price above 100 is lowered, so the discount can't bring it to 0: 101 becomes 1,
        // while 100 stays 100.
        return TaskCostGroup == DiscountGroup && price > Discount ? price - Discount : price;
    }

    private void TryRefreshLegacyLayerIfNeeded(DateTime now)
    {
        if (Data.LegacyLayerCompatibilityDone) return;
        var (days, passed) = (Math.Max(1, ActiveDay - 1), PuzzleMatchManager.instance.MaxCrossLevel);
        // One row for each day up to yesterday, as all levels won are set against the sum of the
        // daily thresholds. Three days of 10 and 20 ask for 30 and 60, so 45 wins give Hardcore.
        var rows = Enumerable.Range(1, days).Select(GetLayerConfig).OfType<DRUserLayer>().ToList();
        // With wins but no rows the flag stays false, and the next Init tries again.
        Data.LegacyLayerCompatibilityDone = passed == 0 || rows.Count > 0;
        Save();
        if (passed == 0 || rows.Count == 0) return;
        Judge(EvaluateLayer(passed, rows.Sum(static row => row.HardcorePassCount),
            rows.Sum(static row => row.TycoonPassCount)), now, days, passed);
    }

    private void Judge(int layer, DateTime now, int day, int count)
    {
        Data.CurrentLayer = layer;
        // LayerOfTheDay reads this date to find the midnight at which the next judgement is due.
        Data.LastRefreshDate = TimeUtils.DayKey(now);
        Data.LastJudgeActiveDay = day;
        Data.LastJudgePassCount = count;
        Save();
        if (TaskCostGroup != 0) Log.Info($"{LogTag} {count} wins until day {day}: {GetLayerName(layer)}");
    }

    private void Save() => GameEntry.Setting.KeepObject(SaveKey, Data);
}
