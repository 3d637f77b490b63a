namespace Engine.Tests;

/// <summary>What becomes of the game's date, and of its midnight, when the device's clock jumps.</summary>
public sealed class DateTests
{
    private static readonly DateTime Start = new(2030, 3, 4, 12, 0, 0, DateTimeKind.Utc);

    private readonly Store store = new();
    private HeadlessHost host = new();

    public DateTests()
    {
        Clock.SetDate(Start);
    }

    private Clock Clock => host.App.Clock;

    /// <summary>Hours since the start, as the game counts them.</summary>
    private double Hours => Math.Round((Clock.UtcNow - Start).TotalHours, 1);

    /// <summary>
    /// So many hours pass while the game is open or closed, or the machine is off, and by so many more the device's
    /// clock is set.
    /// </summary>
    [Theory]
    [InlineData("open 0 -87600, open 2 0, open 0 87600", 2, 14)]    // An empty battery, and put right.
    [InlineData("open 0 -87600, off 2 87600", 2, 14)]
    [InlineData("open 0 -3, open 1 0, closed 0 3", 1, 13)]
    [InlineData("open 0 20", 20, 8)]                                // It was ahead, and is put right.
    [InlineData("closed 0 -20, open .2 0, closed 40 0", 40.2, 8.2)]
    [InlineData("closed 40 -50", 40, 4)]
    [InlineData("open 0 -50, off 40 0", 40, 2)]
    [InlineData("open 0 -26280.5, off 40 0", 40, 3.5)]
    [InlineData("open 0 -1, closed 20 0", 20, 8)]                   // For a day, midnight stays where it was.
    [InlineData("open 0 -1, open 25 0", 25, 12)]
    [InlineData("open 0 -3, open 37 0", 37, 1)]                     // It would be yesterday once more.
    [InlineData("open 0 -3, open 37 0, open 3 0", 40, 1)]
    [InlineData("open 0 5, open 0 -5, closed 24 0", 29, 12)]        // A laptop slept.
    [InlineData("open 0 5, open 0 -5, off 24 0", 24, 12)]           // As if it was ahead again.
    [InlineData("open 0 20, open 0 -20, off 24 0", 44, 12)]         // It was really ahead.
    public void It_never_goes_back_and_all_that_passes_counts(string events, double hours, double hourOfDay)
    {
        Live(events);
        Assert.Equal((hours, hourOfDay), (Hours, Math.Round(Clock.LocalNow.TimeOfDay.TotalHours, 1)));
    }

    // Another system that shares the machine has left its clock so many hours ahead, or behind.
    [Theory]
    [InlineData(5, 0, 5)]
    [InlineData(14, 0, 14)]
    [InlineData(-5, 0, 0)]
    [InlineData(5, 70, 75)]                                         // An earlier version added it up for weeks.
    public void Two_weeks_of_evenings_that_each_begin_with_a_wrong_clock_leave_the_date_ahead_by_one_mistake(
        int error, int before, int ahead)
    {
        Live($"open 0 {before}, open 0 {-before}");
        for (var evening = 1; evening <= 14; evening++)
        {
            Live($"off 21 {error}, open 1 0, open 0 {-error}, open 2 0");
            Assert.Equal(evening * 24 + ahead, Hours);
        }
    }

    [Fact]
    public void One_server_of_six_that_is_an_hour_ahead_moves_the_date_by_that_hour_at_most_and_only_after_a_start()
    {
        for (var answer = 0; answer < 150; answer++)
        {
            if (answer % 10 == 0) Live("off 14 0");
            var before = Clock.UtcNow;
            Clock.Confirm(Clock.DeviceUtc.AddHours(answer % 6 == 0 ? 1 : 0));
            if (answer % 10 != 0) Assert.Equal(before, Clock.UtcNow);
            Assert.InRange(Clock.UtcNow - Clock.DeviceUtc, TimeSpan.Zero, TimeSpan.FromHours(1));
            Live("open 1 0");
        }
    }

    private void Live(string events)
    {
        foreach (var parts in events.Split(", ").Select(static text => text.Split(' ')))
        {
            var (before, passed) = (Clock.UtcNow, TimeSpan.FromHours(double.Parse(parts[1])));
            var moved = passed + TimeSpan.FromHours(double.Parse(parts[2]));
            if (parts[0] == "open")
            {
                Clock.ShiftDate(moved);
                Clock.Skip(passed);
            }
            else Restart(moved, parts[0] == "closed" ? passed : null);
            host.Run(2, frame: 1);
            Assert.True(Clock.UtcNow >= before);
        }
    }

    [Fact]
    public void A_time_server_knows_how_long_the_machine_was_off_but_one_that_is_wrong_moves_nothing()
    {
        Clock.Confirm(Start);
        Restart(TimeSpan.FromHours(-10));
        Assert.Equal(0, Hours);
        Clock.Confirm(Start.AddHours(40));
        Assert.Equal(40, Hours);
        foreach (var years in new[] { 3, 0, -3, 0 }) Clock.Confirm(Start.AddHours(40).AddYears(years));
        Assert.Equal(40, Hours);
    }

    [Fact]
    public void A_time_server_also_knows_that_a_device_which_was_hours_ahead_once_is_right_now()
    {
        Clock.Confirm(Start);
        Live("open 0 5, open 0 -5");
        Clock.Confirm(Start);
        Live("off 24 0, closed 1 0");
        Assert.Equal(25, Hours);
        Clock.Confirm(Clock.DeviceUtc);
        Assert.Equal(30, Hours);
        Live("off 24 0");
        Assert.Equal(54, Hours);
    }

    [Fact]
    public void Servers_of_every_third_evening_move_no_date_where_the_device_is_behind_at_each_start()
    {
        for (var evening = 1; evening <= 14; evening++)
        {
            Live("off 21 -5");
            if (evening % 3 == 1) Clock.Confirm(Clock.DeviceUtc.AddHours(5));
            Live("open 1 0, open 0 5, open 2 0");
            Assert.Equal(evening * 24, Hours);
        }
    }

    [Theory]
    [InlineData(20, 21)]
    [InlineData(-1, 1)]
    [InlineData(26_280_000, 1)]
    [InlineData(long.MaxValue / TimeSpan.TicksPerHour, 1)]
    public void The_note_of_an_earlier_version_still_counts_if_it_can_be(long lead, double hours)
    {
        store.SetString("clock_date", $"{Start.AddHours(20).Ticks} {lead * TimeSpan.TicksPerHour} {Start.Ticks}");
        Clock.SetDate(Start.AddHours(1));
        Clock.Recall(store);
        Assert.Equal(hours, Hours);
    }

    /// <summary>The machine has counted so much meanwhile; without that, it was off.</summary>
    private void Restart(TimeSpan moved, TimeSpan? counted = null)
    {
        Clock.Keep(store);
        var (device, machine) = (Clock.DeviceUtc, Clock.Machine);
        host = new HeadlessHost();
        Clock.SetDate(device + moved);
        Clock.Machine = counted is { } more
            ? machine with { Passed = machine.Passed + more }
            : new MachineTime(machine.Start + 1, TimeSpan.FromDays(5));
        Clock.Recall(store);
    }
}
