/*
 * Shortens a duration to text; the first matching pattern decides which units are shown, and what
 * is smaller is cut off.
 */
namespace LumoGame;

/// <summary>
/// ToLiteString asks for more than one unit, so exactly an hour reads "60min"; ToFullString asks
/// for at least one and reads "01:00:00".
/// </summary>
public static class TimeSpanExtension
{
    /// <summary>The largest unit alone: "5h", "12min", "30s".</summary>
    public static string ToLiteString(this TimeSpan timeSpan) => timeSpan switch
    {
        { TotalHours: > 1 } => $"{(long)timeSpan.TotalHours}h",
        { TotalMinutes: > 1 } => $"{(long)timeSpan.TotalMinutes}min",
        _ => $"{(long)timeSpan.TotalSeconds}s",
    };

    /// <summary>"2d 3h", "03:04:05", "04:05" or "5s".</summary>
    public static string ToFullString(this TimeSpan timeSpan) => timeSpan switch
    {
        { Days: >= 1 } => $"{timeSpan.Days}d {timeSpan.Hours}h",
        { Hours: >= 1 } => timeSpan.ToString(@"hh\:mm\:ss"),
        { Minutes: >= 1 } => timeSpan.ToString(@"mm\:ss"),
        _ => $"{timeSpan.Seconds}s",
    };
}
