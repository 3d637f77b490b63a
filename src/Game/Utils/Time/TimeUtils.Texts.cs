using System.Globalization;

namespace LumoGame;

/// <summary>Which parts of a duration are shown.</summary>
public enum TimeFormatType { DD_HH_MM_SS, HH_MM_SS, MM_SS, DD_HH, MM, HH }

public static partial class TimeUtils
{
    /// <summary>The hours round up from 31 minutes on.</summary>
    private const int HalfHour = 1859;

    /// <summary>Puts the parts of a duration into a format text; the largest part holds all that is above it.</summary>
    public static string TimeFormat(long totalSeconds, TimeFormatType formatType, string placeholder, bool fillzero)
    {
        var days = totalSeconds / SecondsOfDay;
        var hours = totalSeconds / 3600;
        var minutes = totalSeconds / 60;
        var rest = totalSeconds % 3600;
        long[]? parts = formatType switch
        {
            TimeFormatType.DD_HH_MM_SS => [days, hours % 24, rest / 60, rest % 60],
            TimeFormatType.HH_MM_SS => [hours, rest / 60, rest % 60],
            TimeFormatType.MM_SS => [minutes, rest % 60],
            TimeFormatType.DD_HH => [days, hours % 24],
            TimeFormatType.MM => [minutes],
            TimeFormatType.HH => [rest > HalfHour ? hours + 1 : hours],
            _ => null,
        };
        if (parts is null) return "format error";
        var format = fillzero && formatType != TimeFormatType.HH ? "00" : "0";
        return string.Format(placeholder,
            [.. parts.Select(part => part.ToString(format, CultureInfo.InvariantCulture))]);
    }

    /// <summary>The time left, in seconds, as most countdowns write it: "23:59:59", or "1d0h" from a day on.</summary>
    public static string GetEntryDateString(long time)
    {
        var span = TimeSpan.FromSeconds(Math.Max(0, time));
        return span.Days < 1 ? span.ToString(@"hh\:mm\:ss") : $"{span.Days}d{span.Hours}h";
    }
}
