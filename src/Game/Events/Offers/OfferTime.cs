namespace LumoGame;

public static class OfferTime
{
    /// <summary>
    /// Seconds left of an offer that began at that stamp. One that begins more than a day from now was started
    /// on a wrong clock, and does not run.
    /// </summary>
    public static long Left(long start, long duration)
    {
        var now = TimeUtils.GetTimeStamp(true);
        return start < 0 || start > now + TimeUtils.DaySeconds ? 0 : Math.Max(0, start + duration - now);
    }
}
