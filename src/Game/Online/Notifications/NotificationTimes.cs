/*
 * Works out local fire times from the moment, player's day and seconds to full lives given to the
 * constructor. GenerateFireTime picks a rule by schedule type; a daily window gets a random
 * minute. It doesn't consult HasPassed, so the caller has to.
 */
namespace LumoGame;

/// <summary>When a row fires for a player who leaves the game at that local time, on that day of theirs.</summary>
public sealed class NotificationTimes(DateTime now, int currentDay, float secondsToFullLives, RandomSource chance)
{
    private const string ReachFullLive = "reach_full_live", AdditionDay = "addition_day";

    private static readonly TimeSpan[] QuietFrom = [new(9, 30, 0), new(21, 30, 0)];
    private static readonly TimeSpan QuietFor = TimeSpan.FromHours(1);

    private readonly TimeSpan clock = new(now.Hour, now.Minute, now.Second);

    /// <summary>The row's own day, or its window on that day, is over.</summary>
    public bool HasPassed(DRNotification row) => row.LtLimit != 0 && (row.LtLimit < currentDay
        || (row.LtLimit == currentDay && row.ScheduleType == DRNotificationExt.DailyWindow && clock >= EndOf(row)));

    /// <summary>
    /// Only the full-lives row is moved out of the quiet hours. An unknown schedule type gets a
    /// moment already a day gone.
    /// </summary>
    public DateTime GenerateFireTime(DRNotification row) => row.ScheduleType switch
    {
        DRNotificationExt.DailyWindow => InWindow(row),
        DRNotificationExt.Delay when row.Condition == ReachFullLive =>
            AdjustToEnableTime(now.AddSeconds(Math.Max(secondsToFullLives, row.ConditionValue * 60))),
        DRNotificationExt.Delay => now.AddMinutes(row.GetDelayMinutes()),
        _ => now.AddDays(-1),
    };

    private static TimeSpan EndOf(DRNotification row) => new(row.GetEndHour(), row.GetEndMinute(), 0);

    private static DateTime AdjustToEnableTime(DateTime time)
    {
        var clock = new TimeSpan(time.Hour, time.Minute, time.Second);
        // Both bounds are exclusive: 21:30:00 stays, while 21:45 becomes 22:30.
        foreach (var start in QuietFrom)
            if (clock > start && clock < start + QuietFor) return time.Date + start + QuietFor;
        return time;
    }

    private DateTime InWindow(DRNotification row)
    {
        var (start, end) = (new TimeSpan(row.GetStartHour(), row.GetStartMinute(), 0), EndOf(row));
        // Minutes already gone can't be drawn: at 14:20, a window from 12:00 to 15:00 starts at
        // 14:21. TimeSpan carries minute 60 into the next hour.
        if (clock > start && (row.LtLimit == currentDay || (row.LtLimit == 0 && clock <= end)))
            start = new TimeSpan(now.Hour, now.Minute + 1, 0);
        // A start past the end counts as length zero, not a negative range.
        var minutes = chance.Range(0, Math.Max(0, (int)(end - start).TotalMinutes) + 1);
        // The row's own day wins over its condition; otherwise a window that is over moves to
        // tomorrow.
        var days = row.LtLimit != 0 ? row.LtLimit - currentDay
            : row.Condition == AdditionDay ? row.ConditionValue
            : clock > end ? 1 : 0;
        return (now.Date + start).AddMinutes(minutes).AddDays(days);
    }
}
