namespace LumoGame;

public sealed partial class UserLayerManager
{
    /// <summary>Levels won on that date; only the last two days of play are remembered.</summary>
    public int GetPassCountByDate(DateTime date)
    {
        var day = TimeUtils.DayKey(date);
        return Math.Max(0, day == Data.CurrentPassDate ? Data.CurrentPassCount : day == Data.PreviousPassDate ? Data.PreviousPassCount : 0);
    }

    public int GetPassCountByActiveDay(int activeDay) => GetPassCountByActiveDay(activeDay, TimeUtils.Now);

    public int GetPassCountByActiveDay(int activeDay, DateTime now) => GetPassCountByDate(now.AddDays(Math.Max(activeDay, 1) - ActiveDay));

    public bool HasPassLevelToday() => HasPassLevelOnDate(TimeUtils.Now);

    public bool HasPassLevelOnDate(DateTime date)
    {
        EnsurePassCountDate(TimeUtils.Now);
        return GetPassCountByDate(date) > 0;
    }

    public void AddDebug() => DebugDialog.AddDebug("今日通关次数", SetDebugTodayPassCount);

    private void SetDebugTodayPassCount(string text)
    {
        if (!int.TryParse(text, out var count))
        {
            Log.Info($"{LogTag} 设置今日通关次数失败：请输入数字。");
            return;
        }
        EnsurePassCountDate(TimeUtils.Now);
        Data.CurrentPassCount = Math.Max(0, count);
        Save();
        Log.Info($"{LogTag} 今日通关次数已设置为{Data.CurrentPassCount}，日期={Data.CurrentPassDate}");
    }

    /// <summary>A level that is reported twice on one day counts once.</summary>
    private void CountWin(DateTime time)
    {
        EnsurePassCountDate(time);
        var win = (PuzzleMatchManager.CurrentLevel, Data.CurrentPassDate);
        if (win == (Data.LastRecordedPassLevel, Data.LastRecordedPassDate)) return;
        (Data.LastRecordedPassLevel, Data.LastRecordedPassDate) = win;
        Data.CurrentPassCount = GetPassCountByDate(time) + 1;
        Save();
    }

    private void EnsurePassCountDate(DateTime time)
    {
        var day = TimeUtils.DayKey(time);
        if (Data.CurrentPassDate == day) return;
        (Data.PreviousPassDate, Data.PreviousPassCount) = (Data.CurrentPassDate, Data.CurrentPassCount);
        (Data.CurrentPassDate, Data.CurrentPassCount) = (day, 0);
        Save();
    }
}
