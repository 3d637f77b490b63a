namespace LumoGame;

/// <summary>
/// The hours and days of the player's wall clock, in Unix seconds. An hour that summer time leaves out counts as the
/// one after it; of one that comes twice, the second counts.
/// </summary>
public static class DodOvavOrderTimeCalculator
{
    /// <summary>When one of these hours struck last.</summary>
    public static long GetLatestRefreshNodeUnixSeconds(long utcNowSeconds, IReadOnlyList<int>? refreshHours,
        TimeZoneInfo? timeZone = null) =>
        Nodes(utcNowSeconds, firstDay: -1, refreshHours, timeZone).Where(node => node <= utcNowSeconds)
            .Select(static node => (long?)node).Max()
        ?? throw new InvalidOperationException("Can not resolve latest DodOvav order refresh node.");

    /// <summary>When one of them strikes next.</summary>
    public static long GetNextRefreshNodeUnixSeconds(long utcNowSeconds, IReadOnlyList<int>? refreshHours,
        TimeZoneInfo? timeZone = null) =>
        Nodes(utcNowSeconds, firstDay: 0, refreshHours, timeZone).Where(node => node > utcNowSeconds)
            .Select(static node => (long?)node).Min()
        ?? throw new InvalidOperationException("Can not resolve next DodOvav order refresh node.");

    /// <summary>20300304 for the fourth of March.</summary>
    public static int GetLocalDateKey(long utcSeconds, TimeZoneInfo? timeZone = null) =>
        TimeUtils.DayNumber(ToLocalDateTime(utcSeconds, timeZone));

    public static long GetLocalDayStartUnixSeconds(long utcSeconds, TimeZoneInfo? timeZone = null) =>
        LocalDateTimeToUnixSeconds(ToLocalDateTime(utcSeconds, timeZone).Date, timeZone);

    /// <summary>The same time of day so many days later.</summary>
    public static long AddLocalDays(long utcSeconds, int days, TimeZoneInfo? timeZone = null) =>
        LocalDateTimeToUnixSeconds(ToLocalDateTime(utcSeconds, timeZone).AddDays(days), timeZone);

    /// <summary>How many midnights lie between; none if the second time is the earlier one.</summary>
    public static int GetElapsedLocalDays(long fromUtcSeconds, long toUtcSeconds, TimeZoneInfo? timeZone = null) =>
        Math.Max(0, TimeUtils.DiffNatureDays(ToLocalDateTime(fromUtcSeconds, timeZone),
            ToLocalDateTime(toUtcSeconds, timeZone)));

    private static IEnumerable<long> Nodes(long now, int firstDay, IReadOnlyList<int>? refreshHours,
        TimeZoneInfo? zone)
    {
        if (refreshHours is null or [])
            throw new ArgumentException("DodOvav order refresh hours can not be empty.", nameof(refreshHours));
        var day = ToLocalDateTime(now, zone).Date.AddDays(firstDay);
        return from date in (DateTime[])[day, day.AddDays(1)]
               from hour in refreshHours
               where IsHour(hour)
               select LocalDateTimeToUnixSeconds(date.AddHours(hour), zone);
    }

    internal static bool IsHour(int hour) => hour is >= 0 and < 24;

    private static DateTime ToLocalDateTime(long utcSeconds, TimeZoneInfo? zone) =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch.AddSeconds(utcSeconds) - ShiftOf(zone), ZoneOr(zone));

    private static long LocalDateTimeToUnixSeconds(DateTime local, TimeZoneInfo? zone)
    {
        local = DateTime.SpecifyKind(local, DateTimeKind.Unspecified);
        // There is a place that leaves out two hours.
        while (ZoneOr(zone).IsInvalidTime(local)) local = local.AddHours(1);
        return (long)(TimeZoneInfo.ConvertTimeToUtc(local, ZoneOr(zone)) + ShiftOf(zone) - DateTime.UnixEpoch).TotalSeconds;
    }

    private static TimeZoneInfo ZoneOr(TimeZoneInfo? zone) => zone ?? App.Current.Clock.Zone;

    private static TimeSpan ShiftOf(TimeZoneInfo? zone) => zone is null ? App.Current.Clock.DayShift : TimeSpan.Zero;
}
