/*
 * Checks the arithmetic behind the orders' hours and days without starting a game. Moments go in
 * and come out as Unix seconds, while hours and days are those of a given time zone; Utc and Text
 * turn them into readable UTC times and back. The expected values lie around midnights and clock
 * changes, where plain steps of 24 hours would be wrong.
 */
using System.Globalization;
using static LumoGame.DodOvavOrderTimeCalculator;

namespace Game.Tests.Mall;

public sealed class OrderTimeTests
{
    private static long Utc(string time) =>
        (long)(DateTime.Parse(time, CultureInfo.InvariantCulture) - DateTime.UnixEpoch).TotalSeconds;

    private static string Text(long seconds) =>
        DateTime.UnixEpoch.AddSeconds(seconds).ToString("MM-dd HH:mm", CultureInfo.InvariantCulture);

    /// <summary>
    /// The latest hour may be the present moment, the next one must be later: at 08:00 exactly they
    /// are 08:00 and 20:00. The list may be unsorted, repeat an hour or hold one that does not
    /// exist, such as 99. In Tokyo, nine hours ahead, 23:30 UTC is 08:30, so 8 o'clock struck at
    /// 23:00 UTC and midnight comes at 15:00.
    /// </summary>
    [Theory]
    [InlineData("UTC", "2030-03-04 07:59:59", "20 8 99 8", "03-03 20:00", "03-04 08:00")]
    [InlineData("UTC", "2030-03-04 08:00", "20 8 99 8", "03-04 08:00", "03-04 20:00")]
    [InlineData("Asia/Tokyo", "2030-03-04 23:30", "0 8", "03-04 23:00", "03-05 15:00")]
    // Clocks go from 2 to 3 on this morning, so the second hour strikes with the third.
    [InlineData("Europe/Berlin", "2030-03-31 00:30", "2 20", "03-30 19:00", "03-31 01:00")]
    // And here from 3 to 2; the second of both counts.
    [InlineData("Europe/Berlin", "2030-10-27 00:30", "2 20", "10-26 18:00", "10-27 01:00")]
    // This station leaves out two hours at once.
    [InlineData("Antarctica/Troll", "2030-03-31 00:30", "1 20", "03-30 20:00", "03-31 01:00")]
    // Midnight itself is left out.
    [InlineData("America/Havana", "2030-03-10 05:10", "0 12", "03-10 05:00", "03-10 16:00")]
    public void Orders_come_when_the_hour_strikes_on_the_players_clock(string zone, string now, string hours,
        string latest, string next)
    {
        var (place, at) = (TimeZoneInfo.FindSystemTimeZoneById(zone), Utc(now));
        int[] listed = [.. hours.Split(' ').Select(int.Parse)];
        Assert.Equal((latest, next),
            (Text(GetLatestRefreshNodeUnixSeconds(at, listed, place)),
                Text(GetNextRefreshNodeUnixSeconds(at, listed, place))));
    }

    [Fact]
    public void Without_an_hour_that_can_strike_there_is_no_answer()
    {
        // Both functions must refuse alike: an empty list is a wrong argument, while a list with
        // only impossible hours fails in the search.
        foreach (var ask in (Func<long, IReadOnlyList<int>?, TimeZoneInfo?, long>[])[GetLatestRefreshNodeUnixSeconds,
            GetNextRefreshNodeUnixSeconds])
        {
            Assert.Throws<ArgumentException>("refreshHours", () => ask(0, [], TimeZoneInfo.Utc));
            Assert.Throws<InvalidOperationException>(() => ask(0, [24, -1], TimeZoneInfo.Utc));
        }
    }

    [Fact]
    public void Days_are_counted_by_midnights_also_when_one_is_short()
    {
        var berlin = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin");
        // Berlin is one hour ahead in January, so 22:59 to 23:01 UTC crosses midnight and counts
        // as a day after two minutes. Going backwards gives 0, not a negative number.
        Assert.Equal([1, 0, 0], new[] { ("22:59", "23:01"), ("23:01", "23:59"), ("23:01", "22:59") }
            .Select(pair => GetElapsedLocalDays(Utc("2030-01-09 " + pair.Item1),
                Utc("2030-01-09 " + pair.Item2), berlin)));
        // A local day later is the same time on the clock, 23:30, and only 23 hours have passed
        // because the night was short.
        Assert.Equal("03-31 21:30", Text(AddLocalDays(Utc("2030-03-30 22:30"), 1, berlin)));
        var night = Utc("2030-03-31 22:10");
        Assert.Equal((20300401, "03-31 22:00"),
            (GetLocalDateKey(night, berlin), Text(GetLocalDayStartUnixSeconds(night, berlin))));
    }
}
