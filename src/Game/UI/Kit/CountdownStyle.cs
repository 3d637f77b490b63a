namespace LumoGame;

/// <summary>How the time left is written. Below a day the first three agree: "23:59:59".</summary>
public enum CountdownStyle
{
    /// <summary>"1d0h".</summary>
    Days,

    /// <summary>"1d 0h".</summary>
    SpacedDays,

    /// <summary>"24:00:00".</summary>
    Hours,

    /// <summary>"59:59".</summary>
    Minutes,

    /// <summary>"1d 0h", "23:59:59", "59:59" or "59s".</summary>
    Shortest,
}

public static class CountdownStyles
{
    public static string Write(this CountdownStyle style, long seconds) => style switch
    {
        CountdownStyle.SpacedDays when seconds >= TimeUtils.DaySeconds =>
            TimeUtils.TimeFormat(seconds, TimeFormatType.DD_HH, "{0}d {1}h", fillzero: false),
        CountdownStyle.Hours => MTimeUtil.FormatTime((int)seconds),
        CountdownStyle.Minutes => MTimeUtil.FormatTwoTime((int)seconds),
        CountdownStyle.Shortest => TimeSpan.FromSeconds(seconds).ToFullString(),
        _ => TimeUtils.GetEntryDateString(seconds),
    };
}
