using System.Globalization;

namespace LumoGame;

public static partial class TimeUtils
{
    private const string LoginKey = "Login_Time";

    public static DateTime GetToday() => Now.Date;

    /// <summary>"2025-03-09", in every language.</summary>
    public static string DayKey(DateTime date) => date.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>20300304 for the fourth of March.</summary>
    public static int DayNumber(DateTime date) => date.Year * 10000 + date.Month * 100 + date.Day;

    /// <summary>The date of such a number; for one that is none, a day long ago.</summary>
    public static DateTime DateOf(int dayNumber) =>
        DateTime.TryParseExact($"{dayNumber}", "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None,
            out var date) ? date : DateTime.UnixEpoch;

    /// <summary>Whether saved ticks can be a date that days may be added to.</summary>
    public static bool IsDate(long ticks) => ticks >= 0 && ticks < DateTime.MaxValue.AddYears(-1).Ticks;

    public static bool IsToday(DateTime dateTime) => IsSameDay(dateTime, Now);

    /// <summary>Whether it was today. What is counted by the day keeps the stamp of its last time, and asks this.</summary>
    public static bool IsToday(long timeStamp) => IsToday(GetDateTime(timeStamp));

    public static bool IsSameDay(DateTime date1, DateTime date2) => date1.Date == date2.Date;

    /// <summary>True when the days differ, against its name; old callers count on it.</summary>
    public static bool IsSameDate(DateTime timeA, DateTime timeB) => !IsSameDay(timeA, timeB);

    /// <summary>True when the days differ, against its name: the earlier stamp lies on an earlier day.</summary>
    public static bool IsSameDate(int lastTime, int currTime) =>
        Math.Abs((long)currTime - lastTime) >= GetPassedTime(currTime);

    /// <summary>
    /// Whether the player's last login was before today; a date that can't be read counts as long ago.
    /// </summary>
    public static bool IsNewDay()
    {
        var text = App.Current.Store.GetString(LoginKey);
        return !text.TryParseDateInAll(out var login) || GetToday() > login;
    }

    /// <summary>
    /// Whether the date differs from the one saved under the key; if so, the present moment is saved.
    /// </summary>
    public static bool IsDateChange(string key)
    {
        var clock = App.Current.Clock;
        var text = App.Current.Store.GetString(key).Trim('"');
        if (DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, out var saved)
            && IsToday(TimeZoneInfo.ConvertTime(saved, clock.Zone).DateTime)) return false;
        App.Current.Store.SetString(key, SavedRecord.Write(new DateTimeOffset(Now, clock.Zone.GetUtcOffset(Now))));
        return true;
    }

    /// <summary>
    /// The date that is saved under a key. Where none can be read, the present moment is saved and given.
    /// </summary>
    public static DateTime SavedDate(string key)
    {
        var text = App.Current.Store.GetString(key).Trim('"');
        if (DateTime.TryParseExact(text, "yyyy-MM-ddTHH:mm:ss.FFFFFFF", CultureInfo.InvariantCulture,
            DateTimeStyles.None, out var date) || text.TryParseDateInAll(out date)) return date;
        SaveDate(key, Now);
        return Now;
    }

    /// <summary>Writes a date so that it reads the same in every language.</summary>
    public static void SaveDate(string key, DateTime date) =>
        App.Current.Store.SetString(key, date.ToString("O", CultureInfo.InvariantCulture));

    /// <summary>
    /// Which day it is, if the one saved under the key was the first. A journey west may lead back to the day before.
    /// </summary>
    public static int DayNumberSince(string key) => Math.Max(1, DiffNatureDays(SavedDate(key), Now) + 1);

    /// <summary>The stamp at which that date begins for the player, wherever she is by now.</summary>
    public static long Midnight(DateTime date) => ConvertDateTimeLong(date.Date);

    public static TimeSpan GetToDayExitTimeSpan() => Now.EndOfDay() - Now;

    /// <summary>Seconds until the day ends.</summary>
    public static int GetToDayExitTime() => (int)GetToDayExitTimeSpan().TotalSeconds;

    public static DateTime GetEndOfDate(long timeStamp) => GetDateTime(timeStamp).EndOfDay();

    /// <summary>Days between, a started one counted whole.</summary>
    public static int DiffDays(DateTime startTime, DateTime endTime) =>
        (int)Math.Ceiling((endTime - startTime).TotalDays);

    /// <summary>How many times midnight passed in between.</summary>
    public static int DateDiff(long startTS, long endTS) => DiffNatureDays(GetDateTime(startTS), GetDateTime(endTS));

    public static int DiffNatureDays(DateTime startDate, DateTime endDate) => (endDate.Date - startDate.Date).Days;

    public static int DiffNatureDays(long startTS, long endTS) => DateDiff(startTS, endTS);

    public static int DiffNatureDays(long startTS) => DateDiff(startTS, GetTimeStamp(true));

    /// <summary>Whether that many days have begun since the stamp's day; they begin at midnight UTC.</summary>
    public static bool PassNatureDay(long startTS, int days) =>
        GetTimeStamp(true) >= GetTimeStamp(GetDateTime(startTS).Date.AddDays(days), true);

    public static bool PassNatureDay(DateTime startDate, int days) => Now >= startDate.Date.AddDays(days);
}
