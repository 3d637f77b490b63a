namespace LumoGame;

/// <summary>
/// Earlier versions saved what was left of lives and timed boosters, and when it stood so. Both together are the end,
/// which is taken over once.
/// </summary>
internal static class EarlierCountdowns
{
    private const string TypeKey = "kLiveCountingDownType", LivesSavedAtKey = "kLivePauseTime";
    private const string UnlimitedKey = "kLiveNoConsumeCountDown", RefillKey = "kLiveNoFullCountDown";
    private const string BoostersSavedAtKey = "BoardBoosterPasueTime";
    private const int Unlimited = 2;

    /// <summary>A game that was killed in the first seconds of unlimited lives had only saved that they run.</summary>
    private const float UsualUnlimited = 1800;

    private static Store Store => App.Current.Store;

    private static long Now => TimeUtils.GetTimeStamp(true);

    /// <summary>None if nothing is to be taken over.</summary>
    public static (long UnlimitedUntil, long NextLifeAt)? TakeLives()
    {
        if (!Store.Has(TypeKey)) return null;
        var isUnlimited = Store.GetInt(TypeKey) == Unlimited;
        Store.Delete(TypeKey);
        var savedAt = Math.Min(Now, StampAt(LivesSavedAtKey, DateTime.MinValue, 1));
        var unlimitedUntil = isUnlimited ? savedAt + (long)Store.GetFloat(UnlimitedKey, UsualUnlimited) : 0;
        var refill = (long)Store.GetFloat(RefillKey);
        return (unlimitedUntil, refill > 0 ? Math.Max(savedAt, unlimitedUntil) + refill : 0);
    }

    public static void TakeBoosters()
    {
        var savedAt = Math.Min(Now, StampAt(BoostersSavedAtKey, DateTime.UnixEpoch, TimeSpan.TicksPerSecond));
        foreach (var type in Enum.GetValues<BoosterType>())
        {
            var (leftKey, endKey) = ($"num_candy_boosters_lefttime_state{type:D}", $"num_candy_boosters_time{type:D}");
            var end = Store.Has(leftKey)
                ? savedAt + (long)Store.GetFloat(leftKey)
                : StampAt(endKey, DateTime.UnixEpoch, TimeSpan.TicksPerSecond);
            // Some versions took over the rest, and left it where it was.
            if (end - Now > BoosterHelper.GetTimelimitBoardBooster(type)) BoosterHelper.SetEnd(type, end);
            Store.Delete(leftKey);
            Store.Delete(endKey);
        }
    }

    /// <summary>
    /// The stamp of a moment that was saved as so many units since an origin; now if there is none. The first versions
    /// took it from the player's wall clock, and had no ending to the key.
    /// </summary>
    private static long StampAt(string key, DateTime origin, long unit)
    {
        if (DateAt(key) is { } local) return TimeUtils.ConvertDateTimeLong(local);
        return DateAt(key + "Utc") is { } utc ? TimeUtils.GetTimeStamp(utc, true) : Now;

        DateTime? DateAt(string name)
        {
            var ticks = origin.Ticks + Store.GetLong(name) * unit;
            return Store.Has(name) && TimeUtils.IsDate(ticks) ? new DateTime(ticks) : null;
        }
    }
}
