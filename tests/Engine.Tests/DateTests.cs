namespace Engine.Tests;

/// <summary>What becomes of the game's date when the device's clock jumps.</summary>
public sealed class DateTests
{
    private static readonly DateTime Start = new(2030, 3, 4, 12, 0, 0, DateTimeKind.Utc);

    private readonly Store store = new();
    private HeadlessHost host = new();

    public DateTests()
    {
        host.App.Clock.SetDate(Start);
    }

    private Clock Clock => host.App.Clock;

    /// <summary>Hours since the start, as the game counts them.</summary>
    private double Hours => Math.Round((Clock.UtcNow - Start).TotalHours, 1);

    [Theory]
    [InlineData("-87600, 87600", 0)]            // An empty battery, and put right.
    [InlineData("-240, 2, 240", 2)]             // Time runs on meanwhile.
    [InlineData("-240, 30, 48", 78)]            // Believed after a day: what passes counts.
    [InlineData("87600, -87600, 25", 87625)]    // It was ahead, and what lay ahead does so still.
    [InlineData("-3, 25", 22)]                  // A few hours are given back once they are believed.
    [InlineData("-1, 5", 4)]
    public void It_goes_on_where_the_clock_is_set_back_also_over_a_restart(string jumps, double hours)
    {
        foreach (var jump in jumps.Split(", ").Select(double.Parse))
        {
            Clock.ShiftDate(TimeSpan.FromHours(jump));
            host.Run(2, frame: 1);
            Restart();
        }
        Assert.Equal(hours, Hours);
    }

    [Fact]
    public void A_time_server_that_agrees_confirms_an_earlier_date_at_once_and_what_passes_then_counts()
    {
        Clock.ShiftDate(TimeSpan.FromHours(-30));
        Assert.Equal(0, Hours);
        Clock.Confirm(Start.AddHours(3));
        Assert.Equal(0, Hours);
        Clock.Confirm(Start.AddHours(-30));
        Assert.Equal(-6, Hours);
        Clock.ShiftDate(TimeSpan.FromHours(20));
        Assert.Equal(14, Hours);
    }

    private void Restart()
    {
        Clock.Keep(store);
        var device = Clock.DeviceUtc;
        host = new HeadlessHost();
        Clock.SetDate(device);
        Clock.Recall(store);
    }
}
