namespace Engine;

/// <summary>
/// The date as the game lives by it: the device's, except that it never goes back. Where the device is set back, the
/// date runs on with the time that truly passes and keeps its lead for good, so that nothing that was saved has to
/// move. Only the player's midnight becomes the device's again.
/// </summary>
public sealed class SteadyDate
{
    /// <summary>How long the device has to keep to its date before its midnight counts.</summary>
    private static readonly TimeSpan Doubt = TimeSpan.FromDays(1);

    /// <summary>Two clocks never run quite alike.</summary>
    private static readonly TimeSpan Slack = TimeSpan.FromMinutes(1);

    /// <summary>A device that was set back by more had lost its date, and will find it again.</summary>
    private static readonly TimeSpan Mistake = TimeSpan.FromDays(3);

    /// <summary>
    /// Another system that shares the machine may leave its clock ahead by so much, at every start anew, until somebody
    /// puts it right.
    /// </summary>
    private static readonly TimeSpan UsualMistake = TimeSpan.FromHours(15);

    /// <summary>A server that tells of a longer one is wrong, or was the last time.</summary>
    private static readonly TimeSpan LongestAbsence = TimeSpan.FromDays(30);

    private DateTime latest, steadySince;
    private TimeSpan? leadOverServer;
    private MachineTime counted;

    /// <summary>The machine was off, and no server has told yet for how long.</summary>
    private bool wasOff;

    /// <summary>How far the date is ahead of the device's.</summary>
    public TimeSpan Lead { get; private set; }

    /// <summary>How far the date is ahead of the one whose midnight is the player's.</summary>
    public TimeSpan DayShift { get; private set; }

    /// <summary>The whole days of the rest, once the device is to be believed.</summary>
    public TimeSpan DaysAhead => IsDeviceSteady ? TimeSpan.FromDays(Math.Round((Lead - DayShift).TotalDays)) : default;

    private bool IsDeviceSteady => latest - Lead - steadySince >= Doubt;

    /// <summary>The game's date at a moment for which the device tells that one.</summary>
    public DateTime Of(DateTime device, MachineTime machine)
    {
        var expected = latest + PassedUntil(device, machine);
        counted = machine;
        if ((device + Lead - expected).Duration() > Slack)
        {
            Lead = expected > device ? expected - device : TimeSpan.Zero;
            steadySince = device;
        }
        var now = device + Lead;
        latest = now > latest ? now : latest;
        leadOverServer += latest - expected;
        return latest;
    }

    /// <summary>
    /// Once the device is to be believed, its midnight counts, as after a journey. That waits for an hour which lies
    /// in the same day before and after, so that no day is left out or comes twice.
    /// </summary>
    public void FollowMidnight(TimeZoneInfo zone)
    {
        var change = Lead - DayShift - DaysAhead;
        if (change == TimeSpan.Zero || !IsDeviceSteady) return;
        if (DayWith(DayShift) == DayWith(DayShift + change)) DayShift += change;

        DateTime DayWith(TimeSpan shift) => TimeZoneInfo.ConvertTimeFromUtc(latest - shift, zone).Date;
    }

    /// <summary>Takes the word of a time server for how long the machine was off, once after each start.</summary>
    public void Confirm(DateTime utc)
    {
        if (!wasOff) return;
        var missed = utc + leadOverServer - latest;
        if (missed > Slack && missed < LongestAbsence) latest += missed.Value;
        leadOverServer = latest - utc;
        // Either this answer or the last one was wrong, and the next one tells.
        wasOff = missed?.Duration() >= LongestAbsence;
    }

    /// <summary>For <see cref="Recall"/> in a later run.</summary>
    public string Note() => string.Join(' ', latest.Ticks, Lead.Ticks, steadySince.Ticks, DayShift.Ticks,
        counted.Start, counted.Passed.Ticks, leadOverServer?.Ticks, wasOff ? 1 : 0);

    /// <summary>Goes on from a note; one that can't be read is none.</summary>
    public void Recall(string note)
    {
        long?[] parts = [.. note.Split(' ').Select(ReadNumber)];
        if (parts is not [{ } date, { } ahead, { } since, .. var rest]) return;
        long[] dates = [since, date, date - ahead, date + ahead];
        if (ahead < 0 || dates.Any(static ticks => ticks < 0 || ticks > DateTime.MaxValue.Ticks)) return;
        latest = new DateTime(date, DateTimeKind.Utc);
        Lead = new TimeSpan(ahead);
        steadySince = new DateTime(since, DateTimeKind.Utc);
        // An earlier version noted no more.
        if (rest is not [{ } shift, { } start, { } passed, var server, .. var asked]) return;
        DayShift = new TimeSpan(shift);
        counted = new MachineTime(start, new TimeSpan(passed));
        leadOverServer = server is { } ticks ? new TimeSpan(ticks) : null;
        wasOff = asked is [1];
    }

    private static long? ReadNumber(string part) => long.TryParse(part, out var value) ? value : null;

    private TimeSpan PassedUntil(DateTime device, MachineTime machine)
    {
        if (machine.Start == counted.Start && machine.Passed >= counted.Passed) return machine.Passed - counted.Passed;
        wasOff = true;
        // Only the device's date tells how long.
        var away = device - (latest - Lead);
        var isPutRight = Lead > Mistake && away > Lead - Slack;
        if (isPutRight || Lead < UsualMistake) away -= Lead;
        return away > TimeSpan.Zero ? away : TimeSpan.Zero;
    }
}
