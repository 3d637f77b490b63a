/*
 * Checks the time helpers, from formatting and stamps to daily counters and countdowns, against a
 * clock that the tests move by hand. The constructor sets it to noon on 15 May 2024 in a zone
 * three hours ahead of UTC, and SetNow moves it to another local time. Helpers that remember
 * something keep it in the host's store, so making a second helper with the same key plays the
 * part of a restart. Frames pass only through Step and Run, whereas ShiftDate and SetNow move the
 * date without running any.
 */
namespace Game.Tests;

public sealed class TimeTests : IDisposable
{
    private static readonly DateTime Noon = new(2024, 5, 15, 12, 0, 0);
    private readonly HeadlessHost host = new();

    public TimeTests()
    {
        // An offset of its own, so that a mix-up of local time and UTC shows.
        host.App.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("test", TimeSpan.FromHours(3), "test", "test");
        SetNow(Noon);
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The clock takes UTC, so the three hours taken off here must match the offset of the zone set
    /// in the constructor.
    /// </summary>
    private void SetNow(DateTime local) => host.App.Clock.SetDate(local.AddHours(-3));

    /// <summary>
    /// The format with hours alone rounds: 5460 seconds are 1 hour 31 minutes and give 2, while
    /// 5459 are still in minute 30 and give 1. It is also not padded, although fill is set. A type
    /// outside the enum gives an error text instead of an exception.
    /// </summary>
    [Theory]
    [InlineData(5460, TimeFormatType.HH, "{0}", true, "2")]
    [InlineData(5459, TimeFormatType.HH, "{0}", true, "1")]
    [InlineData(35999, TimeFormatType.HH_MM_SS, "{0}:{1}:{2}", true, "09:59:59")]
    [InlineData(36000, TimeFormatType.HH_MM_SS, "{0}:{1}:{2}", true, "10:00:00")]
    [InlineData(90061, TimeFormatType.DD_HH_MM_SS, "{0}d {1}:{2}:{3}", false, "1d 1:1:1")]
    [InlineData(90061, TimeFormatType.DD_HH, "{0}/{1}", true, "01/01")]
    [InlineData(65, TimeFormatType.MM_SS, "{0}:{1}", true, "01:05")]
    [InlineData(65, (TimeFormatType)9, "{0}", true, "format error")]
    public void Durations_are_written_in_parts(int seconds, TimeFormatType type, string format, bool fill,
        string text) =>
        Assert.Equal(text, TimeUtils.TimeFormat(seconds, type, format, fill));

    [Fact]
    public void Short_duration_texts()
    {
        // The two helpers change over at different points: FormatSeconds shows hours only above
        // 3600 seconds, FormatTwoWithUnit from 3600 on.
        Assert.Equal(["60:00", "01:00:01", "59分59秒", "1时0分"],
            [MTimeUtil.FormatSeconds(3600, false), MTimeUtil.FormatSeconds(3601, false),
                MTimeUtil.FormatTwoWithUnit(3599), MTimeUtil.FormatTwoWithUnit(3600)]);
    }

    [Fact]
    public void Amounts_are_shortened()
    {
        // Millions are cut, not rounded: 123,456,789 would otherwise end in .457M. Zero gives no
        // text, but a negative amount gives "0".
        Assert.Equal(["", "0", "100.000M", "123.456M", "1.234B"],
            new decimal[] { 0, -1, 100_000_000, 123_456_789, 1_234_000_000 }.Select(MTimeUtil.FormatCoin));
        Assert.Equal(["999", "1.23K", "12.3K", "123K"],
            new decimal[] { 999, 1234, 12345, 123456 }.Select(MTimeUtil.GetSuffix));
    }

    [Fact]
    public void Stamps_and_dates_convert_both_ways_in_the_players_zone()
    {
        Assert.Equal(new DateTime(1970, 1, 1, 3, 0, 10), TimeUtils.GetDateTime(10));
        Assert.Equal(TimeUtils.GetTimeStamp(true), TimeUtils.NowTimeStamp);
        Assert.Equal(Noon, TimeUtils.GetDateTime(TimeUtils.NowTimeStamp));
        // Seconds are counted from local midnight, so noon gives twelve hours; counted from UTC
        // midnight it would be nine.
        Assert.Equal(12 * 3600, TimeUtils.GetPassedTime((int)TimeUtils.NowTimeStamp));
        Assert.Equal(new DateTime(2024, 5, 15, 23, 59, 59), TimeUtils.GetEndOfDate(TimeUtils.NowTimeStamp));
        // Halves go to the even second: 10.5 falls to 10, while 11.5 rises to 12.
        Assert.Equal([10L, 12L, 12L],
            new[] { 10.5, 11.5, 11.9 }
                .Select(static seconds => TimeUtils.GetTimeStamp(DateTime.UnixEpoch.AddSeconds(seconds), true)));
    }

    /// <summary>
    /// In each case the offset on the tested day differs from the one in force at the start of
    /// 1970: Berlin and New York are on summer time in July, and London kept UTC+1 all through
    /// 1970. A conversion that took its offset from the epoch would be an hour off here.
    /// </summary>
    [Theory]
    [InlineData("Europe/Berlin", 7)]
    [InlineData("America/New_York", 7)]
    [InlineData("Europe/London", 1)]
    public void A_stamp_counts_for_the_day_on_the_players_clock_in_every_season(string zone, int month)
    {
        var (clock, late) = (host.App.Clock, new DateTime(2030, month, 9, 23, 45, 0));
        clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
        clock.SetDate(TimeZoneInfo.ConvertTimeToUtc(late, clock.Zone));
        var stamp = TimeUtils.GetTimeStamp(true);
        Assert.Equal((late, stamp), (TimeUtils.GetDateTime(stamp), TimeUtils.NowTimeStamp));
        Assert.Equal(0, TimeUtils.DiffNatureDays(stamp));
        // Half an hour after 23:45 it is 00:15, so the same stamp now lies one day back.
        clock.ShiftDate(TimeSpan.FromMinutes(30));
        Assert.Equal(1, TimeUtils.DiffNatureDays(stamp));
    }

    [Fact]
    public void Days_pass_at_midnight()
    {
        var late = Noon.Date.AddSeconds(-1);
        // Only twelve hours and one second lie between the two moments, but a midnight does too,
        // so both helpers count one day.
        Assert.Equal(1, TimeUtils.DiffNatureDays(late, Noon));
        Assert.Equal(1, TimeUtils.DiffDays(late, Noon));
        Assert.False(TimeUtils.PassNatureDay(Noon, 1));
        Assert.True(TimeUtils.PassNatureDay(late, 1));
        Assert.Equal(12 * 3600 - 1, TimeUtils.GetToDayExitTime());
        // True from IsSameDate means that the two moments fall on different days, here and in the
        // overload that takes stamps.
        Assert.True(TimeUtils.IsSameDate(late, Noon));
        Assert.False(TimeUtils.IsSameDate(Noon, Noon.AddHours(1)));
        var now = (int)TimeUtils.NowTimeStamp;
        // The stamp on the midnight that opens today still counts as another day; one second later
        // it is today. The midnight that ends today counts as another day as well.
        Assert.Equal([true, false, false, true],
            new[] { now - 12 * 3600, now - 12 * 3600 + 1, now,
                now + 12 * 3600 }.Select(last => TimeUtils.IsSameDate(last, now)));
    }

    [Fact]
    public void A_change_of_date_is_told_once()
    {
        Assert.True(TimeUtils.IsDateChange("key"));
        Assert.False(TimeUtils.IsDateChange("key"));
        Assert.Equal("\"2024-05-15T12:00:00+03:00\"", host.App.Store.GetString("key"));
        SetNow(Noon.AddHours(12));
        Assert.True(TimeUtils.IsDateChange("key"));
        // The day of the month is 16 as before and only the month differs, so comparing day
        // numbers alone would miss this change.
        SetNow(Noon.AddHours(12).AddMonths(1));
        Assert.True(TimeUtils.IsDateChange("key"));
        // Text that cannot be read counts as a change and is overwritten with the current date, so
        // the next call is quiet again.
        host.App.Store.SetString("key", "{broken");
        Assert.True(TimeUtils.IsDateChange("key"));
        Assert.False(TimeUtils.IsDateChange("key"));
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("05/15/2024 08:00:00", false)]
    [InlineData("2024-05-14", true)]
    [InlineData("yesterday, I think", true)]
    public void A_login_before_today_makes_a_new_day(string saved, bool expected)
    {
        host.App.Store.SetString("Login_Time", saved);
        Assert.Equal(expected, TimeUtils.IsNewDay());
    }

    /// <summary>
    /// Russian, Korean and Vietnamese spellings of one day must all give the same midnight,
    /// whatever culture the machine runs under.
    /// </summary>
    [Theory]
    [InlineData("15 мая 2024 г.")]
    [InlineData("15.05.2024 0:00:00")]
    [InlineData("2024. 5. 15. 오전 12:00:00")]
    [InlineData("15 tháng 5, 2024")]
    public void A_date_is_read_in_whatever_language_it_was_written(string written)
    {
        Assert.True(written.TryParseDateInAll(out var date));
        Assert.Equal(Noon.Date, date);
        Assert.False("no date".TryParseDateInAll(out _));
    }

    [Fact]
    public void A_daily_counter_starts_again_each_day()
    {
        var counter = new DailyCounter("shown");
        Assert.Equal(0, counter.Count());
        counter.Add();
        counter.Add();
        Assert.Equal(2, new DailyCounter("shown").Count());
        SetNow(Noon.AddHours(13));
        // One in the morning of the next day: the old count is no longer valid as soon as it is
        // read, without an Add to reset it.
        Assert.Equal(0, counter.Count());
        counter.Add();
        Assert.Equal(1, counter.Count());
        // Neither number is a usable date; the counter must treat both as another day and not
        // throw.
        foreach (var damaged in new[] { -1, long.MaxValue })
        {
            host.App.Store.SetLong("daily_shown_date", damaged);
            Assert.Equal(0, counter.Count());
        }
    }

    [Fact]
    public void A_counter_can_skip_its_first_day()
    {
        var counter = new DailyCounter("ads", exceptFirstDay: true);
        // On the skipped day the count starts at 99999, so a check against any lower daily limit
        // finds it used up. Adding still works on top of that, and the next day starts at 0.
        Assert.Equal(99999, counter.Count());
        counter.Add();
        Assert.Equal(100000, counter.Count());
        SetNow(Noon.AddDays(1));
        Assert.Equal(0, counter.Count());
        counter.Add();
        Assert.Equal(1, counter.Count());
    }

    [Fact]
    public void A_counter_on_server_time_counts_once_the_server_has_answered()
    {
        new Node("Managers").Add<WebRequestComponent>();
        var counter = new DailyCounter("server", isServerTime: true);
        // This Add comes before the two frames in which the server can answer; the count of 2
        // below shows that it is not lost.
        counter.Add();
        host.Step();
        host.Step();
        counter.Add();
        Assert.Equal(2, counter.Count());
        SetNow(Noon.AddDays(1));
        // The held server time has to be dropped and asked for again, and the run leaves time for
        // the answer; moving the clock is not enough by itself.
        RealTimeManager.Instance.CleanCurrentTime();
        RealTimeManager.Instance.GetRealTime();
        host.Run(.1f);
        Assert.Equal(0, counter.Count());
    }

    [Fact]
    public void A_countdown_ends_once_and_goes_on_while_the_game_is_closed()
    {
        var ends = 0;
        var countdown = Make();
        countdown.CurrentCd = 10;
        // Forty steps of a quarter second make the ten seconds, so the end is told at i = 39 and
        // not again in the five steps after it.
        for (var i = 0; i < 45; i++)
        {
            host.Step(.25f);
            countdown.OnUpdate();
            Assert.Equal(i < 39 ? 0 : 1, ends);
        }
        countdown.CurrentCd = 101;
        host.Step(1);
        countdown.OnUpdate();
        host.App.Clock.ShiftDate(TimeSpan.FromSeconds(30));
        countdown = Make();
        countdown.OnStart();
        // One second was played and thirty passed while closed, so 101 comes down to 70 in the new
        // helper, which reads what the old one saved.
        Assert.Equal(70, countdown.CurrentCd, .001);
        countdown.OnApplicationPause(true);
        host.App.Clock.ShiftDate(TimeSpan.FromSeconds(200));
        countdown.OnApplicationPause(false);
        countdown.OnUpdate();
        // The 200 seconds away use up the remaining 70. The rest stops at 0, and ends stays at 1
        // because running out during a pause does not call the callback.
        Assert.Equal((0, 1), (countdown.CurrentCd, ends));

        CountDownHelper Make() => new("cd", "cd_pause", .5f, () => ends++);
    }

    [Fact]
    public void A_date_helper_tells_new_days_live_and_after_a_restart()
    {
        var told = new List<string>();
        var helper = DateTimeHelper.GetHelper("race");
        Assert.Same(helper, DateTimeHelper.GetHelper("race"));
        helper.PassNaturalDayEvent = () => told.Add("live");
        host.Run(2.5f);
        helper.StartWork();
        host.Run(2.5f);
        Assert.None(told);
        SetNow(Noon.AddDays(1));
        host.Run(2.5f);
        helper.Node.Destroy();
        helper = DateTimeHelper.GetHelper("race");
        helper.HasPassNaturalDayEvent = () => told.Add("while closed");
        // The handler must be set before StartWork, which tells of the missed day at once, without
        // a frame in between.
        helper.StartWork();
        Assert.Equal(["live", "while closed"], told);
    }
}
