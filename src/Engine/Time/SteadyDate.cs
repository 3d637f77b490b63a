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

    /// <summary>What the lead was when the machine started; the device was set back by the rest since then.</summary>
    private TimeSpan leadAtStart;

    private MachineTime counted;

    /// <summary>The machine was off or its clock has leapt ahead; no server has told yet how long that was.</summary>
    private bool isUnsure;

    /// <summary>How far the date is ahead of the device's.</summary>
    public TimeSpan Lead { get; private set; }

    /// <summary>How far the date is ahead of the one whose midnight is the player's.</summary>
    public TimeSpan DayShift { get; private set; }

    /// <summary>How far the date is ahead of the time servers', as far as known; none before an answer.</summary>
    public TimeSpan? LeadOverServer { get; private set; }

    /// <summary>The game's date at a moment for which the device tells that one.</summary>
    public DateTime Of(DateTime device, MachineTime machine)
    {
        var isSameStart = machine.Start == counted.Start && machine.Passed >= counted.Passed;
        var expected = latest + (isSameStart ? machine.Passed - counted.Passed : AbsenceUntil(device));
        counted = machine;
        if ((device + Lead - expected).Duration() > Slack)
        {
            Lead = expected > device ? expected - device : TimeSpan.Zero;
            steadySince = device;
        }
        if (!isSameStart) leadAtStart = Lead;
        var now = device + Lead;
        latest = now > latest ? now : latest;
        isUnsure |= !isSameStart || latest - expected > Slack;
        return latest;
    }

    /// <summary>
    /// Once the device is to be believed, its midnight counts, as after a journey. That waits for an hour which lies
    /// in the same day before and after, so that no day is left out or comes twice.
    /// </summary>
    public void FollowMidnight(TimeZoneInfo zone)
    {
        var ahead = Lead - DayShift;
        var change = ahead - TimeSpan.FromDays(Math.Round(ahead.TotalDays));
        if (change == TimeSpan.Zero || latest - Lead - steadySince < Doubt) return;
        if (DayWith(DayShift) == DayWith(DayShift + change)) DayShift += change;

        DateTime DayWith(TimeSpan shift) => TimeZoneInfo.ConvertTimeFromUtc(latest - shift, zone).Date;
    }

    /// <summary>Takes the word of a time server for how long the machine was off, once after each start.</summary>
    public void Confirm(DateTime utc)
    {
        if (!isUnsure) return;
        var device = latest - Lead;
        var startedRight = Lead == leadAtStart && (device - utc).Duration() < Slack;
        var missed = utc + LeadOverServer - latest;
        if (missed > Slack && missed < LongestAbsence) latest += missed.Value;
        if (startedRight) leadAtStart = latest - device;
        LeadOverServer = latest - utc;
        // Either this answer or the last one was wrong, and the next one tells.
        isUnsure = missed?.Duration() >= LongestAbsence;
    }

    /// <summary>For <see cref="Recall"/> in a later run.</summary>
    public string Note() => string.Join(' ', latest.Ticks, Lead.Ticks, steadySince.Ticks, DayShift.Ticks,
        counted.Start, counted.Passed.Ticks, LeadOverServer?.Ticks, isUnsure ? 1 : 0, leadAtStart.Ticks);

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
        if (rest is not [{ } shift, { } start, { } passed, var server, .. var later]) return;
        DayShift = new TimeSpan(shift);
        counted = new MachineTime(start, new TimeSpan(passed));
        LeadOverServer = server is { } ticks ? new TimeSpan(ticks) : null;
        isUnsure = later is [1, ..];
        leadAtStart = later is [_, { } lead] ? new TimeSpan(lead) : default;
    }

    private static long? ReadNumber(string part) => long.TryParse(part, out var value) ? value : null;

    /// <summary>For how long the machine was off, of which only the device's date tells.</summary>
    private TimeSpan AbsenceUntil(DateTime device)
    {
        var away = device - (latest - Lead);
        var isPutRight = Lead > Mistake && away > Lead - Slack;
        var setBack = Lead - leadAtStart;
        if (isPutRight) away -= Lead;
        else if (setBack > TimeSpan.Zero && setBack < UsualMistake) away -= setBack;
        return away > TimeSpan.Zero ? away : TimeSpan.Zero;
    }
}
