using System.Globalization;

namespace LumoGame;

public static class DateTimeExtension
{
    private const string TextOneDayAgo = "30867", TextDaysAgo = "30868";

    public static bool IsSameDay(this DateTime dateTime, DateTime compareDateTime) =>
        TimeUtils.IsSameDay(dateTime, compareDateTime);

    /// <summary>Seconds from then to now.</summary>
    public static int PassSeconds(this DateTime dateTime) => (int)(TimeUtils.Now - dateTime).TotalSeconds;

    public static bool HasPassNatureDay(this DateTime dateTime, int day)
    {
        var due = dateTime.AddDays(day);
        return TimeUtils.IsToday(due) || TimeUtils.Now > due;
    }

    public static DateTime EndOfDay(this DateTime dateTime) => dateTime.Date.AddSeconds(TimeUtils.DaySeconds - 1);

    /// <summary>From now to the end of the day that lies so many days later.</summary>
    public static TimeSpan NatureDayCutDownTime(this DateTime dateTime, int day) =>
        dateTime.AddDays(day).EndOfDay() - TimeUtils.Now;

    /// <summary>"AM 09:05" for today, else how many days ago in the player's language.</summary>
    public static string To12HourStr(this DateTime dateTime)
    {
        if (TimeUtils.IsToday(dateTime))
            return (dateTime.Hour < 12 ? "AM " : "PM ") + dateTime.ToString("hh:mm", CultureInfo.InvariantCulture);
        var days = Math.Max(1, (TimeUtils.Now - dateTime).Days);
        return (days == 1 ? TextOneDayAgo : TextDaysAgo).ToLocalizedString(days);
    }

    /// <summary>Reads a date that was written in any language.</summary>
    public static bool TryParseDateInAll(this string dateString, out DateTime result)
    {
        foreach (var culture in PossibleCultures(dateString))
            return DateTime.TryParse(dateString, culture, out result);
        result = TimeUtils.Now;
        return false;
    }

    public static List<CultureInfo> DetectPossibleCultures(this string dateString) => [.. PossibleCultures(dateString)];

    private static IEnumerable<CultureInfo> PossibleCultures(string text) =>
        WrittenDates.Cultures.Where(culture => DateTime.TryParse(text, culture, out _));
}
