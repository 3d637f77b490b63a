namespace LumoGame;

/// <summary>
/// What would get in the way of other people's tests, and so rests in a situation until a word wakes it.
/// </summary>
public enum Sleeper
{
    /// <summary>No interstitial, no banner and no help after a loss.</summary>
    Adverts,

    /// <summary>Gifts, packs and the treasure do not open by themselves.</summary>
    Offers,

    /// <summary>Wins count and pay, but nothing opens by itself.</summary>
    WinStreak,

    /// <inheritdoc cref="WinStreak"/>
    SeasonPass,

    /// <summary>Merges count, but the mall's pass does not open by itself.</summary>
    MallPass,

    // These do not begin at all.
    Alternation,
    CoinRush,
    Collect,
    DailyLogin,
    LevelGuests,
    PhotoPuzzle,
    Rotation,
}

/// <summary>Who rests is saved, so that it outlasts restarts. For a real player nobody ever does.</summary>
public static class Sleepers
{
    private const string Key = "SituationSleepers";
    private const int All = ~0;

    private static int Resting
    {
        get => App.Current.Store.GetInt(Key);
        set => App.Current.Store.SetInt(Key, value);
    }

    public static bool Rests(this Sleeper sleeper) => (Resting & Bit(sleeper)) != 0;

    internal static void Wake(this Sleeper sleeper)
    {
        if (sleeper.Rests()) Resting &= ~Bit(sleeper);
    }

    private static int Bit(Sleeper sleeper) => 1 << (int)sleeper;

    [Settled(SituationMoment.Records)]
    private static void RestAll() => Resting = All;
}
