namespace LumoGame;

/// <summary>
/// Something that is due once on each day of the network's clock, which the player can't move. While no server has told
/// the time it is the device's that counts, so the two may differ by any number of days.
/// </summary>
public abstract class EachNetworkDay : ITimed
{
    public long? Ends
    {
        get
        {
            if (!IsAwaited || !NTPManager.Instance.TryGetLatestUtcTime(out var utc)) return null;
            var today = App.Current.Clock.ToLocal(utc).Date;
            var next = LastDay is { } last && !IsWrong(last, today) ? last.Date.AddDays(1) : today;
            var ahead = App.Current.Clock.UtcNow - utc;
            return TimeUtils.Midnight(next) + (long)Math.Ceiling(ahead.TotalSeconds);
        }
    }

    /// <summary>Whether the next day would bring something.</summary>
    protected abstract bool IsAwaited { get; }

    /// <summary>A moment of the last day that has begun, on the player's wall clock.</summary>
    protected abstract DateTime? LastDay { get; set; }

    public void Turn()
    {
        var now = App.Current.Clock.ToLocal(NTPManager.Instance.UtcTime);
        var wasWrong = LastDay is { } last && IsWrong(last, now.Date);
        LastDay = now;
        if (!wasWrong) BeginAnew();
    }

    protected abstract void BeginAnew();

    /// <summary>A device that was ahead has told that day. A journey west takes no more than one.</summary>
    private static bool IsWrong(DateTime last, DateTime today) => last.Date > today.AddDays(1);
}
