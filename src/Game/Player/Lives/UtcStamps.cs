namespace LumoGame;

/// <summary>
/// Saved moments in UTC, which no journey and no summer time moves. Earlier versions saved the wall clock under the
/// bare key; such a moment is taken over when it is first read.
/// </summary>
internal static class UtcStamps
{
    private const string Ending = "Utc";

    private static Store Store => App.Current.Store;

    /// <summary>Ticks of a date; 0 when none was saved.</summary>
    public static long GetTicks(string key) => Get(key, DateTime.MinValue, 1);

    /// <summary>Seconds since 1970; 0 when none were saved.</summary>
    public static long GetSeconds(string key) => Get(key, DateTime.UnixEpoch, TimeSpan.TicksPerSecond);

    public static void Set(string key, long stamp)
    {
        Store.SetLong(key + Ending, stamp);
        Store.Delete(key);
    }

    private static long Get(string key, DateTime origin, long unit)
    {
        if (Store.GetLong(key) is > 0 and var local && local < (DateTime.MaxValue - origin).Ticks / unit)
        {
            var offset = App.Current.Clock.Zone.GetUtcOffset(new DateTime(origin.Ticks + local * unit));
            Set(key, local - offset.Ticks / unit);
        }
        return Store.GetLong(key + Ending);
    }
}
