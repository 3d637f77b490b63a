namespace Engine;

/// <summary>All time that the game sees: frame time, running time, and the date. Hosts and tests move it.</summary>
public sealed class Clock
{
    public const float FixedStep = .02f;

    /// <summary>The seconds of one frame, for rules that count frames.</summary>
    public const float CountedFrame = 1 / 45f;

    private TimeSpan dateShift, skipped;
    private Func<DateTime> utcSource = () => DateTime.UtcNow;

    /// <summary>How fast scaled time runs; 0 stops it.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Scaled seconds of this frame.</summary>
    public float Delta { get; private set; }

    /// <summary>Real seconds of this frame.</summary>
    public float RealDelta { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public double Now { get; private set; }

    /// <summary>Real seconds since the start.</summary>
    public double RealNow { get; private set; }

    /// <summary>Time since the start that never stands still or goes back, whether frames run or not.</summary>
    public TimeSpan Uptime => TimeSpan.FromSeconds(RealNow) + skipped;

    public int Frame { get; private set; }

    public DateTime UtcNow => utcSource() + dateShift;

    /// <summary>The player's wall clock, as a date without a zone.</summary>
    public DateTime LocalNow => ToLocal(UtcNow);

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Local;

    /// <summary>What the player's wall clock shows at that moment.</summary>
    public DateTime ToLocal(DateTime utc) =>
        DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(utc, Zone), DateTimeKind.Unspecified);

    /// <summary>Puts the date under the caller's control: from now on it runs with the frames.</summary>
    public void SetDate(DateTime utc)
    {
        var start = RealNow;
        dateShift = TimeSpan.Zero;
        utcSource = () => utc + TimeSpan.FromSeconds(RealNow - start);
    }

    /// <summary>Moves the date, forwards or back.</summary>
    public void ShiftDate(TimeSpan by) => dateShift += by;

    /// <summary>Tells of time that has passed without being lived through in a frame.</summary>
    public void Skip(TimeSpan time) => skipped += time;

    internal void Advance(float seconds)
    {
        Frame++;
        RealDelta = seconds;
        Delta = seconds * Scale;
        RealNow += seconds;
        Now += Delta;
    }
}
