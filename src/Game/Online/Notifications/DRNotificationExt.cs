/*
 * Unpacks the two schedule values of a notification row: clock times for a daily window, or a
 * delay and a priority. Each getter passes through Of, which gives 0 for a row of the other type,
 * so check ScheduleType before trusting a 0.
 */
namespace LumoGame;

/// <summary>Reads the two values of a row, whose meaning depends on its type.</summary>
public static class DRNotificationExt
{
    public const int DailyWindow = 1, Delay = 2;

    /// <summary>
    /// Times are written as hours times 100 plus minutes: 930 gives hour 9 here and minute 30 in
    /// GetStartMinute.
    /// </summary>
    public static int GetStartHour(this DRNotification row) => row.Of(DailyWindow, row.ScheduleValue1 / 100);

    public static int GetStartMinute(this DRNotification row) => row.Of(DailyWindow, row.ScheduleValue1 % 100);

    public static int GetEndHour(this DRNotification row) => row.Of(DailyWindow, row.ScheduleValue2 / 100);

    public static int GetEndMinute(this DRNotification row) => row.Of(DailyWindow, row.ScheduleValue2 % 100);

    public static int GetDelayMinutes(this DRNotification row) => row.Of(Delay, row.ScheduleValue1);

    public static int GetPriority(this DRNotification row) => row.Of(Delay, row.ScheduleValue2);

    private static int Of(this DRNotification row, int type, int value) => row.ScheduleType == type ? value : 0;
}
