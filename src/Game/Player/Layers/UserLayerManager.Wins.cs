/*
 * Keeps the wins of the current day of play and of the one before it, each stored with its date.
 * Counting a win, or asking whether one was made, first moves the stored days on to the present.
 * The plain count only compares dates, so a date that matches neither day gives 0.
 */
namespace LumoGame;

public sealed partial class UserLayerManager
{
    /// <summary>Levels won on that date; only the last two days of play are remembered.</summary>
    public int GetPassCountByDate(DateTime date)
    {
        var day = TimeUtils.DayKey(date);
        return Math.Max(0, day == Data.CurrentPassDate
            ? Data.CurrentPassCount
            : day == Data.PreviousPassDate ? Data.PreviousPassCount : 0);
    }

    public int GetPassCountByActiveDay(int activeDay) => GetPassCountByActiveDay(activeDay, TimeUtils.Now);

    /// <summary>
    /// Counts back from now to the date of that day: on active day 5, day 4 is yesterday. Numbers
    /// below 1 are taken as 1.
    /// </summary>
    public int GetPassCountByActiveDay(int activeDay, DateTime now) =>
        GetPassCountByDate(now.AddDays(Math.Max(activeDay, 1) - ActiveDay));

    public bool HasPassLevelToday() => HasPassLevelOnDate(TimeUtils.Now);

    public bool HasPassLevelOnDate(DateTime date)
    {
        EnsurePassCountDate(TimeUtils.Now);
        return GetPassCountByDate(date) > 0;
    }

    [Command("winstoday", "Wins today", DebugDialog.UserLayerGroup)]
    private static void SetDebugTodayPassCount(int count)
    {
        Instance.EnsurePassCountDate(TimeUtils.Now);
        Instance.Data.CurrentPassCount = Math.Max(0, count);
        Instance.Save();
    }

    /// <summary>A level that is reported twice on one day counts once.</summary>
    private void CountWin(DateTime time)
    {
        // Must come first, as the pair below takes its date from CurrentPassDate.
        EnsurePassCountDate(time);
        var win = (PuzzleMatchManager.CurrentLevel, Data.CurrentPassDate);
        if (win == (Data.LastRecordedPassLevel, Data.LastRecordedPassDate)) return;
        (Data.LastRecordedPassLevel, Data.LastRecordedPassDate) = win;
        Data.CurrentPassCount = GetPassCountByDate(time) + 1;
        Save();
    }

    /// <summary>
    /// After 4 wins on Monday, a call on Wednesday makes Monday the previous day with 4 and starts
    /// Wednesday at 0; Tuesday then reads as 0.
    /// </summary>
    private void EnsurePassCountDate(DateTime time)
    {
        var day = TimeUtils.DayKey(time);
        if (Data.CurrentPassDate == day) return;
        Data.PreviousPassDate = Data.CurrentPassDate;
        Data.PreviousPassCount = Data.CurrentPassCount;
        Data.CurrentPassDate = day;
        Data.CurrentPassCount = 0;
        Save();
    }
}
