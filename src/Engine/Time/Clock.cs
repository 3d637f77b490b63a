namespace Engine;

/// <summary>All time that the game sees: frame time, running time, and the date. Hosts and tests move it.</summary>
public sealed class Clock
{
    public const float FixedStep = .02f;

    /// <summary>The seconds of one frame, for rules that count frames.</summary>
    public const float CountedFrame = 1 / 45f;

    private const string DateKey = "clock_date";

    private SteadyDate date = new();
    private TimeSpan dateShift, skipped, keptLead;
    private Func<DateTime> utcSource = () => DateTime.UtcNow;
    private Func<MachineTime> machineSource = () => BootClock.Machine;

    /// <summary>How fast scaled time runs; 0 stops it.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Something covers the game, which waits whatever its pace.</summary>
    public bool StandsStill { get; set; }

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

    /// <summary>The machine's own count; once set, it goes on with <see cref="Uptime"/>.</summary>
    public MachineTime Machine
    {
        get => machineSource();
        set
        {
            var before = value.Passed - Uptime;
            machineSource = () => value with { Passed = before + Uptime };
        }
    }

    public int Frame { get; private set; }

    /// <summary>The date, which goes on where the device's clock is set back: see <see cref="SteadyDate"/>.</summary>
    public DateTime UtcNow => date.Of(DeviceUtc, Machine);

    /// <summary>What the device says, right or wrong.</summary>
    public DateTime DeviceUtc => utcSource() + dateShift;

    /// <summary>The player's wall clock, as a date without a zone.</summary>
    public DateTime LocalNow => ToLocal(UtcNow);

    /// <summary>The device's, which a journey may change, unless somebody has set another.</summary>
    public TimeZoneInfo Zone { get => field ?? TimeZoneInfo.Local; set; } = null!;

    /// <summary>Whether the device was set since the last note.</summary>
    public bool HasJumped => date.Lead != keptLead;

    /// <summary>
    /// How far the date is ahead of the one whose midnight is the player's, since the device was set back.
    /// </summary>
    public TimeSpan DayShift => date.DayShift;

    /// <summary>How far the date is ahead of the time servers'; none before the first answer.</summary>
    public TimeSpan? LeadOverServer => date.LeadOverServer;

    /// <summary>What the player's wall clock shows at that moment.</summary>
    public DateTime ToLocal(DateTime utc) =>
        DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(utc - DayShift, Zone), DateTimeKind.Unspecified);

    /// <summary>How far that wall clock is ahead of the date, when it shows this.</summary>
    public TimeSpan LocalOffset(DateTime local) => Zone.GetUtcOffset(local) - DayShift;

    /// <summary>
    /// Puts the date under the caller's control: from now on it runs with the frames, on a machine that starts then.
    /// </summary>
    public void SetDate(DateTime utc)
    {
        Machine = new MachineTime(utc.Ticks, TimeSpan.Zero);
        var start = RealNow;
        date = new SteadyDate();
        dateShift = TimeSpan.Zero;
        utcSource = () => utc + TimeSpan.FromSeconds(RealNow - start);
    }

    /// <summary>Moves the device's date, forwards or back.</summary>
    public void ShiftDate(TimeSpan by)
    {
        _ = UtcNow;
        dateShift += by;
    }

    /// <summary>Tells of time that has passed without being lived through in a frame.</summary>
    public void Skip(TimeSpan time) => skipped += time;

    /// <summary>Takes the word of a time server.</summary>
    public void Confirm(DateTime utc)
    {
        _ = UtcNow;
        date.Confirm(utc);
    }

    /// <summary>Takes the latest date that an earlier run has seen from the store.</summary>
    public void Recall(Store store) => date.Recall(store.GetString(DateKey));

    /// <summary>Notes it there.</summary>
    public void Keep(Store store)
    {
        _ = UtcNow;
        keptLead = date.Lead;
        store.SetString(DateKey, date.Note());
    }

    internal void Advance(float seconds)
    {
        Frame++;
        RealDelta = seconds;
        Delta = StandsStill ? 0 : seconds * Scale;
        RealNow += seconds;
        Now += Delta;
        _ = UtcNow;
        date.FollowMidnight(Zone);
    }
}
