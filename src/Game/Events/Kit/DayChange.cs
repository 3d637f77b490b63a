namespace LumoGame;

/// <summary>Tells once of each new day, also of one that began while the game was closed.</summary>
public sealed class DayChange(string key)
{
    /// <summary>
    /// A clock that went back further than this was wrong before, and the days count from the new date.
    /// </summary>
    private const int LongestWayBack = 7;

    /// <summary>
    /// The days that have begun since it was last asked; none the first time. A clock that is set back and forth
    /// again brings no day twice. Whoever pays for a day does so in this frame.
    /// </summary>
    public int Take()
    {
        var passed = TimeUtils.DiffNatureDays(TimeUtils.SavedDate(key), TimeUtils.Now);
        if (passed is > 0 or < -LongestWayBack) TimeUtils.SaveDate(key, TimeUtils.Now);
        return Math.Max(0, passed);
    }

    /// <summary>Looks now and every second, for as long as the owner's timers last.</summary>
    public void Watch(Component owner, Action<int> changed)
    {
        owner.Every(1, Look, realTime: true);
        Look();

        void Look()
        {
            if (Take() is > 0 and var days) changed(days);
        }
    }
}
