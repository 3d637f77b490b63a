namespace LumoGame;

/// <summary>
/// Earlier versions saved what was left of lives and timed boosters, and when it stood so. Both together are the end.
/// </summary>
internal static class EarlierCountdowns
{
    private const string TypeKey = "kLiveCountingDownType", SavedAtKey = "kLivePauseTimeUtc";
    private const string UnlimitedKey = "kLiveNoConsumeCountDown", RefillKey = "kLiveNoFullCountDown";
    private const string BoostersSavedAtKey = "BoardBoosterPasueTimeUtc";
    private const int Unlimited = 2;

    private static Store Store => App.Current.Store;

    private static long Now => TimeUtils.GetTimeStamp(true);

    /// <summary>Saves the boosters' ends, and gives those of the lives; none if nothing is to be taken over.</summary>
    public static (long UnlimitedUntil, long NextLifeAt)? Take()
    {
        if (!Store.Has(TypeKey)) return null;
        foreach (var type in Enum.GetValues<BoosterType>()) TakeBooster(type);
        var isUnlimited = Store.GetInt(TypeKey) == Unlimited;
        Store.Delete(TypeKey);
        var saved = new DateTime(Store.GetLong(SavedAtKey, App.Current.Clock.UtcNow.Ticks));
        var savedAt = Math.Min(Now, TimeUtils.GetTimeStamp(saved, true));
        var unlimitedUntil = isUnlimited ? savedAt + (long)Store.GetFloat(UnlimitedKey) : 0;
        var refill = (long)Store.GetFloat(RefillKey);
        return (unlimitedUntil, refill > 0 ? Math.Max(savedAt, unlimitedUntil) + refill : 0);
    }

    private static void TakeBooster(BoosterType type)
    {
        var key = $"num_candy_boosters_lefttime_state{type:D}";
        if (!Store.Has(key)) return;
        var savedAt = Math.Min(Now, Store.GetLong(BoostersSavedAtKey, Now));
        BoosterHelper.SetEnd(type, savedAt + (long)Store.GetFloat(key));
    }
}
