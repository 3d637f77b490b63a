namespace Engine;

/// <summary>
/// The date as the game lives by it: the device's, except that it does not go back. While the device tells an earlier
/// one than was seen before, as after an empty battery, the game's date runs on from the latest. Once the device has
/// kept to its date for a day, or somebody who knows it has confirmed it, midnight is the device's again; what lies
/// ahead of the game then still lies just as far ahead.
/// </summary>
public sealed class SteadyDate
{
    private static readonly TimeSpan Doubt = TimeSpan.FromDays(1);

    /// <summary>How far from the device's midnight is near enough.</summary>
    private static readonly TimeSpan Slack = TimeSpan.FromMinutes(10);

    private DateTime latest, doubtedSince;
    private TimeSpan lead;

    /// <summary>The game's date at a moment for which the device tells that one.</summary>
    public DateTime Of(DateTime device)
    {
        var behind = latest - device;
        // Where the device was known to be right, any leap is time that has passed.
        var wasConfirmed = doubtedSince == DateTime.MinValue;
        var isPutRight = !wasConfirmed && behind < lead / 2;
        var isSetBack = behind > lead;
        if (isPutRight || isSetBack)
        {
            lead = behind > TimeSpan.Zero ? behind : TimeSpan.Zero;
            doubtedSince = device;
        }
        else if (device - doubtedSince >= Doubt) lead = TimeSpan.FromDays((lead + Slack).Days);
        return latest = device + lead;
    }

    /// <summary>The device's date is right.</summary>
    public void Confirm() => doubtedSince = DateTime.MinValue;

    /// <summary>For <see cref="Recall"/> in a later run.</summary>
    public string Note() => $"{latest.Ticks} {lead.Ticks} {doubtedSince.Ticks}";

    /// <summary>Goes on from a note; one that can't be read is none.</summary>
    public void Recall(string note)
    {
        long[] ticks = [.. note.Split(' ').Select(static part => long.TryParse(part, out var value) ? value : -1)];
        if (ticks.Length != 3 || ticks.Any(static value => value < 0 || value > DateTime.MaxValue.Ticks)) return;
        latest = new DateTime(ticks[0], DateTimeKind.Utc);
        lead = new TimeSpan(ticks[1]);
        doubtedSince = new DateTime(ticks[2], DateTimeKind.Utc);
    }
}
