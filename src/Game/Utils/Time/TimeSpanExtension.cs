namespace LumoGame;

public static class TimeSpanExtension
{
    /// <summary>The largest unit alone: "5h", "12min", "30s".</summary>
    public static string ToLiteString(this TimeSpan timeSpan) => timeSpan switch
    {
        { TotalHours: > 1 } => TimeUnits.Hours((long)timeSpan.TotalHours),
        { TotalMinutes: > 1 } => TimeUnits.Minutes((long)timeSpan.TotalMinutes),
        _ => TimeUnits.Seconds((long)timeSpan.TotalSeconds),
    };

    /// <summary>"2d 3h", "03:04:05", "04:05" or "5s".</summary>
    public static string ToFullString(this TimeSpan timeSpan) => timeSpan switch
    {
        { Days: >= 1 } => $"{TimeUnits.Days(timeSpan.Days)} {TimeUnits.Hours(timeSpan.Hours)}",
        { Hours: >= 1 } => timeSpan.ToString(@"hh\:mm\:ss"),
        { Minutes: >= 1 } => timeSpan.ToString(@"mm\:ss"),
        _ => TimeUnits.Seconds(timeSpan.Seconds),
    };
}
